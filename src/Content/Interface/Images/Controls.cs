/*
 * Draws the touch buttons and two identical direction pads, each on a half-transparent disc with a
 * pale rim. Button scales disc and sign with its size, while Pad has fixed numbers for 300 by 300,
 * which must change together with the size given in All.
 */
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>The buttons and the joystick that lie over the world on a touch screen.</summary>
internal static class Controls
{
    public static readonly SpriteArt[] All =
    [
        Button("ButtonAttack", 120, s => Things.Sword(s)),
        Button("ButtonBuild", 100, s => s.Shape("M32 5L57 18L32 31L7 18Z").Shape("M7 18L32 31V59L7 46Z", Tones.Mist)
            .Shape("M57 18L32 31V59L57 46Z", Tones.Steel)),
        Button("ButtonJump", 100, s => s.Line("M32 42V14M17 27L32 12L47 27", width: 9).Line("M16 54H48", Tones.Mist, 7)),
        Button("ButtonSneak", 100, s => s.Line("M32 10V38M17 25L32 40L47 25", width: 9).Line("M16 54H48", Tones.Mist, 7)),
        Button("ButtonDash", 100, s => s.Line("M28 14L46 32L28 50M12 14L30 32L12 50", width: 9)),
        Button("ButtonReload", 100, s => s.Line("M50 32a18 18 0 1 1-6-13.4", width: 7).Shape("M52 7V27H32Z")),
        new("Controls/TouchPadDirection", 300, 300, Pad),
        new("Controls/DPad", 300, 300, Pad),
    ];

    private static SpriteArt Button(string name, int size, Action<Sketch> sign) => new($"Controls/{name}", size, size, canvas =>
    {
        Disc(canvas, size / 2f, size / 2f - 3);
        // Margins of 24% and a sign of 52% add up to a centred sign: at size 100 it spans 24 to
        // 76.
        Sketch.Draw(canvas, size * 0.24f, size * 0.24f, size * 0.52f, sign);
    });

    private static void Disc(SKCanvas canvas, float middle, float radius)
    {
        // One paint serves first as fill, then as outline. At radius 47 the outline covers 44 to
        // 48, so it ends 2 units inside a button of 100.
        using var paint = new SKPaint { IsAntialias = true, Color = Tones.Depth.Faint(0.5f) };
        canvas.DrawCircle(middle, middle, radius, paint);
        paint.Color = Tones.White.Faint(0.85f);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 4;
        canvas.DrawCircle(middle, middle, radius - 1, paint);
    }

    private static void Pad(SKCanvas canvas)
    {
        Disc(canvas, 150, 146);
        Sketch.Draw(canvas, 30, 30, 240, s =>
        {
            // One upward arrow, turned by 0, 90, 180 and 270 degrees, gives all four directions.
            for (var angle = 0; angle < 360; angle += 90)
                s.With(arrow => arrow.Shape("M32 3L42 17H22Z"), angle: angle);
            s.Ring(32, 32, 10, width: 1.5f);
        });
    }
}
