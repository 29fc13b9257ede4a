using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>A point and a direction of length one.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where the ray enters and leaves a box; the entry is negative when it starts inside.</summary>
    public bool Hits(in Bounds box, out float entry, out float exit)
    {
        entry = float.NegativeInfinity;
        exit = float.PositiveInfinity;
        for (var axis = 0; axis < 3; axis++)
        {
            var from = Origin[axis];
            var direction = Direction[axis];
            if (direction == 0)
            {
                if (from < box.Min[axis] || from > box.Max[axis])
                    return false;
                continue;
            }
            var first = (box.Min[axis] - from) / direction;
            var second = (box.Max[axis] - from) / direction;
            entry = MathF.Max(entry, MathF.Min(first, second));
            exit = MathF.Min(exit, MathF.Max(first, second));
        }
        return exit >= entry && exit >= 0;
    }

    /// <summary>The distance to a plane given by a point on it and its normal.</summary>
    public bool Hits(Vector3 pointOnPlane, Vector3 normal, out float distance)
    {
        var slope = Vector3.Dot(Direction, normal);
        distance = Vector3.Dot(pointOnPlane - Origin, normal) / slope;
        return slope != 0 && distance >= 0;
    }
}
