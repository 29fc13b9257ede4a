namespace Quorvanel;

/// <summary>
/// The player's friends, requests and chats, and the files in which they are stored. Screens subscribe to its events.
/// </summary>
public static partial class SocialManager
{
    internal const string UploadedProfileName = "profile_uploaded.dat";

    private static readonly DateTime _minTime = new(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private static readonly Dictionary<string, SocialFriendMessages> _messages = [];

    /// <summary>The running tasks. They are stopped when the data is unloaded.</summary>
    private static readonly List<GameTask> _tasks = [];

    private static SocialData _social_data = new();

    /// <summary>The last uploaded public profile; null if there has never been one.</summary>
    private static SocialProfileUploaded? _social_profile_uploaded;

    /// <summary>
    /// The file that the data was read from, which is the only one it is saved to; null while no data is loaded.
    /// </summary>
    private static string? _dataPath;

    /// <summary>Friends and requests; empty while no player is logged in.</summary>
    public static SocialData Data => _social_data;

    /// <summary>Whether the data has changed since it was last saved.</summary>
    public static bool SocialDataUpdated { get; set; }

    public static string PATH_SOCIAL_DATA => Path.Combine(SocialFolder, "data.dat");

    public static string PATH_SOCIAL_PROFILE_UPLOADED => Path.Combine(SocialFolder, UploadedProfileName);

    private static string SocialFolder => Path.Combine(VEPlayerData.SessionPath, "social");

    private static string MessagesFolder => Path.Combine(SocialFolder, "messages");

    private static string AvatarsFolder => Path.Combine(VEPlayerData.SessionPath, "friends_icons");

    /// <summary>The server's time, because times of messages are compared with those that the server has set.</summary>
    private static DateTime Now => Backend.Link.Now.UtcDateTime;

    /// <summary>Returns the path of a player's avatar.</summary>
    /// <exception cref="ArgumentException">The id can't be the name of a file.</exception>
    public static string GetAvatarPath(string id) => VEPath.CombineName(AvatarsFolder, id) + ".png";

    /// <summary>Returns the path of the chat with a friend.</summary>
    /// <exception cref="ArgumentException">The id can't be the name of a file.</exception>
    public static string GetFriendMessagesPath(string id) => VEPath.CombineName(MessagesFolder, id) + ".dat";

    /// <summary>Loads friends and requests with their avatars. Chats are loaded when they are opened.</summary>
    public static void LoadSocialData()
    {
        ForgetSocialData();
        PlayerFile.TryCreateFolder(AvatarsFolder);
        PlayerFile.TryCreateFolder(MessagesFolder);
        _social_profile_uploaded = RecordFile.Read<SocialProfileUploaded>(PATH_SOCIAL_PROFILE_UPLOADED);

        _dataPath = PATH_SOCIAL_DATA;
        var stored = PlayerFile.Read<SocialData>(_dataPath);
        _social_data = stored ?? MigrateFriends();
        AdoptAccount();
        SaveSocialData(forced: stored == null);
        _social_data.outgoing.ForEach(RestoreMessage);

        foreach (var request in _social_data.friend_requests)
            request.avatar = ReadAvatar(request.id);
        foreach (var friend in _social_data.friends)
            friend.avatar ??= ReadAvatar(friend.id);
        StartTask(DoLoadAvatars());
    }

    /// <summary>Saves the data if it has changed or if forced, and returns whether the file is up to date.</summary>
    public static bool SaveSocialData(bool forced)
    {
        if (_dataPath != null && (forced || SocialDataUpdated))
            SocialDataUpdated = !PlayerFile.TryWrite(_dataPath, _social_data);
        return !SocialDataUpdated;
    }

    /// <summary>Loads the chat with a friend; returns an empty one if there is none, or it can't be read.</summary>
    public static SocialFriendMessages LoadFriendMessage(string id)
    {
        if (_messages.TryGetValue(id, out var known))
            return known;
        var chat = RecordFile.Read<SocialFriendMessages>(GetFriendMessagesPath(id)) ?? new SocialFriendMessages();
        chat.id = id;
        _messages.Add(id, chat);
        return chat;
    }

    /// <summary>Creates the player's first social data, with the friends that earlier versions have stored in the record.</summary>
    private static SocialData MigrateFriends() => new()
    {
        last_pulled_time = new DateTime(2020, 1, 1, 0, 0, 0, DateTimeKind.Local),
        friends = [.. VEPlayerData.TakeFriends().Select(entry =>
            new SocialFriend { id = entry.Key, name = entry.Value.name, vip = entry.Value.vip, updated_time = entry.Value.created })],
    };

    /// <summary>Reads another player's avatar; returns null if there is no file for it.</summary>
    internal static Texture? ReadAvatar(string id) => VETexture.TextureFromFile(GetAvatarPath(id), limitSize: true);

    internal static void ForgetSocialData()
    {
        _tasks.ForEach(task => task.Stop());
        _tasks.Clear();
        _onPulled = null;
        _social_data = new SocialData();
        _social_profile_uploaded = null;
        _dataPath = null;
        _messages.Clear();
        SocialDataUpdated = false;
    }

    /// <summary>
    /// Switches the data to the account that is logged in, which may be on another server.
    /// The time of the last mail is stored per account, and so are the friends' account ids
    /// and public numbers: on another server they belong to other players.
    /// </summary>
    private static void AdoptAccount()
    {
        // Older versions have stored the account that sends a mail.
        foreach (var mail in _social_data.outgoing.Where(mail => mail.server == null || mail.server == _account_id))
            mail.server = Backend.Identity;
        if (_account_id == null || _social_data.account_id == _account_id)
            return;
        if (_social_data.account_id is { } other)
        {
            _social_data.other_pulled_times[other] = _social_data.last_pulled_time;
            _social_data.last_pulled_time =
                _social_data.other_pulled_times.Remove(_account_id, out var pulled) ? pulled : _minTime;
            _social_data.other_ids[other] = _social_data.friends.DistinctBy(friend => friend.id)
                .ToDictionary(friend => friend.id, friend => new[] { friend.account_id, friend.qrv_id });
            var known = _social_data.other_ids.GetValueOrDefault(_account_id) ?? [];
            foreach (var friend in _social_data.friends)
            {
                var ids = known.GetValueOrDefault(friend.id);
                (friend.account_id, friend.qrv_id) = ids is [var account, var number] ? (account, number) : (null, null);
            }
        }
        _social_data.account_id = _account_id;
        SocialDataUpdated = true;
    }

    /// <summary>Saves the data in the background, so that the game does not wait for the disk.</summary>
    private static void SaveSocialDataLater()
    {
        if (_dataPath != null)
            StartTask(DoSaving(RecordFile.WriteCopyLater(_dataPath, _social_data)));
        SocialDataUpdated = false;

        static IEnumerator<Wait> DoSaving(Task<bool> written)
        {
            yield return StartTask(PlayerFile.ReportIfUnwritten(written));
            SocialDataUpdated |= !written.Result;
        }
    }

    private static GameTask StartTask(IEnumerator<Wait> steps)
    {
        _tasks.RemoveAll(task => !task.IsRunning);
        _tasks.Add(VEPersistent.instance.StartTask(steps));
        return _tasks[^1];
    }
}
