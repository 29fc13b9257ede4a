using MessagePack;

namespace Quorvanel;

/// <summary>Sent when a player has started a gesture or a dance.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerPlayEmotion : NetworkMsgPlayerAction
{
    [Key(1)] public int id;
    [Key(2)] public bool looped;
}

/// <summary>Sent when a player has stopped a gesture or a dance.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerStopEmotion : NetworkMsgPlayerAction;

/// <summary>Sent when a player has shown an emoji.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerPlayEmoji : NetworkMsgPlayerAction
{
    [Key(1)] public string? id;
}

/// <summary>Sent when the creator of the room has removed a player.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerKickPlayer : NetworkMsgPlayerAction
{
    [Key(1)] public string? be_kicked_player;
}

/// <summary>Sent when a player has asked another one for friendship.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerFriendRequest : NetworkMsgPlayerAction
{
    [Key(1)] public string? request_friend_id;
}

/// <summary>Sent when a player has accepted a friend request.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerFriendResponse : NetworkMsgPlayerAction
{
    [Key(1)] public string? friend_id;
}
