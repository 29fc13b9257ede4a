namespace Quorvanel.Engine;

/// <summary>The folders of the program's files.</summary>
public static class Folders
{
    /// <summary>
    /// The folder of the shipped textures, sounds and maps: "assets" beside the program or beside a folder that contains it.
    /// </summary>
    public static string Assets => field ??= FindAssets();

    /// <summary>
    /// The folder of files that all games on this machine share. It has the program's name, unless the command line says
    /// another.
    /// </summary>
    public static string Shared { get; set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        AppDomain.CurrentDomain.FriendlyName);

    /// <summary>The folder of the player's own files. A second game on this machine uses a subfolder of the shared one.</summary>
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
