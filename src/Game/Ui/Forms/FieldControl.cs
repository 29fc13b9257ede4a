namespace Quorvanel;

/// <summary>A row of a form: the title of a field on the left, and the control for its value on the right.</summary>
public abstract class FieldControl : VEComponent
{
    private const int Margin = 20;
    private const int SeparatorHeight = 4;

    protected Widget _root = null!;

    /// <summary>The next free depth of the row.</summary>
    protected int _depth;

    /// <summary>The rectangle of the control within the row.</summary>
    protected Rect _rect;

    private Label _labelText = null!;
    private Sprite _seprator = null!;

    /// <summary>The field that the row shows; null while the row is in the pool.</summary>
    public FieldMeta? fieldMeta { get; private set; }

    /// <summary>The height that the row takes in the form.</summary>
    public virtual int totalHeight => _root.Height;

    public bool SepratorVisible
    {
        set => _seprator.SetActive(value);
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _root = GameObject.GetComponent<Widget>()!;
        _depth = _root.Depth + 1;
        var half = _root.widthF() / 2;
        _rect = _root.ShrinkRect(half, Margin, 10, 10);
        _labelText = _root.CreateLabel(
            Font_Style.Regular, _depth++, 26, _root.ShrinkRect(Margin, half + Margin / 2, 0, 0), Font_Alignment.Left);
        _seprator = _root.CreateSlicedSprite(_depth++, "Panel35", SeparatorRect);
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
            var foot = _root.Height - totalHeight - SeparatorHeight / 2;
            return _root.ShrinkBottom(Margin, Margin, foot, foot + SeparatorHeight);
        }
    }
}
