namespace Quorvanel;

/// <summary>
/// The part of a game in which one only runs: in one's own look, with the chosen weapon for show, and one cell for gestures.
/// </summary>
public abstract class HUDRunner : HUDBaseWithProgress
{
    /// <summary>A pet can't follow over a floor that gives way.</summary>
    protected virtual bool HasPet => true;

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        ResizeDimension(Buttons.BtnsWidthWithMessages);
        Shortcuts.CleanVEComponent();
        Shortcuts.ShowShortcuts(1);
        PlayersManager.localPlayer.SetAppearanceProfile(ignorePet: !HasPet);
        CreateShortcutActionAtIndex(0);
        PlayersManager.localPlayer.equipedItem ??= CarriedWeapon;
    }

    public override void RefreshShortcuts()
    {
        base.RefreshShortcuts();
        if (CarriedWeapon is { } weapon)
            PlayersManager.localPlayer.RefreshPlayerModelItem(weapon);
    }
}
