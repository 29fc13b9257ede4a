using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>How far a node is moved from its rest position, and how it is turned about its own axes.</summary>
public readonly record struct NodePose(Vector3 Offset, Quaternion Rotation)
{
    public static readonly NodePose Rest = new(Vector3.Zero, Quaternion.Identity);

    public NodePose(Vector3 offset, Vector3 euler) : this(offset, Engine.Rotation.FromEuler(euler)) { }

    public static NodePose Moved(float x, float y, float z) => new(new Vector3(x, y, z), Quaternion.Identity);

    /// <summary>By Euler angles.</summary>
    public static NodePose Turned(float x, float y, float z) => new(Vector3.Zero, new Vector3(x, y, z));

    /// <summary>A share of the way from one pose to another, turning the shorter way round.</summary>
    public static NodePose Lerp(in NodePose from, in NodePose to, float share) =>
        new(Vector3.Lerp(from.Offset, to.Offset, share), Quaternion.Lerp(from.Rotation, to.Rotation, share));
}
