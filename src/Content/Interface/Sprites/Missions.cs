/*
 * Builds the array of sprites for the task windows: metal frames, switches, cells, pipes, a gas
 * tank and stones. Small factory methods turn a name and some colours into an entry, while pipes,
 * tank and gas button have callbacks that draw within the width and height given beside them. Flat
 * surfaces come from Plate, symbols and stones from Sketch, and the remaining shapes from direct
 * SkiaSharp calls. Drawing runs from back to front, so a later call covers an earlier one, and a
 * canvas transform affects just what follows it.
 */
using SkiaSharp;
using static Quorvanel.Content.Plate;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>The windows of the spaceship's tasks, and the objects that players handle in them.</summary>
internal static class Missions
{
    /// <summary>
    /// Static fields are initialised from top to bottom, and the array below reads both colours
    /// while it is built. Moved under it, they would still be empty colours at that moment. The
    /// first byte of the number is the alpha, here FF for opaque.
    /// </summary>
    private static readonly SKColor _screen = new(0xFF16313A);
    private static readonly SKColor _gas = new(0xFF6BE07A);

    public static readonly SpriteArt[] All =
    [
        Console("PanelSCHeader", [16, 16, 4, 4]),
        Console("PanelSCBottom", [4, 4, 16, 16]),
        Flat("PanelSCBackground", _screen.Lighter(0.08f), _screen, Hull.Darker(0.4f), 3, 4),
        Teeth("PanelSCLineTop", hanging: true),
        Teeth("PanelSCLineBottom", hanging: false),

        Light("BtnWin1", _gas, 136, 86),
        Light("BtnWin2", Hull.Darker(0.6f), 136, 86),
        Cell("ScifiCell1", Hull.Darker(0.62f)),
        Cell("ScifiCell2", Aqua),
        new("BtnGas", 92, 124, canvas =>
        {
            // The plate comes first because it fills the whole button. Both symbols are centred on
            // its width of 92: 13 + 66 + 13 for the red knob and 27 + 38 + 27 for the drop.
            Of(Hull.Darker(0.3f), Hull.Darker(0.5f), Hull, 3).Draw(canvas, 92, 124);
            Sketch.Draw(canvas, 13, 4, 66, s => s.Disc(32, 34, 27, Red.Darker(0.35f)).Disc(32, 30, 25, Red)
                .Line("M18 24q5-9 14-9", Red.Lighter(0.5f), 5));
            Sketch.Draw(canvas, 27, 77, 38, s => s.Shape("M32 4Q52 30 52 42A20 20 0 0 1 12 42Q12 30 32 4Z", _gas));
        }),
        Sketch.Icon("ScifiThumb1", s => s.Shape("M6 10H58V54H6Z", Gold).Shape("M6 10H58V20H6Z", Yellow)
            .Line("M19 22V52M45 22V52", Brown, 4)
            .Shape("M26 28H38V40H26Z"), 56, 56),

        Flat("Bar1", Hull.Lighter(0.2f), Hull.Darker(0.2f), Hull.Darker(0.5f), 1, 2),
        new("wire_1", 64, 16, canvas => Tube(canvas, 64, 16, White, upright: false)),
        new("gas_inner", 59, 118, canvas => Tube(canvas, 59, 118, _gas, upright: true)),
        new("gas_inner_gray", 59, 118, canvas => Tube(canvas, 59, 118, Hull.Darker(0.4f), upright: true)),
        new("gas_container", 134, 308, Tank),
        (Of(Hull, Hull.Darker(0.25f), Hull.Darker(0.55f), 2) with { Corners = [3, 3, 8, 8] }).ToSprite("ScifiMask1"),

        Rock(0, "M18 10L42 5L58 20L56 44L38 59L14 54L5 34Z", "M18 10L42 5L36 26L14 30Z"),
        Rock(1, "M10 20L30 6L52 12L59 34L48 54L24 58L8 42Z", "M10 20L30 6L34 24L18 36Z"),
        Rock(2, "M20 6L46 10L58 30L50 56L26 58L6 46L8 20Z", "M20 6L46 10L40 28L16 26Z"),
        Rock(3, "M14 14L36 5L57 16L54 40L42 58L18 56L5 36Z", "M14 14L36 5L38 22L20 32Z"),
    ];

    /// <summary>
    /// The first two radii belong to the top corners, so the header is rounder above and the bottom
    /// piece, with the numbers swapped, is rounder below.
    /// </summary>
    private static SpriteArt Console(string name, float[] corners) =>
        (Of(Hull.Darker(0.35f), Hull.Darker(0.55f), Hull, 3) with { Corners = corners }).ToSprite(name);

