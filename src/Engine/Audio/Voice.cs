namespace Quorvanel.Engine;

/// <summary>One playing sound. The mixer's thread advances it; the game's thread sets its volume and speed.</summary>
internal sealed class Voice
{
    private AudioClip? _clip;
    private bool _loops;
    private double _at;
    private float _left, _right;
    private float _wantedLeft, _wantedRight;

    public volatile bool IsPlaying;

    /// <summary>The playback speed. Sounds can't be played backwards, so negative values count as 0.</summary>
    public float Pitch { get; set => field = value > 0 ? value : 0; } = 1;

    public void Start(AudioClip clip, bool loops)
    {
        (_clip, _loops, _at) = (clip, loops, 0);
        (_left, _right) = (-1, -1);
        IsPlaying = true;
    }

    public void SetVolume(float left, float right) => (_wantedLeft, _wantedRight) = (left, right);

    /// <summary>Adds the next samples of this sound to a buffer of left and right samples.</summary>
    public void Mix(Span<float> output, int rate)
    {
        var clip = _clip!;
        var samples = clip.Samples;
        var step = (double)clip.Rate / rate * Pitch;
        var other = clip.Channels - 1;
        if (_left < 0)
            (_left, _right) = (_wantedLeft, _wantedRight);

        // The volume changes gradually within the buffer: a jump would be heard as a click.
        var frames = output.Length / 2;
        var (glideLeft, glideRight) = ((_wantedLeft - _left) / frames, (_wantedRight - _right) / frames);
        for (var i = 0; i < output.Length; i += 2)
        {
            var frame = (int)_at;
            if (frame >= clip.Frames)
            {
                if (!_loops)
                {
                    IsPlaying = false;
                    return;
                }
                _at %= clip.Frames;
                frame = (int)_at;
            }
            var next = frame + 1 < clip.Frames ? frame + 1 : _loops ? 0 : frame;
            var share = (float)(_at - frame);
            var (from, to) = (frame * clip.Channels, next * clip.Channels);
            output[i] += float.Lerp(samples[from], samples[to], share) / AudioClip.FullScale * _left;
            output[i + 1] += float.Lerp(samples[from + other], samples[to + other], share) / AudioClip.FullScale * _right;
            _left += glideLeft;
            _right += glideRight;
            _at += step;
        }
    }

    /// <summary>Advances the sound by some seconds without playing it.</summary>
    public void Skip(double seconds)
    {
        _at += seconds * _clip!.Rate * Pitch;
        if (_at < _clip.Frames)
            return;
        if (_loops)
            _at %= _clip.Frames;
        else
            IsPlaying = false;
    }
}
