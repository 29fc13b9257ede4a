/*
 * Builds the icon, both texts and the win sprite once; afterwards the setters only change what
 * they show. PanelSummary reuses a header in later rounds, so whoever fills it must set each part
 * again, or the last round's content stays.
 */
namespace Quorvanel;

/// <summary>The header above a team's rows in a summary.</summary>
public sealed class PanelSummaryGroup : VEComponent
{
    private Sprite _icon = null!;
    private Label _labelLeft = null!;
    private Label _labelRight = null!;
    private Sprite _result = null!;

    protected override void InitVEComponent()
    {
        var depth = widget.Depth + 1;
        widget.CreateSlicedSprite(depth++, "Panel60A", widget.FullRect());
        // X counts from the widget's centre, so the icon's centre lies 40 from the left edge: at
        // width 600, x is -260.
        _icon = widget.CreateSimpleSprite(depth, "IconCops", 40, 52, new Vector3(40 - widget.widthF() / 2, 0, 0));
        _result = widget.CreateSimpleSprite(depth, "IconWin", 99, 51);

        var texts = widget.ShrinkRect(80, 20, 0, 0);
        _labelLeft = widget.CreateLabel(Font_Style.Bold, depth, 34, texts, Font_Alignment.Left);
        _labelLeft.Spacing = new Vector2(4, 0);
        _labelRight = widget.CreateLabel(Font_Style.Bold, depth, 34, texts, Font_Alignment.Right);
    }

    public void SetIcon(string sprite) => _icon.SpriteName = sprite;

    public void SetLeftLabel(string text) => _labelLeft.Text = text;

    public void SetRightLabel(string text) => _labelRight.Text = text;

    public void ShowResult(bool hasWon) => _result.SetActive(hasWon);
}
