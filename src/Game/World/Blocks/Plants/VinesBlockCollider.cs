namespace VoxelEngine;

/// <summary>Nobody bumps into vines, but they are picked where they hang.</summary>
public sealed class VinesBlockCollider(VinesBlock block) : BlockCollider(block)
{
    public override void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result)
    {
        foreach (var dir in VinesBlock.GetDirections(cell))
            result.Add(PlaneShapes.GetWallBox(dir, pos));
    }
}
