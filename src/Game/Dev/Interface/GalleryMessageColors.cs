namespace Quorvanel;

/// <summary>The section of the gallery's form that a switch expands and collapses.</summary>
public sealed class GalleryMessageColors : FieldControlToggleOperations
{
    private Label _sample = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        var place = GameObject.GetComponent<Widget>()!;
        var frame = place.CreateSlicedSprite(place.Depth + 1, "Panel10A", place.ShrinkRect(0, 0, 14, 0));
        _sample = frame.CreateLabel(Font_Style.Dynamic, place.Depth + 2, 26, frame.ShrinkRect(20, 20, 0, 0));
    }

    public override void OnActive() =>
        _sample.Text = VEColors.GradualColorText(VELocalization.Get("sample_text"), "FFFF55", "FF5555");
}
