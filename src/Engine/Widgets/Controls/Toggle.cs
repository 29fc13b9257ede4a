namespace Quorvanel.Engine;

/// <summary>A checkbox: each click turns it on or off.</summary>
public sealed class Toggle : Component
{
    private bool _isOn;
    private Widget? _mark;

    /// <summary>The widget that is only visible while the toggle is on.</summary>
    public Widget? Mark
    {
        get => _mark;
        set
        {
            _mark = value;
            ShowState();
        }
    }

    /// <summary>Raised when the state has changed, by the player or by code.</summary>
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
