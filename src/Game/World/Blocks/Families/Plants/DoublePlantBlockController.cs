/*
 * Keeps the two halves in step: CanCreate asks for a free cell above, OnCreate fills it, and
 * OnRemove clears the other half.
 */
namespace VoxelEngine;

/// <summary>Creates and removes both halves of a high plant together.</summary>
public sealed class DoublePlantBlockController(DoublePlantBlock block) : CrossBlockController(block)
{
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) =>
        IsFree(map, pos + Vector3i.up) && base.CanCreate(map, cell, pos);

    public override (Vector3i Min, Vector3i Max) GetCells(DataBlock cell, Vector3i pos) => (pos, pos + Vector3i.up);

    public override void OnCreate(Map map, Vector3i pos)
    {
        var cell = map.GetBlock(pos);
        if (!cell.additional)
            map.ChangeBlock(pos + Vector3i.up, cell with { additional = true });
    }

    /// <summary>
    /// The cell must still be in the map, as its flag tells where the other half is. A neighbour
    /// with the same flag belongs to another plant and stays.
    /// </summary>
    public override void OnRemove(Map map, Vector3i pos)
    {
        var isUpper = map.GetBlock(pos).additional;
        var otherPos = pos + (isUpper ? Vector3i.down : Vector3i.up);
        if (map.GetBlock(otherPos) is { block: DoublePlantBlock } other && other.additional != isUpper)
            RemoveBlock(map, otherPos);
    }
}
