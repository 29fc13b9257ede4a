namespace VoxelEngine;

public sealed class TrapdoorBlockController(TrapdoorBlock block) : BlockController(block)
{
    /// <summary>In the air below another block it hangs there.</summary>
    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir) => new(_block, dir)
    {
        upsideDown = map.GetBlock(pos + Vector3i.down).isEmpty && map.GetBlock(pos + Vector3i.up).hasValue,
    };

    public override bool OnClick(Map map, Vector3i pos)
    {
        map.SwitchBlockStatusByHand(pos);
        return true;
    }
}
