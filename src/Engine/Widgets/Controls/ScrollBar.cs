namespace Quorvanel.Engine;

/// <summary>
/// Shows which part of a scroll view is visible, and can be dragged. It is hidden while everything is visible. Its object
/// must be a sibling of the view's.
/// </summary>
public sealed class ScrollBar : Component, IUpdate
{
    private const int Width = 4;
    private const int MinHeight = 32;

    // The bar can be touched this far beside its edges.
    private const int TouchMargin = 6;

    // The length of the content is measured every so many frames, because it may change although nothing scrolls.
    private const int FramesBetweenLooks = 15;

    private Widget _bar = null!;
    private TouchBox _box = null!;
    private ScrollView? _view;
    private float _shownOffset = float.NaN;

    /// <param name="view">The view that the bar scrolls.</param>
    /// <param name="bar">The widget that is resized and moved along the edge of the view.</param>
    public void Use(ScrollView view, Widget bar)
    {
        _bar = bar;
        _box = bar.GameObject.AddComponent<TouchBox>();
        _box.Dragged += touch => view.Share -= touch.Movement.Y / (view.Visible.Height - _bar.Height);
        _box.Wheel = view.Wheel;
        _view = view;
    }

    public void Update()
    {
        if (_view == null || _view.Offset == _shownOffset && Time.Frame % FramesBetweenLooks != 0)
            return;
        _shownOffset = _view.Offset;
        var (place, part) = (_view.Visible, _view.VisibleShare);
        _bar.GameObject.IsActive = part < 1;
        var height = MathF.Max(MinHeight, place.Height * part);
        var top = place.Top - (place.Height - height) * _view.Share;
        _bar.Rect = new Rect(place.Right - Width - 1, top - height, Width, height);
        _box.Area = new Rect(-Width / 2 - TouchMargin, -height / 2, Width + 2 * TouchMargin, height);
    }
}
