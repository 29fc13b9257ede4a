using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>A box that is rotated about its centre.</summary>
/// <param name="Extents">Half the box's size along its own axes.</param>
public readonly record struct OrientedBox(Vector3 Center, Vector3 Extents, Quaternion Rotation)
{
    internal Bounds LocalBounds => new(-Extents, Extents);

    internal Vector3 ToLocal(Vector3 point) => Vector3.Transform(point - Center, Quaternion.Conjugate(Rotation));
}
