using System.Diagnostics;
using System.Net.WebSockets;
using static Quorvanel.Services.ObjectBucket;

namespace Quorvanel.Server.Tests;

/// <summary>
/// In real time, members send more than others can read: the server must slow them down and keep to its memory limits.
/// </summary>
public sealed class FloodTests
{
    private const int Megabyte = 1 << 20;

    [Fact]
    public async Task ASlowReaderGetsEveryCallInOrder()
    {
        await using var server = await StartAsync();
        var sender = await NewPlayerAsync(server);
        var room = await sender.OpenRoomAsync();
        using var reader = await JoinAsync(server, sender, room);

        foreach (var length in (int[])[10 * Megabyte, 10 * Megabyte, 3])
            sender.Rooms.Call("map", CallTarget.Others, new byte[length]);

        Assert.Equal([10 * Megabyte, 10 * Megabyte, 3], await reader.ReadCallsAsync(3, bytesPerSecond: 20 * Megabyte));
    }

    [Fact]
    public async Task AFloodingMemberWhoKeepsRejoiningDisconnectsNobody()
    {
        await using var server = await StartAsync();
        var master = await NewPlayerAsync(server);
        var flooder = await NewPlayerAsync(server);
        var room = await master.OpenRoomAsync();
        using var slow = await JoinAsync(server, master, room);

        for (var visit = 0; visit < 3; visit++)
        {
            flooder.Rooms.JoinRoom(room);
            await flooder.ReceiveUntilAsync(() => flooder.Rooms.Room != null);
            for (var sent = 0; sent < 18; sent++)
                flooder.Rooms.Call("flood", CallTarget.Others, new byte[Megabyte]);
            flooder.Rooms.LeaveRoom();
            var readCalls = slow.ReadCallsAsync(18, bytesPerSecond: 40 * Megabyte);
            await flooder.ReceiveUntilAsync(() => flooder.Rooms.Room == null);
            Assert.All(await readCalls, length => Assert.Equal(Megabyte, length));
            Assert.InRange(server.RoomMemory, 0, 40 * Megabyte);
        }
    }

    [Fact]
    public async Task ACrowdOfFloodingMembersSendsASlowReaderLittleMoreThanOne()
    {
        const int crowd = 6;
        await using var server = await StartAsync();
        var (master, pupil) = (await NewPlayerAsync(server), await NewPlayerAsync(server));
        var room = await master.OpenRoomAsync(maxPlayers: 0);
        using var slow = await JoinAsync(server, master, room);
        var (host, reader) = (master.Rooms.Room!.Members[0], master.Rooms.Room.Members[1]);
        await pupil.JoinAsync(room);
        for (var i = 0; i < crowd; i++)
        {
            var flooder = await NewPlayerAsync(server);
            await flooder.JoinAsync(room);
            flooder.Rooms.Call("flood", reader, new byte[10 * Megabyte]);
            flooder.Rooms.Call("flooded", host);
        }

        for (var read = 0; read < crowd; read++)
        {
            // Small calls of others at the same address don't wait.
            pupil.Rooms.Call("state", host);
            await master.ReceiveUntilAsync(() => master.Calls.Count(call => call.Name == "state") > read);
            Assert.InRange(master.Calls.Count(call => call.Name == "flooded") - read, 0, 3);
            await slow.ReadCallsAsync(1, bytesPerSecond: 40 * Megabyte);
        }
    }

    [Fact]
    public async Task ManySilentReadersLeaveMemoryForTheOthers()
    {
        const int budget = 32;
        await using var server = await StartAsync($"--Limits:RoomMegabytes={budget}");
        var (anna, bob) = (await NewPlayerAsync(server), await NewPlayerAsync(server));
        await bob.JoinAsync(await anna.OpenRoomAsync());
        var floods = new List<RawMember>();
        for (var attacker = 0; attacker < 12; attacker++)
        {
            var creator = await NewPlayerAsync(server);
            floods.Add(await JoinAsync(server, creator, await creator.OpenRoomAsync()));
        }

        var sending = floods.Select(flood => flood.SendToSelfAsync(count: 200, length: 60_000)).ToList();
        await anna.ReceiveUntilAsync(() => server.RoomMemory > budget * Megabyte / 3);
        long largest = 0;
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < TimeSpan.FromSeconds(2); await Task.Delay(10))
            largest = Math.Max(largest, server.RoomMemory);
        anna.Rooms.Call("honest", CallTarget.Others, new byte[200_000]);
        await bob.ReceiveUntilAsync(() => bob.Calls.Count == 1);

