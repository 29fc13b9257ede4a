namespace Quorvanel;

/// <content>Friends who are met in a room.</content>
public static partial class SocialManager
{
    public static bool IsFriendByPlayerId(string? id) => Data.friends.Exists(friend => friend.id == id);

    public static SocialFriend? GetFriend(string? id) => Data.friends.Find(friend => friend.id == id);

    /// <summary>Asks the region which friends are there. <see cref="NetworkLobby"/> hears the answer.</summary>
    public static void SearchFriendsOnServer()
    {
        if (Data.friends.Count > 0)
            Backend.Rooms.FindFriends(Data.friends.Select(friend => friend.id));
    }

    public static void CleanFriendsOnlineStatus()
    {
        foreach (var friend in Data.friends)
        {
            friend.is_online = false;
            friend.room_id = null;
        }
    }

    /// <summary>Notes that a friend was met, and what he is called now. Nothing happens for a stranger.</summary>
    public static void UpdateFriend(RemotePlayer player)
    {
        if (GetFriend(player.identify) is not { } friend)
            return;
        friend.name = player.nickName;
        friend.updated_time = DateTime.Now;
        SocialDataUpdated = true;
    }
}
