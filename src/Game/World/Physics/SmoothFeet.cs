namespace VoxelEngine;

/// <summary>
/// The position of a character for the camera. Sudden changes, such as being lifted onto a step or pulled to a ladder, are
/// smoothed, so that the view glides instead of jumping.
/// </summary>
public sealed class SmoothFeet(CharacterCollider body)
{
    /// <summary>
    /// The strength of the spring that pulls the camera to the character. It is critically damped, so
    /// the camera does not oscillate.
    /// </summary>
    private const float SpringStrength = 22;

    /// <summary>
    /// The maximum smoothed distance. Beyond it, the character was teleported, and the camera follows at once.
    /// </summary>
    private const float MaxLag = 2;

    private Vector3 _last = body.position, _speed;

    public Vector3 Position => body.position + Lag;

    /// <summary>The offset from the character to its smoothed position.</summary>
    public Vector3 Lag { get; private set; }

    /// <summary>Moves the camera to the character's real position at once.</summary>
    public void Reset()
    {
        _last = body.position;
        Lag = _speed = Vector3.Zero;
    }

    /// <summary>Updates the smoothed position. Called once after each physics step.</summary>
    public void Update()
    {
        Lag -= body.position - _last - body.delta;
        _last = body.position;
        if (Lag.Length() > MaxLag)
            Reset();
        _speed -= (Lag * SpringStrength + _speed * 2) * SpringStrength * Time.RealDelta;
        Lag += _speed * Time.RealDelta;
    }
}
