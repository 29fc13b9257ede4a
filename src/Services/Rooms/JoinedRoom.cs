namespace Quorvanel.Services;

/// <summary>The room that the client is in, as of the messages that have been dispatched so far.</summary>
public sealed class JoinedRoom
{
    private readonly List<RoomMember> _members;
    private readonly Dictionary<int, RoomMember> _byNumber;
    private RoomListing _listing;

    internal JoinedRoom(RoomEntry entry)
    {
        _listing = entry.Room;
        _members = [.. entry.Members];
        _byNumber = _members.ToDictionary(member => member.ActorNumber);
        Self = Find(entry.ActorNumber)!;
    }

    public string Name => _listing.Name;

    /// <summary>The room in the form of the lobby's list, but with all its properties.</summary>
    public RoomListing Listing => _listing with { PlayerCount = _members.Count };

    /// <summary>
    /// The members in the order in which they become master: that of their joining, except that a silent master goes to the end.
    /// </summary>
    public IReadOnlyList<RoomMember> Members => _members;

    public RoomMember Self { get; }

    public RoomMember Master => _members[0];

    public bool IsMaster => Self == Master;

    /// <summary>Returns the member with a number, also one who has left: its last calls may still be waiting.</summary>
    public RoomMember? Find(int actorNumber) => _byNumber.GetValueOrDefault(actorNumber);

    /// <summary>Returns the first in line other than the given member: the master, or for the master the successor.</summary>
    public RoomMember? SeniorOf(RoomMember member) => _members.Find(other => other != member);

    internal void Add(RoomMember member)
    {
        _members.Add(member);
        _byNumber.Add(member.ActorNumber, member);
    }

    internal void Remove(RoomMember member) => _members.Remove(member);

    internal void Apply(RoomFlags flags) => _listing = _listing with { IsOpen = flags.IsOpen };

    internal void ReplaceMaster()
    {
        _members.Add(Master);
        _members.RemoveAt(0);
    }
}
