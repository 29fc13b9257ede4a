using SkiaSharp;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Images that are shown by a single screen each.</summary>
internal static class SmallImages
{
    public static readonly SpriteArt[] All =
    [
        new("Interface/circle", 128, 128, canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = White };
            canvas.DrawCircle(64, 64, 63, paint);
        }),
        new("TailsCombined/tails_fg", 256, 256, Grid),
    ];

    /// <summary>Draws a grid of sixteen by sixteen cells, with a cross in the middle.</summary>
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
}
