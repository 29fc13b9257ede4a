/*
 * Provides one HUD for each layout of the mode: spectators get a fixed text, fighters get their
 * health, the gun bar and the ammunition strip. Activation builds the bar's cells from the
 * player's settings, and each update then only recolours them and passes the logic on to the
 * strip. Choosing a gun runs through GunBar, whose chosen slot RefreshShortcuts reads back for the
 * highlight.
 */
namespace Quorvanel;

/// <summary>The HUD for players who are out of the round and spectate.</summary>
public sealed class HUDVavoRIdudeHidden : HUDVavoRIdudeBase
{
    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(HUDProgressPart.ProgressLabel);
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        UpdateProgressLabel(VELocalization.Get("is_dead"));
    }
}

/// <summary>The HUD for players in the fight, with the shortcut bar of guns and the ammunition of the one in hand.</summary>
public sealed class HUDVavoRIdude : HUDVavoRIdudeBase
{
    private HUDGunAmmo _ammo = null!;

    private static VavoRIdudeLogic? Logic => NetworkRoom.logic as VavoRIdudeLogic;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(HUDProgressPart.Hp);
        const float bottom = HUDShortcuts.Dimension + 6;
        var width = HUDShortcuts.Dimension * GunBar.Size;
        // Equal margins centre the strip over the bar: with a widget 1000 wide and a bar of 400,
        // each side is 300.
        var side = (widget.Width - width) / 2;
        var strip = widget.ShrinkBottom(side, side, bottom, bottom + HUDAmmoCounter.Height);
        _ammo = widget.CreateWidget<HUDGunAmmo>("Ammunition", depth++, strip);
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        if (Logic is not { } logic)
            return;
        Shortcuts.CleanVEComponent();
        Shortcuts.ShowShortcuts(GunBar.Size, "Panel57A", "PanelHighlight");
        Shortcuts.SetShortcutsLabelPosition(higher: true);
        // The cells have to exist by now, since FillCell takes each one from the bar without a
        // null check.
        for (var slot = 0; slot < GunBar.Size; slot++)
            FillCell(logic, slot);
        RefreshShortcuts();
    }

    public override void RefreshShortcuts() => Shortcuts.HighlightShortcut(Logic?.Guns.ChosenSlot ?? -1);

    public override void OnPanelHUDUpdated()
    {
        base.OnPanelHUDUpdated();
        if (Logic is not { } logic)
            return;
        for (var slot = 0; slot < GunBar.Size; slot++)
        {
            // A slot without a gun controller is skipped and keeps the background that FillCell
            // gave it.
            if (logic.assets.GetGunFpvController(GunBar.GunIn(slot)) is { } gun)
                Shortcuts.GetShortcut(slot)!.SetBackground(gun.AmmosAvailable < 1 ? "Panel58A" : "Panel57A");
        }
        _ammo.Show(logic);
    }

    private static void FillCell(VavoRIdudeLogic logic, int slot)
    {
        var cell = Shortcuts.GetShortcut(slot)!;
        // An empty slot gets the blank icon and returns early, so no click handler is set for it
        // here.
        if (GunBar.GunIn(slot) is not { } gun)
        {
            cell.SetBackground("Panel5A");
            cell.SetSprite("IconBlankGun");
            return;
        }
        cell.SetItem(gun);
        cell.IsChoice = true;
        // GunBar.Choose ignores the click if this slot is already chosen or the present gun is
        // being reloaded.
        cell.OnClicked = _ => logic.Guns.Choose(slot, Player);
    }
}
