using System.Collections.Concurrent;

namespace Quorvanel.Engine;

/// <summary>
/// Writes files atomically: the new content is written to a temporary file that then replaces the old one, so that a program
/// stopped at any moment leaves either the old or the new content. Operations on one path run in the order of their calls,
/// from whatever threads these come.
/// </summary>
public static class AtomicFile
{
    /// <summary>The extension of the temporary file while it is being written.</summary>
    public const string UnfinishedExtension = ".new";

    // A program that was stopped while it wrote leaves its temporary file behind. One that is older than this is deleted.
    private static readonly TimeSpan _leftoverAge = TimeSpan.FromHours(1);

    private const int MaxRenames = 20;
    private static readonly TimeSpan _renamePause = TimeSpan.FromMilliseconds(50);

    private static readonly Dictionary<string, Task> _lastTurns = [];
    private static readonly ConcurrentDictionary<string, bool> _unsaved = [];

    static AtomicFile() => AppDomain.CurrentDomain.ProcessExit += (_, _) => Finish();

    /// <summary>Whether the last attempt to write some file has failed.</summary>
    public static bool HasUnsaved => !_unsaved.IsEmpty;

    /// <summary>Whether the last attempt to write a file has failed.</summary>
    public static bool IsUnsaved(string path) => _unsaved.ContainsKey(Path.GetFullPath(path));

    /// <summary>
    /// Returns the path of the temporary file. It differs for each process, so that two can write the same file.
    /// </summary>
    public static string UnfinishedPath(string path) => $"{path}.{Environment.ProcessId}{UnfinishedExtension}";

    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        using var turn = new Turn(path);
        turn.Previous.Wait();
        try
        {
            Replace(turn.Path, bytes);
        }
        catch
        {
            _unsaved[turn.Path] = true;
            throw;
        }
    }

    /// <summary>
    /// Serializes the content and writes it on another thread. The result is false when either failed; the reason is logged.
    /// The program does not end before the file is written.
    /// </summary>
    public static Task<bool> WriteLater(string path, Func<ReadOnlyMemory<byte>> content)
    {
        var turn = new Turn(path);
        return Task.Run(async () =>
        {
            using (turn)
            {
                await turn.Previous;
                try
                {
                    Replace(turn.Path, content().Span);
                    return true;
                }
                catch (Exception failure)
                {
                    _unsaved[turn.Path] = true;
                    Log.Error($"{path} could not be written: {failure.Message}");
                    return false;
                }
            }
        });
    }

    /// <summary>Returns the whole content of a file, or null if it does not exist.</summary>
    public static byte[]? Read(string path)
    {
        using var turn = new Turn(path);
        turn.Previous.Wait();
        return File.Exists(turn.Path) ? File.ReadAllBytes(turn.Path) : null;
    }

    /// <summary>Renames a file, replacing any that already has the new name.</summary>
    public static void Move(string path, string newPath)
    {
        using var turn = new Turn(path);
        turn.Previous.Wait();
        Rename(() => File.Move(turn.Path, newPath, overwrite: true));
    }

    /// <summary>Renames a folder in which no file is being written. The new name must be free.</summary>
    public static void MoveFolder(string path, string newPath) => Rename(() => Directory.Move(path, newPath));

    public static void Delete(string path)
    {
        using var turn = new Turn(path);
        turn.Previous.Wait();
        if (File.Exists(turn.Path))
            File.Delete(turn.Path);
        _unsaved.TryRemove(turn.Path, out _);
    }

    /// <summary>Deletes a folder with all its files. Those that could not be written no longer count as unsaved.</summary>
    public static void DeleteFolder(string path)
    {
        // A write that is still running would create the folder again.
        Finish();
        if (Directory.Exists(path))
            Directory.Delete(path, recursive: true);
        var start = Path.GetFullPath(path) + Path.DirectorySeparatorChar;
        foreach (var file in _unsaved.Keys.Where(file => file.StartsWith(start, StringComparison.Ordinal)))
            _unsaved.TryRemove(file, out _);
    }

    /// <summary>Waits until all operations requested so far have ended.</summary>
    public static void Finish()
    {
        Task[] turns;
        lock (_lastTurns)
            turns = [.. _lastTurns.Values];
        Task.WaitAll(turns);
    }

    private static void Replace(string path, ReadOnlySpan<byte> bytes)
    {
        var folder = Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var unfinished = UnfinishedPath(path);
        try
        {
            using (var file = new FileStream(unfinished, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
            {
                file.Write(bytes);
                // Without this flush, a power cut after renaming could leave an empty file.
                file.Flush(flushToDisk: true);
            }
            Rename(() => File.Move(unfinished, path, overwrite: true));
        }
        catch
        {
            File.Delete(unfinished);
            throw;
        }
        _unsaved.TryRemove(path, out _);
        foreach (var leftover in folder.EnumerateFiles($"{Path.GetFileName(path)}.*{UnfinishedExtension}"))
        {
            if (leftover.Exists && DateTime.UtcNow - leftover.LastWriteTimeUtc > _leftoverAge)
                leftover.Delete();
        }
    }

    /// <summary>
    /// Renames again after a short wait if that fails. On Windows a virus scanner or an indexer may lock a new file for a
    /// moment.
    /// </summary>
    private static void Rename(Action rename)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                rename();
                return;
            }
            catch (Exception failure) when (attempt < MaxRenames && OperatingSystem.IsWindows()
                && failure is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(_renamePause);
            }
        }
    }

    /// <summary>A place in the queue of operations on one path, from its creation until it is disposed.</summary>
    private sealed class Turn : IDisposable
    {
        private readonly TaskCompletionSource _done = new(TaskCreationOptions.RunContinuationsAsynchronously);

        public string Path { get; }
        public Task Previous { get; }

        public Turn(string path)
        {
            Path = System.IO.Path.GetFullPath(path);
            lock (_lastTurns)
            {
                Previous = _lastTurns.GetValueOrDefault(Path, Task.CompletedTask);
                _lastTurns[Path] = _done.Task;
            }
        }

        public void Dispose()
        {
            lock (_lastTurns)
            {
                if (_lastTurns[Path] == _done.Task)
                    _lastTurns.Remove(Path);
            }
            _done.SetResult();
        }
    }
}
