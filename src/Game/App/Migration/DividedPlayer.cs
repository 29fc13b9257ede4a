namespace Quorvanel;

/// <summary>
/// Merges what one player has made in several versions of the game. This version and 7.13 find the players of this machine's own
/// server by entries with plain names. Version 7.14 has moved these to names with the server's identity. If 7.13 is started after that,
/// it finds nobody and gives the player's account a second folder.
/// </summary>
public static class DividedPlayer
{
    private static readonly KnownServer _plain = new(null);

    private static string? Guest => _plain[Authentication.SESSION_ID_GUEST];

    private static string? Current => _plain[Authentication.SESSION_ID_AUTH] ?? Guest;

    /// <summary>Moves the entries of 7.14 back, and merges the folders. Does nothing if 7.14 was not started since the last time.</summary>
    public static void Merge()
    {
        var (own, last) = (Preferences.Get(Backend.OwnServerPreference, ""), Preferences.Get(Backend.LastServerPreference, ""));
        // Version 7.13 has not stored the last server. Without it, nobody is known on one that has lost its key since.
        if (last == "")
            Preferences.Set(Backend.LastServerPreference, own);
        var identified = new KnownServer(own == "" ? last : own);
        if (FoldersOf(identified) is [])
            return;
        var plainFolders = FoldersOf(_plain);
        // Without 7.14, these entries are of somebody who visited this machine's server by its address before playing alone.
        var areOfVisitor = own != "" && own != last && plainFolders is not [];
        foreach (var entry in Authentication.EntriesOf(identified))
        {
            if (!areOfVisitor && identified[entry] is { } value)
                _plain[entry] = value;
            identified[entry] = null;
        }
        Preferences.Set(Backend.OwnServerPreference, identified.Identity!);
        if (!areOfVisitor)
        {
            RepairSessions(plainFolders);
            MergeFolders(plainFolders);
        }
        Preferences.SaveNow();
    }

    /// <param name="former">The sessions of 7.13 and their folders.</param>
    private static void RepairSessions((string Session, string Folder)[] former)
    {
        // On a machine that was new to 7.13, it has found the player's folder, but begun with another session.
        foreach (var (session, folder) in FoldersOf(_plain))
        {
            if (session != Current && folder == FolderOf(Current))
                _plain.SetFolder(session, null);
        }
        // If 7.13 has begun with somebody who has a name, its next guest was a new one. Only accounts with a name have backups.
        if (FolderOf(Guest) == null
            && former.LastOrDefault(entry => entry.Session != Current && VEPlayerData.VersionsOf(entry.Folder) is []).Session is { } guest)
        {
            _plain[Authentication.SESSION_ID_GUEST] = guest;
        }
    }

    /// <param name="former">The sessions of 7.13 and their folders.</param>
    private static void MergeFolders((string Session, string Folder)[] former)
    {
        // Started once more, 7.14 has taken over the second folder. The first one still has the name of the session.
        var named = FoldersOf(_plain).Select(entry => (entry.Session, Folder: entry.Session));
        foreach (var (session, folder) in former.Concat(named))
            VEPlayerData.MergeFolder(FolderOf(session), folder);
        // If 7.13 finds nobody again, it begins with the session of the device.
        if (FolderOf(Preferences.Get(Authentication.DevicePreference, "")) == null && Current is { } current)
            Preferences.Set(Authentication.DevicePreference, current);
    }

    private static string? FolderOf(string? session) => session == null ? null : _plain.FolderOf(session);

    private static (string Session, string Folder)[] FoldersOf(KnownServer server) =>
    [
        .. server.Find(KnownServer.FolderPrefix).Where(entry => server[entry] != null)
            .Select(entry => (entry[KnownServer.FolderPrefix.Length..], server[entry]!)),
    ];
}
