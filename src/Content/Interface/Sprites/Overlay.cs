/*
 * Builds the array of sprites for the play screen. Symbols go through Sketch, while hazes, sight,
 * plates and team fields are painted straight onto a SkiaSharp canvas by callbacks. The soft
 * shapes share one method: scale the canvas so that the image measures 2 by 2, then fill it with a
 * radial gradient centred on (1, 1), which stretches into an ellipse. Paints come from one helper
 * and are disposed by the method that asked for them.
 */
using SkiaSharp;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Sprites that lie over the world during play: crosshairs, hits, health and directions.</summary>
internal static class Overlay
{
    /// <summary>
    /// Sets both the width of a row and the number of passes in its loop, so the two can't drift
    /// apart.
    /// </summary>
    private const int Hearts = 10;
    /// <summary>
    /// The crosshair draws this path twice, dark at width 11 and then lighter at 7, which leaves a
    /// dark edge of 2 on each side against bright backgrounds.
    /// </summary>
    private const string Cross = "M32 8V56M8 32H56";

    /// <summary>
    /// Each Border is wide enough to hold the rounded corners and still leave a plain middle: 120 -
    /// 2 × 56 = 8 for the joystick, 22 - 2 × 8 = 6 for the key and 24 - 2 × 10 = 4 for the message.
    /// A side of -1 mirrors the whole mouse, but its outline is symmetrical about 32, so just the
    /// lit button changes place.
    /// </summary>
    public static readonly SpriteArt[] All =
    [
        Sketch.Icon("HUDCross", s => s.Line(Cross, Depth, 11).Line(Cross, width: 7), 24, 24),
        // Soft shapes are small images, because the game shows them enlarged.
        new("Scope0", 64, 40, SoftShade),
        new("Scope1", 295, 295, Sight),
        new("BgFocus2", 108, 71, Glow),
        new("DamageSplash", 160, 90, Splash),
        Sketch.Icon("DamageArrow", s => s.Shape("M32 6L58 44Q32 30 6 44Z", Red), 58, 64),
        Sketch.Icon("PositionIndicator", s => s.Shape("M32 5L56 56L32 45L8 56Z"), 58, 64),
        Sketch.Icon("PositionIndicatorRound", s => s.Disc(32, 32, 27), 40, 42),
        Row("Health0Bg", Depth.Faint(0.8f)),
        Row("Health0Mg", White),
        Row("Health0Fg", Red.Lighter(0.05f)),
        new("Joystick", 120, 120, Stick) { Border = new Border(56) },
        new("KeyCap", 22, 22, KeyCap) { Border = new Border(8) },
        new("PanelMessage", 24, 24, MessagePlate) { Border = new Border(10) },
        Sketch.Icon("IconMouseLeft", s => Mouse(s, side: 1)),
        Sketch.Icon("IconMouseRight", s => Mouse(s, side: -1)),
        new("PanelVS", 240, 80, Versus),
        new("PanelVSCops", 240, 80, canvas => Side(canvas, 0)),
        new("PanelVSCrims", 240, 80, canvas => Side(canvas, 160)),
    ];

    /// <summary>
    /// A stroke of zero means a filled shape here, not a hairline. The caller owns the paint and
    /// must dispose it. In this class the name hides the colour Ink from Tones, which therefore
    /// needs its full name, as in Mouse.
    /// </summary>
    private static SKPaint Ink(SKColor color, float stroke = 0) => new()
    {
        IsAntialias = true, Color = color, StrokeWidth = stroke, Style = stroke > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill,
    };

