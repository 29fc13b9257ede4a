using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>Plays one sound at a time, either flat or from where its object stands.</summary>
public sealed class AudioSource : Component
{
    private readonly Voice _voice = new();

    public AudioClip? Clip { get; set; }
    public float Volume { get; set; } = 1;

    /// <summary>How fast the sound runs: 2 is an octave higher.</summary>
    public float Pitch { get; set; } = 1;

    public bool Loops { get; set; }

    /// <summary>Whether it is heard from its place in the world.</summary>
    public bool IsPlaced { get; set; }

    /// <summary>Nearer than this a placed sound grows no louder.</summary>
    public float NearDistance { get; set; } = 2;

    /// <summary>From this distance on a placed sound is not heard.</summary>
    public float FarDistance { get; set; } = 48;

    /// <summary>Whether it plays by itself each time its object is switched on.</summary>
    public bool PlaysOnEnable { get; set; }

    public bool IsPlaying => _voice.IsPlaying;

    public void Play()
    {
        if (Clip is not { Frames: > 0 } || !IsRunning)
            return;
        Audio.Mixer.Stop(_voice);
        _voice.Start(Clip, Loops);
        Place();
        Audio.Mixer.Start(_voice);
        Audio.Playing.Add(this);
    }

    /// <summary>Changes to a clip and plays it.</summary>
    public void Play(AudioClip? clip)
    {
        Clip = clip;
        Play();
    }

    public void Stop()
    {
        Audio.Mixer.Stop(_voice);
        Audio.Playing.Remove(this);
    }

    protected override void OnEnable()
    {
        if (PlaysOnEnable)
            Play();
    }

    protected override void OnDisable() => Stop();

    /// <summary>Sets how loud each ear hears it now.</summary>
    internal void Place()
    {
        _voice.Pitch = Pitch;
        if (!IsPlaced || Audio.Listener is not { GameObject.IsDestroyed: false } listener)
        {
            _voice.SetVolume(Volume, Volume);
            return;
        }
        var way = Transform.Position - listener.Position;
        var distance = way.Length();
        var share = Math.Clamp((FarDistance - distance) / (FarDistance - NearDistance), 0, 1);
        var loudness = Volume * share * share;
        // Straight ahead both ears hear the same; from one side the other ear still hears a little.
        var side = distance < 0.01f ? 0 : Vector3.Dot(way / distance, listener.Right) * 0.8f;
        _voice.SetVolume(loudness * MathF.Sqrt(1 - side), loudness * MathF.Sqrt(1 + side));
    }
}
