/*
 * Paints two backgrounds from plain rectangles: a starry dark one, and a sky with gradient, stars,
 * sun or moon, and clouds. Both work back to front, so later shapes cover earlier ones. Star
 * positions are remainders of the star's index, not random numbers, so equal arguments repeat the
 * same layout.
 */
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>Draws the sky behind a scene.</summary>
internal static class SkyBackdrop
{
    /// <summary>
    /// Measured in fortieths of the image's width, even vertically; the last cloud ends at 41, past
    /// the right edge.
    /// </summary>
    private static readonly (float X, float Y, float Length)[] _clouds =
        [(3, 3, 7), (5, 2.2f, 3.5f), (14, 1.4f, 5), (22, 4.4f, 6), (24, 3.6f, 3), (35, 6, 6)];

    /// <summary>Draws stars all over a dark background.</summary>
    public static void DrawSpace(SKCanvas canvas, int width, int height)
    {
        canvas.Clear(Tones.Night);
        using var paint = new SKPaint();
        for (var star = 0; star < 220; star++)
        {
            paint.Color = Tones.White.Faint(0.3f + star % 5 * 0.15f);
            var size = width / (star % 7 == 0 ? 200f : 360f);
            // 397 and 1000 share no divisor, so all 220 stars differ in x; star 1 lies at 0.397 of
            // the width.
            canvas.DrawRect(star * 397 % 1000 / 1000f * width, star * 739 % 997 / 997f * height, size, size, paint);
        }
    }

    /// <summary>Draws a gradient with a square sun or moon, flat clouds, and stars at night.</summary>
    public static void Draw(SKCanvas canvas, int width, int height, SKColor zenith, SKColor horizon, bool night)
    {
        using var paint = new SKPaint { IsAntialias = true };
        // The gradient ends at half the height, and clamping fills the rest with the horizon
        // colour.
        var middle = new SKPoint(0, height * 0.5f);
        using (var air = SKShader.CreateLinearGradient(default, middle, [zenith, horizon], SKShaderTileMode.Clamp))
        {
            paint.Shader = air;
            canvas.DrawRect(0, 0, width, height, paint);
            // While a shader is set, it replaces the paint's plain colour, which the shapes below
            // need.
            paint.Shader = null;
        }

        var unit = width / 40f;
        if (night)
        {
            for (var star = 0; star < 70; star++)
            {
                paint.Color = Tones.White.Faint(0.35f + star % 5 * 0.13f);
                // The remainder of 400 keeps y below 0.4, above the gradient's end.
                var (x, y) = (star * 397 % 1000 / 1000f, star * 233 % 400 / 1000f);
                canvas.DrawRect(x * width, y * height, unit / 9, unit / 9, paint);
            }
        }
        paint.Color = (night ? Tones.White : Tones.Yellow).Faint(0.25f);
        // This glow reaches (3.8 - 2.8) / 2 = 0.5 units beyond the body on each side.
        canvas.DrawRect(31 * unit, 1.6f * unit, 3.8f * unit, 3.8f * unit, paint);
        paint.Color = night ? new SKColor(0xFFE8EEF8) : new SKColor(0xFFFFF3B0);
        canvas.DrawRect(31.5f * unit, 2.1f * unit, 2.8f * unit, 2.8f * unit, paint);

        paint.Color = Tones.White.Faint(night ? 0.16f : 0.75f);
        foreach (var (x, y, length) in _clouds)
            canvas.DrawRect(x * unit, y * unit, length * unit, 0.8f * unit, paint);
    }
}
