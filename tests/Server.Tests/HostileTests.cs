using System.Net.Security;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;

namespace Quorvanel.Server.Tests;

/// <summary>Whatever one client does, the server must stay up, free its memory, and serve the others.</summary>
public sealed class HostileTests : IAsyncLifetime
{
    private static readonly TimeSpan _patience = TimeSpan.FromMinutes(2);

    private RunningServer _server = null!;
    private OnlinePlayer _anna = null!, _bob = null!, _attacker = null!;
    private string _room = "";

    public async Task InitializeAsync()
    {
        _server = await RunningServer.StartAsync();
        _anna = await (await _server.NewPlayerAsync()).EnterLobbyAsync();
        _bob = await (await _server.NewPlayerAsync()).EnterLobbyAsync();
        _attacker = await _server.NewPlayerAsync();
        _room = await _anna.OpenRoomAsync();
        await _bob.JoinAsync(_room);
    }

    public async Task DisposeAsync() => await _server.DisposeAsync();

    [Fact]
    public async Task RandomAndCutMessagesHarmNobody()
    {
        var random = new Random(1);
        byte[][] sound =
        [
            RemoteCall.Write("call", CallTarget.Others, 0, [new byte[20], 3]),
            RoomWire.WriteTimes(RoomMessage.Ping, 1, 0),
            RoomWire.Write(RoomMessage.SetRoomFlags, new RoomFlags(false, false)),
            RoomWire.Write(RoomMessage.FindFriends, new[] { _anna.Identify, null }),
            RoomWire.Write(RoomMessage.CreateRoom, new RoomCreation(_room, 2, new() { ["a"] = "b" }, ["a", null!])),
            RoomWire.Write(RoomMessage.JoinRandomRoom, new Dictionary<string, string> { ["a"] = null! }),
        ];
        for (var round = 0; round < 36; round++)
        {
            var message = sound[round % sound.Length].ToArray();
            if (round / sound.Length % 3 == 1)
                message = message[..random.Next(message.Length)];
            else if (round / sound.Length % 3 == 2 && message[0] != (byte)RoomMessage.Ping)
                random.NextBytes(message.AsSpan(random.Next(1, message.Length)));

            using var socket = await ConnectAsync(joins: round < 18);
            await socket.SendAsync(message, WebSocketMessageType.Binary, true, default);
            await SendUntilClosedAsync(socket, [255], isWhole: true);
            await _anna.ReceiveUntilAsync(() => _anna.Rooms.Room!.Members.Count == 2);
        }
        await AssertOthersGoOnAsync();
    }

    [Theory]
    [InlineData(RoomMessage.Call, true)]
    [InlineData(RoomMessage.Call, false)]
    [InlineData(RoomMessage.FindFriends, true)]
    public async Task AnEndlessMessageEndsItsConnection(RoomMessage kind, bool isInRoom)
    {
        using var socket = await ConnectAsync(isInRoom);
        var piece = new byte[1 << 20];
        piece[0] = (byte)kind;

        await SendUntilClosedAsync(socket, piece, isWhole: false);

        await AssertOthersGoOnAsync();
    }

    [Fact]
    public async Task AMemberWhoStopsReadingIsDroppedAndDelaysNobody()
    {
        using var socket = await ConnectAsync(joins: true);
        var megabyte = new byte[1 << 20];

        for (var sent = 1; !_anna.Events.Contains("3 left"); sent++)
        {
            Assert.InRange(sent, 1, 200);
            _anna.Rooms.Call("map", CallTarget.Others, megabyte);
            _bob.Rooms.Call("map", CallTarget.Others, megabyte);
            _anna.ScriptTime = _bob.ScriptTime = sent / 4.0;
            await OnlinePlayer.ExchangeAsync(_anna, _bob);
            Assert.Single(_bob.Calls);
            _bob.Calls.Clear();
        }
        await AssertOthersGoOnAsync();
    }

