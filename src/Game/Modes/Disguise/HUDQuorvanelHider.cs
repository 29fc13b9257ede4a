namespace Quorvanel;

/// <summary>
/// The HUD for hiders, with the timer, the block and the paintings, and a line that tells how well the player is hidden.
/// </summary>
public sealed class HUDQuorvanelHider : HUDQuorvanel
{
    private const float TimerIconShare = 0.8f;

    private HUDShortcut? _shortcutTimer, _shortcut_blocks;

    private static QuorvanelLogic? Logic => NetworkRoom.logic as QuorvanelLogic;

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        var first = QuorvanelLogic.IsSurvival ? 1 : 0;
        Shortcuts.ShowShortcuts(first + 3);
        Shortcuts.SetShortcutsLabelPosition(higher: true);
        shortcut_weapons = Shortcuts.GetShortcut(first - 1);
        _shortcutTimer = Shortcuts.GetShortcut(first);
        _shortcutTimer?.OpenOnClick(() => PanelQuorvanelTimers.Open(Hud, Logic!.ChooseTimer));
        _shortcut_blocks = Shortcuts.GetShortcut(first + 1);
        _shortcut_blocks?.OpenOnClick(() => PanelBlocks.Open(Hud, Logic!.ChooseBlock));
        shortcut_paintings = Shortcuts.GetShortcut(first + 2);
        if (Logic is { } logic)
        {
            UpdateHiderWeaponProgress(logic.hider_weapon_timer);
            ShowDisguise(logic.PlayerBlock, logic.PlayerTimer);
        }
        RefreshEquipedWeaponsAndPaintings();
    }

    public void UpdateHiderWeaponProgress(VETimer timer) => shortcut_weapons?.SetMaskAmount(timer.percentLeft, timer.secondsLeft);

    public void ShowDisguise(ItemBlock block, ItemQuorvanelTimer timer)
    {
        _shortcutTimer?.SetSprite(timer.sprite, TimerIconShare);
        _shortcut_blocks?.SetItem(block);
    }

    /// <param name="block">The block as which the hider is disguised.</param>
    /// <param name="timer">The time until the hider turns into a real block; null while that is impossible.</param>
    public void UpdateHiderBlockStaticStatus(ItemBlock block, VETimer? timer)
    {
        var (badge, hint) = timer switch
        {
            null => ("IconForbidden", Player.isGrounding && Stillness.IsAtRest(Player) ? "hider_no_room" : "hider_moving"),
            { secondsLeft: < 1 } => ("IconYes", "hider_frozen"),
            _ => ($"IconNum{timer.secondsLeft}", "hider_freezing"),
        };
        _shortcut_blocks?.SetSuper(badge);
        Shortcuts.ShowLabel($"{block.DisplayName}  —  {VELocalization.Get(hint, timer?.secondsLeft)}");
    }
}
