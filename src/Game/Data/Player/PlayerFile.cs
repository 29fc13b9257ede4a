namespace Quorvanel;

/// <summary>Reads and writes important files of the player, and shows a message if that fails.</summary>
internal static class PlayerFile
{
    private static PanelPopupOk? _message;

    /// <summary>Reads a record; returns null if there is none, or if the file was damaged and has been renamed.</summary>
    public static T? Read<T>(string path) where T : class
    {
        if (!File.Exists(path))
            return null;
        var record = RecordFile.Read<T>(path);
        if (record == null)
            ReportUnreadable(path);
        return record;
    }

    /// <summary>Reads a file; returns null if it is missing or can't be read. The caller informs the player.</summary>
    public static byte[]? TryReadBytes(string path)
    {
        try
        {
            return AtomicFile.Read(path);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} can't be read now: {failure.Message}");
            return null;
        }
    }

    /// <summary>
    /// Tells the player about a file that could not be read. A damaged file was renamed; any other is still there.
    /// </summary>
    public static void ReportUnreadable(string path) =>
        Notify(File.Exists(path) ? "save_unreachable" : "save_unreadable", Path.GetRelativePath(VEPlayerData.SessionPath, path));

    /// <summary>Waits for a file that another thread writes, and informs the player if that fails.</summary>
    public static IEnumerator<Wait> ReportIfUnwritten(Task<bool> written)
    {
        yield return Wait.For(written);
        if (!written.Result)
            Notify("save_unwritable");
    }

    public static bool TryWrite<T>(string path, T record) where T : class => Try(path, () => RecordFile.Write(path, record));

    public static bool TryWriteText(string path, string text) => Try(path, () => VEPath.WriteText(path, text));

    public static bool TryWriteBytes(string path, byte[] bytes) => Try(path, () => VEPath.WriteBytes(path, bytes));

    public static bool TryDelete(string path) => Try(path, () => VEPath.DeleteFile(path));

    /// <summary>Sets the time of a file's last change to now.</summary>
    public static bool TryTouch(string path) => Try(path, () => File.SetLastWriteTimeUtc(path, DateTime.UtcNow));

    public static bool TryCreateFolder(string path) => Try(path, () => Directory.CreateDirectory(path));

    /// <summary>Waits until the player has closed the message, if there is one: the next scene would close it unread.</summary>
    public static Wait WaitUntilRead()
    {
        if (IsMessageOpen())
        {
            PanelsManager.HideUIPanel<PanelBlocking>();
            PanelsManager.HideUIPanel<PanelProgressSimple>();
        }
        return Wait.Until(() => !IsMessageOpen());
    }

    private static bool Try(string path, Action write)
    {
        try
        {
            write();
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} could not be written: {failure.Message}");
            Notify("save_unwritable");
            return false;
        }
    }

    private static bool IsMessageOpen() => _message is { IsDestroyed: false, active: true };

    public static void Notify(string key, params object[] values)
    {
        if (!IsMessageOpen())
            _message = PanelsManager.ShowUIPanel(nameof(PanelPopupOk), [VELocalization.Get(key, values)]) as PanelPopupOk;
    }
}
