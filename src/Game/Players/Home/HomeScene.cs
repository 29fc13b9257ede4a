namespace Quorvanel;

/// <summary>The player's first home: what he changes in it, and where he stood, is there again the next time.</summary>
internal sealed class HomeScene : Component, IQuit
{
    private const double SaveInterval = 30;

    private static readonly ThirdPartyMapMeta _home = new(new VEDataMap3rd
    {
        game = "HM", id = "Home6", name = "Home6",
        max = MapLayouts.Homes[0].Max,
        min_valid = MapLayouts.Homes[0].BuildRegion.Min,
        max_valid = MapLayouts.Homes[0].BuildRegion.Max,
    });

    public static void Build()
    {
        Startup.Run();
        PanelsManager.HideAllUIPanels();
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
        yield return maps.StartTask(maps.DoLoadMap(_home, loading.SetProgress));
        if (maps.GetMap(_home) == null)
        {
            var garden = File.ReadAllBytes(Path.Combine(Folders.Assets, "Maps", "HT", _home.mapName, "data.bin"));
            yield return maps.StartTask(maps.DoLoadRemoteMap(_home, Records.Decode<Map>(garden), loading.SetProgress));
        }
        var manager = maps.ShowMap(_home)!;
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
