/*
 * Checks the book of translated texts, both on small invented entries and on the real ones. Entry
 * and Read build a text file in memory, and FindProblems then reports what is wrong as readable
 * lines. The last test generates the real texts and compares their keys with those that the game's
 * source code asks for.
 */
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Quorvanel.Content.Tests;

public partial class TextBookTests
{
    /// <summary>
    /// Writes the key on a line of its own and below it one indented line per language. One
    /// language can be left out, and German can differ from the rest, which is how the tests break
    /// a single translation.
    /// </summary>
    private static string Entry(string key, string text, string without = "", string german = "") =>
        key + "\n" + string.Concat(TextBook.Languages.Where(language => language != without)
            .Select(language => $"    {language}  {(language == "de" && german != "" ? german : text)}\n"));

    private static TextBook Read(params string[] entries)
    {
        var book = new TextBook();
        book.Read("Menu.txt", string.Concat(entries));
        return book;
    }

    /// <summary>
    /// Markup must close in the right order: in the fifth case each tag is closed, but [/b] comes
    /// before [-]. An unknown quoted text is reported once, although it stands in all languages.
    /// </summary>
    [Theory]
    [InlineData("Play", "ko", "", "Menu.txt: play lacks ko")]
    [InlineData("{0} of {1}", "", "{0} von", "Menu.txt: play has the placeholders [{0}] in de, but [{0} {1}] in en")]
    [InlineData("Play", "", "{Los", "Menu.txt: play has a stray brace in de")]
    [InlineData("[55FF55]Play[-]", "", "[55FF55]Los", "Menu.txt: play has unbalanced colour mark-up in de")]
    [InlineData("[b][55FF55]Play[-][/b]", "", "[b][55FF55]Los[/b][-]", "Menu.txt: play has unbalanced colour mark-up in de")]
    [InlineData("{stop}!", "", "", "Menu.txt: play quotes the unknown text stop")]
    public void ABrokenTextIsNamedWithItsFileAndKey(string text, string without, string german, string problem) =>
        Assert.Equal([problem], Read(Entry("play", text, without, german)).FindProblems());

    [Fact]
    public void AKeyStandsOnlyOnceInAllFiles()
    {
        var book = Read(Entry("play", "Play"));
        book.Read("Lobby.txt", Entry("play", "Play"));
        // The problem is charged to the file that was read later and names the earlier one.
        Assert.Equal(["Lobby.txt: play stands in Menu.txt already"], book.FindProblems());
    }

    [Fact]
    public void ALanguageTheGameDoesNotHaveIsAProblem() =>
        Assert.Equal(["Menu.txt: play has the unknown language \"it\""],
            Read(Entry("play", "Play"), "    it  Gioca\n").FindProblems());

    [Fact]
    public void ATextCanQuoteAnotherAndHoldForEveryLanguage()
    {
        // The star gives one text for all languages, and {filter} is replaced by the text of that
        // key in the language asked for. The backslash and n become a line break, while {0} stays
        // for the game to fill.
        var book = Read(Entry("filter", "Filter", german: "Filtern"), "filter_gray\n    *  [AAAAAA]{filter}[-]\\n{0}\n");
        Assert.Empty(book.FindProblems());
        var texts = JsonSerializer.Deserialize<Dictionary<string, string>>(book.ToJson("de"))!;
        Assert.Equal("[AAAAAA]Filtern[-]\n{0}", texts["filter_gray"]);
    }

    [Fact]
    public void EveryTextThatTheGameNamesIsWritten()
    {
        var folder = Directory.CreateTempSubdirectory("texts").FullName;
        TextBook.Make(new AssetFolder(folder));
        var texts = JsonSerializer.Deserialize<Dictionary<string, string>>(
            File.ReadAllText(Path.Combine(folder, "Localization/en.json")))!;
        // The folder is deleted before the assertions, so a failed one leaves nothing behind.
        Directory.Delete(folder, recursive: true);

        var named = Keys().Matches(GameCode.Text).Select(match => match.Groups[1].Value).ToList();
        // If the pattern matched nothing, the comparison below would succeed without checking a
        // single key.
        Assert.NotEmpty(named);
        Assert.Empty(named.Except(texts.Keys));
    }

    /// <summary>
    /// Finds keys that are written as literals in the call. A key that is put together at run time
    /// is not seen.
    /// </summary>
    [GeneratedRegex("VELocalization\\.Get\\(\"([a-z0-9_]+)\"")]
    private static partial Regex Keys();
}
