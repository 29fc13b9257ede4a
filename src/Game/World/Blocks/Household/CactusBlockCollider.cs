/*
 * Collides as a box of full height, set in by one pixel on its four sides.
 */
namespace VoxelEngine;

public sealed class CactusBlockCollider(CactusBlock block) : BoxCollider(block)
{
    private static readonly Box _trunk = Box.Pixels(1, 0, 1, 15, 16, 15);

    protected override Box GetBox(Map map, DataBlock cell, Vector3i pos) => Box.MinMax(pos + _trunk.min, pos + _trunk.max);
}
