using MessagePack;

namespace Quorvanel;

/// <summary>A sent or received friend request. Ids, name and avatar are those of the other player.</summary>
[MessagePackObject]
public sealed class SocialFriendRequest
{
    public const int Pending = 0, Declined = 1, Accepted = 2;

    /// <summary>Whether the local player has sent the request.</summary>
    [Key(0)] public bool local_request;

    /// <summary>The status: <see cref="Pending"/>, <see cref="Declined"/> or <see cref="Accepted"/>.</summary>
    [Key(1)] public int status;

    [Key(2)] public DateTime time;
    [Key(3)] public string id = null!;
    [Key(4)] public string? account_id;
    [Key(5)] public string? qrv_id;
    [Key(6)] public string? name;
    [Key(7)] public bool vip;
    [Key(8)] public string? message;

    [IgnoreMember] public Texture? avatar;
}