        Assert.InRange(largest, 0, budget * Megabyte * 2 / 3);
        floods.ForEach(flood => flood.Dispose());
        await Task.WhenAll(sending);
    }

    [Fact]
    public async Task AShoutingCrowdLeavesTimeForOthers()
    {
        await using var server = await StartAsync("--Limits:NewAccountsPerMinute=1000");
        var honest = await NewPlayerAsync(server);
        var host = await NewPlayerAsync(server);
        var room = await host.OpenRoomAsync(maxPlayers: 0);
        var crowd = new List<RawMember>();
        for (var i = 0; i < 100; i++)
            crowd.Add(await RawMember.JoinAsync(server, room));
        await host.ReceiveUntilAsync(() => host.Rooms.Room!.Members.Count == 101);

        var shouting = crowd.Select(member => member.ShoutAsync(TimeSpan.FromSeconds(10))).ToList();
        await Task.Delay(3000);
        var watch = Stopwatch.StartNew();
        honest.Rooms.CreateRoom(new RoomCreation(OnlinePlayer.NewId(), 2, [], []));
        await honest.ReceiveUntilAsync(() => honest.Rooms.Room != null);
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 5);

        await Task.WhenAll(shouting);
    }

    [Fact]
    public async Task ReplacedMapsThatAreStillReadCountForTheirWriter()
    {
        await using var server = await StartAsync("--Limits:RoomMegabytes=256");
        var guest = await NewPlayerAsync(server);
        var map = $"{await guest.OpenRoomAsync()}/server.dat";
        var data = RoomsData(OnlinePlayer.Region);
        var readings = new List<HttpResponseMessage>();
        var refused = 0;

        for (var attempt = 0; attempt < 8; attempt++)
        {
            if (await guest.PutAsync(data, map, new byte[32 * Megabyte]) == null)
                readings.Add(await StartReadingAsync(server, guest, data, map));
            else
                refused++;
        }

        Assert.InRange(refused, 1, 6);
        Assert.InRange(server.RoomMemory, 0, 130 * Megabyte);
        readings.ForEach(reading => reading.Dispose());
        var other = await NewPlayerAsync(server);
        Assert.Null(await other.PutAsync(data, $"{await other.OpenRoomAsync()}/server.dat", new byte[32 * Megabyte]));
    }

    private static Task<RunningServer> StartAsync(params string[] options) =>
        RunningServer.StartAsync(["--ScriptedClock=false", .. options]);

    private static async Task<OnlinePlayer> NewPlayerAsync(RunningServer server)
    {
        var player = await server.NewPlayerAsync();
        player.Rooms.Connect(OnlinePlayer.Region, OnlinePlayer.Version);
        await player.ReceiveUntilAsync(() => player.Rooms.State == RoomClientState.InLobby);
        return player;
    }

    private static Task<HttpResponseMessage> StartReadingAsync(
        RunningServer server, OnlinePlayer reader, ObjectBucket bucket, string key)
    {
        var request = new HttpRequestMessage(HttpMethod.Get, bucket.AddressOf(server.Address, key));
        RequestSigner.Sign(request, RequestSigner.Hash([]), bucket.SigningRegion, reader.Link.Credentials!.Keys, DateTimeOffset.UtcNow);
        return reader.Link.Http!.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, default);
    }

    private static async Task<RawMember> JoinAsync(RunningServer server, OnlinePlayer master, string room)
    {
        var member = await RawMember.JoinAsync(server, room);
        await master.ReceiveUntilAsync(() => master.Rooms.Room!.Members.Count == 2);
        return member;
    }

    /// <summary>A member whose socket is read at the speed that a test asks for.</summary>
    private sealed class RawMember(ClientWebSocket socket) : IDisposable
    {
        private static readonly RoomMember _sender = new(1, "");
        private readonly byte[] _piece = new byte[64 << 10];

        public static async Task<RawMember> JoinAsync(RunningServer server, string room)
        {
            var socket = await (await server.NewPlayerAsync()).OpenSocketAsync();
            var join = RoomWire.Write(RoomMessage.JoinRoom, new RoomJoin(room, ""));
            await socket.SendAsync(join, WebSocketMessageType.Binary, true, default);
            return new RawMember(socket);
        }

        /// <summary>Reads the next calls, and returns the lengths of their arguments.</summary>
        public async Task<List<int>> ReadCallsAsync(int count, double bytesPerSecond)
        {
            await socket.SendAsync(RoomWire.WriteTimes(RoomMessage.Ping, 0, 0), WebSocketMessageType.Binary, true, default);
            var lengths = new List<int>();
            var message = new MemoryStream();
            var total = 0L;
            var watch = Stopwatch.StartNew();
            while (lengths.Count < count)
            {
                var read = await socket.ReceiveAsync(_piece, default).WaitAsync(TimeSpan.FromMinutes(1));
                message.Write(_piece, 0, read.Count);
                total += read.Count;
                if (read.EndOfMessage)
                {
                    if (message.GetBuffer()[0] == (byte)RoomMessage.Call)
                        lengths.Add(((byte[])RemoteCall.Read(message.ToArray(), _sender, isFromMaster: true)!.Arguments[0]!).Length);
                    message = new MemoryStream();
                }
                var early = total / bytesPerSecond - watch.Elapsed.TotalSeconds;
                if (early > 0.01)
                    await Task.Delay(TimeSpan.FromSeconds(early));
            }
            return lengths;
        }

        public async Task SendToSelfAsync(int count, int length)
        {
            var call = RemoteCall.Write("flood", CallTarget.All, 0, [new byte[length]]);
            try
            {
                for (var sent = 0; sent < count; sent++)
                    await socket.SendAsync(call, WebSocketMessageType.Binary, true, default);
            }
            catch (Exception problem) when (problem is WebSocketException or ObjectDisposedException or OperationCanceledException)
            {
                // The server has disconnected this member, or the test is over.
            }
        }

        /// <summary>Sends small calls to all other members, as fast as the server takes them, and reads theirs.</summary>
        public async Task ShoutAsync(TimeSpan duration)
        {
            using var end = new CancellationTokenSource(duration);
            var call = RemoteCall.Write("shout", CallTarget.Others, 0, []);
            await Task.WhenAll(
                RepeatAsync(() => socket.SendAsync(call, WebSocketMessageType.Binary, true, end.Token)),
                RepeatAsync(() => socket.ReceiveAsync(_piece, end.Token)));
            Dispose();

            async Task RepeatAsync(Func<Task> action)
            {
                try
                {
                    for (; ; await Task.Yield())
                        await action();
                }
                catch (Exception problem) when (problem is WebSocketException or OperationCanceledException)
                {
                    // The time is over.
                }
            }
        }

        public void Dispose() => socket.Dispose();
    }
}
