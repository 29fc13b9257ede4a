using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// A piece of music that loops. Notes that still sound after the last bar continue over the first one, so the loop has no
/// seam. Melodies are written in eighths: a note, <c>-</c> to hold it, <c>.</c> for silence, <c>|</c> between bars.
/// </summary>
internal sealed class Song(double beatsPerMinute, int eighthsPerBar, int bars)
{
    public const int Rate = 32000;

    /// <summary>The distance of an instrument's two strings from its position, to the left and to the right.</summary>
    private const double StringsApart = 0.4;

    private readonly double _eighth = 30 / beatsPerMinute;

    /// <summary>The samples of the left and the right channel.</summary>
    private readonly Vector2[] _samples = new Vector2[(int)(30 / beatsPerMinute * eighthsPerBar * bars * Rate)];

    public Song Melody(Instrument instrument, double loudness, int bar, string notes)
    {
        var eighths = notes.Split([' ', '|', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);
        if (eighths.Length % eighthsPerBar != 0)
            throw new InvalidDataException($"the melody from bar {bar} has {eighths.Length} eighths");
        for (var i = 0; i < eighths.Length; i++)
        {
            if (eighths[i] is "-" or ".")
                continue;
            var length = 1 + eighths.Skip(i + 1).TakeWhile(next => next == "-").Count();
            Play(instrument, Harmony.Note(eighths[i]), loudness, bar * eighthsPerBar + i, length);
        }
        return this;
    }

    /// <summary>Plays one chord in each bar.</summary>
    public Song Chords(Instrument instrument, double loudness, int bar, string chords) => EachBar(chords, (chord, index) =>
    {
        foreach (var note in Harmony.Chord(chord))
            Play(instrument, note, loudness, (bar + index) * eighthsPerBar, eighthsPerBar);
    });

    /// <summary>
    /// Plays the notes of each chord one after the other. A digit is a note of the chord, from 0; after the last one comes the
    /// next octave.
    /// </summary>
    public Song Broken(Instrument instrument, double loudness, int bar, string pattern, string chords) =>
        EachBar(chords, (chord, index) =>
        {
            var tones = Harmony.Chord(chord);
            for (var i = 0; i < eighthsPerBar; i++)
            {
                if (pattern[i] == '.')
                    continue;
                var (octave, tone) = Math.DivRem(pattern[i] - '0', tones.Length);
                Play(instrument, tones[tone] + 12 * (1 + octave), loudness, (bar + index) * eighthsPerBar + i, 1);
            }
        });

    public Song Basses(Instrument instrument, double loudness, int bar, string chords) => EachBar(chords, (chord, index) =>
    {
        var (start, bass) = ((bar + index) * eighthsPerBar, Harmony.BassOf(chord));
        var half = eighthsPerBar / 2;
        Play(instrument, bass, loudness, start, half);
        Play(instrument, bass + (index % 2 == 0 ? 7 : 12), loudness * 0.6, start + half, eighthsPerBar - half);
    });

    /// <summary>Plays soft bright ticks, such as a shaker or small bells, on the eighths marked <c>x</c>.</summary>
    public Song Ticks(double loudness, double hz, double halfLife, int bar, int count, string pattern)
    {
        var random = new Random(bar);
        for (var i = 0; i < count * eighthsPerBar; i++)
        {
            if (pattern[i % pattern.Length] != 'x')
                continue;
            var (start, filter) = (StartOf(bar * eighthsPerBar + i), Filter.BandPass(hz, Rate, 2));
            var sides = SidesOf(i % 4 < 2 ? 0.6 : -0.6);
            for (var at = 0; at < halfLife * 8 * Rate; at++)
            {
                var noise = filter.Next(random.NextDouble() * 2 - 1);
                Add(start + at, noise * loudness * Math.Min(1, at / 60.0) * double.Exp2(-at / (halfLife * Rate)), sides);
            }
        }
        return this;
    }

    /// <summary>Returns the finished loop, with the echo of a room.</summary>
    public (float[] Left, float[] Right) Finish(double echo) => (Echo(0, new Room(1), echo), Echo(1, new Room(1.13), echo));

    private float[] Echo(int side, Room room, double echo)
    {
        foreach (var sample in _samples)
            room.Next(sample[side]);
        return Array.ConvertAll(_samples, sample => (float)(sample[side] + room.Next(sample[side]) * echo));
    }

    private Song EachBar(string chords, Action<string, int> play)
    {
        var names = chords.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (var i = 0; i < names.Length; i++)
            play(names[i], i);
        return this;
    }

    private void Play(Instrument instrument, int note, double loudness, int eighth, int length)
    {
        var (start, held) = (StartOf(eighth), length * _eighth);
        var samples = (int)((held + instrument.Release * 3) * Rate);
        var envelope = new float[samples];
        for (var i = 0; i < samples; i++)
        {
            var time = i / (double)Rate;
            var after = Math.Max(0, time - held) / instrument.Release;
            envelope[i] = (float)(loudness * Math.Min(1, time / instrument.Rise) * double.Exp2(-time / instrument.HalfLife)
                * Math.Exp(-after * 2.5) * Math.Min(1, (3 - after) * 2));
        }

        var hz = Harmony.HzOf(note);
        for (var overtone = 1; overtone <= instrument.Overtones.Length; overtone++)
        {
            // High overtones fade sooner: a string is bright when it is struck, then soft.
            var fade = double.Exp2(-(overtone - 1) / (instrument.HalfLife * Rate));
            var share = instrument.Overtones[overtone - 1];
            if (instrument.Detune == 0)
            {
                Ring(hz * overtone, share, fade, envelope, start, instrument.Pan);
                continue;
            }
            Ring(hz * overtone * (1 - instrument.Detune), share / 2, fade, envelope, start, instrument.Pan - StringsApart);
            Ring(hz * overtone * (1 + instrument.Detune), share / 2, fade, envelope, start, instrument.Pan + StringsApart);
        }
    }

    /// <summary>Adds a sine wave. It turns a vector step by step, which is far faster than computing each sine.</summary>
    private void Ring(double hz, double loudness, double fade, float[] envelope, int start, double pan)
    {
        if (loudness == 0 || hz > Rate * 0.4)
            return;
        var (sin, cos) = Math.SinCos(Math.Tau * hz / Rate);
        (sin, cos) = (sin * fade, cos * fade);
        var sides = SidesOf(pan);
        var (x, y) = (loudness, 0.0);
        for (var i = 0; i < envelope.Length; i++)
        {
            Add(start + i, y * envelope[i], sides);
            (x, y) = (x * cos - y * sin, x * sin + y * cos);
        }
    }

    private void Add(int at, double sample, Vector2 sides) =>
        _samples[at >= _samples.Length ? at % _samples.Length : at] += sides * (float)sample;

    /// <summary>Returns the loudness of a position for each ear. The total loudness is the same for all positions.</summary>
    private static Vector2 SidesOf(double pan) => new((float)Math.Sqrt(1 - pan), (float)Math.Sqrt(1 + pan));

    private int StartOf(int eighth) => (int)(eighth * _eighth * Rate);
}
