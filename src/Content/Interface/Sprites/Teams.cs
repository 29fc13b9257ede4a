/*
 * Draws the icons for teams, ranks, numbers and countdowns, and gathers them in one table that is
 * filled when the class is initialized. Icons that differ only in a number or a colour come from
 * private helpers, which the table's initializer calls. Where a helper takes a number, that number
 * gives both the end of the icon's name and the digit drawn on it, so the two can't drift apart.
 */
using SkiaSharp;
using static Quorvanel.Content.Sketch;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Icons of teams, ranks, numbers and time left.</summary>
internal static class Teams
{
    public static readonly SpriteArt[] All =
    [
        Icon("IconCops", s => s.Shape("M32 3L42 11L56 11L55 26L60 38L46 47L32 61L18 47L4 38L9 26L8 11L22 11Z", Blue)
            .With(star => star.Shape(Currency.Star, Yellow), 0, 0, scale: 0.56f), 54, 64),
        Icon("IconCrims", s => s.Shape("M9 24Q9 4 32 4T55 24V40Q55 60 32 60T9 40Z", Pink.Lerp(Gold, 0.5f).Lighter(0.3f))
            .Shape("M9 24Q9 4 32 4T55 24Z", Ink.Lighter(0.2f))
            .Shape("M6 24H58V37H6Z", Ink).Disc(21, 30.5f, 4).Disc(43, 30.5f, 4).Line("M25 49H39", Ink), 54, 64),
        Flag("IconFlagBlue", Blue),
        Flag("IconFlagRed", Red),
        Icon("IconWin", s => s.Shape("M-28 20H92L80 36L92 52H-28L-16 36Z", Red.Darker(0.25f)).Shape("M-14 11H78V47H-14Z", Red)
            .Letters("WIN", 32, 29, 30, Yellow), 99, 51),
        Medal(1, Yellow),
        Medal(2, Mist),
        Medal(3, Orange.Lerp(Brown, 0.4f)),
        Number(1), Number(2), Number(3), Number(4), Number(5),
        Watch(1, Red), Watch(2, Orange), Watch(3, Yellow), Watch(4, Green), Watch(5, Blue),
    ];

    /// <summary>
    /// The pole is 5 wide around x 13, so it ends at 15.5, just short of the cloth at 16. The fold
    /// is a lighter tint of the cloth, so one helper suits both teams.
    /// </summary>
    private static SpriteArt Flag(string name, SKColor color) => Icon(name, s => s
        .Shape("M16 8Q26 2 36 8T57 8V36Q47 42 36 36T16 36Z", color).Line("M22 15Q28 12 34 15", color.Lighter(0.5f))
        .Line("M13 6V59", Mist, 5), 54, 64);

    /// <summary>
    /// Two discs share a centre, and the darker one has radius 21 against 16, which leaves a rim 5
    /// wide.
    /// </summary>
    private static SpriteArt Medal(int place, SKColor color) => Icon($"IconRank{place}", s => s
        .Shape("M14 4H28L36 26H24Z", Blue).Shape("M50 4H36L28 26H40Z", Red).Over()
        .Disc(32, 39, 21, color.Darker(0.25f)).Disc(32, 39, 16, color).Letters($"{place}", 32, 39, 25, Ink));

    private static SpriteArt Number(int number) => Icon($"IconNum{number}", s => s.Disc(32, 32, 28, Blue)
        .Letters($"{number}", 32, 32, 40));

    /// <summary>A stopwatch with the number of seconds for which the player can't move.</summary>
    private static SpriteArt Watch(int seconds, SKColor color) => Icon($"Timer{seconds}", s => s
        .Line("M32 6V12M26 6H38M52 16L49 19", Steel, 5).Disc(32, 37, 24, color).Disc(32, 37, 18)
        .Letters($"{seconds}", 32, 37, 26, Ink), 150, 160);
}
