using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// Draws the widgets below it, up to the next panel, with a common opacity and visible area. It only rebuilds its meshes when
/// a widget changes, not when the panel as a whole moves, fades or scrolls.
/// </summary>
public sealed class WidgetPanel : Component
{
    private static readonly List<WidgetPanel> _all = [];
    private static readonly ShaderValue _clip = "Clip";
    private static readonly ShaderValue _opacity = "Opacity";
    private static Vertex[] _vertices = new Vertex[4096];
    private static (int Screen, int Letters) _lettersVersion;
    private static int _shownCount;
    private static bool _isOrderStale;

    private readonly List<Widget> _widgets = [];
    private readonly List<WidgetBatch> _batches = [];
    private readonly ShaderValues _values = new();
    private WidgetPanel? _around;
    private int _level;
    private int _shown;
    private int _depth;
    private int _placeVersion = -1;
    private bool _isStale = true;
    private bool _isOutOfOrder;

    /// <summary>All running panels, from the lowest to the highest.</summary>
    internal static IReadOnlyList<WidgetPanel> All => _all;

    /// <summary>
    /// The drawing order among the panels within the same one: higher panels are drawn over lower ones, and of equal ones the
    /// last that was shown is on top. A panel is always drawn over the one around it.
    /// </summary>
    public int Depth
    {
        get => _depth;
        set
        {
            _isOrderStale |= _depth != value;
            _depth = value;
        }
    }

    /// <summary>The panel's opacity from 0 to 1. At 0 its widgets can't be touched either.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>The visible area in the panel's own coordinates. Outside of it nothing is shown or can be touched.</summary>
    public Rect? Clip { get; set; }

    internal IReadOnlyList<Widget> Widgets => _widgets;

    /// <summary>The panel's place in the drawing order of all panels; higher ones are drawn later.</summary>
    internal int Order { get; private set; }

    /// <summary>The resulting opacity, multiplied by that of all panels and widgets around this one.</summary>
    public float FinalOpacity
    {
        get
        {
            for (var at = Transform.Parent; at != null; at = at.Parent)
            {
                if (at.GameObject.GetComponent<Widget>() is { } widget)
                    return Opacity * widget.FinalOpacity;
                if (at.GameObject.GetComponent<WidgetPanel>() is { } panel)
                    return Opacity * panel.FinalOpacity;
            }
            return Opacity;
        }
    }

    /// <summary>The visible area after all panels around this one have cut off theirs.</summary>
    public Rect? FinalClip
    {
        get
        {
            var clip = Clip;
            if (Transform.Parent?.GameObject.GetComponentInParents<WidgetPanel>() is not { } around
                || around.FinalClip is not { } outer)
            {
                return clip;
            }
            var lower = Transform.ToLocal(around.Transform.ToWorld(new Vector3(outer.X, outer.Y, 0)));
            var upper = Transform.ToLocal(around.Transform.ToWorld(new Vector3(outer.Right, outer.Top, 0)));
            var inherited = Rect.Between(new Vector2(lower.X, lower.Y), new Vector2(upper.X, upper.Y));
            return clip?.Intersect(inherited) ?? inherited;
        }
    }

    /// <summary>Updates the meshes of all panels before they are drawn.</summary>
    internal static void RefreshAll()
    {
        if (_isOrderStale)
            SortAll();
        var order = 0;
        var lettersVersion = (Screen.Version, GlyphPage.Version);
        var hasNewLetters = _lettersVersion != lettersVersion;
        _lettersVersion = lettersVersion;
        foreach (var panel in _all)
        {
            if (hasNewLetters)
                panel._widgets.ForEach(static widget => widget.LettersChanged());
            panel.Refresh();
            panel.Order = order++;
            foreach (var batch in panel._batches)
                batch.Order = order++;
        }
    }

    internal void Add(Widget widget)
    {
        _widgets.Add(widget);
        SortAgain();
    }

    internal void Remove(Widget widget)
    {
        _widgets.Remove(widget);
        _isStale = true;
    }

    internal void SortAgain() => _isStale = _isOutOfOrder = true;

    protected override void OnEnable()
    {
        _shown = ++_shownCount;
        _all.Add(this);
        FindPanelAround();
        Adopt(Transform);
    }

    protected override void OnParentChanged() => FindPanelAround();

    protected override void OnDisable()
    {
        _all.Remove(this);
        // The list is cleared at once, since removing thousands of widgets one by one would be slow.
        var widgets = _widgets.ToArray();
        _widgets.Clear();
        foreach (var widget in widgets)
            widget.FindPanel();
        _isStale = true;
    }

    /// <summary>Assigns the widgets and panels that already exist below an object to a new panel.</summary>
    private static void Adopt(Transform at)
    {
        foreach (var component in at.GameObject.Components)
        {
            if (component is Widget { IsRunning: true } widget)
                widget.FindPanel();
            else if (component is WidgetPanel { IsRunning: true } panel)
                panel.FindPanelAround();
        }
        foreach (var child in at.Children)
            Adopt(child);
    }

