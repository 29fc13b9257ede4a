namespace Quorvanel;

/// <summary>The list of players in a game with two teams, below the headers of their teams and sorted by kills.</summary>
public sealed class PanelPlayersVavoRIdude : PanelPlayers<PanelPlayersCellVavoRIdude>
{
    protected override void AddRows(List<PlayerBase> players)
    {
        if (NetworkRoom.logic is not ITwoTeamsGame game)
            return;
        foreach (var team in (ReadOnlySpan<TeamId>)[TeamId.Blue, TeamId.Red])
        {
            game.LookOf(team).FillHeader(AddHeader(), game.Sides.KillsOf(team));
            game.Sides.PlayersOf(team).ForEach(AddPlayer);
        }
    }
}

public sealed class PanelPlayersCellVavoRIdude : PanelPlayersCellKills
{
    protected override int ExtraWidth => widget.Height * 3 / 2;
}
