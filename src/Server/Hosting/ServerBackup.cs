namespace Quorvanel.Server;

/// <summary>
/// Copies the server's folder to a new one, from which a server can be started. The server may run and change it meanwhile.
/// </summary>
internal static class ServerBackup
{
    /// <exception cref="SettingException">There is no server in the folder, or the copy would lie where it can't.</exception>
    public static async Task WriteAsync(ServerSettings settings)
    {
        var source = new ServerFolder(settings.Folder);
        var target = Path.GetFullPath(settings.Backup!);
        var database = settings.Database == null ? source.PathOf(SqlDatabase.FileName) : null;
        if (!Directory.Exists(source.Path) || database != null && !File.Exists(database))
            throw new SettingException($"There is no server's database in {source.Path}. Choose another --Folder.");
        if (Path.Exists(target) || target.StartsWith(source.Path + Path.DirectorySeparatorChar, StringComparison.Ordinal))
            throw new SettingException($"The backup must be a new folder outside of the server's, not {target}.");

        // A backup that was interrupted must not look like a complete one.
        var unfinished = new ServerFolder(target + ".unfinished");
        if (Directory.Exists(unfinished.Path))
            Directory.Delete(unfinished.Path, recursive: true);
        unfinished.Create();
        // Rows refer to objects that were stored before them, so the rows are copied first.
        if (database != null)
        {
            using var rows = SqlDatabase.Sqlite(database);
            await rows.CopyToAsync(unfinished.PathOf(SqlDatabase.FileName));
            // Players may replace their backups before those are copied. Without a row, a backup has the version of its content. Data of
            // older servers have no such rows.
            using var copiedRows = SqlDatabase.Sqlite(unfinished.PathOf(SqlDatabase.FileName));
            if (await copiedRows.TextAsync($"SELECT name FROM sqlite_master WHERE name = 'backups'") != null)
                await copiedRows.ExecuteAsync($"DELETE FROM backups");
        }
        CopyFiles(source.Path, unfinished.Path, IsLasting);
        Directory.Move(unfinished.Path, target);
        Console.WriteLine($"{target} is a copy of {source.Path}.");
    }

    /// <summary>Whether a file or folder is still of use after the server has ended. The database is copied by itself.</summary>
    private static bool IsLasting(string name) =>
        !name.StartsWith("server.", StringComparison.Ordinal) && name is not ("games.lock" or "address.json" or "incoming");

    private static void CopyFiles(string source, string target, Func<string, bool> isCopied)
    {
        Directory.CreateDirectory(target);
        foreach (var folder in Directory.EnumerateDirectories(source).Where(path => isCopied(Path.GetFileName(path))))
            CopyFiles(folder, Path.Combine(target, Path.GetFileName(folder)), _ => true);
        foreach (var file in Directory.EnumerateFiles(source).Where(path => isCopied(Path.GetFileName(path))))
        {
            try
            {
                // Objects are replaced by renaming, so a copy has either the old or the new content.
                File.Copy(file, Path.Combine(target, Path.GetFileName(file)));
            }
            catch (FileNotFoundException)
            {
                // A player has deleted it a moment ago.
            }
        }
    }
}
