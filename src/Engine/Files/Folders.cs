namespace Quorvanel.Engine;

/// <summary>Where the program's files are.</summary>
public static class Folders
{
    private static string? _assets;

    /// <summary>What the game shows and plays: the folder "assets" beside the program or beside a folder around it.</summary>
    public static string Assets => _assets ??= FindAssets();

    /// <summary>What the games on this machine share: a folder with the program's name, unless another is asked for.</summary>
    public static string Shared { get; set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        AppDomain.CurrentDomain.FriendlyName);

    /// <summary>The player's own files. Those of a second game lie in a folder inside the shared one.</summary>
    public static string Data { get; set; } = Shared;

    private static string FindAssets()
    {
        for (var folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
        {
            var assets = Path.Combine(folder, "assets");
            if (Directory.Exists(assets))
                return assets;
        }
        throw new DirectoryNotFoundException("The folder 'assets' with the game's files is missing.");
    }
}
