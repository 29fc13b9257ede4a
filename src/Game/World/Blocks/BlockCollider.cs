namespace VoxelEngine;

/// <summary>Calculates the boxes that a block collides with, and the shadows on it. The base class has no boxes.</summary>
public class BlockCollider(Block block)
{
    /// <summary>The distance of a shadow above the surface, which keeps the two from flickering.</summary>
    private const float ShadowHeight = 0.02f;

    protected readonly Block _block = block;

    /// <summary>Returns the bounds of all boxes of the cell, or the whole cell when it has none.</summary>
    public virtual Bounds GetBounds(Map map, DataBlock cell, Vector3i pos)
    {
        var boxes = new List<Box>();
        GetColliders(map, cell, pos, boxes);
        if (boxes.Count == 0)
            return new Bounds(pos, pos + Vector3i.one);

        var bounds = Bounds.Empty;
        foreach (var box in boxes)
            bounds = bounds.Union(ToBounds(box));
        return bounds;
    }

    /// <summary>Adds the boxes of the cell, in world space, to a list that the caller clears.</summary>
    public virtual void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result) { }

    /// <summary>
    /// Adds the pieces of a shadow that fall on the block. The shadow covers a square of the ground,
    /// whose Y is the world's z axis.
    /// </summary>
    public virtual void GetShadows(Map map, DataBlock cell, Vector3i pos, in Rect square, List<VEShadowRect> result) =>
        AddShadow(pos.y + 1, new Rect(pos.x, pos.z, 1, 1), square, result);

    protected static void AddShadow(float y, Rect plane, in Rect square, List<VEShadowRect> result)
    {
        if (CalcShadowMap(y, plane, square) is { } shadow)
            result.Add(shadow);
    }

    /// <summary>Returns the piece of a shadow that falls on a flat surface, or null when they do not overlap.</summary>
    public static VEShadowRect? CalcShadowMap(float y, Rect plane, in Rect square)
    {
        if (!plane.Overlaps(square))
            return null;

        var xMin = MathF.Max(plane.X, square.X);
        var zMin = MathF.Max(plane.Y, square.Y);
        var xMax = MathF.Min(plane.Right, square.Right);
        var zMax = MathF.Min(plane.Top, square.Top);
        return new VEShadowRect
        {
            y = y + ShadowHeight,
            xMin = xMin,
            zMin = zMin,
            xMax = xMax,
            zMax = zMax,
            uvRect = Rect.Between(
                new(Share(square.X, square.Right, xMin), Share(square.Y, square.Top, zMin)),
                new(Share(square.X, square.Right, xMax), Share(square.Y, square.Top, zMax))),
        };
    }

    public static Bounds ToBounds(Box box) => new(box.min, box.max);

    private static float Share(float from, float to, float value) =>
        from == to ? 0 : Math.Clamp((value - from) / (to - from), 0, 1);
}
