using MessagePack;

namespace Quorvanel;

/// <summary>A player began a gesture or a dance.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerPlayEmotion : NetworkMsgPlayerAction
{
    [Key(1)] public int id;
    [Key(2)] public bool looped;
    [Key(3)] public bool with_weapon;
}

/// <summary>A player ended his gesture or dance.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerStopEmotion : NetworkMsgPlayerAction;

/// <summary>A player shows a sign above his head.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerPlayEmoji : NetworkMsgPlayerAction
{
    [Key(1)] public string? id;
}

/// <summary>A player agreed to be somebody's friend.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerFriendResponse : NetworkMsgPlayerAction
{
    [Key(1)] public string? friend_id;
}

/// <summary>A player said something.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerChat : NetworkMsgPlayerAction
{
    /// <summary>0 for one colour, 1 for a rainbow, 2 for a gradient.</summary>
    [Key(1)] public byte color_type;

    /// <summary>Six hex digits; for a gradient twice, with a comma between.</summary>
    [Key(2)] public string? colors;

    [Key(3)] public string? message;
}
