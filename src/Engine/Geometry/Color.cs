/*
 * Immutable colour value whose mixing and multiplying treat opacity like the other channels and
 * clamp nothing.
 */
using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>A colour with red, green, blue and opacity from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    public Vector4 Vector => new(R, G, B, A);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>
    /// A share outside 0 to 1 extrapolates: at 1.5, red from 0 to 1 becomes 1.5.
    /// </summary>
    public static Color Mix(Color from, Color to, float share) => new(
        from.R + (to.R - from.R) * share,
        from.G + (to.G - from.G) * share,
        from.B + (to.B - from.B) * share,
        from.A + (to.A - from.A) * share);

    /// <summary>
    /// White leaves the other colour unchanged; two opacities of 0.5 give 0.25.
    /// </summary>
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
}
