/*
 * Shows the round to the local player with one HUD for the plane, one for the fight and one for
 * spectating. The widgets are created in InitVEComponent, texts and shortcuts are set on
 * activation, and each update reads the current values from NetworkRoom.logic. No state of the
 * round is kept here, so an update does nothing more when the logic is not a SkyrendLogic.
 */
namespace Quorvanel;

/// <summary>The HUD for players in the plane, with the time left to jump and the map.</summary>
public sealed class HUDSkyrendPreparing : HUDBaseWithProgress
{
    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(HUDProgressPart.ProgressLabel, HUDProgressPart.Progress);
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        Shortcuts.CleanVEComponent();
        Shortcuts.ShowShortcuts(1);
        var map = Shortcuts.GetShortcut(0)!;
        map.SetSprite("IconMap", 0.7f);
        map.OpenOnClick(static () => PanelsManager.ShowUIPanel<PanelMiniMap>(), Key.M);
    }

    public override void OnPanelHUDUpdated()
    {
        if (NetworkRoom.logic is not SkyrendLogic { timer: var timer })
            return;
        // After 60 of the 90 seconds, 30 are left and the bar stands at a third. Max stops both at
        // 0 if the timer runs on past the ride.
        var left = Math.Max(0, SkyrendLogic.RideSeconds - timer.secondsElapsed);
        UpdateProgress((float)left / SkyrendLogic.RideSeconds);
        UpdateProgressLabel(VELocalization.Get("plane_down", left));
    }
}

/// <summary>The HUD for players who are out of the round and spectate.</summary>
public sealed class HUDSkyrendHidden : HUDSpectator;

/// <summary>The HUD for players in the fight, with health, inventory, ammunition, and a warning in dangerous areas.</summary>
public sealed class HUDSkyrendPlaying : HUDBaseWithProgress
{
    private HUDAmmoCounter _ammo = null!;
    private Widget _root_warning = null!;
    private Label _label_warning = null!;

    /// <summary>
    /// Null while no battle royale is running, so callers have to check it.
    /// </summary>
    private static SkyrendLogic? Logic => NetworkRoom.logic as SkyrendLogic;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(HUDProgressPart.Hp, HUDProgressPart.Progress);
        CreateAmmoCounter();
        _root_warning = widget.CreateWidget(depth++, widget.ShrinkTop(0, 0, 270, 120));
        _root_warning.CreateSimpleSprite(depth++, "IconWar", new Vector3(0, 40, 0));
        _label_warning = _root_warning.CreateLabel(Font_Style.Bold, depth++, 32, _root_warning.ShrinkBottom(0, 0, 0, 40)).WithOutline();
        _label_warning.Color = VEColors.yellow;
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        _label_warning.Text = VELocalization.Get("nuclear_info");
        if (Logic?.items_system is { } items)
            Shortcuts.ShowInventory(items, background: "Panel57A", highlight: "PanelHighlight");
        Shortcuts.SetShortcutsLabelPosition(higher: true);
    }

    public override void OnPanelHUDUpdated()
    {
        base.OnPanelHUDUpdated();
        if (Logic is not { } logic)
            return;
        UpdateProgress(logic.timer.percentLeft);
        _root_warning.SetActive(logic.IsInDangerArea && !Information.IsShown);
        ShowAmmo(logic.items_system!);
    }

    private void CreateAmmoCounter()
    {
        // Reserves the width of one slot more than there are shortcuts, and splits the rest evenly
        // to centre the counter above them.
        var width = HUDShortcuts.Dimension * (VEItemsSystemManager.SHORTCUTS_COUNT + 1);
        var side = (widget.Width - width) / 2;
        var bottom = HUDShortcuts.Dimension + BORDER_GAP + 6;
        _ammo = widget.CreateWidget<HUDAmmoCounter>(depth, widget.ShrinkBottom(side, side, bottom, bottom + HUDAmmoCounter.Height));
        // Reserves four depths for the counter, so that widgets created later don't share them.
        depth += 4;
    }

    private void ShowAmmo(VEItemsSystemManager items)
    {
        var gun = items.ChosenStack?.item as ItemGun;
        _ammo.active = gun != null;
        // The chosen stack can be a gun before the controller holds one. The counter is then
        // visible already, but keeps its previous numbers until a later update.
        if (gun != null && Player.rig.fpvController.Gun is { Magazine: var magazine })
            _ammo.Show(magazine.Rounds, items.GetCurrencyAmount(SkyrendAmmunition.GetGunMagazineCurrency(gun)));
    }
}
