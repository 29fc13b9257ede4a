namespace Quorvanel;

/// <summary>Plays the game's sounds.</summary>
public abstract class VEAudioPlayer
{
    /// <summary>Null where nothing is to be heard.</summary>
    public static VEAudioPlayer? instance;

    /// <summary>Plays a sound once at a place in the world.</summary>
    public abstract void Play3DSound(string name, Vector3 position, float volume);
}
