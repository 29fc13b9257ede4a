namespace Quorvanel;

/// <summary>
/// Creates plain widgets, and calculates their rectangles. A rectangle is relative to the widget's centre, with y up and its
/// lower left corner first; insets count from the edges inward.
/// </summary>
public static class UIWidgetEx
{
    public static float widthF(this Widget widget) => widget.Width;

    public static float heightF(this Widget widget) => widget.Height;

    public static Widget CreateWidget(this Transform parent, string name, int depth, Rect rect) =>
        parent.CreateWidgetOf<Widget>(name, depth, rect);

    public static Widget CreateWidget(this Transform parent, int depth, Rect rect) => parent.CreateWidget("W", depth, rect);

    public static Widget CreateWidget(this Widget parent, string name, int depth, Rect rect) =>
        parent.Transform.CreateWidget(name, depth, rect);

    public static Widget CreateWidget(this Widget parent, int depth, Rect rect) => parent.CreateWidget("W", depth, rect);

    /// <summary>Creates a plain widget that carries a component.</summary>
    public static T CreateWidget<T>(this Transform parent, string name, int depth, Rect rect) where T : Component, new() =>
        parent.CreateWidget(name, depth, rect).GameObject.AddComponent<T>();

    public static T CreateWidget<T>(this Transform parent, int depth, Rect rect) where T : Component, new() =>
        parent.CreateWidget<T>("W", depth, rect);

    public static T CreateWidget<T>(this Widget parent, string name, int depth, Rect rect) where T : Component, new() =>
        parent.Transform.CreateWidget<T>(name, depth, rect);

    public static T CreateWidget<T>(this Widget parent, int depth, Rect rect) where T : Component, new() =>
        parent.CreateWidget<T>("W", depth, rect);

    public static T CreateChild<T>(this Widget widget, string name) where T : Component, new() =>
        widget.Transform.CreateChild<T>(name);

    /// <summary>Creates any kind of widget, such as a sprite or a label.</summary>
    internal static T CreateWidgetOf<T>(this Transform parent, string name, int depth, Rect rect) where T : Widget, new()
    {
        var widget = parent.CreateChild<T>(name);
        widget.Depth = depth;
        widget.Rect = rect;
        return widget;
    }

    public static void SetWidgetRect(this Widget widget, Rect rect) => widget.Rect = rect;

    /// <summary>Makes the widget touchable.</summary>
    public static TouchBox AttackCollider(this Widget widget) => widget.GameObject.AddComponent<TouchBox>();

    /// <summary>Makes the widget's touch area as large as the widget again.</summary>
    public static void RefreshCollider(this Widget widget)
    {
        if (widget.GameObject.TryGetComponent<TouchBox>(out var box))
            box.Area = null;
    }

    public static void SetDimensions(this Widget widget, float width, float height) => widget.SetSize((int)width, (int)height);

    /// <summary>Sets the height of a widget and keeps its proportions.</summary>
    public static void SetDimensionHeight(this Widget widget, float height) =>
        widget.SetDimensions(widget.widthF() / widget.Height * height, height);

    public static bool GetActive(this Widget widget) => widget.GameObject.IsActive;

    public static void SetActive(this Widget widget, bool active) => widget.GameObject.IsActive = active;

    public static Rect FullRect(this Widget w) => w.ShrinkRect(0);

    public static Rect ShrinkRect(this Widget w, float d) => w.ShrinkRect(d, d, d, d);

    public static Rect ShrinkRect(this Widget w, float l, float r, float b, float t) =>
        new(l - w.widthF() / 2, b - w.heightF() / 2, w.Width - l - r, w.Height - b - t);

    /// <summary>Returns a rectangle of the given size in the middle of a widget.</summary>
    public static Rect ShrinkMiddle(this Widget w, float width, float height) => new(-width / 2, -height / 2, width, height);

    /// <summary>Returns a strip along the upper edge, from <paramref name="t"/> to <paramref name="tb"/> below it.</summary>
    public static Rect ShrinkTop(this Widget w, float l, float r, float tb, float t) =>
        new(l - w.widthF() / 2, w.heightF() / 2 - tb, w.Width - l - r, tb - t);

    /// <summary>Returns a strip along the lower edge, from <paramref name="b"/> to <paramref name="bt"/> above it.</summary>
    public static Rect ShrinkBottom(this Widget w, float l, float r, float b, float bt) =>
        new(l - w.widthF() / 2, b - w.heightF() / 2, w.Width - l - r, bt - b);

    /// <summary>Returns a strip along the left edge, from <paramref name="l"/> to <paramref name="lr"/> beside it.</summary>
    public static Rect ShrinkLeft(this Widget w, float l, float lr, float b, float t) =>
        new(l - w.widthF() / 2, b - w.heightF() / 2, lr - l, w.Height - b - t);

    /// <summary>Returns a strip along the right edge, from <paramref name="r"/> to <paramref name="rl"/> beside it.</summary>
    public static Rect ShrinkRight(this Widget w, float rl, float r, float b, float t) =>
        new(w.widthF() / 2 - rl, b - w.heightF() / 2, rl - r, w.Height - b - t);

    public static Rect ShrinkTopLeft(this Widget w, float l, float lr, float tb, float t) =>
        new(l - w.widthF() / 2, w.heightF() / 2 - tb, lr - l, tb - t);

    public static Rect ShrinkTopRight(this Widget w, float rl, float r, float tb, float t) =>
        new(w.widthF() / 2 - rl, w.heightF() / 2 - tb, rl - r, tb - t);

    public static Rect ShrinkBottomRight(this Widget w, float rl, float r, float b, float bt) =>
        new(w.widthF() / 2 - rl, b - w.heightF() / 2, rl - r, bt - b);
}
