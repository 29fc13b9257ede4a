namespace Quorvanel;

/// <summary>A tab of a shop in a match.</summary>
public sealed class PanelInventoryTab : VEComponent
{
    private Sprite _indicator = null!;
    private Label _label_title = null!;

    public Label Title => _label_title;

    public bool Highlighted
    {
        get => _indicator.GetActive();
        set
        {
            _indicator.SetActive(value);
            _label_title.Color = value ? VEColors.yellow : VEColors.gray;
        }
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        var widget = GameObject.GetComponent<Widget>()!;
        _indicator = widget.CreateSlicedSprite(
            widget.Depth + 1, "Scope0", widget.ShrinkMiddle(0.8f * widget.Width, 0.8f * widget.Height));
        _label_title = widget.CreateLabel(Font_Style.Bold, widget.Depth + 2, 32, widget.FullRect());
    }
}
