namespace Quorvanel.Engine;

/// <summary>The game's clocks, which the main loop advances once a frame.</summary>
public static class Time
{
    /// <summary>The number of frames a second in which the game counts; many of its durations are numbers of frames.</summary>
    public const int FramesPerSecond = 60;

    /// <summary>The real time of one frame in seconds, however long it took to draw.</summary>
    public const float RealDelta = 1f / FramesPerSecond;

    /// <summary>Seconds of real time since the start.</summary>
    public static double Real { get; private set; }

    /// <summary>
    /// Seconds of game time since the start. Game time may run slower or faster than real time, or stand still.
    /// </summary>
    public static double Game { get; private set; }

    /// <summary>The speed of game time; 1 is as fast as real time.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>The game time of one frame in seconds.</summary>
    public static float Delta => RealDelta * Scale;

    public static long Frame { get; private set; }

    internal static void NextFrame(double real)
    {
        Frame++;
        Real = real;
        Game += Delta;
    }
}
