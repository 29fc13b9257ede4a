/*
 * Turns the embedded text files into one JSON table per language. Make drives the work: Read fills
 * _texts and _problems file by file, FindProblems adds what can only be judged once the reading is
 * done, and ToJson runs only if no problem was found. Problems are collected instead of thrown one
 * by one, so a single run reports them together. ToJson depends on that check, because it looks up
 * translations and quoted texts without a fallback.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Quorvanel.Content;

/// <summary>
/// All texts of the game, read from the text files in this folder. The README.md beside them explains their format.
/// </summary>
internal sealed partial class TextBook
{
    public static readonly IReadOnlyList<string> Languages = ["en", "de", "jp", "ko", "ru", "po", "cn", "fr", "sp"];

    private const string EveryLanguage = "*";

    private static readonly JsonSerializerOptions _readable = new()
    {
        WriteIndented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    private readonly SortedDictionary<string, GameText> _texts = new(StringComparer.Ordinal);
    private readonly List<string> _problems = [];

    /// <summary>Writes one table of texts for each language, or fails with a list of all problems in the files.</summary>
    public static void Make(AssetFolder assets)
    {
        var book = new TextBook();
        var program = typeof(TextBook).Assembly;
        foreach (var file in program.GetManifestResourceNames().Where(name => name.StartsWith("Texts/")))
        {
            using var reader = new StreamReader(program.GetManifestResourceStream(file)!);
            book.Read(file, reader.ReadToEnd());
        }

        // This must follow the reading of the last file, since a text may quote a key from a later
        // one. Throwing before the first Write means that a faulty text leaves no new tables
        // behind.
        List<string> problems = [.. book.FindProblems(), .. CatalogNames.FindMissing(book._texts.ContainsKey)];
        if (problems.Count > 0)
            throw new InvalidDataException(string.Join('\n', problems));
        foreach (var language in Languages)
            assets.Write($"Localization/{language}.json", book.ToJson(language));
    }

    public void Read(string file, string content)
    {
        // Starts as null for each file, so an indented line at the top cannot attach itself to the
        // last key of the file before.
        GameText? text = null;
        // TrimEnd also removes the carriage return of Windows line ends and empties lines of mere
        // white space, which the next check then skips.
        foreach (var line in content.Split('\n').Select(line => line.TrimEnd()))
        {
            if (line.Length == 0 || line.StartsWith('#'))
                continue;
            if (!char.IsWhiteSpace(line[0]))
                text = Begin(file, line);
            else if (text == null)
                _problems.Add($"{file}: a translation stands before the first key: {line.Trim()}");
            else
                Translate(text, line.Trim());
        }
    }

    /// <summary>Returns all problems that would show a player a missing or a broken text.</summary>
    public IReadOnlyList<string> FindProblems()
    {
        var problems = new List<string>(_problems);
        foreach (var text in _texts.Values)
        {
            var missing = Languages.Where(language => !text.Translations.ContainsKey(language)).ToList();
            // TextChecks reads the English translation by index, so a text goes there only if no
            // language is missing.
            if (missing.Count > 0)
                problems.Add($"{text.File}: {text.Key} lacks {string.Join(", ", missing)}");
            else
                problems.AddRange(TextChecks.Check(text, _texts).Select(problem => $"{text.File}: {text.Key} {problem}"));
        }
        return problems;
    }

    /// <summary>
    /// Requires that FindProblems returned nothing: a missing language or an unknown quoted key
    /// would throw here.
    /// </summary>
    public string ToJson(string language) =>
        JsonSerializer.Serialize(_texts.ToDictionary(text => text.Key, text => Complete(text.Value, language)), _readable);

    private GameText Begin(string file, string key)
    {
        // The text is returned even if its key is refused, so that the translations below it still
        // have an owner and their own mistakes are reported too.
        var text = new GameText(key, file, []);
        if (!Key().IsMatch(key))
            _problems.Add($"{file}: \"{key}\" is no key");
        else if (!_texts.TryAdd(key, text))
            _problems.Add($"{file}: {key} stands in {_texts[key].File} already");
        return text;
    }

    private void Translate(GameText text, string line)
    {
        // Splits at the first white space only: "en Two words" gives "en" and "Two words". A
        // backslash followed by n in the file becomes a real line break.
        var parts = line.Split((char[]?)null, 2, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var (language, words) = (parts[0], parts.Length > 1 ? parts[1].Replace("\\n", "\n") : "");
        if (language != EveryLanguage && !Languages.Contains(language))
            _problems.Add($"{text.File}: {text.Key} has the unknown language \"{language}\"");
        else if (words.Length == 0)
            _problems.Add($"{text.File}: {text.Key} is empty in {language}");
        // The asterisk stands for all the languages, so combining it with a line for "en" reports
        // "en" as given twice. Empty words are stored as well, which keeps the language from being
        // reported as missing on top.
        foreach (var each in language == EveryLanguage ? Languages : [language])
        {
            if (!text.Translations.TryAdd(each, words))
                _problems.Add($"{text.File}: {text.Key} has {each} twice");
        }
    }

    /// <summary>Returns a text with the other texts inserted that it quotes.</summary>
    private string Complete(GameText text, string language) =>
        TextChecks.Quote().Replace(text.Translations[language], quote => _texts[quote.Groups[1].Value].Translations[language]);

    [GeneratedRegex("^[A-Za-z][A-Za-z0-9_]*$")]
    private static partial Regex Key();
}
