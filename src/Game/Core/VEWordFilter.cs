using System.Text;

namespace VoxelEngine;

/// <summary>
/// Masks offensive words in what players write for others. Letters may be repeated and have spaces and dots between them,
/// and a word is found inside longer ones too.
/// </summary>
public static class VEWordFilter
{
    private const string Mask = "****";

    private static readonly string[] _words =
    [
        "fuck", "shit", "ass", "bitch", "penis", "dick", "pussy", "cock",
        "suck", "hottie", "mother", "girl", "kiss", "porn", "rape",
    ];

    // The letters of each word, one entry for all that look alike, and what else may stand between them.
    private static readonly (string[] Letters, string Between)[] _patterns =
    [
        (["s$", "eêèé", "x×"], "_-"),
        .. _words.Select(word => (word.Select(letter => letter.ToString()).ToArray(), "")),
    ];

    public static string? FilterWord(string? input)
    {
        if (string.IsNullOrEmpty(input))
            return input;
        foreach (var (letters, between) in _patterns)
            input = MaskWord(input, letters, between);
        return input;
    }

    private static string MaskWord(string text, string[] letters, string between)
    {
        var masked = new StringBuilder();
        var copied = 0;
        for (var start = 0; start < text.Length;)
        {
            var end = FindEnd(text, start, letters, between);
            if (end < 0)
            {
                // Where the first letter is repeated, the later ones lead to the same place.
                var letter = SkipBlanks(text, start);
                start = Math.Max(letter + 1, Skip(text, letter, letters[0]));
                continue;
            }
            masked.Append(text, copied, start - copied).Append(Mask);
            copied = start = end;
        }
        return copied == 0 ? text : masked.Append(text, copied, text.Length - copied).ToString();
    }

    /// <summary>Where a word ends that begins here, with the blanks around it; -1 when there is none.</summary>
    private static int FindEnd(string text, int place, string[] letters, string between)
    {
        place = SkipBlanks(text, place);
        for (var i = 0; i < letters.Length; i++)
        {
            var end = Skip(text, place, letters[i]);
            if (end == place)
                return -1;
            // A double letter stands either together or apart.
            if (i + 1 < letters.Length && letters[i] == letters[i + 1])
            {
                var second = SkipBlanks(text, end, between);
                var secondEnd = Skip(text, second, letters[i]);
                if (secondEnd > second)
                    end = secondEnd;
                else if (end - place < 2)
                    return -1;
                i++;
            }
            place = SkipBlanks(text, end, i + 1 < letters.Length ? between : "");
        }
        return place;
    }

    private static int SkipBlanks(string text, int place, string others = "")
    {
        while (place < text.Length && (char.IsWhiteSpace(text[place]) || text[place] == '.' || others.Contains(text[place])))
            place++;
        return place;
    }

    private static int Skip(string text, int place, string alike)
    {
        while (place < text.Length && alike.Contains(char.ToLowerInvariant(text[place])))
            place++;
        return place;
    }
}
