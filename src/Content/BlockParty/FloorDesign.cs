namespace Quorvanel.Content;

/// <summary>Tells the piece of a cell, by any number that is that piece's alone; null where it is clear.</summary>
/// <param name="x">From the middle of the floor to the middle of the cell, to the right.</param>
/// <param name="y">The same, downward.</param>
/// <param name="colors">How many colours the floor will have.</param>
internal delegate int? FloorLayer(float x, float y, int colors);

/// <summary>
/// An image for the dance floor, as pieces that are each of one colour. It names no colours: the game changes them for every
/// stage, so the image must be known by its shapes.
/// </summary>
/// <param name="Name">For the sheet.</param>
/// <param name="Layers">From the back, which must cover everything, to the front.</param>
internal sealed record FloorDesign(string Name, params FloorLayer[] Layers)
{
    public const int Size = 48, CellCount = Size * Size;

    /// <summary>The cells of each piece. They count row by row from the top left.</summary>
    public int[][] Cut(int colors) =>
        [.. Enumerable.Range(0, CellCount).GroupBy(cell => PieceAt(cell, colors)).Select(piece => piece.ToArray())];

    private (int Layer, int Piece) PieceAt(int cell, int colors)
    {
        const float Middle = (Size - 1) / 2f;
        for (var layer = Layers.Length - 1; layer >= 0; layer--)
        {
            if (Layers[layer](cell % Size - Middle, cell / Size - Middle, colors) is { } piece)
                return (layer, piece);
        }
        throw new InvalidOperationException($"the floor {Name} has a hole");
    }
}
