namespace Quorvanel;

/// <summary>The summary of a build battle.</summary>
public sealed class PanelSummaryBuildBattle : PanelSummary<PanelSummaryCellBuildBattle>;

/// <summary>A row with a medal, in which the points are the received stars.</summary>
public sealed class PanelSummaryCellBuildBattle : PanelSummaryCellRank
{
    private const int StarSize = 36, StarInset = 30;

    protected override int MedalInset => 160;

    protected override int EndWidth => StarInset + StarSize / 2;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        widget.CreateSimpleSprite(_depth++, "IconStar", StarSize, StarSize, new Vector3(widget.widthF() / 2 - StarInset, 0, 0));
    }
}
