namespace Quorvanel;

internal static class Program
{
    private static int Main(string[] words) => Launcher.Run("Quorvanel", words, Start);

    private static void Start(LaunchOptions options)
    {
        Register("blocks", BlockGallery.Build);
        Register("interface", InterfaceGallery.Build);
        Register("world", WorldScene.Build);
        Register("play", HomeScene.Build);
        Scene.Load(options.Scene ?? "play");
    }

    /// <summary>These scenes have nothing in common: each begins without the maps, panels and sounds of the last one.</summary>
    private static void Register(string name, Action build) => Scene.Register(name, () =>
    {
        VEPersistent.instance.GameObject.Destroy();
        build();
    });
}
