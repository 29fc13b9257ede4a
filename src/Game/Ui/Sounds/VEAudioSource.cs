namespace Quorvanel;

/// <summary>Plays one sound, and returns to the pool when it has ended.</summary>
public sealed class VEAudioSource : VEComponent, IUpdate
{
    private AudioSource _audioSource = null!;
    private Transform? _follow;

    protected override void InitVEComponent() => _audioSource = GameObject.AddComponent<AudioSource>();

    public override void CleanVEComponent()
    {
        _follow = null;
        _audioSource.Clip = null;
        _audioSource.IgnoresMasterVolume = false;
        active = false;
    }

    /// <summary>Plays a sound at the same volume everywhere.</summary>
    public void Play2DSound(AudioClip clip, bool isLoop = false) => Play(clip, isLoop, isPlaced: false, volume: 1);

    /// <summary>Plays the voice of a player, also for those who have muted all sounds of the game.</summary>
    public void PlayVoice(AudioClip clip)
    {
        _audioSource.IgnoresMasterVolume = true;
        Play2DSound(clip);
    }

    /// <summary>Plays a sound from its own position, or from that of the object that it follows.</summary>
    public void Play3DSound(AudioClip clip, float volumn = 1, Transform? follow = null)
    {
        _follow = follow;
        Follow();
        Play(clip, isLoop: false, isPlaced: true, volumn);
    }

    public void Update()
    {
        Follow();
        if (!_audioSource.IsPlaying)
            CleanVEComponent();
    }

    private void Play(AudioClip clip, bool isLoop, bool isPlaced, float volume)
    {
        _audioSource.Clip = clip;
        _audioSource.Loops = isLoop;
        _audioSource.IsPlaced = isPlaced;
        _audioSource.Volume = volume;
        _audioSource.Play();
    }

    private void Follow()
    {
        if (_follow is { GameObject.IsDestroyed: false })
            position = _follow.Position;
    }
}
