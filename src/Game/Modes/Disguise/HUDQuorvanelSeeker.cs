/*
 * Lays out a seeker's shortcuts on activation, and shows the waiting time as a bar with a
 * countdown text.
 */
namespace Quorvanel;

/// <summary>The HUD for seekers, with the waiting time, the weapon, the paintings and the gestures.</summary>
public sealed class HUDQuorvanelSeeker : HUDQuorvanel
{
    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        var hasPaintings = !IsInWaitingRoom || NetworkRoom.room?.allowPaintings == true;
        // With paintings the slots are weapon 0, paintings 1 and action 2; without them the action
        // moves to 1.
        var count = hasPaintings ? 3 : 2;
        Shortcuts.ShowShortcuts(count);
        shortcut_weapons = Shortcuts.GetShortcut(0);
        shortcut_paintings = hasPaintings ? Shortcuts.GetShortcut(1) : null;
        RefreshEquipedWeaponsAndPaintings();
        CreateShortcutActionAtIndex(count - 1);
    }

    public void UpdateSeekerRemainingTimeProgress(VETimer timer)
    {
        UpdateProgress(timer.percentLeft);
        UpdateProgressLabel(VELocalization.Get("seeker_tips", Math.Max(timer.secondsLeft, 0)));
    }
}
