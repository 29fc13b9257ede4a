namespace Quorvanel.Engine;

/// <summary>
/// Locks a player's data folder, since two games that use the same one would overwrite each other's files. The system
/// releases the lock when the program ends, even by a crash.
/// </summary>
internal sealed class DataFolderLock(string folder, FileStream? file) : IDisposable
{
    public string Folder => folder;

    /// <summary>Locks a folder; returns null when another game uses it.</summary>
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
            // In a folder that can't be written to, no file can be overwritten either. The player gets a message when saving
            // fails.
            return new DataFolderLock(folder, file: null);
        }
    }

    /// <summary>Locks the folder for the first game, and a numbered subfolder for each further game on this machine.</summary>
    public static DataFolderLock TakeFirstFree(string folder)
    {
        var taken = Take(folder);
        for (var number = 2; taken == null; number++)
            taken = Take(Path.Combine(folder, $"player{number}"));
        return taken;
    }

    public void Dispose() => file?.Dispose();
}
