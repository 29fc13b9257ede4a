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
        var home = new GameObject("Home").AddComponent<HomeScene>();
        home.StartTask(home.Load());
    }

    public void Quit() => MapsManager.activedMapManager?.SaveMapDataFully();

    protected override void OnDestroy()
    {
        MapsManager.activedMapManager?.SaveMapDataQuicklyForce();
        if (PlayersManager.activeLocalPlayer != null)
            PlayersManager.OnAllPlayersDisconnected();
        PlayersManager.overlay = null;
        Window.Main.CapturesPointer = false;
    }

    private static void Enter(LocalPlayer player, Map map)
    {
        player.active = player.canCraft = player.canFly = true;
        player.standOnMap = StandOnMapCategory.Crafting;
        player.Teleport(map.spawnPosition);
        player.headDirection = map.spawnForward;
        player.RefreshPlayerProfile();
        player.SetAppearanceProfile(ignorePet: false);
        player.RefreshPlayerModel();
    }

    private IEnumerator<Wait> Load()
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

        Enter(PlayersManager.localPlayer, manager.map);
        GameObject.AddComponent<DesktopControls>();
        if (!PanelsManager.instance.IsRegistered(nameof(PanelHome)))
            PanelsManager.instance.RegisterPanel<PanelHome>(VEConfiguration.LayerUIPanel1);
        PlayersManager.overlay = PanelsManager.ShowUIPanel<PanelHome>();
        Window.Main.CapturesPointer = true;
        while (true)
        {
            yield return Wait.RealSeconds(SaveInterval);
            manager.SaveMapDataQuickly();
        }
    }
}
