using System.ComponentModel;
using System.Diagnostics;

namespace Quorvanel.Services;

/// <summary>
/// The server program, started on this machine and reachable from this machine only. It writes a log to its folder.
/// </summary>
public sealed class ServerProcess : IDisposable
{
    private const string Program = "Quorvanel.Server";
    private static readonly TimeSpan _startTimeout = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan _pollInterval = TimeSpan.FromMilliseconds(10);

    private readonly ServerFolder _folder;
    private readonly string[] _settings;
    private IDisposable? _gameLock;
    private Process? _process;
    private int _port;

    /// <param name="folder">The folder of the server's files.</param>
    /// <param name="settings">Further command line options of the server, such as "--ScriptedClock=true".</param>
    public ServerProcess(string folder, params string[] settings)
    {
        _folder = new ServerFolder(folder);
        _settings = settings;
    }

    /// <summary>
    /// Finds the server of the folder, or starts it. It runs until this object is disposed or this program has ended, and no
    /// other game uses it any more.
    /// </summary>
    public async Task<ServiceResult<ServerNotice>> StartAsync()
    {
        try
        {
            return await FindOrLaunchAsync().ConfigureAwait(false);
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException or Win32Exception)
        {
            return new ServiceError(ServiceErrorCode.ServerNotStarted, problem.Message);
        }
    }

    /// <summary>Kills the server if this object started it. The next start uses the same port.</summary>
    public void Kill()
    {
        _process?.Kill();
        _process?.WaitForExit();
    }

    public void Dispose()
    {
        _gameLock?.Dispose();
        _process?.Dispose();
        _gameLock = null;
        _process = null;
    }

    private async Task<ServiceResult<ServerNotice>> FindOrLaunchAsync()
    {
        var waited = Stopwatch.StartNew();
        var hasLaunched = false;
        for (; waited.Elapsed < _startTimeout; await Task.Delay(_pollInterval).ConfigureAwait(false))
        {
            if ((_gameLock ??= _folder.TryLockAsGame()) == null)
                continue;
            if (_folder.IsServed())
            {
                if (_folder.ReadNotice() is not { } notice)
                    continue;
                _port = notice.Address.Port;
                return notice;
            }
            if (hasLaunched && _process!.HasExited)
                break;
            if (!hasLaunched)
                Launch();
            hasLaunched = true;
        }
        var reason = hasLaunched && _process!.HasExited ? await _process.StandardError.ReadLineAsync().ConfigureAwait(false) : null;
        return new ServiceError(ServiceErrorCode.ServerNotStarted, reason ?? _folder.PathOf("server.log"));
    }

    private void Launch()
    {
        string[] words =
        [
            .. FindProgram(), $"--Folder={_folder.Path}", $"--Listen=127.0.0.1:{_port}", "--EndsWithGames=true", .. _settings,
        ];
        // The server may outlive this program, and must not keep its terminal or pipes open.
        var start = new ProcessStartInfo(words[0], words[1..])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            CreateNoWindow = true,
        };
        _process?.Dispose();
        _process = Process.Start(start);
    }

    /// <summary>
    /// Returns the path of the "dotnet" program that runs this game. Its runtime is in the subfolder shared/NAME/VERSION.
    /// </summary>
    private static string FindHost()
    {
        var runtime = Path.GetDirectoryName(typeof(object).Assembly.Location)!;
        return Path.GetFullPath(OperatingSystem.IsWindows() ? "../../../dotnet.exe" : "../../../dotnet", runtime);
    }

    /// <summary>
    /// Returns the command that starts the server: the program next to an installed game, or else "dotnet" with the built
    /// assembly.
    /// </summary>
    private static string[] FindProgram()
    {
        var here = new DirectoryInfo(AppContext.BaseDirectory);
        var installed = Path.Combine(here.FullName, OperatingSystem.IsWindows() ? $"{Program}.exe" : Program);
        if (File.Exists(installed))
            return [installed];
        var built = Path.GetFullPath($"../../Server/{here.Name}/{Program}.dll", here.FullName);
        return File.Exists(built) ? [FindHost(), built] : throw new FileNotFoundException($"{Program} is missing.");
    }
}
