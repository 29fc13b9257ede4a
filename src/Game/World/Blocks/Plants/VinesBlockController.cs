/*
 * Creates the vines' cell from just the block and the given direction.
 */
namespace VoxelEngine;

public sealed class VinesBlockController(VinesBlock block) : BlockController(block)
{
    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir) => new(_block, dir);
}
