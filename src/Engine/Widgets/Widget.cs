using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// A rectangle of the interface, measured in whole units of the virtual screen. A <see cref="WidgetPanel"/> above it draws
/// its widgets from the lowest to the highest depth. A plain widget shows nothing and only contains others.
/// </summary>
public class Widget : Component
{
    private int _width = 100, _height = 100;
    private Pivot _pivot;
    private Color _color = Color.White;
    private Matrix4x4 _placeOnPanel;
    private bool _isStale = true;
    private int _placeVersion = -1;
    private int _opacityVersion = -1;

    public int Width
    {
        get => _width;
        set => SetSize(value, _height);
    }

    public int Height
    {
        get => _height;
        set => SetSize(_width, value);
    }

    /// <summary>The drawing order within the panel: higher widgets are drawn over lower ones.</summary>
    public int Depth
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Panel?.SortAgain();
        }
    }

    /// <summary>
    /// The point of the widget that stands at its position. Changing the pivot does not move the widget's rectangle.
    /// </summary>
    public Pivot Pivot
    {
        get => _pivot;
        set
        {
            if (_pivot == value)
                return;
            var rect = Rect;
            _pivot = value;
            Rect = rect;
            Changed();
        }
    }

    /// <summary>
    /// The colour by which the widget's image is multiplied. Its opacity also holds for everything below the widget.
    /// </summary>
    public Color Color
    {
        get => _color;
        set
        {
            if (_color == value)
                return;
            if (_color.A != value.A)
                OpacityVersion++;
            _color = value;
            Changed();
        }
    }

    /// <summary>Brightens the image, up to white at 1, or darkens it, down to black at -1.</summary>
    public float Light
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Changed();
        }
    }

    /// <summary>The rectangle in the parent's coordinates. Setting it rounds to whole units.</summary>
    public Rect Rect
    {
        get
        {
            var lower = LocalRect;
            return lower with { X = lower.X + Transform.LocalPosition.X, Y = lower.Y + Transform.LocalPosition.Y };
        }
        set
        {
            SetSize((int)MathF.Round(value.Width), (int)MathF.Round(value.Height));
            var share = _pivot.Share();
            var position = new Vector2(MathF.Round(value.X) + _width * share.X, MathF.Round(value.Y) + _height * share.Y);
            Transform.LocalPosition = new Vector3(position, Transform.LocalPosition.Z);
        }
    }

    /// <summary>The rectangle relative to the widget's pivot.</summary>
    public Rect LocalRect
    {
        get
        {
            var share = _pivot.Share();
            return new Rect(-_width * share.X, -_height * share.Y, _width, _height);
        }
    }

    /// <summary>The panel that draws the widget.</summary>
    public WidgetPanel? Panel { get; private set; }

    /// <summary>The resulting opacity, multiplied by that of all widgets and panels around this one.</summary>
    public float FinalOpacity => Opacity * (Panel?.FinalOpacity ?? 1);

    /// <summary>A number that changes each time any widget's opacity does.</summary>
    internal static int OpacityVersion { get; private set; }

    /// <summary>The widget's opacity within its panel: its own multiplied by that of the widgets around it.</summary>
    internal float Opacity { get; private set; } = 1;

    /// <summary>The rectangles that the widget draws, relative to its pivot.</summary>
    internal WidgetMesh Mesh { get; } = new();

    /// <summary>The matrix from the widget's to the panel's coordinates, as of the last drawing.</summary>
    internal ref readonly Matrix4x4 PlaceOnPanel => ref _placeOnPanel;

    /// <summary>The texture that the widget shows; null for the atlas of sprites.</summary>
    internal virtual Texture? OwnTexture => null;

    public void SetSize(int width, int height)
    {
        if (_width == width && _height == height)
            return;
        (_width, _height) = (width, height);
        Changed();
        SizeChanged();
    }

    /// <summary>Converts a point of the virtual screen to the widget's coordinates.</summary>
    public Vector2 FromScreen(Vector2 screenPoint)
    {
        var root = GameObject.GetComponentInParents<WidgetRoot>()!.Transform;
        var point = Transform.ToLocal(root.ToWorld(new Vector3(screenPoint, 0)));
        return new Vector2(point.X, point.Y);
    }

    /// <summary>Marks the widget to be drawn anew in this frame.</summary>
    protected internal void Changed() => _isStale = true;

    protected virtual void SizeChanged() { }

    /// <summary>Called when letters must be drawn in another size, or have moved within their texture.</summary>
    internal virtual void LettersChanged() { }

    /// <summary>Adds the rectangles that show this widget to a mesh.</summary>
    private protected virtual void Draw(WidgetMesh mesh) { }

    protected override void OnEnable()
    {
        _isStale = true;
        _placeVersion = -1;
        FindPanel();
    }

    protected override void OnDisable()
    {
        Panel?.Remove(this);
        Panel = null;
    }

    protected override void OnParentChanged() => FindPanel();

    /// <summary>Finds the panel that draws this widget, after something above it has changed.</summary>
    internal void FindPanel()
    {
        var panel = GameObject.GetComponentInParents<WidgetPanel>();
        if (panel is { IsRunning: false })
            panel = null;
        if (panel == Panel)
            return;
        Panel?.Remove(this);
        Panel = panel;
        panel?.Add(this);
        _opacityVersion = -1;
    }

    /// <summary>Updates the widget's mesh and its position on the panel. Returns whether either has changed.</summary>
    internal bool Refresh(in Matrix4x4 toPanel, bool hasPanelMoved)
    {
        var hasChanged = false;
        if (_opacityVersion != OpacityVersion)
        {
            _opacityVersion = OpacityVersion;
            var opacity = OpacityUpTo(Panel!);
            hasChanged = opacity != Opacity;
            Opacity = opacity;
        }
        if (_placeVersion != Transform.Version || hasPanelMoved)
        {
            var place = Transform.World * toPanel;
            _placeVersion = Transform.Version;
            if (IsElsewhere(place))
            {
                _placeOnPanel = place;
                hasChanged = true;
            }
        }
        if (_isStale)
        {
            _isStale = false;
            Mesh.Clear();
            Draw(Mesh);
            hasChanged = true;
        }
        return hasChanged;
    }

    private float OpacityUpTo(WidgetPanel panel)
    {
        var opacity = 1f;
        for (var at = Transform; at != null && at.GameObject != panel.GameObject; at = at.Parent)
        {
            if (at.GameObject.GetComponent<Widget>() is { } widget)
                opacity *= widget._color.A;
        }
        return opacity;
    }

    private bool IsElsewhere(in Matrix4x4 place)
    {
        const float play = 0.001f;
        ref readonly var old = ref _placeOnPanel;
        return MathF.Abs(place.M41 - old.M41) > play || MathF.Abs(place.M42 - old.M42) > play
            || MathF.Abs(place.M11 - old.M11) > play || MathF.Abs(place.M12 - old.M12) > play
            || MathF.Abs(place.M21 - old.M21) > play || MathF.Abs(place.M22 - old.M22) > play;
    }
}
