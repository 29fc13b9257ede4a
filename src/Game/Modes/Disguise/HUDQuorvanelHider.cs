namespace Quorvanel;

/// <summary>The hider's part: his timer, his block and paintings, and a line that tells how well he is hidden.</summary>
public sealed class HUDQuorvanelHider : HUDQuorvanel
{
    private const float TimerIconShare = 0.8f;

    private HUDShortcut? _shortcut_blocks;

    /// <summary>What he is disguised as.</summary>
    public ItemBlock PlayerBlock { get; set; } = null!;

    public ItemQuorvanelTimer PlayerTimer { get; set; } = null!;

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        var first = QuorvanelLogic.IsSurvival ? 1 : 0;
        Shortcuts.ShowShortcuts(first + 3);
        Shortcuts.SetShortcutsLabelPosition(higher: true);
        shortcut_weapons = Shortcuts.GetShortcut(first - 1);
        if (NetworkRoom.logic is QuorvanelLogic logic)
            UpdateHiderWeaponProgress(logic.hider_weapon_timer);
        FillTimerCell(Shortcuts.GetShortcut(first)!);
        FillBlockCell(Shortcuts.GetShortcut(first + 1)!);
        shortcut_paintings = Shortcuts.GetShortcut(first + 2);

        if (Player.appearanceType == Appearance.StaticBlock)
            Player.SetAppearanceStaticBlock(PlayerBlock);
        else
            Player.SetAppearanceMovingBlock(PlayerBlock);
        RefreshEquipedWeaponsAndPaintings();
    }

    public void UpdateHiderWeaponProgress(VETimer timer) => shortcut_weapons?.SetMaskAmount(timer.percentLeft, timer.secondsLeft);

    /// <param name="timer">Until he freezes; null while he can't.</param>
    public void UpdateHiderBlockStaticStatus(VETimer? timer)
    {
        var (badge, hint) = timer switch
        {
            null => ("IconForbidden", Player.isGrounding && Stillness.IsAtRest(Player) ? "hider_no_room" : "hider_moving"),
            { secondsLeft: < 1 } => ("IconYes", "hider_frozen"),
            _ => ($"IconNum{timer.secondsLeft}", "hider_freezing"),
        };
        _shortcut_blocks?.SetSuper(badge);
        Shortcuts.ShowLabel($"{PlayerBlock.DisplayName}  —  {VELocalization.Get(hint, timer?.secondsLeft)}");
    }

    /// <summary>One that he has just chosen is used up, and is his for as long as he hides.</summary>
    private void FillTimerCell(HUDShortcut cell)
    {
        var shop = PanelsManager.GetUIPanel<PanelQuorvanelTimers>();
        if (shop.itemTimer is { } chosen)
        {
            shop.itemTimer = null;
            PlayerTimer = chosen;
            chosen.Consume();
        }
        cell.SetSprite(PlayerTimer.sprite, TimerIconShare);
        cell.OnClicked = _ => OpenWithClick<PanelQuorvanelTimers>();
    }

    /// <inheritdoc cref="FillTimerCell"/>
    private void FillBlockCell(HUDShortcut cell)
    {
        var shop = PanelsManager.GetUIPanel<PanelBlocks>();
        if (shop.itemBlock is { } chosen)
        {
            shop.itemBlock = null;
            PlayerBlock = chosen;
            chosen.Consume();
        }
        cell.SetItem(PlayerBlock);
        cell.OnClicked = _ => OpenWithClick<PanelBlocks>();
        _shortcut_blocks = cell;
    }
}
