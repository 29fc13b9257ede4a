using System.IO.Compression;

namespace Quorvanel.Game.Tests;

/// <summary>What lies in one player's folder, or in a backup of it.</summary>
/// <param name="Path">The path of the folder or archive.</param>
/// <param name="Things">The numbers of armours, and the unique names of maps, skins and furniture.</param>
internal sealed record StoredThings(string Path, HashSet<string> Things)
{
    private static readonly string[] _recordNames = ["data.dat", "data.dat.spare"];

    /// <summary>Whether the game has put this aside, where no screen shows it.</summary>
    public bool IsPutAside => Path.Contains("/replaced/");

    /// <summary>Reads the folders of all players on a computer, and what was put aside there.</summary>
    public static IEnumerable<StoredThings> OnComputer(string folder)
    {
        var players = System.IO.Path.Combine(folder, "players_data");
        var aside = System.IO.Path.Combine(players, "replaced");
        var paths = Directory.Exists(players) ? Directory.GetDirectories(players).Where(path => path != aside) : [];
        return paths.Concat(Directory.Exists(aside) ? Directory.GetFileSystemEntries(aside) : []).Select(Read);
    }

    /// <summary>Reads a folder or an archive.</summary>
    public static StoredThings Read(string path)
    {
        if (Directory.Exists(path))
        {
            var files = Directory.GetFiles(path, "*", SearchOption.AllDirectories).Select(file => System.IO.Path.GetRelativePath(path, file));
            return new(path, FindThings([.. files], name => File.ReadAllBytes(System.IO.Path.Combine(path, name))));
        }
        using var archive = ZipFile.OpenRead(path);
        return new(path, FindThings([.. archive.Entries.Select(entry => entry.FullName)], name => ReadEntry(archive.GetEntry(name)!)));
    }

    public static string List(IEnumerable<string> things) =>
        $"[{string.Join(' ', things.Select(thing => thing.Length > 8 ? thing[..4] : thing).Order(StringComparer.Ordinal))}]";

    public override string ToString() => $"{List(Things)} in {Path}";

    private static HashSet<string> FindThings(string[] files, Func<string, byte[]> read)
    {
        // The copy of the record only counts if the record itself can't be read.
        var record = _recordNames.Intersect(files)
            .Select(name => Records.TryDecode<VEData>(read(name), name, out var data) ? data : null).FirstOrDefault(data => data != null);
        return [.. files.Select(NameOf).OfType<string>(), .. record?.items.armors?.Keys.Select(number => $"{number}") ?? []];

        string? NameOf(string file) => file.Split('/') switch
        {
            ["maps", var map, "data.bin"] => map,
            ["skins", _, var skin] when skin.EndsWith(".png") => skin[..^4],
            ["artifacts", var data] when data.EndsWith("_data.dat") => Records.Decode<ItemCraftedData>(read(file)).id,
            _ => null,
        };
    }

    private static byte[] ReadEntry(ZipArchiveEntry entry)
    {
        using var content = entry.Open();
        using var bytes = new MemoryStream();
        content.CopyTo(bytes);
        return bytes.ToArray();
    }
}
