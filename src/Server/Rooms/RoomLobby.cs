namespace Quorvanel.Server;

/// <summary>The players of one region and one version of the game, and their rooms. The hub's lock guards it.</summary>
internal sealed class RoomLobby(string region, string version, ByteBudget memory)
{
    private readonly HashSet<MemberConnection> _watchers = [];

    // A list, so that rooms whose announcement has to wait get their turn in order.
    private readonly List<HostedRoom> _changed = [];

    // The serialized list of all rooms, cached because many players may enter between two changes.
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

    /// <summary>Records that a visible room has changed or was hidden.</summary>
    public void NoteChange(HostedRoom room)
    {
        if (!_changed.Contains(room))
            _changed.Add(room);
        _listMessage = null;
    }

    /// <summary>
    /// Sends all changes since the last call in one message, except those of rooms whose address has announced too much.
    /// </summary>
    public void SendChanges(double now)
    {
        var due = _changed.Where(room => room.IsEmpty || room.Address.TryAnnounce(room.Size, now)).ToHashSet();
        if (due.Count == 0)
            return;
        _changed.RemoveAll(due.Contains);
        var changes = due.Select(room => room.Listing with { IsRemoved = room.IsEmpty || !room.IsVisible }).ToArray();
        using var message = new SharedBytes(memory, RoomWire.Write(RoomMessage.RoomsChanged, changes));
        foreach (var watcher in _watchers)
            watcher.Send(message);
    }
}
