namespace VoxelEngine;

/// <summary>Where a ray meets the boxes of a block.</summary>
public static class BlockRaycast
{
    private static readonly List<Box> _boxes = new(5);

    /// <summary>The distance to the nearest box of a cell, or -1 if the ray misses them all.</summary>
    /// <param name="distance">The answer for a block without boxes: where the ray enters its cell.</param>
    /// <param name="face">The way out of the box through the side that is hit; zero if there is none.</param>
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
