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

/// <summary>A row with a player's kills, or a skull for a player who is out of the round.</summary>
public sealed class PanelPlayersCellVavoRIdude : PanelPlayersCell
{
    private Label _labelKills = null!;
    private Sprite _iconSkull = null!;

    protected override int ExtraWidth => _root.Height * 3 / 2;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        var box = CreateStatusBox();
        _labelKills = box.CreateLabel(Font_Style.Bold, _depth++, 32, box.FullRect());
        _iconSkull = box.CreateSimpleSprite(_depth++, "IconSkull", 52, 56);
    }

    protected override void ShowStatus(PlayerBase player)
    {
        _iconSkull.SetActive(player.isUnseen);
        _labelKills.SetActive(!player.isUnseen);
        _labelKills.Text = VELocalization.Get("x_kills", player.killed);
    }
}
