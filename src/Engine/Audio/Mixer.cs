namespace Quorvanel.Engine;

/// <summary>Adds up all playing sounds. The sound device asks for samples on its own thread.</summary>
internal sealed class Mixer
{
    public const int Rate = 44100;

    private readonly List<Voice> _voices = [];
    private readonly Lock _lock = new();

    /// <summary>Whether a sound device takes the samples. Without one, sounds advance with the game's frames.</summary>
    public bool HasDevice { get; set; }

    public int VoiceCount => _voices.Count;

    public void Start(Voice voice)
    {
        lock (_lock)
            _voices.Add(voice);
    }

    public void Stop(Voice voice)
    {
        lock (_lock)
        {
            voice.IsPlaying = false;
            _voices.Remove(voice);
        }
    }

    /// <summary>Fills a buffer with the next samples, left and right interleaved.</summary>
    public void Mix(Span<float> output)
    {
        output.Clear();
        lock (_lock)
        {
            foreach (var voice in _voices)
                voice.Mix(output, Rate);
            _voices.RemoveAll(static voice => !voice.IsPlaying);
        }
        foreach (ref var sample in output)
            sample = Soften(sample);
    }

    public void AdvanceSilently(double seconds)
    {
        if (HasDevice)
            return;
        lock (_lock)
        {
            foreach (var voice in _voices)
                voice.Skip(seconds);
            _voices.RemoveAll(static voice => !voice.IsPlaying);
        }
    }

    /// <summary>Compresses the loudest peaks instead of clipping them, so that many sounds at once do not crackle.</summary>
    private static float Soften(float sample)
    {
        const float straight = 0.7f;
        var size = MathF.Abs(sample);
        if (size <= straight)
            return sample;
        var over = (size - straight) / (1 - straight);
        return MathF.CopySign(straight + (1 - straight) * over / (1 + over), sample);
    }
}
