using System.Text;

namespace Quorvanel;

/// <summary>Reads and writes important files of the player, and shows a message if that fails.</summary>
internal static class PlayerFile
{
    /// <summary>
    /// Writes the latest content of files that are not on the disk yet, by their paths. If that has failed, the player still has
    /// the content in the game, so the next save tries again.
    /// </summary>
    private static readonly Dictionary<string, Action> _unwritten = [];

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

    public static string? TryReadText(string path) => TryReadBytes(path) is { } text ? Encoding.UTF8.GetString(text) : null;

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

    /// <summary>
    /// Writes a record on another thread; until then, nothing else may use it. The player is informed if that fails.
    /// </summary>
    public static void WriteLater<T>(string path, T record) where T : class
    {
        VEPersistent.instance.StartTask(Steps());

        IEnumerator<Wait> Steps()
        {
            var write = _unwritten[path] = () => RecordFile.Write(path, record);
            var written = RecordFile.WriteLater(path, record);
            yield return Wait.For(written);
            if (!written.Result)
                Notify("save_unwritable");
            else if (_unwritten.GetValueOrDefault(path) == write)
                _unwritten.Remove(path);
        }
    }

    public static bool TryWrite<T>(string path, T record) where T : class => TryWrite(path, () => RecordFile.Write(path, record));

    public static bool TryWriteText(string path, string text) => TryWrite(path, () => VEPath.WriteText(path, text));

    public static bool TryWriteBytes(string path, byte[] bytes) => TryWrite(path, () => VEPath.WriteBytes(path, bytes));

    /// <summary>Tries again to write the files that could not be written.</summary>
    /// <returns>Whether all of them are written now.</returns>
    public static bool WriteRest()
    {
        var isWritten = true;
        foreach (var (path, write) in _unwritten.Where(file => AtomicFile.IsUnsaved(file.Key)).ToArray())
            isWritten &= TryWrite(path, write);
        return isWritten;
    }

    /// <summary>Forgets the files that could not be written, because the player's folder is no longer in use.</summary>
    public static void ForgetRest() => _unwritten.Clear();

    public static bool TryDelete(string path)
    {
        _unwritten.Remove(path);
        return Try(path, () => VEPath.DeleteFile(path));
    }

    /// <summary>Sets the time of a folder's last change to now.</summary>
    public static bool TryTouch(string path) => Try(path, () => Directory.SetLastWriteTimeUtc(path, DateTime.UtcNow));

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

    private static bool TryWrite(string path, Action write)
    {
        _unwritten[path] = write;
        return Try(path, write) && _unwritten.Remove(path);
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
