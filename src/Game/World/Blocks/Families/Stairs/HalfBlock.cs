namespace VoxelEngine;

/// <summary>The base of slabs and stairs. It fills the lower half of its cell or, upside down, the upper half.</summary>
public abstract class HalfBlock : ShapedBlock
{
    public override void Init()
    {
        base.Init();
        controller = new HalfBlockController(this);
    }

    public override bool HasFlatTop(DataBlock cell) => true;

    public override bool IsFirmGround(DataBlock cell) => cell.upsideDown;

    public override bool CoversSide(DataBlock cell, BoxSide side, float from = 0, float to = 1) => side switch
    {
        BoxSide.Top => cell.upsideDown,
        BoxSide.Bottom => !cell.upsideDown,
        _ => cell.upsideDown ? from >= 0.5f : to <= 0.5f,
    };
}

/// <summary>Places a slab or stair at the top of its cell if there is a block above but none below.</summary>
public class HalfBlockController(HalfBlock block) : BlockController(block)
{
    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir)
    {
        var above = map.GetBlock(pos + Vector3i.up);
        var hasFullUnderside = above.block is CubeBlock || above is { block: HalfBlock, upsideDown: false };
        return base.Create(map, pos, dir) with
        {
            upsideDown = map.GetBlock(pos + Vector3i.down).isEmpty && hasFullUnderside,
        };
    }
}
