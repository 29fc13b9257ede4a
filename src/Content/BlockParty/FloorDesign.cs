namespace Quorvanel.Content;

/// <summary>Returns the number of the piece that covers a cell, or null where the layer is transparent.</summary>
/// <param name="x">The distance from the middle of the floor to the middle of the cell, to the right.</param>
/// <param name="y">The distance from the middle of the floor to the middle of the cell, downward.</param>
/// <param name="colors">The number of colours that the floor will have.</param>
internal delegate int? FloorLayer(float x, float y, int colors);

/// <summary>
/// An image for the dance floor, made of pieces that have one colour each. It does not choose the colours: the game changes
/// them for every stage, so players must recognise the image by its shapes.
/// </summary>
/// <param name="Name">The name of the design on the sheet of all floors.</param>
/// <param name="Layers">The layers, from the back to the front. The first one must cover all cells.</param>
internal sealed record FloorDesign(string Name, params FloorLayer[] Layers)
{
    public const int Size = 48, CellCount = Size * Size;

    /// <summary>Returns the cells of each piece. Cells are counted row by row from the top left.</summary>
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
