namespace Quorvanel;

/// <summary>
/// Version 7.14 has moved the entries of this machine's own server to names with its identity. Started after that, 7.13 has found
/// nobody, and begun with a new player.
/// </summary>
public static class DividedPlayer
{
    /// <summary>The entries with plain names, which all versions know.</summary>
    private static readonly KnownServer _shared = new(null);

    private static string? Guest => _shared[Authentication.SESSION_ID_GUEST];

    private static string? Current => _shared[Authentication.SESSION_ID_AUTH] ?? Guest;

    /// <summary>Moves the entries back, and what a player has made in both versions to one folder.</summary>
    public static void Join()
    {
        var (own, last) = (Preferences.Get(Backend.OwnServerPreference, ""), Preferences.Get(Backend.LastServerPreference, ""));
        // Version 7.13 has not stored the second. Without it, nobody is known on a server that has lost its key since.
        if (last == "")
            Preferences.Set(Backend.LastServerPreference, own);
        var moved = new KnownServer(own == "" ? last : own);
        if (FoldersOf(moved) is [])
            return;
        var folders = FoldersOf(_shared);
        // If 7.14 was never started, the others are of somebody who visited this machine's server before playing alone.
        var areOutdated = own != "" && own != last && folders is not [];
        foreach (var entry in Authentication.EntriesOf(moved))
            (_shared[entry], moved[entry]) = (areOutdated ? _shared[entry] : moved[entry] ?? _shared[entry], null);
        Preferences.Set(Backend.OwnServerPreference, moved.Identity!);
        if (!areOutdated)
        {
            RepairSessions(folders);
            JoinFolders(folders);
        }
        Preferences.SaveNow();
    }

    private static void RepairSessions((string Session, string Folder)[] former)
    {
        // If 7.13 was never started before, it has found the player, but begun with another session.
        foreach (var (session, folder) in FoldersOf(_shared))
        {
            if (session != Current && folder == FolderOf(Current))
                _shared.SetFolder(session, null);
        }
        // If it has begun with somebody who has a name, the next guest was a new one. Only folders of accounts with a name have backups.
        if (FolderOf(Guest) == null
            && former.LastOrDefault(entry => entry.Session != Current && VEPlayerData.VersionsOf(entry.Folder) is []).Session is { } guest)
        {
            _shared[Authentication.SESSION_ID_GUEST] = guest;
        }
    }

    /// <summary>Joins the two folders of each session that has led to another one in 7.13.</summary>
    /// <param name="former">The folders to which sessions have led in 7.13.</param>
    private static void JoinFolders((string Session, string Folder)[] former)
    {
        // If 7.14 was started once more after that, only the name of its own folder still tells whose it is.
        foreach (var (session, folder) in former.Concat(FoldersOf(_shared).Select(entry => (entry.Session, Folder: entry.Session))))
            VEPlayerData.JoinLeftFolder(FolderOf(session), folder);
        // 7.13 begins with the session of the device.
        if (FolderOf(Preferences.Get(Authentication.DevicePreference, "")) == null && Current is { } current)
            Preferences.Set(Authentication.DevicePreference, current);
    }

    private static string? FolderOf(string? session) => session == null ? null : _shared.FolderOf(session);

    private static (string Session, string Folder)[] FoldersOf(KnownServer server) =>
    [
        .. server.Find(KnownServer.FolderPrefix).Where(entry => server[entry] != null)
            .Select(entry => (entry[KnownServer.FolderPrefix.Length..], server[entry]!)),
    ];
}
