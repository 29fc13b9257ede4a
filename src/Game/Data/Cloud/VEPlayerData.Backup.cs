namespace Quorvanel;

/// <summary>The backup of the player's folder on the server.</summary>
public static partial class VEPlayerData
{
    /// <summary>The name of a file that marks a folder whose record may lack some of its maps.</summary>
    internal const string RestoredNoteName = "record_restored";

    private const float CompressedProgress = 0.1f;

    /// <summary>Whether the record was lost, and replaced by an older or an empty one.</summary>
    public static bool HasRestoredRecord => File.Exists(Path.Combine(SessionPath, RestoredNoteName));

    /// <summary>
    /// Saves the record, then compresses the session's folder and uploads it. The caller has shown the progress popup. A failure
    /// hides it, and the task ends when the player has closed the error message.
    /// </summary>
    /// <param name="show_success">Whether to confirm success; otherwise the progress popup stays open for the next step.</param>
    /// <param name="endsSession">Whether the player logs out next, so that the folder stays as it is backed up.</param>
    public static IEnumerator<Wait> BackingUpGameData(bool show_success, bool endsSession = false)
    {
        var folder = SessionPath;
        var isSaved = SavePlayerData(force_update: false);
        AtomicFile.Finish();
        var packing = Task.Run(() => isSaved && HasRecord(folder) ? BackupArchive.Compress(folder, isFinal: endsSession) : null);
        yield return Wait.For(packing);
        if (packing.Result is not { } archive)
        {
            yield return AccountMessages.ShowError("back_error_1");
            yield break;
        }

        var upload = VES3.CreatePutRequest(ObjectBucket.PlayerData, VES3.BackupKey(Authentication.SessionId), archive);
        upload.Replaces = FolderVersions.Read(folder);
        var caption = VELocalization.Get("backing", VEString.GetBytesReadable(archive.Length));
        yield return AccountMessages.Transfer(upload, caption, CompressedProgress);
        if (upload.IsOutdated)
            yield return VEPersistent.instance.StartTask(BackUpAfterOther(show_success, endsSession));
        else if (upload.IsDenied)
            Authentication.LogInAgain();
        else if (upload.Error != null)
            yield return AccountMessages.ShowError("back_error_2", upload.Error);
        else if (show_success)
            AccountMessages.ShowMessage("back_succ");
    }

    /// <summary>
    /// Called after a login, to continue with the newer one of the account's folder and its backup. The caller has shown the
    /// progress popup. Errors are shown to the player.
    /// </summary>
    /// <param name="session_id">The session id of the account that is logged in at the server.</param>
    /// <param name="restored">The callback that is called unless an error occurs, or the player closes the question.</param>
    public static IEnumerator<Wait> RestoreGameData(string session_id, Action restored)
    {
        Authentication.ChooseFolder(session_id, takesLeft: false);
        // If the record is damaged or missing, its copy replaces it.
        ReadRecord(Path.Combine(GetSessionPath(session_id), RecordFileName));
        return ChooseNewer(session_id, _ => restored());
    }

    /// <inheritdoc cref="BackupArchive.FinishRestorations"/>
    public static void FinishRestorations() => BackupArchive.FinishRestorations(PlayersPath);

    public static void ForgetRestoredRecord() => PlayerFile.TryDelete(Path.Combine(SessionPath, RestoredNoteName));

    /// <summary>Called when the server has a backup that the player's folder does not descend from, usually from another computer.</summary>
    private static IEnumerator<Wait> BackUpAfterOther(bool show_success, bool endsSession)
    {
        var isKept = false;
        yield return VEPersistent.instance.StartTask(ChooseNewer(Authentication.SessionId, staysHere => isKept = staysHere));
        if (isKept)
            yield return VEPersistent.instance.StartTask(BackingUpGameData(show_success, endsSession));
        else if (!IsLoaded && !endsSession)
            Scene.Load(Authentication.SceneName);
    }

