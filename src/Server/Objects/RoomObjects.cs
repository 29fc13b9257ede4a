/*
 * Keeps room icons, maps and voice messages in memory, inside the HostedRoom they belong to.
 * Uploads are read into SharedBytes charged to the caller's account, and handed to the room, which
 * takes its own share. An icon may arrive before its room exists; it then waits in _earlyIcons
 * until the hub's RoomCreated event moves it into the room or its Ticked event finds it too old.
 * The lock on _earlyIcons guards that dictionary and the handover between the two places.
 */
namespace Quorvanel.Server;

/// <summary>Stores the rooms' icons, maps and voice messages. They are kept in memory and freed with the room.</summary>
internal sealed class RoomObjects : IObjectKeeper
{
    private const int MaxIconBytes = 256 << 10;
    private const int MaxVoiceBytes = 2 << 20;
    private const int MaxMapBytes = 32 << 20;
    private const double EarlyIconSeconds = 120;

    private readonly RoomHub _hub;

    /// <summary>The icons that were uploaded before their room was created, by the room's name.</summary>
    private readonly Dictionary<string, EarlyIcon> _earlyIcons = [];

    public RoomObjects(RoomHub hub)
    {
        _hub = hub;
        hub.RoomCreated += MoveIconInto;
        hub.Ticked += DropOldIcons;
    }

    private enum Kind { Icon, Map, Voice }

    public bool Keeps(string bucket) => bucket == ObjectBucket.RoomsIcons.Name || ObjectBucket.IsRoomsData(bucket);

    public async Task PutAsync(Ticket caller, string bucket, string key, ObjectUpload upload)
    {
        var player = caller.Identify ?? throw ObjectRefusedException.Denied();
        var (kind, id) = Classify(bucket, key);
        if (kind == Kind.Icon)
        {
            // Disposing this ends only the share of this method; the room or the waiting list
            // holds another.
            using var icon = await ReadAsync(caller, upload, MaxIconBytes);
            PutIcon(id, player, icon);
            return;
        }

        // A map is accepted only from the creator of the room, while in it. A voice message must
        // bear the speaker's own id and goes to the last of the speaker's rooms. Anything else
        // gives null and is refused before the body is read.
        var room = kind switch
        {
            Kind.Map => _hub.RoomsOf(player).Find(room => room.Name == id && room.CreatorId == player),
            Kind.Voice when id == player => _hub.RoomsOf(player).LastOrDefault(),
            _ => null,
        };
        if (room == null)
            throw ObjectRefusedException.Denied();
        using var bytes = await ReadAsync(caller, upload, kind == Kind.Map ? MaxMapBytes : MaxVoiceBytes);
        // The player may have left while the body arrived, so the room checks membership again.
        if (!room.PutObject(key, bytes, player, leavesWithWriter: kind == Kind.Voice))
            throw ObjectRefusedException.Denied();
    }

    public Task<OpenObject> GetAsync(Ticket caller, string bucket, string key)
    {
        var (kind, id) = Classify(bucket, key);
        var ownRooms = _hub.RoomsOf(caller.Identify ?? "");
        // Icons can be read from outside a room. Maps and voice messages are looked up only in the
        // caller's rooms, and without a fitting one the answer is a denial, not a missing object.
        var found = kind switch
        {
            Kind.Icon => OpenIcon(id),
            Kind.Map => (ownRooms.Find(room => room.Name == id) ?? throw ObjectRefusedException.Denied()).OpenObject(key),
            _ => (ownRooms.Find(room => room.Has(id)) ?? throw ObjectRefusedException.Denied()).OpenObject(key),
        };
        return Task.FromResult(found ?? throw ObjectRefusedException.Missing());
    }

    /// <summary>
    /// Clients can't delete these objects; they go with the room, or voice messages with their
    /// speaker.
    /// </summary>
    public Task DeleteAsync(Ticket caller, string bucket, string key) => throw ObjectRefusedException.Denied();

