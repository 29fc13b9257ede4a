/*
 * Keeps the two halves of a bed together: placing one adds the other, and removing one removes the
 * other.
 */
namespace VoxelEngine;

public sealed class BedBlockController(BedBlock block) : BlockController(block)
{
    /// <summary>A bed is placed with its feet towards the player.</summary>
    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir) => new(_block, dir.Invert());

    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) => IsFree(map, BedBlock.GetOtherHalf(cell, pos));

    public override (Vector3i Min, Vector3i Max) GetCells(DataBlock cell, Vector3i pos)
    {
        var other = BedBlock.GetOtherHalf(cell, pos);
        return (Vector3i.Min(pos, other), Vector3i.Max(pos, other));
    }

    public override void OnCreate(Map map, Vector3i pos)
    {
        var cell = map.GetBlock(pos);
        var other = BedBlock.GetOtherHalf(cell, pos);
        // The direction stays the same and only the flag flips, so each half finds the other with
        // GetOtherHalf.
        cell.additional = !cell.additional;
        map.ChangeBlock(other, cell);
    }

    public override void OnRemove(Map map, Vector3i pos)
    {
        // The removed half must still be in the map here, because its direction and flag lead to
        // the other.
        var other = BedBlock.GetOtherHalf(map.GetBlock(pos), pos);
        if (map.GetBlock(other).block is BedBlock)
            RemoveBlock(map, other);
    }
}
