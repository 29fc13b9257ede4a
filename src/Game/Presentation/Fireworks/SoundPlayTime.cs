namespace Quorvanel;

/// <summary>Plays a clip on the audio source of its object: at once or after a wait, once or again and again.</summary>
public sealed class SoundPlayTime : Component, IUpdate
{
    public bool playOnAwake;

    /// <summary>Whether it repeats.</summary>
    public bool loopCheck;

    /// <summary>Seconds until it is first heard, unless it plays at once.</summary>
    public float waitTime = 1;

    /// <summary>Seconds between two plays.</summary>
    public float loopWaitTime;

    public AudioClip? sound01;

    private float _timer;
    private float _loopTime;

    /// <summary>Begins anew.</summary>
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
