namespace Quorvanel;

/// <summary>
/// The first scene. It loads everything that the game needs behind the loading screen, and goes on to the login.
/// </summary>
public sealed class Splash : VEComponent
{
    public const string SceneName = "Splash";

    /// <summary>The share of the progress bar for each of the four start-up stages, and for loading the lobby's world.</summary>
    private const float StageShare = 0.1f, WorldShare = 0.6f;

    private PanelProgress _loading = null!;
    private int _stagesDone;
    private float _worldDone;

    /// <summary>Starts the loading that needs no window on other threads, while the window opens.</summary>
    public static void Preload()
    {
        Task.Run(static () => Sprite.Atlas.Texture.Prefetch());
        Task.Run(AtlasesManager.PrefetchFirstAtlas);
        Task.Run(Startup.LoadTables);
    }

    public static void BuildScene()
    {
        var splash = new GameObject(SceneName).AddComponent<Splash>();
        splash.StartTask(splash.Start());
    }

    private IEnumerator<Wait> Start()
    {
        OldPreferences.MigrateDataTo5_0();
        OldPreferences.SeparateServers();
        DividedPlayer.Merge();
        Startup.RunThrough(StartupStage.Screen);
        _loading = PanelsManager.ShowUIPanel<PanelProgress>();
        _loading.SetProgress(0);
        yield return Wait.Frame;
        Backend.WarmUpLocalServer();

        yield return RunStage(StartupStage.Scenery);
        yield return RunStage(StartupStage.Blocks);
        // Other threads load, light and mesh the lobby's world meanwhile.
        var world = MapsManager.instance.StartTask(MapsManager.instance.DoLoadMap(LobbyMapMeta.actived!, ReportWorld));
        yield return RunStage(StartupStage.Catalogues);
        yield return RunStage(StartupStage.Panels);
        yield return world;
        yield return Wait.Until(() => _loading.Alpha >= 1);
        yield return Wait.Frame;

        ReportWorld(1);
        VEAudioPlayer.instance?.Prefetch(LobbyMapMeta.actived!.music);
        Scene.Load(Authentication.SceneName);
    }

    private Wait RunStage(StartupStage stage)
    {
        Startup.RunThrough(stage);
        _stagesDone++;
        ShowProgress();
        return Wait.EndOfFrame;
    }

    private void ReportWorld(float done)
    {
        _worldDone = done;
        ShowProgress();
    }

    private void ShowProgress() => _loading.SetProgress(_stagesDone * StageShare + _worldDone * WorldShare);
}
