namespace VoxelEngine;

/// <summary>
/// A countdown in whole seconds of real time. It continues below zero: its owner decides what happens at the end.
/// </summary>
public sealed class VETimer
{
    private double _startTime;

    public int secondsTotal;
    public int secondsLeft;

    public VETimer() { }

    public VETimer(int seconds) => ResetTimer(seconds);

    /// <summary>The whole minutes to show on a clock, which stops at 0:00.</summary>
    public int minsLeft => Math.Max(secondsLeft, 0) / 60;

    public int secsLeft => Math.Max(secondsLeft, 0) % 60;

    public int secondsElapsed => secondsTotal - secondsLeft;
    public float percentLeft => (float)secondsLeft / secondsTotal;

    public void ResetTimer(int seconds) => ResetTimer(seconds, seconds);

    /// <summary>Starts in the middle of a countdown, with some seconds left.</summary>
    public void ResetTimer(int totalSeconds, int leftSeconds)
    {
        secondsTotal = totalSeconds;
        secondsLeft = leftSeconds;
        _startTime = Time.Real - secondsElapsed;
    }

    public void UpdateTimer() => secondsLeft = secondsTotal - (int)Math.Floor(Time.Real - _startTime);
}
