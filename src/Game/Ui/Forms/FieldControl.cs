namespace Quorvanel;

/// <summary>A row of a form: the title of a field on the left, and the control for its value on the right.</summary>
public abstract class FieldControl : VEComponent
{
    private const int Margin = 20;
    private const int SeparatorHeight = 4;

    /// <summary>The next free depth of the row.</summary>
    protected int _depth;

    /// <summary>The rectangle of the control within the row.</summary>
    protected Rect _rect;

    private Label _labelText = null!;
    private Sprite _seprator = null!;

    /// <summary>The field that the row shows; null while the row is in the pool.</summary>
    public FieldMeta? fieldMeta { get; private set; }

    /// <summary>The height that the row takes in the form.</summary>
    public virtual int totalHeight => widget.Height;

    public bool SepratorVisible
    {
        set => _seprator.SetActive(value);
    }

    protected override void InitVEComponent()
    {
        _depth = widget.Depth + 1;
        var half = widget.widthF() / 2;
        _rect = widget.ShrinkRect(half, Margin, 10, 10);
        _labelText = widget.CreateLabel(
            Font_Style.Regular, _depth++, 26, widget.ShrinkRect(Margin, half + Margin / 2, 0, 0), Font_Alignment.Left);
        _seprator = widget.CreateSlicedSprite(_depth++, "Panel35", SeparatorRect);
    }

    public override void CleanVEComponent() => fieldMeta = null;

    public virtual void SetFieldMeta(FieldMeta meta) => fieldMeta = meta;

    /// <summary>Shows the field's current value, in the player's language.</summary>
    public virtual void RefreshAppearance()
    {
        _labelText.Text = VELocalization.Get(fieldMeta!.title_id);
        _seprator.SetWidgetRect(SeparatorRect);
    }

    private Rect SeparatorRect
    {
        get
        {
            var foot = widget.Height - totalHeight - SeparatorHeight / 2;
            return widget.ShrinkBottom(Margin, Margin, foot, foot + SeparatorHeight);
        }
    }
}
