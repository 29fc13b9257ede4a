namespace Quorvanel.Server;

/// <summary>The players of one region and one version of the game, and their rooms. The hub's lock guards it.</summary>
internal sealed class RoomLobby(string region, string version, ByteBudget memory)
{
    private readonly HashSet<MemberConnection> _watchers = [];

    // The changed rooms with the address that pays for the announcement. Those that have to wait get their turn in order.
    private readonly OrderedDictionary<HostedRoom, RoomAddress> _changed = [];

    // The serialized list of all rooms. A room's further changes may be missing, but the next announcement has them.
    private byte[]? _listMessage;

    public (string Region, string Version) Key => (region, version);

    public HashSet<HostedRoom> Rooms { get; } = [];

    public bool IsEmpty => _watchers.Count == 0 && Rooms.Count == 0;

    /// <summary>Sends the whole list to a player, and from now on its changes.</summary>
    public void Enter(MemberConnection connection)
    {
        _watchers.Add(connection);
        _listMessage ??= RoomWire.Write(
            RoomMessage.EnteredLobby, Rooms.Where(room => room.IsVisible).Select(room => room.Listing).ToArray());
        connection.Send(_listMessage);
    }

    public void Leave(MemberConnection connection) => _watchers.Remove(connection);

    /// <summary>
    /// Records that a player at some address has changed or hidden a visible room. If there are several such players, the address that
    /// has announced least pays, so that none can delay what others announce.
    /// </summary>
    public void NoteChange(HostedRoom room, RoomAddress from)
    {
        // Only the first change since the last announcement, so that nobody makes the server write the long list all the time.
        if (!_changed.TryGetValue(room, out var payer))
            _listMessage = null;
        if (payer == null || from.ListPaidAt < payer.ListPaidAt)
            _changed[room] = from;
    }

    /// <summary>
    /// Sends all changes since the last call in one message, except those from addresses that have announced too much.
    /// </summary>
    public void SendChanges(double now)
    {
        var due = new List<HostedRoom>();
        foreach (var (room, from) in _changed)
        {
            if (room.IsEmpty || from.TryAnnounce(room.Size, now))
                due.Add(room);
        }
        if (due.Count == 0)
            return;
        due.ForEach(room => _changed.Remove(room));
        _listMessage = null;
        var changes = due.Select(room => room.Listing with { IsRemoved = room.IsEmpty || !room.IsVisible }).ToArray();
        using var message = new SharedBytes(memory, RoomWire.Write(RoomMessage.RoomsChanged, changes));
        foreach (var watcher in _watchers)
            watcher.Send(message);
    }
}
