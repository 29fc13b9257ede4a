using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

/// <summary>The real server as a process of its own, whose folder is deleted at the end.</summary>
public class TemporaryServer : IDisposable
{
    private readonly ServerProcess _process;

    public TemporaryServer(params string[] settings) => _process = new ServerProcess(Folder, settings);

    public string Folder { get; } = Directory.CreateTempSubdirectory("quorvanel-server-").FullName;

    /// <summary>Starts the server if it is not running.</summary>
    public ServerNotice Start() =>
        Task.Run(_process.StartAsync).Result.Value ?? throw new IOException("The server did not start.");

    public void Kill() => _process.Kill();

    public void Dispose()
    {
        _process.Kill();
        _process.Dispose();
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
