namespace VoxelEngine;

/// <summary>
/// Where a body stands as its owner sees it. What is no movement of its own, such as being lifted onto a step or pulled to
/// a ladder, reaches his eyes a little later, so that the view glides and does not jump.
/// </summary>
public sealed class SmoothFeet(CharacterCollider body)
{
    /// <summary>How hard the eyes are drawn after the body. They come as fast as they can without swinging.</summary>
    private const float Pull = 22;

    /// <summary>Who is farther away was put there, and sees the new place at once.</summary>
    private const float Farthest = 2;

    private Vector3 _last = body.position;
    private Vector3 _lag, _speed;

    public Vector3 Position => body.position + _lag;

    /// <summary>From the body to where it is seen.</summary>
    public Vector3 Lag => _lag;

    /// <summary>Shows the body where it is.</summary>
    public void Reset()
    {
        _last = body.position;
        _lag = _speed = Vector3.Zero;
    }

    /// <summary>Once after each step.</summary>
    public void Update()
    {
        _lag -= body.position - _last - body.delta;
        _last = body.position;
        if (_lag.Length() > Farthest)
            Reset();
        _speed -= (_lag * Pull + _speed * 2) * Pull * Time.RealDelta;
        _lag += _speed * Time.RealDelta;
    }
}
