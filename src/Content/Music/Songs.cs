/*
 * Composes two looping pieces and writes each as a stereo WAV file. Each public method builds its
 * own Song of a fixed number of bars and chains parts onto it, which start at a bar counted from
 * 0. A part adds its samples to the song's buffer, so parts may overlap and stand in any order.
 * Write comes last, because the echo needs the complete song.
 */
using static Quorvanel.Content.Instrument;

namespace Quorvanel.Content;

/// <summary>The music of the lobbies.</summary>
internal static class Songs
{
    /// <summary>A song like a bright morning: piano and flute take turns over a harp.</summary>
    public static void MakeMainMenu(AssetFolder assets)
    {
        // Each chord fills one bar, so the sections must add up to the song's bars: 8 + 8 + 8 + 4
        // = 28. One chord too many would sound over the first bar, because positions past the end
        // wrap round. In G/B the harp and strings play G, and the bass plays B.
        const string Verse = "Cadd9 G/B Am7 Fmaj7 C Em7 Fmaj7 Gsus";
        const string Refrain = "Am7 Em7 Fmaj7 C/E Dm7 Am7 Fmaj7 G";
        const string Bridge = "Fmaj7 Em7 Dm7 Gsus";

        // The loop lasts 28 * 8 eighths of 30 / 84 s, which is 80 s. Digits count from a chord's
        // lowest note: 3 is the highest of the four in Fmaj7, but the lowest of G, an octave up.
        Write(assets, "main_menu", 0.5, new Song(beatsPerMinute: 84, eighthsPerBar: 8, bars: 28)
            .Chords(Strings, 0.05, 0, $"{Verse} {Verse} {Refrain} {Bridge}")
            .Basses(Bass, 0.2, 0, $"{Verse} {Verse} {Refrain} {Bridge}")
            .Broken(Harp, 0.06, 0, "0.2.1.3.", Verse)
            .Broken(Harp, 0.07, 8, "02132132", $"{Verse} {Refrain}")
            .Broken(Celesta, 0.07, 24, "01234321", Bridge)
            .Ticks(0.05, 6500, 0.02, 8, 16, "..x...x.")
            .Melody(Piano, 0.22, 0, """
                e5 - - d5 e5 - g5 - | d5 - - - - - . . | c5 - - b4 c5 - e5 - | a4 - - - - - . .
                g4 - c5 - d5 - e5 - | g5 - - - e5 - d5 - | c5 - - a4 c5 - d5 - | d5 - - - - - . .
                e5 - - d5 e5 - g5 - | b5 - a5 - g5 - d5 - | e5 - - d5 c5 - a4 - | c5 - - - - - a4 c5
                e5 - - d5 c5 - g4 - | b4 - d5 - e5 - g5 - | a5 - - g5 e5 - d5 - | d5 - - - c5 - d5 -
                """)
            .Melody(Flute, 0.11, 16, """
                a5 - - - g5 - e5 - | g5 - - - d5 - b4 - | a4 - c5 - e5 - - d5 | c5 - - - - - . g4
                a4 - d5 - f5 - - e5 | c5 - - - e5 - - - | f5 - e5 - c5 - a4 - | b4 - - - d5 - - -
                """));
    }

    /// <summary>A song like a snowy night, in three-four time: celesta, strings and small bells.</summary>
    public static void MakeXmasTitle(AssetFolder assets)
    {
        const string Verse = "G Em7 Cadd9 D G Bm7 Cadd9 Dsus";
        const string Close = "G Em7 Am7 D G Bm7 D7 G";
        const string Refrain = "Em C G/B D Em C Am7 Dsus";
        const string Bridge = "Cadd9 D Bm7 Em7 Cadd9 D Gadd9 D7";

        // The melodies fill 16, 8, 8 and 8 bars, so each starts where the one before ends: at 0,
        // 16, 24 and 32.
        Write(assets, "xmas_title", 0.7, new Song(beatsPerMinute: 96, eighthsPerBar: 6, bars: 40)
            .Chords(Strings, 0.05, 0, $"{Verse} {Close} {Refrain} {Close} {Bridge}")
            .Basses(Bass, 0.17, 0, $"{Verse} {Close} {Refrain} {Close} {Bridge}")
            .Broken(Harp, 0.06, 8, "0.1.2.", Close)
            .Broken(Harp, 0.07, 16, "012321", $"{Refrain} {Close}")
            .Broken(Celesta, 0.08, 32, "024531", Bridge)
            .Ticks(0.06, 7500, 0.03, 8, 24, "x.x.x.")
            .Melody(Celesta, 0.2, 0, """
                b4 - d5 - g5 - | f#5 - - e5 - - | c5 - e5 - g5 - | f#5 - - - - .
                g5 - f#5 - d5 - | f#5 - - d5 - - | e5 - d5 - c5 - | d5 - - - a4 -
                b4 - d5 - g5 - | b5 - - g5 - - | a5 - g5 - e5 - | f#5 - - - d5 -
                g5 - d5 - b4 - | d5 - - f#5 - - | a5 - f#5 - c5 - | b4 - - - - .
                """)
            .Melody(Flute, 0.1, 16, """
                e5 - g5 - b5 - | c6 - - b5 - g5 | d5 - g5 - b5 - | a5 - - - f#5 -
                g5 - e5 - b4 - | c5 - e5 - g5 - | a5 - g5 - e5 - | d5 - - - - .
                """)
            .Melody(Celesta, 0.2, 24, """
                b4 - d5 - g5 - | b5 - - g5 - - | a5 - g5 - e5 - | f#5 - - - d5 -
                g5 - d5 - b4 - | d5 - - f#5 - - | a5 - f#5 - c5 - | g5 - - - - .
                """)
            .Melody(Flute, 0.08, 32, """
                g4 - - - - - | a4 - - - - - | b4 - - - d5 - | b4 - - - - .
                e5 - - - d5 - | a4 - - - c5 - | b4 - - - - - | a4 - - - - .
                """));
    }

    private static void Write(AssetFolder assets, string name, double echo, Song song)
    {
        // The room hears the whole song twice and the second pass is kept, so the echo of the last
        // bars already sounds at the start.
        var (left, right) = song.Finish(echo);
        var samples = Loudness.NormalizeLoop(left, right, Song.Rate);
        assets.Write($"Music/{name}.wav", WaveFile.Encode(samples, Song.Rate, channels: 2));
    }
}
