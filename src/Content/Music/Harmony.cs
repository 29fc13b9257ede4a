namespace Quorvanel.Content;

/// <summary>
/// Parses notes such as <c>f#5</c> and chords such as <c>Am7</c> or <c>G/B</c>. A note is a number of semitones.
/// </summary>
internal static class Harmony
{
    private const int LowestOfChord = 53;
    private const int LowestOfBass = 36;

    private static readonly Dictionary<string, int[]> _kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["sus"] = [0, 5, 7],
        ["add9"] = [0, 2, 4, 7],
    };

    public static double HzOf(int note) => 440 * double.Exp2((note - 69) / 12.0);

    public static int Note(string name) => (name[^1] - '0' + 1) * 12 + ToneOf(name[..^1]);

    /// <summary>Returns the chord's notes within one octave, so that neighbouring chords lie close to each other.</summary>
    public static int[] Chord(string name)
    {
        var symbol = name.Split('/')[0];
        var rootLength = symbol.Length > 1 && symbol[1] is '#' or 'b' ? 2 : 1;
        var root = ToneOf(symbol[..rootLength]);
        return [.. _kinds[symbol[rootLength..]].Select(step => Above(LowestOfChord, root + step)).Order()];
    }

    public static int BassOf(string chord)
    {
        var bass = chord.Split('/')[^1];
        return Above(LowestOfBass, ToneOf(bass.Length > 1 && bass[1] is '#' or 'b' ? bass[..2] : bass[..1]));
    }

    private static int ToneOf(string name)
        => "c d ef g a b".IndexOf(char.ToLowerInvariant(name[0]))
            + (name.EndsWith('#') ? 1 : name.Length > 1 && name[1] == 'b' ? -1 : 0);

    private static int Above(int lowest, int tone) => lowest + ((tone - lowest) % 12 + 12) % 12;
}
