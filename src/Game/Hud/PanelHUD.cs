namespace Quorvanel;

/// <summary>
/// What lies over the world while one plays. A layout switches on the parts that a situation needs; they run from the next
/// showing on. Each game adds its parts and layouts to this class in a file of its own folder.
/// </summary>
public sealed partial class PanelHUD : PanelBase, IUpdate
{
    /// <summary>How many depths a game's part may use.</summary>
    private const int PartDepths = 100;

    private const int DamageDepth = 5000;

    public HUDCrosshair crosshair = null!;
    public HUDControls controls = null!;
    public HUDMessages messages = null!;
    public HUDButtons buttons = null!;
    public HUDBuilding building = null!;
    public HUDDamage damage = null!;
    public HUDPositionIndicators positionIndicators = null!;
    public HUDInformation information = null!;
    public HUDShortcuts shortcuts = null!;

    private HUDKeyLegend _legend = null!;

    /// <summary>What the parts show as held.</summary>
    private VEItem? _heldItem;

    /// <summary>By depth. It is replaced and never changed, as a part's hook may have another part built.</summary>
    private HUDBase[] _parts = [];

    public static PanelHUD Instance => PanelsManager.GetUIPanel<PanelHUD>();

    /// <summary>The part from which the player builds; null when the layout has none.</summary>
    public IBuildingBar? BuildingBar => (IBuildingBar?)Array.Find(_parts, static part => part is IBuildingBar && part.active);

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        crosshair = GetPart<HUDCrosshair>(50);
        controls = GetPart<HUDControls>(100);
        _legend = GetPart<HUDKeyLegend>(150);
        messages = GetPart<HUDMessages>(200);
        buttons = GetPart<HUDButtons>(300);
        building = GetPart<HUDBuilding>(400);
        damage = GetPart<HUDDamage>(DamageDepth);
        positionIndicators = GetPart<HUDPositionIndicators>(5500);
        information = Create<HUDInformation>(6100);
        shortcuts = Create<HUDShortcuts>(6200);
    }

    public void Update()
    {
        ForActiveParts(static part => part.OnPanelHUDUpdated());
        if (PlayersManager.localPlayer.equipedItem == _heldItem)
            return;
        _heldItem = PlayersManager.localPlayer.equipedItem;
        DoWhenShortcutUpdated();
    }

    /// <summary>A game's part, which lies over those that were built before it.</summary>
    public T GetPart<T>() where T : HUDBase, new() =>
        GetPart<T>(_parts.Select(part => part.Depth).Where(depth => depth < DamageDepth).Max() + PartDepths);

    /// <summary>The one part of a class. It is built at this depth, switched off, when it is first asked for.</summary>
    public T GetPart<T>(int depth) where T : HUDBase, new()
    {
        if (Array.Find(_parts, static part => part.GetType() == typeof(T)) is T built)
            return built;
        var created = Create<T>(depth);
        created.active = false;
        _parts = [.. _parts.Append(created).OrderBy(part => part.Depth)];
        return created;
    }

    /// <summary>Switches off every part, and empties the banner and the hotbar.</summary>
    public void CleanHUDs()
    {
        foreach (var part in _parts)
            part.active = false;
        messages.SetEnableMessage(true);
        buttons.CleanVEComponent();
        information.CleanVEComponent();
        shortcuts.CleanVEComponent();
    }

    /// <summary>Switches on the common parts of a layout, and the parts of its game; nothing else.</summary>
    public void ShowLayout(HUDLayout layout, params ReadOnlySpan<HUDBase> ownParts)
    {
        CleanHUDs();
        crosshair.category = layout.Crosshair;
        controls.ShowControls(layout.Controls);
        buttons.ShowButtons(layout.Buttons);
        buttons.SetButtonPlayers(layout.PlayersPanel);
        buttons.SetGamePopup(layout.GamePopup);
        crosshair.active = controls.active = _legend.active = buttons.active = true;

        messages.AdjustHUDMessages(buttons.BtnsWidth);
        messages.SetEnableMessage(layout.Feed != FeedMode.ReadOnly);
        messages.active = layout.Feed != FeedMode.None;
        damage.active = layout.HasDamage;
        positionIndicators.active = layout.HasMarkers;
        foreach (var part in ownParts)
            part.active = true;
    }

    /// <summary>The layout of one who builds alone.</summary>
    public void ShowHUDForBuilding(MapMeta? meta)
    {
        building.SetCraftingMapMeta(meta);
        ShowLayout(HUDLayout.Building, building);
    }

    /// <summary>The layout of those who build together.</summary>
    public void ShowHUDForBuildingOnline(MapMeta? meta)
    {
        building.SetCraftingMapMeta(meta);
        ShowLayout(HUDLayout.BuildingOnline, building);
    }

    /// <summary>Makes way for a screen, whose back button leads here again.</summary>
    public void OpenScreen<T>() where T : PanelBase => OpenScreen(typeof(T).Name);

    /// <inheritdoc cref="OpenScreen{T}"/>
    public void OpenScreen(string name)
    {
        if (!PanelsManager.instance.CheckName(name))
            return;
        active = false;
        PanelsManager.ShowUIPanel(name, [this]);
    }

    /// <summary>Something was used up that a shortcut counts.</summary>
    public void DoWhenShortcutUpdated() => ForActiveParts(static part => part.RefreshShortcuts());

    /// <summary>The history of messages takes the place of the games' strips while it is open.</summary>
    public void DoWhenHUDMessageExtended()
    {
        var isFree = messages is not { active: true, isShowingHistory: true };
        ForActiveParts(part => (part as HUDBaseWithProgress)?.SetRootTopVisible(isFree));
    }

    protected override void DoBeforeShown() => ForActiveParts(static part => part.OnPanelHUDActivated());

    protected override void DoWhenEnable() => PanelsManager.HideUIPanel<PanelBackdrop>();

    protected override void DoWhenDisable()
    {
        // It has not been hidden, but goes with all other panels.
        if (active)
            return;
        ForActiveParts(static part => part.OnPanelHUDDeActivated());
        PanelsManager.ShowUIPanel<PanelBackdrop>();
    }

    private T Create<T>(int depth) where T : VEComponent, new()
    {
        var part = _root.CreateWidget<T>(typeof(T).Name, depth, _root.FullRect());
        part.InitVEComponent();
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
}
