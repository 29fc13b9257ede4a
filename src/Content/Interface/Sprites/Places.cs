/*
 * Builds the array of icons for places, connections and transfers. An entry is a name with a chain
 * of sketch calls, drawn from back to front, and sometimes a size of its own. A map and a gamepad
 * come from helpers that return the sketch, so an icon can add a marker to the finished map. The
 * connection icons differ by one number, from which a factory method works out the name, the
 * colours and the bars.
 */
using static Quorvanel.Content.Sketch;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Icons about maps, rooms, connections and sharing between players.</summary>
internal static class Places
{
    /// <summary>
    /// The outline bends at x = 22 and 42. FoldedMap shades the strip between these bends with the
    /// same corner points, so both paths must change together.
    /// </summary>
    private const string Folds = "M5 14L22 7L42 14L59 7V50L42 57L22 50L5 57Z";

    /// <summary>
    /// Icons with an arrow over a tray or box draw each part with its own colour and width. The
    /// 'new' badge runs from -7 to 71, wider than the other drawings, because its image is 86 wide
    /// but just 38 high. Connection icons are listed for 0 to 5 bars, the full range that Signal
    /// can show.
    /// </summary>
    public static readonly SpriteArt[] All =
    [
        Icon("IconHome", s => s.Shape("M13 28H51V57H13Z").Shape("M32 6L60 32L54 36L32 16L10 36L4 32Z")
            .Shape("M27 40H37V57H27Z", Ink)),
        Icon("IconMaps", s => FoldedMap(s)),
        Icon("IconWsM", s => FoldedMap(s)),
        Icon("IconMap", s => FoldedMap(s).Over().Shape("M32 50L20 30a13 13 0 1 1 24 0Z", Red).Disc(32, 23, 5)),
        Icon("IconMiniMap", s => s.Disc(32, 32, 27, Green.Darker(0.35f)).Line("M32 9V55M9 32H55", Green, 3)
            .Shape("M32 16L44 46L32 39L20 46Z")),
        Icon("IconNav", s => s.Shape("M32 4L56 58L32 46L8 58Z", Yellow).Shape("M32 4V46L8 58Z", Yellow.Lighter(0.5f)), 50, 56),
        Icon("IconFolder", s => s.Shape("M6 12H26L32 20H58V54H6Z", Gold).Shape("M6 27H58V54H6Z", Yellow)),
        Icon("IconGames", s => Gamepad(s)),
        Icon("IconControl", s => s.Disc(32, 32, 28, Steel).Shape("M25 11H39V25H53V39H39V53H25V39H11V25H25Z")
            .Disc(32, 32, 5, Steel)),
        Icon("IconOnline", s => s.Disc(32, 32, 27, Blue)
            .Line("M32 6V58M6 32H58M32 6Q12 32 32 58Q52 32 32 6M11 19H53M11 45H53", White, 3)),
        Icon("IconRandom", s => s.Shape("M32 4L58 17L32 30L6 17Z").Shape("M6 17L32 30V60L6 46Z", Mist)
            .Shape("M58 17L32 30V60L58 46Z", Steel)
            .Disc(32, 17, 4, Ink).Disc(14, 29, 3.5f, Ink).Disc(24, 46, 3.5f, Ink).Disc(45, 39, 4, Ink)),
        Icon("IconTime", s => s.Disc(32, 32, 27).Disc(32, 32, 20, Slate).Line("M32 19V32L41 38", width: 5)),
        Icon("IconSun", s =>
        {
            // Eight rays stand 45 degrees apart. A ray's inner end is 21 from the centre and the
            // square's corner about 18.4, so the diagonal rays also start outside the square.
            for (var angle = 0; angle < 360; angle += 45)
                s.With(ray => ray.Line("M32 5V11", Yellow, 6), angle: angle);
            // The lighter square of 16 lies within the one of 26, leaving a rim of 5.
            s.Shape("M19 19H45V45H19Z", Yellow).Shape("M24 24H40V40H24Z", Yellow.Lighter(0.5f));
        }),
        Icon("IconMoon", s => s.Shape("M38 6a27 27 0 1 0 20 36a22 22 0 0 1-20-36Z", Mist.Lighter(0.4f)).Disc(22, 36, 4, Steel)
            .Disc(33, 48, 3, Steel)),
        Icon("IconBarrier", s => s.Line("M15 38V57M49 38V57", Steel, 6).Shape("M4 16H60V38H4Z")
            .Shape("M8 16H20L12 38H4V27ZM32 16H44L36 38H24ZM56 16H60V31L57 38H48Z", Red)),
        Icon("IconEmpty", s => s.Shape("M10 28L32 38V60L10 49Z", Mist).Shape("M54 28L32 38V60L54 49Z", Steel)
            .Shape("M10 28L32 18L54 28L32 38Z", Slate)
            .Shape("M10 28L32 38L24 47L3 37Z").Shape("M54 28L32 38L40 47L61 37Z")
            .Line("M22 10L25 15M32 5V12M42 10L39 15", Mist, 4), 96, 96),
        Icon("IconPend", s => s.Shape("M14 8H50Q50 24 36 32Q50 40 50 56H14Q14 40 28 32Q14 24 14 8Z", Mist)
            .Shape("M20 20H44Q40 27 32 30Q24 27 20 20Z", Gold)
            .Shape("M19 53Q21 44 32 42Q43 44 45 53Z", Gold).Line("M10 7H54M10 57H54", width: 6)),

        Icon("IconDownload", s => s.Line("M32 8V38M19 27L32 40L45 27", width: 8).Line("M9 42V56H55V42", width: 7)),
        Icon("IconDownload2", s => s.Line("M32 8V38M19 27L32 40L45 27", Aqua, 8).Line("M9 42V56H55V42", width: 7)),
        Icon("IconUpload2", s => s.Line("M32 40V12M19 23L32 10L45 23", Green.Lighter(0.2f), 8).Line("M9 42V56H55V42", width: 7)),
        Icon("IconExport", s => s.Line("M28 14H10V54H50V36", Mist, 7).Over().Line("M28 36L53 11M36 10H54V28", width: 8)),
        Icon("IconUpdate", s => s.Line("M14 32L32 14L50 32M14 52L32 34L50 52", width: 9)),
        Icon("IconProfit", s => s.Shape("M6 40H18V57H6ZM24 30H36V57H24ZM42 20H54V57H42Z", Green).Over()
            .Line("M8 27L26 15L34 20L54 7M43 6H55V17", Yellow, 5)),
        Icon("IconNew", s => s.With(badge => badge.Shape("M-7 13H71V51H-7L2 32Z", Red).Letters("NEW", 36, 32, 27)), 86, 38),
        Signal(0), Signal(1), Signal(2), Signal(3), Signal(4), Signal(5),
    ];

