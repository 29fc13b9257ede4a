namespace Quorvanel.Services;

/// <summary>The room that the client is in, as of the messages that have been dispatched so far.</summary>
public sealed class JoinedRoom
{
    private readonly SortedList<int, RoomMember> _members = [];
    private RoomListing _listing;
    private int _masterNumber;

    internal JoinedRoom(RoomEntry entry)
    {
        _listing = entry.Room;
        _masterNumber = entry.MasterNumber;
        foreach (var member in entry.Members)
            Add(member);
        Self = _members[entry.ActorNumber];
    }

    public string Name => _listing.Name;

    /// <summary>The room in the form of the lobby's list, but with all its properties.</summary>
    public RoomListing Listing => _listing with { PlayerCount = _members.Count };

    /// <summary>The members in the order in which they joined.</summary>
    public IList<RoomMember> Members => _members.Values;

    public RoomMember Self { get; }

    /// <summary>The room's master: its creator, or after the creator has left, the member who joined first.</summary>
    public RoomMember Master => _members[_masterNumber];

    public bool IsMaster => Self.ActorNumber == _masterNumber;

    public RoomMember? Find(int actorNumber) => _members.GetValueOrDefault(actorNumber);

    /// <summary>
    /// Returns the member who joined first, other than the given one: the master, or for the master the successor.
    /// </summary>
    public RoomMember? SeniorOf(RoomMember member) => Members.FirstOrDefault(other => other.ActorNumber != member.ActorNumber);

    internal void Add(RoomMember member) => _members[member.ActorNumber] = member;

    internal void Apply(RoomFlags flags) => _listing = _listing with { IsOpen = flags.IsOpen };

    internal void Apply(RoomDeparture departure)
    {
        _members.Remove(departure.ActorNumber);
        _masterNumber = departure.MasterNumber;
    }
}
