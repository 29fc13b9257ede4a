namespace Quorvanel;

/// <summary>The first scene: behind the loading screen it makes all that the game needs, and goes on to the login.</summary>
public sealed class Splash : VEComponent
{
    public const string SceneName = "Splash";

    /// <summary>Each stage fills so much of the bar; the rest belongs to the world of the lobby.</summary>
    private const float ProgressPerStage = 0.1f;

    public static void BuildScene()
    {
        var splash = new GameObject(SceneName).AddComponent<Splash>();
        splash.StartTask(splash.Start());
    }

    private IEnumerator<Wait> Start()
    {
        OldPreferences.MigrateDataTo5_0();
        Startup.RunThrough(StartupStage.Screen);
        var loading = PanelsManager.ShowUIPanel<PanelProgress>();
        yield return Wait.Frame;
        Backend.StartLocalServer();
        yield return Wait.Until(() => loading.Alpha >= 1);

        loading.SetProgress(0);
        var done = 0f;
        for (var stage = StartupStage.Scenery; stage <= StartupStage.Panels; stage++)
        {
            Startup.RunThrough(stage);
            done += ProgressPerStage;
            loading.SetProgress(done);
            yield return Wait.EndOfFrame;
        }

        var maps = MapsManager.instance;
        yield return maps.StartTask(
            maps.DoLoadMap(LobbyMapMeta.actived!, share => loading.SetProgress(float.Lerp(done, 1, share))));
        loading.SetProgress(1);
        yield return PanelsManager.GetUIPanel<PanelFadeInOut>().DoFadeOut();
        Scene.Load(Authentication.SceneName);
    }
}
