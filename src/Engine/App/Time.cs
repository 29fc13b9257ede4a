namespace Quorvanel.Engine;

/// <summary>The clocks of the frame, all set by the loop.</summary>
public static class Time
{
    /// <summary>How many frames a second the game counts; many of its values are numbers of frames.</summary>
    public const int FramesPerSecond = 60;

    /// <summary>How long a frame lasts in real time, however fast it was drawn.</summary>
    public const float RealDelta = 1f / FramesPerSecond;

    /// <summary>Seconds since the start.</summary>
    public static double Real { get; private set; }

    /// <summary>Seconds of the game's own time, which may run slower, faster or not at all.</summary>
    public static double Game { get; private set; }

    /// <summary>How fast the game's time runs; 1 is as fast as real time.</summary>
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