    /// <summary>
    /// Downloads a session's backup, and replaces the player's folder by it if it is newer:
    /// <list type="table">
    /// <item><term>the folder descends from the backup</term><description>the folder stays</description></item>
    /// <item><term>the backup descends from the folder</term><description>the backup replaces it</description></item>
    /// <item><term>each has something that the other lacks</term><description>the player chooses, and the other one is put aside</description></item>
    /// <item><term>the folder has no record</term><description>the backup replaces it, and files that only the folder has are kept</description></item>
    /// </list>
    /// </summary>
    /// <param name="session_id">The session id of the account that is logged in at the server.</param>
    /// <param name="chosen">The callback for whether the folder stays. It is not called after an error, or if the player does not choose.</param>
    private static IEnumerator<Wait> ChooseNewer(string session_id, Action<bool> chosen)
    {
        var download = VES3.CreateGetRequest(ObjectBucket.PlayerData, VES3.BackupKey(session_id));
        yield return AccountMessages.Transfer(download, VELocalization.Get("downloading_data"), 0);
        if (download.Error != null && !download.IsNotFound)
        {
            yield return AccountMessages.ShowError("downloading_data_error", download.Error);
            yield break;
        }
        var folder = GetSessionPath(session_id);
        var hasRecord = HasRecord(folder);
        if (download.IsNotFound || hasRecord && FolderVersions.Read(folder).Contains(download.Version))
        {
            chosen(true);
            yield break;
        }

        var unpacking = Task.Run(() => BackupArchive.Unpack(download.Data, download.Version!, folder));
        yield return Wait.For(unpacking);
        if (!unpacking.Result)
        {
            yield return AccountMessages.ShowError("downloading_data_error_1");
            yield break;
        }
        if (hasRecord && !FolderVersions.DescendsFrom(BackupArchive.UnpackedPath(folder), folder))
            yield return VEPersistent.instance.StartTask(AskWhichToKeep(session_id, chosen));
        else
            yield return VEPersistent.instance.StartTask(ReplaceFolder(session_id, isNewer: true, () => chosen(false)));
    }

    private static IEnumerator<Wait> AskWhichToKeep(string session_id, Action<bool> chosen)
    {
        var folder = GetSessionPath(session_id);
        var question = VELocalization.Get("backup_conflict", TimeOfRecord(folder), TimeOfRecord(BackupArchive.UnpackedPath(folder)));
        int? choice = null;
        yield return AccountMessages.Ask(question, "backup_here", "backup_there", answer => choice = answer);
        if (choice == null)
            yield break;
        AccountMessages.ShowProgress("backuping");
        if (choice == 1)
        {
            yield return VEPersistent.instance.StartTask(ReplaceFolder(session_id, isNewer: false, () => chosen(false)));
            yield break;
        }
        var refusing = Task.Run(() => BackupArchive.Refuse(folder));
        yield return Wait.For(refusing);
        if (refusing.Result)
            chosen(true);
        else
            yield return AccountMessages.ShowError("back_error_1");
    }

    /// <summary>
    /// Replaces the folder of a session by its unpacked backup. If other sessions lead to that folder, it stays as it is, and this
    /// one gets a new folder: no server may change what the player has on another.
    /// </summary>
    private static IEnumerator<Wait> ReplaceFolder(string session_id, bool isNewer, Action replaced)
    {
        UnloadPlayerData();
        AtomicFile.Finish();
        var folder = GetSessionPath(session_id);
        var unpacked = BackupArchive.UnpackedPath(folder);
        if (HasRecord(folder) && KnownServer.CountSessionsOf(Path.GetFileName(folder)) > 1)
        {
            // Save where the session leads first: if the game is stopped in between, the next login restores the backup there.
            Backend.Server.SetFolder(session_id, Guid.NewGuid().ToString());
            Preferences.SaveNow();
            folder = GetSessionPath(session_id);
        }
        var replacing = Task.Run(() => BackupArchive.Replace(folder, unpacked, isNewer));
        yield return Wait.For(replacing);
        if (replacing.Result)
            replaced();
        else
            yield return AccountMessages.ShowError("downloading_data_error_1");
    }

    private static string TimeOfRecord(string folder) => $"{File.GetLastWriteTime(Path.Combine(folder, RecordFileName)):yyyy-MM-dd HH:mm}";
}
