namespace VoxelEngine;

/// <summary>Records on the disk. A file that is refused is kept under another name, so that no later save writes over it.</summary>
public static class RecordFile
{
    private const string RefusedExtension = ".refused";

    /// <summary>The record, or null when there is no such file or it was refused.</summary>
    public static T? Read<T>(string path) where T : class => Read(path, bytes => Records.Decode<T>(bytes));

    /// <summary>The same for files packed with LZMA.</summary>
    public static T? ReadLZMA<T>(string path) where T : class => Read(path, Records.DecodeLZMA<T>);

    public static void Write<T>(string path, T record) where T : class => AtomicFile.Write(path, Records.EncodeLZ4(record));

    /// <summary>
    /// Encodes and writes on another thread, which must have the record for itself. The answer is false when it failed.
    /// </summary>
    public static Task<bool> WriteLater<T>(string path, T record) where T : class =>
        AtomicFile.WriteLater(path, () => Records.EncodeLZ4(record));

    private static T? Read<T>(string path, Func<byte[], T> decode) where T : class
    {
        try
        {
            // Anything longer is no record; its content would only fill the memory.
            if (new FileInfo(path) is { Exists: true, Length: > Records.MaxLength })
                throw new InvalidDataException("It is too long.");
            return AtomicFile.Read(path) is { } bytes ? decode(bytes) : null;
        }
        catch (Exception failure) when (failure is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            var kept = FreeName(path + RefusedExtension);
            AtomicFile.Move(path, kept);
            Log.Error($"{path} was refused and kept as {Path.GetFileName(kept)}: {failure.Message}");
            return null;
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
