using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// Builds the animation of a gun in one state. Times are seconds from its start, distances pixels of the gun's drawing (right,
/// up, forward), angles degrees (nose down, nose right, rolled to the left).
/// </summary>
internal sealed class MotionScript(string state, float seconds)
{
    private readonly List<GunTrack> _tracks = [];

    public bool Loops { get; init; }

    /// <summary>Seconds in which the last pose blends into the pose at rest.</summary>
    public float Fade { get; set; } = 0.1f;

    /// <summary>Returns a keyframe in which a part is at rest.</summary>
    public static (float, Vector3, Vector3) At(float time) => (time, Vector3.Zero, Vector3.Zero);

    public static (float, Vector3, Vector3) At(float time, Vector3 offset, float pitch = 0, float yaw = 0, float roll = 0) =>
        (time, offset, new Vector3(pitch, yaw, roll));

    /// <summary>
    /// Adds keyframes to a part; a part that already moves continues from its last one. Parts that the gun doesn't have are
    /// left out when the model is built.
    /// </summary>
    public MotionScript Move(string part, params (float Time, Vector3 Offset, Vector3 Angles)[] keys)
    {
        var written = Array.ConvertAll(keys, key => new GunKey
        {
            phase = key.Time / seconds,
            offset = key.Offset * GunGenerator.PixelSize,
            angles = key.Angles,
        });
        if (_tracks.Find(track => track.part == part) is { } known)
            known.keys = [.. known.keys, .. written];
        else
            _tracks.Add(new GunTrack { part = part, keys = written });
        return this;
    }

    public GunMotion Write(ICollection<string> parts) => new()
    {
        state = state,
        seconds = seconds,
        tracks = [.. _tracks.Where(track => parts.Contains(track.part))],
        loops = Loops,
        fade = Fade,
    };
}
