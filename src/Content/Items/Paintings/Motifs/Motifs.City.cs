/*
 * Adds buildings, vehicles and other city sights to the same static class as the animals. Each is
 * a chain of shapes from back to front, stored once and drawn whenever a painting asks for it.
 * Where Mirrored or Around stands in a chain matters, because it changes only the shapes before
 * it.
 */
using static Quorvanel.Content.Motif;

namespace Quorvanel.Content;

/// <content>Buildings and vehicles for paintings.</content>
internal static partial class Motifs
{
    /// <summary>
    /// The door is 6 wide up to the middle and becomes 12 when mirrored.
    /// </summary>
    public static readonly Motif Townhouse = new Motif(0xD86848)
        .Fill(Own, "M28 100V28H34V18H42V8H50V100Z").Fill(0xFFF0C0, "M34 38h10v14h-10zM34 60h10v14h-10zM46 18h4v10h-4z")
        .Box(0x4A3830, 44, 82, 6, 18).Line(White, 1.5f, "M28 78H50").Mirrored();

    /// <summary>
    /// The clock face follows Mirrored; before it, the bent hand would appear on both sides.
    /// </summary>
    public static readonly Motif ClockTower = new Motif(0xD8BC88)
        .Box(Own, 39, 30, 11, 70).Box(Own, 36, 24, 14, 22).Fill(0x48607C, "M35 24L44 14L50 -2V24Z")
        .Line(Shade, 2, "M44 52V96").Mirrored().Disc(0xFFFAE8, 50, 35, 8.5f).Line(Ink, 1.6f, "M50 29V35L54 37");

    /// <summary>
    /// The crossbars run to x = 50 so that they meet their mirrored halves.
    /// </summary>
    public static readonly Motif Spire = new Motif(0x5A4858)
        .Fill(Own, "M50 0L47 30Q44 70 24 100H36Q40 84 50 84V76H44L50 46Z").Line(Own, 3, "M36 76H50M42 56H50M47 16H50")
        .Mirrored();

    /// <summary>
    /// The deck runs from -25 to 125, the full width of the layer in Draw, so a bridge is 1.5 times
    /// as wide as its size.
    /// </summary>
    public static readonly Motif Bridge = new Motif(0xD84838)
        .Line(Own, 5, "M20 100V46M-25 84H50")
        .Line(Own, 2.2f, "M-25 80Q6 76 20 48Q34 78 50 78M8 66V84M-2 74V84M30 64V84M40 75V84").Mirrored();

    /// <summary>
    /// The roofs cover the wall edges, and the lit openings come after both.
    /// </summary>
    public static readonly Motif Pagoda = new Motif(0xC83C34)
        .Fill(Own, "M32 100V76H36V52H40V28H50V100Z")
        .Fill(0x38485C, "M50 66H34Q26 76 12 74L20 81H50ZM50 42H38Q32 52 20 50L27 57H50ZM50 14Q42 30 28 28L34 34H50Z")
        .Fill(0xF8D868, "M45 86h5v14h-5zM45 59h5v6h-5zM46 36h4v5h-4z").Line(0xF8D868, 2, "M50 2V16").Mirrored();

    /// <summary>
    /// Own colours the walls and minarets; domes, doors and gold stay fixed.
    /// </summary>
    public static readonly Motif Palace = new Motif(0xF8ECD8)
        .Fill(Own, "M20 100V62H50V100ZM4 100L6 40H12L14 100Z")
        .Fill(0x38A8B8, "M32 62Q20 40 50 22V62ZM3 40Q2 32 9 26Q16 32 15 40Z")
        .Fill(0x8A6858, "M42 100V80Q44 72 50 70V100ZM26 92V80Q30 72 34 80V92Z").Line(0xE8B848, 2, "M50 12V24").Mirrored();

    /// <summary>
    /// Three columns become five, as the middle one mirrors onto itself. The Shade spans the
    /// middle, so before Mirrored it would darken twice.
    /// </summary>
    public static readonly Motif Temple = new Motif(0xF0E4CC)
        .Fill(Own, "M4 46L50 24V54H8ZM2 100V94H8V90H50V100Z").Line(Own, 7, "M15 54V90M33 54V90M50 54V90").Mirrored()
        .Fill(Shade, "M20 44L50 30L80 44Z");

