using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>Plays one sound at a time, either equally on both sides or from its object's position in the world.</summary>
public sealed class AudioSource : Component
{
    private readonly Voice _voice = new();

    public AudioClip? Clip { get; set; }
    public float Volume { get; set; } = 1;

    /// <summary>Whether the sound is heard even if <see cref="Audio.Volume"/> is 0.</summary>
    public bool IgnoresMasterVolume { get; set; }

    /// <summary>The playback speed of the sound: 2 is twice as fast and an octave higher.</summary>
    public float Pitch { get; set; } = 1;

    public bool Loops { get; set; }

    /// <summary>Whether the sound comes from the object's position in the world, and gets softer with distance.</summary>
    public bool IsPlaced { get; set; }

    /// <summary>The distance up to which a sound in the world has its full volume.</summary>
    public float NearDistance { get; set; } = 2;

    /// <summary>The distance from which a sound in the world can't be heard.</summary>
    public float FarDistance { get; set; } = 48;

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

    /// <summary>Replaces the clip and plays the new one.</summary>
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

    protected override void OnDisable() => Stop();

    /// <summary>Sets the volumes of the left and right channel by the position of the listener.</summary>
    internal void Place()
    {
        _voice.Pitch = Pitch;
        var volume = IgnoresMasterVolume ? Volume : Volume * Audio.Volume;
        if (!IsPlaced || Audio.Listener is not { GameObject.IsDestroyed: false } listener)
        {
            _voice.SetVolume(volume, volume);
            return;
        }
        var way = Transform.Position - listener.Position;
        var distance = way.Length();
        var share = Math.Clamp((FarDistance - distance) / (FarDistance - NearDistance), 0, 1);
        var loudness = volume * share * share;
        // A sound from straight ahead is equally loud in both ears. One from the side is still heard a little by the other
        // ear.
        var side = distance < 0.01f ? 0 : Vector3.Dot(way / distance, listener.Right) * 0.8f;
        _voice.SetVolume(loudness * MathF.Sqrt(1 - side), loudness * MathF.Sqrt(1 + side));
    }
}
