/*
 * Builds the array of icons about players and their contacts, and supplies a figure and a heart
 * that can be reused. Each icon is a chain of calls on a sketch, drawn from back to front. The
 * helpers return the sketch they were given, so a chain can go on after them, and With draws a
 * helper's figure shifted, scaled or mirrored without changing the helper. Groups of people and
 * badges on a person are composed this way.
 */
using SkiaSharp;
using static Quorvanel.Content.Sketch;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Icons about players: profiles, friends and messages.</summary>
internal static class People
{
    /// <summary>
    /// Overlay draws its health rows with this path too, so a change here also alters the hearts
    /// shown during play.
    /// </summary>
    public const string Heart = "M32 54L10 33Q4 24 10 16Q20 6 32 19Q44 6 54 16Q60 24 54 33Z";
    /// <summary>
    /// The body ends at 44 and the rest, down to 57, is the tail, so text lines and dots placed on
    /// it must stay above 44.
    /// </summary>
    private const string Bubble = "M8 8H56V44H32L18 57V44H8Z";

    /// <summary>
    /// In a group the people behind come first and the front one last, after Over. For an icon with
    /// a badge, the person is shifted left, by 7 for instance, to make room. For the logout icon
    /// just the door passes through With and is mirrored; the arrow is drawn outside it and so
    /// keeps pointing right. The empty heart is a full one with a darker copy at 0.66 of its size
    /// on top, which leaves a rim.
    /// </summary>
    public static readonly SpriteArt[] All =
    [
        Icon("IconProfile", s => Person(s, White)),
        Icon("IconPlayers", s => s.With(p => Person(p, Mist), -17, -3, scale: 0.72f)
            .With(p => Person(p, Mist), 17, -3, scale: 0.72f)
            .Over().With(p => Person(p, White), 0, 5, scale: 0.85f)),
        Icon("IconFriends", s => s.With(p => Person(p, Mist), 13, -3, scale: 0.85f).Over()
            .With(p => Person(p, White), -10, 4, scale: 0.9f)),
        Icon("IconFriend", s => s.With(p => Person(p, White), -7).Over()
            .With(p => p.Shape(Heart, Red.Lighter(0.1f)), 16, 14, scale: 0.5f)),
        Icon("IconFR1", s => s.With(p => Person(p, White), -7).Over()
            .Line("M49 22V46M39 38L49 48L59 38", Green.Lighter(0.2f), 7)),
        Icon("IconFR2", s => s.With(p => Person(p, White), -7).Over().Line("M50 50L57 57", Yellow, 7).Ring(43, 42, 9, Yellow, 5)),
        Icon("IconFR3", s => Plane(s)),
        Icon("IconSend", s => Plane(s)),
        Icon("IconOwner", s => s.Shape("M7 17L20 30L32 10L44 30L57 17L52 52H12Z", Yellow).Line("M15 45H49", Gold, 5)
            .Disc(32, 35, 4, Red)),

        Icon("IconChat", s => s.Shape(Bubble).Line("M18 20H46M18 32H38", Steel, 5)),
        Icon("IconChat2", s => s.Shape(Bubble).Disc(20, 26, 4.5f, Blue).Disc(32, 26, 4.5f, Blue).Disc(44, 26, 4.5f, Blue)),
        Icon("IconComments", s => s.Shape("M24 20H59V47H54V57L43 47H24Z", Steel).Over().Shape("M5 6H45V36H24L13 47V36H5Z")
            .Line("M14 16H36M14 26H29", Steel)),
        Icon("IconReport", s => s.Shape(Bubble, Red).Line("M32 15V27", width: 7).Disc(32, 37, 4)),
        Icon("IconTalking", s => s.With(p => Person(p, White), -8).Over().Line("M48 11q6 8 0 16M55 5q10 14 0 28", Aqua, 5)),
        Icon("IconMicrophone", s => Microphone(s, White), 80, 80),
        Icon("IconMicrophoneCancel", s => Microphone(s, Mist).Over().Line("M10 10L54 54", Red, 7), 80, 80),
        Icon("IconMuteOn", s => s.Shape("M6 23H18L34 9V55L18 41H6Z").Line("M43 24L57 40M57 24L43 40", Red.Lighter(0.1f), 6)),
        Icon("IconEmotions", s => s.Disc(32, 32, 27, Yellow).Line("M22 21V27M42 21V27", Ink, 6)
            .Shape("M17 37H47Q44 51 32 51Q20 51 17 37Z", Ink)
            .Line("M25 48H39", Red, 4)),

        Icon("IconLikeOn", s => s.Shape(Heart, Red.Lighter(0.1f)).Line("M17 20q3-3 7-2", Red.Lighter(0.6f), 5)),
        Icon("IconLikeOff", s => s.Shape(Heart, Steel).With(h => h.Shape(Heart, Slate), scale: 0.66f)),
        Icon("IconLikeAdd", s => s.Shape(Heart, Mist).Line("M32 23V43M22 33H42", Green.Darker(0.1f), 7)),
        Icon("IconLikeDel", s => s.Shape(Heart, Red.Lighter(0.1f)).Line("M22 32H42", width: 7)),

        Icon("IconLogin", s => Door(s).Over().Line("M6 32H32M22 21L33 32L22 43", width: 7)),
        Icon("IconAccountLogout", s => s.With(d => Door(d), scaleX: -1).Over().Line("M30 32H56M46 21L57 32L46 43", width: 7)),
        Icon("IconAccountBackup", s => s.Shape("M16 50a12 12 0 0 1-1-24a17 17 0 0 1 33-3a13.5 13.5 0 0 1 0 27Z")
            .Line("M32 46V31M24 37L32 29L40 37", Blue, 5)),
        Icon("IconAccountPassword", s => s.Line("M28 36L54 10M45 19L53 27M37 27L44 34", Yellow, 7).Ring(20, 44, 10, Yellow, 7)),
        Icon("IconAccountEdit", s => s.Shape("M5 14H59V50H5Z").Line("M8 17L32 36L56 17", Steel, 4)),
        Icon("IconLanguage", s => s.Shape("M26 24H59V50H54V59L44 50H26Z", Mist).Letters("A", 45, 38, 22, Ink)
            .Over().Shape("M5 5H39V33H20L11 42V33H5Z", Blue)
            .Line("M12 13H32M22 9V13M28 13Q25 23 14 27M16 17Q20 25 30 27", White, 3)),
    ];

