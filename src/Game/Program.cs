namespace Quorvanel;

internal static class Program
{
    private static int Main(string[] words) => Launcher.Run("Quorvanel", words, Start);

    private static void Start(LaunchOptions options)
    {
        Scene.Register("blocks", BlockGallery.Build);
        Scene.Register("interface", InterfaceGallery.Build);
        Scene.Register("world", WorldScene.Build);
        Scene.Register("play", HomeScene.Build);
        Scene.Load(options.Scene ?? "play");
    }
}
