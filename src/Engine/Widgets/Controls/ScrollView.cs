namespace Quorvanel.Engine;

/// <summary>
/// Scrolls the content of the panel on the same object vertically, by drags and the mouse wheel, and never farther than the
/// content reaches.
/// </summary>
public sealed class ScrollView : Component, IUpdate
{
    private const float UnitsPerWheelStep = 90;
    private const float SlowestSpeed = 10;

    // Movements are multiples of 1/16 unit, which floats hold exactly, so that sums of many of them have no rounding errors.
    private const float Parts = 16;

    private float _speed;
    private float _pendingWheel;
    private bool _isHeld;
    private float _draggedInFrame;

    /// <summary>How far the content has moved up from its original position.</summary>
    public float Offset { get; private set; }

    /// <summary>The upper and lower end of the content; null to use the outermost widgets.</summary>
    public (float Top, float Bottom)? Content
    {
        get;
        set
        {
            field = value;
            if (value != null)
                MoveTo(Offset);
        }
    }

    /// <summary>The scroll position, from 0 at the top to 1 at the end.</summary>
    public float Share
    {
        get
        {
            var (min, max) = GetOffsetRange();
            return max > min ? (Offset - min) / (max - min) : 0;
        }
        set
        {
            var (min, max) = GetOffsetRange();
            MoveTo(min + (max - min) * value);
        }
    }

    /// <summary>The visible fraction of the content; 1 if all of it is visible.</summary>
    public float VisibleShare
    {
        get
        {
            var (min, max) = GetOffsetRange();
            return Visible.Height / (Visible.Height + max - min);
        }
    }

    /// <summary>The visible area, in the coordinates of the panel's parent.</summary>
    public Rect Visible
    {
        get
        {
            var (clip, place) = (Panel.Clip ?? default, Transform.LocalPosition);
            return clip with { X = clip.X + place.X, Y = clip.Y + place.Y };
        }
    }

    /// <summary>Moves the content back to its original position and sets the visible area.</summary>
    public void Begin(Rect visible)
    {
        Stop();
        Transform.LocalPosition = Transform.LocalPosition with { Y = Transform.LocalPosition.Y - Offset };
        Panel.Clip = visible;
        Offset = 0;
    }

    /// <summary>Scrolls to the upper end of the content.</summary>
    public void ShowTop()
    {
        Stop();
        MoveTo(float.NegativeInfinity);
    }

    /// <summary>Scrolls to the lower end of the content.</summary>
    public void ShowEnd()
    {
        Stop();
        MoveTo(float.PositiveInfinity);
    }

    /// <summary>Scrolls by the smallest distance that makes a widget of the content visible.</summary>
    public void Show(Widget widget)
    {
        if (Panel.Clip is not { } clip)
            return;
        Stop();
        var (top, bottom) = EndsOf(widget);
        MoveTo(Offset + MathF.Max(0, clip.Y - bottom) - MathF.Max(0, top - clip.Top));
    }

    /// <summary>Whether at least a part of a widget of the content is visible.</summary>
    public bool Shows(Widget widget)
    {
        var (top, bottom) = EndsOf(widget);
        return Panel.Clip is not { } clip || top > clip.Y && bottom < clip.Top;
    }

    public void Update()
    {
        if (_isHeld)
        {
            _speed = _draggedInFrame / Time.RealDelta * 0.5f + _speed * 0.5f;
            _draggedInFrame = 0;
            return;
        }
        if (_pendingWheel != 0)
        {
            var part = MathF.Abs(_pendingWheel) < 1 ? _pendingWheel : _pendingWheel * 0.3f;
            _pendingWheel -= part;
            if (!MoveTo(Offset + part))
                _pendingWheel = 0;
        }
        if (_speed == 0)
            return;
        _speed *= 0.94f;
        if (MathF.Abs(_speed) < SlowestSpeed || !MoveTo(Offset + _speed * Time.RealDelta))
            _speed = 0;
    }

    internal void Hold()
    {
        Stop();
        _isHeld = true;
    }

    internal void Drag(float up)
    {
        _draggedInFrame += up;
        MoveTo(Offset + up);
    }

    internal void LetGo() => _isHeld = false;

    /// <summary>Scrolls by steps of the mouse wheel. Returns whether there was anything to scroll.</summary>
    internal bool Wheel(float steps)
    {
        var (min, max) = GetOffsetRange();
        if (max <= min)
            return false;
        _pendingWheel -= steps * UnitsPerWheelStep;
        return true;
    }

    private WidgetPanel Panel =>
        field ??= GameObject.GetComponent<WidgetPanel>() ?? throw new InvalidOperationException("A scroll view needs a panel.");

    protected override void OnDisable() => Stop();

    private void Stop()
    {
        _isHeld = false;
        _speed = _pendingWheel = _draggedInFrame = 0;
    }

    /// <summary>Scrolls as near to an offset as the content allows. Returns whether it reached the offset.</summary>
    private bool MoveTo(float offset)
    {
        var (min, max) = GetOffsetRange();
        var allowed = MathF.Round(Math.Clamp(offset, min, max) * Parts) / Parts;
        var movement = allowed - Offset;
        if (movement != 0 && Panel.Clip is { } clip)
        {
            // The panel moves together with its content, so its visible area must move the opposite way.
            Transform.LocalPosition = Transform.LocalPosition with { Y = Transform.LocalPosition.Y + movement };
            Panel.Clip = clip with { Y = clip.Y - movement };
            Offset = allowed;
        }
        return offset >= min && offset <= max;
    }

    private (float Min, float Max) GetOffsetRange()
    {
        if (Panel.Clip is not { } clip)
            return (Offset, Offset);
        var (top, bottom) = Content ?? Measure();
        if (top < bottom)
            return (0, 0);
        var min = clip.Top + Offset - top;
        return (min, min + MathF.Max(0, top - bottom - clip.Height));
    }

    private (float Top, float Bottom) Measure()
    {
        var (top, bottom) = (float.NegativeInfinity, float.PositiveInfinity);
        foreach (var widget in GameObject.GetComponentsBelow<Widget>())
        {
            if (!widget.IsRunning || widget.GameObject == GameObject)
                continue;
            var ends = EndsOf(widget);
            top = MathF.Max(top, ends.Top);
            bottom = MathF.Min(bottom, ends.Bottom);
        }
        return (top, bottom);
    }

    private (float Top, float Bottom) EndsOf(Widget widget)
    {
        var rect = widget.LocalRect;
        var foot = Transform.ToLocal(widget.Transform.ToWorld(new(0, rect.Y, 0))).Y;
        return (foot + rect.Height, foot);
    }
}
