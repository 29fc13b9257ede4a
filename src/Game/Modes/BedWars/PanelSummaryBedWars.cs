namespace Quorvanel;

/// <summary>The summary of bed wars, with the winning team at the top.</summary>
public sealed class PanelSummaryBedWars : PanelSummary<PanelSummaryCellBedWars>
{
    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        // The team's name contains its own colour code, so the label itself is white.
        _headerLabel.Color = VEColors.white;
    }

    protected override string TitleOf(NetworkMsgFinish result) => int.TryParse(result.parameters, out var winner) && winner >= 0
        ? VELocalization.Get("winners", BedWarsLogic.TitleOf(winner))
        : VELocalization.Get("summary");
}

public sealed class PanelSummaryCellBedWars : PanelSummaryCell
{
    protected override string ScoreText(NetworkMsgFinishPlayer data) =>
        VELocalization.Get(data.parameters == BedWarsLogic.Win ? "bw_summary" : "bw_summary_2", data.points);
}
