namespace VoxelEngine;

/// <summary>Calculates where a ray hits the collision boxes of a block.</summary>
public static class BlockRaycast
{
    private static readonly List<Box> _boxes = new(5);

    /// <summary>Returns the distance to the nearest box of a cell, or -1 if the ray misses all of them.</summary>
    /// <param name="distance">The distance at which the ray enters the cell. It is returned for a block without boxes.</param>
    /// <param name="face">The normal of the side that is hit, or zero if there is none.</param>
    public static float Raycast(Map map, DataBlock block, Vector3i pos, in Ray ray, float distance, out Vector3i face)
    {
        face = Vector3i.zero;
        if (block.block is not { } type)
            return distance;
        _boxes.Clear();
        type.collider.GetColliders(map, block, pos, _boxes);
        if (_boxes.Count == 0)
            return distance;

        var nearest = -1f;
        foreach (var box in _boxes)
        {
            var boxDistance = BoxRaycast.Raycast(box, ray, out var side);
            if (boxDistance < 0 || nearest >= 0 && nearest <= boxDistance)
                continue;
            nearest = boxDistance;
            face = side;
        }
        return nearest;
    }
}
