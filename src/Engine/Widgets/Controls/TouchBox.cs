using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// Makes a widget touchable. A touch belongs to the highest box under it from its beginning to its end. The widget must
/// be visible: what is fully transparent takes no touch.
/// </summary>
public sealed class TouchBox : Component
{
    private const float HoveredLight = 0.14f;

    private static readonly List<TouchBox> _all = [];
    private bool _isHovered;
    private Widget? _widget;

    /// <summary>All boxes that could be touched.</summary>
    internal static List<TouchBox> All => _all;

    /// <summary>A touch begins.</summary>
    public event Action<Touch>? Pressed;

    /// <summary>A touch that began here has moved.</summary>
    public event Action<Touch>? Dragged;

    /// <summary>
    /// A touch that began here has ended, wherever it is now. If it has not, it scrolls something from now on, and was
    /// never meant for this.
    /// </summary>
    public event Action<Touch>? Released;

    /// <summary>A short touch, or the left mouse button, began and ended here without scrolling anything.</summary>
    public event Action? Clicked;

    /// <summary>The wheel turns above it; return true if that was for you.</summary>
    public Func<float, bool>? Wheel { get; set; }

    /// <summary>Whether the mouse is above it. What can be clicked then lights up.</summary>
    public bool IsHovered
    {
        get => _isHovered;
        internal set
        {
            _isHovered = value;
            if (LightsUp)
                LightUp(Transform, value && Clicked != null && CanClick);
        }
    }

    /// <summary>Whether all of it may light up; not so where a click is for a part of it.</summary>
    public bool LightsUp { get; set; } = true;

    /// <summary>Whether a click has an effect at the moment.</summary>
    public bool CanClick { get; set; } = true;

    /// <summary>Whether a touch that began here is still going on.</summary>
    public bool IsPressed { get; internal set; }

    public Widget Widget =>
        _widget ??= GameObject.GetComponent<Widget>() ?? throw new InvalidOperationException("A touch box needs a widget.");

    /// <summary>Whether a touch in its middle would reach it.</summary>
    public bool IsReachable => Reaches(new Vector2(0.5f));

    /// <summary>Whether something higher, such as a popup, takes the touches in its middle.</summary>
    internal bool IsCovered =>
        OnScreen(new Vector2(0.5f)) is { } point && Pointers.FindBox(point) is { } box && box != this
        && Pointers.IsAbove(box, this);

    /// <summary>Where it can be touched, in the widget's frame; all over the widget if not set.</summary>
    public Rect? Area { get; set; }

    /// <summary>Where it can be touched, on the virtual screen.</summary>
    internal Rect RectOnScreen => Rect.Between(OnScreen(Vector2.Zero) ?? default, OnScreen(Vector2.One) ?? default);

    /// <summary>Lights up the widgets at and below a node as under the mouse, or ends that. Darkened ones stay dark.</summary>
    public static void LightUp(Transform node, bool isLit)
    {
        if (node.GameObject.GetComponent<Widget>() is { Light: 0 or HoveredLight } widget)
            widget.Light = isLit ? HoveredLight : 0;
        for (var i = 0; i < node.ChildCount; i++)
            LightUp(node.Children[i], isLit);
    }

    /// <summary>A point of the virtual screen in the widget's frame.</summary>
    public Vector2 ToWidget(Vector2 screenPoint) => Widget.FromScreen(screenPoint);

    /// <summary>A point of the virtual screen where a touch would reach it; the middle if possible.</summary>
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

    /// <summary>Whether a point of the layer's ground lies on a visible part of it.</summary>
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

    /// <summary>Whether a drag that begins here does something.</summary>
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

    /// <summary>A point of the touchable part, given as shares of its size, on the virtual screen.</summary>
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
