/*
 * Builds each space motif as a chain of flat shapes, once, when the class is initialised.
 * Coordinates suit a square of about 100 by 100 with y running down. Later shapes cover earlier
 * ones, so the order of calls is the order of layers. Mirrored and Around act on what the chain
 * holds so far, so whatever must appear only once comes after them.
 */
using static Quorvanel.Content.Motif;

namespace Quorvanel.Content;

/// <content>Planets, astronauts and aliens for paintings.</content>
internal static partial class Motifs
{
    /// <summary>
    /// The shadow's path runs out to 110, past the disc's edge at 100, so the dark side reaches the
    /// rim without a gap.
    /// </summary>
    public static readonly Motif Planet = new Motif(0xD8784C)
        .Disc(Own, 50, 50, 50).Line(Shine, 7, "M0 30Q50 42 100 26M0 68Q50 78 100 64").Line(Shade, 5, "M0 48Q50 60 100 44")
        .Fill(Shade, "M76 0A56 56 0 0 1 8 84V110H110V0Z");

    /// <summary>
    /// The ring is two arcs between the same ends, (2, 62) and (98, 38). The one before the disc
    /// passes behind the planet, the other in front, so the ends must move together.
    /// </summary>
    public static readonly Motif Ringed = new Motif(0xE8C078)
        .Line(0xF4E4C0, 5, "M2 62Q-4 50 46 38T98 38").Disc(Own, 50, 50, 29).Line(Shade, 4, "M20 46Q50 44 76 32")
        .Fill(Shade, "M70 22A36 36 0 0 1 30 74L60 90L82 56Z").Line(0xF4E4C0, 5, "M2 62Q8 72 54 60T98 38");

    public static readonly Motif Earth = new Motif(0x3880D8)
        .Disc(Own, 50, 50, 50)
        .Fill(0x58B058, "M14 24Q30 4 46 12L38 30L26 38L44 52L40 70L30 86L24 54L10 42ZM60 14L82 18L96 40L84 44"
            + "L80 72L68 80L62 54L52 42L64 32Z")
        .Line(Shine, 5, "M18 60q14 -6 24 0M52 26q12 -6 24 0M50 88h16").Fill(Shade, "M76 0A56 56 0 0 1 8 84V110H110V0Z");

    public static readonly Motif FullMoon = new Motif(0xDCDCE4)
        .Disc(Own, 50, 50, 50).Disc(Shade, 32, 34, 11).Disc(Shade, 64, 60, 15).Disc(Shade, 34, 72, 7).Disc(Shade, 66, 24, 6);

    public static readonly Motif Crater = new Motif(0x000000)
        .Oval(0x707088, 50, 88, 48, 11).Oval(0x50506C, 50, 89, 38, 7);

    public static readonly Motif Rocket = new Motif(0xE84840)
        .Fill(0xFFA030, "M40 76Q38 92 50 104Q62 92 60 76Z").Fill(0xFFF0A0, "M45 76L50 94L55 76Z")
        .Fill(Own, "M38 52Q22 62 24 84L40 72Z").Fill(0xF0F2F6, "M50 0Q28 22 38 76H50Z").Fill(Own, "M50 0Q41 9 38 21H50Z")
        .Mirrored().Disc(0x385878, 50, 37, 8).Disc(0x8CDCF8, 50, 37, 5.5f).Line(Own, 3, "M50 58V78");

    /// <summary>
    /// The grey box spans 28 to 72 and the mirrored suit 35 to 65, which leaves 7 visible on each
    /// side. The red button at x = 54 follows Mirrored, or a second one would appear at 46.
    /// </summary>
    public static readonly Motif Astronaut = new Motif(0xF0F2F6)
        .Box(0xA8B0C0, 28, 34, 44, 32).Line(Own, 12, "M36 44L18 56M43 68L38 92").Box(Own, 35, 36, 15, 36)
        .Line(0xE87838, 10, "M37 95H34M15 58h0.1").Disc(Own, 50, 20, 19).Mirrored().Oval(0x283858, 50, 21, 14, 11)
        .Oval(Shine, 44, 17, 5, 3).Box(0x4888D8, 42, 47, 16, 10).Disc(0xE84840, 54, 52, 2);

