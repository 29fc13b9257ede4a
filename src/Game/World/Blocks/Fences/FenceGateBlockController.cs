/*
 * Places a gate in the given direction and switches it between open and closed on each click.
 */
namespace VoxelEngine;

public class FenceGateBlockController(FenceGateBlock block) : BlockController(block)
{
    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir) => new(_block, dir);

    public override bool OnClick(Map map, Vector3i pos)
    {
        map.SwitchBlockStatusByHand(pos);
        return true;
    }
}
