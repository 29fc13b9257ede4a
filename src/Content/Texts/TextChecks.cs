/*
 * Compares the translations of one text with its English version and checks braces, colour mark-up
 * and quotes. Check yields one message per fault, which TextBook prefixes with file and key. It
 * needs an English translation, and it needs the complete dictionary of texts to judge the quotes.
 */
using System.Text.RegularExpressions;

namespace Quorvanel.Content;

/// <summary>Checks a text in all its languages, so that the game can insert values and apply colours.</summary>
internal static partial class TextChecks
{
    public static IEnumerable<string> Check(GameText text, IReadOnlyDictionary<string, GameText> all)
    {
        var expected = Placeholders(text.Translations["en"]);
        foreach (var (language, words) in text.Translations)
        {
            var found = Placeholders(words);
            if (found != expected)
                yield return $"has the placeholders [{found}] in {language}, but [{expected}] in en";
            // Removes the well-formed placeholders and quotes first, so a brace that is left
            // belongs to neither: "{0} of {1" leaves " of {1".
            if (Quote().Replace(Placeholder().Replace(words, ""), "").IndexOfAny(['{', '}']) >= 0)
                yield return $"has a stray brace in {language}";
            if (!IsMarkupBalanced(words))
                yield return $"has unbalanced colour mark-up in {language}";
        }
        // English is enough here, because a translation that quotes other texts than English does
        // was already reported as a placeholder mismatch.
        foreach (var quoted in Quote().Matches(text.Translations["en"]).Select(quote => quote.Groups[1].Value).Distinct())
        {
            if (!all.TryGetValue(quoted, out var source))
                yield return $"quotes the unknown text {quoted}";
            else if (source.Translations.Values.Any(words => Quote().IsMatch(words)))
                yield return $"quotes {quoted}, which quotes another text itself";
        }
    }

    /// <summary>A text's key in braces stands for that text: <c>{filter}</c>.</summary>
    [GeneratedRegex("{([A-Za-z][A-Za-z0-9_]*)}")]
    public static partial Regex Quote();

    private static string Placeholders(string words)
    {
        // Order and repetition do not count, as languages arrange words differently: "{1} of {0},
        // {1}" gives "{0} {1}".
        var numbers = Placeholder().Matches(words).Concat(Quote().Matches(words)).Select(match => match.Value);
        return string.Join(' ', numbers.Distinct().Order(StringComparer.Ordinal));
    }

    /// <summary>
    /// Returns whether colours and styles close in the reverse order, and nothing else stands in angle brackets.
    /// </summary>
    private static bool IsMarkupBalanced(string words)
    {
        // Holds the tags that must still close, innermost on top. "[FF0000][b]x[/b][-]" pushes "-"
        // and "/b", then pops them in turn; with the last two swapped, "-" meets "/b" and the
        // check fails.
        var open = new Stack<string>();
        foreach (Match match in Bracket().Matches(words))
        {
            var tag = match.Groups[1].Value;
            if (Color().IsMatch(tag))
                open.Push("-");
            else if (tag is "b" or "i" or "u")
                open.Push("/" + tag);
            else if (!open.TryPop(out var closing) || closing != tag)
                return false;
        }
        return open.Count == 0;
    }

    [GeneratedRegex("{[0-9]+}")]
    private static partial Regex Placeholder();

    /// <summary>
    /// The closing bracket is optional so that an unfinished "[oops" is matched too and fails as an
    /// unknown tag.
    /// </summary>
    [GeneratedRegex(@"\[([^\]]*)\]?")]
    private static partial Regex Bracket();

    [GeneratedRegex("^[0-9A-F]{6}$")]
    private static partial Regex Color();
}
