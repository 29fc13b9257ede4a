/*
 * Reads the game's source files as text and reports where a lower folder names a type that an
 * upper one declares. Comments and strings are stripped first, then one pattern collects the
 * declared types and another the names in use. Nothing is compiled or loaded, so types are told
 * apart by their bare names alone.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Quorvanel.Game.Tests;

/// <summary>The lower folders of the game must not refer to the upper ones: they raise events or call interfaces.</summary>
public sealed partial class FolderOrderTests
{
    private static readonly string[] _lower = ["Core", "World"], _upper = ["Players", "Hud", "Net", "Modes"];

    [Fact]
    public void CoreAndWorldNameNoTypeOfPlayersHudNetOrModes()
    {
        var lower = _lower.SelectMany(ReadCode).ToList();
        // A name that the lower folders declare themselves is allowed, even if an upper folder
        // declares it as well.
        var known = lower.SelectMany(file => TypesIn(file.Code)).ToHashSet();
        var forbidden = _upper.SelectMany(ReadCode)
            .SelectMany(file => TypesIn(file.Code).Select(type => (type, file.Path)))
            .Where(type => !known.Contains(type.type))
            .ToLookup(type => type.type, type => type.Path);

        var problems = lower.SelectMany(file => NamePattern().Matches(file.Code)
            .Select(name => name.Value).Distinct().Where(forbidden.Contains)
            .Select(name => $"{file.Path} names {name} of {forbidden[name].First()}"));

        // Without this check, a wrong folder or a pattern that finds nothing would let the test
        // pass.
        Assert.NotEmpty(forbidden);
        Assert.Empty(problems);
    }

    /// <summary>Reads all files in a folder of the game, without their comments and texts.</summary>
    private static IEnumerable<(string Path, string Code)> ReadCode(string folder)
    {
        // The path climbs from this source file's folder, so the sources must still be where they
        // were compiled, and moving this file means changing it.
        var root = Path.GetFullPath(Path.Combine(Path.GetDirectoryName(ThisFile())!, "../../../src/Game"));
        return Directory.EnumerateFiles(Path.Combine(root, folder), "*.cs", SearchOption.AllDirectories)
            .Select(path => (Path.GetRelativePath(root, path), CommentOrTextPattern().Replace(File.ReadAllText(path), "")));
    }

    private static IEnumerable<string> TypesIn(string code) =>
        TypePattern().Matches(code).Select(declaration => declaration.Groups["name"].Value);

    /// <summary>
    /// The compiler fills in the path of the calling source file when the argument is left out.
    /// </summary>
    private static string ThisFile([CallerFilePath] string path = "") => path;

    /// <summary>
    /// The space before the closing quotes keeps the pattern's own last quote apart from them, and
    /// IgnorePatternWhitespace takes it out again.
    /// </summary>
    [GeneratedRegex("""//.*|"(?:\\.|[^"\\\n])*" """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex CommentOrTextPattern();

    /// <summary>
    /// The anchor admits only declarations that start a line, so indented nested types are not
    /// collected.
    /// </summary>
    [GeneratedRegex(@"^(?:public|internal)[\w ]*? (?:class|struct|interface|enum|record|delegate [\w<>?]+) (?<name>\w+)", RegexOptions.Multiline)]
    private static partial Regex TypePattern();

    // Names after a dot are members and not types.
    [GeneratedRegex(@"(?<![.\w])[A-Z]\w+")]
    private static partial Regex NamePattern();
}
