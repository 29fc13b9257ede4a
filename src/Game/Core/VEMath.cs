namespace VoxelEngine;

/// <summary>Small calculations with numbers and vectors that tolerate rounding errors.</summary>
public static class VEMath
{
    private const float Tolerance = 1e-5f;

    public static bool IsZero(float f) => MathF.Abs(f) < Tolerance;

    public static bool IsTheSameValue(float f1, float f2) => IsZero(f1 - f2);

    public static bool IsTheSameValue(Vector3 p1, Vector3 p2) => IsZero(Vector3.DistanceSquared(p1, p2));

    /// <summary>Returns a vector with a length of 1, or the zero vector unchanged.</summary>
    public static Vector3 Normalize(Vector3 vector) => vector == Vector3.Zero ? vector : Vector3.Normalize(vector);

    /// <summary>Moves a number towards another, but not beyond it.</summary>
    public static float MoveTowards(float from, float to, float distance) => from + Math.Clamp(to - from, -distance, distance);

    /// <summary>Moves a point towards another, but not beyond it.</summary>
    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float distance)
    {
        var way = to - from;
        var length = way.Length();
        return length <= distance ? to : from + way * (distance / length);
    }
}
