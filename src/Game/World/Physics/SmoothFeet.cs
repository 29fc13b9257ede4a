namespace VoxelEngine;

/// <summary>
/// Where a body stands as its owner sees it. What is no movement of its own, such as being lifted onto a step or pulled to
/// a ladder, reaches his eyes a little later, so that the view glides and does not jump.
/// </summary>
public sealed class SmoothFeet(CharacterCollider body)
{
    private const float Seconds = 0.07f;

    /// <summary>Who is farther away was put there, and sees the new place at once.</summary>
    private const float Farthest = 2;

    private Vector3 _last = body.position;
    private Vector3 _lag;

    public Vector3 Position => body.position + _lag;

    /// <summary>Once after each step.</summary>
    public void Update()
    {
        _lag -= body.position - _last - body.delta;
        _lag = _lag.Length() > Farthest ? Vector3.Zero : _lag * MathF.Exp(-Time.RealDelta / Seconds);
        _last = body.position;
    }
}
