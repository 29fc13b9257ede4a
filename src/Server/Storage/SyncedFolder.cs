using System.Runtime.InteropServices;

namespace Quorvanel.Server;

/// <summary>
/// After a power cut a folder may have forgotten a file that was renamed into it, until the folder itself is on the disk.
/// .NET has no call for that. Windows needs none.
/// </summary>
internal static partial class SyncedFolder
{
    private const int ReadOnly = 0;

    /// <param name="folder">The one that has changed.</param>
    /// <param name="root">Folders up to this one may be new as well.</param>
    public static void Flush(string folder, string root)
    {
        if (OperatingSystem.IsWindows())
            return;
        for (var path = folder; path != null; path = path == root ? null : Path.GetDirectoryName(path))
        {
            var descriptor = Open(path, ReadOnly);
            if (descriptor < 0)
                throw new IOException($"{path} can't be opened.");
            var isFlushed = Sync(descriptor) == 0;
            _ = Close(descriptor);
            if (!isFlushed)
                throw new IOException($"{path} can't be written to the disk.");
        }
    }

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Open(string path, int flags);

    [LibraryImport("libc", EntryPoint = "fsync")]
    private static partial int Sync(int descriptor);

    [LibraryImport("libc", EntryPoint = "close")]
    private static partial int Close(int descriptor);
}
