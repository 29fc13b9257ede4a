/*
 * Checks the number of voices, the samples and the placing of sounds by asking the mixer directly,
 * without listening to a device. Each test opens its own game loop, plays clips on audio sources
 * and then either counts voices or mixes a short block. The clips that are heard hold the constant
 * 16384, half of a 16-bit sample's range, so an unchanged sound gives 0.5 at every position.
 */
namespace Quorvanel.Engine.Tests;

public class AudioTests
{
    [Fact]
    public void ManySoundsPlayAtOnceAndNoneStays()
    {
        using var loop = new GameLoop();
        // The clip lasts 441 / 44100 seconds, or 10 milliseconds, and must be over within the one
        // frame run below.
        var clip = new AudioClip(new short[441], 1, 44100);
        var sources = Enumerable.Range(0, 40).Select(at => new GameObject($"source {at}").AddComponent<AudioSource>()).ToArray();
        for (var play = 0; play < 10_000; play++)
        {
            var source = sources[play % sources.Length];
            source.Clip = clip;
            source.Play();
            // The counts are checked only once all 40 sources have started, which happens in each
            // of 250 rounds.
            if (play % sources.Length != sources.Length - 1)
                continue;
            Assert.Equal(sources.Length, Audio.Mixer.VoiceCount);
            loop.RunFrame();
            Assert.Equal(0, Audio.Mixer.VoiceCount);
        }
        Assert.All(sources, source => Assert.False(source.IsPlaying));
        loop.RunFrame();
        Assert.Empty(Audio.Playing);
    }

    /// <summary>
    /// At pitch 7 one step passes the end of the two-sample clip several times, and at pitch -1 the
    /// position falls below the start. Both must wrap back into the clip, while an empty clip has
    /// to give silence.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 7)]
    [InlineData(100, -1)]
    public void EmptyClipsAndExtremePitchesDoNotBreakTheMixer(int samples, float pitch)
    {
        using var loop = new GameLoop();
        var source = new GameObject("source").AddComponent<AudioSource>();
        source.Clip = new AudioClip([.. Enumerable.Repeat<short>(16384, samples)], 1, 44100);
        (source.Loops, source.Pitch) = (true, pitch);
        source.Play();

        var heard = new float[64];
        Audio.Mixer.Mix(heard);
        Assert.All(heard, sample => Assert.Equal(samples == 0 ? 0 : 0.5f, sample));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 0.5f)]
    public void OnlyVoicesAreHeardWhileAllIsMuted(bool isVoice, float expected)
    {
        using var loop = new GameLoop();
        Audio.Volume = 0;
        var source = new GameObject("source").AddComponent<AudioSource>();
        source.IgnoresMasterVolume = isVoice;
        source.Play(new AudioClip([.. Enumerable.Repeat<short>(16384, 100)], 1, 44100));

        var heard = new float[64];
        Audio.Mixer.Mix(heard);
        Assert.All(heard, sample => Assert.Equal(expected, sample));
    }

    [Fact]
    public void PlacedSoundIsLouderOnItsSideAndGoneFarAway()
    {
        using var loop = new GameLoop();
        var listener = new GameObject("ears").Transform;
        Audio.Listener = listener;
        var source = new GameObject("source").AddComponent<AudioSource>();
        // One second of sound is far more than the three short blocks use, so silence can only
        // come from the distance.
        source.Clip = new AudioClip([.. Enumerable.Repeat<short>(16384, 44100)], 1, 44100);
        source.IsPlaced = true;

        var (left, right) = Heard(new(3, 0, 0));
        Assert.True(right > left * 2 && left > 0);
        (left, right) = Heard(new(0, 0, 3));
        // A source straight ahead is equally far from both sides.
        Assert.Equal(left, right, 0.001);
        (left, right) = Heard(new(0, 0, 100));
        Assert.Equal(0, left + right);

        (float, float) Heard(System.Numerics.Vector3 place)
        {
            source.Transform.Position = place;
            source.Play();
            Span<float> samples = stackalloc float[64];
            Audio.Mixer.Mix(samples);
            // Left and right samples alternate, so the last two form one pair.
            return (samples[^2], samples[^1]);
        }
    }
}
