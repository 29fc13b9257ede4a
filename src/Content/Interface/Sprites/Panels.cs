/*
 * Builds the array of background sprites, which are meant to be stretched to the size of their
 * content. Plain panels come from Plate with a top colour, a bottom colour and a rim; the other
 * factories paint small images themselves. Such an image carries a Border that keeps corners,
 * lines and tails out of the stretched middle, so a change to a drawing may need a change to its
 * Border. The rays are the exception, with a fixed picture and no Border.
 */
using SkiaSharp;
using static Quorvanel.Content.Plate;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Backgrounds of texts and images: panels, plates, planes, strips and separators.</summary>
internal static class Panels
{
    /// <summary>
    /// Must stay above the array: static fields are initialised in order of appearance, and the
    /// entries copy this colour while the array is built.
    /// </summary>
    private static readonly SKColor _glass = Night.Faint(0.82f);

    /// <summary>
    /// Flat takes the top colour, bottom colour and rim colour, then optionally the rim width and
    /// corner radius. Equal top and bottom colours give an even surface, and Clear with width 0
    /// gives no rim.
    /// </summary>
    public static readonly SpriteArt[] All =
    [
        // Panels of one colour. The game tints the white ones.
        Plain("Panel0", White),
        Plain("Panel1", Depth),
        Flat("PanelRR", White, White, Clear, 0, 14),
        Flat("PanelDark", White, Mist, Clear, 0, 4),
        Flat("IconLoading1", White, White, Clear, 0, 4),

        Popup("PanelPopup"),
        Flat("PanelProgress", Slate.Faint(0.95f), Night.Faint(0.95f), Rim, 4, 14),
        Flat("Panel34A", Slate, Night, Rim),
        Flat("Panel35", Rim.Faint(0.5f), Rim.Faint(0.5f), Clear, 0, 2),
        Flat("Panel44A", _glass, _glass, Rim.Faint(0.6f), 2, 12),
        Flat("Panel49A", Slate.Lerp(Rim, 0.17f), Slate, Rim),
        Flat("Panel54", new SKColor(0xFFE9E2D0), new SKColor(0xFFCFC5AC), new SKColor(0xFF8F8468), 3, 6),
        Flat("Panel55", Depth, Depth, Rim, 2, 2),
        Flat("Panel60A", Blue.Darker(0.5f), Blue.Darker(0.62f), Rim),
        Flat("Panel61", Depth, Night, Steel, 3),
        Flat("Panel62", Night, Depth, Rim.Faint(0.7f), 2, 4),
        Flat("Panel63", Mist, Steel, White, 2, 4),
        Flat("Panel65", Slate.Lerp(Rim, 0.11f), Night, Steel),
        Flat("Panel66A", Night, Depth, Rim),

        Flat("PanelComposedThin1", Slate, Night.Lerp(Slate, 0.5f), Rim.Faint(0.7f)),
        Flat("PanelComposedThin2", Slate.Lerp(Rim, 0.22f), Slate, Rim),
        Flat("PanelDarkThin", Night, Depth, Rim.Faint(0.7f)),
        Flat("PanelDarkPlane", Depth.Faint(0.62f), Depth.Faint(0.62f), Clear, 0),
        Flat("PanelLightPlane", Steel.Faint(0.34f), Steel.Faint(0.34f), Clear, 0),
        Flat("PanelDarkAlpha", _glass, _glass, Rim.Faint(0.5f)),
        Flat("PanelLightAlpha", Slate.Lerp(Rim, 0.5f).Faint(0.92f), Slate.Lerp(Rim, 0.1f).Faint(0.92f), Rim),
        Flat("PanelTip", Slate.Lerp(Rim, 0.39f), Slate.Lerp(Rim, 0.17f), Rim.Lighter(0.1f), 2, 10),
        Flat("PanelBlank", Depth, Night, Rim, 4),

        // Pieces that are stacked on one another, so only their outer corners are round.
        Piece("PanelLightUpper", Rim, Slate.Lerp(Rim, 0.28f), [10, 10, 0, 0]),
        Piece("PanelDarkUpper", Slate, Night, [10, 10, 0, 0]),
        Piece("PanelDarkBottom", _glass, _glass, [0, 0, 10, 10]),
        Piece("PanelTopBtnRight", Slate.Lerp(Rim, 0.34f), Slate, [0, 0, 10, 10]),
        Piece("PanelTopInfo", Slate.Lerp(Rim, 0.34f), Slate, [0, 0, 24, 0]),

        Strip("PanelHeader", lineAbove: false),
        Strip("PanelTopBg", lineAbove: false),
        Strip("PanelBgTop", lineAbove: false),
        Strip("PanelBgBottom", lineAbove: true),
        Sides("PanelNoTopBottom"),
        Groove("PanelSeprator", upright: true),
        Groove("PanelSepratorHorz", upright: false),

        Balloon("PanelChat", Blue.Darker(0.25f), tailRight: true),
        Balloon("PanelChatLeft", Slate.Lerp(Rim, 0.34f), tailRight: false),
        Rays("PanelRays"),
    ];

