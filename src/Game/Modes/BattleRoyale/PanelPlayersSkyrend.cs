namespace Quorvanel;

/// <summary>The list of players in the battle royale: first those who play the round, by number, then the others.</summary>
public sealed class PanelPlayersSkyrend : PanelPlayers<PanelPlayersCellSkyrend>
{
    protected override void AddRows(List<PlayerBase> players) =>
        base.AddRows([.. players.OrderBy(player => player.teamId < 0 ? int.MaxValue : player.teamId)]);
}

public sealed class PanelPlayersCellSkyrend : PanelPlayersCellKills
{
    protected override int ExtraWidth => widget.Height * 6 / 5;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _labelKills.MaxLines = 0;
    }
}
