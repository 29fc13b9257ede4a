using SkiaSharp;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>
/// Decorations for the holidays. They are 192 wide and can be joined sideways. The upper half of the branches lies above the
/// screen.
/// </summary>
internal static class Festive
{
    public static readonly SpriteArt[] All =
    [
        new("Lights", 192, 54, canvas => Garland(canvas, Ink, Yellow, Red, Green, Blue)),
        new("RibbonXmas1", 192, 54, canvas => Branch(canvas, Red, Yellow)),
        new("RibbonXmas2", 192, 54, canvas => Branch(canvas, Blue.Lighter(0.2f), Red)),
    ];

    /// <summary>Draws small lights on a wire, which is pinned to the upper edge of a dialog.</summary>
    private static void Garland(SKCanvas canvas, SKColor wire, params SKColor[] colors)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = wire, Style = SKPaintStyle.Stroke, StrokeWidth = 2 };
        for (var i = 0; i < colors.Length; i++)
        {
            var x = 48 * i;
            using var swing = SKPath.ParseSvgPathData($"M{x} 36Q{x + 24} 44 {x + 48} 36");
            canvas.DrawPath(swing, paint);
            var color = colors[i];
            Sketch.Draw(canvas, x + 15, 36, 18, s => s.Shape("M24 2H40V18H24Z", Steel)
                .Shape("M32 14Q54 32 46 50Q41 61 32 61Q23 61 18 50Q10 32 32 14Z", color)
                .Line("M25 34Q23 42 26 48", color.Lighter(0.6f), 5));
        }
    }

    /// <summary>Draws fir twigs and Christmas balls. Only the lower half hangs into the screen.</summary>
    private static void Branch(SKCanvas canvas, SKColor ball, SKColor bow)
    {
        using var needles = new SKPaint { IsAntialias = true, StrokeWidth = 4, StrokeCap = SKStrokeCap.Round };
        for (var i = 0; i <= 32; i++)
        {
            var x = 6 * i;
            var y = 28 + 8 * MathF.Abs(MathF.Sin(MathF.PI * x / 96));
            needles.Color = i % 2 == 0 ? Green.Darker(0.3f) : Green.Darker(0.12f);
            canvas.DrawLine(x, y, x - 6, y + 11, needles);
            canvas.DrawLine(x, y, x + 6, y + 11, needles);
            canvas.DrawLine(x, y, x, y - 6, needles);
        }
        Ball(canvas, 36, ball);
        Ball(canvas, 132, Yellow);
        Sketch.Draw(canvas, 81, 24, 30, s => s.Shape("M32 20L8 8V34ZM32 20L56 8V34Z", bow)
            .Shape("M30 22L18 56L30 50ZM34 22L46 56L34 50Z", bow.Darker(0.2f)).Disc(32, 21, 7, bow.Lighter(0.3f)));
    }

    private static void Ball(SKCanvas canvas, float x, SKColor color) => Sketch.Draw(canvas, x, 30, 24, s => s
        .Shape("M27 2H37V12H27Z", Gold).Disc(32, 34, 23, color).Line("M21 27Q23 20 30 18", color.Lighter(0.6f), 5));
}
