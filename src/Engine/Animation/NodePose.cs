using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>An animated node's offset and rotation relative to its rest pose.</summary>
public readonly record struct NodePose(Vector3 Offset, Quaternion Rotation)
{
    public static readonly NodePose Rest = new(Vector3.Zero, Quaternion.Identity);

    public NodePose(Vector3 offset, Vector3 euler) : this(offset, Engine.Rotation.FromEuler(euler)) { }

    /// <summary>Returns a pose without an offset, rotated by Euler angles in degrees.</summary>
    public static NodePose Turned(float x, float y, float z) => new(Vector3.Zero, new Vector3(x, y, z));

    /// <summary>Interpolates between two poses, along the shorter rotation.</summary>
    public static NodePose Lerp(in NodePose from, in NodePose to, float share) =>
        new(Vector3.Lerp(from.Offset, to.Offset, share), Quaternion.Lerp(from.Rotation, to.Rotation, share));
}
