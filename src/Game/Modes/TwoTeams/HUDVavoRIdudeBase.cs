namespace Quorvanel;

/// <summary>The base of the HUDs for games with two teams, with the time that is left and the kills of both teams.</summary>
public abstract class HUDVavoRIdudeBase : HUDBaseWithProgress
{
    private HUDVavoRIdudeCommon _common = null!;

    protected override float RightGap => base.RightGap + HUDVavoRIdudeCommon.Width;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(HUDProgressPart.Progress);
        _common = root_top.CreateWidget<HUDVavoRIdudeCommon>("Versus", depth++, PlaceOfKills(HUDVavoRIdudeCommon.Width));
    }

    public override void ResizeDimension(float right_gap)
    {
        base.ResizeDimension(right_gap);
        _common.widget.SetWidgetRect(PlaceOfKills(right_gap));
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        _common.OnActive();
    }

    public override void OnPanelHUDUpdated()
    {
        base.OnPanelHUDUpdated();
        _common.OnUpdate();
        if (NetworkRoom.logic is { } logic)
            UpdateProgress(logic.timer.percentLeft);
    }

    /// <summary>Returns the place for the box with the kills, between the strip at the left and the buttons.</summary>
    private Rect PlaceOfKills(float rightGap) =>
        root_top.ShrinkRight(rightGap - BORDER_GAP, rightGap - HUDVavoRIdudeCommon.Width, 0, 0);
}
