/*
 * Backs up and restores player folders in a temporary root that is deleted after each test.
 * Restore chains the two halves of a restoration: Unpack checks the archive and yields an unpacked
 * folder, then Replace swaps it in and moves the former files below "replaced". The tests compare
 * the whole list of files under the root, so a leftover or misplaced file shows up as well.
 */
using System.IO.Compression;
using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

public sealed class BackupTests : IDisposable
{
    private readonly string _root = Directory.CreateTempSubdirectory("quorvanel-backup-").FullName;
    private readonly byte[] _record = Records.EncodeLZ4(VEPlayerDataGenerator.Blank());

    public void Dispose() => Directory.Delete(_root, recursive: true);

    [Fact]
    public void ARestoredFolderEqualsTheBackedUpOne()
    {
        Write("old/data.dat", _record);
        Write("old/maps/a/data.bin", [1, 2, 3]);
        // A file with such an ending is left out of the backup, as the list of restored files
        // below shows.
        Write("old/data.dat.17.new", [4]);
        Write("new/data.dat", _record);
        Write("new/skins/stale.png", [5]);

        Assert.True(Restore(BackupArchive.Compress(PathOf("old"))!, "new"));

        string[] files = ["new/backed_up_on", "new/data.dat", "new/maps/a/data.bin", "new/versions"];
        Assert.Equal(files, Files().Where(file => file.StartsWith("new/")));
        Assert.Equal([1, 2, 3], File.ReadAllBytes(PathOf("new/maps/a/data.bin")));
        // The former files of the target are kept, including the skin that the backup does not
        // have.
        Assert.Equal(["data.dat", "skins/stale.png"], FilesPutAside());
    }

    /// <summary>The folder has changed since its backup, or there is a backup that it does not know.</summary>
    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    public void AFolderThatHasLostItsRecordKeepsItsOtherFiles(bool isNewer, byte map)
    {
        Write("player/data.dat", _record);
        Write("player/maps/old", [1]);
        Write("player/maps/deleted", [1]);
        var archive = BackupArchive.Compress(PathOf("player"))!;
        File.Delete(PathOf("player/data.dat"));
        File.Delete(PathOf("player/maps/deleted"));
        // Compress leaves a "versions" file in the folder, by which the folder can later be seen
        // to be newer than the backup. With it the folder's own map, 2, wins; without it the
        // backup is unknown and its map, 1, wins. The lost record comes from the backup either
        // way.
        if (!isNewer)
            File.Delete(PathOf("player/versions"));
        Write("player/maps/old", [2]);
        Write("player/maps/new", [3]);

        Assert.True(Restore(archive, "player"));

        Assert.Equal(_record, File.ReadAllBytes(PathOf("player/data.dat")));
        Assert.Equal([map], File.ReadAllBytes(PathOf("player/maps/old")));
        Assert.True(File.Exists(PathOf("player/maps/new")));
        Assert.True(File.Exists(PathOf("player/record_restored")));
    }

    [Fact]
    public void ABackupOfVersion714IsNewerThanTheFolderThatItContained()
    {
        Write("player/data.dat", [1]);
        Write("player/social/profile_uploaded.dat", [2]);
        // This line belongs to exactly the two files written above. Changing their names or bytes
        // breaks the match, as the step from 1 to 3 in data.dat shows below.
        Write("backup/versions", "1a6ec5fbf879c5ade0562f1b9ec16f0bc9f155941b2a63a43e7bb166bdc00392"u8.ToArray());

        Assert.True(BackupArchive.IsNewer(PathOf("backup"), PathOf("player")));

        Write("player/data.dat", [3]);
        Assert.False(BackupArchive.IsNewer(PathOf("backup"), PathOf("player")));
    }

    [Fact]
    public void AnInterruptedRestorationIsFinishedAtTheNextStart()
    {
        Write("player/data.dat", [1]);
        // An interruption leaves the unpacked folder beside the player's, under the name with
        // ".restored". Finishing puts it in place and the old record aside.
        Write("player.restored/data.dat", [2]);
        BackupArchive.FinishRestorations(_root);
        // The second call must find nothing left to do, or more than one file would have been put
        // aside.
        BackupArchive.FinishRestorations(_root);

        Assert.Equal([2], File.ReadAllBytes(PathOf("player/data.dat")));
        Assert.Equal(["data.dat"], FilesPutAside());
    }

    [Theory]
    [InlineData("cut")]
    [InlineData("a changed byte")]
    [InlineData("no record")]
    [InlineData("a record that is none")]
    [InlineData("a way out")]
    public void ADamagedBackupChangesNothing(string damage)
    {
        Write("player/data.dat", [9]);
        var map = "a map, long enough to be found"u8.ToArray();
        var sound = Zip(("data.dat", _record), ("map.bin", map));
        var archive = damage switch
        {
            "cut" => sound[..^30],
            "no record" => Zip(("map.bin", map)),
            "a record that is none" => Zip(("data.dat", map)),
            "a way out" => Zip(("data.dat", _record), ("../outside", map)),
            _ => sound,
        };
        // Arrays are compared by reference, so this holds only for "a changed byte"; the other
        // cases built an array of their own. The map is stored uncompressed and can therefore be
        // found in the archive, and raising its first byte makes the entry differ from its stored
        // checksum.
        if (archive == sound)
            archive[archive.AsSpan().IndexOf(map)]++;

        Assert.False(Restore(archive, "player"));

        // Neither an unpacked folder nor the file "outside" may remain anywhere below the root.
        Assert.Equal(["player/data.dat"], Files());
        Assert.Equal([9], File.ReadAllBytes(PathOf("player/data.dat")));
    }

    /// <summary>
    /// Unpack gives null for an archive that it refuses, and then Replace is not called and the
    /// folder stays untouched.
    /// </summary>
    private bool Restore(byte[] archive, string folder) =>
        BackupArchive.Unpack(archive, PathOf(folder)) is { } unpacked
        && BackupArchive.Replace(PathOf(folder), unpacked, RequestSigner.Hash(archive), isNewer: true);

    private static byte[] Zip(params (string Name, byte[] Bytes)[] files)
    {
        using var bytes = new MemoryStream();
        // The archive has to be disposed before the bytes are taken, because ZipArchive writes its
        // directory of entries only then.
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            foreach (var file in files)
            {
                // Disposed at the end of each round, since an archive being created allows one
                // open entry at a time.
                using var entry = archive.CreateEntry(file.Name, CompressionLevel.NoCompression).Open();
                entry.Write(file.Bytes);
            }
        }
        return bytes.ToArray();
    }

    private string PathOf(string name) => Path.Combine(_root, name);

    private void Write(string name, byte[] bytes) => AtomicFile.Write(PathOf(name), bytes);

    /// <summary>
    /// Cuts off "replaced" and the folder below it. The limit of 3 keeps later slashes, so
    /// "skins/stale.png" stays whole.
    /// </summary>
    private IEnumerable<string> FilesPutAside() => Files().Where(file => file.StartsWith("replaced/")).Select(file => file.Split('/', 3)[2]);

    /// <summary>
    /// Sorted, because the file system promises no order and the tests compare sequences.
    /// </summary>
    private IEnumerable<string> Files() =>
        Directory.GetFiles(_root, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(_root, file)).Order();
}
