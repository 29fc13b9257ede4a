namespace Quorvanel;

/// <summary>The player's first home: what he changes in it, and where he stood, is there again the next time.</summary>
internal sealed class HomeScene : Component, IQuit
{
    private const double SaveInterval = 30;

    public static void Build()
    {
        Startup.Run();
        PanelsManager.HideAllUIPanels();
        PanelsManager.GetUIPanel<PanelFadeInOut>().DoFadeIn();
        var camera = new GameObject("Camera").AddComponent<Camera>();
        camera.Near = 0.05f;
        camera.LayerMask = VEConfiguration.WorldLayers;
        camera.GameObject.AddComponent<FluidView>();
        VECamera.SetCamera(camera);
        var home = camera.GameObject.AddComponent<HomeScene>();
        home.StartTask(home.Load(camera));
    }

    public void Quit() => MapsManager.activedMapManager?.SaveMapDataFully();

    protected override void OnDestroy()
    {
        MapsManager.activedMapManager?.SaveMapDataQuicklyForce();
        PlayersManager.localPlayer = null;
        Window.Main.CapturesPointer = false;
    }

    private IEnumerator<Wait> Load(Camera camera)
    {
        MapsManager.instance.GameObject.Destroy();
        yield return Startup.LoadLastPlayer();
        var maps = MapsManager.instance;
        var loading = LoadingScreen.Show();
        var home = ThirdPartyMapsManager.GetNewlyCreatedMap(ClassesManager.HOME)!;
        yield return maps.StartTask(maps.DoLoadMap(home, loading.SetProgress));
        if (maps.GetMap(home) == null)
        {
            var garden = File.ReadAllBytes(ClassesManager.GetHomeTemplates()[0].DataPath);
            yield return maps.StartTask(maps.DoLoadRemoteMap(home, Records.Decode<Map>(garden), loading.SetProgress));
        }
        var manager = maps.ShowMap(home)!;
        loading.active = false;

        var player = new HomePlayer(manager.map, camera);
        PlayersManager.localPlayer = player;
        if (!PanelsManager.instance.IsRegistered(nameof(PanelHome)))
            PanelsManager.instance.RegisterPanel<PanelHome>(VEConfiguration.LayerUIPanel1);
        camera.GameObject.AddComponent<HomeTools>().Begin(player, PanelsManager.ShowUIPanel<PanelHome>());
        Window.Main.CapturesPointer = true;
        while (true)
        {
            yield return Wait.RealSeconds(SaveInterval);
            manager.SaveMapDataQuickly();
        }
    }
}
