namespace Quorvanel;

/// <summary>
/// Decides whose session this is. A guest's session id is replaced once it belongs to an account with a name, so that the next
/// guest on this machine gets a new account.
/// </summary>
public sealed partial class Authentication
{
    public const string SESSION_ID_AUTH = "session_id_auth";
    public const string SESSION_ID_GUEST = "session_id_guest";
    public const string SESSION_IGNORE = "ignore_authorize";

    private const string DevicePreference = "device_id";

    /// <summary>The preference with the session id of a guest whose folder is being moved to the present session.</summary>
    private const string MovingPreference = "moving_from";

    private static string? _sessionId;

    /// <summary>
    /// The id of the present session. It identifies the account at a login, the player's folder and the backup.
    /// </summary>
    public static string SessionId => _sessionId ??= FindSessionId();

    public static string? UserName { get; private set; }

    public static AuthenticationStatus Status { get; private set; }

    /// <summary>
    /// The id of this device: a random one that is created when it is first needed. The first guest uses it as session id.
    /// </summary>
    public static string DeviceIdentifier => StoredId(DevicePreference) ?? Store(DevicePreference, NewId());

    /// <summary>Whether the present session belongs to the named account that was last logged in to on this machine.</summary>
    private static bool IsSessionOfNamedAccount => StoredId(SESSION_ID_AUTH) == SessionId;

    /// <summary>
    /// Selects the session of the named account that was last logged in to,
    /// or else of this machine's guest. The player is offline at first.
    /// </summary>
    public static void ChooseSession()
    {
        Enter(null, null, AuthenticationStatus.Offline);
        FinishMoving();
    }

    /// <summary>Switches from the current account to a new guest account.</summary>
    public static void BeginNewGuest()
    {
        var session_id = Store(SESSION_ID_GUEST, NewId());
        Store(SESSION_ID_AUTH, "");
        Enter(session_id, null, AuthenticationStatus.Offline);
    }

    /// <summary>
    /// Switches to a new guest account because the server refuses this machine the present one. The player's folder moves along.
    /// </summary>
    public static void MoveToNewGuest()
    {
        VEPlayerData.UnloadPlayerData();
        Preferences.Set(MovingPreference, SessionId);
        BeginNewGuest();
        FinishMoving();
    }

    public static void OnPlayerAnonymous()
    {
        Preferences.Set(SESSION_IGNORE, 1);
        Preferences.Save();
        Status = AuthenticationStatus.Guest;
    }

    /// <summary>Called when the guest's account has been given a name.</summary>
    public static void OnPlayerSignup(string user) => OnPlayerLogin(user, SessionId);

    public static void OnPlayerLogin(string user, string session_id)
    {
        Store(SESSION_ID_AUTH, session_id);
        if (StoredId(SESSION_ID_GUEST) == session_id)
            Store(SESSION_ID_GUEST, NewId());
        Enter(session_id, user, AuthenticationStatus.Authorized);
    }

    /// <summary>Called when the player logs out. It also saves the player's record and unloads it.</summary>
    public static void OnPlayerLogout()
    {
        VEPlayerData.UnloadPlayerData();
        var hasNamedDevice = Status == AuthenticationStatus.Authorized && IsDevice(StoredId(SESSION_ID_AUTH));
        if (hasNamedDevice && IsDevice(StoredId(SESSION_ID_GUEST) ?? DeviceIdentifier))
            Store(SESSION_ID_GUEST, NewId());
        Preferences.Set(SESSION_IGNORE, 0);
        Store(SESSION_ID_AUTH, "");
        Enter(_sessionId, null, AuthenticationStatus.Offline);
    }

    /// <summary>Switches to this machine's guest, or to a new guest if the named account still has the old guest's id.</summary>
    private static void LeaveNamedAccount()
    {
        var named = SessionId;
        OnPlayerLogout();
        ChooseSession();
        if (SessionId == named)
            BeginNewGuest();
    }

    private static void Enter(string? session_id, string? user, AuthenticationStatus status)
    {
        _sessionId = session_id;
        UserName = user;
        Status = status;
    }

    private static string FindSessionId() =>
        StoredId(SESSION_ID_AUTH) ?? StoredId(SESSION_ID_GUEST) ?? Store(SESSION_ID_GUEST, FindLostSession() ?? DeviceIdentifier);

    /// <summary>Finds the last session by its folder, in case the preferences were damaged.</summary>
    private static string? FindLostSession() => Preferences.WereDamaged ? VEPlayerData.FindLatestSession() : null;

    /// <summary>
    /// Finishes moving a guest's folder. It may have been interrupted
    /// after the new id was saved and before the folder was renamed.
    /// </summary>
    private static void FinishMoving()
    {
        if (StoredId(MovingPreference) is not { } former)
            return;
        var (from, to) = (VEPlayerData.GetSessionPath(former), VEPlayerData.SessionPath);
        AtomicFile.Finish();
        if (Directory.Exists(from) && !Directory.Exists(to))
            AtomicFile.MoveFolder(from, to);
        Store(MovingPreference, "");
    }

    private static bool IsDevice(string? id) => DeviceIdentifier.Equals(id, StringComparison.OrdinalIgnoreCase);

    private static string NewId() => Guid.NewGuid().ToString();

    private static string? StoredId(string preference) =>
        Preferences.Get(preference, "") is var id && VEPath.IsPlainName(id) ? id : null;

    /// <summary>
    /// Saves an id at once, before any file is stored under it: without its id, a player's record can't be found again.
    /// </summary>
    private static string Store(string preference, string id)
    {
        Preferences.Set(preference, id);
        Preferences.Save();
        AtomicFile.Finish();
        return id;
    }
}
