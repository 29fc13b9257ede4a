using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>A bar that the player sets by touching or dragging along it.</summary>
public sealed class Slider : ProgressBar
{
    private bool _isSet;

    /// <summary>How many values there are, both ends included; 0 for all.</summary>
    public int Steps { get; set; }

    /// <summary>The value has changed, by the player or by code.</summary>
    public event Action<float>? Changed;

    protected override void ValueChanged() => Changed?.Invoke(Value);

    protected override void OnEnable()
    {
        if (_isSet)
            return;
        _isSet = true;
        var box = GameObject.GetComponent<TouchBox>() ?? GameObject.AddComponent<TouchBox>();
        box.Pressed += SetTo;
        box.Dragged += SetTo;
    }

    private void SetTo(Touch touch)
    {
        var rect = GameObject.GetComponent<Widget>()!.LocalRect;
        var root = GameObject.GetComponentInParents<WidgetRoot>()!.Transform;
        var x = Transform.ToLocal(root.ToWorld(new Vector3(touch.Position, 0))).X;
        var share = Math.Clamp((x - rect.X) / rect.Width, 0, 1);
        Value = Steps > 1 ? MathF.Round(share * (Steps - 1)) / (Steps - 1) : share;
    }
}
