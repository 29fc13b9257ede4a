namespace Quorvanel;

/// <summary>
/// The HUD of the build battle. It shows the subject and the time that is left, and the builder's name during reviews.
/// </summary>
public sealed class HUDBuildBattle : HUDBaseWithProgress
{
    /// <summary>The number of seconds that the label shows; null if it shows another text.</summary>
    private int? _announcedSeconds;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(HUDProgressPart.Progress, HUDProgressPart.ProgressLabel);
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        _announcedSeconds = null;
    }

    public void UpdateRemainingTimeProgress(string subject, VETimer timer)
    {
        if (_announcedSeconds == timer.secondsLeft)
            return;
        _announcedSeconds = timer.secondsLeft;
        UpdateProgress(timer.percentLeft);
        UpdateProgressLabel(VELocalization.Get("bb_subject", VEColors.Highlight(subject), timer.minsLeft, timer.secsLeft));
    }

    /// <summary>Shows the builder's name at the top, and instructions at the bottom.</summary>
    public void SetReviewingPlayer(PlayerBase player, string subject)
    {
        UpdateProgressLabel(VELocalization.Get("bb_reviewing", VEColors.Highlight(player.nickName)));
        var tip = player is LocalPlayer ? "bb_own_tips" : "bb_rate_tips";
        Shortcuts.ShowLabel(VELocalization.Get(tip, VEColors.Highlight(subject), KeyHint.NameOf(Key.V)));
    }

    /// <summary>Shows that there is no build to visit at the moment.</summary>
    public void ShowWaiting()
    {
        UpdateProgressLabel(VELocalization.Get("bb_waiting"));
        EndRating();
    }

    /// <summary>Disables rating for the build that is being visited.</summary>
    public void EndRating()
    {
        if (!active)
            return;
        Buttons.SetButtonStatus(HUDButtons.BTN_RATE, enabled: false);
        Shortcuts.HideLabel();
    }
}
