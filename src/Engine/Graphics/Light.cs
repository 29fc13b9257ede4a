namespace Quorvanel.Engine;

/// <summary>
/// Lights some layers: with a range like a lamp at the object's position, without one like the sun along its forward axis.
/// </summary>
public sealed class Light : Component
{
    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;

    /// <summary>The range of a lamp's light; 0 for light from far away, such as the sun's.</summary>
    public float Range { get; set; }

    /// <summary>A bit for each layer that is lit.</summary>
    public uint LayerMask { get; set; } = uint.MaxValue;
}
