/*
 * Lays out a cell in three parts: the image on the left, the texts in the middle and the mark on
 * the right. The image and texts stay empty here and are protected, so that derived cells can fill
 * them. PanelStepPageCells sets IsHighlight on all its cells after a click, which leaves the mark
 * on the clicked one.
 */
namespace Quorvanel;

/// <summary>An option in a wizard, with its image, its name, a short description, and a mark if it is chosen.</summary>
public class PanelStepPageCellsCell : VEComponent
{
    private const int ImageWidth = 168;
    private const int StatusWidth = 100;

    protected Image _icon = null!;
    protected Label _labelName = null!;
    protected Label _labelNameBold = null!;
    protected Label _labelDescription = null!;

    private Sprite _iconStatus = null!;

    /// <summary>
    /// The name of the status sprite is the only store of this state, so it can be used only after
    /// InitVEComponent.
    /// </summary>
    public virtual bool IsHighlight
    {
        get => _iconStatus.SpriteName == "IconOn";
        set => _iconStatus.SpriteName = value ? "IconOn" : "IconOff";
    }

    protected override void InitVEComponent()
    {
        var depth = widget.Depth;
        const int gap = 2;
        var frame = widget.CreateSlicedSprite(++depth, "PanelFrameThinLight", widget.ShrinkLeft(0, ImageWidth, gap, gap));
        _icon = frame.CreateTexture(++depth, frame.ShrinkRect(2));

        var status = widget.CreateSlicedSprite(++depth, "PanelDarkThin", widget.ShrinkRight(StatusWidth, 0, gap, gap));
        _iconStatus = status.CreateSimpleSprite(++depth, "IconOff", 46, 46);

        var middle = widget.CreateSlicedSprite(++depth, "PanelComposedThin1", widget.ShrinkRect(ImageWidth, StatusWidth, gap, gap));
        // Both name labels use this place, so text in both would overlap. In a middle part 94
        // high, the name gets the upper 58 and the description the lower 38.
        var name = middle.ShrinkRect(20, 20, 36, 0);
        _labelName = middle.CreateLabel(Font_Style.Dynamic, ++depth, 24, name, Font_Alignment.Left);
        _labelNameBold = middle.CreateLabel(Font_Style.Bold, ++depth, 34, name, Font_Alignment.Left);
        _labelDescription = middle.CreateLabel(
            Font_Style.Regular, ++depth, 20, middle.ShrinkRect(20, 20, 0, 56), Font_Alignment.Left);
    }
}
