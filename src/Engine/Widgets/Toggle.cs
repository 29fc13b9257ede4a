namespace Quorvanel.Engine;

/// <summary>A switch that a click turns over.</summary>
public sealed class Toggle : Component
{
    private bool _isOn;

    /// <summary>Seen only while it is on.</summary>
    public Widget? Mark { get; set; }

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

    public void ShowState()
    {
        if (Mark != null)
            Mark.GameObject.IsActive = _isOn;
    }

    protected override void OnEnable()
    {
        if (GameObject.GetComponent<TouchBox>() != null)
            return;
        GameObject.AddComponent<TouchBox>().Clicked += () => IsOn = !IsOn;
    }
}