    private static string IconKey(string roomName) => $"rooms/{roomName}/icon.jpg";

    /// <summary>Returns the kind of an object, and the id of its room or of the player who speaks.</summary>
    private static (Kind Kind, string Id) Classify(string bucket, string key)
    {
        var isIcons = bucket == ObjectBucket.RoomsIcons.Name;
        // With ID as a valid id, "ID/server.dat" is the map of room ID, and "voice/ID.dat" is
        // speech of player ID, as the pattern cuts off the last four characters. The id itself is
        // checked after the switch.
        var (kind, id) = key.Split('/') switch
        {
            ["rooms", var room, "icon.jpg"] when isIcons => (Kind.Icon, room),
            [var room, "server.dat"] when !isIcons => (Kind.Map, room),
            ["voice", [.. var player, '.', 'd', 'a', 't']] when !isIcons => (Kind.Voice, player),
            _ => throw ObjectRefusedException.Denied(),
        };
        return AccountRules.IsId(id) ? (kind, id) : throw ObjectRefusedException.Denied();
    }

    private async Task<SharedBytes> ReadAsync(Ticket caller, ObjectUpload upload, int largest)
    {
        var memory = _hub.AccountOf(caller, upload.From).Memory;
        // An empty object takes some memory, too.
        if (memory.IsSpent)
            throw ObjectRefusedException.Busy();
        // If reading fails, this only share ends and the bytes are released. On success, Share
        // creates a second one, which the caller must dispose.
        using var bytes = new SharedBytes(memory);
        await upload.ReadAsync(largest, piece => bytes.TryAppend(piece.Span) ? default : throw ObjectRefusedException.Busy());
        return bytes.Share();
    }

    private void PutIcon(string roomName, string writer, SharedBytes icon)
    {
        // Looking for the room and adding to the list must be one step. If the room is created in
        // between, MoveIconInto waits for the lock and then finds the icon.
        lock (_earlyIcons)
        {
            if (_hub.FindRoom(roomName) is { } room)
            {
                if (room.CreatorId != writer || !room.PutObject(IconKey(roomName), icon, writer))
                    throw ObjectRefusedException.Denied();
                return;
            }
            // The first upload holds the name; a second is refused, even from the same writer.
            if (_earlyIcons.ContainsKey(roomName))
                throw ObjectRefusedException.Denied();
            _earlyIcons.Add(roomName, new EarlyIcon(writer, icon.Share(), _hub.Now));
        }
    }

    private OpenObject? OpenIcon(string roomName)
    {
        lock (_earlyIcons)
        {
            // Under the lock, an icon can't be disposed between being found and opened, or be
            // missed while it moves into its room.
            return _earlyIcons.GetValueOrDefault(roomName)?.Bytes.Open()
                ?? _hub.FindRoom(roomName)?.OpenObject(IconKey(roomName));
        }
    }

    private void MoveIconInto(HostedRoom room)
    {
        lock (_earlyIcons)
        {
            if (!_earlyIcons.Remove(room.Name, out var early))
                return;
            // Anyone could have uploaded an icon under this name, so only the creator's is taken
            // over. The list's own share ends in either case.
            if (early.Writer == room.CreatorId)
                room.PutObject(IconKey(room.Name), early.Bytes, early.Writer);
            early.Bytes.Dispose();
        }
    }

    private void DropOldIcons(double now)
    {
        lock (_earlyIcons)
        {
            foreach (var (roomName, early) in _earlyIcons)
            {
                // Removing entries during the enumeration is allowed for a Dictionary in current
                // .NET. An icon of exactly 120 seconds still stays.
                if (now - early.Since > EarlyIconSeconds && _earlyIcons.Remove(roomName))
                    early.Bytes.Dispose();
            }
        }
    }

    /// <summary>
    /// Whoever removes an entry from the dictionary must dispose its Bytes.
    /// </summary>
    private sealed record EarlyIcon(string Writer, SharedBytes Bytes, double Since);
}
