using MessagePack;

namespace Quorvanel;

/// <summary>One of the player's friends.</summary>
[MessagePackObject]
public sealed class SocialFriend
{
    /// <summary>The friend's player id, which is also used for file names and the mailbox.</summary>
    [Key(0)] public string id = null!;

    [Key(1)] public string? account_id;

    /// <summary>The public number by which players find each other.</summary>
    [Key(2)] public string? qrv_id;

    [Key(3)] public string? name;
    [Key(4)] public bool vip;
    [Key(5)] public bool has_unread_messages;

    /// <summary>The time of the last contact with the player, by which the list of friends is sorted.</summary>
    [Key(6)] public DateTime updated_time;

    [IgnoreMember] public Texture? avatar;
    [IgnoreMember] public bool is_online;
    [IgnoreMember] public string? room_id;
}
