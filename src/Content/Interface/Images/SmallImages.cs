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

        // The empty slots of the wardrobe.
        Empty("helmet", s => s.Shape("M8 54V28Q8 9 32 9T56 28V54H42V37H22V54Z", Steel)),
        Empty("chestplate", s => s.Shape("M6 14L20 8L25 17H39L44 8L58 14V30L48 33V56H16V33L6 30Z", Steel)),
        Empty("legs", s => s.Shape("M15 8H49V57H36V26H28V57H15Z", Steel)),
        Empty("boots", s => s.Shape("M10 14H26V54H4V44L10 40ZM38 14H54V40L60 44V54H38Z", Steel)),

        Sketch.Icon("TailsCombined/tails_icon", s => s.Line("M10 54Q16 34 30 30", Purple, 8).Line("M18 58Q32 50 36 38", Aqua, 8)
            .With(star => star.Shape(Currency.Star, Yellow), 10, -8, scale: 0.75f), 96, 96),
        new("TailsCombined/tails_fg", 256, 256, Grid),
    ];

    private static SpriteArt Empty(string slot, Action<Sketch> draw) => Sketch.Icon($"armors/emptys/empty_{slot}", draw, 96, 96);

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
