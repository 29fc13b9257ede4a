namespace Quorvanel;

internal static class Program
{
    private static int Main(string[] words) => Launcher.Run("Quorvanel", words, Start);

    private static void Start(LaunchOptions options)
    {
        Backend.Configure(options);
        Scene.Register(Authentication.SceneName, Authentication.BuildScene);
        Scene.Register(Authentication.LobbySceneName, HomeScene.Build);
        Scene.Register("play", HomeScene.Build);
        DevScenes.Register();
        ScriptAnswers.Register();
        // Most scripts are not about the server, and need not wait for it.
        Scene.Load(options.Scene ?? (options.Script == null ? Authentication.SceneName : "play"));
    }
}
