using MessagePack;

namespace Quorvanel;

/// <summary>The friends file of the older save form, "Friends/friends.dat". It is only ever read.</summary>
[MessagePackObject]
public sealed class FriendDatas
{
    [Key(0)] public List<FriendData>? friends;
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
}
