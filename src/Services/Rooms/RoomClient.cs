using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;

namespace Quorvanel.Services;

public enum RoomClientState { Disconnected, Connecting, InLobby, Joining, InRoom, Leaving }

/// <summary>
/// A player's connection to a region. Outside of a room, the player is in the region's lobby. Only one thread may use this
/// class. Received messages wait until that thread calls <see cref="Dispatch"/>, which changes the state and raises the
/// events.
/// </summary>
public sealed class RoomClient(ServerLink link)
{
    /// <summary>The name of the protocol that transports the messages.</summary>
    public const string Protocol = "WebSocket";

    // The maximum size of all waiting messages. Without it, a game that stays paused would run out of memory.
    private const long MaxWaitingBytes = 256 << 20;

    private Inbox? _inbox;
    private RoomSocket? _socket;
    private DisconnectCause? _endedBecause;

    /// <summary>
    /// Raised after connecting, and again after leaving a room. <see cref="RoomListUpdated"/> follows with all rooms.
    /// </summary>
    public event Action? EnteredLobby;

    /// <summary>Raised with all visible rooms at first, and then with those that have changed.</summary>
    public event Action<IReadOnlyList<RoomListing>>? RoomListUpdated;

    public event Action<IReadOnlyList<FriendState>>? FriendListUpdated;

    /// <summary>Raised when a room was created or joined. It is now <see cref="Room"/>.</summary>
    public event Action? RoomJoined;

    /// <summary>Raised with the reason when creating or joining a room was refused. The client is still in the lobby.</summary>
    public event Action<string>? RoomRefused;

    /// <summary>
    /// Raised when the client has left its room, also because the connection was lost. Then <see cref="Disconnected"/>
    /// follows.
    /// </summary>
    public event Action? RoomLeft;

    public event Action<RoomMember>? MemberJoined;

    /// <summary>
    /// Raised when another member has left. If that was the master, the room already has a new one, and <see
    /// cref="MasterChanged"/> follows.
    /// </summary>
    public event Action<RoomMember>? MemberLeft;

    /// <summary>Raised with the new master, after the last one has left or fallen silent.</summary>
    public event Action<RoomMember>? MasterChanged;
    public event Action<RemoteCall>? CallReceived;

    /// <summary>Raised when the connection has ended or could not be made.</summary>
    public event Action<DisconnectCause>? Disconnected;

    public RoomClientState State { get; private set; }

    public bool IsConnected => State is not (RoomClientState.Disconnected or RoomClientState.Connecting);

    /// <summary>The code of the region that was last connected to.</summary>
    public string? Region { get; private set; }

    public JoinedRoom? Room { get; private set; }

    /// <summary>Pauses the dispatching of messages, which wait meanwhile. Connecting and disconnecting end the pause.</summary>
    public bool IsPaused { get; set; }

    /// <summary>The clock that all members share, in seconds since the server's start.</summary>
    public double ServerTime => _socket?.ServerTime ?? 0;

    /// <summary>The round-trip time to the server in milliseconds.</summary>
    public int Ping => (int)Math.Round(1000 * _socket?.RoundTrip ?? 0);

    /// <summary>Connects as the player whom the account has claimed. An old connection ends without an event.</summary>
    /// <param name="region">The code of the region, one of <see cref="RegionList.Codes"/>.</param>
    /// <param name="version">The version of the game. Only players with the same version see each other's rooms.</param>
    public void Connect(string region, string version)
    {
        End(null);
        Room = null;
        Region = region;
        State = RoomClientState.Connecting;
        _inbox = new Inbox();
        _socket = new RoomSocket(link, region, version, _inbox.Add);
    }

    /// <summary>Disconnects after everything sent before has gone out.</summary>
    public void Disconnect()
    {
        if (_socket != null)
            End(DisconnectCause.DisconnectByClientLogic);
    }

    /// <summary>
    /// Aborts a connection whose response is overdue. This raises <see cref="Disconnected"/> with a timeout as its cause.
    /// </summary>
    public void Abandon() => _socket?.Abort(DisconnectCause.ServerTimeout);

    /// <summary>Returns the round-trip time in milliseconds to each region that responds. This needs no connection.</summary>
    public async Task<Dictionary<string, int>> PingRegionsAsync()
    {
        var regions = link.Regions;
        var servers = regions.Values.Distinct().ToDictionary(server => server, server => link.Track(PingAsync(server)));
        var pings = new Dictionary<string, int>();
        foreach (var (code, server) in regions)
        {
            if (await servers[server].ConfigureAwait(false) is { } ping)
                pings[code] = ping;
        }
        return pings;
    }

