namespace Quorvanel;

/// <summary>
/// Decides who plays. A player is a folder with everything that the player has. A session is an account on one server, and leads
/// to a player's folder. When a guest's account gets a name, the server's next guest gets a new session.
/// </summary>
public sealed partial class Authentication
{
    public const string SESSION_ID_AUTH = "session_id_auth";
    public const string SESSION_ID_GUEST = "session_id_guest";
    public const string SESSION_IGNORE = "ignore_authorize";

    internal const string DevicePreference = "device_id";

    /// <summary>The start of the names of preferences with the folder of the player who was last logged in by a user name.</summary>
    private const string AccountPreference = "account ";

    private static string? _sessionId;

    /// <summary>The id of the present session. It identifies the account at a login to the present server, and the backup.</summary>
    public static string SessionId => _sessionId ??= FindSessionId();

    public static string? UserName { get; private set; }

    public static AuthenticationStatus Status { get; private set; }

    /// <summary>Whether there are players on this machine, but no preferences that tell who played last.</summary>
    private static bool HasLostPreferences =>
        !KnownServer.HasAnyPlayers && VEPlayerData.FindLatestFolder(_ => true) != null;

    private static KnownServer Server => Backend.Server;

    /// <summary>Whether the present session belongs to the named account that was last logged in to on this server.</summary>
    private static bool IsSessionOfNamedAccount => Server[SESSION_ID_AUTH] == SessionId;

    /// <summary>
    /// Selects the session of the named account that was last logged in to on the present server, or else of its guest. The player
    /// is offline at first.
    /// </summary>
    public static void ChooseSession() => Enter(null, null, AuthenticationStatus.Offline);

    /// <summary>
    /// Gives a session its folder before it is first played. A named account takes that of the lost account which had its name. A guest
    /// takes the latest folder that no session leads to, preferably one that no account has backed up. A server's first guest also takes
    /// one that is played on other servers. Otherwise the folder is new.
    /// </summary>
    public static void ChooseFolder(string session_id, string? user = null)
    {
        if (Server.FolderOf(session_id) != null)
            return;
        if (user != null && SessionOf(user) is { } lost)
        {
            SwapFolders(lost, session_id);
            Preferences.SaveNow();
            return;
        }
        var isFirst = !Server.HasPlayers;
        var own = KnownServer.CountSessionsOf(session_id) > 0 ? NewId() : session_id;
        var left = user != null || VEPlayerData.HasRecord(own) ? null
            : VEPlayerData.FindLatestFolder(folder => IsLeft(folder) && VEPlayerData.VersionsOf(folder).Length == 0)
            ?? VEPlayerData.FindLatestFolder(folder => IsLeft(folder) || (isFirst && !VEPlayerData.HasLoggedOut(folder)));
        Server.SetFolder(session_id, left ?? own);
        // If the game is stopped before the login is complete, the name still leads to what was restored.
        if (user != null)
            Server[AccountPreference + user.ToLowerInvariant()] = own;
        Preferences.SaveNow();

        static bool IsLeft(string folder) => KnownServer.CountSessionsOf(folder) == 0;
    }

    /// <summary>Returns the names of all entries that lead to a server's players.</summary>
    public static string[] EntriesOf(KnownServer server) =>
    [
        SESSION_ID_AUTH, SESSION_ID_GUEST, SESSION_IGNORE, .. server.Find(KnownServer.FolderPrefix), .. server.Find(AccountPreference),
    ];

    /// <summary>
    /// Switches to a new guest account, because the server refuses this machine the present one. The player's folder stays.
    /// </summary>
    public static void RenewGuest()
    {
        var former = SessionId;
        Server[SESSION_ID_GUEST] = NewId();
        ChooseSession();
        SwapFolders(former, SessionId);
        Preferences.SaveNow();
    }

    public static void OnPlayerAnonymous()
    {
        Server[SESSION_IGNORE] = "1";
        Preferences.SaveNow();
        Status = AuthenticationStatus.Guest;
    }