    /// <summary>
    /// The shaded strip covers part of the white sheet, so the route and the red cross have to
    /// follow it. The T commands mirror the previous control point, which keeps the route's bends
    /// smooth.
    /// </summary>
    private static Sketch FoldedMap(Sketch sketch) => sketch
        .Shape(Folds).Shape("M22 7L42 14V57L22 50Z", Mist)
        .Line("M11 40Q18 32 26 36T42 27T53 21", Green, 4).Line("M12 24L17 29M17 24L12 29", Red, 4);

    /// <summary>
    /// The body has to come first, since the direction cross on the left and the two buttons on the
    /// right lie on it. The grips reach down to about 55, past the middle edge at 42.
    /// </summary>
    private static Sketch Gamepad(Sketch sketch) => sketch
        .Shape("M16 16H48Q56 16 58 28L61 46Q60 55 53 53L42 42H22L11 53Q4 55 3 46L6 28Q8 16 16 16Z")
        .Line("M20 23V35M14 29H26", Ink, 5).Disc(41, 33, 4, Red).Disc(49, 25, 4, Green);

    /// <summary>The quality of a connection, as a number of bars from none to five.</summary>
    private static SpriteArt Signal(int bars) => Icon($"IconSign{bars}", s =>
    {
        // The first matching arm wins: 4 and 5 give green, 2 and 3 yellow, and 0 and 1 red.
        var color = bars switch { >= 4 => Green, >= 2 => Yellow, _ => Red };
        // All five bars are drawn whatever the quality, so the icon keeps its outline. With 3
        // bars, numbers 0 to 2 are yellow and 3 and 4 are grey.
        for (var bar = 0; bar < 5; bar++)
        {
            // Gives 12, 22, 32, 42 and 52. The path starts at 58 minus the height and runs down by
            // the height, so all bars stand on the line at 58.
            var height = 12 + 10 * bar;
            // Bars start at -3, 12, 27, 42 and 57. Each is 8 wide, with a gap of 7, and the last
            // ends at 65.
            s.Shape($"M{-3 + 15 * bar} {58 - height}h8v{height}h-8Z", bar < bars ? color : Slate.Lighter(0.15f));
        }
        // Without a lit bar the red would not appear at all, so a cross shows it. It fits in the
        // free corner above the two shortest bars, whose tops are at 46 and 36, and left of the
        // third.
        if (bars == 0)
            s.Line("M4 8L20 24M20 8L4 24", Red, 6);
    }, 74, 62);
}
