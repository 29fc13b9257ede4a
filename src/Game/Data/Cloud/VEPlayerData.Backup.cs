using System.Text;

namespace Quorvanel;

/// <summary>The copy of the player's folder in the cloud.</summary>
public static partial class VEPlayerData
{
    /// <summary>
    /// Lies in a folder on which nobody has played since its backup, and names the server that has the backup. Without this
    /// file the folder may hold newer things, which no login may replace.
    /// </summary>
    private const string BackupNoteName = "backed_up_on";

    private const float PackedProgress = 0.1f;

    /// <summary>
    /// The task that saves the record, then packs and uploads the session's folder. The caller has shown the progress box. A
    /// failure hides it, and the task ends when the player has read about that.
    /// </summary>
    /// <param name="show_success">Also tells of a success; else the box stays for the caller's next step.</param>
    /// <param name="endsSession">The player logs out next, so the folder stays what the backup is.</param>
    public static IEnumerator<Wait> BackingUpGameData(bool show_success, bool endsSession = false)
    {
        var session_id = Authentication.SessionId;
        var folder = SessionPath;
        var isSaved = SavePlayerData(force_update: false);
        AtomicFile.Finish();
        if (Directory.Exists(folder))
            ProcessDirectory(folder);

        var packing = Task.Run(() => isSaved && IsSessionValid(session_id) ? BackupArchive.Pack(folder) : null);
        yield return Wait.For(packing);
        if (packing.Result is not { } archive)
        {
            yield return AccountMessages.Fail("back_error_1");
            yield break;
        }

        var upload = VES3.CreatePutRequest(VES3Target.PlayerData, VES3.BackupKey(session_id), VES3.MIME_BYTES, archive);
        var caption = VELocalization.Get("backing", VEString.GetBytesReadable(archive.Length));
        yield return AccountMessages.Transfer(upload, caption, PackedProgress);
        if (upload.Error != null)
        {
            yield return AccountMessages.Fail("back_error_2", upload.Error);
            yield break;
        }
        if (endsSession)
            PlayerFile.TryWriteText(BackupNotePath(session_id), Backend.Identity ?? "");
        if (show_success)
            AccountMessages.Tell("back_succ");
    }

    /// <summary>
    /// The task that makes an account's folder what its backup holds. Without a backup, or if somebody has played on this
    /// machine since, the folder stays as it is. The caller has shown the progress box; a failure is told.
    /// </summary>
    /// <param name="session_id">That of the account which is logged in at the server.</param>
    /// <param name="restored">Is called unless it fails.</param>
    public static IEnumerator<Wait> RestoreGameData(string session_id, Action restored)
    {
        if (IsSessionValid(session_id) && !IsBackedUp(session_id))
        {
            restored();
            yield break;
        }
        var download = VES3.CreateGetRequest(VES3Target.PlayerData, VES3.BackupKey(session_id));
        yield return AccountMessages.Transfer(download, VELocalization.Get("downloading_data"), 0);
        if (download.IsNotFound)
        {
            restored();
            yield break;
        }
        if (download.Error != null)
        {
            yield return AccountMessages.Fail("downloading_data_error", download.Error);
            yield break;
        }

        UnloadPlayerData();
        AtomicFile.Finish();
        var unpacking = Task.Run(() => BackupArchive.Restore(download.Data, GetSessionPath(session_id)));
        yield return Wait.For(unpacking);
        if (unpacking.Result)
            restored();
        else
            yield return AccountMessages.Fail("downloading_data_error_1");
    }

    private static string BackupNotePath(string session_id) => Path.Combine(GetSessionPath(session_id), BackupNoteName);

    private static bool IsBackedUp(string session_id) =>
        AtomicFile.Read(BackupNotePath(session_id)) is { } server && Encoding.UTF8.GetString(server) == (Backend.Identity ?? "");

    /// <summary>Deletes the folders below this one that hold no file, however deep.</summary>
    public static void ProcessDirectory(string start_location)
    {
        foreach (var folder in Directory.GetDirectories(start_location))
        {
            ProcessDirectory(folder);
            if (!Directory.EnumerateFileSystemEntries(folder).Any())
                Directory.Delete(folder);
        }
    }
}
