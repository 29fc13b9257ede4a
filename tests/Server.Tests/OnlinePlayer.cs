using System.Diagnostics;
using System.Net.WebSockets;

namespace Quorvanel.Server.Tests;

/// <summary>
/// The server connections of one player's game: ids, a device key and the four clients. It records all events of its rooms.
/// </summary>
internal sealed class OnlinePlayer : IDisposable
{
    public const string Region = "eu";
    public const string Version = "7.8";

    public OnlinePlayer()
    {
        Accounts = new AccountsClient(Link);
        Table = new TableClient(Link);
        Friends = new FriendsClient(Link);
        Objects = new ObjectsClient(Link);
        Rooms = new RoomClient(Link);
        Rooms.RoomListUpdated += Listed.AddRange;
        Rooms.CallReceived += Calls.Add;
        Rooms.RoomRefused += reason => Events.Add(reason);
        Rooms.RoomLeft += () => Events.Add("left");
        Rooms.MemberJoined += member => Events.Add($"{member.ActorNumber} joined");
        Rooms.MemberLeft += member => Events.Add($"{member.ActorNumber} left");
        Rooms.MasterChanged += member => Events.Add($"{member.ActorNumber} is master");
        Rooms.Disconnected += cause => Events.Add($"{cause}");
    }

    public string SessionId { get; } = NewId();
    public string Identify { get; } = NewId();
    public string DeviceKey { get; } = AccountRules.NewSecret();
    public string BackupKey => $"players/{SessionId}/data.dat";
    public AccountInfo Account { get; private set; } = null!;

    public ServerLink Link { get; } = new();
    public AccountsClient Accounts { get; }
    public TableClient Table { get; }
    public FriendsClient Friends { get; }
    public ObjectsClient Objects { get; }
    public RoomClient Rooms { get; }

    public List<string> Events { get; } = [];
    public List<RemoteCall> Calls { get; } = [];
    public List<RoomListing> Listed { get; } = [];

    /// <summary>The versions of all objects that this player has tried to upload.</summary>
    public HashSet<string> SentVersions { get; } = [];

    /// <summary>The time that this player's script has reached.</summary>
    public double ScriptTime { get; set; }

    public static string NewId() => Guid.NewGuid().ToString();

    /// <summary>Lets the server forward all messages that these players have sent, and lets the players handle them.</summary>
    public static async Task ExchangeAsync(params OnlinePlayer[] players)
    {
        foreach (var player in players.Concat(players))
            await player.ReceiveAsync();
    }

    public async Task LogInAsync()
    {
        Account = (await Accounts.LoginWithDeviceAsync(SessionId, DeviceKey).Succeeds()).Account;
        await Accounts.ClaimPlayerAsync(Identify).Succeeds();
    }

    public async Task<OnlinePlayer> EnterLobbyAsync(string region = Region, string version = Version)
    {
        Rooms.Connect(region, version);
        await ReceiveAsync();
        Assert.Equal(RoomClientState.InLobby, Rooms.State);
        return this;
    }

    /// <summary>Opens a connection to the rooms whose messages the test writes and reads itself.</summary>
    public async Task<ClientWebSocket> OpenSocketAsync(HttpMessageInvoker? http = null)
    {
        var socket = new ClientWebSocket();
        socket.Options.SetRequestHeader("Authorization", $"Bearer {Link.Credentials!.Token}");
        await socket.ConnectAsync(new Uri($"wss://{Link.Address!.Authority}/rooms/{Region}?version={Version}"), http ?? Link.Http, default);
        return socket;
    }

    /// <summary>Creates an open and visible room, and returns its name.</summary>
    public async Task<string> OpenRoomAsync(
        byte maxPlayers = 8, Dictionary<string, string?>? properties = null, string? name = null)
    {
        properties ??= [];
        Rooms.CreateRoom(new RoomCreation(name ?? NewId(), maxPlayers, properties, [.. properties.Keys]));
        Rooms.SetRoomFlags(isOpen: true, isVisible: true);
        await ReceiveAsync();
        return Rooms.Room!.Name;
    }

    /// <summary>Joins a room. Returns the reason if that is refused; null if the player is in the room.</summary>
    public async Task<string?> JoinAsync(string room, string password = "")
    {
        Rooms.JoinRoom(room, password);
        await ReceiveAsync();
        return Rooms.Room == null ? Events[^1] : null;
    }

    /// <summary>
    /// Handles all messages that the server has for this player. Waiting for them blocks, so it happens on another thread.
    /// </summary>
    public async Task ReceiveAsync()
    {
        await Task.Factory.StartNew(
            () => Rooms.Synchronize(ScriptTime), default, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        Rooms.Dispatch();
    }

    /// <summary>
    /// Waits for events that happen a little after their cause, such as the leaving of a member whose connection was cut.
    /// </summary>
    public async Task ReceiveUntilAsync(Func<bool> condition)
    {
        for (var waited = Stopwatch.StartNew(); !condition(); await Task.Delay(5))
        {
            Assert.True(waited.Elapsed < TimeSpan.FromMinutes(2), $"It did not happen. Events: {string.Join(", ", Events)}");
            await ReceiveAsync();
        }
    }

    /// <summary>Uploads an object, which may replace those that this player has sent. Returns the error; null if it succeeded.</summary>
    public async Task<string?> PutAsync(ObjectBucket bucket, string key, byte[] bytes) =>
        (await UploadAsync(bucket, key, bytes)).Error?.Message;

    public Task<ObjectRequest> UploadAsync(ObjectBucket bucket, string key, byte[] bytes)
    {
        var request = Objects.Put(bucket, key, "application/octet-stream", bytes, RegionFor(bucket));
        request.Replaces = [.. SentVersions];
        SentVersions.Add(RequestSigner.Hash(bytes));
        return SendAsync(request);
    }

    public Task<ObjectRequest> GetAsync(ObjectBucket bucket, string key) =>
        SendAsync(Objects.Get(bucket, key, RegionFor(bucket)));

    public async Task<string?> DeleteAsync(ObjectBucket bucket, string key) =>
        (await SendAsync(Objects.Delete(bucket, key, RegionFor(bucket)))).Error?.Message;

    public void Dispose()
    {
        Rooms.Disconnect();
        Accounts.Dispose();
        Link.Dispose();
    }

    private static string? RegionFor(ObjectBucket bucket) => bucket == ObjectBucket.PlayerData ? null : Region;

    private static async Task<ObjectRequest> SendAsync(ObjectRequest request)
    {
        await request.Send();
        return request;
    }
}

internal static class ResultAssertions
{
    public static async Task<T> Succeeds<T>(this Task<ServiceResult<T>> call) where T : class
    {
        var response = await call;
        Assert.Null(response.Error);
        return response.Value!;
    }

    public static async Task FailsWith<T>(this Task<ServiceResult<T>> call, ServiceErrorCode code) where T : class =>
        Assert.Equal(code, (await call).Error?.Code);
}
