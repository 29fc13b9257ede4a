namespace VoxelEngine;

public sealed class TrapdoorBlockController(TrapdoorBlock block) : BlockController(block)
{
    /// <summary>In the air below another block it hangs there.</summary>
    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir) => base.Create(map, pos, dir) with
    {
        upsideDown = map.GetBlock(pos + Vector3i.down).isEmpty && map.GetBlock(pos + Vector3i.up).hasValue,
    };
}
