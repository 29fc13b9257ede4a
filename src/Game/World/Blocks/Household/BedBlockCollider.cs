/*
 * Gives a bed cell one box, nine pixels high, moved to the cell's position.
 */
namespace VoxelEngine;

public sealed class BedBlockCollider(BedBlock block) : BoxCollider(block)
{
    private static readonly Box _mattress = Box.Pixels(0, 0, 0, 16, 9, 16);

    protected override Box GetBox(Map map, DataBlock cell, Vector3i pos) => Box.MinMax(pos + _mattress.min, pos + _mattress.max);
}
