/*
 * Builds the array of interface icons from short vector drawings. Each entry hands Sketch.Icon a
 * name, a callback that chains lines, shapes and discs on a sketch, and a size where the default
 * doesn't suit. Coordinates lie on a grid centred on 32, and later calls in a chain cover earlier
 * ones. Drawings that several icons share live in path constants or in helper methods that take
 * the sketch and, where it varies, a colour.
 */
using static Quorvanel.Content.Sketch;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Icons for moving between screens and answering questions: back, confirm, arrows, add, remove, fold.</summary>
internal static class Navigation
{
    /// <summary>
    /// These paths have no disc behind them and so fill much of the grid. The icons with a disc use
    /// shorter marks of their own to stay well inside its edge.
    /// </summary>
    private const string Tick = "M12 34L26 48L52 18";
    /// <summary>
    /// Both diagonals run from 17 to 47, which is 15 to either side of the centre at 32.
    /// </summary>
    private const string Cross = "M17 17L47 47M47 17L17 47";
    /// <summary>
    /// Both strokes run from 12 to 52, 20 to either side of the centre.
    /// </summary>
    private const string Plus = "M32 12V52M12 32H52";

    /// <summary>
    /// The callbacks return nothing, so a helper without a result fits as well as a chain, and an
    /// empty one gives an icon with nothing drawn on it. Order matters within a chain: the search
    /// icon draws its handle first, then a disc of radius 20 and a darker one of 13 over it, which
    /// leaves a ring 7 wide.
    /// </summary>
    public static readonly SpriteArt[] All =
    [
        Icon("IconAlpha", _ => { }),
        Icon("IconBack", s => s.Line("M26 14L10 28L26 42M12 28H40a13 13 0 0 1 0 26H22", width: 8)),
        Icon("IconAvailable", s => s.Line(Tick, width: 10)),
        Icon("IconYes", s => s.Line(Tick, Green.Lighter(0.25f), 10), 66, 52),
        Icon("IconYes2", s => s.Line(Tick, Green.Lighter(0.25f), 10)),
        Icon("IconAccept", s => s.Disc(32, 32, 27, Green).Line("M19 33L29 43L46 23", width: 7)),
        Icon("IconDecline", s => s.Disc(32, 32, 27, Red).Line("M22 22L42 42M42 22L22 42", width: 7)),
        Icon("IconCancel", s => s.Line(Cross, width: 9)),
        Icon("IconClose", s => s.Line(Cross, width: 9)),
        Icon("IconCross", s => s.Disc(32, 32, 25, Red).Line("M23 23L41 41M41 23L23 41", width: 7)),
        Icon("IconAdd", s => s.Line(Plus, width: 10)),
        Icon("IconSub", s => s.Line("M12 32H52", width: 10)),
        Icon("IconRemove", s => Bin(s, Red.Lighter(0.15f))),
        Icon("IconDelete", s => Bin(s, White)),
        Icon("IconDel2", s => Bin(s, White)),
        Icon("IconArrowL", s => s.Line("M40 12L20 32L40 52", width: 10)),
        Icon("IconArrowR", s => s.Line("M24 12L44 32L24 52", width: 10)),
        Icon("IconNext", s => s.Line("M10 32H50M34 15L51 32L34 49", width: 8)),
        Icon("IconSkip", s => s.Shape("M10 14L30 32L10 50ZM30 14L50 32L30 50Z").Line("M55 14V50", width: 6)),
        Icon("IconFold0Off", s => s.Shape("M10 22H54L32 46Z"), 44, 44),
        Icon("IconFold0On", s => s.Shape("M10 42H54L32 18Z"), 44, 44),
        Icon("IconFold1Off", s => s.Line("M14 24L32 42L50 24", width: 9), 44, 44),
        Icon("IconFold1On", s => s.Line("M14 40L32 22L50 40", width: 9), 44, 44),
        Icon("BtnArrow", s => s.Shape("M12 22H52L32 46Z"), 40, 40),
        Icon("IconRefresh", s => s.Line("M50 32a18 18 0 1 1-6-13.4", width: 7).Shape("M52 7V27H32Z")),
        Icon("IconSwitch", s => s.Line("M8 22H46M56 44H18", width: 7).Shape("M42 8L60 22L42 36ZM22 30L4 44L22 58Z"), 68, 56),
        Icon("IconMenu", s => s.Line("M12 16H52M12 32H52M12 48H52", width: 8)),
        Icon("IconExit3", s => s.Shape("M8 6H40V58H8Z", Steel).Shape("M8 6L28 14V64L8 58Z").Disc(22, 36, 2.5f, Ink)
            .Line("M40 32H58M49 21L60 32L49 43", width: 6)),
        Icon("IconSettings", s => Gear(s, White)),
        Icon("IconGear", s => Gear(s, Mist)),
        Icon("IconSearch", s => s.Line("M40 40L54 54", width: 10).Disc(27, 27, 20).Disc(27, 27, 13, Blue.Darker(0.35f))
            .Line("M19 25a9 9 0 0 1 7-7", Mist)),
        Icon("IconFilter", s => s.Shape("M6 10H58L38 34V54L26 46V34Z").Line("M16 17H48", Steel)),
        Icon("IconOn", s => s.Disc(32, 32, 28, Green.Darker(0.3f)).Disc(32, 32, 22, Green).Line("M21 33L29 41L44 24", width: 7)),
        Icon("IconOff", s => s.Disc(32, 32, 28, Steel).Disc(32, 32, 22, Depth)),
        Icon("IconForbidden", s => Forbidden(s)),
        Icon("IconForbidden2", s => Forbidden(s), 128, 128),
        Icon("IconQuestion", s => s.Line("M20 22a12 12 0 1 1 18 10q-6 4-6 10", Yellow, 9).Disc(32, 54, 5, Yellow)),
        Icon("IconLock", s => Lock(s, Yellow)),
        Icon("IconLocked", s => Lock(s, White)),
    ];