    /// <summary>
    /// A border of 2 on an image of 8 leaves 4 by 4 pixels to stretch, all of the same colour as
    /// the edge.
    /// </summary>
    private static SpriteArt Plain(string name, SKColor color) =>
        new(name, 8, 8, canvas => canvas.DrawColor(color)) { Border = new Border(2) };

    /// <summary>
    /// Replaces the plate's corner radii with the given four, of which the first two are the top
    /// ones. The 'with' expression changes a copy of the plate.
    /// </summary>
    private static SpriteArt Piece(string name, SKColor top, SKColor bottom, float[] corners) =>
        (Of(top, bottom, Rim.Faint(0.7f), 2) with { Corners = corners }).ToSprite(name);

    /// <summary>The body of a dialog, with a band for its title.</summary>
    private static SpriteArt Popup(string name)
    {
        // The image height and the top border both derive from this number: 66 + 36 = 102 and 66 +
        // 4 = 70. Changing it moves band, line and border together.
        const int title = 66;
        var body = Of(Slate, Night, Rim, 4, 14);
        // The plate's own border knows nothing of the title band, so the top is raised past it.
        // Otherwise the band would stretch along with the dialog.
        var border = body.Border with { Top = title + 4 };
        return new SpriteArt(name, 48, title + 36, canvas =>
        {
            body.Draw(canvas, 48, title + 36);
            // The clip keeps what follows within the band. The same plate is then drawn again at
            // full size in other colours, so its rim and upper corners fall exactly on those
            // below. The clip stays active, and the line at 63 to 66 just fits inside it.
            canvas.ClipRect(new SKRect(0, 0, 48, title));
            (body with { Top = Rim.Darker(0.35f), Bottom = Rim.Darker(0.45f) }).Draw(canvas, 48, title + 36);
            using var line = new SKPaint { Color = Rim };
            canvas.DrawRect(0, title - 3, 48, 3, line);
        })
        { Border = border };
    }

    /// <summary>A band along an edge of the screen, with a light line towards the middle.</summary>
    private static SpriteArt Strip(string name, bool lineAbove) => new(name, 12, 40, canvas =>
    {
        // The field is painted first and the lines over it. With the line above, the rim takes 0
        // to 4 and its shadow 4 to 6; otherwise the shadow takes 34 to 36 and the rim 36 to 40.
        // Both fit in the border of 8, so neither grows when the band is stretched.
        using var paint = new SKPaint { Color = Night.Lerp(Slate, 0.4f).Faint(0.94f) };
        canvas.DrawRect(0, 0, 12, 40, paint);
        paint.Color = Rim;
        canvas.DrawRect(0, lineAbove ? 0 : 36, 12, 4, paint);
        paint.Color = Depth.Faint(0.5f);
        canvas.DrawRect(0, lineAbove ? 4 : 34, 12, 2, paint);
    })
    { Border = new Border(2, 8, 2, 8) };

