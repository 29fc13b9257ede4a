/*
 * Draws the bodies of the sky and the lens flare on canvases whose sizes EffectTextures sets, and
 * builds the cloud layer as pixels of its own. Sun and Moon lay a glow first and then squares on
 * top, so the order of their calls decides what is seen. Planet works out each of its coarse
 * pixels separately, and Clouds scatters rectangles from a fixed seed. Coordinates are fixed
 * numbers, so a change of canvas size in EffectTextures needs a change here too.
 */
using SkiaSharp;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Draws the sun, the moon and the clouds, with square pixels like the world below them.</summary>
internal static class SkyTextures
{
    /// <summary>
    /// This must stay a multiple of the spacing, or the grid of clouds would leave a bare strip
    /// along two edges.
    /// </summary>
    private const int CloudCells = 288;
    private const int CloudSpacing = 16;

    public static void Sun(SKCanvas canvas)
    {
        EffectTextures.Radiate(canvas, 64, 64, 64, new SKColor(0xFFFFF0B8), 0.95f, 0.8f, 0.42f, 0.18f, 0.05f, 0);
        // The squares shrink from 44 to 27, each covering the middle of the last; this outermost
        // one is translucent and lets the glow through.
        Square(canvas, 64, 64, 44, new SKColor(0x70FFF0A8));
        Square(canvas, 64, 64, 35, new SKColor(0xFFFFF2B0));
        Square(canvas, 64, 64, 27, new SKColor(0xFFFFFFF2));
    }

    public static void Moon(SKCanvas canvas)
    {
        EffectTextures.Radiate(canvas, 64, 64, 64, new SKColor(0xFFA9C2FF), 0.6f, 0.45f, 0.2f, 0.08f, 0.02f, 0);
        Square(canvas, 64, 64, 30, new SKColor(0xFFF3F5FF));
        (float X, float Y, float Size)[] seas = [(58, 58, 9), (62, 55, 6), (55, 63, 4), (70, 68, 7), (67, 72, 5), (72, 57, 3)];
        foreach (var (x, y, size) in seas)
            Square(canvas, x, y, size, new SKColor(0xFFD8E0F6));
    }

    /// <summary>Draws a planet with bands of cloud and a ring, in pixels of four by four.</summary>
    public static void Planet(SKCanvas canvas)
    {
        const int Pixel = 4, Size = 192 / Pixel;
        SKColor[] bands = [new(0xFFE9B872), new(0xFFD98F52), new(0xFFF2D6A2), new(0xFFB96A4A), new(0xFFE9B872), new(0xFFF7E6C4)];
        using var paint = new SKPaint();
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
            {
                // Pixels are sampled at their centres, on a scale from -1 to 1 with up positive.
                var (right, up) = ((x + 0.5f) / Size * 2 - 1, 1 - (y + 0.5f) / Size * 2);
                var tilted = up - right * 0.3f;
                // Stretching the tilted height by 4.2 makes a circle look like a flat ellipse, the
                // ring seen at a slant.
                var ring = float.Hypot(right, tilted * 4.2f);
                var isInFront = tilted < 0;
                var distance = float.Hypot(right, up) / 0.56f;
                // The lower half of the ring passes before the planet; the upper half shows only
                // outside the disc.
                if (ring is > 0.72f and < 0.96f && (isInFront || distance > 1))
                    paint.Color = (ring is > 0.82f and < 0.85f ? new SKColor(0xFF6B5A66) : new SKColor(0xFFD9C7B0)).Faint(0.9f);
                else if (distance <= 1)
                    paint.Color = bands[(int)((tilted + 1) * 7) % bands.Length].Darker(Math.Clamp(0.45f - right * 0.9f, 0, 0.75f));
                else
                    continue;
                canvas.DrawRect(x * Pixel, y * Pixel, Pixel, Pixel, paint);
            }
        }
    }

    /// <summary>Draws a lens flare: a disc with a brighter rim, and a ring.</summary>
    public static void Flare(SKCanvas canvas)
    {
        // The nine opacities are 1.875 pixels apart, so the drop from 0.9 to 0 gives a crisp edge.
        EffectTextures.Radiate(canvas, 16, 16, 15, White, 0.5f, 0.5f, 0.52f, 0.55f, 0.6f, 0.68f, 0.8f, 0.9f, 0);
        EffectTextures.Radiate(canvas, 48, 16, 15, White, 0, 0, 0, 0, 0.05f, 0.15f, 0.45f, 1, 0);
    }

    /// <summary>
    /// Draws the layer of clouds, seen from below, with a pixel for each of its cells. The texture tiles seamlessly.
    /// </summary>
    public static Pixels Clouds()
    {
        const int Rows = CloudCells / CloudSpacing;
        var layer = new Pixels(CloudCells, CloudCells);
        var random = new Random(7);
        // Each square of 16 by 16 gets one cloud, 324 in all, made of two to four overlapping
        // rectangles.
        for (var i = 0; i < Rows * Rows; i++)
        {
            var x = i % Rows * CloudSpacing + random.Next(CloudSpacing - 3);
            var y = i / Rows * CloudSpacing + random.Next(CloudSpacing - 3);
            var size = random.Next(3, 7);
            for (var part = 0; part < size / 2 + 1; part++)
            {
                var (width, height) = (random.Next(2, size + 1), random.Next(2, size + 2));
                var (left, top) = (x + random.Next(size), y + random.Next(size));
                // The remainder carries a cloud past the edge round to the opposite side: column
                // 294 becomes 6.
                for (var cell = 0; cell < width * height; cell++)
                    layer[(left + cell % width) % CloudCells, (top + cell / width) % CloudCells] = White;
            }
        }
        return layer;
    }

    private static void Square(SKCanvas canvas, float x, float y, float size, SKColor color)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawRoundRect(x - size / 2, y - size / 2, size, size, size / 14, size / 14, paint);
    }
}
