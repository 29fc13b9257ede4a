/*
 * Draws a title over an indicator sprite; the indicator's active flag is the only store of the
 * highlighted state, so the getter and the picture cannot disagree.
 */
namespace Quorvanel;

/// <summary>A tab of a shop in a match.</summary>
public sealed class PanelInventoryTab : VEComponent
{
    private Sprite _indicator = null!;

    public Label Title { get; private set; } = null!;

    public bool Highlighted
    {
        get => _indicator.GetActive();
        set
        {
            _indicator.SetActive(value);
            Title.Color = value ? VEColors.yellow : VEColors.gray;
        }
    }

    /// <summary>
    /// Highlighted and Title can be used only after this has created both widgets.
    /// </summary>
    protected override void InitVEComponent()
    {
        _indicator = widget.CreateSlicedSprite(
            widget.Depth + 1, "Scope0", widget.ShrinkMiddle(0.8f * widget.Width, 0.8f * widget.Height));
        Title = widget.CreateLabel(Font_Style.Bold, widget.Depth + 2, 32, widget.FullRect());
    }
}
