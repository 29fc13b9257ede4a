namespace Quorvanel;

/// <summary>Covers a list, or any other area, while it is loading or empty, and says so.</summary>
public sealed class ListCover : VEComponent
{
    // The cover lies above the panels of a scroll view and its bar.
    private const int PanelDepth = 200;

    private const int IconSize = 96, MinHeightWithIcon = 260;

    private bool _hasIcon;
    private Sprite _icon = null!;
    private Label _text = null!;
    private VELoadingStyle1 _loading = null!;

    protected override void InitVEComponent()
    {
        var panel = widget.CreateChild<WidgetPanel>("Cover");
        panel.Depth = (widget.Panel?.Depth ?? 0) + PanelDepth;
        var root = panel.Transform.CreateWidget(0, widget.FullRect());
        root.AttackCollider();
        _hasIcon = root.Height >= MinHeightWithIcon;
        _icon = root.CreateSimpleSprite(1, "IconEmpty", IconSize, IconSize, new Vector3(0, 40, 0));
        _text = root.CreateLabel(Font_Style.Bold, 2, _hasIcon ? 36 : 28, root.ShrinkMiddle(root.Width - 80, 84));
        _text.MaxLines = 2;
        _loading = VELoadingStyle1.Create(root, 3, new Rect(-40, _hasIcon ? 0 : 10, 80, 80));
        active = false;
    }

    public void ShowEmpty(string text) => Show(text, isLoading: false);

    public void ShowLoading(string text = "") => Show(text, isLoading: true);

    private void Show(string text, bool isLoading)
    {
        active = true;
        _text.Text = text;
        // In a low area the text replaces the icon.
        _text.SetWidgetRect(_text.Rect with { Y = _hasIcon ? -112 : isLoading ? -70 : -42 });
        _loading.active = isLoading;
        _icon.SetActive(!isLoading && _hasIcon);
    }
}
