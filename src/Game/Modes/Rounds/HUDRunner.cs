namespace Quorvanel;

/// <summary>The base of the HUDs for games in which players only run, with a single cell for gestures.</summary>
public abstract class HUDRunner : HUDBaseWithProgress
{
    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        ResizeDimension(Buttons.BtnsWidthWithMessages);
        Shortcuts.CleanVEComponent();
        Shortcuts.ShowShortcuts(1);
        CreateShortcutActionAtIndex(0);
    }
}
