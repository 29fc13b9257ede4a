/*
 * Builds the interface's composite controls from plain widgets, sprites and labels. Inputs,
 * sliders and progress bars put their widget and the component that drives it on one game object,
 * with the label or the bar as a child at a higher depth. CreateSliderLabel and ResizeProgressBar
 * rely on this, as they find the widget again through the component's game object. Inner
 * rectangles are calculated from the parent's size at the time of the call, so a widget needs its
 * size before controls are built in it.
 */
namespace Quorvanel;

/// <summary>Creates scroll views, text inputs, sliders and progress bars.</summary>
public static class UIControlsEx
{
    private const int BORDER_GAP = PanelBase.BORDER_GAP;
    private const int PANEL_BORDER = PanelBase.PANEL_BORDER;

    /// <summary>Makes a widget scroll vertically, and returns the node for its content.</summary>
    public static Transform CreateScrollView(this Widget w)
    {
        var panel = CreatePanel(w, "ScrollView", w.FullRect());
        var view = panel.GameObject.AddComponent<ScrollView>();

        // The bar gets a panel of its own under w, beside the content's panel and not in it, so
        // that it is no part of the clipped content.
        var above = w.CreateChild<WidgetPanel>("ScrollBar");
        // CreatePanel adds only one depth per nested panel, so 100 leaves room for panels within
        // the content to stay below the bar.
        above.Depth = panel.Depth + 100;
        var bar = above.Transform.CreateSlicedSprite(0, "PanelDark", default);
        bar.Color = VEColors.white.WithAlpha(0.45f);
        above.GameObject.AddComponent<ScrollBar>().Use(view, bar);
        return panel.Transform;
    }

    /// <summary>Returns a node whose content is clipped to a widget.</summary>
    public static Transform CreateSubPanel(this Widget w, float xGap, float yGap) =>
        CreatePanel(w, "Panel", w.ShrinkRect(xGap, xGap, yGap, yGap)).Transform;

    /// <summary>Creates a widget by which a scroll view can be dragged.</summary>
    public static Widget CreateScrollViewItem(this Transform t, Rect rect, ScrollView? view = null)
    {
        var item = t.CreateWidget("C", 0, rect);
        item.AttackCollider();
        item.GameObject.AddComponent<DragHandle>().View = view;
        return item;
    }

    /// <summary>
    /// T is added last, when the widget, its TouchBox and its DragHandle are already on the game
    /// object.
    /// </summary>
    public static T CreateScrollViewItem<T>(this Transform t, Rect rect, ScrollView? view = null) where T : Component, new() =>
        t.CreateScrollViewItem(rect, view).GameObject.AddComponent<T>();

    public static TextInput CreateInput(
        this Transform parent, int depth, Rect rect, string bg, int font_size = 22,
        Font_Alignment alignment = Font_Alignment.Left)
    {
        var background = parent.CreateSlicedSprite(depth, bg, rect);
        var label = background.CreateLabel(
            Font_Style.Dynamic, depth + 1, font_size, background.ShrinkRect(BORDER_GAP), alignment);
        label.Fit = TextFit.Cut;
        var input = background.GameObject.AddComponent<TextInput>();
        input.Limit = 128;
        input.Use(label);
        // Colour codes in the player's text are visible only while the player types.
        label.HasMarkup = true;
        input.Submitted += () => label.HasMarkup = true;
        return input;
    }

    public static TextInput CreateInput(
        this Widget parent, int depth, Rect rect, string bg, int font_size = 22,
        Font_Alignment alignment = Font_Alignment.Left) =>
        parent.Transform.CreateInput(depth, rect, bg, font_size, alignment);

    /// <summary>Creates an input for several lines, whose font shrinks when they no longer fit.</summary>
    public static TextInput CreateInputWithLines(this Widget parent, int depth, Rect rect, string bg, int font_size = 22)
    {
        var input = parent.CreateInput(depth, rect, bg, font_size);
        // CreateInput has set one line and TextFit.Cut, so these settings must follow it to take
        // effect.
        input.Label.MaxLines = 0;
        input.Label.VerticalAlignment = Pivot.Top;
        input.Label.Fit = TextFit.Shrink;
        return input;
    }

