namespace Quorvanel;

/// <summary>
/// Tells which of two copies of a player's folder is newer. Each backup is a version of the folder, named by the hash of its
/// archive. A folder lists the versions that it descends from, and so does the copy in every backup. All methods are thread-safe.
/// </summary>
public static class FolderVersions
{
    /// <summary>The maximum length of the list, which is sent in a header. Who is further behind is asked which copy to keep.</summary>
    private const int MaxVersions = 100;

    private const string ListName = "versions";

    /// <summary>
    /// The name of the file that marks a folder as unchanged since a version, and contains that version. Older versions of the
    /// game have written the server's identity there, and had a list for each server.
    /// </summary>
    internal const string UnchangedName = "backed_up_on";

    private const string OlderListPrefix = "backups_";

    /// <summary>Whether a folder contains everything of another one, because it descends from the version that the other still is.</summary>
    public static bool DescendsFrom(string folder, string other) =>
        ReadText(other, UnchangedName) is { } text
        && Read(folder).Contains(ReadText(other, OlderListPrefix + text)?.Split(' ')[^1] ?? text);

    /// <summary>Returns the versions that a folder descends from, the latest last.</summary>
    public static string[] Read(string folder) => !Directory.Exists(folder) ? [] :
    [
        .. Directory.GetFiles(folder, $"{OlderListPrefix}*").Select(path => Path.GetFileName(path)).Append(ListName)
            .SelectMany(name => ReadText(folder, name)?.Split(' ') ?? []).Where(AccountRules.IsSecret).Distinct(),
    ];

    /// <exception cref="IOException">The list can't be written.</exception>
    public static void Add(string folder, IEnumerable<string> versions) =>
        VEPath.WriteText(Path.Combine(folder, ListName), string.Join(' ', Read(folder).Union(versions).TakeLast(MaxVersions)));

    /// <summary>Whether a folder has not changed since its latest version, as after a logout.</summary>
    public static bool IsUnchanged(string folder) => File.Exists(Path.Combine(folder, UnchangedName));

    /// <exception cref="IOException">The mark can't be written.</exception>
    public static void MarkUnchanged(string folder) => VEPath.WriteText(Path.Combine(folder, UnchangedName), Read(folder)[^1]);

    /// <exception cref="IOException">The mark can't be deleted.</exception>
    public static void MarkChanged(string folder) => VEPath.DeleteFile(Path.Combine(folder, UnchangedName));

    private static string? ReadText(string folder, string name) => PlayerFile.TryReadText(Path.Combine(folder, name));
}
