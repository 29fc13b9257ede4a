namespace Quorvanel;

/// <summary>The summary of a murder mystery.</summary>
public sealed class PanelSummaryMurderMystery : PanelSummary<PanelSummaryCellMurderMystery>
{
    protected override string TitleOf(NetworkMsgFinish result) => VELocalization.Get(result.parameters switch
    {
        MurderMysteryLogic.InnocentsWon => "mm_innocents_won",
        MurderMysteryLogic.MurdererWon => "mm_murderer_won",
        _ => "mm_unsolved",
    });
}

/// <summary>A row with a player's points, and a mark for the hero.</summary>
public sealed class PanelSummaryCellMurderMystery : PanelSummaryCell
{
    protected override string ScoreText(NetworkMsgFinishPlayer data) =>
        VELocalization.Get(data.parameters == MurderMysteryLogic.Hero ? "mm_summary" : "bw_summary_2", data.points);
}
