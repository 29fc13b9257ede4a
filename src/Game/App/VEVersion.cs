namespace Quorvanel;

/// <summary>Tells whether a newer version of the game has been published.</summary>
public static class VEVersion
{
    /// <summary>The version of this game, which <c>./publish</c> raises.</summary>
    public static Version Own { get; } = Version.Parse(typeof(VEVersion).Assembly.GetName().Version!.ToString(2));

    /// <summary>The latest published version; null unless it is newer than <see cref="Own"/>.</summary>
    public static string? version_new_string { get; private set; }

    public static bool HasNewVersion => version_new_string != null;

    public static string NewVersionContent => $"[FFFF55]- {version_new_string}[-]";

    /// <param name="remote">The latest version according to the server. Text that is no version number is ignored.</param>
    public static void HandleVersion(string? remote) =>
        version_new_string = Version.TryParse(remote, out var latest) && latest > Own ? remote : null;
}
