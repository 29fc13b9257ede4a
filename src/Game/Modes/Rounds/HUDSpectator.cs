namespace Quorvanel;

/// <summary>The base of the HUDs for spectators, with the time that is left and a note that nobody can see the player.</summary>
public abstract class HUDSpectator : HUDRunner
{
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
