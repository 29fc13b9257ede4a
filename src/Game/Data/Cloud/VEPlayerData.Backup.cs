namespace Quorvanel;

/// <summary>The backup of the player's folder on the server.</summary>
public static partial class VEPlayerData
{
    /// <summary>
    /// The name of a file that marks a folder as unchanged since its backup, and contains the identity of the server with that
    /// backup. Without this file the folder may be newer than the backup, and no login may replace it.
    /// </summary>
    internal const string BackupNoteName = "backed_up_on";

    /// <summary>The name of a file that marks a folder whose record is older than other files in it.</summary>
    internal const string RestoredNoteName = "record_restored";

    private const float CompressedProgress = 0.1f;

    /// <summary>
    /// The maximum number of versions to remember whose upload got no response. All are named in the next upload's header.
    /// </summary>
    private const int MaxUnconfirmedBackups = 16;

    /// <summary>The name of the file with the result of <see cref="VersionsOf"/>.</summary>
    private static string VersionsName => $"backups_{Backend.Identity}";

    /// <summary>Whether the record was lost, and restored from a backup that may lack the latest maps.</summary>
    public static bool HasRestoredRecord => File.Exists(Path.Combine(SessionPath, RestoredNoteName));

    /// <summary>
    /// Saves the record, then compresses the session's folder and uploads it. The caller has shown the progress popup. A failure
    /// hides it, and the task ends when the player has closed the error message.
    /// </summary>
    /// <param name="show_success">Whether to confirm success; otherwise the progress popup stays open for the next step.</param>
    /// <param name="endsSession">Whether the player logs out next. The folder is then marked as backed up.</param>
    public static IEnumerator<Wait> BackingUpGameData(bool show_success, bool endsSession = false)
    {
        var session_id = Authentication.SessionId;
        var folder = SessionPath;
        var isSaved = SavePlayerData(force_update: false);
        AtomicFile.Finish();
        var packing = Task.Run(() => isSaved && IsSessionValid(session_id) ? BackupArchive.Compress(folder) : null);
        yield return Wait.For(packing);
        if (packing.Result is not { } archive)
        {
            yield return AccountMessages.ShowError("back_error_1");
            yield break;
        }

        var hashing = Task.Run(() => RequestSigner.Hash(archive));
        yield return Wait.For(hashing);
        var upload = VES3.CreatePutRequest(ObjectBucket.PlayerData, VES3.BackupKey(session_id), archive);
        upload.Replaces = VersionsOf(session_id);
        // Save the version before it is sent, because the response may get lost. The first one is the last that was confirmed.
        var unconfirmed = upload.Replaces.Skip(1).TakeLast(MaxUnconfirmedBackups - 1);
        SetVersions(session_id, [.. upload.Replaces.Take(1), .. unconfirmed, hashing.Result]);
        var caption = VELocalization.Get("backing", VEString.GetBytesReadable(archive.Length));
        yield return AccountMessages.Transfer(upload, caption, CompressedProgress);
        if (upload.IsOutdated)
        {
            yield return VEPersistent.instance.StartTask(SettleBackups(show_success, endsSession));
            yield break;
        }
        if (upload.Error != null)
        {
            yield return AccountMessages.ShowError("back_error_2", upload.Error);
            yield break;
        }
        SetVersions(session_id, hashing.Result);
        if (endsSession)
            MarkBackedUp(session_id);
        if (show_success)
            AccountMessages.ShowMessage("back_succ");
    }

    /// <summary>
    /// Restores an account's folder from its backup. Without a backup, or if the folder is newer, it stays as it is. The caller
    /// has shown the progress popup. Errors are shown to the player.
    /// </summary>
    /// <param name="session_id">The session id of the account that is logged in at the server.</param>
    /// <param name="restored">The callback that is called unless an error occurs.</param>
    public static IEnumerator<Wait> RestoreGameData(string session_id, Action restored)
    {
        Authentication.ChooseFolder(session_id, takesLeft: false);
        // If the record is damaged or missing, its copy replaces it.
        ReadRecord(Path.Combine(GetSessionPath(session_id), RecordFileName));
        var hasRecord = IsSessionValid(session_id);
        if (hasRecord && ReadNote(session_id, BackupNoteName) != (Backend.Identity ?? ""))
        {
            restored();
            yield break;
        }
        var download = VES3.CreateGetRequest(ObjectBucket.PlayerData, VES3.BackupKey(session_id));
        yield return AccountMessages.Transfer(download, VELocalization.Get("downloading_data"), 0);
        if (download.Error != null && !download.IsNotFound)
        {
            yield return AccountMessages.ShowError("downloading_data_error", download.Error);
            yield break;
        }
        // A server whose own data was restored has an older backup. The player chooses when the next one is made.
        var keepsFolder = download.IsNotFound || hasRecord && (VersionsOf(session_id).Contains(download.Version)
            || BackupArchive.IsOlderThan(TimeOfRecord(session_id), download.Data));
        if (keepsFolder)
            restored();
        else
            yield return VEPersistent.instance.StartTask(Restore(session_id, download, restored));
    }

