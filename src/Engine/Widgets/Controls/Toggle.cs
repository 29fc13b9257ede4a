namespace Quorvanel.Engine;

/// <summary>A switch that a click turns over.</summary>
public sealed class Toggle : Component
{
    private bool _isOn;
    private Widget? _mark;

    /// <summary>Seen only while it is on.</summary>
    public Widget? Mark
    {
        get => _mark;
        set
        {
            _mark = value;
            ShowState();
        }
    }

    /// <summary>It was switched, by the player or by code.</summary>
    public event Action<bool>? Switched;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value)
                return;
            _isOn = value;
            ShowState();
            Switched?.Invoke(value);
        }
    }

    protected override void OnEnable()
    {
        if (GameObject.GetComponent<TouchBox>() != null)
            return;
        GameObject.AddComponent<TouchBox>().Clicked += () => IsOn = !IsOn;
    }

    private void ShowState()
    {
        if (_mark != null)
            _mark.GameObject.IsActive = _isOn;
    }
}