    /// <summary>
    /// The Shade lies over the right part of the full triangle and makes it a second face.
    /// </summary>
    public static readonly Motif Pyramid = new Motif(0xE8BC68)
        .Fill(Own, "M0 100L50 36L100 100Z").Fill(Shade, "M50 36L64 100H100Z");

    /// <summary>
    /// The shading box is wider and taller than the right half, but tints only painted parts, so it
    /// needs no exact outline.
    /// </summary>
    public static readonly Motif Skyscraper = new Motif(0x68A0D0)
        .Fill(Own, "M34 100V34H39V18H45V10H50V100Z").Line(Shine, 1.6f, "M39 38V98M45 22V98").Line(Own, 1.6f, "M50 -2V10")
        .Mirrored().Box(Shade, 52, 0, 20, 100);

    /// <summary>
    /// The rim piece ends at 69 11 because a spoke of length 38 turned by 30 degrees ends there.
    /// Another count than 12 needs another end point.
    /// </summary>
    public static readonly Motif Wheel = new Motif(0xF8E8F0)
        .Line(Own, 1, "M50 44V6M50 6L69 11").Disc(0xF86080, 50, 6, 4.5f).Around(12, 50, 44)
        .Line(Own, 3, "M34 99L50 44L66 99").Disc(0xF8D048, 50, 44, 5);

    /// <summary>
    /// The wheels come first, so the body hides their tops. The cream box leaves Own visible only
    /// from 76 down.
    /// </summary>
    public static readonly Motif Tram = new Motif(0xE04038)
        .Line(Ink, 1.5f, "M50 52L60 42L48 34").Line(Ink, 10, "M24 95h0.1M76 95h0.1").Box(Own, 4, 56, 92, 38)
        .Box(0xF6EAD0, 4, 56, 92, 20).Box(0x5A5868, 8, 51, 84, 5)
        .Fill(0x68A8D0, "M9 60h15v13h-15zM28 60h15v13h-15zM47 60h15v13h-15zM66 60h11v30h-11zM81 60h12v13h-12z");

    /// <summary>
    /// The wheels are dots 18 wide at 91, so they touch the ground at 100.
    /// </summary>
    public static readonly Motif Taxi = new Motif(0xF8C828)
        .Fill(Own, "M2 90V76L22 72L32 56H66L78 72L98 76V90Z").Fill(0xA8DCF4, "M28 72L35 60H48V72ZM52 72V60H64L72 72Z")
        .Box(White, 43, 51, 12, 5).Line(Ink, 18, "M24 91h0.1M76 91h0.1").Line(0xC8D0DC, 7, "M24 91h0.1M76 91h0.1");

    /// <summary>
    /// The glass follows the post and covers its rounded top.
    /// </summary>
    public static readonly Motif StreetLamp = new Motif(0x2C3040)
        .Line(Own, 4, "M50 100V30").Fill(Own, "M38 100L46 86H50V100ZM36 10L50 0V10Z").Fill(0xFFE488, "M39 10H50V30H43Z")
        .Mirrored();

    /// <summary>
    /// It has no symmetry, so each shape is drawn once, the hull first.
    /// </summary>
    public static readonly Motif Gondola = new Motif(0x2C2838)
        .Fill(Own, "M0 78Q14 92 50 92Q86 92 98 72Q98 100 70 100H26Q6 98 0 78Z").Line(Own, 3, "M28 92V76")
        .Line(White, 6, "M28 74V66").Disc(0xF4C49C, 28, 59, 3.5f).Line(0xE8C050, 2, "M23 56H33M32 66L14 100")
        .Box(0xD83848, 50, 86, 20, 6);

    /// <summary>
    /// Around comes last, so streak and spark both repeat 14 times, about 25.7 degrees apart.
    /// </summary>
    public static readonly Motif Firework = new Motif(0xFF7098)
        .Line(Own, 3, "M50 36V16").Line(White, 4, "M50 5h0.1").Around(14, 50, 50);
}
