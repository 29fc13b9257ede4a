namespace Quorvanel.Engine;

/// <summary>A bar that the player sets by touching or dragging along it.</summary>
public sealed class Slider : ProgressBar
{
    private TouchBox? _box;
    private float _valueBefore;

    /// <summary>How many values there are, both ends included; 0 for all.</summary>
    public int Steps { get; set; }

    /// <summary>The value has changed, by the player or by code.</summary>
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
        // The middle of what is seen even at 0, the grip, goes where the touch is.
        var way = Bar == null ? _box!.Widget.LocalRect : Full;
        var x = _box!.ToWidget(touch.Position).X - way.X - MinWidth / 2f;
        var share = Math.Clamp(x / (way.Width - MinWidth), 0, 1);
        Value = Steps > 1 ? MathF.Round(share * (Steps - 1)) / (Steps - 1) : share;
    }
}
