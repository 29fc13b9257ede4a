using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>The colours of the interface and of the sky. All drawings for them take their colours from here.</summary>
internal static class Tones
{
    public static readonly SKColor White = new(0xFFFFFFFF);
    public static readonly SKColor Clear = new(0x00000000);

    /// <summary>The colour of outlines, and of details on light shapes.</summary>
    public static readonly SKColor Ink = new(0xFF16202E);

    /// <summary>The second tone of white shapes.</summary>
    public static readonly SKColor Mist = new(0xFFB9C7D9);

    public static readonly SKColor Steel = new(0xFF8295AE);
    public static readonly SKColor Rim = new(0xFF5A7090);
    public static readonly SKColor Slate = new(0xFF2B394C);
    public static readonly SKColor Night = new(0xFF1E2836);
    public static readonly SKColor Depth = new(0xFF121A25);

    /// <summary>The colour of the spaceship's metal.</summary>
    public static readonly SKColor Hull = new(0xFF88A3B5);

    public static readonly SKColor Green = new(0xFF4FB94A);
    public static readonly SKColor Blue = new(0xFF3C7BD0);
    public static readonly SKColor Red = new(0xFFD2503F);
    public static readonly SKColor Yellow = new(0xFFFFD23E);
    public static readonly SKColor Gold = new(0xFFF0A52A);
    public static readonly SKColor Orange = new(0xFFEE8434);
    public static readonly SKColor Brown = new(0xFF9A6A3F);
    public static readonly SKColor Purple = new(0xFF9160D8);
    public static readonly SKColor Aqua = new(0xFF55D6E8);
    public static readonly SKColor Pink = new(0xFFF08DB4);

    public static readonly SKColor Sky = new(0xFF4FA3E8);
    public static readonly SKColor Haze = new(0xFFDDF1FB);

    /// <summary>Blends a colour with another one. The share is 0 for the first colour and 1 for the other.</summary>
    public static SKColor Lerp(this SKColor from, SKColor to, float share)
    {
        byte Mix(byte a, byte b) => (byte)MathF.Round(a + (b - a) * share);
        return new SKColor(Mix(from.Red, to.Red), Mix(from.Green, to.Green), Mix(from.Blue, to.Blue), Mix(from.Alpha, to.Alpha));
    }

    public static SKColor Lighter(this SKColor color, float share) => color.Lerp(White.WithAlpha(color.Alpha), share);
    public static SKColor Darker(this SKColor color, float share) => color.Lerp(Depth.WithAlpha(color.Alpha), share);

    /// <summary>Returns red, green and blue, from 0 to 1.</summary>
    public static Vector3 ToVector(this SKColor color) => new Vector3(color.Red, color.Green, color.Blue) / 255;

    /// <summary>Returns the colour of red, green and blue, which are from 0 to 1.</summary>
    public static SKColor ToColor(this Vector3 parts, byte alpha = 255)
    {
        var bytes = Vector3.Clamp(parts, Vector3.Zero, Vector3.One) * 255 + new Vector3(0.5f);
        return new SKColor((byte)bytes.X, (byte)bytes.Y, (byte)bytes.Z, alpha);
    }

    /// <summary>Returns the colour with a share of its opacity, from 0 to 1.</summary>
    public static SKColor Faint(this SKColor color, float opacity) => color.WithAlpha((byte)MathF.Round(opacity * 255));
}
