namespace Quorvanel;

/// <summary>The scene in which the player builds alone on one of the player's own maps.</summary>
public sealed class Building : RoomScene, IQuit
{
    public const string SceneName = "Building";

    private const double SaveInterval = 30;

    private ThirdPartyMapMeta _meta = null!;

    /// <summary>
    /// The loaded map. It is null until the player stands in it, so that a map that failed to load is never saved.
    /// </summary>
    private MapManager? _manager;

    public static ThirdPartyMapMeta? buildingMapMeta { get; private set; }

    /// <summary>Loads this scene with a map.</summary>
    public static void Open(ThirdPartyMapMeta meta)
    {
        buildingMapMeta = meta;
        VEAudioPlayer.instance?.StopAllAudios();
        Scene.Load(SceneName);
    }

    public static void BuildScene()
    {
        if (buildingMapMeta == null)
        {
            Scene.Load(Splash.SceneName);
            return;
        }
        var building = new GameObject(SceneName).AddComponent<Building>();
        building._meta = buildingMapMeta;
        building.StartTask(building.Enter());
    }

    public void Quit() => _manager?.SaveMapDataFully();

    /// <summary>Saves the map and returns to the lobby. If saving fails, the player may stay and try again.</summary>
    public override IEnumerator<Wait> LeaveRoom()
    {
        if (_manager == null)
            yield break;
        PanelsManager.HideAllUIPanels();
        var saving = _manager.SaveMapDataFully();
        yield return StartTask(WaitUntilSaved(saving));
        if (saving.Result)
        {
            yield return StartTask(ReturnToLobby());
            yield break;
        }
        PanelsManager.ShowUIPanel<PanelHUD>();
        AskToLeaveUnsaved(() => StartTask(ReturnToLobby()));
    }

    protected override void OnDestroy()
    {
        // The map is also saved if another scene is loaded without using the menu.
        if (_manager is { IsDestroyed: false })
        {
            _manager.SaveMapDataQuicklyForce();
            CleanUp();
        }
    }

    private IEnumerator<Wait> Enter()
    {
        var loading = ShowLoadingPanel();
        var maps = MapsManager.instance;
        PanelsManager.fade.DoFadeIn();
        yield return maps.StartTask(maps.DoLoadMap(_meta, loading.SetProgress));
        if (maps.GetMap(_meta) == null)
        {
            yield return StartTask(RefuseMap());
            yield break;
        }
        loading.SetProgress(1);
        yield return PanelsManager.fade.DoFadeOut();

        _manager = maps.ShowMap(_meta)!;
        var player = PlayersManager.localPlayer;
        player.active = true;
        player.standOnMap = StandOnMapCategory.Crafting;
        player.Spawn(_manager.map, _manager.map.spawnPosition);
        BannerModels.Show(_manager);
        ShowHud();
        LoadingScreen.FreeMemory();
        PanelsManager.fade.DoFadeIn();
        StartTask(KeepPlayerInside());
        StartTask(SaveRegularly());
    }

    private IEnumerator<Wait> RefuseMap()
    {
        var message = PanelsManager.ShowUIPanel<PanelPopupOk>([VELocalization.Get("map_unreadable")]);
        yield return Wait.Until(() => !message.active);
        // The damaged file was renamed: its map disappears from the list, and a player without another home gets a new one.
        yield return StartTask(ThirdPartyMapsManager.LoadMaps());
        yield return StartTask(ReturnToLobby());
    }

    private void ShowHud()
    {
        PanelsManager.HideAllUIPanels();
        PanelHUD.Instance.building.SetCraftingMapMeta(_meta);
        PanelHUD.Instance.ShowLayout(HUDLayout.Building);
        PlayersManager.localPlayer.TakeRole(PlayerRole.Builder);
        PanelsManager.ShowUIPanel<PanelHUD>();
    }

    private IEnumerator<Wait> KeepPlayerInside()
    {
        while (PlayersManager.activeLocalPlayer is { } player)
        {
            if (!_meta.IsValidPlayerStandPosition(player.position) && !_meta.IsAtEdgeOfRegion(player.position))
                player.Teleport(_meta.GetCorrectSpawnPosition());
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> SaveRegularly()
    {
        while (_manager != null)
        {
            yield return Wait.RealSeconds(SaveInterval);
            _manager?.SaveMapDataQuickly();
        }
    }

    private IEnumerator<Wait> ReturnToLobby()
    {
        yield return PanelsManager.fade.DoFadeOut();
        CleanUp();
        Scene.Load(Lobby.SceneName);
    }

    private void CleanUp()
    {
        _manager = null;
        PanelsManager.HideAllUIPanels();
        PlayersManager.OnAllPlayersDisconnected();
        MapsManager.instance.DestroyMap(_meta);
        VEAudioPlayer.instance?.StopAllAudios();
    }
}
