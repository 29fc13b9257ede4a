/*
 * Checks generated sounds by measuring their samples. One test writes all sound files into a
 * temporary folder and reads them back, and the other inspects a short song in memory. xUnit
 * creates the class anew for each test, so each has its own folder, which Dispose deletes.
 */
using System.Runtime.InteropServices;

namespace Quorvanel.Content.Tests;

public sealed class SoundGeneratorTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("sounds").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void WhatMattersIsLoudestAndNoSoundClicksOrClips()
    {
        SoundGenerator.Make(new AssetFolder(_folder));

        Assert.All(Directory.GetFiles(Path.Combine(_folder, "Sounds")), file =>
        {
            var samples = Read(file);
            // The peak must be audible but stay below full scale. Sounds also have to begin and
            // end near zero, because a sudden step is heard as a click.
            Assert.InRange(Loudness.Peak(samples), 0.05f, 0.96f);
            Assert.InRange(Math.Abs(samples[0]), 0, 0.02f);
            Assert.InRange(Math.Abs(samples[^1]), 0, 0.002f);
        });
        // The names run from quiet to loud, and each sound has to be 2 to 6 decibels louder than
        // the one before.
        string[] byRank = ["foot_0", "UIClick", "break_wood", "HitBody1", "shot_pistol", "explosion-1"];
        var levels = byRank.Select(name =>
            Loudness.MaxDecibels(Read(Path.Combine(_folder, "Sounds", $"{name}.wav")), Sound.Rate));
        Assert.All(levels.Zip(levels.Skip(1)), pair => Assert.InRange(pair.Second - pair.First, 2, 6));
    }

    [Fact]
    public void ANoteAtTheEndOfASongRingsOnAtItsStartInStereo()
    {
        var (loop, otherSide) = new Song(beatsPerMinute: 120, eighthsPerBar: 4, bars: 2)
            .Melody(Instrument.Flute, 0.5, 1, ". . a4 -").Finish(echo: 0.5);

        // The seam from the last sample to the first may be no larger than the largest step within
        // the loop, so it cannot be heard as a click.
        var steps = loop.Zip(loop.Skip(1), (one, next) => Math.Abs(next - one));
        Assert.InRange(Math.Abs(loop[0] - loop[^1]), 0, steps.Max());
        // The melody begins with rests, so sound in the first 1000 samples must be the end of the
        // note carried over to the start.
        Assert.True(Loudness.Peak(loop.AsSpan(0, 1000)) > 0.1f);
        Assert.NotEqual(loop, otherSide);
    }

    /// <summary>
    /// Skips the 44 bytes of the WAV header and scales the 16-bit samples to the range from -1 to
    /// 1.
    /// </summary>
    private static float[] Read(string file)
        => [.. MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(file).AsSpan(44)).ToArray().Select(sample => sample / 32767f)];
}
