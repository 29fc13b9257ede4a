using System.Diagnostics;
using System.Net;

namespace Quorvanel.Server;

/// <summary>A connected player, and the lobby or room that the player is in. Only the hub changes that.</summary>
internal sealed class RoomVisitor(MemberConnection connection, RoomLobby lobby)
{
    public MemberConnection Connection => connection;
    public RoomLobby Lobby => lobby;
    public HostedRoom? Room { get; set; }

    public void NoteChange(HostedRoom room) => lobby.NoteChange(room, connection.Account.Address);
}

/// <summary>
/// Holds the players and rooms of all regions of this server, and their clock. One lock guards entering and leaving; calls
/// within a room only need that room's lock.
/// </summary>
internal sealed class RoomHub : IDisposable
{
    private const double TickSeconds = 0.25;
    private const int MaxRoomBytes = 4 << 10;

    /// <summary>The maximum size of all rooms' descriptions, which players get when they enter a lobby.</summary>
    private const int MaxListBytes = 1 << 20;

    private readonly Lock _gate = new();
    private readonly Dictionary<(string Region, string Version), RoomLobby> _lobbies = [];
    private readonly Dictionary<string, HostedRoom> _rooms = [];
    private readonly Dictionary<string, List<RoomVisitor>> _players = [];
    private readonly Dictionary<string, RoomAddress> _addresses = [];
    private readonly ByteBudget _descriptions = new(MaxListBytes);
    private readonly long _start = Stopwatch.GetTimestamp();
    private readonly ILogger _log;
    private readonly Timer? _timer;
    private double _scriptTime;
    private double _nextScriptedTick;

    /// <param name="memory">The memory budget of all messages and objects.</param>
    /// <param name="followsScript">
    /// Whether pings with the time of the games' scripts advance the clock, and not real time.
    /// </param>
    /// <param name="log">The log in which rooms are recorded.</param>
    public RoomHub(ByteBudget memory, bool followsScript, ILogger log)
    {
        Memory = memory;
        FollowsScript = followsScript;
        _log = log;
        if (!followsScript)
            _timer = new Timer(_ => Tick(), null, TimeSpan.Zero, TimeSpan.FromSeconds(TickSeconds));
    }

    /// <summary>Raised when a room was created. Like <see cref="Ticked"/>, it is raised outside of the lock.</summary>
    public event Action<HostedRoom>? RoomCreated;

    public event Action<double>? Ticked;

    public ByteBudget Memory { get; }
    public bool FollowsScript { get; }

    /// <summary>The shared clock: seconds since the server's start.</summary>
    public double Now => FollowsScript ? Volatile.Read(ref _scriptTime) : Stopwatch.GetElapsedTime(_start).TotalSeconds;

    public void FollowScript(double time)
    {
        lock (_gate)
        {
            _scriptTime = Math.Max(_scriptTime, time);
            if (_scriptTime < _nextScriptedTick)
                return;
            _nextScriptedTick = _scriptTime + TickSeconds;
        }
        Tick();
    }

    public RoomAccount AccountOf(Ticket player, IPAddress from)
    {
        var network = AttemptLimits.NetworkOf(from);
        lock (_gate)
        {
            if (!_addresses.TryGetValue(network, out var address))
                _addresses.Add(network, address = new RoomAddress(Memory, _descriptions));
            return address.AccountOf(player.AccountId, Now);
        }
    }

    /// <summary>Adds a player to the region's lobby.</summary>
    public RoomVisitor Connect(MemberConnection connection, string region, string version)
    {
        lock (_gate)
        {
            if (!_players.TryGetValue(connection.Identify, out var visits))
                _players.Add(connection.Identify, visits = []);
            if (!_lobbies.TryGetValue((region, version), out var lobby))
                _lobbies.Add((region, version), lobby = new RoomLobby(region, version, Memory));
            visits.Add(new RoomVisitor(connection, lobby));
            connection.Send(RoomWire.Write(RoomMessage.Welcome, new RoomWelcome(Now, FollowsScript)));
            lobby.Enter(connection);
            return visits[^1];
        }
    }

    public void Disconnect(RoomVisitor visitor)
    {
        lock (_gate)
        {
            RemoveFromRoom(visitor);
            visitor.Lobby.Leave(visitor.Connection);
            if (visitor.Lobby.IsEmpty)
                _lobbies.Remove(visitor.Lobby.Key);
            var visits = _players[visitor.Connection.Identify];
            visits.Remove(visitor);
            if (visits.Count == 0)
                _players.Remove(visitor.Connection.Identify);
        }
    }

