using System.Collections.Concurrent;

namespace Quorvanel.Engine;

/// <summary>
/// Whole files that are never broken: the new content is written beside the old one and renamed over it, so that
/// a program stopped at any moment leaves one or the other. What is asked for one path is done in the order of asking,
/// whichever threads ask.
/// </summary>
public static class AtomicFile
{
    /// <summary>Ends the name of a file that is still being written.</summary>
    public const string UnfinishedExtension = ".new";

    // A program that was stopped while it wrote leaves a file behind, which no other can still be writing after this time.
    private static readonly TimeSpan _leftoverAge = TimeSpan.FromHours(1);

    private const int MaxRenames = 20;
    private static readonly TimeSpan _renamePause = TimeSpan.FromMilliseconds(50);

    private static readonly Dictionary<string, Task> _lastTurns = [];
    private static readonly ConcurrentDictionary<string, bool> _unsaved = [];

    static AtomicFile() => AppDomain.CurrentDomain.ProcessExit += (_, _) => Finish();

    /// <summary>Whether the last attempt to write some file has failed.</summary>
    public static bool HasUnsaved => !_unsaved.IsEmpty;

    /// <summary>What a file is called while it is written: different in each program, so that two can write it.</summary>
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
    /// The program does not end before it is done.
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

    /// <summary>The whole content, or null when there is no such file.</summary>
    public static byte[]? Read(string path)
    {
        using var turn = new Turn(path);
        turn.Previous.Wait();
        return File.Exists(turn.Path) ? File.ReadAllBytes(turn.Path) : null;
    }

    /// <summary>Renames a file, replacing one that has the new name already.</summary>
    public static void Move(string path, string newPath)
    {
        using var turn = new Turn(path);
        turn.Previous.Wait();
        Rename(() => File.Move(turn.Path, newPath, overwrite: true));
    }

    /// <summary>Renames a folder that nothing is being written to. The new name must be free.</summary>
    public static void MoveFolder(string path, string newPath) => Rename(() => Directory.Move(path, newPath));

    public static void Delete(string path)
    {
        using var turn = new Turn(path);
        turn.Previous.Wait();
        if (File.Exists(turn.Path))
            File.Delete(turn.Path);
    }

    /// <summary>Waits until everything asked for so far is done.</summary>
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
                // A renamed file whose content is not yet on the disk would be empty after a power cut.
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

    /// <summary>On Windows a virus scanner or an indexer may hold a file for a moment, which cannot be renamed then.</summary>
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

    /// <summary>A place in the queue of one path, from its creation until it is disposed.</summary>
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
