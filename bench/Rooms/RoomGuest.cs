using Quorvanel.Game.Tests;
using Quorvanel.Services;

namespace Quorvanel.Bench;

/// <summary>A member who completes the handshake, and sends what a benchmark wants.</summary>
internal abstract class RoomGuest : HeadlessMember
{
    protected readonly int _number;

    private readonly byte[] _profile;

    protected RoomGuest(Uri server, int number) : base(server)
    {
        _number = number;
        _profile = Records.EncodeLZ4(new NetworkMsgPlayerData { identify = Id, nickName = $"Member {number}" });
        Rooms.CallReceived += Welcome;
        Rooms.Connect(Region, NetworksManager.NETWORK_VERSION);
        WaitFor(RoomClientState.InLobby);
    }

    public void Join(string room)
    {
        Rooms.JoinRoom(room);
        WaitFor(RoomClientState.InRoom);
        Rooms.Call("OnMsgPlayerReady", CallTarget.Others, _profile);
    }

    public void Host(RoomCreation room, RoomMapsDataGame maps)
    {
        Rooms.CreateRoom(room);
        WaitFor(RoomClientState.InRoom);
        UploadMaps(Records.EncodeLZ4(maps));
        Rooms.SetRoomFlags(isOpen: true, isVisible: true);
    }

    public void Leave()
    {
        Rooms.LeaveRoom();
        WaitFor(RoomClientState.InLobby);
    }

    protected abstract NetworkMsgPlayerAppearanceData Dress();

    /// <summary>The response of this member as the master.</summary>
    protected virtual NetworkMsgResponseData DescribeRound() => new();

    private void Welcome(RemoteCall call)
    {
        if (call.Name != "OnMsgPlayerReady")
            return;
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
            Rooms.Dispatch();
            return Rooms.State == state;
        }
    }
}
