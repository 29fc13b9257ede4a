namespace Quorvanel;

/// <summary>
/// The HUD of the snowball fight, with health, time and both teams'
/// kills at the top; the snowball and the gestures at the bottom.
/// </summary>
public sealed class HUDSnowball : HUDBaseWithProgress
{
    private HUDShortcut _shortcut_snowballs = null!;
    private HUDVavoRIdudeCommon _panel_vs = null!;

    private static SnowballLogic? Logic => NetworkRoom.logic as SnowballLogic;

    protected override float RightGap => base.RightGap + HUDVavoRIdudeCommon.Width;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(HUDProgressPart.Hp, HUDProgressPart.Progress);
        _panel_vs = root_top.CreateWidget<HUDVavoRIdudeCommon>("Versus", depth++, root_top.ShrinkRight(700, 460, 0, 0));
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
        _panel_vs.OnActive();
    }

    public override void RefreshShortcuts()
    {
        base.RefreshShortcuts();
        _shortcut_snowballs.IsHighlight = Player.equipedItem == Logic?.Snowball;
    }

    public override void OnPanelHUDUpdated()
    {
        base.OnPanelHUDUpdated();
        _panel_vs.OnUpdate();
        if (Logic is { } logic)
            UpdateProgress(logic.timer.percentLeft);
    }
}
