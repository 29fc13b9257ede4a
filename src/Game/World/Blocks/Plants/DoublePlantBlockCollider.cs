/*
 * Finds the lower cell from either half and spans the box from there.
 */
namespace VoxelEngine;

/// <summary>Stops nobody. The cursor outlines both halves.</summary>
public sealed class DoublePlantBlockCollider(DoublePlantBlock block) : BlockCollider(block)
{
    public override Bounds GetBounds(Map map, DataBlock cell, Vector3i pos)
    {
        // An upper half at height 5 gives root 4, as its lower half does, so both get the box from
        // 4 to 6.
        var root = cell.additional ? pos + Vector3i.down : pos;
        return new Bounds(root + new Vector3(0.1f, 0, 0.1f), root + new Vector3(0.9f, 2, 0.9f));
    }
}
