namespace VoxelEngine;

/// <summary>A slab: half a cube, on the floor of its cell or below its ceiling.</summary>
public class SlabBlock : HalfBlock
{
    private static readonly CellShape
        _lower = new(new ShapePart(Box.Pixels(0, 0, 0, 16, 8, 16))),
        _upper = new(new ShapePart(Box.Pixels(0, 8, 0, 16, 16, 16)));

    public override CellShape GetShape(DataBlock cell, ReadOnlySpan<DataBlock> around) => cell.upsideDown ? _upper : _lower;
}
