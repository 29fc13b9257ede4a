/*
 * Acts as one more player in a room, with a connection and an account of its own but no game. The
 * constructor logs in and returns once the lobby is reached; then Join enters a room or Host opens
 * one, and Leave goes back to the lobby. Welcome answers the ready calls of newcomers, and derived
 * classes supply the looks and the round it sends. Calls and state changes are taken in by
 * Rooms.Dispatch, which WaitFor repeats while it waits.
 */
using Quorvanel.Services;

namespace Quorvanel.Bench;

/// <summary>A member of a room without a game behind it. It completes the handshake, and sends what a benchmark wants.</summary>
internal abstract class RoomGuest : IDisposable
{
    public const string Region = "eu";

    protected readonly int _number;

    private readonly ServerLink _link = new();
    private readonly AccountsClient _accounts;
    private readonly byte[] _profile;

    protected RoomGuest(Uri server, int number)
    {
        _number = number;
        _accounts = new AccountsClient(_link);
        // Encoded once and sent to everyone. Id is set already, since property initializers run
        // before this body.
        _profile = Records.EncodeLZ4(new NetworkMsgPlayerData { identify = Id, nickName = $"Member {number}" });
        LogIn(_link, _accounts, server, Id);
        Rooms = new RoomClient(_link);
        Rooms.CallReceived += Welcome;
        Rooms.Connect(Region, NetworksManager.NETWORK_VERSION);
        WaitFor(RoomClientState.InLobby);
    }

    public string Id { get; } = Guid.NewGuid().ToString();

    public RoomClient Rooms { get; }

    /// <summary>
    /// The order matters: the link must be open for the login, and the player is claimed for the
    /// account that has just logged in. The random custom id gives each call a new account.
    /// </summary>
    public static void LogIn(ServerLink link, AccountsClient accounts, Uri server, string playerId)
    {
        link.OpenAsync(server, null).Wait();
        accounts.LoginWithCustomIdAsync(Guid.NewGuid().ToString(), AccountRules.NewSecret()).Wait();
        if (accounts.ClaimPlayerAsync(playerId).Result.Error is { } error)
            throw new IOException(error.Message);
    }

    public void Join(string room)
    {
        Rooms.JoinRoom(room);
        WaitFor(RoomClientState.InRoom);
        // Others answer this call with OnMsgPlayerReadyToo, as Welcome does.
        Rooms.Call("OnMsgPlayerReady", CallTarget.Others, _profile);
    }

    public void Host(RoomCreation room, RoomMapsDataGame maps)
    {
        Rooms.CreateRoom(room);
        WaitFor(RoomClientState.InRoom);
        var key = $"{room.Name}/{RoomMapsDataGame.ObjectName}";
        new ObjectsClient(_link).Put(ObjectBucket.RoomsData(Region), key, VES3.MIME_BYTES, Records.EncodeLZ4(maps), Region)
            .Send().Wait();
        // The room is opened and shown last, so that nobody can join before the maps are stored.
        Rooms.SetRoomFlags(isOpen: true, isVisible: true);
    }

    public void Leave()
    {
        Rooms.LeaveRoom();
        WaitFor(RoomClientState.InLobby);
    }

    public void Dispose()
    {
        // The client uses the link, so it disconnects before the link is disposed of.
        Rooms.Disconnect();
        _accounts.Dispose();
        _link.Dispose();
    }

    protected abstract NetworkMsgPlayerAppearanceData Dress();

    /// <summary>The response of this member as the master.</summary>
    protected virtual NetworkMsgResponseData DescribeRound() => new();

    private void Welcome(RemoteCall call)
    {
        if (call.Name != "OnMsgPlayerReady")
            return;
        // Only the master describes the round, and does so before it introduces itself like any
        // other member.
        if (Rooms.Room!.IsMaster)
            Rooms.Call("OnMsgPlayerReadyResponse", call.Sender, Records.EncodeLZ4(DescribeRound()));
        Rooms.Call("OnMsgPlayerReadyToo", call.Sender, _profile, Records.EncodeLZ4(Dress()));
    }

    private void WaitFor(RoomClientState state)
    {
        if (!SpinWait.SpinUntil(HasReached, TimeSpan.FromSeconds(30)))
            throw new TimeoutException($"Member {_number} is not {state}.");

        bool HasReached()
        {
            // Dispatching is part of the condition: without it the state would not move on and the
            // wait would end in the exception.
            Rooms.Dispatch();
            return Rooms.State == state;
        }
    }
}
