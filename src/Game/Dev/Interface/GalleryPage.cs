namespace Quorvanel;

/// <summary>A page of the gallery. Its things stand in twelve columns.</summary>
public abstract class GalleryPage : VEComponent
{
    private const int Margin = 24;
    private const int Gap = 16;
    private const int Columns = 12;

    protected Widget _root = null!;
    private int _depth;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _root = GameObject.GetComponent<Widget>()!;
        _depth = _root.Depth + 1;
    }

    /// <summary>Fills the page when it is opened, or when the language has changed.</summary>
    public virtual void Refresh() { }

    /// <param name="column">The first column it covers.</param>
    /// <param name="span">How many it covers.</param>
    /// <param name="top">How far it stands below the upper margin.</param>
    /// <param name="height">As far as the lower margin, if not given.</param>
    protected Rect At(int column, int span, int top, int? height = null)
    {
        var width = (_root.widthF() - 2 * Margin + Gap) / Columns;
        var bottom = top + (height ?? _root.Height - 2 * Margin - top);
        return _root.ShrinkTopLeft(
            Margin + MathF.Round(column * width), Margin + MathF.Round((column + span) * width) - Gap,
            Margin + bottom, Margin + top);
    }

    /// <summary>Reserves depths for something that is built of several widgets.</summary>
    protected int Take(int depths) => (_depth += depths) - depths;

    protected Label AddText(
        Rect rect, Font_Style style, int size, string key, Font_Alignment alignment = Font_Alignment.Center) =>
        Localize(_root.CreateLabel(style, Take(1), size, rect, alignment), key);

    protected Button AddButton(Rect rect, string key, string bg = "Panel4A", string fg = "Panel3A", Action? click = null)
    {
        var button = _root.CreateButton(Take(2), rect, bg, fg);
        button.AddClick(UI_Effect.Click, click);
        Localize(button.CreateButtonLabel(), key);
        return button;
    }

    /// <summary>Keeps a text in the player's language.</summary>
    protected Label Localize(Label label, string key)
    {
        GameObject.GetComponentInParents<PanelBase>()!.localizations.Add(label, key);
        return label;
    }
}
