/*
 * Tests the server as a real process: sharing, startup errors, killing, logging, memory and
 * several servers at work together. NewServer registers each ServerProcess with a folder below the
 * test's temporary one, and servers of the same name share that folder. StartAsync gives a notice
 * with address, fingerprint and process id, which LogInAsync uses to connect a player and
 * TerminateAsync to end the process and read its log. Dispose kills what still runs and then
 * removes the folders.
 */
using System.Diagnostics;
using System.Net.WebSockets;
using System.Security.Cryptography;
using static Quorvanel.Services.ObjectBucket;

namespace Quorvanel.Server.Tests;

/// <summary>Tests of the real server program, run as separate processes.</summary>
public sealed class ProcessTests : IDisposable
{
    /// <summary>
    /// Bounds the waits for other processes, so that a hanging server fails its test instead of
    /// blocking the run.
    /// </summary>
    private static readonly TimeSpan _patience = TimeSpan.FromMinutes(2);

    private readonly string _folder = Directory.CreateTempSubdirectory("quorvanel-server-").FullName;
    private readonly List<ServerProcess> _servers = [];

    public void Dispose()
    {
        foreach (var server in _servers)
        {
            // Killed before the folder is deleted, since a running server could still write to it.
            server.Kill();
            server.Dispose();
        }
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public async Task GamesShareOneServerWhichEndsAfterTheLast()
    {
        // The same name means the same folder, by which the two find that they can share a server.
        var (first, second) = (NewServer("shared"), NewServer("shared"));
        var notices = await Task.WhenAll(first.StartAsync().Succeeds(), second.StartAsync().Succeeds());
        Assert.Equal(notices[0], notices[1]);
        // Taken while the server runs, because an ended process can no longer be found by its id.
        using var process = Process.GetProcessById(notices[0].ProcessId);

        first.Dispose();
        // Gives the server time to end wrongly after the first game has gone; the login then shows
        // that it still serves.
        await Task.Delay(TimeSpan.FromSeconds(1));
        using var player = new OnlinePlayer();
        await LogInAsync(player, notices[0]);

        second.Dispose();
        await process.WaitForExitAsync().WaitAsync(_patience);
    }

    [Fact]
    public async Task AServerThatRefusesToStartTellsWhy()
    {
        Directory.CreateDirectory(Path.Combine(_folder, "refused"));
        // The comma is missing after the second line, but a parser notices that only at the next
        // token, on the third.
        await File.WriteAllTextAsync(Path.Combine(_folder, "refused", "settings.json"), "{\n\"Listen\": \"*:0\"\n\"Title\": {}\n}");

        var start = await NewServer("refused").StartAsync();

        Assert.Contains("Line 3 of settings.json", start.Error?.Message);
    }

    [Fact]
    public async Task AKilledServerHasAllThatItConfirmedAndLogsNoSecret()
    {
        var server = NewServer("killed", Engines.NewStorage());
        var before = await server.StartAsync().Succeeds();
        using var player = new OnlinePlayer();
        await LogInAsync(player, before);
        await player.Accounts.AddUserNameAsync("anna", "secret_1", "anna@example.org").Succeeds();
        // The result is of no interest. The call passes a password in place of the user name,
        // which a server might well write to its log.
        await player.Accounts.LoginWithPasswordAsync("secret_1", "secret_2", player.DeviceKey);
        // Kept because the later login brings new credentials, while the log must not contain
        // these either.
        var credentials = player.Link.Credentials!;

        // Each backup is one byte longer than the one before, until killing the server cuts one short.
        var bytes = RandomNumberGenerator.GetBytes(400_000);
        // The length of the last confirmed backup. The loop sends 200,001 bytes, then 200,002 and
        // so on, and counts up after each success.
        var confirmed = 200_000;
        Task? killing = null;
        while (await player.PutAsync(PlayerData, player.BackupKey, bytes[..(confirmed + 1)]) == null)
        {
            // The kill begins after the fourth success, at 200,004, and runs beside the uploads so
            // that it can hit one at any point. The loop ends with the first upload that fails.
            if (++confirmed > 200_003)
                killing ??= Task.Run(server.Kill);
        }
        await killing!;

        var after = await server.StartAsync().Succeeds();
        await LogInAsync(player, after);
        Assert.Equal(before.Fingerprint, after.Fingerprint);
        Assert.Equal("anna", player.Account.UserName);
        var backup = (await player.GetAsync(PlayerData, player.BackupKey)).Data;
        // The last upload may have been stored although its answer was lost, so one byte more is
        // allowed, but not one less.
        Assert.InRange(backup.Length, confirmed, confirmed + 1);
        // All backups are beginnings of the same random bytes, so mixed or damaged content would
        // differ.
        Assert.True(bytes.AsSpan().StartsWith(backup));

        await player.EnterLobbyAsync();
        var log = await TerminateAsync(after, "killed");
        Assert.EndsWith("The server has ended.", log.TrimEnd());
        // The common beginning "secret_" covers both passwords.
        string[] secrets = ["secret_", player.DeviceKey, player.SessionId, credentials.Token, credentials.Keys.SecretKey];
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, log));
    }

    [Fact]
    public async Task StrangersDoNotFillTheLog()
    {
        var server = await NewServer("logged", "--Limits:MegabytesPerDay=1").StartAsync().Succeeds();
        using var player = new OnlinePlayer();
        await LogInAsync(player, server);

        for (var i = 0; i < 100; i++)
            await player.Accounts.LoginWithDeviceAsync(player.SessionId, AccountRules.NewSecret()).FailsWith(ServiceErrorCode.DeviceNotRegistered);

        // A hundred failures with a line each would exceed the upper bound, while the lower one
        // demands that the log does not simply stay silent.
        Assert.InRange((await TerminateAsync(server, "logged")).Split('\n').Length, 50, 60);
    }

    [EnginesFact]
    public async Task TwoServersShareAnAccountAndAThirdServesTheirRegion()
    {
        // The three servers get the same key, by which the region can accept logins that the other
        // two have issued.
        var key = $"--Key={AccountRules.NewSecret()}";
        var region = await NewServer("region", key, "--RegionOnly=true").StartAsync().Succeeds();
        // NewStorage is called once and its settings are given to both servers, so they work on
        // the same storage.
        string[] settings = [key, $"--Regions:{OnlinePlayer.Region}={region.Address}", .. Engines.NewStorage()];
        var fronts = await Task.WhenAll(
            NewServer("a", settings).StartAsync().Succeeds(), NewServer("b", settings).StartAsync().Succeeds());
        using var anna = new OnlinePlayer();
        using var bob = new OnlinePlayer();

        await LogInAsync(anna, fronts[0]);
        Assert.Null(await anna.PutAsync(PlayerData, anna.BackupKey, [1, 2]));
        var account = anna.Account;
        // Expects the first server's fingerprint at the second one's address, so a game can change
        // between them without noticing.
        await LogInAsync(anna, fronts[1] with { Fingerprint = fronts[0].Fingerprint });
        Assert.Equal(account, anna.Account);
        Assert.Equal([1, 2], (await anna.GetAsync(PlayerData, anna.BackupKey)).Data);

        await LogInAsync(bob, fronts[0]);
        var room = await (await anna.EnterLobbyAsync()).OpenRoomAsync();
        // Anna came through the second server and bob through the first. They meet because both
        // are led to the same region.
        Assert.Null(await (await bob.EnterLobbyAsync()).JoinAsync(room));
        Assert.Null(await anna.PutAsync(RoomsData(OnlinePlayer.Region), $"{room}/server.dat", [3]));
        Assert.Equal([3], (await bob.GetAsync(RoomsData(OnlinePlayer.Region), $"{room}/server.dat")).Data);
        Assert.Equal(RegionList.Codes, (await bob.Rooms.PingRegionsAsync()).Keys);
    }

    [Fact]
    public async Task MembersWhoDoNotReadTakeNoMoreMemoryThanTheirBudgetAllows()
    {
        const int budget = 64, others = 150;
        // The real clock is needed here. This setting follows the default from NewServer, so the
        // later value has to win.
        var process = NewServer("flooded", "--ScriptedClock=false", $"--Limits:RoomMegabytes={budget}");
        var server = await process.StartAsync().Succeeds();
        var sending = new List<Task>();
        for (var attacker = 0; attacker < 24; attacker++)
            sending.Add(FloodOwnRoomAsync(server));

        await Task.WhenAll(sending).WaitAsync(_patience);

        using var flooded = Process.GetProcessById(server.ProcessId);
        // The shift turns bytes into mebibytes. The peak has to lie between 64 and 214, the budget
        // and an allowance for the rest of the process, and it also shows memory that was released
        // since.
        Assert.InRange(flooded.PeakWorkingSet64 >> 20, budget, budget + others);
    }

    /// <summary>Sends calls until the server has disconnected the member.</summary>
    private static async Task FloodOwnRoomAsync(ServerNotice server)
    {
        using var player = new OnlinePlayer();
        await LogInAsync(player, server);
        using var socket = await player.OpenSocketAsync();
        var creation = RoomWire.Write(RoomMessage.CreateRoom, new RoomCreation(OnlinePlayer.NewId(), 1, [], []));
        // The target All includes the sender, who is alone in the room, so the answers pile up on
        // the server while nobody reads them.
        var call = RemoteCall.Write("flood", CallTarget.All, 0, [new byte[60_000]]);
        try
        {
            // The first message creates the room and each one after it is the call. Only an
            // exception ends the loop.
            for (var message = creation; ; message = call)
                await socket.SendAsync(message, WebSocketMessageType.Binary, true, default);
        }
        catch (Exception problem) when (problem is WebSocketException or IOException)
        {
            // The connection was cut, because nobody has read anything.
        }
    }

    private static async Task LogInAsync(OnlinePlayer player, ServerNotice server)
    {
        await player.Link.OpenAsync(server.Address, server.Fingerprint).Succeeds();
        await player.LogInAsync();
    }

    private ServerProcess NewServer(string name, params string[] settings)
    {
        // Registered before it is started, so that Dispose also cleans up after a failed start.
        _servers.Add(new ServerProcess(Path.Combine(_folder, name), ["--ScriptedClock=true", .. settings]));
        return _servers[^1];
    }

    /// <summary>Ends a server by the signal that a service manager sends, and returns its log.</summary>
    private async Task<string> TerminateAsync(ServerNotice server, string name)
    {
        // Opened before the signal, because the process may be gone right after it.
        using var process = Process.GetProcessById(server.ProcessId);
        // Process.Kill would not let the server end in order; this signal does, so the log gets
        // its last lines.
        using var signal = Process.Start("sh", ["-c", $"kill -TERM {server.ProcessId}"]);
        await process.WaitForExitAsync().WaitAsync(_patience);
        return await File.ReadAllTextAsync(Path.Combine(_folder, name, "server.log"));
    }
}
