namespace Quorvanel.Services;

/// <summary>How games on the same machine reach and recognise the running server.</summary>
public sealed record ServerNotice(int ProcessId, Uri Address, string Fingerprint);

/// <summary>
/// The files by which a server and the games on its machine find each other. Since the system releases the locks of a killed
/// process, they are always up to date.
/// </summary>
public sealed class ServerFolder(string path)
{
    public string Path { get; } = System.IO.Path.GetFullPath(path);

    private string ServerLock => PathOf("server.lock");
    private string GamesLock => PathOf("games.lock");
    private string NoticeFile => PathOf("address.json");

    public string PathOf(string name) => System.IO.Path.Combine(Path, name);

    /// <summary>Creates the folder if it does not exist. Only this user can open it, because it contains secrets.</summary>
    public void Create()
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(Path);
        else
            Directory.CreateDirectory(Path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    /// <summary>
    /// Takes the lock that the folder's server holds as long as it runs; returns null if there is another server.
    /// </summary>
    public IDisposable? TryLockAsServer() => TryLock(ServerLock, FileShare.None);

    /// <summary>
    /// Takes the lock that every game holds while it uses the server; returns null while a server ends because no game is
    /// left.
    /// </summary>
    public IDisposable? TryLockAsGame() => TryLock(GamesLock, FileShare.Read);

    /// <summary>Takes a lock that keeps games from using the server; returns null if any game uses it.</summary>
    public IDisposable? TryLockOutGames() => TryLock(GamesLock, FileShare.None);

    /// <summary>Whether a server is running. If not, the address file that a killed one left behind is removed.</summary>
    public bool IsServed()
    {
        using var probe = TryLock(ServerLock, FileShare.Read);
        if (probe != null)
            RemoveNotice();
        return probe == null;
    }

    /// <summary>Returns the address of the running server; null until it listens.</summary>
    public ServerNotice? ReadNotice()
    {
        try
        {
            return File.Exists(NoticeFile) ? ServiceJson.Read<ServerNotice>(File.ReadAllBytes(NoticeFile)) : null;
        }
        catch (FileNotFoundException)
        {
            return null;
        }
    }

    public void WriteNotice(ServerNotice notice)
    {
        File.WriteAllBytes(NoticeFile + ".new", ServiceJson.Write(notice));
        File.Move(NoticeFile + ".new", NoticeFile, overwrite: true);
    }

    public void RemoveNotice()
    {
        if (File.Exists(NoticeFile))
            File.Delete(NoticeFile);
    }

    private FileStream? TryLock(string file, FileShare share)
    {
        Create();
        try
        {
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.Read, share);
        }
        catch (IOException) when (File.Exists(file))
        {
            return null;
        }
    }
}
