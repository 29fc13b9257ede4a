namespace VoxelEngine;

/// <summary>A cake: half a block high, and narrower than its cell.</summary>
public class CakeBlock : ShapedBlock
{
    private static readonly CellShape _shape = new(new ShapePart(Box.Pixels(1, 0, 1, 15, 8, 15)));

    public override bool HasFlatTop(DataBlock cell) => true;

    public override void Init()
    {
        base.Init();
        controller = new GroundedBlockController(this);
    }

    public override CellShape GetShape(DataBlock cell, ReadOnlySpan<DataBlock> around) => _shape;
}
