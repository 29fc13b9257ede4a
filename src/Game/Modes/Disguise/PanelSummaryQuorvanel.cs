/*
 * Titles the round's summary by comparing the result's text with HidersWon, so that any other text
 * counts as a win for the seekers.
 */
namespace Quorvanel;

public sealed class PanelSummaryQuorvanel : PanelSummary<PanelSummaryCellQuorvanel>
{
    protected override string TitleOf(NetworkMsgFinish result) =>
        VELocalization.Get(result.parameters == QuorvanelLogic.HidersWon ? "hiders_won" : "seekers_won");
}

public sealed class PanelSummaryCellQuorvanel : PanelSummaryCell
{
    protected override string ScoreText(NetworkMsgFinishPlayer data) => VELocalization.Get("bw_summary_2", data.points);
}
