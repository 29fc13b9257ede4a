namespace Quorvanel;

/// <summary>
/// What lies over the world while one plays. A layout switches on the parts that a situation needs; they run from the next
/// showing on. The panel holds the pointer for as long as nothing covers it.
/// </summary>
public sealed class PanelHUD : PanelBase, IUpdate, IPlayerOverlay
{
    private const float MessageSeconds = 4;

    public HUDCrosshair crosshair = null!;
    public HUDButtons buttons = null!;
    public HUDBuilding building = null!;
    public HUDShortcuts shortcuts = null!;

    private readonly List<HUDBase> _parts = [];
    private PanelFadeInOut _fade = null!;
    private TouchBox _world = null!;
    private DesktopControls _keys = null!;

    public IBuildingBar? BuildingBar => building.active ? building : null;

    public bool IsLookPadPressed => false;

    /// <summary>Whether keys and mouse belong to the game, and not to a screen or a popup.</summary>
    public bool HasControl => _keys.GameObject.IsActive;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _fade = PanelsManager.GetUIPanel<PanelFadeInOut>();
        _world = _mask.GameObject.GetComponent<TouchBox>()!;
        _world.Clicked += () => Window.Main.CapturesPointer = true;
        _world.LightsUp = false;
        _keys = CreateChild<DesktopControls>("Keys");
        _keys.GameObject.IsActive = false;

        crosshair = CreatePart<HUDCrosshair>(50, _root.FullRect());
        buttons = CreatePart<HUDButtons>(300, _root.ShrinkTop(BORDER_GAP, BORDER_GAP, BORDER_GAP + BUTTON_HEIGHT, BORDER_GAP));
        building = CreatePart<HUDBuilding>(400, _root.FullRect());
        shortcuts = _root.CreateWidget<HUDShortcuts>(6200, _root.FullRect());
        shortcuts.InitVEComponent();
    }

    public void Update()
    {
        // A fade takes all touches, but one may play while it clears.
        SetControl(_world.IsReachable || _fade.active);
        ForActiveParts(part => part.OnPanelHUDUpdated());
    }

    public void CleanHUDs()
    {
        foreach (var part in _parts)
            part.active = false;
        shortcuts.CleanVEComponent();
    }

    /// <summary>The layout of one who builds alone.</summary>
    public void ShowHUDForBuilding()
    {
        CleanHUDs();
        buttons.ShowButtons(HUDButtons.BTN_MENU, HUDButtons.BTN_AOV, HUDButtons.BTN_MATERIALS);
        crosshair.active = buttons.active = building.active = true;
    }

    /// <summary>Makes way for a screen, whose back button leads here again.</summary>
    public void OpenScreen<T>() where T : PanelBase
    {
        active = false;
        PanelsManager.ShowUIPanel<PanelBackdrop>();
        PanelsManager.ShowUIPanel<T>([this]);
    }

    public void DoWhenShortcutUpdated() => ForActiveParts(part => part.RefreshShortcuts());

    public void ShowCrosshair(bool isShown) => crosshair.IsShown = isShown;

    public void AddSystemMessage(string text) => shortcuts.ShowLabel(text, MessageSeconds);

    // Where one builds alone, nobody talks and nobody is hurt.
    public void AddChatMessage(string nickName, string text) { }

    public void ShowDamage(Vector3? attacker) { }

    protected override void DoBeforeShown()
    {
        var player = PlayersManager.localPlayer;
        player.shareSkins = (byte)(VEPlayerData.Settings.ShareSkin ? 0x01 : 0);
        player.isAiming = false;
        player.RefreshPlayerProfile();
        ForActiveParts(part => part.OnPanelHUDActivated());
        player.RefreshPlayerModel();
        SetControl(true);
    }

    protected override void DoWhenEnable() => PanelsManager.HideUIPanel<PanelBackdrop>();

    protected override void DoWhenDisable() => SetControl(false);

    private T CreatePart<T>(int depth, Rect area) where T : HUDBase, new()
    {
        var part = _root.CreateWidget<T>(typeof(T).Name, depth, area);
        part.InitVEComponent();
        _parts.Add(part);
        return part;
    }

    private void ForActiveParts(Action<HUDBase> hook)
    {
        foreach (var part in _parts)
        {
            if (part.active)
                hook(part);
        }
    }

    private void SetControl(bool hasControl)
    {
        if (hasControl != HasControl)
            _keys.GameObject.IsActive = Window.Main.CapturesPointer = hasControl;
    }
}
