namespace Quorvanel;

/// <summary>The summary of a race, or of a game that the last player standing wins.</summary>
public sealed class PanelSummaryRank : PanelSummary<PanelSummaryCellRank>;

/// <summary>A row with points, and a medal for each of the first three players.</summary>
public class PanelSummaryCellRank : PanelSummaryCell
{
    private static readonly string[] _medals = ["IconRank1", "IconRank2", "IconRank3"];

    private Sprite _iconRanking = null!;

    /// <summary>The distance from the row's right edge to the centre of the medal.</summary>
    protected virtual int MedalInset => 112;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _labelScore.Color = VEColors.aqua;
        _iconRanking = widget.CreateSimpleSprite(_depth++, _medals[0], 40, 40, new Vector3(widget.widthF() / 2 - MedalInset, 0, 0));
    }

    public override void SetPlayerData(PlayerBase player, int index, NetworkMsgFinishPlayer data)
    {
        base.SetPlayerData(player, index, data);
        _iconRanking.SetActive(index < _medals.Length);
        if (index < _medals.Length)
            _iconRanking.SpriteName = _medals[index];
    }

    protected override string ScoreText(NetworkMsgFinishPlayer data) => $"+{data.points}";
}
