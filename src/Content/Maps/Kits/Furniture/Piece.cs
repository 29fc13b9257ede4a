namespace Quorvanel.Content;

/// <summary>
/// A piece of furniture, or a heap of things. It is described row by row from its back, at z = 0, to its front: <c>Row(Table,
/// Table).Under(Computer).Behind(chair)</c>.
/// </summary>
internal sealed class Piece
{
    private readonly (int X, int Y, int Z, Cell Cell)[] _cells;

    private Piece((int X, int Y, int Z, Cell Cell)[] cells) => _cells = cells;

    public int Width => _cells.Max(part => part.X) + 1;
    public int Height => _cells.Max(part => part.Y) + 1;
    public int Depth => _cells[^1].Z + 1;

    public static implicit operator Piece(MapBlock block) => Row(block);

    /// <summary>Returns a piece of blocks that stand side by side on the floor.</summary>
    public static Piece Row(params Cell[] cells) => new Piece([]).With(0, 0, cells);

    /// <summary>Puts blocks on top of the last ones.</summary>
    public Piece Under(params Cell[] cells) => With(_cells[^1].Y + 1, _cells[^1].Z, cells);

    /// <summary>Puts blocks on the floor in front of the last ones.</summary>
    public Piece Behind(params Cell[] cells) => With(0, Depth, cells);

    /// <summary>Returns the same piece with another block in place of one of its own.</summary>
    public Piece Replace(MapBlock old, MapBlock other) => Array.Exists(_cells, part => part.Cell.Block == old)
        ? new([.. _cells.Select(part => part.Cell.Block == old ? part with { Cell = part.Cell with { Block = other } } : part)])
        : this;

    /// <summary>Returns whether there is air in all cells that the piece needs.</summary>
    public bool Fits(Site site) => _cells.All(part => site[part.X, part.Y, part.Z].IsAir);

    public void Build(Site site)
    {
        foreach (var (x, y, z, cell) in _cells)
            site[x, y, z] = cell;
    }

    private Piece With(int y, int z, Cell[] cells) => new([.. _cells, .. cells.Select((cell, x) => (x, y, z, cell))]);
}
