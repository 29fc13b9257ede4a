namespace Quorvanel;

/// <content>The list of friends.</content>
public static partial class SocialManager
{
    /// <summary>A friend has come or gone.</summary>
    public static event Action? FriendsChanged;

    public static bool HasFriends => Data.friends.Count > 0;

    public static SocialFriend? GetFriend(string? id) => Data.friends.Find(friend => friend.id == id);

    public static bool IsFriendByPlayerId(string? id) => GetFriend(id) != null;

    /// <summary>Those in a room first, then those who are online, then by when the player last had to do with them.</summary>
    public static SocialFriend[]? GetFriends() => !HasFriends ? null :
    [
        .. Data.friends
            .OrderBy(friend => !string.IsNullOrEmpty(friend.room_id) ? 0 : friend.is_online ? 1 : 2)
            .ThenByDescending(friend => friend.updated_time),
    ];

    /// <summary>Befriends somebody who is in the same room.</summary>
    public static void AddFriend(RemotePlayer player)
    {
        if (!VEPath.IsPlainName(player.identify))
            return;
        Befriend(new SocialFriend { id = player.identify });
        UpdateFriend(player);
    }

    /// <summary>Notes that a friend was met, and what is new about the friend. Nothing happens for a stranger.</summary>
    public static void UpdateFriend(RemotePlayer player)
    {
        if (GetFriend(player.identify) is not { } friend)
            return;
        friend.name = CleanText(player.nickName);
        friend.vip = player.isVip;
        friend.updated_time = Now;
        if (!string.IsNullOrEmpty(player.BackendId))
            friend.account_id = player.BackendId;
        if (!string.IsNullOrEmpty(player.QrvId))
            friend.qrv_id = player.QrvId;
        if (player.avatar is { } avatar)
        {
            friend.avatar = avatar;
            WriteAvatar(friend.id, avatar);
        }
        SaveSocialDataLater();
    }

    /// <summary>Notes that the player has to do with a friend, who stands further up from the next showing on.</summary>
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

    /// <summary>Forgets a friend but not the chat, which is there again if the two make friends once more.</summary>
    public static void RemoveFriend(SocialFriend friend)
    {
        Data.friends.RemoveAll(entry => entry.id == friend.id);
        SaveSocialData(forced: true);
        PlayerFile.TryDelete(GetAvatarPath(friend.id));
        FriendsChanged?.Invoke();
    }

    /// <summary>Adds a friend at the end of the list, unless the player is one already.</summary>
    private static void Befriend(SocialFriend friend)
    {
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
