using System.Diagnostics;

namespace Quorvanel.Engine;

/// <summary>The source of time of the main loop.</summary>
public abstract class Clock
{
    /// <summary>Seconds since the clock was created.</summary>
    public abstract double Now { get; }

    public abstract void WaitUntil(double time);
}

/// <summary>A clock that runs in real time.</summary>
public sealed class SystemClock : Clock
{
    private readonly Stopwatch _watch = Stopwatch.StartNew();

    public override double Now => _watch.Elapsed.TotalSeconds;

    public override void WaitUntil(double time)
    {
        // Waking a millisecond late does no harm, because the loop schedules each update relative to the one before.
        if (time - Now is > 0 and var left)
            Thread.Sleep((int)Math.Ceiling(left * 1000));
    }
}

/// <summary>
/// A clock that jumps to whatever time the loop waits for, so that an hour of play passes as fast as it can be computed.
/// </summary>
public sealed class JumpingClock : Clock
{
    private double _now;

    public override double Now => _now;

    /// <summary>Whether the clock stands still while the game waits for work on other threads.</summary>
    public bool WaitsForWork { get; init; } = true;

    public override void WaitUntil(double time) => _now = Math.Max(_now, time);
}
