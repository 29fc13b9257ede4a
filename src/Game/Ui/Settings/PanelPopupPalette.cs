/*
 * Lets the player pick a colour, which tints a preview at once; Confirm then hands the preview's
 * colour to OnClosed. Escape confirms too, so no way out of the dialog discards the pick.
 */
namespace Quorvanel;

/// <summary>A dialog to choose any colour. Its first parameter is the initial colour in hexadecimal digits.</summary>
public sealed class PanelPopupPalette : PanelPopup
{
    public Action<Color>? OnClosed;

    private Sprite _preview = null!;
    private ColorPicker _picker = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        localizations.Add(_headerLabel, "color_picker");
        // Heights under 320 are raised to 320, so the whole box is 320 + 66 + 72 = 458 high.
        ResizeBodyDimension(300);

        _preview = _body.CreateSlicedSprite(_depth++, "Panel0", _body.ShrinkBottom(40, 40, 12, 48));
        _preview.CreateSlicedSprite(_depth++, "PanelFrameThinLight", _preview.ShrinkRect(-2));
        var area = _body.CreateWidget(_depth++, _body.ShrinkRect(40, 40, 60, 78));
        area.CreateSlicedSprite(_depth++, "PanelFrameThinDark", area.ShrinkRect(-2));
        _picker = area.CreateColorPicker(_depth++, area.FullRect());
        _picker.Picked += color => _preview.Color = color;
        CreateConfirmButton(FullStrip, UI_Effect.Close, Confirm, Key.Escape);
    }

    protected override void DoBeforeShown()
    {
        if (parameters is [var color, ..])
            _picker.Value = VEColors.HexToColor(color);
        // Set even without a parameter, because Confirm returns this colour if nothing is picked.
        _preview.Color = _picker.Value;
    }

    protected internal override void ClearCallbacks() => OnClosed = null;

    private void Confirm()
    {
        // Closing first lets the callback show this dialog again without it being hidden
        // afterwards.
        Close();
        OnClosed?.Invoke(_preview.Color);
    }
}
