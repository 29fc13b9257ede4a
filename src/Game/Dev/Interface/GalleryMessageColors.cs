namespace Quorvanel;

/// <summary>The section of the gallery's form that a switch expands and collapses.</summary>
public sealed class GalleryMessageColors : FieldControlToggleOperations
{
    private Label _sample = null!;

    protected override void InitVEComponent()
    {
        var frame = widget.CreateSlicedSprite(widget.Depth + 1, "Panel10A", widget.ShrinkRect(0, 0, 14, 0));
        _sample = frame.CreateLabel(Font_Style.Dynamic, widget.Depth + 2, 26, frame.ShrinkRect(20, 20, 0, 0));
    }

    public override void OnActive() =>
        _sample.Text = VEColors.GradualColorText(VELocalization.Get("sample_text"), "FFFF55", "FF5555");
}
