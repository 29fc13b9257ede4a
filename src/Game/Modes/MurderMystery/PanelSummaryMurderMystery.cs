namespace Quorvanel;

/// <summary>The summary of a murder mystery, which also gives the secret away.</summary>
public sealed class PanelSummaryMurderMystery : PanelSummary<PanelSummaryCellMurderMystery>
{
    protected override string TitleOf(NetworkMsgFinish result) => VELocalization.Get(result.parameters switch
    {
        MurderMysteryLogic.InnocentsWon => "mm_innocents_won",
        MurderMysteryLogic.MurdererWon => "mm_murderer_won",
        _ => "mm_unsolved",
    });
}

/// <summary>A row with the player's role and his points, which say so if he is the hero.</summary>
public sealed class PanelSummaryCellMurderMystery : PanelSummaryCell
{
    private const int RoleWidth = 160;

    private Label _labelRole = null!;

    protected override int ExtraWidth => RoleWidth;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        var place = _root.ShrinkRight(ScoreWidth + RoleWidth, ScoreWidth, 0, 0);
        _labelRole = _root.CreateLabel(Font_Style.Regular, _depth++, 24, place);
    }

    public override void SetPlayerData(PlayerBase player, int index, NetworkMsgFinishPlayer data)
    {
        base.SetPlayerData(player, index, data);
        _labelRole.Text = NetworkRoom.logic is MurderMysteryLogic logic ? RoleLook.Of(logic.RoleOf(data.id)).Title : "";
    }

    protected override string ScoreText(NetworkMsgFinishPlayer data) =>
        VELocalization.Get(data.parameters == MurderMysteryLogic.Hero ? "mm_summary" : "bw_summary_2", data.points);
}
