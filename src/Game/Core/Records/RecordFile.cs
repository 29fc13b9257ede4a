using System.Collections.Concurrent;

namespace VoxelEngine;

/// <summary>Records on the disk. A refused file is kept under another name, so that no later save writes over it.</summary>
public static class RecordFile
{
    private const string RefusedExtension = ".refused";

    /// <summary>Files that could not be read or not be renamed, by their full paths. Nothing is written there.</summary>
    private static readonly ConcurrentDictionary<string, bool> _keptInPlace = [];

    /// <summary>The record, or null when there is no such file, or it can't be read or was refused.</summary>
    public static T? Read<T>(string path) where T : class => Read(path, bytes => Records.Decode<T>(bytes), PutAside);

    /// <summary>The same for the game's own files, which are packed with LZMA. Nobody saves over them: they stay.</summary>
    public static T? ReadLZMA<T>(string path) where T : class => Read(path, Records.DecodeLZMA<T>, keep: refused => refused);

    public static void Write<T>(string path, T record) where T : class => AtomicFile.Write(path, Encode(path, record));

    /// <summary>
    /// Encodes and writes on another thread, which must have the record for itself. The answer is false when it failed.
    /// </summary>
    public static Task<bool> WriteLater<T>(string path, T record) where T : class =>
        AtomicFile.WriteLater(path, () => Encode(path, record));

    /// <summary>The same for a record that may change meanwhile: only the writing happens on the other thread.</summary>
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
            // Anything longer is no record; its content would only fill the memory.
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
            // Nothing is known against its content: it keeps its name for the next attempt.
            _keptInPlace[Path.GetFullPath(path)] = true;
            Log.Error($"{path} can't be read now: {failure.Message}");
            return null;
        }
    }

    /// <summary>Puts a file out of the reach of later saves, and answers where it is then.</summary>
    public static string PutAside(string path)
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
