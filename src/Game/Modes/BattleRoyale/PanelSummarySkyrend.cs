namespace Quorvanel;

/// <summary>The summary of a battle royale.</summary>
public sealed class PanelSummarySkyrend : PanelSummary<PanelSummaryCellSkyrend>
{
    /// <summary>Names the last player alive as the winner, even if others have more points for their kills.</summary>
    protected override string TitleOf(NetworkMsgFinish result) => NameWinner(PlayersManager.GetPlayerById(result.parameters));
}

/// <summary>A row with the player's points.</summary>
public sealed class PanelSummaryCellSkyrend : PanelSummaryCell
{
    protected override string ScoreText(NetworkMsgFinishPlayer data) => VELocalization.Get("bw_summary_2", data.points);
}
