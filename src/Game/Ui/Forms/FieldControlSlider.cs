/*
 * Shows a field's share on a slider, with text on the bar. Dragging writes the share to the field,
 * and the row is then redrawn from what the field returns.
 */
namespace Quorvanel;

public sealed class FieldControlSlider : FieldControl
{
    private Slider _slider = null!;
    private Label _labelLeft = null!;
    private Label _labelRight = null!;
    /// <summary>
    /// True while RefreshAppearance moves the slider, so that a change event from that is not taken
    /// for input, written back and answered with another refresh.
    /// </summary>
    private bool _isRefreshing;

    private FieldMetaSlider Field => (FieldMetaSlider)fieldMeta!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _slider = widget.CreateSlider(_depth, _rect);
        _slider.Changed += TakeValue;
        _labelLeft = CreateLabel(Font_Alignment.Left);
        _labelRight = CreateLabel(Font_Alignment.Right);
    }

    public override void RefreshAppearance()
    {
        base.RefreshAppearance();
        _isRefreshing = true;
        _slider.Value = Field.Share;
        _isRefreshing = false;

        // A text from the field takes the left label alone and blanks the right one; for null, the
        // labels name the two ends.
        var onSlider = Field.GetFinalTextOnSlider();
        _labelLeft.Text = onSlider ?? Named(Field.text_left_id);
        _labelRight.Text = onSlider == null ? Named(Field.text_right_id) : "";
    }

    private static string Named(string? id) => string.IsNullOrEmpty(id) ? "" : VELocalization.Get(id);

    private void TakeValue(float share)
    {
        if (_isRefreshing)
            return;
        Field.Share = share;
        RefreshAppearance();
    }

    private Label CreateLabel(Font_Alignment alignment)
    {
        var bar = _slider.GameObject.GetComponent<Widget>()!;
        return bar.CreateLabel(Font_Style.Bold, bar.Depth + 2, 28, bar.ShrinkRect(34, 34, 0, 0), alignment).WithOutline();
    }
}
