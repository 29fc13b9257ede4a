namespace Quorvanel;

public sealed partial class PanelHUD
{
    public void ShowHUDForQuorvanelSeeker() => ShowLayout(DisguiseMode.Layout, GetPart<HUDQuorvanelSeeker>());

    /// <summary>The hider begins as any block, and with the free timer.</summary>
    public void ShowHUDForQuorvanelHider()
    {
        var part = GetPart<HUDQuorvanelHider>();
        part.PlayerBlock = ItemBlocksManager.BlocksAppearance.GetRandomItem();
        part.PlayerTimer = ItemQuorvanelTimersManager.Timers[0];
        ShowLayout(DisguiseMode.Layout, part);
    }
}

/// <summary>What hiders and seekers both see above: the time that is left, as a bar with a text, or with their health.</summary>
public abstract class HUDQuorvanel : HUDBaseWithProgressWeaponsAndPaintings
{
    protected static LocalPlayer Player => PlayersManager.localPlayer;

    protected static bool IsInWaitingRoom => Player.standOnMap == StandOnMapCategory.WaitingRoom;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(0, HUDProgressPart.Hp, HUDProgressPart.Progress, HUDProgressPart.ProgressLabel);
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        ResizeDimension(Buttons.BtnsWidthWithMessages);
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
