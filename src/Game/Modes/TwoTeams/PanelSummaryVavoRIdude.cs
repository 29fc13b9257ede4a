/*
 * Turns the text parameters of a finish message into the title, team headers and player rows of
 * the summary, with the teams' names and icons from the running game. After a draw, or without a
 * game of two teams, the title is the general one.
 */
namespace Quorvanel;

/// <summary>The summary of a game with two teams.</summary>
public sealed class PanelSummaryVavoRIdude : PanelSummary<PanelSummaryCellVavoRIdude>
{
    private static ITwoTeamsGame? Game => NetworkRoom.logic as ITwoTeamsGame;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        // The team's name contains its own colour code, so the label itself is white.
        _headerLabel.Color = VEColors.white;
    }

    protected override string TitleOf(NetworkMsgFinish result) =>
        TwoTeams.WinnerOf(result) is var winner && winner != TeamId.Invalid && Game is { } game
            ? VELocalization.Get("winners", game.LookOf(winner).Title)
            : VELocalization.Get("summary");

    protected override void FillGroupHeader(PanelSummaryGroup cell, string? parameters)
    {
        var fields = new FieldReader(parameters, ',');
        // The single & runs all three reads even if one fails, so that each variable is assigned
        // before its use below. For example, "1,1,25" is the red team, which won with 25 kills.
        var isRead = fields.TryRead(out int team) & fields.TryRead(out int won) & fields.TryRead(out int kills);
        if (!isRead || Game is not { } game || team is not ((int)TeamId.Red or (int)TeamId.Blue))
            return;
        var look = game.LookOf((TeamId)team);
        cell.SetIcon(look.Icon);
        cell.SetLeftLabel(look.Name);
        cell.SetRightLabel(VELocalization.Get("x_kills_2", kills));
        cell.ShowResult(won > 0);
    }
}

/// <summary>A row with a player's kills and points.</summary>
public sealed class PanelSummaryCellVavoRIdude : PanelSummaryCell
{
    /// <summary>
    /// If the parameters are missing or not a number, only the points appear, such as "+5".
    /// </summary>
    protected override string ScoreText(NetworkMsgFinishPlayer data) =>
        int.TryParse(data.parameters, out var kills) ? VELocalization.Get("cc_summary", kills, data.points) : $"+{data.points}";
}
