namespace Quorvanel;

/// <summary>A message in place of a wardrobe tab that says why the player's figure can't use it.</summary>
public sealed class PanelProfileUnAvailable : VEComponent
{
    private const int IconSize = 128, IconLift = 52;

    private Widget _area = null!;
    private Sprite _background = null!;
    private Label _label = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _area = GameObject.GetComponent<Widget>()!;
        _background = _area.CreateSlicedSprite(_area.Depth + 1, "PanelDarkAlpha", _area.FullRect());
        _background.CreateSimpleSprite(_area.Depth + 2, "IconForbidden2", IconSize, IconSize, new Vector3(0, IconLift, 0));
        var belowIcon = _background.ShrinkMiddle(_area.Width - 4 * PanelBase.BORDER_GAP, 88) with { Y = -108 };
        _label = _background.CreateLabel(Font_Style.Regular, _area.Depth + 2, 32, belowIcon);
        _label.MaxLines = 2;
    }

    /// <param name="height">The height of the message above the lower edge of the tabs.</param>
    public void ShowUnAvailable(float height, string text)
    {
        _background.SetWidgetRect(_area.ShrinkBottom(0, 0, 0, height));
        _label.Text = text;
        active = true;
    }
}