    /// <summary>Draws a gear with eight teeth.</summary>
    private static void Gear(Sketch sketch, SkiaSharp.SKColor color)
    {
        // The angles 0, 45 and so on up to 315 give the eight teeth; 360 is excluded because it
        // would repeat the first. Each pass states the full angle, not a step from the last tooth.
        for (var angle = 0; angle < 360; angle += 45)
            sketch.With(tooth => tooth.Shape("M27 5H37L39 16H25Z", color), angle: angle);
        // The disc reaches up to 11 and the tooth down to 16, so they overlap and look like one
        // piece. The hub comes last, or the disc would cover it.
        sketch.Disc(32, 32, 21, color).Disc(32, 32, 9, Ink);
    }

    /// <summary>
    /// The lid ends at 18 and the body starts at 20, so a thin gap separates them. The dark grooves
    /// follow the body because they lie on top of it.
    /// </summary>
    private static void Bin(Sketch sketch, SkiaSharp.SKColor color) => sketch
        .Shape("M14 20H50L46 58H18Z", color).Shape("M9 11H55V18H9Z", color).Line("M26 9V6H38V9", color)
        .Line("M25 28L26 50M32 28V50M39 28L38 50", Ink);

    /// <summary>
    /// The bar's ends are about 22.6 from the centre (16 times the root of 2), close to the ring's
    /// radius of 23, so bar and ring merge.
    /// </summary>
    private static void Forbidden(Sketch sketch) => sketch.Ring(32, 32, 23, Red, 9).Line("M16 16L48 48", Red, 9);

    /// <summary>
    /// The shackle ends at 30 and the body starts at 29, so the body, drawn second, hides the open
    /// ends. Disc and line overlap at 43 to form one keyhole.
    /// </summary>
    private static void Lock(Sketch sketch, SkiaSharp.SKColor color) => sketch
        .Line("M20 30V20a12 12 0 0 1 24 0V30", Mist, 7).Shape("M11 29H53V58H11Z", color)
        .Disc(32, 41, 5, Ink).Line("M32 43V50", Ink, 5);
}