    /// <summary>A dark field with rims on two opposite sides only.</summary>
    private static SpriteArt Sides(string name) => new(name, 24, 24, canvas =>
    {
        canvas.DrawColor(_glass);
        using var paint = new SKPaint { Color = Rim.Faint(0.7f) };
        // The rims take 0 to 2 and 22 to 24, inside the border of 4, so they keep their width at
        // any size.
        canvas.DrawRect(0, 0, 2, 24, paint);
        canvas.DrawRect(22, 0, 2, 24, paint);
    })
    { Border = new Border(4) };

    /// <summary>
    /// The image is 4 across and 16 along, whichever way it lies. The border covers just the two
    /// ends, because the groove is stretched along its length.
    /// </summary>
    private static SpriteArt Groove(string name, bool upright) => new(name, upright ? 4 : 16, upright ? 16 : 4, canvas =>
    {
        canvas.DrawColor(Depth.Faint(0.7f));
        using var paint = new SKPaint { Color = Rim };
        // The square of 16 is larger than needed in one direction, and the image edge cuts it off.
        // What remains is a light half 2 pixels wide beside the dark half.
        canvas.DrawRect(upright ? 2 : 0, upright ? 0 : 2, 16, 16, paint);
    })
    { Border = upright ? new Border(0, 2, 0, 2) : new Border(2, 0, 2, 0) };

    private static SpriteArt Balloon(string name, SKColor color, bool tailRight) => new(name, 72, 60, canvas =>
    {
        // Mirrors about x = 36, so x becomes 72 - x and the tail's tip moves from 69 to 3. The
        // Border below swaps its 14 and 30 to match, since the tail's side needs the wider part.
        if (!tailRight)
            canvas.Scale(-1, 1, 36, 0);
        using var paint = new SKPaint { IsAntialias = true, Color = color, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = 3 };
        using var shape = SKPath.ParseSvgPathData("M12 2H44Q54 2 54 12V14L69 22L54 32V48Q54 58 44 58H12Q2 58 2 48V12Q2 2 12 2Z");
        canvas.DrawPath(shape, paint);
        // One paint serves both passes: first the fill, then the lighter outline on top. Half its
        // width of 3 reaches outside the path, which therefore stays at least 2 pixels from the
        // edges.
        paint.Style = SKPaintStyle.Stroke;
        paint.Color = color.Lighter(0.3f);
        canvas.DrawPath(shape, paint);
    })
    { Border = tailRight ? new Border(14, 14, 30, 36) : new Border(30, 14, 14, 36) };

    /// <summary>Rays of light that turn behind a free item.</summary>
    private static SpriteArt Rays(string name) => new(name, 200, 200, canvas =>
    {
        // Ten rays stand 36 degrees apart. Each is about 18 degrees wide, since it is 32 across at
        // a distance of 100, so light and gap are nearly equal.
        const int count = 10;
        using var light = SKShader.CreateRadialGradient(new SKPoint(100, 100), 100,
            [new SKColor(0xFFFFF3B0), new SKColor(0xB0FFD23E), new SKColor(0x00FFD23E)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = light };
        // The wedge's outer corners lie slightly beyond the gradient's radius of 100, where the
        // light is already transparent, so no hard end shows.
        using var ray = SKPath.ParseSvgPathData("M100 100L84 0H116Z");
        for (var i = 0; i < count; i++)
        {
            canvas.DrawPath(ray, paint);
            // Turns about the centre of the gradient, so each ray fades alike. The literal 360f
            // keeps the division from being rounded down when the count doesn't divide 360.
            canvas.RotateDegrees(360f / count, 100, 100);
        }
    });
}
