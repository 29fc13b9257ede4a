using System.Globalization;
using System.IO.Compression;

namespace Quorvanel;

/// <summary>
/// Compresses a player's folder into a zip file, and restores it. What is replaced is put aside in the folder "replaced". All
/// methods are thread-safe.
/// </summary>
public static class BackupArchive
{
    private const long MaxContentBytes = 2L << 30;
    private const string UnpackingExtension = ".unpacking", RestoredExtension = ".restored";

    /// <summary>
    /// Creates an archive of a folder. An entry's name is the file's
    /// path within the folder. Returns null if the folder can't be read.
    /// </summary>
    public static byte[]? Compress(string folder)
    {
        try
        {
            using var bytes = new MemoryStream();
            using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true))
            {
                foreach (var file in FilesIn(folder))
                    archive.CreateEntryFromFile(file, Path.GetRelativePath(folder, file).Replace('\\', '/'));
            }
            return bytes.ToArray();
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The player's folder could not be compressed: {problem.Message}");
            return null;
        }
    }

    /// <summary>
    /// Replaces a folder by the content of an archive. If any part of the archive is damaged, the folder stays as it was. If the
    /// folder has lost its record, all files in it that are missing in the archive or newer are kept.
    /// </summary>
    public static bool Restore(byte[] archive, string folder) => Try(() =>
    {
        var unpacked = folder + UnpackingExtension;
        if (!Extract(archive, unpacked))
            return false;
        if (Directory.Exists(folder) && !File.Exists(Path.Combine(folder, VEPlayerData.RecordFileName)))
        {
            CopyNewerFiles(folder, unpacked);
            AtomicFile.Write(Path.Combine(unpacked, VEPlayerData.RestoredNoteName), []);
        }
        // A folder of this name is complete, so a restoration that is interrupted from here on is finished at the next start.
        AtomicFile.MoveFolder(unpacked, folder + RestoredExtension);
        Replace(folder);
        return true;
    });

    /// <summary>Finishes the restorations that were interrupted when the game was stopped.</summary>
    /// <param name="players">The folder that contains those of all players.</param>
    public static void FinishRestorations(string players) => Try(() =>
    {
        if (Directory.Exists(players))
            Array.ForEach(Directory.GetDirectories(players, $"*{RestoredExtension}"), path => Replace(path[..^RestoredExtension.Length]));
        return true;
    });

    /// <summary>Stores the archive that a folder replaces.</summary>
    public static bool PutAside(byte[] archive, string folder) => Try(() =>
    {
        AtomicFile.Write($"{PlaceAside(folder)}.zip", archive);
        return true;
    });

    /// <summary>Returns when a file in the archive was last changed, in the time zone of the computer that created it.</summary>
    public static DateTime TimeOf(byte[] archive)
    {
        try
        {
            using var zip = new ZipArchive(new MemoryStream(archive));
            return zip.Entries.Max(entry => entry.LastWriteTime.DateTime);
        }
        catch (Exception problem) when (problem is InvalidDataException or InvalidOperationException)
        {
            return default;
        }
    }

    /// <summary>Whether all files in an archive are older than a time. The format is exact to two seconds.</summary>
    public static bool IsOlderThan(DateTime time, byte[] archive) =>
        TimeOf(archive) is var latest && latest != default && latest.AddSeconds(2) < time;

    /// <summary>Returns the files in a folder, except for those that were not written to their end.</summary>
    private static IEnumerable<string> FilesIn(string folder) => Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
        .Where(file => !file.EndsWith(AtomicFile.UnfinishedExtension, StringComparison.Ordinal));

    private static bool Try(Func<bool> change)
    {
        try
        {
            return change();
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Log.Error($"A player's folder could not be replaced: {problem.Message}");
            return false;
        }
    }

    private static bool Extract(byte[] bytes, string folder)
    {
        Remove(folder);
        try
        {
            using var archive = new ZipArchive(new MemoryStream(bytes));
            if (archive.Entries.Sum(entry => (double)(ulong)entry.Length) > MaxContentBytes)
                throw new InvalidDataException("It is too large.");
            // This call throws if the name of an entry leads out of the folder.
            archive.ExtractToDirectory(folder);
            foreach (var entry in archive.Entries.Where(entry => entry.Name != ""))
                CheckSum(entry, Path.Combine(folder, entry.FullName));
            var record = File.ReadAllBytes(Path.Combine(folder, VEPlayerData.RecordFileName));
            if (Records.TryDecode<VEData>(record, "The record of a backup", out _))
                return true;
        }
        catch (Exception problem) when (problem is InvalidDataException or IOException or ArgumentException)
        {
            Log.Warning($"A backup is refused: {problem.Message}");
        }
        Remove(folder);
        return false;
    }

    /// <summary>Validates a file's checksum, which the zip reader does not do by itself.</summary>
    private static void CheckSum(ZipArchiveEntry entry, string file)
    {
        if (SharpCompress.Crypto.Crc32Stream.Compute(File.ReadAllBytes(file)) != entry.Crc32)
            throw new InvalidDataException($"{entry.Name} is damaged.");
    }

    private static void CopyNewerFiles(string from, string to)
    {
        foreach (var file in FilesIn(from))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            if (!File.Exists(copy) || File.GetLastWriteTimeUtc(copy) < File.GetLastWriteTimeUtc(file))
                AtomicFile.Write(copy, File.ReadAllBytes(file));
        }
    }

    private static void Replace(string folder)
    {
        if (Directory.Exists(folder))
            AtomicFile.MoveFolder(folder, PlaceAside(folder));
        AtomicFile.MoveFolder(folder + RestoredExtension, folder);
    }

    /// <summary>
    /// Returns a free path for a folder that is replaced. Of those that have not changed since their backup, only the last is kept:
    /// a player who uses two computers would fill the disk with them.
    /// </summary>
    private static string PlaceAside(string folder)
    {
        var aside = Directory.CreateDirectory(Path.Combine(Path.GetDirectoryName(folder)!, "replaced")).FullName;
        var path = Path.Combine(aside, Path.GetFileName(folder));
        if (File.Exists(Path.Combine(folder, VEPlayerData.BackupNoteName)))
            Remove(path);
        else
            path += $" {DateTime.Now.ToString("yyyy-MM-dd HH.mm.ss.fff", CultureInfo.InvariantCulture)}";
        return path;
    }

    private static void Remove(string folder)
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }
}
