namespace Quorvanel;

public sealed partial class PanelHUD
{
    public void ShowHUDForMurderMystery() => ShowLayout(MurderMysteryMode.Living, GetPart<HUDMurderMystery>());

    public void ShowHUDForMurderMysteryHidden() => ShowLayout(MurderMysteryMode.Ghost, GetPart<HUDMurderMysteryHidden>());
}

/// <summary>Makes a plain human of the player, living or dead.</summary>
public abstract class HUDMurderMysteryBase : HUDBaseWithProgress
{
    protected static LocalPlayer Player => PlayersManager.localPlayer;

    protected static MurderMysteryLogic? Logic => NetworkRoom.logic as MurderMysteryLogic;

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        ResizeDimension(Buttons.BtnsWidthWithMessages);
        if (Logic?.HumanAppearance is { } human)
            Player.appearance = human.RefreshFromProfile(with_tails: true);
        else
            Player.SetAppearanceProfile(ignorePet: false);
    }
}

/// <summary>A ghost's part: the time that is left, and that nobody sees him.</summary>
public sealed class HUDMurderMysteryHidden : HUDMurderMysteryBase
{
    public override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(0, HUDProgressPart.Progress, HUDProgressPart.ProgressLabel);
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        UpdateProgressLabel(VELocalization.Get("you_are_invisible"));
    }

    public override void UpdateRemainingTimeProgress(VETimer timer) => UpdateProgress(timer.percentLeft);
}

/// <summary>A living player's part: health and time above; his role, an empty hand, his weapon and the gestures below.</summary>
public sealed class HUDMurderMystery : HUDMurderMysteryBase
{
    private HUDShortcut _shortcut_blank = null!, _shortcut_weapon = null!;

    private static bool HoldsFireworks => Player.equipedItem is ItemWeapon { id: FireworksManager.FIREWORK_ITEM_ID };

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(0, HUDProgressPart.Hp, HUDProgressPart.Progress);
        _shortcut_blank = Shortcuts.GetShortcut(0)!;
        _shortcut_weapon = Shortcuts.GetShortcut(1)!;
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        if (Logic is { } logic)
            ReCreateShortcuts(logic.Role, logic.timer_weapons, refresh: false);
    }

    public override void RefreshShortcuts() => Hold(_shortcut_blank, null);

    public void ShowLocalPlayerRoleInformation(MurderMysteryRole role)
    {
        var look = RoleLook.Of(role);
        Information.ShowInformations(look.Title, look.Tips);
    }

    public void UpdateWeaponMask(VETimer timer) =>
        _shortcut_weapon.SetMaskAmount(MathF.Max(0, timer.percentLeft), timer.secondsLeft);

    /// <param name="role">Whose weapon is offered.</param>
    /// <param name="timer">How long it can't be drawn.</param>
    /// <param name="refresh">Whether he puts away what he holds, unless it is fireworks.</param>
    public void ReCreateShortcuts(MurderMysteryRole role, VETimer? timer, bool refresh)
    {
        var look = RoleLook.Of(role);
        Shortcuts.CleanVEComponent();
        Shortcuts.ShowShortcuts(3, "Panel57A", "PanelHighlight");
        Shortcuts.ShowLabel(look.Reminder);
        CreateShortcutActionAtIndex(2);
        Offer(_shortcut_blank, null);
        Offer(_shortcut_weapon, look.Weapon);
        if (timer != null)
            UpdateWeaponMask(timer);

        if (HoldsFireworks)
            Shortcuts.HighlightShortcut(shortcut_actions);
        else if (refresh || Player.equipedItem == null)
            Hold(_shortcut_blank, null);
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
        if (cell.IsHighlight || Player.isUnseen || cell is { MaskVisible: true, MaskFillAmount: > 0 })
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        Hold(cell, weapon);
    }

    private static void Hold(HUDShortcut cell, ItemWeapon? weapon)
    {
        Shortcuts.HighlightShortcut(cell);
        Player.RefreshPlayerModelItem(weapon);
    }
}