    /// <summary>Creates a room. Outside of the lobby, this and the two ways to join return false and raise no event.</summary>
    public bool CreateRoom(RoomCreation room) => AskToEnter(RoomWire.Write(RoomMessage.CreateRoom, room));

    public bool JoinRoom(string name, string password = "") =>
        AskToEnter(RoomWire.Write(RoomMessage.JoinRoom, new RoomJoin(name, password)));

    /// <summary>Joins any visible, open room without a password that has a free place and all these properties.</summary>
    public bool JoinRandomRoom(Dictionary<string, string> properties) =>
        AskToEnter(RoomWire.Write(RoomMessage.JoinRandomRoom, properties));

    /// <summary>Opens or closes the room and shows or hides it in the lobby. Only the master may do this.</summary>
    public void SetRoomFlags(bool isOpen, bool isVisible) =>
        _socket?.Send(RoomWire.Write(RoomMessage.SetRoomFlags, new RoomFlags(isOpen, isVisible)));

    /// <summary>Leaves the room and returns to the lobby. Calls that are still on their way are dropped.</summary>
    public void LeaveRoom()
    {
        if (State != RoomClientState.InRoom)
            return;
        State = RoomClientState.Leaving;
        _socket?.Send([(byte)RoomMessage.LeaveRoom]);
    }

    /// <summary>Asks for the state of the first <see cref="RoomWire.MaxFriends"/> of these players.</summary>
    public void FindFriends(IEnumerable<string> userIds)
    {
        string[] ids = [.. userIds.Where(AccountRules.IsId).Take(RoomWire.MaxFriends)];
        _socket?.Send(RoomWire.Write(RoomMessage.FindFriends, ids));
    }

    /// <summary>Calls several members or the master. A call to the caller itself is handled at once, unless it is ordered.</summary>
    /// <returns>False outside of a room, and for a call of more than <see cref="RoomWire.MaxMessageBytes"/> bytes.</returns>
    public bool Call(string name, CallTarget target, params object?[] arguments) => target switch
    {
        CallTarget.All => Send(name, CallTarget.Others, 0, arguments) && CallSelf(name, target, arguments),
        CallTarget.Master when Room is { IsMaster: true } => CallSelf(name, target, arguments),
        CallTarget.Others or CallTarget.Master or CallTarget.Ordered => Send(name, target, 0, arguments),
        _ => throw new ArgumentException("To call one member, pass the member and not a target.", nameof(target)),
    };

    /// <summary>Calls one member. If that member has left, the call is lost.</summary>
    public bool Call(string name, RoomMember member, params object?[] arguments) =>
        member == Room?.Self
            ? CallSelf(name, CallTarget.Member, arguments)
            : Send(name, CallTarget.Member, member.ActorNumber, arguments);

    /// <inheritdoc cref="RoomSocket.Synchronize"/>
    public void Synchronize(double scriptTime) => _socket?.Synchronize(scriptTime);

    /// <summary>
    /// Handles the received messages in order, until the client is paused. If a handler throws, the other messages wait.
    /// </summary>
    public void Dispatch()
    {
        var socket = _socket;
        var hadEnded = socket?.Ended.IsCompleted ?? false;
        if (_inbox?.Bytes > MaxWaitingBytes)
            socket?.Abort(DisconnectCause.ConnectionLost);

        // Messages that arrive during this loop wait for the next call, so that a flood of them can't stall the frame.
        for (var left = _inbox?.Count ?? 0; left > 0 && !IsPaused && _socket == socket; left--)
            Handle(_inbox!.Take());

        if (hadEnded && !IsPaused && _socket == socket)
            End(socket!.Ended.Result);
        if (_endedBecause is { } cause)
            ReportEnd(cause);
    }

    private void End(DisconnectCause? cause)
    {
        _socket?.Close();
        _socket = null;
        _inbox = null;
        _endedBecause = cause;
        State = RoomClientState.Disconnected;
        IsPaused = false;
    }

    private void ReportEnd(DisconnectCause cause)
    {
        if (Room != null)
        {
            Room = null;
            RoomLeft?.Invoke();
        }
        _endedBecause = null;
        Disconnected?.Invoke(cause);
    }

    private bool AskToEnter(byte[] message)
    {
        if (State != RoomClientState.InLobby)
            return false;
        State = RoomClientState.Joining;
        _socket!.Send(message);
        return true;
    }

    private bool Send(string name, CallTarget target, int actorNumber, object?[] arguments)
    {
        if (State != RoomClientState.InRoom)
            return false;
        var message = RemoteCall.Write(name, target, actorNumber, arguments);
        if (message.Length > RoomWire.MaxMessageBytes)
            return false;
        _socket!.Send(message);
        return true;
    }