    /// <summary>Draws a dark haze on which light lines and letters stay readable, whatever is behind it.</summary>
    private static void SoftShade(SKCanvas canvas)
    {
        // Scaling by half the image size turns 64 by 40 into a square of 2 by 2, so a circle of
        // radius 1 becomes an ellipse that touches all four edges.
        canvas.Scale(32, 20);
        using var haze = SKShader.CreateRadialGradient(new SKPoint(1, 1), 1,
            [Depth.Faint(0.75f), Depth.Faint(0.62f), Depth.Faint(0)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = haze };
        canvas.DrawRect(0, 0, 2, 2, paint);
    }

    /// <summary>Draws the view through a telescopic sight. The game covers the screen around it with the same black.</summary>
    private static void Sight(SKCanvas canvas)
    {
        // The sight is laid out at 590 by 590 and halved to 295, so this is the centre in layout
        // units, and a stroke of 5 comes out 2.5 pixels wide.
        const float middle = 295;
        canvas.Scale(0.5f);
        // The view is clear up to 0.86 of the radius, about 254 units, and fully dark from 0.965,
        // about 285. Clamp carries that last colour into the corners, which lie beyond the radius.
        using (var tube = SKShader.CreateRadialGradient(new SKPoint(middle, middle), middle,
            [Depth.Faint(0), Depth.Faint(0), Depth.Faint(0.5f), Depth], [0, 0.86f, 0.955f, 0.965f], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = tube })
            canvas.DrawRect(0, 0, 590, 590, paint);

        using var thick = Ink(Depth, 5);
        using var thin = Ink(Depth, 1.5f);
        // Each pass draws the upper arm, then turns the canvas by 90 degrees for the next. Four
        // turns make a full circle, so the canvas is upright again for the dot.
        for (var side = 0; side < 4; side++)
        {
            canvas.DrawLine(middle, 12, middle, 170, thick);
            // The thin part stops 8 units before the centre, which leaves room for the dot of
            // radius 2.5. The marks at 265, 235 and 205 all fall on this part.
            canvas.DrawLine(middle, 170, middle, middle - 8, thin);
            for (var mark = 1; mark < 4; mark++)
                canvas.DrawLine(middle - 6, middle - 30 * mark, middle + 6, middle - 30 * mark, thin);
            canvas.RotateDegrees(90, middle, middle);
        }
        using var dot = Ink(Red);
        canvas.DrawCircle(middle, middle, 2.5f, dot);
    }

    private static void Glow(SKCanvas canvas)
    {
        // Half of 108 and half of 71. The last two stops share one yellow and differ in alpha
        // alone, so the glow fades out without darkening.
        canvas.Scale(54, 35.5f);
        using var light = SKShader.CreateRadialGradient(new SKPoint(1, 1), 1,
            [new SKColor(0xE0FFF3B0), new SKColor(0x80FFD23E), new SKColor(0x00FFD23E)], [0, 0.4f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawRect(0, 0, 2, 2, paint);
    }

    /// <summary>Draws red that closes in from the edges of the screen.</summary>
    private static void Splash(SKCanvas canvas)
    {
        canvas.Scale(80, 45);
        // The radius is just above 1.414, the distance from centre to corner, so corners get
        // nearly the full 0.85. The middle of each edge, at 1 / 1.42 = 0.70, gets about 0.35.
        using var red = SKShader.CreateRadialGradient(new SKPoint(1, 1), 1.42f,
            [Red.Faint(0), Red.Faint(0), Red.Faint(0.35f), Red.Faint(0.85f)], [0, 0.45f, 0.7f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = red };
        canvas.DrawRect(0, 0, 2, 2, paint);
    }

    /// <summary>A row of ten hearts. The game cuts it off where the health ends.</summary>
    private static SpriteArt Row(string name, SKColor color) => new(name, 30 * Hearts, 28, canvas =>
    {
        // Each heart has a cell of 30 with one pixel free on either side: the first spans 1 to 29,
        // the last 271 to 299. Equal cells let a cut at 30 times n show n whole hearts, and the
        // three rows align when stacked.
        for (var i = 0; i < Hearts; i++)
        {
            Sketch.Draw(canvas, 30 * i + 1, 0, 28, s => s.Shape(People.Heart, color)
                .Line("M17 20q3-3 7-2", color.Lighter(0.55f), 5));
        }
    });

    private static void KeyCap(SKCanvas canvas)
    {
        using var rim = Ink(Steel);
        using var face = Ink(Night);
        // The rim fills the key and the face covers it except for 1 pixel above and beside and 2.5
        // below, which makes the key look raised.
        canvas.DrawRoundRect(0, 0, 22, 22, 5, 5, rim);
        canvas.DrawRoundRect(1, 1, 20, 18.5f, 4, 4, face);
    }

    private static void MessagePlate(SKCanvas canvas)
    {
        using var face = Ink(Depth.Faint(0.74f));
        canvas.DrawRoundRect(0, 0, 24, 24, 8, 8, face);
    }

    /// <summary>Draws a mouse with its left button lit, or mirrored with the right one.</summary>
    private static void Mouse(Sketch s, int side) => s.With(mouse => mouse
        .Shape("M13 24Q13 5 32 5Q51 5 51 24V40Q51 59 32 59Q13 59 13 40Z", Mist)
        .Shape("M13 24Q13 5 32 5V31H13Z", Gold).Line("M32 5V31M13 31H51", Tones.Ink, 3), scaleX: side);

    /// <summary>
    /// Half the rim's 4 pixels lies outside the radius: 56 + 2 = 58, still within the 60 available.
    /// </summary>
    private static void Stick(SKCanvas canvas)
    {
        using var face = Ink(Depth.Faint(0.55f));
        using var rim = Ink(Mist.Faint(0.9f), 4);
        canvas.DrawCircle(60, 60, 56, face);
        canvas.DrawCircle(60, 60, 56, rim);
    }

    /// <summary>Draws the background for the kills of two teams, side by side.</summary>
    private static void Versus(SKCanvas canvas)
    {
        // The fields mirror each other, 6 to 76 and 164 to 234 of 240, and the letters sit between
        // them: 92 + 56 + 92.
        Plate.Of(Night.Faint(0.85f), Depth.Faint(0.85f), Steel, 2).Draw(canvas, 240, 80);
        using var left = Ink(Blue.Darker(0.2f));
        using var right = Ink(Red.Darker(0.2f));
        canvas.DrawRoundRect(6, 6, 70, 42, 6, 6, left);
        canvas.DrawRoundRect(164, 6, 70, 42, 6, 6, right);
        Sketch.Draw(canvas, 92, 0, 56, s => s.Letters("VS", 32, 31, 38, Yellow));
    }

    /// <summary>Draws the mark of the player's own team.</summary>
    private static void Side(SKCanvas canvas, float x)
    {
        // An x of 0 or 160 picks the left or right field of Versus. The stroke of 4 covers 3 to 7
        // and 73 to 77 on the left, so it hides that field's edges at 6 and 76. This relies on
        // both images having the same size.
        using var mark = Ink(Yellow, 4);
        canvas.DrawRoundRect(x + 5, 5, 70, 44, 7, 7, mark);
    }
}
