namespace Quorvanel;

/// <summary>The part of one who watches a round: that nobody sees the player, and how much time is left.</summary>
public abstract class HUDSpectator : HUDRunner
{
    public override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(0, HUDProgressPart.Progress, HUDProgressPart.ProgressLabel);
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        UpdateProgressLabel(VELocalization.Get("you_are_invisible"));
    }

    public override void OnPanelHUDUpdated()
    {
        base.OnPanelHUDUpdated();
        if (NetworkRoom.logic is { } logic)
            UpdateProgress(logic.timer.percentLeft);
    }
}
