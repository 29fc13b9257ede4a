/*
 * Edits a text value in place: each change and each submit writes the input's text to the field,
 * and a refresh copies the field's value back into the input.
 */
namespace Quorvanel;

public sealed class FieldControlInput : FieldControl
{
    private TextInput _input = null!;

    private FieldMetaInput Field => (FieldMetaInput)fieldMeta!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _input = widget.CreateInput(_depth++, _rect, "Panel10A");
        _input.Changed += TakeText;
        _input.Submitted += TakeText;
    }

    public override void SetFieldMeta(FieldMeta meta)
    {
        base.SetFieldMeta(meta);
        // The limit belongs to the field, so it is set again whenever the row gets another one.
        _input.Limit = Field.length;
    }

    public override void RefreshAppearance()
    {
        base.RefreshAppearance();
        _input.SetInputValue(Field.Value);
    }

    // An input that loses the focus because its row is removed changes nothing any more.
    private void TakeText()
    {
        if (fieldMeta != null)
            Field.Value = _input.Value;
    }
}
