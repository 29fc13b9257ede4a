using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>A straight line between two points.</summary>
public readonly record struct Segment(Vector3 Start, Vector3 End)
{
    public Segment(Ray ray, float length) : this(ray.Origin, ray.At(length)) { }

    /// <summary>
    /// Returns the segment's first point within a box, which is the start if that lies inside; null when it misses the box.
    /// </summary>
    public Vector3? Enter(Bounds box) =>
        new Ray(Start, End - Start).Cross(box) is { Entry: <= 1 } crossing ? Vector3.Lerp(Start, End, crossing.Entry) : null;
}
