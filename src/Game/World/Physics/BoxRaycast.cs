namespace VoxelEngine;

/// <summary>Calculates where a ray hits a box.</summary>
public static class BoxRaycast
{
    /// <summary>
    /// Returns the distance at which the ray enters the box, or leaves it if it starts inside, or -1 if it misses the box.
    /// </summary>
    /// <param name="face">The normal of the side that is hit, or zero when the ray starts inside.</param>
    public static float Raycast(in Box box, in Ray ray, out Vector3i face)
    {
        var direction = WithoutZeros(ray.Direction);
        var a = (box.min - ray.Origin) / direction;
        var b = (box.max - ray.Origin) / direction;
        var entries = Vector3.Min(a, b);
        var exits = Vector3.Max(a, b);
        var near = MathF.Max(entries.X, MathF.Max(entries.Y, entries.Z));
        var far = MathF.Min(exits.X, MathF.Min(exits.Y, exits.Z));
        face = Vector3i.zero;
        if (near > far || far < 0)
            return -1;
        if (near < 0)
            return far;
        face = near == entries.X ? new Vector3i(direction.X > 0 ? -1 : 1, 0, 0)
            : near == entries.Y ? new Vector3i(0, direction.Y > 0 ? -1 : 1, 0)
            : new Vector3i(0, 0, direction.Z > 0 ? -1 : 1);
        return near;
    }

    /// <summary>
    /// Replaces zeros in a ray's direction, which would lead to a division by zero. With the tiny positive value, a ray that
    /// runs exactly along a side hits the box above that side, just as it runs through the cell above it.
    /// </summary>
    internal static Vector3 WithoutZeros(Vector3 direction) =>
        new(WithoutZero(direction.X), WithoutZero(direction.Y), WithoutZero(direction.Z));

    private static float WithoutZero(float value) => value == 0 ? 1e-20f : value;
}
