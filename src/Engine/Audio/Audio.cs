namespace Quorvanel.Engine;

/// <summary>Plays all sounds and holds the listener and the volume.</summary>
public static class Audio
{
    /// <summary>The position from which sounds in the world are heard; usually the camera's.</summary>
    public static Transform? Listener { get; set; }

    /// <summary>The volume of all sources that don't ignore it, from 0 to 1.</summary>
    public static float Volume { get; set; } = 1;

    /// <summary>Whether a sound device plays what the game mixes.</summary>
    public static bool IsHeard => Mixer.HasDevice;

    internal static Mixer Mixer { get; } = new();

    internal static HashSet<AudioSource> Playing { get; } = [];

    /// <summary>Moves the sounds in the world along with their objects and forgets those that ended.</summary>
    internal static void Update()
    {
        Mixer.AdvanceSilently(Time.RealDelta);
        Playing.RemoveWhere(static source => !source.IsPlaying);
        foreach (var source in Playing)
            source.Place();
    }
}