    public static readonly Motif Saucer = new Motif(0xA8B4C8)
        .Oval(0xB8F0E8, 50, 58, 20, 22).Disc(0x68C848, 50, 54, 10).Line(Ink, 4, "M46 53h0.1M54 53h0.1")
        .Oval(Own, 50, 72, 48, 14).Oval(Shade, 50, 86, 34, 8).Line(0xFFE060, 6, "M18 71h0.1M38 76h0.1M62 76h0.1M82 71h0.1");

    public static readonly Motif Alien = new Motif(0x78D050)
        .Line(Own, 3, "M38 24L28 6").Disc(0xFFE060, 27, 6, 5).Oval(0x8858C8, 50, 102, 28, 24)
        .Fill(Own, "M50 18Q10 18 18 50Q28 80 50 82Z").Fill(Ink, "M24 42Q42 40 44 58Q26 60 24 42Z").Disc(White, 32, 48, 2.5f)
        .Mirrored().Line(Ink, 2, "M44 69Q50 73 56 69");

    public static readonly Motif Satellite = new Motif(0x4070D0)
        .Line(0xC8D0DC, 3, "M10 56H50").Box(Own, 0, 42, 32, 28).Line(Shine, 1.2f, "M11 42V70M22 42V70M0 56H32")
        .Box(0xE8C050, 39, 42, 11, 32).Mirrored().Fill(0xE8ECF0, "M34 24Q50 50 66 24Z").Line(0xE8ECF0, 2, "M50 32V14");

    /// <summary>
    /// The tail's wide end lies about 12.8 from the head's centre, within its radius of 14, so the
    /// head must come last to hide it.
    /// </summary>
    public static readonly Motif Comet = new Motif(0xA8E4FF)
        .Fill(Own, "M100 0L34 84L16 66Z").Fill(Shine, "M80 20L30 80L20 70Z").Disc(White, 24, 76, 14);

    public static readonly Motif Star = new Motif(0xFFE27A)
        .Fill(Own, "M50 0Q55 45 100 50Q55 55 50 100Q45 55 0 50Q45 45 50 0Z");

    public static readonly Motif Spiral = new Motif(0xC8A8FF)
        .Fill(Own, "M50 42Q84 34 84 62Q80 86 44 96Q96 92 96 56Q90 24 50 36Z")
        .Line(White, 2, "M88 48h0.1M84 76h0.1M66 90h0.1M72 34h0.1").Around(3, 50, 50).Disc(0xFFF4D8, 50, 50, 13);

    public static readonly Motif Rover = new Motif(0xE8ECF0)
        .Line(0x888CA0, 3, "M20 88L36 70L50 88M60 70L80 88M68 60V34").Box(Own, 18, 56, 62, 16)
        .Fill(0x4070D0, "M10 48H56L52 55H14Z").Box(Own, 60, 24, 20, 12).Disc(Ink, 75, 30, 3.5f)
        .Line(Ink, 20, "M18 90h0.1M50 90h0.1M82 90h0.1").Line(0xA8B0C0, 7, "M18 90h0.1M50 90h0.1M82 90h0.1");

    public static readonly Motif Telescope = new Motif(0xD8A83C)
        .Line(0x8A5F3C, 4, "M50 56L30 99M50 56L70 99M50 56V99").Fill(Own, "M12 62L76 16L88 36L18 70Z")
        .Line(Shade, 5, "M62 24L74 44M34 44L42 58");

    /// <summary>
    /// Both paths hold the same seven points, so a star must be moved in both. Strokes 0.1 long
    /// rely on the line's caps to show as dots as wide as the line.
    /// </summary>
    public static readonly Motif Dipper = new Motif(0xFFF4C8)
        .Line(0x8898D0, 0.8f, "M4 34L24 28L38 38L54 50L58 72L86 74L94 50L54 50")
        .Line(Own, 4.5f, "M4 34h0.1M24 28h0.1M38 38h0.1M54 50h0.1M58 72h0.1M86 74h0.1M94 50h0.1");

    /// <summary>
    /// The right tree reaches down to 93, below the glass at 92; the base, drawn last from row 90,
    /// hides that.
    /// </summary>
    public static readonly Motif Dome = new Motif(0xA8E0F0)
        .Fill(Own, "M10 92A40 40 0 0 1 90 92Z").Disc(0x58B058, 40, 80, 11).Disc(0x58B058, 60, 84, 9)
        .Line(White, 1.5f, "M50 52V92M50 52Q26 62 28 92M50 52Q74 62 72 92M16 72H84").Box(0xC8D0DC, 4, 90, 92, 10);
}
