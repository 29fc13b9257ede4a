using System.Runtime.CompilerServices;

namespace Quorvanel.Server;

/// <summary>A room on the server: its members, to whom it sends everything in the same order, and its objects.</summary>
internal sealed class HostedRoom(RoomCreation creation, int size, string creatorId, RoomAddress address, RoomHub hub)
{
    /// <summary>
    /// The maximum size of all calls from one address that some member has still to read. So strangers with several accounts can't
    /// send a member with a slow line more than can be read in time. As each player leaves as much to others, this is twice the size of
    /// the largest message and some ordinary ones.
    /// </summary>
    private const long MaxUnreadBytes = 2 * (RoomWire.MaxMessageBytes + (1 << 20));

    private readonly Lock _gate = new();

    /// <summary>
    /// The members in the order in which they joined; the first is the master. One who falls silent as master goes to the end.
    /// </summary>
    private readonly List<Seat> _seats = [];

    private readonly Dictionary<string, (SharedBytes Bytes, string? LeavesWith)> _objects = [];

    /// <summary>The budget of each address for unread calls. They still count after their senders have left.</summary>
    private readonly ConditionalWeakTable<RoomAddress, ByteBudget> _unread = [];

    private readonly Dictionary<string, string> _properties = PropertiesOf(creation, creation.Properties.Keys);
    private readonly Dictionary<string, string> _lobbyProperties = PropertiesOf(creation, creation.LobbyKeys);
    private int _lastActorNumber;
    private RoomFlags _flags = new(IsOpen: false, IsVisible: false);

    public string Name => creation.Name;
    public string CreatorId => creatorId;

    /// <summary>The address of the creator, whose share of the list the room takes.</summary>
    public RoomAddress Address => address;

    /// <summary>The size of the room's description. The list shows at most as much.</summary>
    public int Size => size;

    public bool IsVisible => _flags.IsVisible;
    public bool IsEmpty => _seats.Count == 0;

    public RoomListing Listing => new(Name, _flags.IsOpen, creation.MaxPlayers, _seats.Count, _lobbyProperties);

    private int Capacity => creation.MaxPlayers == 0 ? byte.MaxValue : creation.MaxPlayers;

    public bool Has(string playerId)
    {
        lock (_gate)
            return _seats.Exists(seat => seat.Member.Identify == playerId);
    }

    public bool Matches(Dictionary<string, string> wanted) =>
        wanted.All(property => _lobbyProperties.TryGetValue(property.Key, out var value) && value == property.Value);

    /// <summary>Returns the reason why a player can't join; null if nothing prevents it.</summary>
    public string? RefusalFor(string playerId, string password)
    {
        if (!_flags.IsOpen)
            return RoomRefusals.Closed;
        if (_seats.Count >= Capacity)
            return RoomRefusals.Full;
        if (!RoomPassword.Matches(_properties.GetValueOrDefault(RoomCreation.PasswordKey), password))
            return RoomRefusals.WrongPassword;
        return Has(playerId) ? RoomRefusals.AlreadyIn : null;
    }

    public void Add(MemberConnection connection)
    {
        lock (_gate)
        {
            var member = new RoomMember(++_lastActorNumber, connection.Identify);
            SendToAll(RoomWire.Write(RoomMessage.MemberJoined, member));
            connection.LastCall = hub.Now;
            connection.Unread = new(_unread.GetOrAdd(connection.Account.Address, _ => new(MaxUnreadBytes)));
            _seats.Add(new Seat(member, connection));
            RoomMember[] members = [.. _seats.Select(seat => seat.Member)];
            var entry = new RoomEntry(Listing with { Properties = _properties }, members, member.ActorNumber);
            connection.Send(RoomWire.Write(RoomMessage.Joined, entry));
        }
    }

