namespace Quorvanel.Engine;

/// <summary>Shows a value from 0 to 1 by the width of a sprite.</summary>
public class ProgressBar : Component
{
    private float _value;
    private Widget? _bar;
    private int _minWidth;

    /// <summary>The sprite whose width shows the value. Its width when it is assigned stands for 1.</summary>
    public Widget? Bar
    {
        get => _bar;
        set
        {
            _bar = value;
            Full = value?.Rect ?? default;
            ShowValue();
        }
    }

    /// <summary>The width of the bar at 0.</summary>
    public int MinWidth
    {
        get => _minWidth;
        set
        {
            _minWidth = value;
            ShowValue();
        }
    }

    public float Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (_value == value)
                return;
            _value = value;
            ShowValue();
            ValueChanged();
        }
    }

    /// <summary>The rectangle of the bar at 1.</summary>
    protected Rect Full { get; private set; }

    /// <summary>Sets the rectangle of the bar at 1.</summary>
    public void Resize(Rect full)
    {
        Full = full;
        ShowValue();
    }

    protected virtual void ValueChanged() { }

    private void ShowValue()
    {
        if (_bar == null)
            return;
        _bar.Rect = Full with { Width = _minWidth + (Full.Width - _minWidth) * _value };
        _bar.GameObject.IsActive = _bar.Width > 0;
    }
}
