/*
 * Steps through a field's options with a single button: each click moves on by one, and the first
 * option follows the last.
 */
namespace Quorvanel;

public sealed class FieldControlDropdown : FieldControl
{
    private Label _label = null!;

    private FieldMetaDropdown Field => (FieldMetaDropdown)fieldMeta!;

    /// <summary>
    /// Must not be zero, since it is the divisor that maps a value to an option.
    /// </summary>
    private int OptionCount => Field.readable_options_ids.Count;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        const int arrowWidth = 48;
        var button = widget.CreateButton(_depth++, _rect, action: ChooseNext);
        button.CreateButtonIcon("IconArrowR", new Vector3((_rect.Width - arrowWidth) / 2, 0, 0)).ResizeSimpleSprite(28);
        _label = button.Widget.CreateLabel(Font_Style.Bold, _depth++, 28, button.Widget.ShrinkRect(arrowWidth, arrowWidth, 0, 0));
    }

    public override void RefreshAppearance()
    {
        base.RefreshAppearance();
        // A stored value may come from a version with other options.
        _label.Text = VELocalization.Get(Field.readable_options_ids[(int)((uint)Field.Value % OptionCount)]);
    }

    private void ChooseNext()
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        // The cast to uint keeps the result from being negative. With three options, 2 becomes 0,
        // and a stored 5, which is shown as option 2, becomes 0 as well.
        Field.Value = (int)(((uint)Field.Value + 1) % OptionCount);
        Field.onValueChanged?.Invoke(Field.Value);
        RefreshAppearance();
    }
}
