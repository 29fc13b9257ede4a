namespace Quorvanel;

/// <summary>
/// The HUD, which lies over the world during play. A layout enables the parts for a situation; they start when the HUD is next
/// shown.
/// </summary>
public sealed class PanelHUD : PanelBase, IUpdate
{
    /// <summary>The number of widget depths that a game's part may use.</summary>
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
    internal HUDKeyLegend legend = null!;

    /// <summary>The held item for which the parts were last refreshed.</summary>
    private VEItem? _heldItem;

    /// <summary>
    /// The parts by their depths. The array is replaced and never changed, because a part's callback may create another part.
    /// </summary>
    private HUDBase[] _parts = [];

    public static PanelHUD Instance => PanelsManager.GetUIPanel<PanelHUD>();

    /// <summary>The enabled part from which the player builds; null if the layout has none.</summary>
    public IBuildingBar? BuildingBar => (IBuildingBar?)Array.Find(_parts, static part => part is IBuildingBar && part.active);

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        crosshair = GetPart<HUDCrosshair>(50);
        controls = GetPart<HUDControls>(100);
        legend = GetPart<HUDKeyLegend>(150);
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

    /// <summary>Returns a game's part of the HUD. If it is new, it lies over all parts that were created before it.</summary>
    public T GetPart<T>() where T : HUDBase, new() =>
        GetPart<T>(_parts.Select(part => part.Depth).Where(depth => depth < DamageDepth).Max() + PartDepths);

    /// <summary>
    /// Returns the HUD's only part of a class. It is created at the given depth, and disabled, when it is first needed.
    /// </summary>
    public T GetPart<T>(int depth) where T : HUDBase, new()
    {
        if (Array.Find(_parts, static part => part.GetType() == typeof(T)) is T built)
            return built;
        var created = Create<T>(depth);
        created.active = false;
        _parts = [.. _parts.Append(created).OrderBy(part => part.Depth)];
        return created;
    }

    /// <summary>Disables all parts, and empties the banner and the hotbar.</summary>
    public void CleanHUDs()
    {
        foreach (var part in _parts)
            part.active = false;
        messages.SetEnableMessage(true);
        buttons.CleanVEComponent();
        information.CleanVEComponent();
        shortcuts.CleanVEComponent();
    }

    /// <summary>Enables the parts of a layout, and disables all others.</summary>
    public void ShowLayout(HUDLayout layout)
    {
        CleanHUDs();
        crosshair.category = layout.Crosshair;
        controls.ShowControls(layout.Controls);
        buttons.ShowButtons(layout.Buttons);
        buttons.SetButtonPlayers(layout.PlayersPanel);
        buttons.SetGamePopup(layout.GamePopup);
        crosshair.active = controls.active = legend.active = buttons.active = true;

        messages.AdjustHUDMessages(buttons.BtnsWidth);
        messages.SetEnableMessage(layout.Feed != FeedMode.ReadOnly);
        messages.active = layout.Feed != FeedMode.None;
        damage.active = layout.HasDamage;
        positionIndicators.active = layout.HasMarkers;
        foreach (var part in layout.Parts?.Invoke(this) ?? [])
            part.active = true;
    }

    /// <summary>Refreshes the hotbar after an item was used up or exchanged.</summary>
    public void DoWhenShortcutUpdated() => ForActiveParts(static part => part.RefreshShortcuts());

    /// <summary>Hides the games' strips while the message history covers them.</summary>
    public void DoWhenHUDMessageExtended()
    {
        var isFree = messages is not { active: true, isShowingHistory: true };
        ForActiveParts(part => (part as HUDBaseWithProgress)?.SetRootTopVisible(isFree));
    }

    protected override void DoBeforeShown() => ForActiveParts(static part => part.OnPanelHUDActivated());

    protected override void DoWhenEnable() => PanelsManager.HideUIPanel<PanelBackdrop>();

    protected override void DoWhenDisable()
    {
        // The HUD is still active if it was not hidden, but destroyed or disabled together with all other panels.
        if (active)
            return;
        ForActiveParts(static part => part.OnPanelHUDDeActivated());
        PanelsManager.ShowUIPanel<PanelBackdrop>();
    }

    private T Create<T>(int depth) where T : VEComponent, new() =>
        _root.CreateWidget<T>(typeof(T).Name, depth, _root.FullRect());

    private void ForActiveParts(Action<HUDBase> hook)
    {
        foreach (var part in _parts)
        {
            if (part.active)
                hook(part);
        }
    }
}
