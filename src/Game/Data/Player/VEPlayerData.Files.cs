namespace Quorvanel;

/// <summary>Loads and saves the player's record.</summary>
public static partial class VEPlayerData
{
    public const string RecordFileName = "data.dat";

    /// <summary>The extension of a second copy of the record, which is read if the record is damaged.</summary>
    private const string SpareExtension = ".spare";

    private const int CoinsPerFurniture = 10;

    /// <summary>The file with the id that replaces the record's own on the present server, if there is one.</summary>
    private static string IdentifyPath => Path.Combine(SessionPath, $"identify_{Backend.Identity?.Replace(':', '_')}");

    /// <summary>The file that the record was read from. It is only saved there, even if the session has changed.</summary>
    private static string? _recordPath;

    /// <summary>The data that is loaded, saved and unloaded with the record, in this order.</summary>
    public static IReadOnlyList<PlayerDataPart> Parts { get; set; } = [];

    public static bool IsLoaded => _recordPath != null;

    /// <summary>The folder of the player's own files.</summary>
    public static string SessionPath => GetSessionPath(Authentication.SessionId);

    private static string PlayersPath => Path.Combine(Folders.Data, "players_data");

    /// <summary>Returns the folder to which a session on the present server leads.</summary>
    /// <exception cref="ArgumentException">The id can't be the name of a folder.</exception>
    public static string GetSessionPath(string session_id) =>
        VEPath.CombineName(PlayersPath, Backend.Server.FolderOf(session_id) ?? session_id);

    /// <summary>
    /// Whether this machine has a readable record of a session. If the record and its copy are damaged, they are renamed, and a
    /// message asks the player to log in again.
    /// </summary>
    public static bool HasSoundRecord(string session_id)
    {
        var path = Path.Combine(GetSessionPath(session_id), RecordFileName);
        if (!File.Exists(path) && !File.Exists(path + SpareExtension))
            return false;
        var isSound = ReadRecord(path) != null;
        if (!isSound)
            PlayerFile.Notify("save_in_backup");
        return isSound;
    }

    /// <summary>Whether there is a record or its copy in a player's folder.</summary>
    public static bool HasRecord(string folder) =>
        Path.Combine(PlayersPath, folder, RecordFileName) is var path && (File.Exists(path) || File.Exists(path + SpareExtension));

    public static string[] VersionsOf(string folder) => FolderVersions.Read(Path.Combine(PlayersPath, folder));

    /// <summary>Whether a folder belongs to an account that has logged out, and whose owner probably logs in again.</summary>
    public static bool HasLoggedOut(string folder) => FolderVersions.GetUnchanged(Path.Combine(PlayersPath, folder)) != null;

    /// <summary>
    /// Returns the name of the folder that was played last; null if there is none. Those of accounts that have logged out come
    /// after all others.
    /// </summary>
    public static string? FindLatestFolder(Predicate<string> isWanted) =>
        !Directory.Exists(PlayersPath) ? null : Directory.GetDirectories(PlayersPath)
            // A name with an extension is that of a backup which is being restored.
            .Select(path => Path.GetFileName(path)).Where(folder => !Path.HasExtension(folder) && HasRecord(folder) && isWanted(folder))
            .MaxBy(folder => (!HasLoggedOut(folder), Directory.GetLastWriteTimeUtc(Path.Combine(PlayersPath, folder))));

    /// <summary>
    /// Loads the current session's record and all that the player has created. The record is available before the task first
    /// waits, unless files of an early version have to be migrated. If a file was damaged, the task ends when the player has
    /// closed the message about it. If the disk is too full for the migration, nothing is loaded, and a later call tries again.
    /// </summary>
    public static IEnumerator<Wait> LoadPlayerData()
    {
        UnloadPlayerData();
        Authentication.ChooseFolder(Authentication.SessionId);
        var path = Path.Combine(SessionPath, RecordFileName);
        if (CanMigrate)
        {
            for (var migrating = MigrateRecord(path); migrating.MoveNext();)
                yield return migrating.Current;
        }
        else
        {
            LoadRecord(path);
        }
        if (!IsLoaded)
        {
            yield return PlayerFile.WaitUntilRead();
            yield break;
        }
        // From now on the folder changes, so it no longer matches its backup.
        PlayerFile.TryDelete(Path.Combine(SessionPath, FolderVersions.UnchangedName));
        PlayerFile.TryTouch(SessionPath);
        ForgetWithdrawnMode();
        RefundFurniture();

        foreach (var part in Parts)
        {
            part.Load?.Invoke();
            if (part.LoadInSteps != null)
                yield return VEPersistent.instance.StartTask(part.LoadInSteps());
        }
        yield return PlayerFile.WaitUntilRead();
    }

