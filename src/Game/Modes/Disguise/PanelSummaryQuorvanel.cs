namespace Quorvanel;

public sealed class PanelSummaryQuorvanel : PanelSummary<PanelSummaryCellQuorvanel>;

public sealed class PanelSummaryCellQuorvanel : PanelSummaryCell
{
    protected override string ScoreText(NetworkMsgFinishPlayer data) => VELocalization.Get("bw_summary_2", data.points);
}
