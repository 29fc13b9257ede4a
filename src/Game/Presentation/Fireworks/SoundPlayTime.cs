namespace Quorvanel;

/// <summary>Plays a clip on the audio source of the same object, at once or after a delay, and repeats it if wanted.</summary>
public sealed class SoundPlayTime : Component, IUpdate
{
    public bool playOnAwake;

    /// <summary>Whether the clip is repeated.</summary>
    public bool loopCheck;

    /// <summary>Seconds until the clip is played first, unless <see cref="playOnAwake"/> plays it at once.</summary>
    public float waitTime = 1;

    /// <summary>Seconds between the starts of two repetitions.</summary>
    public float loopWaitTime;

    public AudioClip? sound01;

    private float _timer;
    private float _loopTime;

    /// <summary>Restarts the delay.</summary>
    public void Refresh()
    {
        _timer = _loopTime = 0;
        if (playOnAwake)
            Play();
    }

    public void Update()
    {
        _loopTime -= Time.Delta;
        _timer += Time.Delta;
        if (_timer >= waitTime && _loopTime <= 0)
            Play();
    }

    private void Play()
    {
        GameObject.GetComponent<AudioSource>()?.Play(sound01);
        _loopTime = loopWaitTime;
        IsEnabled = loopCheck;
    }
}
