namespace Quorvanel;

/// <summary>
/// The files of an early version, which are only read. What the player inherits is listed first and copied later, on another
/// thread, as many large maps take a while. What is damaged is left out, and costs nothing else.
/// </summary>
public sealed class OlderFiles
{
    private readonly List<(string Target, Func<byte[]?> Content)> _copies = [];
    private readonly List<string> _leftOut = [];
    private int _done;

    public int Count => _copies.Count;

    /// <summary>How much has been copied, 0 to 1.</summary>
    public float Progress => (float)Volatile.Read(ref _done) / Math.Max(1, Count);

    /// <summary>What could not be read, by its path in the data folder.</summary>
    public IReadOnlyList<string> LeftOut => _leftOut;

    /// <summary>Null if there is no such file, or if it is damaged.</summary>
    /// <param name="path">Where it lies in the data folder.</param>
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
    /// <param name="isSound">Tells damaged content, which is left out.</param>
    public void Copy(string path, string target, Predicate<byte[]>? isSound = null)
    {
        if (File.Exists(Path.Combine(Folders.Data, path)))
            Add(target, () => TryRead(path, bytes => isSound?.Invoke(bytes) == false ? null : bytes));
    }

    /// <summary>Lists a file that is made of an older one, on another thread.</summary>
    /// <param name="content">Returns null if there is nothing to write.</param>
    public void Add(string target, Func<byte[]?> content) => _copies.Add((target, content));

    /// <summary>Writes all that was listed. What an interrupted attempt has written already is whole, and stays.</summary>
    /// <returns>False if something could not be written, as on a full disk.</returns>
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
