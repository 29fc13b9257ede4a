namespace Quorvanel.Engine;

/// <summary>Light that comes from far away along the object's forward axis, on the layers it is for.</summary>
public sealed class Light : Component
{
    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;

    /// <summary>A bit for each layer that is lit.</summary>
    public uint LayerMask { get; set; } = uint.MaxValue;
}
