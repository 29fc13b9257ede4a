using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Quorvanel.Content;

/// <summary>
/// Calculates a checksum of what all games in a room must have in common: the ready-made maps, the blocks and the messages. Games
/// with different ones never see each other's rooms.
/// </summary>
internal static partial class RoomChecksum
{
    /// <param name="code">The folder with the sources of all projects.</param>
    /// <param name="assets">The folder with the maps, to which the checksum is written.</param>
    public static void Write(string code, string assets)
    {
        // Rooms name their map, so a map with another name is another map. Code is the same wherever it lies.
        var maps = FilesIn(Path.Combine(assets, "Maps"), "data.bin").Concat(FilesIn(Path.Combine(assets, "BlockParty"), "*"))
            .Select(file => Path.GetRelativePath(assets, file).Replace('\\', '/') + Hash(File.ReadAllBytes(file)));
        var layouts = FilesIn(Path.Combine(code, "Catalog", "Maps"), "*.cs").Select(File.ReadAllText);
        var blocks = FilesIn(Path.Combine(code, "Game", "World", "Blocks"), "*.cs").Select(File.ReadAllText);
        var messages = FilesIn(Path.Combine(code, "Game"), "*.cs").Select(File.ReadAllText).Where(text => Message().IsMatch(text));
        var parts = maps.Concat(layouts.Concat(blocks).Concat(messages)
            .Select(text => Hash(Encoding.UTF8.GetBytes(CommentOrSpace().Replace(text, "")))));

        var hash = SHA256.HashData(Encoding.UTF8.GetBytes(string.Concat(parts.Order(StringComparer.Ordinal))));
        // A version can end in a positive number.
        File.WriteAllText(Path.Combine(assets, "checksum"), $"{BitConverter.ToInt32(hash) & int.MaxValue}");
    }

    private static ParallelQuery<string> FilesIn(string folder, string pattern) =>
        Directory.GetFiles(folder, pattern, SearchOption.AllDirectories).AsParallel();

    private static string Hash(byte[] bytes) => Convert.ToHexString(SHA256.HashData(bytes));

    [GeneratedRegex(@"^\s*//.*|\s", RegexOptions.Multiline)]
    private static partial Regex CommentOrSpace();

    /// <summary>Finds what games send: records, the enums in them, and the table of calls.</summary>
    [GeneratedRegex(@"\[MessagePackObject|\benum [A-Z]|\bRoomCallRule\(")]
    private static partial Regex Message();
}
