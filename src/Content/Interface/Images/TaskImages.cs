/*
 * Draws the pictures for the tasks: two backgrounds, three items with their outlines, a target,
 * pipe pieces and two signs. All pairs each name and size with a drawing, and ImageFiles turns the
 * entries into PNG files. The item drawings serve twice, once in colour and once through Outline,
 * so a changed item changes its outline too. Paints, paths and shaders are local to each drawing,
 * which therefore shares no changing state with the others.
 */
using SkiaSharp;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>The objects that players handle in the spaceship's tasks.</summary>
internal static class TaskImages
{
    /// <summary>
    /// Some entries of All spell this folder out in full, so a change here has to be made there as
    /// well.
    /// </summary>
    private const string Folder = "ZivuvIdaziviriAssets";

    /// <summary>
    /// The position gives the file number: Flask is item_0 and item_0_gray. This field must stay
    /// above All, because static fields are initialised in the order of the text and All reads it.
    /// </summary>
    private static readonly Action<Sketch>[] _items = [Flask, Battery, Wrench];

    public static readonly SpriteArt[] All =
    [
        new("ZivuvIdaziviriAssets/bg_0", 140, 200, Niche),
        new("ZivuvIdaziviriAssets/bg_1", 192, 150, Bin),
        .. Enumerable.Range(0, _items.Length).Select(i => Sketch.Icon($"{Folder}/item_{i}", _items[i], 72, 72)),
        .. Enumerable.Range(0, _items.Length).Select(i => Outline($"{Folder}/item_{i}_gray", _items[i])),
        new("ZivuvIdaziviriAssets/mission_center", 240, 240, Target),

        // Each pipe is bent so that it joins the ends on both sides of its gap.
        Pipe("pipe_0", 192, 61, "M19 0V18Q19 44 45 44H96Q116 44 130 33T166 21H192"),
        Pipe("pipe_1", 141, 56, "M0 39H34Q56 39 70 28T108 16H141"),
        Pipe("pipe_2", 73, 61, "M0 17H32Q53 17 53 38V61"),
        new("ZivuvIdaziviriAssets/pipe_joint", 78, 55, canvas => Tube(canvas, 0, 78, 55, Hull.Darker(0.45f))),
        new("ZivuvIdaziviriAssets/pipe_bg", 64, 16, canvas => Tube(canvas, 0, 64, 16, Hull.Darker(0.4f))),
        Sign("pipe_right", Green, "M21 34L29 42L44 24"),
        Sign("pipe_error", Red, "M23 23L41 41M41 23L23 41"),
    ];

    /// <summary>
    /// Later shapes cover earlier ones, so the liquid follows the glass and the bubbles follow the
    /// liquid. Both bubbles lie within the liquid, which reaches from 40 down to 54.
    /// </summary>
    private static void Flask(Sketch sketch) => sketch
        .Shape("M25 6H39V24L55 52Q56 58 50 58H14Q8 58 9 52L25 24Z", Mist)
        .Shape("M19 40H45L51 52Q52 54 49 54H15Q12 54 13 52Z", Green)
        .Line("M22 6H42", Steel, 6).Disc(27, 47, 3, White).Disc(36, 43, 2, White);

    private static void Battery(Sketch sketch) => sketch
        .Shape("M24 4H40V12H24Z", Steel).Shape("M14 12H50V59H14Z", Blue).Shape("M14 12H50V24H14Z", Mist)
        .Shape("M35 27L22 43H31L28 55L42 39H33Z", Yellow);

    /// <summary>
    /// The tool is drawn upright, symmetrical about x = 32, and then tilted as a whole. Its hole is
    /// painted in Ink and not cut out, so the outline is filled there too.
    /// </summary>
    private static void Wrench(Sketch sketch) => sketch.With(tool => tool
        .Shape("M20 5V18L32 25L44 18V5Q54 12 52 22Q50 32 39 34V56Q39 62 32 62T25 56V34Q14 32 12 22Q10 12 20 5Z", Mist)
        .Disc(32, 53, 3, Ink), angle: 35);

    /// <summary>The outline into which an item has to be put: the item's shape in one dim colour.</summary>
    private static SpriteArt Outline(string name, Action<Sketch> draw) => new(name, 72, 72, canvas =>
    {
        // SrcIn takes the colour from the filter and the opacity from the drawing, so smooth edges
        // survive: a half covered pixel becomes the dim colour at half strength.
        using var flat = SKColorFilter.CreateBlendMode(Hull.Darker(0.3f), SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = flat };
        // The layer collects the whole item first, and the filter is applied once, when Restore
        // puts the layer onto the canvas.
        canvas.SaveLayer(paint);
        Sketch.Draw(canvas, 0, 0, 72, draw);
        canvas.Restore();
    });

