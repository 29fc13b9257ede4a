namespace Quorvanel;

/// <summary>
/// The base of the HUDs for hiders and seekers, with the time that is left, as a bar with a text or together with the health.
/// </summary>
public abstract class HUDQuorvanel : HUDBaseWithProgressWeaponsAndPaintings
{
    protected static bool IsInWaitingRoom => Player.standOnMap == StandOnMapCategory.WaitingRoom;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(HUDProgressPart.Hp, HUDProgressPart.Progress, HUDProgressPart.ProgressLabel);
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        var showsHealth = QuorvanelLogic.IsSurvival && !IsInWaitingRoom;
        SetPartVisible(HUDProgressPart.Hp, showsHealth);
        SetPartVisible(HUDProgressPart.ProgressLabel, !showsHealth);
        SetPartVisible(HUDProgressPart.Progress, true);
    }

    public override void UpdateRemainingTimeProgress(VETimer timer)
    {
        if (QuorvanelLogic.IsSurvival)
            UpdateProgress(timer.percentLeft);
        else
            base.UpdateRemainingTimeProgress(timer);
    }
}
