/*
 * Lists pictures that need no shared design, each with its name, its size and the way to paint it.
 * The simple outlines go through Sketch.Icon, while Grid, Star, Beam and Blob paint straight on
 * the canvas in pixels of the picture. Nothing is painted while the list is filled by those four;
 * they run when a sprite is turned into pixels.
 */
using SkiaSharp;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Single pictures shown by one screen each.</summary>
internal static class SmallPictures
{
    public static readonly SpriteArt[] All =
    [
        new("Interface/circle", 128, 128, canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = White };
            // A radius of 63 leaves one pixel around the circle for its smoothed edge.
            canvas.DrawCircle(64, 64, 63, paint);
        }),

        // Slots of the wardrobe with nothing in them.
        Empty("helmet", s => s.Shape("M8 54V28Q8 9 32 9T56 28V54H42V37H22V54Z", Steel)),
        Empty("chestplate", s => s.Shape("M6 14L20 8L25 17H39L44 8L58 14V30L48 33V56H16V33L6 30Z", Steel)),
        Empty("legs", s => s.Shape("M15 8H49V57H36V26H28V57H15Z", Steel)),
        Empty("boots", s => s.Shape("M10 14H26V54H4V44L10 40ZM38 14H54V40L60 44V54H38Z", Steel)),

        Sketch.Icon("TailsCombined/tails_icon", s => s.Line("M10 54Q16 34 30 30", Purple, 8).Line("M18 58Q32 50 36 38", Aqua, 8)
            .With(star => star.Shape(Currency.Star, Yellow), 10, -8, scale: 0.75f), 96, 96),
        new("TailsCombined/tails_fg", 256, 256, Grid),

        // Effects in the world; their colour comes from what shows them.
        new("Effects/star", 16, 16, Star),
        new("Effects/beam", 32, 8, Beam),
        new("Shadow/BlobShadow", 32, 32, Blob),
    ];

    private static SpriteArt Empty(string slot, Action<Sketch> draw) => Sketch.Icon($"armors/emptys/empty_{slot}", draw, 96, 96);

    /// <summary>Sixteen cells each way, with a cross in the middle.</summary>
    private static void Grid(SKCanvas canvas)
    {
        using var paint = new SKPaint { Color = White.Faint(0.28f) };
        for (var line = 0; line <= 16; line++)
        {
            var place = Math.Min(line * 16, 255);
            paint.Color = White.Faint(line == 8 ? 0.75f : 0.28f);
            canvas.DrawRect(place, 0, 1, 256, paint);
            canvas.DrawRect(0, place, 256, 1, paint);
        }
    }

    private static void Star(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = White };
        // The four points touch the edges of the 16 by 16 picture, and the inner corners lie 1.6
        // from the centre on each axis.
        using var star = SKPath.ParseSvgPathData("M8 0L9.6 6.4L16 8L9.6 9.6L8 16L6.4 9.6L0 8L6.4 6.4Z");
        canvas.DrawPath(star, paint);
    }

    /// <summary>A glowing line whose light comes in pulses.</summary>
    private static void Beam(SKCanvas canvas)
    {
        using var paint = new SKPaint();
        for (var x = 0; x < 32; x++)
        {
            // One full wave over the width, 1 at x 0 and 0 at x 16, so copies laid end to end join
            // without a step.
            var pulse = 0.5f + 0.5f * MathF.Cos(x / 32f * MathF.Tau);
            for (var y = 0; y < 8; y++)
            {
                // The middle lies between rows 3 and 4, which both get 0.875; the outer rows 0 and
                // 7 get 0.125. Squaring it below keeps the white close to the middle.
                var core = 1 - MathF.Abs(y - 3.5f) / 4;
                paint.Color = Aqua.Towards(White, core * core).Faint(core * (0.55f + 0.45f * pulse));
                canvas.DrawRect(x, y, 1, 1, paint);
            }
        }
    }

    /// <summary>A soft round shadow.</summary>
    private static void Blob(SKCanvas canvas)
    {
        // The shadow fades slowly to half the radius, then quickly to nothing at 16. Clamp carries
        // that last, clear colour into the corners, which lie beyond the circle.
        using var light = SKShader.CreateRadialGradient(
            new SKPoint(16, 16), 16, [Depth.Faint(0.6f), Depth.Faint(0.45f), Depth.Faint(0)], [0, 0.5f, 1],
            SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawRect(0, 0, 32, 32, paint);
    }
}