    /// <summary>Called when the guest's account has been given a name.</summary>
    public static void OnPlayerSignup(string user)
    {
        ChooseFolder(SessionId);
        OnPlayerLogin(user, SessionId);
    }

    public static void OnPlayerLogin(string user, string session_id)
    {
        // If the name has led to another session, the server has lost that account. Its player goes on with the folder of that account,
        // and the next guest with the present one. If that is being played, it is the other way round.
        var lost = SessionOf(user) is { } other && other != session_id ? other : null;
        if (lost != null && !VEPlayerData.IsLoaded)
            SwapFolders(lost, session_id);
        Server[SESSION_ID_AUTH] = session_id;
        // A name that has led to this folder before is that of a lost account.
        if (Server.FindOwner(AccountPreference, Server.FolderOf(session_id)) is { } former)
            Server[AccountPreference + former] = null;
        Server[AccountPreference + user.ToLowerInvariant()] = Server.FolderOf(session_id);
        LeaveToNextGuest(session_id);
        if (lost != null)
            LeaveToGuest(lost);
        Preferences.SaveNow();
        Enter(session_id, user, AuthenticationStatus.Authorized);
    }

    /// <summary>Called when the player logs out. It also saves the player's record and unloads it.</summary>
    public static void OnPlayerLogout()
    {
        VEPlayerData.UnloadPlayerData();
        LeaveToNextGuest(Server[SESSION_ID_AUTH]);
        Server[SESSION_ID_AUTH] = null;
        Server[SESSION_IGNORE] = "0";
        Preferences.SaveNow();
        Enter(_sessionId, null, AuthenticationStatus.Offline);
    }

    /// <summary>Switches from the named account to this server's guest.</summary>
    private static void LeaveNamedAccount()
    {
        OnPlayerLogout();
        ChooseSession();
    }

    /// <summary>Makes sure that the server's guest does not have the session of a named account.</summary>
    private static void LeaveToNextGuest(string? named)
    {
        if (named != null && named.Equals(Server[SESSION_ID_GUEST] ?? named, StringComparison.OrdinalIgnoreCase))
            Server[SESSION_ID_GUEST] = NewId();
    }

    /// <summary>Gives the session of an account that the server has lost to its guest, unless another guest has played there.</summary>
    private static void LeaveToGuest(string lost)
    {
        if (Server[SESSION_ID_GUEST] is { } guest && Server.FolderOf(guest) != null)
            return;
        Server[SESSION_ID_GUEST] = lost;
        if (Server[SESSION_ID_AUTH] == lost)
            Server[SESSION_ID_AUTH] = null;
        Preferences.SaveNow();
    }

    /// <summary>Returns the session that an account had on the present server; null if this machine has nothing of it.</summary>
    public static string? SessionOf(string user) =>
        Server.FindOwner(KnownServer.FolderPrefix, Server[AccountPreference + user.ToLowerInvariant()]) is { } session
        && Directory.Exists(VEPlayerData.GetSessionPath(session)) ? session : null;

    private static void SwapFolders(string session, string other)
    {
        var folder = Server.FolderOf(session);
        Server.SetFolder(session, Server.FolderOf(other));
        Server.SetFolder(other, folder);
    }

    private static void Enter(string? session_id, string? user, AuthenticationStatus status)
    {
        _sessionId = session_id;
        UserName = user;
        Status = status;
    }

    private static string FindSessionId()
    {
        if ((Server[SESSION_ID_AUTH] ?? Server[SESSION_ID_GUEST]) is { } known)
            return known;
        var first = NewId();
        Server[SESSION_ID_GUEST] = first;
        // Version 7.13 begins with this session if it finds no other.
        if (!Preferences.Has(DevicePreference))
            Preferences.Set(DevicePreference, first);
        // Save the id before any file is stored for it: without it, a player's record can't be found again.
        Preferences.SaveNow();
        return first;
    }

    private static string NewId() => Guid.NewGuid().ToString();
}
