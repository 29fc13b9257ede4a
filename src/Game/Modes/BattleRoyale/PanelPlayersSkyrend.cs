namespace Quorvanel;

/// <summary>The list of players in the battle royale: first those who play the round, by number, then the others.</summary>
public sealed class PanelPlayersSkyrend : PanelPlayers<PanelPlayersCellSkyrend>
{
    protected override void AddRows(List<PlayerBase> players) =>
        base.AddRows([.. players.OrderBy(player => player.teamId < 0 ? int.MaxValue : player.teamId)]);
}

/// <summary>A row with a player's kills, or a skull for a player who is out of the round.</summary>
public sealed class PanelPlayersCellSkyrend : PanelPlayersCell
{
    private Sprite _sprite_dead = null!;
    private Label _label_kills = null!;

    protected override int ExtraWidth => _root.Height * 6 / 5;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        var box = CreateStatusBox();
        _label_kills = box.CreateLabel(Font_Style.Bold, _depth++, 32, box.FullRect());
        _label_kills.MaxLines = 0;
        _sprite_dead = box.CreateSimpleSprite(_depth++, "IconSkull", 52, 56);
    }

    protected override void ShowStatus(PlayerBase player)
    {
        _sprite_dead.SetActive(player.isUnseen);
        _label_kills.SetActive(!player.isUnseen);
        _label_kills.Text = VELocalization.Get("x_kills", player.killed);
    }
}
