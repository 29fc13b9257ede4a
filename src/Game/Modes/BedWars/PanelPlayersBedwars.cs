namespace Quorvanel;

/// <summary>The list of players in bed wars, sorted by team, with spectators at the end.</summary>
public sealed class PanelPlayersBedwars : PanelPlayers<PanelPlayersCellBedwars>
{
    protected override void AddRows(List<PlayerBase> players) =>
        base.AddRows([.. players.OrderBy(player => (uint)PanelPlayersCellBedwars.TeamOf(player))]);
}

/// <summary>A row with the player's kills and team.</summary>
public sealed class PanelPlayersCellBedwars : PanelPlayersCell
{
    private Label _label_kills = null!, _label_team = null!;

    protected override int ExtraWidth => PanelBase.BUTTON_WIDTH;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        var box = CreateStatusBox();
        _label_kills = box.CreateLabel(Font_Style.Bold, _depth++, 26, box.ShrinkTop(8, 8, box.Height / 2, 10));
        _label_team = box.CreateLabel(Font_Style.Regular, _depth++, 26, box.ShrinkBottom(8, 8, 10, box.Height / 2));
    }

    /// <summary>Returns a player's team; <see cref="Teams.None"/> for a spectator.</summary>
    public static int TeamOf(PlayerBase player) => (NetworkRoom.logic as BedWarsLogic)?.TeamOf(player.identify) ?? Teams.None;

    protected override void ShowStatus(PlayerBase player)
    {
        var team = TeamOf(player);
        _label_kills.Text = VELocalization.Get("x_kills", player.killed);
        _label_team.Text = team == Teams.None ? VELocalization.Get("viewer")
            : player.isUnseen ? VELocalization.Get("dead_text")
            : BedWarsLogic.TitleOf(team);
    }
}
