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
        var (session_id, folder) = (Authentication.SessionId, SessionPath);
        var isSaved = SavePlayerData(force_update: false);
        AtomicFile.Finish();
        isSaved &= File.Exists(Path.Combine(folder, RecordFileName));
        var packing = Task.Run(() => isSaved ? BackupArchive.Compress(folder, isFinal: endsSession) : null);
        yield return Wait.For(packing);
        if (packing.Result is not { } archive)
        {
            yield return AccountMessages.ShowError("back_error_1");
            yield break;
        }

        var upload = VES3.CreatePutRequest(ObjectBucket.PlayerData, VES3.BackupKey(session_id), archive);
        upload.Replaces = FolderVersions.Read(folder);
        var caption = VELocalization.Get("backing", VEString.GetBytesReadable(archive.Length));
        yield return AccountMessages.Transfer(upload, caption, CompressedProgress);
        if (upload.IsOutdated)
        {
            var isKept = false;
            yield return VEPersistent.instance.StartTask(ChooseNewer(session_id, staysHere => isKept = staysHere));
            if (isKept)
                yield return VEPersistent.instance.StartTask(BackingUpGameData(show_success, endsSession));
            else if (!IsLoaded && !endsSession)
                Scene.Load(Authentication.SceneName);
        }
        else if (upload.IsDenied)
        {
            Authentication.LogInAgain();
        }
        else if (upload.Error != null)
        {
            yield return AccountMessages.ShowError("back_error_2", AccountMessages.Describe(upload.Error.Code));
        }
        else if (show_success)
        {
            AccountMessages.ShowMessage("back_succ");
        }
    }

    /// <summary>
    /// Called after a login, to continue with the newer one of the account's folder and its backup. The caller has shown the
    /// progress popup. Errors are shown to the player.
    /// </summary>
    /// <param name="account">The account that is logged in at the server.</param>
    /// <param name="restored">The callback that is called unless an error occurs, or the player closes the question.</param>
    public static IEnumerator<Wait> RestoreGameData(AccountInfo account, Action restored)
    {
        Authentication.ChooseFolder(account.SessionId, account.UserName ?? "");
        // If the record is damaged or missing, its copy replaces it.
        ReadRecord(Path.Combine(GetSessionPath(account.SessionId), RecordFileName));
        return ChooseNewer(account.SessionId, _ => restored());
    }

    /// <inheritdoc cref="BackupArchive.FinishRestorations"/>
    public static void FinishRestorations() => BackupArchive.FinishRestorations(PlayersPath);

    public static void ForgetRestoredRecord() => PlayerFile.TryDelete(Path.Combine(SessionPath, RestoredNoteName));

    /// <summary>
    /// Downloads the backup of a session, and compares it with the player's folder. If the folder descends from the backup, it stays.
    /// If the backup descends from the folder as it is, it replaces the folder. Otherwise each has something that the other lacks: the
    /// player chooses one, which from then on descends from both.
    /// </summary>
    /// <param name="session_id">The session id of the account that is logged in at the server.</param>
    /// <param name="chosen">The callback for whether the folder stays. It is not called after an error, or without an answer.</param>
    private static IEnumerator<Wait> ChooseNewer(string session_id, Action<bool> chosen)
    {
        var download = VES3.CreateGetRequest(ObjectBucket.PlayerData, VES3.BackupKey(session_id));
        yield return AccountMessages.Transfer(download, VELocalization.Get("downloading_data"), 0);
        if (download.Error != null && !download.IsNotFound)
        {
            yield return AccountMessages.ShowError("downloading_data_error", AccountMessages.Describe(download.Error.Code));
            yield break;
        }
        var version = download.Version ?? "";
        // If the preferences were lost, the account's folder is known by its versions.
        if (!Directory.Exists(GetSessionPath(session_id))
            && FindLatestFolder(left => KnownServer.CountSessionsOf(left) == 0 && VersionsOf(left).Contains(version)) is { } own)
        {
            Backend.Server.SetFolder(session_id, own);
        }
        var folder = GetSessionPath(session_id);
        var hasRecord = HasRecord(folder);
        if (download.IsNotFound || hasRecord && FolderVersions.Read(folder).Contains(version))
        {
            chosen(true);
            yield break;
        }
        var unpacking = Task.Run(() => BackupArchive.Unpack(download.Data, folder));
        yield return Wait.For(unpacking);
        if (unpacking.Result is not { } unpacked)
        {
            yield return RequestSigner.Hash(download.Data) == version ? AccountMessages.ShowError("downloading_data_unwritable")
                : VEPersistent.instance.StartTask(GiveUpDamaged(download.Data, session_id, () => chosen(true)));
            yield break;
        }

        var comparing = Task.Run(StaysHere);
        yield return Wait.For(comparing);
        var staysHere = comparing.Result;
        var isOneNewer = staysHere != null;
        if (!isOneNewer)
        {
            var question = VELocalization.Get("backup_conflict", TimeOfRecord(folder), TimeOfRecord(unpacked));
            yield return AccountMessages.Ask(question, "backup_here", "backup_there", answer => staysHere = answer == 0);
            if (staysHere == null)
            {
                BackupArchive.Delete(unpacked);
                yield break;
            }
            AccountMessages.ShowProgress("backuping");
        }
        if (staysHere == false)
            folder = LeaveFolder(session_id);
        var keeping = Task.Run(() => staysHere == true
            ? BackupArchive.Refuse(folder, unpacked, version, isOneNewer)
            : BackupArchive.Replace(folder, unpacked, version, isOneNewer));
        yield return Wait.For(keeping);
        if (!keeping.Result)
        {
            yield return AccountMessages.ShowError("downloading_data_unwritable");
            yield break;
        }
        chosen(staysHere == true);

        // Returns null if neither copy descends from the other.
        bool? StaysHere()
        {
            if (!hasRecord || BackupArchive.IsNewer(unpacked, folder))
                return false;
            return BackupArchive.IsNewer(folder, unpacked) ? true : null;
        }
    }

    /// <summary>
    /// Offers to go on without a backup that was damaged on the server. It is erased there, so the next one descends from nothing that
    /// it lacks: another computer, which may still have everything, asks the player then.
    /// </summary>
    private static IEnumerator<Wait> GiveUpDamaged(byte[] archive, string session_id, Action givenUp)
    {
        var isGivenUp = false;
        yield return AccountMessages.Ask(
            VELocalization.Get("backup_damaged"), "backup_later", "backup_without", answer => isGivenUp = answer == 1);
        if (!isGivenUp)
            yield break;
        AccountMessages.ShowProgress("backuping");
        var request = VES3.CreateDeleteRequest(ObjectBucket.PlayerData, VES3.BackupKey(session_id));
        if (BackupArchive.KeepDamaged(archive, GetSessionPath(session_id)))
            yield return Wait.For(request.Send());
        if (request is { IsDone: true, Error: null })
            givenUp();
        else
            yield return AccountMessages.ShowError("downloading_data_error_1");
    }

    /// <summary>
    /// Unloads the player, and returns the folder that a session's backup may replace. If other sessions lead to the present one, it is
    /// new: no server may change what the player has on another.
    /// </summary>
    private static string LeaveFolder(string session_id)
    {
        UnloadPlayerData();
        AtomicFile.Finish();
        if (Backend.Server.FolderOf(session_id) is { } folder && HasRecord(folder) && KnownServer.CountSessionsOf(folder) > 1)
        {
            // If the game is stopped before the folder is there, the next login restores the backup again.
            Backend.Server.SetFolder(session_id, Guid.NewGuid().ToString());
            Preferences.SaveNow();
        }
        return GetSessionPath(session_id);
    }

    private static string TimeOfRecord(string folder) => $"{File.GetLastWriteTime(Path.Combine(folder, RecordFileName)):yyyy-MM-dd HH:mm}";
}
