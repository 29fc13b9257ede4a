namespace Quorvanel.Engine;

/// <summary>Light on the layers it is for: from far away along the object's forward axis, or from where the object is.</summary>
public sealed class Light : Component
{
    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;

    /// <summary>How far the light of a lamp reaches; 0 for light from far away, such as the sun's.</summary>
    public float Range { get; set; }

    /// <summary>A bit for each layer that is lit.</summary>
    public uint LayerMask { get; set; } = uint.MaxValue;
}
