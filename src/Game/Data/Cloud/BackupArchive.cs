using System.Globalization;
using System.IO.Compression;
using System.Text;

namespace Quorvanel;

/// <summary>
/// Compresses a player's folder into a zip file, and replaces the folder by such a backup. What is not kept is put aside in the
/// folder "replaced". All methods are thread-safe.
/// </summary>
public static class BackupArchive
{
    private const long MaxContentBytes = 2L << 30;
    private const string UnpackedExtension = ".unpacking", RestoredExtension = ".restored";

    /// <summary>
    /// Creates an archive of a folder, which becomes a new version of it. An entry's name is the file's path within the folder, and
    /// its time is in UTC. Returns null if the folder can't be read or written.
    /// </summary>
    /// <param name="folder">The path of the player's folder.</param>
    /// <param name="isFinal">Whether the folder does not change from now on.</param>
    public static byte[]? Compress(string folder, bool isFinal = false)
    {
        using var bytes = new MemoryStream();
        return Try(Create) ? bytes.ToArray() : null;

        void Create()
        {
            // Its list of versions distinguishes the archive from earlier ones, which contain local times.
            FolderVersions.Add(folder, HashContent(folder));
            using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true))
            {
                foreach (var file in FilesIn(folder))
                    AddFile(archive, file, NameIn(folder, file));
            }
            // The version is stored before it is sent, because the response may get lost.
            FolderVersions.Add(folder, [RequestSigner.Hash(bytes.GetBuffer().AsSpan(0, (int)bytes.Length))]);
            if (isFinal)
                FolderVersions.MarkUnchanged(folder);
        }
    }

    /// <summary>Unpacks the backup of a folder beside it. Returns the path; null if any part of the archive is damaged.</summary>
    public static string? Unpack(byte[] archive, string folder)
    {
        var unpacked = folder + UnpackedExtension;
        Delete(unpacked);
        if (Try(() => Extract(archive, unpacked)))
            return unpacked;
        Delete(unpacked);
        return null;
    }

    /// <summary>Deletes an unpacked backup.</summary>
    public static void Delete(string unpacked) => Try(() => AtomicFile.DeleteFolder(unpacked));

    /// <summary>Whether a folder descends from the present content of another one, so that it may replace that.</summary>
    public static bool IsNewer(string folder, string other)
    {
        var (versions, isKnown) = (FolderVersions.Read(folder), false);
        return versions.Contains(FolderVersions.GetUnchanged(other))
            || (Try(() => isKnown = versions.Intersect(HashContent(other)).Any()) && isKnown);
    }

    /// <summary>
    /// Replaces a folder by an unpacked backup. If the folder has lost its record, its other files are kept: all of them if the
    /// folder is newer, otherwise those that the backup lacks.
    /// </summary>
    /// <param name="isNewer">Whether the backup descends from the folder, so that the latter need not be kept for long.</param>
    public static bool Replace(string folder, string unpacked, string version, bool isNewer) => Try(() =>
    {
        var hasLostRecord = Directory.Exists(folder) && !File.Exists(Path.Combine(folder, VEPlayerData.RecordFileName));
        // The backup's record may lack something of the folder's versions.
        var versions = FolderVersions.Read(hasLostRecord ? unpacked : folder);
        if (hasLostRecord)
        {
            CopyFiles(folder, unpacked, overwrite: FolderVersions.Read(folder).Contains(version));
            Array.ForEach(FolderVersions.ListsIn(unpacked), VEPath.DeleteFile);
            VEPath.DeleteFile(Path.Combine(unpacked, FolderVersions.UnchangedName));
            AtomicFile.Write(Path.Combine(unpacked, VEPlayerData.RestoredNoteName), []);
        }
        FolderVersions.Add(unpacked, [.. versions.Where(other => other != version), version]);
        if (!hasLostRecord)
            FolderVersions.MarkUnchanged(unpacked);
        // A folder of this name is complete, so a restoration that is interrupted from here on is finished at the next start.
        AtomicFile.MoveFolder(unpacked, folder + RestoredExtension);
        FinishRestoration(folder, isNewer);
    });

    /// <summary>Puts an unpacked backup aside. The player's folder then descends from both.</summary>
    /// <param name="isNewer">Whether the folder descends from the backup already, so that the latter need not be kept.</param>
    public static bool Refuse(string folder, string unpacked, string version, bool isNewer) => Try(() =>
    {
        var versions = FolderVersions.Read(unpacked);
        if (isNewer)
            AtomicFile.DeleteFolder(unpacked);
        else
            AtomicFile.MoveFolder(unpacked, NewPathAside(folder));
        FolderVersions.Add(folder, [.. versions, version]);
    });

    /// <summary>Moves the files of another folder to a player's folder, and puts the rest aside.</summary>
    /// <param name="writeLists">Writes the record and the lists of what both folders had.</param>
    public static bool Merge(string folder, string other, Action writeLists) => Try(() =>
    {
        // An icon comes before the record of its crafted item, which decides where both belong.
        foreach (var file in Directory.GetDirectories(other).SelectMany(FilesIn).Order(StringComparer.Ordinal))
        {
            var place = CraftedFiles.PathOfCopy(file, Path.Combine(folder, Path.GetRelativePath(other, file)), overwrite: false);
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            if (!File.Exists(place))
                AtomicFile.Move(file, place);
        }
        writeLists();
        FolderVersions.Add(folder, FolderVersions.Read(other));
        VEPath.DeleteFile(Path.Combine(folder, FolderVersions.UnchangedName));
        AtomicFile.MoveFolder(other, NewPathAside(other));
    });

    /// <summary>Keeps a damaged backup of a folder, because parts of it may be readable.</summary>
    public static bool KeepDamaged(byte[] archive, string folder) => Try(() => AtomicFile.Write($"{NewPathAside(folder)}.zip", archive));

    /// <summary>Finishes the restorations that were interrupted when the game was stopped.</summary>
    /// <param name="players">The folder that contains those of all players.</param>
    public static void FinishRestorations(string players) => Try(() =>
    {
        foreach (var path in Directory.Exists(players) ? Directory.GetDirectories(players, $"*{RestoredExtension}") : [])
            FinishRestoration(path[..^RestoredExtension.Length]);
    });

    private static bool Try(Action change)
    {
        try
        {
            change();
            return true;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException or InvalidDataException or ArgumentException)
        {
            Log.Error($"A player's folder could not be backed up or restored: {problem.Message}");
            return false;
        }
    }

    /// <summary>Returns the files in a folder, except for those that were not written to their end.</summary>
    private static IEnumerable<string> FilesIn(string folder) => Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
        .Where(file => !file.EndsWith(AtomicFile.UnfinishedExtension, StringComparison.Ordinal));

    private static string NameIn(string folder, string file) => Path.GetRelativePath(folder, file).Replace('\\', '/');

    /// <summary>
    /// Returns the versions that any folder with the same content has, whenever and wherever it is backed up. The first one is without
    /// the uploaded profile, which the lobby also stores for a player who only looks around. Version 7.14 only knows the second one.
    /// </summary>
    private static string[] HashContent(string folder)
    {
        var files = FilesIn(folder)
            .Where(file => Path.GetFileName(file) is not (FolderVersions.ListName or FolderVersions.UnchangedName))
            .Select(file => $"{NameIn(folder, file)} {RequestSigner.Hash(File.ReadAllBytes(file))}")
            .Order(StringComparer.Ordinal).ToArray();
        return [Hash(files.Where(file => !file.Contains(SocialManager.UploadedProfileName))), Hash(files)];

        static string Hash(IEnumerable<string> lines) => RequestSigner.Hash(Encoding.UTF8.GetBytes(string.Join('\n', lines)));
    }

    private static void AddFile(ZipArchive archive, string path, string name)
    {
        var entry = archive.CreateEntry(name);
        // The format has no other years.
        if (File.GetLastWriteTimeUtc(path) is { Year: > 1980 and < 2107 } time)
            entry.LastWriteTime = time;
        using var content = entry.Open();
        using var file = File.OpenRead(path);
        file.CopyTo(content);
    }

    private static void Extract(byte[] bytes, string folder)
    {
        var root = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;
        using var archive = new ZipArchive(new MemoryStream(bytes));
        if (archive.Entries.Sum(entry => (double)(ulong)entry.Length) > MaxContentBytes)
            throw new InvalidDataException("The backup is too large.");
        var isOlder = archive.GetEntry(FolderVersions.ListName) == null;
        // Notes of earlier versions have colons in their names, which Windows refuses. They give way to those of today.
        foreach (var entry in archive.Entries.Where(entry => entry.Name != "").OrderByDescending(entry => entry.FullName.Contains(':')))
        {
            var path = Path.GetFullPath(root + entry.FullName.Replace(':', '_'));
            if (!path.StartsWith(root, StringComparison.Ordinal))
                throw new InvalidDataException($"{entry.FullName} leads out of the folder.");
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            entry.ExtractToFile(path, overwrite: true);
            // The zip reader does not validate checksums by itself.
            if (SharpCompress.Crypto.Crc32Stream.Compute(File.ReadAllBytes(path)) != entry.Crc32)
                throw new InvalidDataException($"{entry.Name} is damaged.");
            File.SetLastWriteTimeUtc(path, isOlder ? entry.LastWriteTime.UtcDateTime : entry.LastWriteTime.DateTime);
        }
        if (!Records.TryDecode<VEData>(File.ReadAllBytes(root + VEPlayerData.RecordFileName), "The record of a backup", out _))
            throw new InvalidDataException("The record is damaged.");
    }

    private static void CopyFiles(string from, string to, bool overwrite)
    {
        foreach (var file in FilesIn(from))
        {
            var copy = CraftedFiles.PathOfCopy(file, Path.Combine(to, Path.GetRelativePath(from, file)), overwrite);
            if (overwrite || !File.Exists(copy))
                AtomicFile.Write(copy, File.ReadAllBytes(file));
        }
    }

    /// <summary>
    /// Moves a folder to "replaced", and its backup to its place. Of the folders that the player's own descends from, only the last is
    /// kept: a player who uses two computers would fill the disk with them.
    /// </summary>
    private static void FinishRestoration(string folder, bool isNewer = false)
    {
        if (Directory.Exists(folder))
        {
            var aside = isNewer ? PathAside(folder) : NewPathAside(folder);
            AtomicFile.DeleteFolder(aside);
            AtomicFile.MoveFolder(folder, aside);
        }
        AtomicFile.MoveFolder(folder + RestoredExtension, folder);
    }

    private static string PathAside(string folder) => Path.Combine(
        Directory.CreateDirectory(Path.Combine(Path.GetDirectoryName(folder)!, "replaced")).FullName, Path.GetFileName(folder));

    private static string NewPathAside(string folder) =>
        $"{PathAside(folder)} {DateTime.Now.ToString("yyyy-MM-dd HH.mm.ss.fff", CultureInfo.InvariantCulture)}";
}