    [Fact]
    public async Task OneMembersFloodDoesNotDisconnectASlowReader()
    {
        using var socket = await ConnectAsync(joins: true);
        var slow = _anna.Rooms.Room!.Members[^1];

        for (var sent = 0; sent < 12; sent++)
            _anna.Rooms.Call("flood", slow, new byte[4 << 20]);
        await OnlinePlayer.ExchangeAsync(_anna, _bob);
        _bob.Rooms.Call("last word", slow);

        using var limit = new CancellationTokenSource(_patience);
        var piece = new byte[64 << 10];
        for (var count = 0; piece.AsSpan(0, count).IndexOf("last word"u8) < 0;)
            count = (await socket.ReceiveAsync(piece, limit.Token)).Count;
    }

    [Theory]
    [InlineData("POST /accounts/login HTTP/1.1\r\nHost: a\r\nContent-Length: 4\r\n\r\nnull", "400")]
    [InlineData("POST /accounts/login HTTP/1.1\r\nHost: a\r\nContent-Length: 18\r\n\r\n{\"sessionId\":null}", "400")]
    [InlineData("POST /accounts/login HTTP/1.1\r\nHost: a\r\nContent-Length: 9999999999\r\n\r\n{", "400")]
    [InlineData("POST /accounts/find HTTP/1.1\r\nHost: a\r\nAuthorization: Bearer !.!\r\nContent-Length: 2\r\n\r\n\"\"", "401")]
    [InlineData("GET /accounts/reset?token=%00%27 HTTP/1.1\r\nHost: a\r\n\r\n", "410")]
    [InlineData("PUT /objects/quorvanel/a HTTP/1.1\r\nHost: a\r\nAuthorization: AWS4\r\nContent-Length: 0\r\n\r\n", "403")]
    [InlineData("GET /rooms/eu HTTP/1.1\r\nHost: a\r\n\r\n", "401")]
    [InlineData("\u0001\u0002 \u0003\r\n\r\n", "400")]
    public async Task BadRequestsGetAnError(string request, string status)
    {
        using var client = new TcpClient();
        await client.ConnectAsync(_server.Address.Host, _server.Address.Port);
        await using var tls = new SslStream(client.GetStream(), false, (_, _, _, _) => true);
        await tls.AuthenticateAsClientAsync("a");

        await tls.WriteAsync(Encoding.ASCII.GetBytes(request));

        Assert.StartsWith($"HTTP/1.1 {status} ", await new StreamReader(tls).ReadLineAsync().WaitAsync(_patience));
    }

    /// <summary>Opens a connection for the attacker from which nobody reads.</summary>
    private async Task<ClientWebSocket> ConnectAsync(bool joins)
    {
        await _attacker.Accounts.ClaimPlayerAsync(OnlinePlayer.NewId()).Succeeds();
        var socket = await _attacker.OpenSocketAsync();
        if (!joins)
            return socket;
        var join = RoomWire.Write(RoomMessage.JoinRoom, new RoomJoin(_room, ""));
        await socket.SendAsync(join, WebSocketMessageType.Binary, true, default);
        await _anna.ReceiveUntilAsync(() => _anna.Rooms.Room!.Members.Count == 3);
        return socket;
    }

    private static async Task SendUntilClosedAsync(ClientWebSocket socket, byte[] piece, bool isWhole)
    {
        using var limit = new CancellationTokenSource(_patience);
        await Assert.ThrowsAsync<WebSocketException>(async () =>
        {
            while (true)
            {
                await socket.SendAsync(piece, WebSocketMessageType.Binary, isWhole, limit.Token);
                await Task.Delay(1, limit.Token);
            }
        });
    }

    private async Task AssertOthersGoOnAsync()
    {
        _anna.Rooms.Call("still here", CallTarget.Others);
        await OnlinePlayer.ExchangeAsync(_anna, _bob);
        Assert.Equal("still here", _bob.Calls[^1].Name);
        Assert.True(_anna.Rooms.Room!.Listing.IsOpen);
        await _anna.ReceiveUntilAsync(() => _server.RoomMemory == 0);
    }
}
