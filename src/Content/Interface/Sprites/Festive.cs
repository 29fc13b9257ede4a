using SkiaSharp;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>
/// Decoration for the holidays: pieces 192 wide that join sideways. The upper half of the branches lies above the screen.
/// </summary>
internal static class Festive
{
    public static readonly Sprite[] All =
    [
        new("Lights", 192, 54, canvas => Garland(canvas, Slate.Lighter(0.2f), Yellow, Red, Green, Blue)),
        new("RibbonXmas1", 192, 54, canvas => Branch(canvas, Red, Yellow)),
        new("RibbonXmas2", 192, 54, canvas => Branch(canvas, Blue.Lighter(0.2f), Red)),
    ];

    private static void Garland(SKCanvas canvas, SKColor wire, params SKColor[] colors)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = wire, Style = SKPaintStyle.Stroke, StrokeWidth = 3 };
        using var swing = SKPath.ParseSvgPathData("M0 8Q48 30 96 8Q144 30 192 8");
        canvas.DrawPath(swing, paint);
        for (var i = 0; i < colors.Length; i++)
        {
            var color = colors[i];
            Sketch.Draw(canvas, 48 * i + 8, 14, 32, s => s.Shape("M26 4H38V16H26Z", Steel)
                .Shape("M32 16Q50 30 44 48Q40 58 32 60Q24 58 20 48Q14 30 32 16Z", color)
                .Line("M27 32Q25 40 27 46", color.Lighter(0.6f)));
        }
    }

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
