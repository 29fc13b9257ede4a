/*
 * Shows up to four options as buttons side by side, with the chosen one lit. The buttons are
 * created once; each new field only decides how many are active and how wide they are, and a
 * refresh sets their sprites and captions.
 */
namespace Quorvanel;

public sealed class FieldControlRadio : FieldControl
{
    private readonly (Sprite Button, Label Caption)[] _btns = new (Sprite, Label)[4];
    private Widget _place = null!;

    private FieldMetaRadio Field => (FieldMetaRadio)fieldMeta!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _place = widget.CreateWidget(_depth++, _rect);
        for (var i = 0; i < _btns.Length; i++)
        {
            // Each handler needs its own copy; the loop variable is shared and would be 4 for all
            // of them by the time of a click.
            var option = i;
            var button = _place.CreateSlicedSprite(_depth, "Btn1Off", _place.FullRect());
            var label = button.CreateLabel(Font_Style.Bold, _depth + 1, 28, button.FullRect());
            button.AttackCollider().Clicked += () => Choose(option);
            _btns[i] = (button, label);
        }
    }

    public override void SetFieldMeta(FieldMeta meta)
    {
        base.SetFieldMeta(meta);
        var count = Field.readableOptions.Count;
        // No options would leave no width to divide, and more than four would have no button.
        if (count == 0 || count > _btns.Length)
            throw new InvalidOperationException($"Cannot init control for this field: {meta.field_id}");
        // With three options in a width of 600, each button is 200 wide, the second spans 200 to
        // 400, and the fourth is hidden.
        var width = _place.widthF() / count;
        for (var i = 0; i < _btns.Length; i++)
        {
            var (button, label) = _btns[i];
            button.SetActive(i < count);
            button.SetWidgetRect(_place.ShrinkLeft(i * width, (i + 1) * width, 0, 0));
            label.SetWidgetRect(button.ShrinkRect(8, 8, 0, 0));
        }
    }

    public override void RefreshAppearance()
    {
        base.RefreshAppearance();
        for (var i = 0; i < Field.readableOptions.Count; i++)
        {
            var (button, label) = _btns[i];
            button.SpriteName = i == Field.Value ? "Btn1On" : "Btn1Off";
            label.Text = VELocalization.Get(Field.readableOptions[i]);
        }
    }

    private void Choose(int option)
    {
        if (option == Field.Value)
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        Field.Value = option;
        RefreshAppearance();
    }
}
