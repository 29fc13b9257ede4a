namespace Quorvanel.Engine;

/// <summary>A bar whose value the player sets by touching or dragging along it.</summary>
public sealed class Slider : ProgressBar
{
    private TouchBox? _box;
    private float _valueBefore;

    /// <summary>The number of possible values, both ends included; 0 for any value.</summary>
    public int Steps { get; set; }

    /// <summary>Raised when the value has changed, by the player or by code.</summary>
    public event Action<float>? Changed;

    protected override void ValueChanged() => Changed?.Invoke(Value);

    protected override void OnEnable()
    {
        if (_box != null)
            return;
        _box = GameObject.GetComponent<TouchBox>() ?? GameObject.AddComponent<TouchBox>();
        _box.Pressed += touch =>
        {
            _valueBefore = Value;
            SetTo(touch);
        };
        _box.Dragged += SetTo;
        _box.Released += touch => Value = touch.HasEnded ? Value : _valueBefore;
    }

    private void SetTo(Touch touch)
    {
        // The middle of the grip, the part of the bar that is visible even at 0, moves to the touch.
        var way = Bar == null ? _box!.Widget.LocalRect : Full;
        var x = _box!.ToWidget(touch.Position).X - way.X - MinWidth / 2f;
        var share = Math.Clamp(x / (way.Width - MinWidth), 0, 1);
        Value = Steps > 1 ? MathF.Round(share * (Steps - 1)) / (Steps - 1) : share;
    }
}
