namespace Quorvanel;

/// <summary>The HUD for ghosts, with the time that is left and a note that nobody can see the player.</summary>
public sealed class HUDMurderMysteryHidden : HUDBaseWithProgress
{
    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(HUDProgressPart.Progress, HUDProgressPart.ProgressLabel);
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        UpdateProgressLabel(VELocalization.Get("you_are_invisible"));
    }

    public override void UpdateRemainingTimeProgress(VETimer timer) => UpdateProgress(timer.percentLeft);
}

/// <summary>
/// The HUD for living players. At the top are health and time; at the
/// bottom the role, an empty hand, the role's weapon and the gestures.
/// </summary>
public sealed class HUDMurderMystery : HUDBaseWithProgress
{
    private HUDShortcut _shortcut_blank = null!, _shortcut_weapon = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(HUDProgressPart.Hp, HUDProgressPart.Progress);
        _shortcut_blank = Shortcuts.GetShortcut(0)!;
        _shortcut_weapon = Shortcuts.GetShortcut(1)!;
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        if (NetworkRoom.logic is MurderMysteryLogic logic)
            ReCreateShortcuts(logic.Role, logic.timer_weapons);
    }

    public override void RefreshShortcuts()
    {
        base.RefreshShortcuts();
        _shortcut_blank.IsHighlight = Player.equipedItem == null;
        _shortcut_weapon.IsHighlight = Player.equipedItem != null && shortcut_actions is not { IsHighlight: true };
    }

    public void ShowLocalPlayerRoleInformation(MurderMysteryRole role)
    {
        var look = RoleLook.Of(role);
        Information.ShowInformations(look.Title, look.Tips);
    }

    public void UpdateWeaponMask(VETimer timer) =>
        _shortcut_weapon.SetMaskAmount(MathF.Max(0, timer.percentLeft), timer.secondsLeft);

    /// <param name="role">The role whose weapon is shown.</param>
    /// <param name="timer">The time until the weapon can be used; null for no delay.</param>
    public void ReCreateShortcuts(MurderMysteryRole role, VETimer? timer)
    {
        var look = RoleLook.Of(role);
        Shortcuts.CleanVEComponent();
        Shortcuts.ShowShortcuts(3, "Panel57A", "PanelHighlight");
        Shortcuts.ShowLabel(look.Reminder);
        Offer(_shortcut_blank, null);
        Offer(_shortcut_weapon, look.Weapon);
        if (timer != null)
            UpdateWeaponMask(timer);
        CreateShortcutActionAtIndex(2);
    }

    private static void Offer(HUDShortcut cell, ItemWeapon? weapon)
    {
        cell.IsChoice = true;
        cell.OnClicked = _ => Choose(cell, weapon);
        if (weapon != null)
            cell.SetItem(weapon);
    }

    private static void Choose(HUDShortcut cell, ItemWeapon? weapon)
    {
        if (cell.IsHighlight || cell is { MaskVisible: true, MaskFillAmount: > 0 })
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        Player.RefreshPlayerModelItem(weapon);
    }
}
