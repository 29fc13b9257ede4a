using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Quorvanel.Content;

/// <summary>
/// Finds out which source files use which: a file uses those that declare a type or an extension method that it names. Since
/// only names are compared, it may find a file too many, which only costs time.
/// </summary>
internal sealed partial class SourceGraph
{
    // A new version of a library may draw, encode or compress differently, or contain other fonts.
    private static readonly Lazy<string> _libraries = new(() => string.Concat(
        Directory.GetFiles(Path.GetDirectoryName(typeof(SourceGraph).Assembly.Location)!)
            .Where(IsLibrary).Order(StringComparer.Ordinal).Select(file => Hash(File.ReadAllBytes(file)))));

    private readonly Dictionary<string, SourceFile> _code;
    private readonly ILookup<string, SourceFile> _byDeclaredName;
    private readonly ConcurrentDictionary<string, string> _hashes = [];

    /// <param name="projects">
    /// The folders of the projects. Each project can use those that come after it, but none before it.
    /// </param>
    public SourceGraph(params string[] projects)
    {
        _code = projects
            .SelectMany((folder, rank) => FilesIn(folder).Where(file => file.EndsWith(".cs")).Select(file => (file, rank)))
            .AsParallel().Select(found => Read(found.file, found.rank))
            .ToDictionary(file => file.Path);
        _byDeclaredName = _code.Values
            .SelectMany(file => file.Declares, (file, name) => (file, name))
            .ToLookup(entry => entry.name, entry => entry.file);
    }

    /// <summary>
    /// Returns a hash that changes whenever these files or folders change, or any code that they use, or a library.
    /// </summary>
    public string Fingerprint(IEnumerable<string> sources)
    {
        var text = new StringBuilder(_libraries.Value);
        foreach (var file in WithDependencies(sources.SelectMany(FilesIn)).Order(StringComparer.Ordinal))
            text.Append(Path.GetFileName(file)).Append(_hashes.GetOrAdd(file, path => Hash(File.ReadAllBytes(path))));
        return Hash(Encoding.UTF8.GetBytes(text.ToString()));
    }

    private HashSet<string> WithDependencies(IEnumerable<string> files)
    {
        var found = files.ToHashSet();
        var unread = new Stack<string>(found);
        while (unread.TryPop(out var path))
        {
            if (!_code.TryGetValue(path, out var file))
                continue;
            foreach (var used in file.Names.SelectMany(name => _byDeclaredName[name]))
            {
                if (used.Rank >= file.Rank && found.Add(used.Path))
                    unread.Push(used.Path);
            }
        }
        return found;
    }

    private static bool IsLibrary(string file) =>
        Path.GetExtension(file) is ".dll" or ".so" or ".dylib" && !Path.GetFileName(file).StartsWith("Quorvanel.");

    private static string[] FilesIn(string source) => Directory.Exists(source)
        ? Directory.GetFiles(Path.GetFullPath(source), "*", SearchOption.AllDirectories)
        : [Path.GetFullPath(source)];

    /// <summary>
    /// Reads the names in a source file. Those of members keep the dot before them, so that none is taken for a type.
    /// </summary>
    private static SourceFile Read(string path, int rank)
    {
        var code = CommentOrPlainText().Replace(File.ReadAllText(path), " ");
        var types = TypeDeclaration().Matches(code).Select(match => match.Groups["name"].Value);
        var extensions = ExtensionDeclaration().Matches(code).Select(match => "." + match.Groups["name"].Value);
        var names = Name().Matches(code).Select(match => match.Groups["name"].Value);
        return new SourceFile(path, rank, [.. types, .. extensions], [.. names]);
    }

    private static string Hash(byte[] bytes) => Convert.ToHexString(SHA256.HashData(bytes));

    // Interpolated strings are kept, because they contain code.
    [GeneratedRegex("""^\s*//.*|(?<=[\s(\[])"\w[\w /-]*"(?=[,;)\]\s])""", RegexOptions.Multiline)]
    private static partial Regex CommentOrPlainText();

    [GeneratedRegex(@"^(?:[a-z]+ )*(?:class|struct|record|enum|interface|delegate \S+) (?<name>[A-Z]\w*)",
        RegexOptions.Multiline)]
    private static partial Regex TypeDeclaration();

    // No other file can use a private one.
    [GeneratedRegex(@"(?<!private .*)\b(?<name>\w+)(?:<[\w, ]+>)?\(\s*this ")]
    private static partial Regex ExtensionDeclaration();

    [GeneratedRegex(@"(?:Quorvanel\.\w+\.|\.\.)?(?<name>\.?\b[A-Z]\w*)")]
    private static partial Regex Name();

    private sealed record SourceFile(string Path, int Rank, HashSet<string> Declares, HashSet<string> Names);
}
