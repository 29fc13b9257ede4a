namespace Quorvanel;

/// <summary>
/// The base of the HUDs for games in which players only run, with a bar and a line of text at the top, and a single cell for
/// gestures.
/// </summary>
public abstract class HUDRunner : HUDBaseWithProgress
{
    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(HUDProgressPart.Progress, HUDProgressPart.ProgressLabel);
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        Shortcuts.CleanVEComponent();
        Shortcuts.ShowShortcuts(1);
        CreateShortcutActionAtIndex(0);
    }
}
