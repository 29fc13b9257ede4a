/*
 * Hands the command line to Launcher.Run with Start as the callback, which configures the backend
 * and networking, registers a builder for each scene under its name, and finally loads one.
 */
using System.Runtime;

namespace Quorvanel;

internal static class Program
{
    private static int Main(string[] words) => Launcher.Run("Quorvanel", words, Start);

    private static void Start(LaunchOptions options)
    {
        // The runtime notes what a start compiles, and has another core compile that ahead of the next one.
        ProfileOptimization.SetProfileRoot(Folders.Shared);
        // Needs the profile root set just before; without a root, no profile is used or recorded.
        ProfileOptimization.StartProfile("start.jit");
        Backend.Configure(options);
        NetworksManager.InitNetworksManager();
        Scene.Register(Splash.SceneName, Splash.BuildScene);
        Scene.Register(Authentication.SceneName, Authentication.BuildScene);
        Scene.Register(Lobby.SceneName, Lobby.BuildScene);
        Scene.Register(Building.SceneName, Building.BuildScene);
        Scene.Register(OnlineRoomScene.SceneName, OnlineRoomScene.BuildScene);
        DevScenes.Register();
        ScriptQueries.Register();
        ColumnBuilder.IsSeen = !options.IsUnseen;
        if (!options.IsHeadless)
            Splash.Preload();
        // Runs last, because a scene named in the options must have its builder registered by
        // then.
        Scene.Load(options.Scene ?? Splash.SceneName);
    }
}