    private void FindPanelAround()
    {
        _around = Transform.Parent?.GameObject.GetComponentInParents<WidgetPanel>();
        _level = _around == null ? 0 : _around._level + 1;
        _isOrderStale = true;
    }

    /// <summary>Insertion sort, which is fast because few panels are ever out of place.</summary>
    private static void SortAll()
    {
        _isOrderStale = false;
        for (var i = 1; i < _all.Count; i++)
        {
            var panel = _all[i];
            var at = i;
            for (; at > 0 && IsAbove(_all[at - 1], panel); at--)
                _all[at] = _all[at - 1];
            _all[at] = panel;
        }
    }

    private static bool IsAbove(WidgetPanel one, WidgetPanel other)
    {
        var (a, b) = (one, other);
        while (a._level > b._level)
            a = a._around!;
        while (b._level > a._level)
            b = b._around!;
        if (a == b)
            return one._level > other._level;
        while (a._around != b._around)
            (a, b) = (a._around!, b._around!);
        return (a._depth, a._shown).CompareTo((b._depth, b._shown)) > 0;
    }

    private void Refresh()
    {
        var opacity = FinalOpacity;
        _values.Set(_opacity, opacity);
        foreach (var batch in _batches)
            batch.IsVisible = opacity > 0;
        var clip = FinalClip ?? new Rect(-1e9f, -1e9f, 2e9f, 2e9f);
        _values.Set(_clip, new Vector4(clip.X, clip.Y, clip.Right, clip.Top));

        Matrix4x4.Invert(Transform.World, out var toPanel);
        var hasMoved = _placeVersion != Transform.Version;
        _placeVersion = Transform.Version;
        foreach (var widget in _widgets)
            _isStale |= widget.Refresh(toPanel, hasMoved);
        if (!_isStale)
            return;
        _isStale = false;
        if (_isOutOfOrder)
            Sort();
        Build();
    }

    /// <summary>
    /// Sorts the widgets by depth, keeping the order of equal ones. Insertion sort is fast, as few are ever out of place.
    /// </summary>
    private void Sort()
    {
        _isOutOfOrder = false;
        for (var i = 1; i < _widgets.Count; i++)
        {
            var widget = _widgets[i];
            var at = i;
            for (; at > 0 && _widgets[at - 1].Depth > widget.Depth; at--)
                _widgets[at] = _widgets[at - 1];
            _widgets[at] = widget;
        }
    }

    private void Build()
    {
        var (used, count) = (0, 0);
        Widget? first = null;
        foreach (var widget in _widgets)
        {
            if (widget.Opacity <= 0 || widget.Mesh.Count == 0)
                continue;
            if (first != null && widget.OwnTexture != first.OwnTexture)
            {
                Fill(used++, first, count);
                (first, count) = (null, 0);
            }
            first ??= widget;
            count = Append(widget, count);
        }
        if (first != null)
            Fill(used++, first, count);
        for (var i = used; i < _batches.Count; i++)
            _batches[i].Fill([]);
    }

    private static int Append(Widget widget, int count)
    {
        var from = widget.Mesh.Vertices;
        while (count + from.Length > _vertices.Length)
            Array.Resize(ref _vertices, _vertices.Length * 2);
        ref readonly var place = ref widget.PlaceOnPanel;
        var opacity = widget.Opacity / MathF.Max(widget.Color.A, 1e-6f);
        var light = new Vector3(widget.Light, 0, 0);
        foreach (ref readonly var vertex in from)
        {
            ref var to = ref _vertices[count++];
            to = vertex;
            to.Normal = light;
            to.Position = Vector3.Transform(vertex.Position, place);
            // The vertex colours already contain the widget's own opacity, but not that of the widgets around it.
            if (opacity < 1)
                to.Color = vertex.Color with { A = (byte)(vertex.Color.A * opacity) };
        }
        return count;
    }

    private void Fill(int index, Widget first, int count)
    {
        var material = WidgetMaterials.For(first.OwnTexture, IsOnScreen);
        var at = FindBatch(index, material);
        var batch = at < 0 ? CreateBatch() : _batches[at];
        if (at != index)
        {
            if (at >= 0)
                _batches.RemoveAt(at);
            _batches.Insert(index, batch);
        }
        batch.Material = material;
        batch.Fill(_vertices.AsSpan(0, count));
    }

    /// <summary>
    /// Returns the index of the batch that drew the same texture before, or else of an unused one; -1 if there is neither. If
    /// batches were reused in any order, each would grow to the size of the largest.
    /// </summary>
    private int FindBatch(int first, Material material)
    {
        for (var i = first; i < _batches.Count; i++)
        {
            if (_batches[i].Material == material)
                return i;
        }
        return _batches.Count > first && _batches[^1].DrawnMesh == null ? _batches.Count - 1 : -1;
    }

    private WidgetBatch CreateBatch()
    {
        var batch = GameObject.AddComponent<WidgetBatch>();
        batch.Values = _values;
        return batch;
    }

    private bool IsOnScreen => GameObject.GetComponentInParents<WidgetRoot>() != null;
}