    /// <summary>Saves the record and its <see cref="Parts"/> if they have changed. The player is informed of a failure.</summary>
    /// <param name="force_update">Whether to save the record in any case. Needed after changing its entries directly.</param>
    /// <returns>Whether the files are up to date.</returns>
    public static bool SavePlayerData(bool force_update)
    {
        if (_recordPath == null)
            return true;
        // The record must not name creations whose files are missing.
        var hasRest = !PlayerFile.WriteRest();
        if (_data_updated || force_update)
            _data_updated = !WriteRecord(_recordPath);
        var unsaved = Parts.Count(part => part.Save?.Invoke() == false);
        return unsaved == 0 && !_data_updated && !hasRest;
    }

    /// <summary>Saves what has changed and unloads the record. Nothing is written to its folder afterwards.</summary>
    public static void UnloadPlayerData()
    {
        SavePlayerData(force_update: false);
        ForgetPlayerData();
    }

    /// <summary>Unloads the record without saving it.</summary>
    public static void ForgetPlayerData()
    {
        _data = VEPlayerDataGenerator.Blank();
        Identify = _data.identify;
        _data_updated = false;
        _recordPath = null;
        PlayerFile.ForgetRest();
        foreach (var part in Parts)
            part.Forget?.Invoke();
    }

    private static bool WriteRecord(string path)
    {
        if (!PlayerFile.TryWrite(path, _data))
            return false;
        RecordFile.WriteCopyLater(path + SpareExtension, _data);
        return true;
    }

    /// <summary>Reads the record, or its copy if it is damaged; returns null if neither can be read.</summary>
    private static VEData? ReadRecord(string path)
    {
        var record = RecordFile.Read<VEData>(path);
        // A file that still exists is not damaged, only unreadable for now.
        if (record != null || File.Exists(path) || RecordFile.Read<VEData>(path + SpareExtension) is not { } copy)
            return record;
        PlayerFile.Notify("save_restored");
        PlayerFile.TryWrite(path, copy);
        return copy;
    }

    private static void LoadRecord(string path)
    {
        var exists = File.Exists(path);
        if (ReadRecord(path) is not { } stored)
        {
            if (exists)
                PlayerFile.ReportUnreadable(path);
            // The lost record has listed the maps.
            if (Directory.Exists(Path.Combine(SessionPath, "maps")))
                PlayerFile.TryWriteText(Path.Combine(SessionPath, RestoredNoteName), "");
            Array.ForEach(FolderVersions.ListsIn(SessionPath), path => PlayerFile.TryDelete(path));
            BeginRecord(path, VEPlayerDataGenerator.Blank());
            return;
        }
        SetRecord(path, stored);
        // The game was stopped between the migration and writing this file.
        if (!File.Exists(TokenPath) && _data.identify == Preferences.Get("identify", ""))
            NoteMigration();
    }

    private static void BeginRecord(string path, VEData data)
    {
        SetRecord(path, data);
        if (SavePlayerData(force_update: true) && !File.Exists(TokenPath))
            NoteMigration();
    }

    private static void SetRecord(string path, VEData data)
    {
        _recordPath = path;
        _data = data;
        VEDataRepair.Repair(_data);
        // Earlier versions of the game have put a colon into some names, which Windows refuses.
        var other = PlayerFile.TryReadText(IdentifyPath) ?? PlayerFile.TryReadText(IdentifyPath.Replace("identify_host_", "identify_host:"));
        Identify = VEPath.IsPlainName(other) ? other : _data.identify;
    }

    /// <summary>
    /// Resets the settings of a room if they select a third mode of the hiding game, which has two.
    /// </summary>
    private static void ForgetWithdrawnMode()
    {
        if (Settings.GetRoomField(GameIds.Disguise, "MODE") != "2")
            return;
        Settings.SetRoomField(GameIds.Disguise, "NAME", $"Room {GameRandom.Shared.Next(1000, 10000)}");
        Settings.SetRoomField(GameIds.Disguise, "MODE", "0");
    }

    private static void RefundFurniture()
    {
        if (_data.items.furnitures is not { Count: > 0 } furniture)
            return;
        var pieces = furniture.Values.Sum(count => (long)Math.Max(count, 0));
        Earn(int.CreateSaturating(pieces * CoinsPerFurniture));
        furniture.Clear();
    }
}
