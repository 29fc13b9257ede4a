namespace Quorvanel;

/// <summary>The first scene: behind the loading screen it makes all that the game needs, and goes on to the login.</summary>
public sealed class Splash : VEComponent
{
    public const string SceneName = "Splash";

    /// <summary>Each of the four stages fills so much of the bar; the rest belongs to the world of the lobby.</summary>
    private const float StageShare = 0.1f, WorldShare = 0.6f;

    private PanelProgress _loading = null!;
    private int _stagesDone;
    private float _worldDone;

    /// <summary>Has other threads begin with what needs no window, while that opens.</summary>
    public static void WorkAhead()
    {
        Task.Run(() => SpriteAtlas.Load(Sprite.AtlasPath).Texture.Prefetch());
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
        Startup.RunThrough(StartupStage.Screen);
        _loading = PanelsManager.ShowUIPanel<PanelProgress>();
        _loading.SetProgress(0);
        yield return Wait.Frame;
        Backend.WarmUpLocalServer();

        yield return RunStage(StartupStage.Scenery);
        yield return RunStage(StartupStage.Blocks);
        // Other threads read, light and mesh the world meanwhile.
        var world = MapsManager.instance.StartTask(MapsManager.instance.DoLoadMap(LobbyMapMeta.actived!, ReportWorld));
        yield return RunStage(StartupStage.Catalogues);
        yield return RunStage(StartupStage.Panels);
        yield return world;
        yield return Wait.Until(() => _loading.Alpha >= 1);
        yield return Wait.Frame;

        ReportWorld(1);
        VEAudioPlayer.instance?.Prefetch(LobbyMapMeta.actived!.music);
        yield return PanelsManager.fade.DoFadeOut();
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
