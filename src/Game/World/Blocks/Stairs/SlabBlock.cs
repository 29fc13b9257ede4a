namespace VoxelEngine;

/// <summary>Half a cube, lying on the floor of its cell or hanging under its ceiling.</summary>
public class SlabBlock : HalfBlock
{
    private static readonly CellShape
        Lower = new(new ShapePart(Box.Pixels(0, 0, 0, 16, 8, 16))),
        Upper = new(new ShapePart(Box.Pixels(0, 8, 0, 16, 16, 16)));

    public override void Init()
    {
        base.Init();
        controller = new HalfBlockController(this);
    }

    public override CellShape GetShape(DataBlock cell, ReadOnlySpan<DataBlock> around) => cell.upsideDown ? Upper : Lower;
}
