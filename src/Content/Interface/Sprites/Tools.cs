/*
 * Draws the icons of the editors' tools, views and axes, and holds them in a table that is filled
 * when the class is initialized. Most rows describe their picture as a chain of calls on a sketch,
 * with helpers for shapes that are reused or longer. The brush icons take another way: they build
 * the sprite directly and paint squares on its canvas, so their coordinates are counted within
 * their own small width and height.
 */
using SkiaSharp;
using static Quorvanel.Content.Sketch;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Icons of the editors: tools for drawing, viewing and turning.</summary>
internal static class Tools
{
    private const string Drop = "M46 40Q58 52 52 58Q46 62 40 58Q34 52 46 40Z";

    public static readonly SpriteArt[] All =
    [
        Icon("IconEdit", s => Pencil(s)),
        Icon("IconName", s => s.Line("M8 16H56M8 32H56M8 48H56", Steel, 5).Disc(22, 16, 7).Disc(42, 32, 7).Disc(17, 48, 7)),
        Icon("IconEraser", s => s.With(e => e.Shape("M16 6H48V36H16Z", Blue).Shape("M16 38H48V58H16Z", Pink)
            .Line("M27 12V30", White, 4), angle: 38)),

        // The game tints this icon with the current colour. The overlay keeps its own.
        Icon("IconAddColor", s => s.Shape("M28 9L50 20V46L28 57L6 46V20Z")),
        Icon("IconAddOverlay", s => s.Shape("M28 31L50 20V46L28 57Z", Depth.Faint(0.35f))
            .Shape("M28 31L6 20V46L28 57Z", Depth.Faint(0.15f)).Over()
            .Line("M50 6V24M41 15H59", Green.Lighter(0.2f), 7)),
        Icon("IconRepaintColor", s => s.Shape(Drop).Shape("M10 24H40V32Q40 40 34 36Q30 34 28 40Q24 48 20 38Q18 33 10 34Z")),
        Icon("IconRepaintOverlay", s => s.Line("M46 16H54V30H40", Steel, 5).Shape("M6 7H46V25H6Z", Mist)
            .Line("M13 13H30", width: 4)),

        Icon("IconPicker", s => s.Line("M34 30L13 51", Mist, 11).Line("M13 51L8 56", Aqua, 6)
            .Shape("M29 15L49 35L44 40L24 20Z", Steel)
            .Line("M42 22L51 13", width: 14)),
        Icon("IconUndo", s => Undo(s, White)),
        Icon("IconUndoGray", s => Undo(s, Steel.Darker(0.35f))),
        Icon("IconPalette", s => Palette(s), 70, 60),
        Icon("IconPalette2", s => Palette(s)),
        Brush(0, 18, 18, (0, 0)),
        Brush(1, 30, 18, (0, 0), (1, 0)),
        Brush(2, 30, 30, (0, 0), (1, 0), (0, 1), (1, 1)),
        Brush(3, 42, 42, (1, 0), (0, 1), (1, 1), (2, 1), (1, 2)),
        Brush(4, 42, 42, (0, 0), (1, 0), (2, 0), (0, 1), (1, 1), (2, 1), (0, 2), (1, 2), (2, 2)),

        Icon("IconCamera", s => s.Shape("M6 18H18L23 9H41L46 18H58V54H6Z").Disc(32, 35, 13, Steel).Disc(32, 35, 8, Ink)
            .Disc(50, 25, 2.5f, Red)),
        Icon("IconEye", s => Eye(s)),
        Icon("IconPreview", s => s.With(e => Eye(e), scale: 0.72f)
            .Line("M6 18V7H17M47 7H58V18M58 46V57H47M17 57H6V46", Yellow, 5)),
        Icon("IconView", s => s.With(p => People.Person(p, White), 13, -2, scale: 0.8f).Over()
            .Shape("M4 33H28V56H4ZM28 41L38 34V55L28 48Z", Yellow).Disc(16, 44, 5, Ink)),
        Icon("IconLight", s => Bulb(s)),
        Icon("IconLight2", s =>
        {
            // Draws one stroke at the top and turns it in steps of 45 degrees, from 0 to 315,
            // which gives eight rays. The limit is exclusive because 360 would draw the first ray
            // again.
            for (var angle = 0; angle < 360; angle += 45)
                s.With(ray => ray.Line("M32 5V10", Yellow, 6), angle: angle);
            s.Disc(32, 32, 15, Yellow).Disc(29, 29, 7, Yellow.Lighter(0.6f));
        }),
        Icon("IconMirror", s => s.Shape("M26 12V52H5Z").Shape("M38 12V52H59Z", Steel)
            .Line("M32 6V12M32 22V28M32 37V43M32 52V58", Yellow)),
        Icon("IconHD", s => s.Shape("M5 13H59V51H5Z").Letters("HD", 32, 32, 30, Ink)),
        Icon("IconGrid", s => s.Line("M8 8H56V56H8ZM24 8V56M40 8V56M8 24H56M8 40H56", width: 4)),
        Icon("IconSlim", s => s.Shape("M25 10H39V54H25Z").Line("M25 22H39", Aqua, 4)
            .Line("M5 32H16M59 32H48M11 25L18 32L11 39M53 25L46 32L53 39", Yellow, 5)),
        Icon("IconArm", s => s.Shape("M8 4H24V19H8Z").Shape("M8 21H24V42H8Z", Steel)
            .Shape("M8 44H15V60H8ZM17 44H24V60H17Z", Steel.Darker(0.3f))
            .Shape("M26 23H47V32H26Z", Yellow).Line("M54 34V48M47 42L54 49L61 42M54 20V8M47 14L54 7L61 14", width: 4)),
        Icon("IconRoll", s => s.Line("M14 42a21 21 0 1 1 9 9", width: 7).Shape("M4 36L24 36L13 52Z").Disc(32, 32, 6, Yellow)),
        Axis("IconAxisX", "X", Red.Lighter(0.1f)),
        Axis("IconAxisY", "Y", Green),
        Axis("IconAxisZ", "Z", Blue.Lighter(0.15f)),
    ];

