using System.Collections.Concurrent;
using System.Diagnostics;

namespace Quorvanel.Server.Tests;

/// <summary>
/// A server within the test process, with its own folder and port. The test controls its time of day and the clock of its
/// rooms, so that the results are the same on a busy machine.
/// </summary>
internal sealed class RunningServer : IAsyncDisposable
{
    private readonly ConcurrentBag<OnlinePlayer> _players = [];
    private readonly ShiftedTime _time = new();
    private GameServer _server = null!;

    public string Folder { get; } = Directory.CreateTempSubdirectory("quorvanel-server-").FullName;

    public Uri Address => _server.LocalAddress;

    public string Fingerprint => _server.Fingerprint;

    /// <summary>The number of bytes that the rooms' messages and objects take.</summary>
    public long RoomMemory => _server.RoomMemory.Used;

    public static Task<RunningServer> StartAsync(params string[] options) => StartOnAsync(Engines.NewStorage(), options);

    public static async Task<RunningServer> StartOnAsync(string[] storage, params string[] options)
    {
        var running = new RunningServer();
        string[] words = [$"--Folder={running.Folder}", "--Listen=127.0.0.1:0", "--ScriptedClock=true", .. storage, .. options];
        running._server = await GameServer.StartAsync(ServerSettings.Read(words), running._time);
        return running;
    }

    public void PassTime(TimeSpan time) => _time.Shift += time;

    /// <summary>Creates a device that is connected to the server, but not logged in.</summary>
    public async Task<OnlinePlayer> NewDeviceAsync()
    {
        var player = new OnlinePlayer();
        _players.Add(player);
        await player.Link.OpenAsync(Address, null).Succeeds();
        return player;
    }

    /// <summary>Creates a guest's account that has claimed its player.</summary>
    public async Task<OnlinePlayer> NewPlayerAsync()
    {
        var player = await NewDeviceAsync();
        await player.LogInAsync();
        return player;
    }

    public string[] ReadMails()
    {
        var outbox = Path.Combine(Folder, "outbox");
        return Directory.Exists(outbox) ? [.. Directory.GetFiles(outbox).Select(File.ReadAllText)] : [];
    }

    /// <summary>Returns the next mail. The server writes it only after the call that requested it has returned.</summary>
    public async Task<string> ReceiveMailAsync()
    {
        for (var waited = Stopwatch.StartNew(); waited.Elapsed < TimeSpan.FromMinutes(2); await Task.Delay(10))
        {
            if (ReadMails() is [{ Length: > 0 } only])
                return only;
        }
        throw new TimeoutException("There is not one mail.");
    }

    public async ValueTask DisposeAsync()
    {
        foreach (var player in _players)
            player.Dispose();
        await _server.StopAsync();
        await _server.DisposeAsync();
        Directory.Delete(Folder, recursive: true);
    }

    private sealed class ShiftedTime : TimeProvider
    {
        public TimeSpan Shift { get; set; }

        public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + Shift;
    }
}
