using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// Writes down what the parts of a gun do in one state, in seconds from its start, in pixels of the gun's drawing (right, up,
/// forward) and in degrees (nose down, nose right, rolled to the left).
/// </summary>
internal sealed class MotionScript(string state, float seconds)
{
    private readonly List<GunTrack> _tracks = [];

    public bool Loops { get; init; }

    /// <summary>Seconds in which the last pose gives way to rest.</summary>
    public float Fade { get; set; } = 0.1f;

    /// <summary>At rest.</summary>
    public static (float, Vector3, Vector3) At(float time) => (time, Vector3.Zero, Vector3.Zero);

    public static (float, Vector3, Vector3) At(float time, Vector3 offset, float pitch = 0, float yaw = 0, float roll = 0) =>
        (time, offset, new Vector3(pitch, yaw, roll));

    /// <summary>
    /// Moves a part on; one that already moves goes on from there. A part that the gun lacks is left out when the model is built.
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
