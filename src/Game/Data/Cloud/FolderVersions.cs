namespace Quorvanel;

/// <summary>
/// Tells which of two copies of a player's folder is newer. Each backup is a version of the folder, named by the hash of its
/// archive and by that of its content. A folder lists the versions that it descends from, and so does the copy in every backup. All
/// methods are thread-safe.
/// </summary>
public static class FolderVersions
{
    /// <summary>
    /// The name of the file that marks a folder as unchanged since a version, and contains that version. Earlier versions of the game
    /// have written the server's identity there, and had a list for each server.
    /// </summary>
    internal const string UnchangedName = "backed_up_on";

    internal const string ListName = "versions", OlderListPrefix = "backups_";

    /// <summary>
    /// The maximum number of names, which are sent in a header. Each backup adds up to three. Who is further behind is asked which copy
    /// to keep.
    /// </summary>
    private const int MaxVersions = 200;

    /// <summary>Returns the versions that a folder descends from, the latest last.</summary>
    public static string[] Read(string folder) =>
        [.. ListsIn(folder).SelectMany(path => PlayerFile.TryReadText(path)?.Split(' ') ?? []).Where(AccountRules.IsSecret).Distinct()];

    public static void Add(string folder, IEnumerable<string> versions) =>
        VEPath.WriteText(Path.Combine(folder, ListName), string.Join(' ', Read(folder).Union(versions).TakeLast(MaxVersions)));

    /// <summary>Returns the version that a folder still is, as after a logout; null if it has changed.</summary>
    public static string? GetUnchanged(string folder) =>
        PlayerFile.TryReadText(Path.Combine(folder, UnchangedName)) is not { } text ? null
            : PlayerFile.TryReadText(Path.Combine(folder, OlderListPrefix + text))?.Split(' ')[^1] ?? text;

    public static void MarkUnchanged(string folder) => VEPath.WriteText(Path.Combine(folder, UnchangedName), Read(folder)[^1]);

    /// <summary>Returns the files that list a folder's versions. If it loses its record, it does not descend from them any more.</summary>
    public static string[] ListsIn(string folder) => !Directory.Exists(folder) ? []
        : [.. Directory.GetFiles(folder, $"{OlderListPrefix}*"), Path.Combine(folder, ListName)];
}
