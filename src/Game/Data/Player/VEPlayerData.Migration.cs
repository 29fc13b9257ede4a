namespace Quorvanel;

/// <content>Creates this machine's first record from the data of an early version.</content>
public static partial class VEPlayerData
{
    /// <summary>The maximum number of file names in the message about damaged files.</summary>
    private const int MaxNamesTold = 4;

    /// <summary>The method that creates the record for the player's folder, and lists the files to be copied there.</summary>
    public static Func<string, OlderFiles, VEData>? Migrate { get; set; }

    /// <summary>
    /// The file that marks the migration as done. No other player on this machine inherits the data of the early version.
    /// </summary>
    private static string TokenPath => Path.Combine(PlayersPath, "token.bin");

    private static bool CanMigrate => Migrate != null && !HasRecord(SessionPath) && !File.Exists(TokenPath);

    /// <summary>
    /// Copies the files first and saves the record last, so that an interrupted migration starts again. If the files can't be
    /// copied, no record is loaded.
    /// </summary>
    private static IEnumerator<Wait> MigrateRecord(string path)
    {
        var files = new OlderFiles();
        var data = Migrate!(SessionPath, files);
        if (files.Count > 0)
        {
            var box = PanelsManager.ShowUIPanel<PanelProgressSimple>();
            var writing = Task.Run(files.TryWrite);
            yield return Wait.Until(() =>
            {
                box.UpdateProgress(VELocalization.Get("older_copying"), files.Progress);
                return writing.HasEnded();
            });
            PanelsManager.HideUIPanel<PanelProgressSimple>();
            if (!writing.Result)
            {
                PlayerFile.Notify("older_unwritable");
                yield break;
            }
        }
        if (files.LeftOut.Count > 0)
            PlayerFile.Notify("older_left_out", ListNames(files.LeftOut));
        BeginRecord(path, data);
    }

    private static string ListNames(IReadOnlyList<string> names) =>
        string.Join(", ", names.Take(MaxNamesTold)) + (names.Count > MaxNamesTold ? " …" : "");

    private static void NoteMigration() => PlayerFile.TryWriteText(TokenPath, $"{DateTime.Now}");
}
