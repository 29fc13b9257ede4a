using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// Makes a widget touchable. A touch belongs to the topmost box under it from its beginning to its end. Fully transparent
/// widgets can't be touched.
/// </summary>
public sealed class TouchBox : Component
{
    private const float HoveredLight = 0.14f;

    private static readonly List<TouchBox> _all = [];

    /// <summary>All boxes that are running.</summary>
    internal static List<TouchBox> All => _all;

    /// <summary>Raised when a touch begins on the widget.</summary>
    public event Action<Touch>? Pressed;

    /// <summary>Raised when a touch that began on the widget moves.</summary>
    public event Action<Touch>? Dragged;

    /// <summary>
    /// Raised when a touch that began on the widget ends, wherever it is now, or when it turns into scrolling. In that case
    /// its <see cref="Touch.HasEnded"/> is false, and it should be ignored.
    /// </summary>
    public event Action<Touch>? Released;

    /// <summary>
    /// Raised by a short touch or the left mouse button, if it began and ended on the widget without scrolling anything.
    /// </summary>
    public event Action? Clicked;

    /// <summary>
    /// Handles the mouse wheel above the widget. Returns whether it used the movement; otherwise a scroll view may get it.
    /// </summary>
    public Func<float, bool>? Wheel { get; set; }

    /// <summary>Whether the mouse is above the widget, which then lights up if it can be clicked.</summary>
    public bool IsHovered
    {
        get;
        internal set
        {
            field = value;
            if (LightsUp)
                LightUp(Transform, value && Clicked != null && CanClick);
        }
    }

    /// <summary>
    /// Whether the whole widget lights up under the mouse. Turn this off if a click only has an effect on a part of it.
    /// </summary>
    public bool LightsUp { get; set; } = true;

    /// <summary>Whether a click has an effect at the moment.</summary>
    public bool CanClick { get; set; } = true;

    /// <summary>Whether a touch that began on the widget is still going on.</summary>
    public bool IsPressed { get; internal set; }

    public Widget Widget =>
        field ??= GameObject.GetComponent<Widget>() ?? throw new InvalidOperationException("A touch box needs a widget.");

    /// <summary>Whether a touch in the middle of the widget would reach it.</summary>
    public bool IsReachable => Reaches(new Vector2(0.5f));

    /// <summary>Whether something higher, such as a popup, takes the touches in the middle of the widget.</summary>
    internal bool IsCovered =>
        OnScreen(new Vector2(0.5f)) is { } point && Pointers.FindBox(point) is { } box && box != this
        && Pointers.IsAbove(box, this);

    /// <summary>The touchable area in the widget's coordinates; null for the whole widget.</summary>
    public Rect? Area { get; set; }

    /// <summary>The touchable area on the virtual screen.</summary>
    internal Rect RectOnScreen => Rect.Between(OnScreen(Vector2.Zero) ?? default, OnScreen(Vector2.One) ?? default);

    /// <summary>
    /// Makes the widgets of an object and below it look as under the mouse, or ends that. Darkened ones stay dark.
    /// </summary>
    public static void LightUp(Transform node, bool isLit)
    {
        if (node.GameObject.GetComponent<Widget>() is { Light: 0 or HoveredLight } widget)
            widget.Light = isLit ? HoveredLight : 0;
        for (var i = 0; i < node.ChildCount; i++)
            LightUp(node.Children[i], isLit);
    }

    /// <summary>Converts a point of the virtual screen to the widget's coordinates.</summary>
    public Vector2 ToWidget(Vector2 screenPoint) => Widget.FromScreen(screenPoint);

    /// <summary>
    /// Returns a point of the virtual screen where a touch would reach the widget, the middle if possible; null if it is
    /// covered.
    /// </summary>
    internal Vector2? FindReachablePoint()
    {
        ReadOnlySpan<float> shares = [0.5f, 0.25f, 0.75f, 0.05f, 0.95f];
        foreach (var y in shares)
        {
            foreach (var x in shares)
            {
                if (Reaches(new Vector2(x, y)))
                    return OnScreen(new Vector2(x, y));
            }
        }
        return null;
    }

    /// <summary>Whether a point in the world lies on a visible part of the touchable area.</summary>
    internal bool Contains(Vector3 worldPoint)
    {
        var at = Transform.ToLocal(worldPoint);
        if (!(Area ?? Widget.LocalRect).Contains(new Vector2(at.X, at.Y)) || Widget.Panel is not { } panel)
            return false;
        if (panel.FinalClip is { } clip)
        {
            var onPanel = panel.Transform.ToLocal(worldPoint);
            if (!clip.Contains(new Vector2(onPanel.X, onPanel.Y)))
                return false;
        }
        return Widget.FinalOpacity > 0;
    }

    /// <summary>Whether a drag on the widget has an effect of its own.</summary>
    internal bool TakesDrags => Dragged != null;

    internal void Press(Touch touch)
    {
        IsPressed = true;
        Pressed?.Invoke(touch);
    }

    internal void Drag(Touch touch) => Dragged?.Invoke(touch);

    internal void Release(Touch touch)
    {
        IsPressed = false;
        Released?.Invoke(touch);
    }

    internal void Click() => Clicked?.Invoke();

    private bool Reaches(Vector2 share) => OnScreen(share) is { } point && Pointers.FindBox(point) == this;

    /// <summary>Converts a point of the touchable area, given as fractions of its size, to the virtual screen.</summary>
    private Vector2? OnScreen(Vector2 share)
    {
        if (GameObject.GetComponentInParents<WidgetRoot>() is not { } root)
            return null;
        var area = Area ?? Widget.LocalRect;
        var point = new Vector3(area.X + area.Width * share.X, area.Y + area.Height * share.Y, 0);
        point = root.Transform.ToLocal(Transform.ToWorld(point));
        return new Vector2(point.X, point.Y);
    }

    protected override void OnEnable() => _all.Add(this);

    protected override void OnDisable()
    {
        _all.Remove(this);
        IsHovered = IsPressed = false;
    }
}