    private static void Niche(SKCanvas canvas)
    {
        Plate.Of(Hull.Darker(0.35f), Hull.Darker(0.55f), Hull, 4).Draw(canvas, 140, 200);
        // Centres the inner plate, as (140 - 104) / 2 = 18 and (200 - 104) / 2 = 48. The lights
        // below are placed from this new origin, so -28 means 20 pixels from the top of the image.
        canvas.Translate(18, 48);
        Plate.Of(Depth, Night, Hull.Darker(0.5f), 3).Draw(canvas, 104, 104);
        using var light = new SKPaint { IsAntialias = true, Color = Aqua };
        canvas.DrawRoundRect(22, -28, 60, 8, 4, 4, light);
        light.Color = Yellow;
        canvas.DrawRoundRect(22, 124, 60, 6, 3, 3, light);
    }

    private static void Bin(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Hull.Darker(0.4f) };
        using var body = SKPath.ParseSvgPathData("M10 20H182L168 148H24Z");
        canvas.DrawPath(body, paint);
        paint.Color = Yellow;
        canvas.Save();
        canvas.ClipPath(body, antialias: true);
        // Slanted bars, 14 wide and 28 apart, start at -28 and run past the right side. The clip
        // trims them to the tapering body.
        for (var stripe = -1; stripe < 8; stripe++)
        {
            using var bar = SKPath.ParseSvgPathData($"M{stripe * 28} 84h14l16 -26h-14z");
            canvas.DrawPath(bar, paint);
        }
        canvas.Restore();
        // The lid comes after Restore, since it is wider than the body and the clip would cut it.
        // It also hides the body's upper edge at 20.
        Plate.Of(Hull.Lighter(0.15f), Hull.Darker(0.2f), Hull.Darker(0.55f), 3).Draw(canvas, 192, 34);
    }

    /// <summary>Draws a round pipe along a path. Each stroke is narrower and lighter than the one below.</summary>
    private static SpriteArt Pipe(string name, int width, int height, string path) =>
        new($"{Folder}/{name}", width, height, canvas =>
        {
            // The widest stroke reaches 16 pixels to each side of the path, so a path needs that
            // much room wherever it does not leave the image. In pipe_0 the lowest stretch is at
            // 44, and 44 + 16 = 60 just fits the height of 61.
            using var line = SKPath.ParseSvgPathData(path);
            using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke };
            foreach (var (color, thickness) in new[]
            {
                (Ink, 32), (Orange.Darker(0.35f), 28), (Orange, 22), (Orange.Lighter(0.25f), 12), (Orange.Lighter(0.5f), 4),
            })
            {
                (paint.Color, paint.StrokeWidth) = (color, thickness);
                canvas.DrawPath(line, paint);
            }
        });

    private static void Tube(SKCanvas canvas, float x, float width, float height, SKColor color)
    {
        // The shading changes only with height, brightest a quarter of the way down, so all
        // columns of the tube are alike.
        using var light = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, height),
            [color.Darker(0.2f), color.Lighter(0.35f), color, color.Darker(0.45f)], [0, 0.25f, 0.6f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawRect(x, 0, width, height, paint);
    }

    private static SpriteArt Sign(string name, SKColor color, string sign) => new($"{Folder}/{name}", 120, 38, canvas =>
    {
        Plate.Of(color.Lighter(0.1f), color.Darker(0.2f), color.Darker(0.5f), 3).Draw(canvas, 120, 38);
        // Centres the square sketch on the plate: (120 - 38) / 2 = 41.
        Sketch.Draw(canvas, 41, 0, 38, s => s.Line(sign, width: 7));
    });

    /// <summary>Draws rings around the point in which two lines must meet.</summary>
    private static void Target(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0xFF16313A) };
        canvas.DrawCircle(120, 120, 118, paint);
        paint.Style = SKPaintStyle.Stroke;
        foreach (var (radius, color) in new[] { (116, Hull), (84, Hull.Darker(0.4f)), (52, Hull.Darker(0.4f)), (20, Green) })
        {
            paint.Color = color;
            // At radius 116 a width of 4 covers 114 to 118, which ends exactly at the rim of the
            // disc.
            paint.StrokeWidth = radius == 116 ? 4 : 3;
            canvas.DrawCircle(120, 120, radius, paint);
        }
        paint.Color = Hull.Darker(0.4f);
        // The rotation adds up: 24 turns of 15 degrees make a full circle. Each sixth tick is
        // longer, which marks the four quarters. Ticks start at radius 114, the inner side of the
        // outer ring.
        for (var tick = 0; tick < 24; tick++)
        {
            canvas.DrawLine(120, 6, 120, tick % 6 == 0 ? 24 : 14, paint);
            canvas.RotateDegrees(15, 120, 120);
        }
        paint.Style = SKPaintStyle.Fill;
        paint.Color = Green;
        canvas.DrawCircle(120, 120, 4, paint);
    }
}
