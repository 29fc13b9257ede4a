namespace Quorvanel;

/// <summary>
/// The files of an early version, which are only read. Files to migrate are listed first and copied later on another thread,
/// because many large maps take a while. Damaged files are skipped.
/// </summary>
public sealed class OlderFiles
{
    private readonly List<(string Target, Func<byte[]?> Content)> _copies = [];
    private readonly List<string> _leftOut = [];
    private int _done;

    public int Count => _copies.Count;

    /// <summary>The progress of copying, from 0 to 1.</summary>
    public float Progress => (float)Volatile.Read(ref _done) / Math.Max(1, Count);

    /// <summary>The paths of files that could not be read, relative to the data folder.</summary>
    public IReadOnlyList<string> LeftOut => _leftOut;

    /// <summary>Reads and decodes a file; returns null if it is missing or damaged.</summary>
    /// <param name="path">The file's path, relative to the data folder.</param>
    /// <param name="decode">Returns null for damaged content.</param>
    public T? TryRead<T>(string path, Func<byte[], T?> decode) where T : class
    {
        var file = Path.Combine(Folders.Data, path);
        if (!File.Exists(file))
            return null;
        var problem = "it is damaged";
        try
        {
            if (decode(File.ReadAllBytes(file)) is { } content)
                return content;
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            problem = failure.Message;
        }
        Log.Warning($"{file} was left out: {problem}");
        _leftOut.Add(path);
        return null;
    }

    /// <summary>Lists a file to be copied, if there is one.</summary>
    /// <param name="isSound">Returns false for damaged content, which is skipped.</param>
    public void Copy(string path, string target, Predicate<byte[]>? isSound = null)
    {
        if (File.Exists(Path.Combine(Folders.Data, path)))
            Add(target, () => TryRead(path, bytes => isSound?.Invoke(bytes) == false ? null : bytes));
    }

    /// <summary>Lists a file that is converted from an older one, on another thread.</summary>
    /// <param name="content">Returns the file's content; null if there is nothing to write.</param>
    public void Add(string target, Func<byte[]?> content) => _copies.Add((target, content));

    /// <summary>
    /// Writes all listed files. Files that an interrupted attempt has written are complete, and are not written again.
    /// </summary>
    /// <returns>False if a file could not be written, for example because the disk is full.</returns>
    public bool TryWrite()
    {
        foreach (var (target, content) in _copies)
        {
            try
            {
                if (!File.Exists(target) && content() is { } bytes)
                    VEPath.WriteBytes(target, bytes);
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Log.Error($"{target} could not be written: {failure.Message}");
                return false;
            }
            Interlocked.Increment(ref _done);
        }
        return true;
    }
}
