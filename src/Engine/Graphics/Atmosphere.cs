using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>The daylight of the world, and the colours of the sky into which distant things fade.</summary>
/// <param name="Sun">The colour of direct light from the sun or moon.</param>
/// <param name="Shade">The colour of indirect light from the rest of the sky.</param>
/// <param name="Ground">The colour of the haze below the horizon.</param>
/// <param name="Glow">The colour added to the sky around the sun.</param>
/// <param name="Darkness">How dark it is outdoors, from 0 by day to 1 by night, when lamps brighten the open air too.</param>
/// <param name="Slant">How low the sun stands: 0 when it is high, 1 when it lights only surfaces that face it.</param>
public readonly record struct Atmosphere(
    Color Sun, Color Shade, Color Zenith, Color Horizon, Color Ground, Color Glow, float Darkness, float Slant)
{
    public static readonly Atmosphere Noon = new(
        Sun: new(0.49f, 0.40f, 0.23f), Shade: new(0.65f, 0.71f, 0.84f),
        Zenith: new(0.20f, 0.49f, 0.92f), Horizon: new(0.80f, 0.91f, 0.98f), Ground: new(0.66f, 0.80f, 0.90f),
        Glow: new(0.30f, 0.24f, 0.06f), Darkness: 0, Slant: 0);

    /// <summary>The direction to the sun, of length 1.</summary>
    public Vector3 ToSun { get; init; } = Vector3.UnitY;

    public static Atmosphere Mix(in Atmosphere from, in Atmosphere to, float share) => new(
        Color.Mix(from.Sun, to.Sun, share),
        Color.Mix(from.Shade, to.Shade, share),
        Color.Mix(from.Zenith, to.Zenith, share),
        Color.Mix(from.Horizon, to.Horizon, share),
        Color.Mix(from.Ground, to.Ground, share),
        Color.Mix(from.Glow, to.Glow, share),
        float.Lerp(from.Darkness, to.Darkness, share),
        float.Lerp(from.Slant, to.Slant, share));
}
