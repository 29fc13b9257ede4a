namespace Quorvanel;

/// <summary>A message in place of a wardrobe tab that says why the player's figure can't use it.</summary>
public sealed class PanelProfileUnAvailable : VEComponent
{
    private const int IconSize = 128, IconLift = 52;

    private Sprite _background = null!;
    private Label _label = null!;

    protected override void InitVEComponent()
    {
        _background = widget.CreateSlicedSprite(widget.Depth + 1, "PanelDarkAlpha", widget.FullRect());
        _background.CreateSimpleSprite(widget.Depth + 2, "IconForbidden2", IconSize, IconSize, new Vector3(0, IconLift, 0));
        var belowIcon = _background.ShrinkMiddle(widget.Width - 4 * PanelBase.BORDER_GAP, 88) with { Y = -108 };
        _label = _background.CreateLabel(Font_Style.Regular, widget.Depth + 2, 32, belowIcon);
        _label.MaxLines = 2;
    }

    /// <param name="height">The height of the message above the lower edge of the tabs.</param>
    public void ShowUnAvailable(float height, string text)
    {
        _background.SetWidgetRect(widget.ShrinkBottom(0, 0, 0, height));
        _label.Text = text;
        active = true;
    }
}
