namespace Quorvanel;

/// <summary>A page of the interface gallery, with a layout of twelve columns.</summary>
public abstract class GalleryPage : VEComponent
{
    private const int Margin = 24;
    private const int Gap = 16;
    private const int Columns = 12;

    private int _depth;

    protected override void InitVEComponent() => _depth = widget.Depth + 1;

    /// <summary>Updates the page's content. Called when the page is opened, and when the language has changed.</summary>
    public virtual void Refresh() { }

    /// <param name="column">The first column that the widget covers.</param>
    /// <param name="span">The number of columns that the widget covers.</param>
    /// <param name="top">The distance from the page's upper margin.</param>
    /// <param name="height">The widget's height; null to reach the lower margin.</param>
    protected Rect At(int column, int span, int top, int? height = null)
    {
        var width = (widget.widthF() - 2 * Margin + Gap) / Columns;
        var bottom = top + (height ?? widget.Height - 2 * Margin - top);
        return widget.ShrinkTopLeft(
            Margin + MathF.Round(column * width), Margin + MathF.Round((column + span) * width) - Gap,
            Margin + bottom, Margin + top);
    }

    /// <summary>Reserves a range of depths for a control that consists of several widgets, and returns the first.</summary>
    protected int Take(int depths) => (_depth += depths) - depths;

    protected Label AddText(Rect rect, Font_Style style, int size, string key) =>
        Localize(widget.CreateLabel(style, Take(1), size, rect), key);

    protected Button AddButton(Rect rect, string key, string bg = "Panel4A", string fg = "Panel3A", Action? click = null)
    {
        var button = widget.CreateButton(Take(2), rect, bg, fg);
        button.AddClick(UI_Effect.Click, click);
        Localize(button.CreateButtonLabel(), key);
        return button;
    }

    /// <summary>Shows a text in the player's language, also after that has changed.</summary>
    protected Label Localize(Label label, string key)
    {
        GameObject.GetComponentInParents<PanelBase>()!.localizations.Add(label, key);
        return label;
    }
}
