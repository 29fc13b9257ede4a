namespace Quorvanel.Engine;

/// <summary>
/// Keeps other games out of a player's folder: of two that played on one, the last to save would undo the other's work. The
/// system lifts the lock when the program ends, however it does.
/// </summary>
internal sealed class DataFolderLock(string folder, FileStream? file) : IDisposable
{
    public string Folder => folder;

    /// <summary>Null when another game has the folder.</summary>
    public static DataFolderLock? Take(string folder)
    {
        var path = Path.Combine(folder, "playing.lock");
        try
        {
            Directory.CreateDirectory(folder);
            return new DataFolderLock(folder, new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None));
        }
        catch (IOException) when (File.Exists(path))
        {
            return null;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            // Where nothing can be written, no work can be undone. The player gets a message when saving fails.
            return new DataFolderLock(folder, file: null);
        }
    }

    /// <summary>The folder itself for the first game, and one inside of it for each further game.</summary>
    public static DataFolderLock TakeFirstFree(string folder)
    {
        var taken = Take(folder);
        for (var number = 2; taken == null; number++)
            taken = Take(Path.Combine(folder, $"player{number}"));
        return taken;
    }

    public void Dispose() => file?.Dispose();
}
