/*
 * Bounds and collision box are both the unit cube from the cell's position, whatever the cell's
 * direction or state.
 */
namespace VoxelEngine;

/// <summary>The whole cell is solid.</summary>
public class CubeBlockCollider(Block block) : BlockCollider(block)
{
    public override Bounds GetBounds(Map map, DataBlock cell, Vector3i pos) => new(pos, pos + Vector3i.one);

    public override void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result) =>
        result.Add(Box.MinSize(pos, Vector3.One));
}
