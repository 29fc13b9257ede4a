namespace Quorvanel;

/// <summary>
/// Who plays. A guest's id never stays that of an account with a name, so that the next guest at this machine gets an account
/// of his own.
/// </summary>
public sealed partial class Authentication
{
    public const string SESSION_ID_AUTH = "session_id_auth";
    public const string SESSION_ID_GUEST = "session_id_guest";
    public const string SESSION_IGNORE = "ignore_authorize";

    private const string DevicePreference = "device_id";

    /// <summary>The guest whose folder the present one is taking over.</summary>
    private const string MovingPreference = "moving_from";

    private static string? _sessionId;

    /// <summary>Names the account at a login, the player's folder and his backup.</summary>
    public static string SessionId => _sessionId ??= FindSessionId();

    public static string? UserName { get; private set; }

    public static AuthenticationStatus Status { get; private set; }

    /// <summary>Made by chance when it is first asked for; it is the id of the first guest.</summary>
    public static string DeviceIdentifier => StoredId(DevicePreference) ?? Store(DevicePreference, NewId());

    /// <summary>Whether it is that of the named account which was last logged in to here.</summary>
    private static bool IsSessionOfNamedAccount => StoredId(SESSION_ID_AUTH) == SessionId;

    /// <summary>Begins offline, with the account that was last logged in to, or else with this machine's guest.</summary>
    public static void ChooseSession()
    {
        Enter(null, null, AuthenticationStatus.Offline);
        FinishMoving();
    }

    /// <summary>Leaves the current account for a guest's that nobody has used yet.</summary>
    public static void BeginNewGuest()
    {
        var session_id = Store(SESSION_ID_GUEST, NewId());
        Store(SESSION_ID_AUTH, "");
        Enter(session_id, null, AuthenticationStatus.Offline);
    }

    /// <summary>Leaves a guest's account that the server keeps from this machine, and takes along what was made here.</summary>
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

    /// <summary>The guest's account has been given a name.</summary>
    public static void OnPlayerSignup(string user) => OnPlayerLogin(user, SessionId);

    public static void OnPlayerLogin(string user, string session_id)
    {
        Store(SESSION_ID_AUTH, session_id);
        if (StoredId(SESSION_ID_GUEST) == session_id)
            Store(SESSION_ID_GUEST, NewId());
        Enter(session_id, user, AuthenticationStatus.Authorized);
    }

    /// <summary>Also saves the player's record and lets go of it.</summary>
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

    /// <summary>Turns to this machine's guest, or to a new one if the named account still has that guest's id.</summary>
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

    /// <summary>Without the preferences, the folders still tell who played here.</summary>
    private static string? FindLostSession() => Preferences.WereDamaged ? VEPlayerData.FindLatestSession() : null;

    /// <summary>It may have been interrupted: the new id is on the disk before the folder has its name.</summary>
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

    /// <summary>An id is on the disk before anything is saved under it: a record whose id is lost is lost itself.</summary>
    private static string Store(string preference, string id)
    {
        Preferences.Set(preference, id);
        Preferences.Save();
        AtomicFile.Finish();
        return id;
    }
}
