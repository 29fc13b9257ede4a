using System.Diagnostics;

namespace Quorvanel.Engine;

/// <summary>Where the loop takes its time from.</summary>
public abstract class Clock
{
    /// <summary>Seconds since the clock was made.</summary>
    public abstract double Now { get; }

    public abstract void WaitUntil(double time);
}

/// <summary>Real time.</summary>
public sealed class SystemClock : Clock
{
    private readonly Stopwatch _watch = Stopwatch.StartNew();

    public override double Now => _watch.Elapsed.TotalSeconds;

    public override void WaitUntil(double time)
    {
        // To wake a millisecond late does no harm: the loop reckons each update from the one before, not from now.
        if (time - Now is > 0 and var left)
            Thread.Sleep((int)Math.Ceiling(left * 1000));
    }
}

/// <summary>A clock that jumps to whatever is waited for: an hour of play passes as fast as it can be computed.</summary>
public sealed class JumpingClock : Clock
{
    private double _now;

    public override double Now => _now;

    /// <summary>Whether it stands still while the game waits for work on other threads.</summary>
    public bool WaitsForWork { get; init; } = true;

    public override void WaitUntil(double time) => _now = Math.Max(_now, time);
}
