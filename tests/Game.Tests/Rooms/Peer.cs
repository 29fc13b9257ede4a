/*
 * Connects a scripted member to the server through a link of its own, with an account and clients
 * for rooms and friends. The constructor logs in first and then connects Rooms. From then on
 * incoming calls collect in Calls, where tests look for them with HasGot, while Call and Welcome
 * send. Nothing is answered automatically.
 */
using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

/// <summary>Another member of the room without a real game. It only does what the test says.</summary>
internal sealed class Peer : IDisposable
{
    private readonly ServerLink _link = new();
    private readonly AccountsClient _accounts;

    public Peer(Uri server)
    {
        _accounts = new AccountsClient(_link);
        LogIn(_link, _accounts, server, Id);
        Rooms = new RoomClient(_link);
        Friends = new FriendsClient(_link);
        // Subscribed before connecting, so that no call is missed.
        Rooms.CallReceived += Calls.Add;
        Rooms.Connect(OnlineGame.Region, NetworksManager.NETWORK_VERSION);
        Receive();
    }

    public string Id { get; } = Guid.NewGuid().ToString();

    public RoomClient Rooms { get; }

    public FriendsClient Friends { get; }

    public List<RemoteCall> Calls { get; } = [];

    public byte[] Profile => Records.EncodeLZ4(new NetworkMsgPlayerData { identify = Id, nickName = "Peer" });

    /// <summary>
    /// Blocks until the account exists and owns the player id; the steps build on one another.
    /// Task.Run keeps the awaits off the caller's synchronization context, which Wait would
    /// otherwise block.
    /// </summary>
    public static void LogIn(ServerLink link, AccountsClient accounts, Uri server, string playerId) => Task.Run(async () =>
    {
        Assert.Null((await link.OpenAsync(server, null)).Error);
        Assert.Null((await accounts.LoginWithCustomIdAsync(Guid.NewGuid().ToString(), AccountRules.NewSecret())).Error);
        Assert.Null((await accounts.ClaimPlayerAsync(playerId)).Error);
    }).Wait();

    /// <summary>
    /// Host and Join call this after their requests, before they read Rooms.Room.
    /// </summary>
    public void Receive()
    {
        Rooms.Synchronize(Time.Real);
        Rooms.Dispatch();
    }

    /// <summary>Creates a room for role play or for crafting, and uploads these bytes as its maps.</summary>
    public string Host(bool isCrafting, byte[]? maps = null)
    {
        Rooms.CreateRoom(OnlineGame.DescribeRoom(Id, isCrafting));
        Rooms.SetRoomFlags(isOpen: true, isVisible: true);
        Receive();
        var name = Rooms.Room!.Name;
        if (maps != null)
        {
            var bucket = ObjectBucket.RoomsData(OnlineGame.Region);
            var key = $"{name}/{RoomMapsDataGame.ObjectName}";
            // Waits for the upload, so the maps are in place before anybody learns the room's
            // name.
            new ObjectsClient(_link).Put(bucket, key, VES3.MIME_BYTES, maps, OnlineGame.Region).Send().Wait();
        }
        return name;
    }

    public Peer Join(string room)
    {
        Rooms.JoinRoom(room);
        Receive();
        Assert.NotNull(Rooms.Room);
        return this;
    }

    public void Call(string name, params object?[] arguments) => Rooms.Call(name, CallTarget.Others, arguments);

    /// <summary>
    /// Looks at everything since the peer was created or its Calls were last cleared.
    /// </summary>
    public bool HasGot(string name) => Calls.Exists(call => call.Name == name);

    /// <summary>Responds to a handshake as the master does.</summary>
    public void Welcome(GameStatus status = GameStatus.Idle, byte[]? parameters = null)
    {
        var round = new NetworkMsgResponseData { status = status, start_game_parameters = parameters };
        Call("OnMsgPlayerReadyResponse", Records.EncodeLZ4(round));
        Call("OnMsgPlayerReadyToo", Profile);
    }

    /// <summary>
    /// The link goes last, because the clients use it.
    /// </summary>
    public void Dispose()
    {
        Rooms.Disconnect();
        _accounts.Dispose();
        _link.Dispose();
    }
}
