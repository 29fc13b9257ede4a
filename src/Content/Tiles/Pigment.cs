using System.Globalization;
using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// The base colour of a material. Images are made of pigments and tones: each material has only two lighter and two darker
/// tones, and a texture pack decides how they look.
/// </summary>
/// <param name="Contrast">The difference between the tones: 1 for most materials, less for smooth or soft ones.</param>
internal readonly record struct Pigment(byte R, byte G, byte B, float Contrast = 1)
{
    /// <summary>The red, green and blue of the pigment, from 0 to 1.</summary>
    public Vector3 Color => new Vector3(R, G, B) / 255;

    public Pigment Soft => this with { Contrast = Contrast * 0.6f };

    public static implicit operator Pigment(string hex)
    {
        var value = uint.Parse(hex.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return new Pigment((byte)(value >> 16), (byte)(value >> 8), (byte)value);
    }

    public Pigment Mix(Pigment other, float share) => this with
    {
        R = (byte)(R + (other.R - R) * share),
        G = (byte)(G + (other.G - G) * share),
        B = (byte)(B + (other.B - B) * share),
    };
}

/// <summary>One pixel of a tile: a pigment, its tone from -2 (dark) to 2 (light), and its opacity.</summary>
internal readonly record struct Texel(Pigment Pigment, int Tone, byte Alpha = 255)
{
    public Texel Toned(int change) => this with { Tone = Math.Clamp(Tone + change, -2, 2) };
}