    /// <summary>A row of teeth, which the game repeats sideways.</summary>
    private static SpriteArt Teeth(string name, bool hanging) => new(name, 34, 17, canvas =>
    {
        // Mirrors about the middle of the 17 pixel height, so y becomes 17 - y: the bar at 0 to 7
        // lands at 10 to 17 and the tips at 16 land at 1. It must precede the drawing, which it
        // would otherwise not affect.
        if (!hanging)
            canvas.Scale(1, -1, 0, 8.5f);
        using var paint = new SKPaint { IsAntialias = true, Color = Hull.Darker(0.45f) };
        canvas.DrawRect(0, 0, 34, 7, paint);
        // The tooth starts at 6, inside the bar that ends at 7, so no seam shows. It spans 5 to 29
        // of 34, which leaves gaps of 10 between repeated teeth.
        using var tooth = SKPath.ParseSvgPathData("M5 6H29L24 16H10Z");
        canvas.DrawPath(tooth, paint);
        paint.Color = Hull;
        canvas.DrawRect(0, 0, 34, 2, paint);
    });

    /// <summary>A switch that glows in its colour.</summary>
    private static SpriteArt Light(string name, SKColor color, int width, int height) => new(name, width, height, canvas =>
    {
        // The outlines are fixed for an image of 136 by 86, so another width or height would crop
        // them or leave space, not scale them.
        using var outer = SKPath.ParseSvgPathData("M34 3H102L133 43L102 83H34L3 43Z");
        using var inner = SKPath.ParseSvgPathData("M39 13H97L120 43L97 73H39L16 43Z");
        using var shine = SKPath.ParseSvgPathData("M43 19H93L100 28H36Z");
        using var paint = new SKPaint { IsAntialias = true, Color = Hull.Darker(0.35f) };
        canvas.DrawPath(outer, paint);
        paint.Color = color;
        canvas.DrawPath(inner, paint);
        paint.Color = White.Faint(0.3f);
        canvas.DrawPath(shine, paint);
        // The paint is reused, so it turns to stroking only after the three fills. Half the stroke
        // of 3 lies outside the outline, which is why that keeps 3 pixels from the edges.
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 3;
        paint.Color = Ink;
        canvas.DrawPath(outer, paint);
        Sketch.Draw(canvas, 49, 23, 38, s => s.Line("M20 16A23 23 0 1 0 44 16M32 6V30", White, 6));
    });

    private static SpriteArt Cell(string name, SKColor color) => new(name, 120, 120, canvas =>
    {
        Of(Hull.Darker(0.35f), Hull.Darker(0.5f), Hull.Darker(0.7f), 3).Draw(canvas, 120, 120);
        // Plate draws from the origin, so the origin is moved to centre the inner plate: 14 + 92 +
        // 14 = 120.
        canvas.Translate(14, 14);
        Of(color.Lighter(0.25f), color, color.Darker(0.3f), 3).Draw(canvas, 92, 92);
    });

    /// <summary>Draws a round pipe that is light along its middle, so that it can be stretched along its length.</summary>
    private static void Tube(SKCanvas canvas, float width, float height, SKColor color, bool upright)
    {
        // The gradient runs across the pipe, left to right when upright and otherwise top to
        // bottom. Colour is therefore constant along the length, which stretching relies on.
        var far = upright ? new SKPoint(width, 0) : new SKPoint(0, height);
        using var light = SKShader.CreateLinearGradient(new SKPoint(0, 0), far,
            [color.Darker(0.35f), color.Lighter(0.15f), color, color.Darker(0.45f)], [0, 0.3f, 0.6f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawRect(0, 0, width, height, paint);
    }

    private static void Tank(SKCanvas canvas)
    {
        using var glass = new SKPaint { Color = Hull.Darker(0.5f) };
        // Two rectangles make the walls: the outer spans 3 to 131 and the inner 8 to 126, leaving
        // 5 pixels per side. Their ends at 14 and 294 lie under the caps, drawn afterwards at 0 to
        // 36 and 272 to 308.
        canvas.DrawRect(3, 14, 128, 280, glass);
        glass.Color = Depth;
        canvas.DrawRect(8, 14, 118, 280, glass);
        var cap = Of(Hull.Lighter(0.1f), Hull.Darker(0.3f), Hull.Darker(0.6f), 3);
        cap.Draw(canvas, 134, 36);
        canvas.Translate(0, 272);
        cap.Draw(canvas, 134, 36);
    }

    /// <summary>
    /// The number sets both the name and the size: 60, 68, 76 and 84 pixels for 0 to 3. Each face
    /// shares the first edge of its outline, so the lighter side meets the rim there.
    /// </summary>
    private static SpriteArt Rock(int number, string outline, string face) => Sketch.Icon($"Stone{number}", s => s
        .Shape(outline, Hull.Darker(0.35f)).Shape(face, Hull).Disc(40, 38, 5, Hull.Darker(0.6f))
        .Disc(24, 44, 3, Hull.Darker(0.6f)), 60 + 8 * number, 60 + 8 * number);
}
