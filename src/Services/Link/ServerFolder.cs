namespace Quorvanel.Services;

/// <summary>Who serves from a folder, and how games on the same machine reach and recognise it.</summary>
public sealed record ServerNotice(int ProcessId, Uri Address, string Fingerprint);

/// <summary>
/// The files by which a server and the games on its machine know of each other. The system lets go of the locks of a
/// process that is killed, so they never lie.
/// </summary>
public sealed class ServerFolder(string path)
{
    public string Path { get; } = System.IO.Path.GetFullPath(path);

    private string ServerLock => PathOf("server.lock");
    private string GamesLock => PathOf("games.lock");
    private string NoticeFile => PathOf("address.json");

    public string PathOf(string name) => System.IO.Path.Combine(Path, name);

    /// <summary>Held by the one server of the folder for as long as it runs; null if there is another.</summary>
    public IDisposable? TryLockAsServer() => TryLock(ServerLock, FileShare.None);

    /// <summary>Held by every game that uses the server; null while a server is ending for want of games.</summary>
    public IDisposable? TryLockAsGame() => TryLock(GamesLock, FileShare.Read);

    /// <summary>Keeps games away; null if there are any.</summary>
    public IDisposable? TryLockOutGames() => TryLock(GamesLock, FileShare.None);

    /// <summary>Whether a server runs. If none does, the notice that a killed one left behind is removed.</summary>
    public bool IsServed()
    {
        using var probe = TryLock(ServerLock, FileShare.Read);
        if (probe != null)
            RemoveNotice();
        return probe == null;
    }

    /// <summary>Null until the server listens.</summary>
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
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(Path);
        else
            Directory.CreateDirectory(Path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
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