    /// <summary>Draws the head and shoulders of one of the game's square people.</summary>
    public static Sketch Person(Sketch sketch, SKColor color) =>
        sketch.Shape("M11 58V47Q11 36 22 36H42Q53 36 53 47V58Z", color).Shape("M21 8H43V31H21Z", color);

    /// <summary>
    /// Three layers meet at the nose, (59, 6). The whole plane comes first, then the grey fold, and
    /// then the left wing again, so that the fold doesn't cover it.
    /// </summary>
    private static Sketch Plane(Sketch sketch) =>
        sketch.Shape("M5 30L59 6L44 56L28 42Z").Shape("M28 42L59 6L22 36L22 55Z", Steel).Shape("M5 30L59 6L22 36Z");

    /// <summary>
    /// The head is a short line as wide as 18, not a shape. The arc of radius 17 spans 15 to 49 and
    /// forms the holder around it. The grey slots come last because they lie on the head.
    /// </summary>
    private static Sketch Microphone(Sketch sketch, SKColor color) =>
        sketch.Line("M15 28V31a17 17 0 0 0 34 0V28M32 48V57M22 58H42", color, 5).Line("M32 16V30", color, 18)
            .Line("M29 15H35M29 23H35", Steel, 3);

    /// <summary>
    /// The darker opening leaves a frame of 7 on the left and 6 on the other sides. The door fills
    /// the right part of the grid, which leaves the left free for an arrow.
    /// </summary>
    private static Sketch Door(Sketch sketch) => sketch.Shape("M28 6H57V58H28Z", Steel).Shape("M35 12H51V52H35Z", Slate);
}
