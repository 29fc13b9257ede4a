namespace Quorvanel.Engine;

/// <summary>What a <see cref="TextInput.Filter"/> commonly lets through.</summary>
public static class TextFilters
{
    /// <summary>Digits, and a minus sign before them.</summary>
    public static char Integer(string before, char letter) =>
        char.IsAsciiDigit(letter) || letter == '-' && before == "" ? letter : '\0';

    /// <summary>All but the signs that mean something in a path or a command.</summary>
    public static char FileName(string before, char letter) => "\t\n\"*/:;<>\\^`|".Contains(letter) ? '\0' : letter;
}
