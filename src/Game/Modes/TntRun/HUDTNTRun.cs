namespace Quorvanel;

public sealed partial class PanelHUD
{
    public void ShowHUDForTNTRun() => ShowLayout(TNTRunMode.Layout, GetPart<HUDTNTRun>());
}

/// <summary>The HUD of the TNT run, with the number of players who have not fallen yet.</summary>
public sealed class HUDTNTRun : HUDRunner
{
    private (int Remaining, int Total)? _told;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(0, HUDProgressPart.Progress, HUDProgressPart.ProgressLabel);
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        _told = null;
    }

    public void UpdateRemainingPlayersProgress(int remainPlayers, int totalPlayers)
    {
        if (_told == (remainPlayers, totalPlayers))
            return;
        _told = (remainPlayers, totalPlayers);
        UpdateProgress((float)remainPlayers / totalPlayers);
        UpdateProgressLabel(VELocalization.Get("tnt_run_status", remainPlayers, totalPlayers));
    }
}
