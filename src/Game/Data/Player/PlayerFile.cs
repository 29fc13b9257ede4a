namespace Quorvanel;

/// <summary>Reads and writes records that the player would miss, and tells him when that fails.</summary>
internal static class PlayerFile
{
    private static PanelPopupOk? _message;

    /// <summary>The record; null if there is none, or if the file was damaged and has been put aside.</summary>
    public static T? Read<T>(string path) where T : class
    {
        if (!File.Exists(path))
            return null;
        var record = RecordFile.Read<T>(path);
        if (record == null)
            TellUnread(path);
        return record;
    }

    /// <summary>Null if the file is missing or can't be read. The caller tells the player.</summary>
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

    /// <summary>Says what became of an unread file: a damaged one was put aside, any other is still there.</summary>
    public static void TellUnread(string path) =>
        Notify(File.Exists(path) ? "save_unreachable" : "save_unreadable", Path.GetRelativePath(VEPlayerData.SessionPath, path));

    /// <summary>The task that waits for a file that another thread writes, and tells the player if that fails.</summary>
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

    public static bool TryCreateFolder(string path) => Try(path, () => Directory.CreateDirectory(path));

    /// <summary>Until the player has closed the message, if there is one: the next screen would sweep it away unread.</summary>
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
