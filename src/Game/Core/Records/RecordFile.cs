using System.Collections.Concurrent;

namespace VoxelEngine;

/// <summary>Saves and loads records as files. A refused file is renamed, so that no later save overwrites it.</summary>
public static class RecordFile
{
    private const string RefusedExtension = ".refused";

    /// <summary>The full paths of files that could neither be read nor renamed. Saving never overwrites them.</summary>
    private static readonly ConcurrentDictionary<string, bool> _keptInPlace = [];

    /// <summary>Reads a record. Returns null when there is no such file, or when it is refused or can't be read.</summary>
    public static T? Read<T>(string path) where T : class => Read(path, bytes => Records.Decode<T>(bytes), RenameRefused);

    /// <summary>
    /// Reads one of the game's own files, which are compressed with LZMA. A refused one is not renamed: nothing saves over it.
    /// </summary>
    public static T? ReadLZMA<T>(string path) where T : class => Read(path, Records.DecodeLZMA<T>, keep: refused => refused);

    public static void Write<T>(string path, T record) where T : class => AtomicFile.Write(path, Encode(path, record));

    /// <summary>
    /// Encodes and writes a record on another thread; until then, nothing else may use the record. The
    /// result is false if it failed.
    /// </summary>
    public static Task<bool> WriteLater<T>(string path, T record) where T : class =>
        AtomicFile.WriteLater(path, () => Encode(path, record));

    /// <summary>Encodes a record at once and writes it on another thread, so the record may change meanwhile.</summary>
    public static Task<bool> WriteCopyLater<T>(string path, T record) where T : class
    {
        var bytes = Records.EncodeLZ4(record);
        return AtomicFile.WriteLater(path, () => Allow(path, bytes));
    }

    private static byte[] Encode<T>(string path, T record) => Allow(path, Records.EncodeLZ4(record));

    private static byte[] Allow(string path, byte[] bytes) => _keptInPlace.ContainsKey(Path.GetFullPath(path))
        ? throw new IOException($"An unread {Path.GetFileName(path)} is still there.")
        : bytes;

    private static T? Read<T>(string path, Func<byte[], T> decode, Func<string, string> keep) where T : class
    {
        try
        {
            // A file above the limit is no record, and reading it would only fill the memory.
            if (new FileInfo(path) is { Exists: true, Length: > Records.MaxLength })
                throw new InvalidDataException("It is too long.");
            var record = AtomicFile.Read(path) is { } bytes ? decode(bytes) : null;
            _keptInPlace.TryRemove(Path.GetFullPath(path), out _);
            return record;
        }
        catch (InvalidDataException damage)
        {
            var kept = keep(path);
            Log.Error($"{path} was refused and kept as {Path.GetFileName(kept)}: {damage.Message}");
            return null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // The content may be fine, so the file keeps its name for the next attempt.
            _keptInPlace[Path.GetFullPath(path)] = true;
            Log.Error($"{path} can't be read now: {failure.Message}");
            return null;
        }
    }

    /// <summary>Renames a file so that no later save overwrites it, and returns its new path.</summary>
    public static string RenameRefused(string path)
    {
        try
        {
            var kept = FreeName(path + RefusedExtension);
            AtomicFile.Move(path, kept);
            _keptInPlace.TryRemove(Path.GetFullPath(path), out _);
            return kept;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            _keptInPlace[Path.GetFullPath(path)] = true;
            return path;
        }
    }

    private static string FreeName(string path)
    {
        var name = path;
        for (var i = 2; File.Exists(name); i++)
            name = path + i;
        return name;
    }
}
