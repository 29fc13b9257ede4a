namespace Quorvanel.Content;

/// <summary>The material of a structure: one block, or several in random places or in a pattern.</summary>
/// <param name="blockAt">Returns the block at x, y and z.</param>
internal sealed class Mix(Func<int, int, int, Cell> blockAt)
{
    /// <summary>Mixes blocks at random. The share of each is its relative frequency.</summary>
    public Mix(params (Cell Cell, int Share)[] parts)
        : this(Scattered([.. parts.SelectMany(part => Enumerable.Repeat(part.Cell, part.Share))]))
    {
    }

    public static implicit operator Mix(Cell cell) => new((_, _, _) => cell);

    public static implicit operator Mix(MapBlock block) => (Cell)block;

    /// <summary>Returns squares of a size, as on a chessboard.</summary>
    public static Mix Checker(Cell one, Cell other, int size = 1) =>
        new((x, _, z) => (Turn(x, size, 2) + Turn(z, size, 2)) % 2 == 0 ? one : other);

    /// <summary>Returns horizontal layers that follow each other upward, as in a cliff.</summary>
    public static Mix Layers(int thickness, params Cell[] cells) => new((_, y, _) => cells[Turn(y, thickness, cells.Length)]);

    /// <summary>Returns a wall that is panelled up to row 1.</summary>
    public static Mix Panelled(Cell panels, Cell wall) => new((_, y, _) => y <= 1 ? panels : wall);

    /// <summary>Returns stripes that follow each other along x.</summary>
    public static Mix Stripes(int width, params Cell[] cells) => new((x, _, _) => cells[Turn(x, width, cells.Length)]);

    /// <summary>
    /// Returns irregular patches whose width is about the scale. The blocks in the middle of the list are the most common.
    /// </summary>
    public static Mix Patches(float scale, params Cell[] cells) => new((x, y, z) =>
    {
        var share = Noise.Hills(x + y * 0.7f, z - y * 0.9f, scale, 23) * 1.5f - 0.25f;
        return cells[Math.Clamp((int)(share * cells.Length), 0, cells.Length - 1)];
    });

    /// <summary>Returns the block at a position. It is always the same there.</summary>
    public Cell At(int x, int y, int z) => blockAt(x, y, z);

    private static Func<int, int, int, Cell> Scattered(Cell[] cells) => (x, y, z) =>
        cells[(int)(Noise.Grain(x, y, z) * cells.Length)];

    private static int Turn(int place, int size, int count) => ((int)MathF.Floor(place / (float)size) % count + count) % count;
}
