/*
 * Opens the home map and keeps it saved for as long as the scene lives. Build prepares the game
 * and starts Load, which loads the saved home or unpacks a template, shows it, puts the player in
 * it and ends in a loop that saves every 30 seconds. OnDestroy and Quit save once more, and
 * OnDestroy also disconnects the players, clears the overlay and frees the pointer.
 */
namespace Quorvanel;

/// <summary>The player's first home: what he changes in it, and where he stood, is there again the next time.</summary>
internal sealed class HomeScene : Component, IQuit
{
    private const double SaveInterval = 30;

    /// <summary>Grass, planks, stone bricks, a door and a ladder.</summary>
    private static readonly DataBlock[] _firstMaterials = [new(2), new(5), new(98), new(64), new(65)];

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
        // The save comes before the players are disconnected. The null checks here and in Quit
        // cover an end of the scene while no map is active.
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
    }

    private static void ShowHud()
    {
        var hud = PanelsManager.GetUIPanel<PanelHUD>();
        PlayersManager.overlay = hud;
        hud.ShowHUDForBuilding();
        PanelsManager.ShowUIPanel<PanelHUD>();
        hud.building.Choose(0);
    }

    /// <summary>Whoever has chosen no materials yet gets some, so that he can build at once.</summary>
    private static void OfferFirstMaterials()
    {
        var slots = Enumerable.Range(0, VEPlayerData.Settings.SHORTCUT_MATERIALS_COUNT);
        if (slots.Any(slot => VEPlayerData.Settings.GetShortcutMaterial(slot) != null))
            return;
        // Enumerable.Reverse gives a new sequence and leaves the shared array as it is. The blocks
        // are added from last to first: 65, 64, 98, 5, 2.
        foreach (var block in Enumerable.Reverse(_firstMaterials))
            VEPlayerData.Settings.AddShortcutMaterial(ItemBlocksManager.GetBlock(block.blockID, 0)!);
    }

    private IEnumerator<Wait> Load()
    {
        MapsManager.instance.GameObject.Destroy();
        yield return Startup.LoadLastPlayer();
        // Read only now, since the earlier instance was destroyed above, and a reference taken
        // before the wait would still point to it.
        var maps = MapsManager.instance;
        var loading = LoadingScreen.Show();
        var home = ThirdPartyMapsManager.GetNewlyCreatedMap(ClassesManager.HOME)!;
        yield return maps.StartTask(maps.DoLoadMap(home, loading.SetProgress));
        // If loading has brought no home, the first template is decoded and loaded under the same
        // key, so that ShowMap has a map in either case.
        if (maps.GetMap(home) == null)
        {
            var garden = File.ReadAllBytes(ClassesManager.GetHomeTemplates()[0].DataPath);
            yield return maps.StartTask(maps.DoLoadRemoteMap(home, Records.Decode<Map>(garden), loading.SetProgress));
        }
        var manager = maps.ShowMap(home)!;
        loading.active = false;

        Enter(PlayersManager.localPlayer, manager.map);
        OfferFirstMaterials();
        ShowHud();
        while (true)
        {
            yield return Wait.RealSeconds(SaveInterval);
            manager.SaveMapDataQuickly();
        }
    }
}
