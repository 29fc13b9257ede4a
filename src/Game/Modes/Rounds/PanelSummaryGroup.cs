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
        base.InitVEComponent();
        var root = GameObject.GetComponent<Widget>()!;
        var depth = root.Depth + 1;
        root.CreateSlicedSprite(depth++, "Panel60A", root.FullRect());
        _icon = root.CreateSimpleSprite(depth, "IconCops", 40, 52, new Vector3(40 - root.widthF() / 2, 0, 0));
        _result = root.CreateSimpleSprite(depth, "IconWin", 99, 51);

        var texts = root.ShrinkRect(80, 20, 0, 0);
        _labelLeft = root.CreateLabel(Font_Style.Bold, depth, 34, texts, Font_Alignment.Left);
        _labelLeft.Spacing = new Vector2(4, 0);
        _labelRight = root.CreateLabel(Font_Style.Bold, depth, 34, texts, Font_Alignment.Right);
    }

    public void SetIcon(string sprite) => _icon.SpriteName = sprite;

    public void SetLeftLabel(string text) => _labelLeft.Text = text;

    public void SetRightLabel(string text) => _labelRight.Text = text;

    public void ShowResult(bool hasWon) => _result.SetActive(hasWon);
}