    /// <summary>
    /// The pencil is drawn upright and then turned by 42 degrees as a whole, so edit these points
    /// as if it stood on its tip. Rubber, shaft and point lie 2 apart, at y 14 to 16 and 44 to 46.
    /// </summary>
    private static Sketch Pencil(Sketch sketch) => sketch.With(p => p
        .Shape("M23 16H41V44H23Z", Yellow).Shape("M23 4H41V14H23Z", Pink).Shape("M23 46H41L32 62Z").Shape("M29 57H35L32 62Z", Ink)
        .Line("M32 20V40", Gold, 4), angle: 42);

    /// <summary>
    /// The arc is a half circle of radius 15, so it ends 30 lower, at y 54 instead of 24. The
    /// arrowhead is centred on y 24 and reaches x 26, so it covers the start of the line at 14.
    /// </summary>
    private static Sketch Undo(Sketch sketch, SKColor color) => sketch.Line("M14 24H38a15 15 0 0 1 0 30H22", color, 8)
        .Shape("M26 7V41L6 24Z", color);

    /// <summary>
    /// IconPalette and IconPalette2 both use this drawing and differ only in the size that their
    /// rows pass.
    /// </summary>
    private static Sketch Palette(Sketch sketch) => sketch
        .Shape("M32 7Q60 7 60 30Q60 43 47 42Q38 41 40 49Q41 58 31 58Q4 56 4 32Q4 7 32 7Z")
        .Disc(18, 25, 5, Red).Disc(32, 17, 5, Yellow).Disc(47, 25, 5, Green).Disc(16, 41, 5, Blue);

    /// <summary>
    /// Each T mirrors the control point before it: 17 12 becomes 47 12 around 32 12, so both halves
    /// of a lid follow from one point. The small disc comes last to lie on top of the pupil as a
    /// glint.
    /// </summary>
    private static Sketch Eye(Sketch sketch) => sketch
        .Shape("M4 32Q17 12 32 12T60 32Q47 52 32 52T4 32Z").Disc(32, 32, 12, Blue).Disc(32, 32, 6, Ink).Disc(36, 28, 3);

    private static Sketch Bulb(Sketch sketch) => sketch
        .Shape("M32 5Q52 5 52 24Q52 34 42 43H22Q12 34 12 24Q12 5 32 5Z", Yellow).Line("M24 49H40M27 56H37", Mist, 5)
        .Line("M22 22Q23 14 31 14", Yellow.Lighter(0.7f), 4);

    /// <summary>An axis as an arrow with its letter, in the same colour in all editors.</summary>
    private static SpriteArt Axis(string name, string letter, SKColor color) => Icon(name, s => s
        .Line("M34 32H74", color, 8).Shape("M66 16L86 32L66 48Z", color).Letters(letter, 4, 32, 52), 72, 44);

    /// <summary>The cells that a brush paints at once.</summary>
    private static SpriteArt Brush(int number, int width, int height, params (int X, int Y)[] cells) =>
        new($"IconBrush{number}", width, height, canvas =>
        {
            // Cells are 12 apart but their dark squares are 16 wide, so neighbours overlap by 4
            // and share a border. The far edge for index 2 is 1 + 24 + 16 = 41, so three cells
            // need a size of 42, two need 30 and one needs 18.
            using var paint = new SKPaint { Color = Ink };
            foreach (var (x, y) in cells)
                canvas.DrawRect(1 + 12 * x, 1 + 12 * y, 16, 16, paint);
            // The white squares need a second pass after all the dark ones. In a single pass, the
            // dark square of cell 1, which starts at 13, would cover the edge of the white square
            // of cell 0, which spans 4 to 14.
            paint.Color = White;
            foreach (var (x, y) in cells)
                canvas.DrawRect(4 + 12 * x, 4 + 12 * y, 10, 10, paint);
        });
}
