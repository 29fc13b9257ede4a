using MessagePack;

namespace Quorvanel;

/// <summary>The friends file of early versions, "Friends/friends.dat". It is only read, never written.</summary>
[MessagePackObject]
public sealed class FriendDatas
{
    [Key(0)] public List<FriendData>? friends;
}

/// <summary>A friend in the friends file of early versions.</summary>
[MessagePackObject]
public sealed class FriendData
{
    [Key(0)] public DateTime createdTime;
    [Key(1)] public DateTime updatedTime;
    [Key(2)] public string? identify;
    [Key(3)] public string? nickName;
    [Key(4)] public bool isVip;
}
