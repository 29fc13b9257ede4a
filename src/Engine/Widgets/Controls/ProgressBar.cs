namespace Quorvanel.Engine;

/// <summary>Shows a share from 0 to 1 by the width of a sprite.</summary>
public class ProgressBar : Component
{
    private float _value;
    private Widget? _bar;
    private Rect _full;

    /// <summary>What grows with the value; as it is when set, it stands for 1.</summary>
    public Widget? Bar
    {
        get => _bar;
        set
        {
            _bar = value;
            _full = value?.Rect ?? default;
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

    /// <summary>Gives the bar another place, which stands for the value 1.</summary>
    public void Resize(Rect full)
    {
        _full = full;
        ShowValue();
    }

    protected virtual void ValueChanged() { }

    private void ShowValue()
    {
        if (_bar == null)
            return;
        _bar.Rect = _full with { Width = _full.Width * _value };
        _bar.GameObject.IsActive = _bar.Width > 0;
    }
}
