namespace Quorvanel;

/// <summary>
/// The scene behind the main menu: a small world with the player's figure
/// in it. It is loaded after the login, and after every room and map.
/// </summary>
public sealed class Lobby : VEComponent, IUpdate
{
    public const string SceneName = "Lobby";

    private const float ViewDistance = 110;

    private static Lobby? _current;

    private Camera? _camera;
    private LobbyAvatar? _avatar;

    /// <summary>The lobby of the current scene; null in other scenes.</summary>
    public static Lobby? Current => _current is { IsDestroyed: false } ? _current : null;

    /// <summary>A message that is shown to the player when the lobby is next loaded.</summary>
    public static string? Notice { get; set; }

    private static LobbyMapMeta World => LobbyMapMeta.actived!;

    public static void BuildScene()
    {
        Startup.Run();
        _current = new GameObject(SceneName).AddComponent<Lobby>();
        _current.GameObject.AddComponent<NetworkDisconnectLobby>();
        _current.StartTask(_current.Enter());
    }

    /// <summary>Shows the figure as the player's profile has it now, and the season's additions to the world.</summary>
    public void RefreshPreviewModels()
    {
        _avatar?.Show();
        World.RefreshSpecial();
    }

    public void CleanPreviewModels() => _avatar?.CleanVEComponent();

    /// <param name="delta">The angle by which the figure turns, in degrees.</param>
    public void RotatePreviewedModel(float delta) => _avatar?.Turn(delta);

    /// <summary>
    /// Handles a click on the world: on the presents it opens the season's event, anywhere else the figure attacks.
    /// </summary>
    /// <param name="point">The clicked point on the virtual screen.</param>
    public void OnLobbyClicked(Vector2 point)
    {
        var inViewport = point / new Vector2(VEConfiguration.ScreenWidthF, VEConfiguration.ScreenHeightF) + new Vector2(0.5f);
        if (_camera != null && World.CheckRayCast(_camera.ViewportToRay(inViewport)))
        {
            VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
            PanelsManager.ShowUIPanel<PanelPopupXmas2020>();
            return;
        }
        _avatar?.Attack();
    }

    public void Update()
    {
        if (_camera is not { IsRunning: true, Transform: var view })
            return;
        var sway = World.cameraYawDistance * (float)Math.Sin(Time.Real * World.cameraYawTime);
        view.Position = World.cameraPosition + view.Right * sway;
    }

    protected override void OnDisable()
    {
        CleanPreviewModels();
        World.OnLobbyDisabled();
        VEAudioPlayer.instance?.StopAllAudios();
    }

    private IEnumerator<Wait> Enter()
    {
        var maps = MapsManager.instance;
        yield return Startup.LoadLastPlayer();
        yield return maps.StartTask(maps.DoLoadMap(World));

        NetworkRoom.logic = null;
        PlayersManager.OnAllPlayersDisconnected();
        AtlasesManager.LoadCurrentAtlas(null);
        maps.ShowMap(World);
        PanelsManager.HideAllUIPanels();
        PanelsManager.HideUIPanel<PanelBackdrop>();
        PrepareLobbyScene();
        Backend.Rooms.IsPaused = false;
        SocialManager.CheckAndUploadSocialProfile();
        SocialManager.SendWaitingMail();
        ShowFirstPanel();
        ShowNotice();
        World.RefreshMusic();
        LoadingScreen.FreeMemory();
        PanelsManager.fade.DoFadeIn();
    }

    private void PrepareLobbyScene()
    {
        _camera = CreateChild<Camera>("Camera");
        _camera.Order = -2;
        _camera.Near = 1;
        _camera.Far = ViewDistance;
        _camera.FieldOfView = 70;
        _camera.LayerMask = VEConfiguration.WorldLayers | 1u << VEConfiguration.LayerLobby;
        _camera.Transform.Position = World.cameraPosition;
        _camera.Transform.Euler = World.cameraAngles;
        VECamera.SetCamera(_camera);
        _avatar = LobbyAvatar.PlaceIn(World);
    }

    private static void ShowNotice()
    {
        if (Notice != null)
            PanelsManager.ShowUIPanel<PanelPopupOk>([Notice]);
        Notice = null;
    }

    private static void ShowFirstPanel()
    {
        // Leaving a room keeps the connection to its region.
        if (NetworkLobby.IsConnected)
        {
            PanelRooms.Open();
            return;
        }
        PanelsManager.ShowUIPanel<PanelLobby>();
        if (VEVersion.HasNewVersion)
            PanelsManager.ShowUIPanel<PanelPopupNewVersion>();
    }
}
