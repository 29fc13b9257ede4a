/*
 * Draws one workshop comment, with the author's name and the time in a header above the text.
 * InitVEComponent creates the widgets once, and SetData then fills and lays them out for a row.
 * Since the height follows from the text, SetData measures the text first, resizes the cell, and
 * only then places the parts.
 */
namespace Quorvanel;

/// <summary>The cell for a comment. Its height depends on the text.</summary>
public sealed class PanelWorkshopDocumentTabCommentsCell : InfiniteListCell
{
    /// <summary>The height of a cell with a single line of text.</summary>
    public const int MinHeight = 104;

    private const int HeaderHeight = 46, SideMargin = 20, MaxTextHeight = 8000;

    private Sprite _background = null!;
    private Label _label = null!, _label_name = null!, _label_time = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _background = widget.CreateSlicedSprite(_depth++, "PanelTip", widget.FullRect());
        _label = widget.CreateLabel(Font_Style.Dynamic, _depth++, 22, widget.FullRect(), Font_Alignment.Left);
        _label.VerticalAlignment = Pivot.Top;
        _label.MaxLines = 0;
        _label.Spacing = _label.Spacing with { Y = 8 };
        _label_name = widget.CreateLabel(Font_Style.Dynamic, _depth++, 22, widget.FullRect(), Font_Alignment.Left);
        _label_name.Fit = TextFit.Dots;
        _label_time = widget.CreateLabel(Font_Style.Bold, _depth, 22, widget.FullRect(), Font_Alignment.Right);
        _label_time.Color = VEColors.green;
    }

    public override void SetData(InfiniteListCellData row)
    {
        if (row is not WorkshopComment comment)
            return;
        // The label gets its final width before it is measured, because the width decides where
        // lines wrap. The large height leaves room for long texts during the measurement.
        _label.SetWidgetRect(widget.ShrinkMiddle(widget.Width - 2 * SideMargin, MaxTextHeight));
        _label.Text = comment.comment;
        var textHeight = MathF.Ceiling(_label.PrintedSize.Y) + 4;
        // A text 60 high gives a textHeight of 64 and a cell of 46 + 64 + 24 = 134. The text then
        // spans 56 to 120 below the top.
        Resize(widget.Width, Math.Max(MinHeight, (int)(HeaderHeight + textHeight) + 24));
        _label.SetWidgetRect(widget.ShrinkTop(SideMargin, SideMargin, HeaderHeight + 10 + textHeight, HeaderHeight + 10));
        _background.SetWidgetRect(widget.ShrinkTop(0, 0, HeaderHeight, 2));
        var half = widget.widthF() / 2;
        _label_name.SetWidgetRect(widget.ShrinkTop(SideMargin, half, HeaderHeight, 2));
        _label_time.SetWidgetRect(widget.ShrinkTop(half, SideMargin, HeaderHeight, 2));
        _label_name.Text = VEColors.Highlight(comment.user_name);
        _label_time.Text = $"{comment.time.ToLocalTime():yyyy-MM-dd  HH:mm}";
    }
}
