namespace Quorvanel;

/// <summary>A button that shows the chosen one of a few texts, and opens a list of all of them.</summary>
public sealed class DropDownList : VEComponent
{
    private const int RowHeight = 48;
    private const int PANEL_BORDER = PanelBase.PANEL_BORDER;

    // The list lies over all panels of its layer.
    private const int ListDepth = 1000;

    private Label _label = null!;
    private WidgetPanel? _list;

    /// <summary>Raised when the player has chosen a text.</summary>
    public event Action<string>? Chosen;

    public List<string> Items { get; } = [];

    public string Value
    {
        get => _label.Text;
        set => _label.Text = value;
    }

    protected override void InitVEComponent()
    {
        const int arrowWidth = 40;
        var button = widget.CreateButton(widget.Depth + 1, widget.FullRect(), "Panel7A", "Panel8A");
        button.AddClick(UI_Effect.Click, Open);
        button.CreateButtonIcon("IconFold0Off", new Vector3((widget.Width - arrowWidth) / 2f, 0, 0)).ResizeSimpleSprite(24);
        _label = button.Widget.CreateLabel(
            Font_Style.Regular, widget.Depth + 2, 26, widget.ShrinkRect(PanelBase.BORDER_GAP, arrowWidth, 0, 0));
    }

    protected override void OnDisable() => Close();

    private void Open()
    {
        // The list is a child of the layer's root, where no scroll view clips it.
        _list = GameObject.GetComponentInParents<WidgetRoot>()!.Transform.CreateChild<WidgetPanel>("DropDownList");
        _list.Depth = ListDepth;
        var outside = _list.Transform.CreateWidget(0, VEConfiguration.ScreenRect).GameObject.AddComponent<Button>();
        outside.Shortcuts = [Key.Escape];
        outside.Clicks.Add(Close);

        var frame = _list.Transform.CreateSlicedSprite(1, "PanelBlank", ListRect());
        for (var row = 0; row < Items.Count; row++)
        {
            var (item, top) = (Items[row], PANEL_BORDER + row * RowHeight);
            var button = frame.CreateButton(
                2, frame.ShrinkTop(PANEL_BORDER, PANEL_BORDER, top + RowHeight, top),
                item == Value ? "Btn1On" : "PanelDarkPlane", "Panel3A");
            button.CreateButtonLabelRegular().Text = item;
            button.AddClick(UI_Effect.Choose, () => Choose(item));
        }
    }

    /// <summary>Returns the place of the open list: below the button, or higher if the screen would cut it off.</summary>
    private Rect ListRect()
    {
        var middle = _list!.Transform.ToLocal(widget.Transform.Position);
        var height = Items.Count * RowHeight + 2 * PANEL_BORDER;
        var bottom = MathF.Max(middle.Y - widget.heightF() / 2 - height, VEConfiguration.ScreenRect.Y);
        return new Rect(middle.X - widget.widthF() / 2, bottom, widget.Width, height);
    }

    private void Choose(string item)
    {
        Close();
        Value = item;
        Chosen?.Invoke(item);
    }

    private void Close()
    {
        _list?.GameObject.Destroy();
        _list = null;
    }
}