    private bool CallSelf(string name, CallTarget target, object?[] arguments)
    {
        if (State != RoomClientState.InRoom)
            return false;
        CallReceived?.Invoke(new RemoteCall(name, arguments, Room!.Self, Room.IsMaster, target, ServerTime));
        return true;
    }

    private void Handle(byte[] message)
    {
        switch ((RoomMessage)message[0])
        {
            case RoomMessage.Call:
                HandleCall(message);
                break;
            case RoomMessage.Left:
                Room = null;
                RoomLeft?.Invoke();
                break;
            case RoomMessage.EnteredLobby:
                Handle<RoomListing[]>(message, EnterLobby);
                break;
            case RoomMessage.RoomsChanged:
                Handle<RoomListing[]>(message, rooms => RoomListUpdated?.Invoke(rooms));
                break;
            case RoomMessage.Friends:
                Handle<FriendState[]>(message, friends => FriendListUpdated?.Invoke(friends));
                break;
            case RoomMessage.Joined:
                Handle<RoomEntry>(message, EnterRoom);
                break;
            case RoomMessage.Refused:
                Handle<string>(message, Refuse);
                break;
            case RoomMessage.RoomFlagsChanged:
                Handle<RoomFlags>(message, flags => Room?.Apply(flags));
                break;
            case RoomMessage.MemberJoined:
                Handle<RoomMember>(message, AddMember);
                break;
            case RoomMessage.MemberLeft:
                Handle<RoomMember>(message, RemoveMember);
                break;
            case RoomMessage.MasterReplaced when Room is { } room:
                room.ReplaceMaster();
                MasterChanged?.Invoke(room.Master);
                break;
        }
    }

    private void Handle<T>(byte[] message, Action<T> handler)
    {
        T body;
        try
        {
            body = RoomWire.Read<T>(message);
        }
        catch (JsonException)
        {
            End(DisconnectCause.ConnectionLost);
            return;
        }
        handler(body);
    }

    private void HandleCall(byte[] message)
    {
        if (State == RoomClientState.InRoom
            && Room!.Find(RoomWire.ReadCallHeader(message).ActorNumber) is { } sender
            && RemoteCall.Read(message, sender, sender == Room.Master) is { } call)
        {
            CallReceived?.Invoke(call);
        }
    }

    private void EnterLobby(RoomListing[] rooms)
    {
        State = RoomClientState.InLobby;
        EnteredLobby?.Invoke();
        RoomListUpdated?.Invoke(rooms);
    }

    private void EnterRoom(RoomEntry entry)
    {
        Room = new JoinedRoom(entry);
        State = RoomClientState.InRoom;
        RoomJoined?.Invoke();
    }

    private void Refuse(string reason)
    {
        State = RoomClientState.InLobby;
        RoomRefused?.Invoke(reason);
    }

    private void AddMember(RoomMember member)
    {
        Room?.Add(member);
        MemberJoined?.Invoke(member);
    }

    private void RemoveMember(RoomMember member)
    {
        if (Room is not { } room)
            return;
        var wasMaster = member == room.Master;
        room.Remove(member);
        MemberLeft?.Invoke(member);
        if (wasMaster)
            MasterChanged?.Invoke(room.Master);
    }

    /// <summary>
    /// Measures the round-trip time in milliseconds as the fastest of three requests, since the first also has to connect.
    /// </summary>
    private async Task<int?> PingAsync(Uri server)
    {
        if (link.Http is not { } http)
            return null;
        using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(5));
        var best = TimeSpan.MaxValue;
        try
        {
            for (var attempt = 0; attempt < 3; attempt++)
            {
                var start = Stopwatch.GetTimestamp();
                await http.GetByteArrayAsync(new Uri(server, RegionList.Path), limit.Token).ConfigureAwait(false);
                best = TimeSpan.FromTicks(Math.Min(best.Ticks, Stopwatch.GetElapsedTime(start).Ticks));
            }
            return (int)Math.Ceiling(best.TotalMilliseconds);
        }
        catch (Exception problem) when (ServerLink.IsNetworkFailure(problem))
        {
            return null;
        }
    }

    /// <summary>A queue between the thread that receives messages and the one that dispatches them.</summary>
    private sealed class Inbox
    {
        private readonly ConcurrentQueue<byte[]> _messages = [];
        private long _bytes;

        public int Count => _messages.Count;
        public long Bytes => Interlocked.Read(ref _bytes);

        public void Add(byte[] message)
        {
            Interlocked.Add(ref _bytes, message.Length);
            _messages.Enqueue(message);
        }

        public byte[] Take()
        {
            _messages.TryDequeue(out var message);
            Interlocked.Add(ref _bytes, -message!.Length);
            return message;
        }
    }
}
