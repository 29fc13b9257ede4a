using System.Text.RegularExpressions;

namespace VoxelEngine;

/// <summary>Masks offensive words in what players write for others, also when letters are repeated or spaced out.</summary>
public static class VEWordFilter
{
    private const string Mask = "****";

    private static readonly string[] Words =
    [
        "fuck", "shit", "ass", "bitch", "penis", "dick", "pussy", "cock",
        "suck", "hottie", "mother", "girl", "kiss", "porn", "rape",
    ];

    // The first one knows letters that look alike.
    private static readonly Regex[] Patterns =
    [
        Pattern(@"[\s\.]*([s$]+[\s\._-]*[eêèé]+[\s\._-]*[x×]+)[\s\.]*"),
        .. Words.Select(word => Pattern(@"[\s\.]*" + string.Concat(word.Select(letter => letter + @"+[\s\.]*")))),
    ];

    public static string? FilterWord(string? input)
    {
        if (string.IsNullOrEmpty(input))
            return input;
        foreach (var pattern in Patterns)
            input = pattern.Replace(input, Mask);
        return input;
    }

    // Texts come from other players: the time must not grow faster than their length.
    private static Regex Pattern(string pattern) =>
        new(pattern, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant | RegexOptions.NonBacktracking);
}
