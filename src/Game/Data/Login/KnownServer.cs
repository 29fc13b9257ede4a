namespace Quorvanel;

/// <summary>
/// What this machine remembers of one server: its entries in the preferences. Those of this machine's own server have plain names,
/// by which all versions of the game find them, and those of any other end in its identity. So no server's answer changes who the
/// player is on another.
/// </summary>
/// <param name="Identity">The identity that the server has proved; null for this machine's own server.</param>
public sealed record KnownServer(string? Identity)
{
    public const string FolderPrefix = "folder ";

    /// <summary>Whether a player has played on this machine before.</summary>
    public static bool HasAnyPlayers => FolderEntries.Any();

    /// <summary>Whether a player has played on this server before.</summary>
    public bool HasPlayers => Find(FolderPrefix).Any();

    private static IEnumerable<string> FolderEntries =>
        Preferences.Names.Where(name => name.StartsWith(FolderPrefix, StringComparison.Ordinal));

    /// <summary>An entry, such as the id of a session or the name of a folder; null if there is none.</summary>
    public string? this[string name]
    {
        get => Preferences.Get(EntryOf(name), "") is var value && VEPath.IsPlainName(value) ? value : null;
        set => Preferences.Set(EntryOf(name), value ?? "");
    }

    /// <summary>Returns how many sessions lead to a player's folder, on all servers.</summary>
    public static int CountSessionsOf(string folder) => FolderEntries.Count(name => Preferences.Get(name, "") == folder);

    /// <summary>Returns the name of the player's folder to which a session leads; null before it was first played.</summary>
    public string? FolderOf(string session_id) => this[FolderPrefix + session_id];

    public void SetFolder(string session_id, string? folder) => this[FolderPrefix + session_id] = folder;

    /// <summary>Returns the names of the entries that begin with a prefix, as <see cref="this"/> takes them.</summary>
    public IEnumerable<string> Find(string prefix) =>
        Preferences.Names.Where(name => name.StartsWith(prefix, StringComparison.Ordinal)).Select(name => name.Split(' '))
            .Where(words => words.ElementAtOrDefault(2) == Identity).Select(words => $"{words[0]} {words[1]}");

    /// <summary>Returns the session or the user name that leads to a player's folder on this server; null if there is none.</summary>
    /// <param name="prefix">The start of the names of the entries to search.</param>
    /// <param name="folder">The name of the player's folder.</param>
    public string? FindOwner(string prefix, string? folder) =>
        Find(prefix).LastOrDefault(name => Preferences.Get(EntryOf(name), "") == folder)?.Split(' ')[1];

    private string EntryOf(string name) => Identity == null ? name : $"{name} {Identity}";
}