    public void Remove(MemberConnection connection)
    {
        lock (_gate)
        {
            var seat = SeatOf(connection);
            _seats.Remove(seat);
            foreach (var (key, stored) in _objects)
            {
                if ((IsEmpty || stored.LeavesWith == connection.Identify) && _objects.Remove(key))
                    stored.Bytes.Replace();
            }
            if (!IsEmpty)
                SendToAll(RoomWire.Write(RoomMessage.MemberLeft, seat.Member));
        }
    }

    /// <summary>
    /// Opens, closes, shows or hides the room. Returns false if the caller is not the master, or nothing changes.
    /// </summary>
    public bool SetFlags(MemberConnection asker, RoomFlags flags)
    {
        lock (_gate)
        {
            if (_seats[0].Connection != asker || flags == _flags)
                return false;
            _flags = flags;
            SendToAll(RoomWire.Write(RoomMessage.RoomFlagsChanged, flags));
            return true;
        }
    }

    /// <summary>Writes the sender's number and the time into a call, and sends it to its targets.</summary>
    public void Relay(MemberConnection sender, SharedBytes call)
    {
        var header = call.Pieces[0];
        var (target, receiverNumber, _) = RoomWire.ReadCallHeader(header);
        call.SendFor(sender.Account);
        lock (_gate)
        {
            var seat = SeatOf(sender);
            var now = hub.Now;
            sender.LastCall = now;
            ReplaceSilentMaster(now);
            RoomWire.WriteCallHeader(header, new CallHeader(target, seat.Member.ActorNumber, now));
            foreach (var other in _seats)
            {
                var isReceiver = target switch
                {
                    CallTarget.Others => other != seat,
                    CallTarget.Master => other == _seats[0],
                    CallTarget.Member => other.Member.ActorNumber == receiverNumber,
                    _ => true,
                };
                if (isReceiver)
                    other.Connection.Relay(call);
            }
        }
    }

    /// <param name="key">The object's key.</param>
    /// <param name="bytes">The object's bytes. The room keeps them alive by <see cref="SharedBytes.Share"/>.</param>
    /// <param name="writer">The player who stores it.</param>
    /// <param name="leavesWithWriter">Whether it is removed when the writer leaves, and not only with the room.</param>
    /// <returns>False if the writer is not in the room, or not any more.</returns>
    public bool PutObject(string key, SharedBytes bytes, string writer, bool leavesWithWriter = false)
    {
        lock (_gate)
        {
            if (!Has(writer))
                return false;
            _objects.GetValueOrDefault(key).Bytes?.Replace();
            _objects[key] = (bytes.Share(), leavesWithWriter ? writer : null);
            return true;
        }
    }

    public OpenObject? OpenObject(string key)
    {
        lock (_gate)
            return _objects.GetValueOrDefault(key).Bytes?.Open();
    }

    private static Dictionary<string, string> PropertiesOf(RoomCreation creation, ICollection<string> keys) => creation.Properties
        .Where(property => property.Value != null && keys.Contains(property.Key))
        .ToDictionary(property => property.Key, property => property.Value!);

    private Seat SeatOf(MemberConnection connection)
    {
        foreach (var seat in _seats)
        {
            if (seat.Connection == connection)
                return seat;
        }
        throw new InvalidOperationException("The member is not in this room.");
    }

    /// <summary>
    /// Passes the master's role on while the master's game hangs or loads, but others play. All of them call several times a
    /// second.
    /// </summary>
    private void ReplaceSilentMaster(double now)
    {
        while (now - _seats[0].Connection.LastCall > RoomWire.TimeoutSeconds)
        {
            _seats.Add(_seats[0]);
            _seats.RemoveAt(0);
            SendToAll([(byte)RoomMessage.MasterReplaced]);
        }
    }

    private void SendToAll(byte[] message)
    {
        using var shared = new SharedBytes(address.Memory, message);
        foreach (var seat in _seats)
            seat.Connection.Send(shared);
    }

    private sealed class Seat(RoomMember member, MemberConnection connection)
    {
        public RoomMember Member => member;
        public MemberConnection Connection => connection;
    }
}
