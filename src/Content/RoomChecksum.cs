using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Quorvanel.Content;

/// <summary>
/// Calculates a checksum of what all games in a room must have in common: the ready-made maps, the blocks with the rules for
/// changing them, and the messages. Games with different ones never see each other's rooms.
/// </summary>
internal static partial class RoomChecksum
{
    /// <summary>The folders of the game whose code decides what a map contains after the same edits.</summary>
    private static readonly string[] _blocks = ["World/Blocks", "Players/Edits"];

    /// <summary>The folders of the game whose records are saved, or sent by the workshop and by mail, but never in a room.</summary>
    private static readonly string[] _savedRecords = ["Data", "Social", "Workshop"];

    /// <param name="code">The folder with the sources of all projects.</param>
    /// <param name="assets">The folder with the maps, to which the checksum is written.</param>
    public static void Write(string code, string assets)
    {
        // Rooms name their map, so a map with another name is another map. Code is the same wherever it lies.
        var maps = FilesIn(Path.Combine(assets, "Maps"), "data.bin").Concat(FilesIn(Path.Combine(assets, "BlockParty"), "*"))
            .Select(file => Path.GetRelativePath(assets, file).Replace('\\', '/') + Hash(File.ReadAllBytes(file)));
        var layouts = FilesIn(Path.Combine(code, "Catalog", "Maps"), "*.cs").Select(Read);
        var game = FilesIn(Path.Combine(code, "Game"), "*.cs")
            .Select(file => (Folder: Path.GetRelativePath(Path.Combine(code, "Game"), file).Replace('\\', '/'), Text: Read(file)))
            .ToArray();
        var blocks = game.Where(file => IsIn(_blocks, file.Folder)).Select(file => file.Text);
        var messages = game.Where(file => !IsIn(_savedRecords, file.Folder) && Message().IsMatch(file.Text)).Select(file => file.Text);
        // Messages contain the numbers of enums that are declared anywhere.
        var enums = game.SelectMany(file => Enum().Matches(file.Text)).Select(declaration => declaration.Value);
        var parts = maps.AsEnumerable().Concat(layouts.AsEnumerable().Concat(blocks).Concat(messages).Concat(enums)
            .Select(text => Hash(Encoding.UTF8.GetBytes(text))));

        var hash = SHA256.HashData(Encoding.UTF8.GetBytes(string.Concat(parts.Order(StringComparer.Ordinal))));
        // A version can end in a positive number.
        File.WriteAllText(Path.Combine(assets, "checksum"), $"{BitConverter.ToInt32(hash) & int.MaxValue}");
    }

    private static ParallelQuery<string> FilesIn(string folder, string pattern) =>
        Directory.GetFiles(folder, pattern, SearchOption.AllDirectories).AsParallel();

    private static bool IsIn(string[] folders, string file) =>
        Array.Exists(folders, folder => file.StartsWith($"{folder}/", StringComparison.Ordinal));

    /// <summary>Reads code without its comments and spaces.</summary>
    private static string Read(string file) => CommentOrSpace().Replace(File.ReadAllText(file), "");

    private static string Hash(byte[] bytes) => Convert.ToHexString(SHA256.HashData(bytes));

    [GeneratedRegex(@"^\s*//.*|\s", RegexOptions.Multiline)]
    private static partial Regex CommentOrSpace();

    /// <summary>Finds what games send: records, those that write themselves, and the table of calls.</summary>
    [GeneratedRegex(@"\[MessagePackObject|IMessagePackFormatter<|RoomCallRule\(")]
    private static partial Regex Message();

    [GeneratedRegex(@"enum[A-Z]\w*(:\w+)?\{[^}]*\}")]
    private static partial Regex Enum();
}
