namespace Quorvanel;

/// <summary>Whether a newer game than this one has been published.</summary>
public static class VEVersion
{
    public static Version Own { get; } = new(7, 8);

    /// <summary>Null unless it is newer than <see cref="Own"/>.</summary>
    public static string? version_new_string { get; private set; }

    public static bool HasNewVersion => version_new_string != null;

    public static string NewVersionContent => $"[FFFF55]- {version_new_string}[-]";

    /// <param name="remote">The latest version, as the server tells it. What is no version counts as none.</param>
    public static void HandleVersion(string? remote) =>
        version_new_string = Version.TryParse(remote, out var latest) && latest > Own ? remote : null;
}
