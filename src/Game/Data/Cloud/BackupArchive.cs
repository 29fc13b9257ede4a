using System.IO.Compression;

namespace Quorvanel;

/// <summary>Compresses a player's folder into a zip file, and restores it. Both methods are thread-safe.</summary>
public static class BackupArchive
{
    private const long MaxContentBytes = 2L << 30;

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
                foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(IsFinished))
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
    /// Replaces a folder by the content of an archive. If any part of the archive is damaged, the folder stays as it was.
    /// </summary>
    public static bool Restore(byte[] archive, string folder)
    {
        var unpacked = folder + ".restoring";
        try
        {
            Remove(unpacked);
            if (Extract(archive, unpacked))
            {
                Swap(unpacked, folder);
                return true;
            }
            Remove(unpacked);
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Log.Error($"A backup could not be restored: {problem.Message}");
        }
        return false;
    }

    private static bool IsFinished(string file) => !file.EndsWith(AtomicFile.UnfinishedExtension, StringComparison.Ordinal);

    private static bool Extract(byte[] bytes, string folder)
    {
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
            return Records.TryDecode<VEData>(record, "The record of a backup", out _);
        }
        catch (Exception problem) when (problem is InvalidDataException or IOException or ArgumentException)
        {
            Log.Warning($"A backup is refused: {problem.Message}");
            return false;
        }
    }

    /// <summary>Validates a file's checksum, which the zip reader does not do by itself.</summary>
    private static void CheckSum(ZipArchiveEntry entry, string file)
    {
        if (SharpCompress.Crypto.Crc32Stream.Compute(File.ReadAllBytes(file)) != entry.Crc32)
            throw new InvalidDataException($"{entry.Name} is damaged.");
    }

    private static void Swap(string unpacked, string folder)
    {
        var replaced = folder + ".replaced";
        if (Directory.Exists(folder))
        {
            Remove(replaced);
            AtomicFile.MoveFolder(folder, replaced);
        }
        AtomicFile.MoveFolder(unpacked, folder);
        Remove(replaced);
    }

    private static void Remove(string folder)
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }
}