    /// <summary>Creates a room. Like the two ways to join, this returns the reason if it is refused, otherwise null.</summary>
    public string? CreateRoom(RoomVisitor creator, RoomCreation creation)
    {
        var playerId = creator.Connection.Identify;
        if (!AccountRules.IsId(creation.Name))
            return "A room's name must be a GUID.";
        if ((creation.Properties.GetValueOrDefault(RoomCreation.CreatorKey) ?? playerId) != playerId)
            return "You are not the room's creator.";
        var address = creator.Connection.Account.Address;
        var size = ServiceJson.Write(creation).Length;
        if (size > MaxRoomBytes)
            return "The room's description is too long.";
        var room = new HostedRoom(creation, size, playerId, address, this);
        lock (_gate)
        {
            if (_rooms.ContainsKey(room.Name))
                return "There is a room of this name already.";
            // Its end is paid for as well, since that is always announced at once.
            if (address.Descriptions.IsSpent || !address.TryAnnounce(2 * room.Size, Now))
                return "The server has no place for another room.";
            address.Descriptions.Add(room.Size);
            _rooms.Add(room.Name, room);
            creator.Lobby.Rooms.Add(room);
            Enter(creator, room);
        }
        _log.LogInformation(
            "Account {Account} made room {Room} in {Region}.", creator.Connection.AccountId, room.Name, creator.Lobby.Key.Region);
        RoomCreated?.Invoke(room);
        return null;
    }

    public string? JoinRoom(RoomVisitor visitor, RoomJoin join)
    {
        lock (_gate)
        {
            if (!_rooms.TryGetValue(join.Name, out var room) || !visitor.Lobby.Rooms.Contains(room))
                return RoomRefusals.NoSuchRoom;
            if (room.RefusalFor(visitor.Connection.Identify, join.Password) is { } refusal)
                return refusal;
            Enter(visitor, room);
            return null;
        }
    }

    public string? JoinRandomRoom(RoomVisitor visitor, Dictionary<string, string> wanted)
    {
        lock (_gate)
        {
            var rooms = visitor.Lobby.Rooms
                .Where(room => room.IsVisible && room.Matches(wanted) && room.RefusalFor(visitor.Connection.Identify, "") == null)
                .ToList();
            if (rooms.Count == 0)
                return RoomRefusals.NoMatch;
            Enter(visitor, rooms[Random.Shared.Next(rooms.Count)]);
            return null;
        }
    }

    public void SetRoomFlags(RoomVisitor visitor, RoomFlags flags)
    {
        lock (_gate)
        {
            var wasVisible = visitor.Room?.IsVisible ?? false;
            if (visitor.Room is { } room && room.SetFlags(visitor.Connection, flags) && (wasVisible || room.IsVisible))
                visitor.NoteChange(room);
        }
    }

    public void LeaveRoom(RoomVisitor visitor)
    {
        lock (_gate)
        {
            if (!RemoveFromRoom(visitor))
                return;
            visitor.Connection.Send([(byte)RoomMessage.Left]);
            visitor.Lobby.Enter(visitor.Connection);
        }
    }

    public FriendState[] FindFriends(RoomVisitor asker, string[] playerIds)
    {
        lock (_gate)
            return [.. playerIds.Select(StateOf)];

        FriendState StateOf(string id)
        {
            var visit = _players.GetValueOrDefault(id)?.FindLast(candidate => candidate.Lobby == asker.Lobby);
            return new FriendState(id, visit != null, visit?.Room?.Name ?? "");
        }
    }

    public HostedRoom? FindRoom(string name)
    {
        lock (_gate)
            return _rooms.GetValueOrDefault(name);
    }

    /// <summary>
    /// Returns the rooms that a player is in: usually one or none, but more until a lost connection has timed out.
    /// </summary>
    public List<HostedRoom> RoomsOf(string playerId)
    {
        lock (_gate)
            return [.. (_players.GetValueOrDefault(playerId) ?? []).Select(visit => visit.Room).OfType<HostedRoom>()];
    }

    public void Dispose() => _timer?.Dispose();

    private static void Enter(RoomVisitor visitor, HostedRoom room)
    {
        visitor.Lobby.Leave(visitor.Connection);
        visitor.Room = room;
        room.Add(visitor.Connection);
        if (room.IsVisible)
            visitor.NoteChange(room);
    }

    private bool RemoveFromRoom(RoomVisitor visitor)
    {
        if (visitor.Room is not { } room)
            return false;
        visitor.Room = null;
        room.Remove(visitor.Connection);
        if (room.IsVisible)
            visitor.NoteChange(room);
        if (room.IsEmpty)
        {
            _rooms.Remove(room.Name);
            room.Address.Descriptions.Add(-room.Size);
            visitor.Lobby.Rooms.Remove(room);
            _log.LogInformation("Room {Room} has ended; {Rooms} are left.", room.Name, _rooms.Count);
        }
        return true;
    }

    private void Tick()
    {
        var now = Now;
        lock (_gate)
        {
            foreach (var lobby in _lobbies.Values)
                lobby.SendChanges(now);
            foreach (var visits in _players.Values)
            {
                foreach (var visit in visits)
                {
                    visit.Connection.Watch(now);
                    visit.Connection.Account.LastUsed = now;
                }
            }
            foreach (var (network, address) in _addresses)
            {
                address.ForgetIdleAccounts(now);
                if (!address.IsUsed)
                    _addresses.Remove(network);
            }
        }
        Ticked?.Invoke(now);
    }
}
