using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>A starting point and a direction of length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>
    /// Returns the distances along the ray at which it enters and leaves a box; null when it misses. From inside, the entry
    /// is 0.
    /// </summary>
    public (float Entry, float Exit)? Cross(Bounds box)
    {
        var entry = 0f;
        var exit = float.PositiveInfinity;
        for (var axis = 0; axis < 3; axis++)
        {
            var toMin = box.Min[axis] - Origin[axis];
            var toMax = box.Max[axis] - Origin[axis];
            var step = Direction[axis];
            if (toMin > toMax || step == 0 && (toMin > 0 || toMax < 0))
                return null;
            if (step == 0)
                continue;
            entry = MathF.Max(entry, (step > 0 ? toMin : toMax) / step);
            exit = MathF.Min(exit, (step > 0 ? toMax : toMin) / step);
        }
        return entry <= exit ? (entry, exit) : null;
    }

    /// <inheritdoc cref="Cross(Bounds)"/>
    public (float Entry, float Exit)? Cross(in OrientedBox box) =>
        new Ray(box.ToLocal(Origin), Vector3.Transform(Direction, Quaternion.Conjugate(box.Rotation))).Cross(box.LocalBounds);
}
