namespace VoxelEngine;

/// <summary>Half blocks that are placed in the air under something hang from it.</summary>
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
