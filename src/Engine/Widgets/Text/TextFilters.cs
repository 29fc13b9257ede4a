namespace Quorvanel.Engine;

/// <summary>Common filters for <see cref="TextInput.Filter"/>.</summary>
public static class TextFilters
{
    /// <summary>Allows an integer: digits, and a minus sign before them.</summary>
    public static char Integer(string before, char letter) =>
        char.IsAsciiDigit(letter) || letter == '-' && before == "" ? letter : '\0';

    /// <summary>Allows all characters that have no meaning in a path or a command.</summary>
    public static char FileName(string before, char letter) => "\t\n\"*/:;<>\\^`|".Contains(letter) ? '\0' : letter;
}
