namespace Quorvanel;

/// <content>Friends who are met in a room.</content>
public static partial class SocialManager
{
    public static bool IsFriendByPlayerId(string? id) => Data.friends.Exists(friend => friend.id == id);

    /// <summary>Notes that a friend was met, and what he is called now. Nothing happens for a stranger.</summary>
    public static void UpdateFriend(RemotePlayer player)
    {
        if (Data.friends.Find(friend => friend.id == player.identify) is not { } friend)
            return;
        friend.name = player.nickName;
        friend.updated_time = DateTime.Now;
        SocialDataUpdated = true;
    }
}
