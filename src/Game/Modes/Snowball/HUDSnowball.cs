namespace Quorvanel;

/// <summary>
/// The HUD of the snowball fight, with health, time and both teams'
/// kills at the top; the snowball and the gestures at the bottom.
/// </summary>
public sealed class HUDSnowball : HUDVavoRIdudeBase
{
    private HUDShortcut _shortcut_snowballs = null!;

    private static SnowballLogic? Logic => NetworkRoom.logic as SnowballLogic;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(HUDProgressPart.Hp);
        _shortcut_snowballs = Shortcuts.GetShortcut(0)!;
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        Shortcuts.CleanVEComponent();
        Shortcuts.ShowShortcuts(2);
        CreateShortcutActionAtIndex(1);
        if (Logic is { } logic)
            _shortcut_snowballs.SetItem(logic.Snowball);
        _shortcut_snowballs.IsChoice = true;
        _shortcut_snowballs.OnClicked = _ => Player.TakeUsualItem();
        RefreshShortcuts();
    }

    public override void RefreshShortcuts()
    {
        base.RefreshShortcuts();
        _shortcut_snowballs.IsHighlight = Player.equipedItem == Logic?.Snowball;
    }
}
