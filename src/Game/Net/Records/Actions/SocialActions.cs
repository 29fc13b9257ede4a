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

/// <summary>The creator of the room sent a player away.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerKickPlayer : NetworkMsgPlayerAction
{
    [Key(1)] public string? be_kicked_player;
}

/// <summary>A player asked another to be his friend.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerFriendRequest : NetworkMsgPlayerAction
{
    [Key(1)] public string? request_friend_id;
}

/// <summary>A player agreed to be somebody's friend.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerFriendResponse : NetworkMsgPlayerAction
{
    [Key(1)] public string? friend_id;
}
