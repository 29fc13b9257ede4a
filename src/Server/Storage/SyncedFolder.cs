using System.Runtime.InteropServices;

namespace Quorvanel.Server;

/// <summary>
/// Flushes folders to the disk. Otherwise a power cut may undo the renaming of a file, even if its content was flushed. .NET
/// has no call for this, and Windows does not need one.
/// </summary>
internal static partial class SyncedFolder
{
    private const int ReadOnly = 0;

    /// <param name="folder">The folder that has changed.</param>
    /// <param name="root">Parent folders up to this one are flushed, too, since they may be new.</param>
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
