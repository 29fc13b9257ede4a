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

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value)
                return;
            _isOn = value;
            ShowState();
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
