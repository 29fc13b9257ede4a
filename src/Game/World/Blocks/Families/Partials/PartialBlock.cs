namespace VoxelEngine;

/// <summary>A flat block that covers the whole ground of its cell: carpets, snow, plates, paths.</summary>
public class PartialBlock : ShapedBlock
{
    /// <summary>The shapes by <see cref="thickness"/>.</summary>
    private static readonly CellShape[] _shapes =
        [.. Enumerable.Range(1, 16).Select(height => new CellShape(new ShapePart(Box.Pixels(0, 0, 0, 16, height, 16))))];

    /// <summary>The height in pixels minus one, where a block has sixteen pixels.</summary>
    public int thickness;

    public override bool HasFlatTop(DataBlock cell) => true;

    public override CellShape GetShape(DataBlock cell, ReadOnlySpan<DataBlock> around) => _shapes[thickness];

    public override bool CoversSide(DataBlock cell, BoxSide side, float from = 0, float to = 1) => side switch
    {
        BoxSide.Top => thickness == 15,
        BoxSide.Bottom => true,
        _ => to <= (thickness + 1) / 16f,
    };
}
