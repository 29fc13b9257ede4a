using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;

namespace Quorvanel.Engine;

/// <summary>
/// Splits a line of a script into words and reads them one after the other. A text in double quotes is one word, in which \"
/// and \n are escapes. A # begins a comment.
/// </summary>
internal sealed partial class ScriptLine(string line)
{
    private readonly Queue<string> _words = new(WordPattern().Matches(line)
        .TakeWhile(word => !word.Value.StartsWith('#'))
        .Select(word => word.Groups["text"] is { Success: true } text ? Regex.Unescape(text.Value) : word.Value));

    public string Word() => _words.TryDequeue(out var word) ? word : throw new FormatException("words are missing");

    public double Number(double? otherwise = null) =>
        otherwise != null && _words.Count == 0 ? otherwise.Value : ToNumber(Word());

    /// <summary>Reads the optional number that chooses among several equal widgets; the first if it is missing.</summary>
    public int Place() => Number(1) is var place && place >= 1 && place == Math.Floor(place)
        ? (int)place
        : throw new FormatException($"'{place}' is no place to count from 1");

    public Vector2 Point() => new((float)Number(), (float)Number());

    public Vector3 Position() => new(Point(), (float)Number());

    public Key Key()
    {
        var name = Word();
        return Keys.Parse(name) is var key and not Engine.Key.None ? key : throw new FormatException($"there is no key '{name}'");
    }

    /// <summary>Reads all words up to one of these comparison signs, and the sign.</summary>
    public (string[] Words, string Sign) UpTo(params string[] signs)
    {
        var words = new List<string>();
        while (_words.TryDequeue(out var word))
        {
            if (signs.Contains(word))
                return ([.. words], word);
            words.Add(word);
        }
        throw new FormatException($"one of {string.Join(' ', signs)} is missing");
    }

    public string[] Rest()
    {
        var words = _words.ToArray();
        _words.Clear();
        return words;
    }

    /// <exception cref="FormatException">Words are left over, such as those of a text without quotes.</exception>
    public void End()
    {
        if (_words.Count > 0)
            throw new FormatException($"'{_words.Peek()}' is one word too many");
    }

    public static double ToNumber(string word) =>
        double.TryParse(word, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number)
            ? number
            : throw new FormatException($"'{word.ReplaceLineEndings(" ")}' is no number");

    [GeneratedRegex("""(?<!\S)"(?<text>(?:[^"\\]|\\.)*)"(?!\S)|\S+""")]
    private static partial Regex WordPattern();
}
