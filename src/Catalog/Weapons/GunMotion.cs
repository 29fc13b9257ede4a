using MessagePack;

namespace Quorvanel.Catalog;

/// <summary>The animation of a first-person gun in one state.</summary>
[MessagePackObject]
public sealed class GunMotion
{
    // The states that the game asks for.
    public const string Idle = "Idle", Draw = "Draw", Run = "Run", Jump = "Jump";
    public const string Fire = "Fire", AimFire = "Aim Fire", Reload = "Reload", Throw = "Throw";

    /// <summary>The states in which a melee weapon swings. The game picks one at random.</summary>
    public static readonly IReadOnlyList<string> Attacks = ["Attack 1", "Attack 2", "Attack 3"];

    [Key(0)] public string state = "";
    [Key(1)] public float seconds;
    [Key(2)] public GunTrack[] tracks = [];

    /// <summary>Whether the animation starts again at its end. If not, the gun is idle then.</summary>
    [Key(3)] public bool loops;

    /// <summary>Seconds in which the last pose blends into the pose at rest.</summary>
    [Key(4)] public float fade;

    internal bool IsWhole =>
        state != null && seconds > 0 && tracks?.All(track => track is { part: not null, keys.Length: > 0 }) == true;
}

/// <summary>The animation of one part of a gun, which eases from keyframe to keyframe.</summary>
[MessagePackObject]
public sealed class GunTrack
{
    [Key(0)] public string part = "";
    [Key(1)] public GunKey[] keys = [];

    /// <summary>Returns how far the part is moved and turned at a phase from 0 to 1.</summary>
    public (Vector3 Offset, Quaternion Rotation) At(float phase)
    {
        var next = Array.FindIndex(keys, key => key.phase > phase);
        if (next <= 0)
            return (keys[next == 0 ? 0 : ^1].offset, keys[next == 0 ? 0 : ^1].Rotation);
        var (from, to) = (keys[next - 1], keys[next]);
        var share = (phase - from.phase) / (to.phase - from.phase);
        share *= share * (3 - 2 * share);
        return (Vector3.Lerp(from.offset, to.offset, share), Quaternion.Slerp(from.Rotation, to.Rotation, share));
    }
}

/// <summary>A keyframe: how far a part is moved and turned from its rest at a phase of the animation.</summary>
[MessagePackObject]
public sealed class GunKey
{
    [Key(0)] public float phase;
    [Key(1)] public Vector3 offset;

    /// <summary>The Euler angles of the part in degrees: nose down, nose right, rolled to the left.</summary>
    [Key(2)] public Vector3 angles;

    [IgnoreMember]
    public Quaternion Rotation
    {
        get
        {
            var radians = Vector3.DegreesToRadians(angles);
            return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
        }
    }
}
