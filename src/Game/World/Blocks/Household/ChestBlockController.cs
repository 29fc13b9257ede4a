/*
 * Places a chest in the direction it is given; crumbs bounce off it.
 */
namespace VoxelEngine;

public sealed class ChestBlockController(ChestBlock block) : HardBlockController(block)
{
    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir) => new(_block, dir);
}
