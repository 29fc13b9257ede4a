namespace Quorvanel;

/// <summary>The part of a game in which one only runs: one cell, for gestures.</summary>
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