    public static void SetInputValue(this TextInput input, string text)
    {
        input.Value = text;
        // Text set while the player types keeps its colour codes visible; otherwise the colours
        // show at once, without waiting for Submitted.
        input.Label.HasMarkup = !input.HasFocus;
    }

    public static Slider CreateSlider(this Transform parent, int depth, Rect rect)
    {
        var background = parent.CreateSlicedSprite(depth, "Panel10A", rect);
        var slider = background.GameObject.AddComponent<Slider>();
        slider.Bar = background.CreateSlicedSprite(depth + 1, "SliderFg", background.ShrinkRect(PANEL_BORDER));
        slider.MinWidth = 24;
        return slider;
    }

    public static Slider CreateSlider(this Widget parent, int depth, Rect rect) => parent.Transform.CreateSlider(depth, rect);

    /// <summary>
    /// Needs a slider that shares its game object with a widget, as CreateSlider arranges. Depth +
    /// 4 keeps the text above the bar, which is at depth + 1.
    /// </summary>
    public static Label CreateSliderLabel(this Slider slider, Font_Alignment alignment)
    {
        var background = slider.GameObject.GetComponent<Widget>()!;
        var rect = background.ShrinkRect(BORDER_GAP, BORDER_GAP, 0, 0);
        return background.CreateLabel(Font_Style.Regular, background.Depth + 4, 24, rect, alignment).WithOutline();
    }

    /// <summary>
    /// ColorPicker is itself a kind of widget, so it is created as the node and not added to one.
    /// </summary>
    public static ColorPicker CreateColorPicker(this Widget parent, int depth, Rect rect) =>
        parent.Transform.CreateWidgetOf<ColorPicker>("ColorPicker", depth, rect);

    public static ProgressBar CreateProgressBar(this Widget widget, int depth, Rect rect)
    {
        var background = widget.CreateSlicedSprite(depth, "Progress1Bg", rect);
        var bar = background.GameObject.AddComponent<ProgressBar>();
        // ResizeProgressBar repeats this inset of 6, so change both together.
        bar.Bar = background.CreateSlicedSprite(depth + 1, "Progress1Fg", background.ShrinkRect(6));
        return bar;
    }

    /// <summary>Creates a progress bar in segments of about a hundred units.</summary>
    public static ProgressBar CreateProgressBar2(this Widget widget, int depth, Rect rect)
    {
        var root = widget.CreateWidget(depth, rect);
        root.CreateSlicedSprite(depth + 1, "Progress2_bg", root.FullRect());
        var bar = root.GameObject.AddComponent<ProgressBar>();
        bar.Bar = root.CreateSlicedSprite(depth + 2, "Progress2_pg", root.FullRect());
        root.CreateSlicedSprite(depth + 3, "Progress2_fg", root.FullRect());

        // The division rounds down: a width of 300 gives 3 lines and so 4 segments of 75, and a
        // width below 100 gives no line.
        var lines = root.Width / 100;
        for (var i = 0; i < lines; i++)
        {
            // Spaces the lines evenly, measured from the centre: for a width of 300, x is -75, 0
            // and 75.
            var x = (i + 1) * root.widthF() / (lines + 1) - root.widthF() / 2;
            root.CreateSimpleSprite(depth + 4 + i, "Progress2_fg_line", new Vector3(x, 0, 0)).SetSize(6, 24);
        }
        return bar;
    }

    /// <summary>Resizes a bar made by <see cref="CreateProgressBar"/>.</summary>
    public static void ResizeProgressBar(this ProgressBar bar, Rect rect)
    {
        var background = bar.GameObject.GetComponent<Widget>()!;
        background.SetWidgetRect(rect);
        // Must follow the new rectangle, because ShrinkRect reads the background's current size: a
        // width of 200 gives a bar of 188.
        bar.Resize(background.ShrinkRect(6));
    }

    /// <summary>
    /// Puts the new panel one depth above the panel that holds w, or at depth 1 if there is none.
    /// </summary>
    private static WidgetPanel CreatePanel(Widget w, string name, Rect clip)
    {
        var panel = w.CreateChild<WidgetPanel>(name);
        panel.Depth = (w.Panel?.Depth ?? 0) + 1;
        panel.Clip = clip;
        return panel;
    }
}
