namespace Quorvanel;

/// <summary>A button below the preview. Its widget is the whole row, of which the button covers a part.</summary>
public sealed class PanelPreviewButton : VEComponent
{
    private const int IconMiddle = 33, LabelStart = 56, Gap = 6;

    /// <summary>The minimum width for showing a label. Narrower buttons only show their icon.</summary>
    private const int MinWidthWithLabel = 200;

    /// <summary>The callback for a click, with the highlighted cell of the grid.</summary>
    public Action<PanelCell?>? onClicked;

    private Button _button = null!;
    private Sprite _icon = null!;
    private Label _label = null!;
    private string? _label_text_id;

    /// <summary>Sets the label of a button without a localization key.</summary>
    public string Text { set => _label.Text = value; }

    public void InitButtonNormal(string icon, string? label_id)
    {
        _label_text_id = label_id;
        _button = widget.CreateButton(widget.Depth + 1, widget.FullRect());
        _button.GameObject.Name = GameObject.Name;
        _button.AddClick(UI_Effect.Click, () => onClicked?.Invoke(PanelsManager.cells.GetHighlightedCell()));
        _icon = _button.Widget.CreateSimpleSprite(widget.Depth + 2, icon);
        _icon.ResizeSimpleSprite(46);
        _label = _button.Widget.CreateLabel(Font_Style.Bold, widget.Depth + 3, 32, widget.FullRect());
    }

    /// <summary>Places the button between two positions in the row, given from 0 to 1.</summary>
    public void RePositionButton(float min, float max)
    {
        var face = _button.Widget;
        face.SetWidgetRect(widget.ShrinkRect(min * widget.Width + Gap / 2, (1 - max) * widget.Width + Gap / 2, 0, 0));
        var hasCaption = _label_text_id == null || face.Width >= MinWidthWithLabel;
        _icon.Transform.LocalPosition = new Vector3(hasCaption ? IconMiddle - face.widthF() / 2 : 0, 0, 0);
        _label.SetActive(hasCaption);
        _label.SetWidgetRect(face.ShrinkRect(LabelStart, 2 * PanelBase.PANEL_BORDER, 0, 0));
        if (_label_text_id != null)
            _label.Text = VELocalization.Get(_label_text_id);
    }
}
