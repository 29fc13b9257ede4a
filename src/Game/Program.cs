namespace Quorvanel;

internal static class Program
{
    private static int Main(string[] words) => Launcher.Run("Quorvanel", words, Start);

    private static void Start(LaunchOptions options)
    {
        Scene.Register("play", HomeScene.Build);
        DevScenes.Register();
        ScriptAnswers.Register();
        Scene.Load(options.Scene ?? "play");
    }
}
