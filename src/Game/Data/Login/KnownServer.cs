namespace Quorvanel;

/// <summary>
/// What this machine remembers of one server: its entries in the preferences. Those of this machine's own server have plain
/// names, and those of any other end in its identity. So no server's answer changes who the player is on another.
/// </summary>
/// <param name="Identity">The identity that the server has proved; null for this machine's own server.</param>
public sealed record KnownServer(string? Identity)
{
    public const string FolderPrefix = "folder ";

    /// <summary>The server that games on this machine start by themselves.</summary>
    public static KnownServer Own { get; } = new((string?)null);

    /// <summary>Whether a player has played on this server before.</summary>
    public bool HasPlayers => FolderEntries.Any(IsOwn);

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

    /// <summary>Returns the session or the user name that leads to a player's folder on this server; null if there is none.</summary>
    /// <param name="prefix">The start of the names of the entries to search.</param>
    /// <param name="folder">The name of the player's folder.</param>
    public string? FindOwner(string prefix, string? folder) => Preferences.Names.LastOrDefault(name =>
        name.StartsWith(prefix, StringComparison.Ordinal) && IsOwn(name) && Preferences.Get(name, "") == folder)?.Split(' ')[1];

    private bool IsOwn(string entry) => entry.Split(' ').ElementAtOrDefault(2) == Identity;

    private string EntryOf(string name) => Identity == null ? name : $"{name} {Identity}";
}
