/*
 * Derives what the waiting room shows from the status of NetworkRoom.logic, which is read again at
 * each activation and update. Idle, in a game with rounds, shows the start panel, and Counting
 * shows the progress bar with its label. The numbers of the count-down come by another way, the
 * static event MsgCounting.OnCountingDown.
 */
namespace Quorvanel;

/// <summary>
/// The HUD of the waiting room, with the start button or the count-down at the top; weapon, paintings and gestures at the bottom.
/// </summary>
public sealed class HUDWaiting : HUDBaseWithProgressWeaponsAndPaintings
{
    private HUDWaitingOperations _operations = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(HUDProgressPart.Progress, HUDProgressPart.ProgressLabel);
        _operations = root_top.CreateWidget<HUDWaitingOperations>(depth++, root_top.FullRect());
        MsgCounting.OnCountingDown += OnCountingDown;
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        UpdateWaitingStatus();

        // Shortcut indices are handed out without gaps, and the final count is the index of the
        // last shortcut. With weapon and paintings they get 0 and 1, and the last is 2; with
        // paintings alone, paintings get 0 and the last is 1. An absent entry becomes -1.
        var count = 0;
        int? weapon = VEPlayerData.WeaponEnabled ? count++ : null;
        int? paintings = NetworkRoom.room?.allowPaintings == true ? count++ : null;
        Shortcuts.ShowShortcuts(count + 1);
        shortcut_weapons = Shortcuts.GetShortcut(weapon ?? -1);
        shortcut_paintings = Shortcuts.GetShortcut(paintings ?? -1);
        RefreshEquipedWeaponsAndPaintings();
        CreateShortcutActionAtIndex(count);
    }

    public override void OnPanelHUDUpdated()
    {
        base.OnPanelHUDUpdated();
        UpdateWaitingStatus();
    }

    public override void ResizeDimension(float right_gap)
    {
        base.ResizeDimension(right_gap);
        _operations.ResizeOperations(right_gap);
    }

    /// <summary>
    /// The event is static, so without this it would keep the destroyed HUD reachable and go on
    /// calling it.
    /// </summary>
    protected override void OnDestroy() => MsgCounting.OnCountingDown -= OnCountingDown;

    private void UpdateWaitingStatus()
    {
        var isCounting = NetworkRoom.logic?.status == GameStatus.Counting;
        _operations.active = NetworkRoom.logic is { HasRounds: true, status: GameStatus.Idle };
        SetPartVisible(HUDProgressPart.Progress, isCounting);
        SetPartVisible(HUDProgressPart.ProgressLabel, isCounting);
    }

    private void OnCountingDown(int seconds, float percent)
    {
        UpdateProgress(percent);
        UpdateProgressLabel(VELocalization.Get("count_down", seconds));
    }
}
