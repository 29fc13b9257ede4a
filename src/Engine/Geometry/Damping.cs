using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// Follows a target as a critically damped spring does: the movement starts softly, slows down and never overshoots.
/// </summary>
public static class Damping
{
    /// <param name="velocity">The current speed, which the caller stores from one step to the next.</param>
    /// <param name="smoothTime">Roughly how many seconds it takes to reach the target.</param>
    /// <param name="seconds">The duration of this step in seconds.</param>
    public static Vector3 SmoothDamp(Vector3 current, Vector3 target, ref Vector3 velocity, float smoothTime, float seconds)
    {
        var frequency = 2 / MathF.Max(smoothTime, 0.0001f);
        var decay = MathF.Exp(-frequency * seconds);
        var offset = current - target;
        var drift = (velocity + frequency * offset) * seconds;
        var nextOffset = (offset + drift) * decay;
        if (Vector3.Dot(offset, nextOffset) < 0)
        {
            velocity = Vector3.Zero;
            return target;
        }
        velocity = (velocity - frequency * drift) * decay;
        return target + nextOffset;
    }

    /// <inheritdoc cref="SmoothDamp(Vector3, Vector3, ref Vector3, float, float)"/>
    public static float SmoothDamp(float current, float target, ref float velocity, float smoothTime, float seconds)
    {
        var alongX = Vector3.UnitX * velocity;
        var next = SmoothDamp(Vector3.UnitX * current, Vector3.UnitX * target, ref alongX, smoothTime, seconds);
        velocity = alongX.X;
        return next.X;
    }
}
