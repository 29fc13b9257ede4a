namespace Quorvanel;

/// <content>Tells which friends are online, and in which rooms.</content>
public static partial class SocialManager
{
    private static readonly TimeSpan _maxPresenceAge = TimeSpan.FromHours(3);

    private static Presence? _presence;
    private static GameTask? _presenceTask;

    /// <summary>Raised when the region's server has reported which friends are online.</summary>
    public static event Action? FriendsFound;

    /// <summary>Reports the room that the player has entered to the server, where friends can see it.</summary>
    public static void OnPlayerEnteringGame(NetworkRoomData room) =>
        SetPresence(Backend.Rooms.Region ?? "", room.id, room.name, room.game);

    public static void OnPlayerLeavingGame() => SetPresence("", "", "", "");

    /// <summary>Asks the server where a friend is.</summary>
    /// <param name="player_id">The friend's player id.</param>
    /// <param name="onResult">The callback that receives whether the request has succeeded, and the friend's status; null for a
    /// player who has never been in a room.</param>
    public static void GetFriendOnlineStatus(string player_id, Action<bool, SocialFriendStatus?> onResult)
    {
        StartTask(DoAsk());

        IEnumerator<Wait> DoAsk()
        {
            var asking = Backend.Friends.GetPresenceAsync(player_id);
            yield return Wait.For(asking);
            if (asking.Result.Value is { } report)
                onResult(true, ReadStatus(player_id, report));
            else
                onResult(asking.Result.Error?.Code == ServiceErrorCode.NotFound, null);
        }
    }

    /// <summary>Asks the region's server which friends are online. It reports on the first 512 friends only.</summary>
    public static void SearchFriendsOnServer()
    {
        if (HasFriends && Backend.Rooms.State == RoomClientState.InLobby)
            Backend.Rooms.FindFriends(Data.friends.Select(friend => friend.id));
    }

    public static void OnFriendsFound(IEnumerable<FriendState> states)
    {
        foreach (var state in states)
        {
            if (GetFriend(state.Identify) is not { } friend)
                continue;
            friend.is_online = state.IsOnline;
            friend.room_id = state.Room;
        }
        FriendsFound?.Invoke();
    }

    public static void CleanFriendsOnlineStatus()
    {
        foreach (var friend in Data.friends)
        {
            friend.is_online = false;
            friend.room_id = null;
        }
    }

    /// <summary>
    /// Compares the version of a friend's game with this one: only players with the same version can enter the same rooms.
    /// </summary>
    public static void HandleFriendNetworkVersion(SocialFriendStatus status, string? friend_version)
    {
        var order = CompareVersions(friend_version, NetworksManager.NETWORK_VERSION);
        status.is_now_version = order == 0;
        status.is_new_version = order > 0;
        status.is_old_version = order < 0;
    }

    /// <summary>Compares two versions. Text that is no valid version counts as older.</summary>
    private static int CompareVersions(string? version, string own)
    {
        if (version == own)
            return 0;
        return Version.TryParse(version, out var other) && Version.TryParse(own, out var mine) ? other.CompareTo(mine) : -1;
    }

    private static SocialFriendStatus ReadStatus(string player_id, PresenceReport report)
    {
        if (GetFriend(player_id) is { } friend)
        {
            var (account_id, qrv_id) = (report.AccountId, report.QrvId ?? friend.qrv_id);
            SocialDataUpdated |= (friend.account_id, friend.qrv_id) != (account_id, qrv_id);
            (friend.account_id, friend.qrv_id) = (account_id, qrv_id);
        }
        var status = new SocialFriendStatus { last_time = report.Time };
        HandleFriendNetworkVersion(status, report.Presence.Version);
        if (Now - report.Time > _maxPresenceAge)
            return status;
        status.region = report.Presence.Region;
        status.room_id = report.Presence.RoomId;
        status.room_name = CleanText(report.Presence.RoomName);
        status.game = report.Presence.Game;
        return status;
    }

    private static void SetPresence(string region, string room_id, string room_name, string game)
    {
        _presence = new Presence(region, NetworksManager.NETWORK_VERSION, room_id, room_name, game);
        if (_presenceTask is not { IsRunning: true })
            _presenceTask = VEPersistent.instance.StartTask(DoSendPresence());
    }

    /// <summary>
    /// Sends the player's presence. Only one request runs at a time, so that an earlier one can't overwrite a later one.
    /// </summary>
    private static IEnumerator<Wait> DoSendPresence()
    {
        while (_presence is { } current)
        {
            _presence = null;
            yield return Wait.For(Backend.Friends.SetPresenceAsync(current));
        }
    }
}
