namespace Quorvanel.Engine;

/// <summary>Everything that is heard.</summary>
public static class Audio
{
    /// <summary>Whose ears hear placed sounds.</summary>
    public static Transform? Listener { get; set; }

    /// <summary>The loudness of everything, 0 to 1.</summary>
    public static float Volume
    {
        get => Mixer.Volume;
        set => Mixer.Volume = value;
    }

    /// <summary>Whether somebody may hear anything.</summary>
    public static bool IsHeard => Mixer.HasDevice;

    internal static Mixer Mixer { get; } = new();

    internal static HashSet<AudioSource> Playing { get; } = [];

    /// <summary>Moves placed sounds along with their objects and forgets those that ended.</summary>
    internal static void Update()
    {
        Mixer.AdvanceSilently(Time.RealDelta);
        Playing.RemoveWhere(static source => !source.IsPlaying);
        foreach (var source in Playing)
            source.Place();
    }
}
