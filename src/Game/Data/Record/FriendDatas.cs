using MessagePack;

namespace Quorvanel;

/// <summary>The friends file of the older save form, "Friends/friends.dat". It is only ever read.</summary>
[MessagePackObject]
public sealed class FriendDatas
{
    [Key(0)] public List<FriendData>? friends;

    [IgnoreMember] public string?[]? FriendsIds => friends?.Select(friend => friend.identify).ToArray();

    /// <summary>Those in a room first, then those who are online.</summary>
    [IgnoreMember]
    public List<FriendData> SortedFriends =>
        [.. (friends ?? []).OrderByDescending(friend => friend.IsInroom).ThenByDescending(friend => friend.IsOnline)];

    public FriendData? FindFriend(string id) => friends?.Find(friend => friend.identify == id);
}

/// <summary>A friend in the older save form.</summary>
[MessagePackObject]
public sealed class FriendData
{
    [Key(0)] public DateTime createdTime;
    [Key(1)] public DateTime updatedTime;
    [Key(2)] public string? identify;
    [Key(3)] public string? nickName;
    [Key(4)] public bool isVip;

    [IgnoreMember] public Texture? icon;
    [IgnoreMember] public string? lastRegion;
    [IgnoreMember] public string? lastRoom;

    [IgnoreMember] public bool IsOnline => !string.IsNullOrEmpty(lastRegion);
    [IgnoreMember] public bool IsInroom => IsOnline && !string.IsNullOrEmpty(lastRoom);
}
