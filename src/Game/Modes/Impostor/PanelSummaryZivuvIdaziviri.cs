/*
 * Turns the finish message into text: the parameters of the result choose the title, and those of
 * each player choose the wording and colour of the score.
 */
namespace Quorvanel;

/// <summary>The summary of the impostor game, which reveals the impostors.</summary>
public sealed class PanelSummaryZivuvIdaziviri : PanelSummary<PanelSummaryCellZivuvIdaziviri>
{
    protected override string TitleOf(NetworkMsgFinish result) =>
        VELocalization.Get(result.parameters == ZivuvIdaziviriLogic.ImpostorsWon ? "impostors_won" : "crew_won");
}

public sealed class PanelSummaryCellZivuvIdaziviri : PanelSummaryCell
{
    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _labelScore.Fit = TextFit.Shrink;
    }

    protected override string ScoreText(NetworkMsgFinishPlayer data)
    {
        // Any value other than ImpostorEntry counts as crew, so such a player gets the green text.
        var isImpostor = data.parameters == ZivuvIdaziviriLogic.ImpostorEntry;
        var text = VELocalization.Get(isImpostor ? "ai_summary_1" : "ai_summary_0", data.points);
        return VEColors.SingleColorText(text, isImpostor ? VEColors.red : VEColors.green);
    }
}
