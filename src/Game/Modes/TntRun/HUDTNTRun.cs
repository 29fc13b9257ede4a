namespace Quorvanel;

/// <summary>The HUD of the TNT run, with the number of players who have not fallen yet.</summary>
public sealed class HUDTNTRun : HUDRunner
{
    private (int Remaining, int Total)? _shownState;

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        _shownState = null;
    }

    public void UpdateRemainingPlayersProgress(int remainPlayers, int totalPlayers)
    {
        if (_shownState == (remainPlayers, totalPlayers))
            return;
        _shownState = (remainPlayers, totalPlayers);
        UpdateProgress((float)remainPlayers / totalPlayers);
        UpdateProgressLabel(VELocalization.Get("tnt_run_status", remainPlayers, totalPlayers));
    }
}