    /// <inheritdoc cref="BackupArchive.FinishRestorations"/>
    public static void FinishRestorations() => BackupArchive.FinishRestorations(PlayersPath);

    /// <summary>
    /// Called when the server has a backup that the player's folder does not descend from, usually from another computer. The player
    /// chooses which of the two to keep, and the other is put aside on this machine.
    /// </summary>
    private static IEnumerator<Wait> SettleBackups(bool show_success, bool endsSession)
    {
        var session_id = Authentication.SessionId;
        var download = VES3.CreateGetRequest(ObjectBucket.PlayerData, VES3.BackupKey(session_id));
        yield return AccountMessages.Transfer(download, VELocalization.Get("downloading_data"), 0);
        if (download.Error != null)
        {
            yield return AccountMessages.ShowError("back_error_2", download.Error);
            yield break;
        }

        var (changed, saved) = (TimeOfRecord(session_id), BackupArchive.TimeOf(download.Data));
        var question = VELocalization.Get("backup_conflict", $"{changed:yyyy-MM-dd HH:mm}", $"{saved:yyyy-MM-dd HH:mm}");
        int? choice = null;
        yield return AccountMessages.Ask(question, "backup_here", "backup_there", chosen => choice = chosen);
        if (choice == null)
            yield break;
        AccountMessages.ShowProgress("backuping");
        if (choice == 1)
        {
            yield return VEPersistent.instance.StartTask(Restore(session_id, download, () => { }));
            // Even if that has failed, the record has to be loaded again.
            if (!endsSession)
                Scene.Load(Authentication.SceneName);
            yield break;
        }
        var storing = Task.Run(() => BackupArchive.PutAside(download.Data, SessionPath));
        yield return Wait.For(storing);
        if (!storing.Result)
        {
            yield return AccountMessages.ShowError("back_error_1");
            yield break;
        }
        SetVersions(session_id, download.Version!);
        yield return VEPersistent.instance.StartTask(BackingUpGameData(show_success, endsSession));
    }

    /// <summary>
    /// Replaces the folder of a session by its downloaded backup. If other sessions lead to that folder, it stays as it is, and this
    /// one gets a new folder: no server may change what the player has on another.
    /// </summary>
    private static IEnumerator<Wait> Restore(string session_id, ObjectRequest backup, Action restored)
    {
        UnloadPlayerData();
        AtomicFile.Finish();
        var folder = Path.GetFileName(GetSessionPath(session_id));
        if (HasRecord(folder) && KnownServer.CountSessionsOf(folder) > 1)
            folder = Guid.NewGuid().ToString();
        var unpacking = Task.Run(() => BackupArchive.Restore(backup.Data, Path.Combine(PlayersPath, folder)));
        yield return Wait.For(unpacking);
        if (!unpacking.Result)
        {
            yield return AccountMessages.ShowError("downloading_data_error_1");
            yield break;
        }
        Backend.Server.SetFolder(session_id, folder);
        SetVersions(session_id, backup.Version!);
        // The folder equals its backup, unless newer files were kept.
        if (ReadNote(session_id, RestoredNoteName) == null)
            MarkBackedUp(session_id);
        restored();
    }

    public static void ForgetRestoredRecord() => PlayerFile.TryDelete(Path.Combine(SessionPath, RestoredNoteName));

    /// <summary>
    /// Returns the versions of the present server's backup that the player's folder descends from: the last one, and those that may
    /// have been uploaded since without a response. They are stored in the folder, so every copy of it knows them.
    /// </summary>
    private static string[] VersionsOf(string session_id) => ReadNote(session_id, VersionsName)?.Split(' ') ?? [];

    private static void SetVersions(string session_id, params string[] versions) =>
        WriteNote(session_id, VersionsName, string.Join(' ', versions));

    private static void MarkBackedUp(string session_id) => WriteNote(session_id, BackupNoteName, Backend.Identity ?? "");

    private static DateTime TimeOfRecord(string session_id) =>
        File.GetLastWriteTime(Path.Combine(GetSessionPath(session_id), RecordFileName));
}
