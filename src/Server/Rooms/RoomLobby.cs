namespace Quorvanel.Server;

/// <summary>The players of one region and one version of the game, and their rooms. The hub's lock guards it.</summary>
internal sealed class RoomLobby(string region, string version, MemoryBudget memory)
{
    private readonly HashSet<MemberConnection> _watchers = [];
    private readonly HashSet<HostedRoom> _changed = [];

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
        _changed.Add(room);
        _listMessage = null;
    }

    /// <summary>Sends all changes since the last call in one message.</summary>
    public void SendChanges()
    {
        if (_changed.Count == 0)
            return;
        var changes = _changed.Select(room => room.Listing with { IsRemoved = room.IsEmpty || !room.IsVisible }).ToArray();
        _changed.Clear();
        using var message = new SharedBytes(memory, RoomWire.Write(RoomMessage.RoomsChanged, changes));
        foreach (var watcher in _watchers)
            watcher.Send(message);
    }
}
