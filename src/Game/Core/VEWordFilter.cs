using System.Text;

namespace VoxelEngine;

/// <summary>
/// Masks offensive words in texts that players write for others. Words are found inside longer ones too, and with repeated
/// letters or spaces and dots between the letters, but not where two ordinary words meet.
/// </summary>
public static class VEWordFilter
{
    private const string Mask = "****";

    // A blank stands where no two ordinary words can meet. If a player writes one there, the word is masked all the same:
    // "fu cking", but not "she's hit" or "hot tie".
    private static readonly string[] _words =
    [
        "f u c k", "shit", "ass", "b itc h", "p eni s", "di ck", "p u ssy", "c o ck",
        "s u ck", "hottie", "mother", "girl", "kiss", "porn", "rape",
    ];

    // Each entry lists the letters and blanks of a word, with all characters that look like each letter, and the
    // characters allowed between them.
    private static readonly (string[] Letters, string Between)[] _patterns =
    [
        (["s$", "eêèé", "x×"], "_-"),
        .. _words.Select(word => (word.Select(letter => letter.ToString()).ToArray(), "")),
    ];

    public static string? FilterWord(string? input)
    {
        if (string.IsNullOrEmpty(input))
            return input;
        // A word takes the blanks around it with it. Each line is filtered first, so that the line breaks beside words remain.
        if (input.Contains('\n'))
            input = string.Join('\n', input.Split('\n').Select(line => FilterWord(line)));
        foreach (var (letters, between) in _patterns)
            input = MaskWord(input, letters, between);
        return input;
    }

    /// <summary>
    /// Filters a text, and shortens it to what others accept: a mask can be longer than the word. The text loses its colours first,
    /// so that none is cut.
    /// </summary>
    public static string FilterWord(string? input, int maxLength)
    {
        var filtered = FilterWord(input) ?? "";
        if (filtered.Length <= maxLength)
            return filtered;
        var plain = Markup.Strip(filtered);
        return plain[..Math.Min(plain.Length, maxLength)];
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
                // Continue after all repetitions of the first letter: a match that starts at a later one
                // would end at the same place.
                var letter = SkipBlanks(text, start);
                start = Math.Max(letter + 1, Skip(text, letter, letters[0]));
                continue;
            }
            masked.Append(text, copied, start - copied).Append(Mask);
            copied = start = end;
        }
        return copied == 0 ? text : masked.Append(text, copied, text.Length - copied).ToString();
    }

    /// <summary>
    /// Returns where the word ends that begins at this place, including the blanks around it, or -1 if there is none. A word with
    /// blanks between its letters can't begin within another one.
    /// </summary>
    private static int FindEnd(string text, int place, string[] letters, string between)
    {
        var start = SkipBlanks(text, place);
        var end = Skip(text, start, letters[0]);
        if (end == start)
            return -1;
        // Whether some letters stand together, and whether there is a blank where ordinary words can meet.
        var (isJoined, isDoubtful) = (false, false);
        for (var i = 1; i < letters.Length; i++)
        {
            if (letters[i] == " ")
                continue;
            var letter = SkipBlanks(text, end, between);
            if (letter == end)
                isJoined = true;
            else if (IsLetter(text, start - 1))
                return -1;
            else if (letters[i - 1] != " ")
                isDoubtful = true;
            end = Skip(text, letter, letters[i]);
            if (end == letter)
                return -1;
            // The word has this letter twice in a row: the second one takes the repetitions.
            if (i + 1 < letters.Length && letters[i] == letters[i + 1])
                end = letter + 1;
        }
        // With such a blank, only a word that is spelled letter by letter counts: "k i s s".
        return isDoubtful && (isJoined || IsLetter(text, end)) ? -1 : SkipBlanks(text, end);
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

    /// <summary>
    /// Returns whether there is a letter that can belong to one word with Latin ones. Chinese, Japanese and Korean can't, but are
    /// written directly beside them.
    /// </summary>
    private static bool IsLetter(string text, int place) =>
        place >= 0 && place < text.Length && text[place] < '\u2E80' && char.IsLetter(text[place]);
}
