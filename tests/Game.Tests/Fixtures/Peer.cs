using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

/// <summary>A member who only does what the test says.</summary>
internal sealed class Peer : HeadlessMember
{
    public Peer(Uri server) : base(server)
    {
        Friends = new FriendsClient(_link);
        Rooms.CallReceived += Calls.Add;
        Rooms.Connect(Region, NetworksManager.NETWORK_VERSION);
        Receive();
    }

    public FriendsClient Friends { get; }

    public List<RemoteCall> Calls { get; } = [];

    public byte[] Profile => Records.EncodeLZ4(new NetworkMsgPlayerData { identify = Id, nickName = "Peer" });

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
        if (maps != null)
            UploadMaps(maps);
        return Rooms.Room!.Name;
    }

    public Peer Join(string room)
    {
        Rooms.JoinRoom(room);
        Receive();
        Assert.NotNull(Rooms.Room);
        return this;
    }

    public void Call(string name, params object?[] arguments) => Rooms.Call(name, CallTarget.Others, arguments);

    /// <summary>Sends one of several equal pieces of a crafting room's map; without numbers, the whole map.</summary>
    public void SendMap(RoomMapsDataCraft map, int piece = 0, int pieces = 1)
    {
        var bytes = Records.EncodeLZ4(map);
        var (start, end) = (bytes.Length * piece / pieces, bytes.Length * (piece + 1) / pieces);
        Call("OnMsgMapsDataResponse", Records.Encode(bytes[start..end]), start, bytes.Length);
    }

    public bool HasGot(string name) => Calls.Exists(call => call.Name == name);

    /// <summary>Returns the actions of a type in all states that were sent to this member directly.</summary>
    public List<T> ActionsReceived<T>() where T : NetworkMsgPlayerAction =>
    [
        .. Calls.Where(call => call.Name == "OnMsgUpdatePlayerNow")
            .SelectMany(call => Records.Decode<NetworkMsgPlayerRegularData>(call.BytesAt(0)).actions).OfType<T>(),
    ];

    /// <summary>Responds to a handshake as the master does.</summary>
    public void Welcome(
        GameStatus status = GameStatus.Idle, byte[]? parameters = null, Dictionary<string, PlayerCondition?>? conditions = null)
    {
        var round = new NetworkMsgResponseData { status = status, start_game_parameters = parameters, conditions = conditions };
        Call("OnMsgPlayerReadyResponse", Records.EncodeLZ4(round));
        Call("OnMsgPlayerReadyToo", Profile);
    }
}
