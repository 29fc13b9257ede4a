namespace Quorvanel;

/// <content>The list of friends.</content>
public static partial class SocialManager
{
    /// <summary>Raised when a friend was added or removed.</summary>
    public static event Action? FriendsChanged;

    public static bool HasFriends => Data.friends.Count > 0;

    public static SocialFriend? GetFriend(string? id) => Data.friends.Find(friend => friend.id == id);

    public static bool IsFriendByPlayerId(string? id) => GetFriend(id) != null;

    /// <summary>
    /// Returns the friends: those in a room first, then those online, then by the last contact with the player.
    /// </summary>
    public static SocialFriend[]? GetFriends() => !HasFriends ? null :
    [
        .. Data.friends
            .OrderBy(friend => !string.IsNullOrEmpty(friend.room_id) ? 0 : friend.is_online ? 1 : 2)
            .ThenByDescending(friend => friend.updated_time),
    ];

    /// <summary>Adds a player in the same room to the friends.</summary>
    public static void AddFriend(RemotePlayer player)
    {
        if (!VEPath.IsPlainName(player.identify))
            return;
        Befriend(new SocialFriend { id = player.identify });
        UpdateFriend(player);
    }

    /// <summary>
    /// Updates a friend's data and the time of the last contact after a meeting in a room. Does nothing for other players.
    /// </summary>
    public static void UpdateFriend(RemotePlayer player)
    {
        if (GetFriend(player.identify) is not { } friend)
            return;
        friend.name = CleanText(player.nickName) ?? friend.name;
        friend.vip = player.isVip;
        friend.updated_time = Now;
        if (!string.IsNullOrEmpty(player.AccountId))
            friend.account_id = player.AccountId;
        if (!string.IsNullOrEmpty(player.QrvId))
            friend.qrv_id = player.QrvId;
        if (player.avatar is { } avatar)
        {
            friend.avatar = avatar;
            WriteAvatar(friend.id, avatar);
        }
        SaveSocialDataLater();
    }

    /// <summary>Updates the time of the last contact with a friend, by which the list is sorted when it is next shown.</summary>
    public static void Touch(SocialFriend friend)
    {
        friend.updated_time = Now;
        SocialDataUpdated = true;
    }

    public static void MarkRead(SocialFriend friend)
    {
        friend.has_unread_messages = false;
        SaveSocialData(forced: true);
    }

    /// <summary>Removes a friend. The chat is kept, and is shown again if the two players become friends once more.</summary>
    public static void RemoveFriend(SocialFriend friend)
    {
        Data.friends.RemoveAll(entry => entry.id == friend.id);
        // Otherwise the player could not ask again.
        Data.friend_requests.RemoveAll(request => request.local_request && request.id == friend.id);
        SaveSocialData(forced: true);
        PlayerFile.TryDelete(GetAvatarPath(friend.id));
        FriendsChanged?.Invoke();
    }

    /// <summary>Adds a friend at the end of the list, unless the player is a friend already.</summary>
    private static void Befriend(SocialFriend friend)
    {
        if (Data.asked_again.Remove(friend.id))
        {
            SocialDataUpdated = true;
            SendWaitingMail();
        }
        // Each of the two may have asked the other.
        var pending = Data.friend_requests.FindAll(
            request => request.id == friend.id && request.status == SocialFriendRequest.Pending);
        pending.ForEach(request => request.status = SocialFriendRequest.Accepted);
        SocialDataUpdated |= pending.Count > 0;
        if (IsFriendByPlayerId(friend.id))
            return;
        friend.updated_time = Now;
        Data.friends.Add(friend);
        SocialDataUpdated = true;
        FriendsChanged?.Invoke();
    }

    private static void Befriend(SocialFriendRequest request) => Befriend(new SocialFriend
    {
        id = request.id,
        account_id = request.account_id,
        qrv_id = request.qrv_id,
        name = request.name,
        vip = request.vip,
        avatar = request.avatar,
    });
}
