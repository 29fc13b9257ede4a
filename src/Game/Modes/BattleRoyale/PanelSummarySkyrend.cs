namespace Quorvanel;

/// <summary>The summary of a battle royale.</summary>
public sealed class PanelSummarySkyrend : PanelSummary<PanelSummaryCellSkyrend>;

/// <summary>A row with the player's points.</summary>
public sealed class PanelSummaryCellSkyrend : PanelSummaryCell
{
    protected override string ScoreText(NetworkMsgFinishPlayer data) => VELocalization.Get("bw_summary_2", data.points);
}
