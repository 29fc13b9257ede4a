/*
 * Draws portraits and adventure figures as static Motif values. A portrait takes one of two
 * private busts, gives it a clothing colour through In and adds hair, hats and gear on top. Shapes
 * placed before Mirrored stay left of x = 50 or are symmetric about it, and the call supplies the
 * other side; shapes after it stay as drawn, which suits plumes, patches and loose ends. The busts
 * must stay above the portraits in this file, since static fields are set in textual order.
 */
using static Quorvanel.Content.Motif;

namespace Quorvanel.Content;

/// <content>Portraits for paintings, all with the same head and shoulders, and things that heroes carry and meet.</content>
internal static partial class Motifs
{
    /// <summary>
    /// The shoulders are drawn in Own, so In changes the clothes, while skin and mouth keep their
    /// colours. The eye at x = 42 reappears at 58. Hats and masks are fitted to this head, which
    /// spans x 30 to 70 and y 23 to 69.
    /// </summary>
    private static readonly Motif _bust = new Motif(0x4868B8)
        .Fill(Own, "M8 100Q10 74 42 72H50V100Z").Box(0xDCA47C, 43, 60, 7, 15).Oval(0xF4C49C, 50, 46, 20, 23)
        .Disc(Ink, 42, 47, 2.6f).Line(0xA85848, 2, "M44 59Q47 61.5 50 61.5").Mirrored();

    /// <summary>
    /// Same outline as _bust, with other skin colours and a white mouth. Change coordinates in both
    /// together, so that headgear keeps fitting either one.
    /// </summary>
    private static readonly Motif _darkBust = new Motif(0x4868B8)
        .Fill(Own, "M8 100Q10 74 42 72H50V100Z").Box(0x84543A, 43, 60, 7, 15).Oval(0xA06C48, 50, 46, 20, 23)
        .Disc(Ink, 42, 47, 2.6f).Line(White, 2, "M44 59Q47 61.5 50 61.5").Mirrored();

    public static readonly Motif Knight = _bust.In(0x4868B8)
        .Fill(0xB8C4D4, "M50 16Q24 16 26 48L28 70L40 68L35 40H47V54H50Z").Oval(0xB8C4D4, 18, 86, 16, 13)
        .Line(0xF0C848, 3, "M28 37H50M50 82V98M42 89H50").Mirrored()
        .Fill(0xE04040, "M48 18Q44 -2 70 2Q82 8 80 24Q70 8 54 18Z");

    public static readonly Motif Wizard = _bust.In(0x5848A8)
        .Fill(0xF0F0F4, "M30 50Q30 84 50 98V64L42 62L50 54Q38 52 36 58Z").Line(0xF0F0F4, 3, "M37 42H45").Mirrored()
        .Fill(Own, "M30 34Q44 8 52 -4L72 4L60 6L70 34Z").Oval(Own, 50, 34, 36, 6)
        .Line(0xF8D858, 4, "M48 22h0.1M56 13h0.1M60 25h0.1M22 90h0.1M78 88h0.1");

    /// <summary>
    /// The patch comes after Mirrored so that it covers just one eye: the eye at 42 is mirrored to
    /// 58, where the disc sits.
    /// </summary>
    public static readonly Motif Pirate = _bust.In(0xB83038)
        .Fill(0x5A3420, "M30 52Q32 76 50 76V65Q36 66 30 52Z").Fill(Ink, "M12 36Q26 34 30 18Q40 10 50 10V32Z")
        .Line(0xF0C848, 2, "M13 36L50 32M28 78L40 98").Fill(White, "M42 76H50V100Z").Mirrored().Disc(White, 50, 21, 5)
        .Line(Ink, 1.6f, "M32 36L69 52").Disc(Ink, 58, 47, 5.5f).Disc(0xF0C848, 29, 55, 3);

    public static readonly Motif Queen = _darkBust.In(0x9838A0)
        .Fill(0x2E2024, "M50 20Q20 20 24 52Q16 72 34 72Q26 40 50 30Z").Fill(0xF8CC40, "M32 28L27 6L40 16L50 2V26Z")
        .Fill(0xFAF6EE, "M10 92Q14 72 40 73L46 84Q26 82 10 92Z").Mirrored().Disc(0xE03858, 50, 19, 3.5f)
        .Disc(0x58D8E8, 50, 84, 4);

    public static readonly Motif Viking = _bust.In(0x7A5838)
        .Fill(0xD8742C, "M29 48Q26 80 42 82L50 92V65L42 63L50 55Q36 52 34 58Z")
        .Fill(0xF4ECD8, "M32 34Q8 32 14 4Q20 22 36 22Z").Fill(0x98A4B4, "M28 40Q28 16 50 16V40Z")
        .Line(0xD8A83C, 4, "M29 39H50V18").Mirrored();

    /// <summary>
    /// The hood covers the whole face, so a strip of skin and the eye have to be drawn again above
    /// it. The strip's colour must match the head in _bust.
    /// </summary>
    public static readonly Motif Ninja = _bust.In(0x303850)
        .Oval(Own, 50, 45, 23, 26).Line(0xF4C49C, 11, "M39 46H50").Disc(Ink, 42, 46, 2.6f).Line(Ink, 1.6f, "M37 41L46 43")
        .Mirrored().Line(0xD83838, 5, "M29 34H71M72 34L88 28M72 35L86 44M30 78L62 100");

    public static readonly Motif Archer = _bust.In(0x3C8848)
        .Fill(0xC8602C, "M50 22Q24 22 27 66L33 60Q30 40 50 30Z").Mirrored().Line(0xC8602C, 7, "M31 60Q26 76 32 90")
        .Fill(Own, "M22 36Q40 4 62 14L80 36Q50 26 22 36Z").Fill(0xE04040, "M62 26Q70 4 88 2Q84 20 62 26Z")
        .Line(0x7A5230, 5, "M68 77L44 100");

    public static readonly Motif Firefighter = _darkBust.In(0x384058)
        .Line(0xF8E048, 5, "M14 92H50").Fill(0xE03830, "M28 34Q28 12 50 12V34Z").Oval(0xE03830, 50, 35, 31, 5).Mirrored()
        .Fill(0xF8CC40, "M44 16H56V26L50 31L44 26Z");

    public static readonly Motif Pilot = _bust.In(0x8A5838)
        .Fill(0x6B4228, "M50 18Q24 18 27 62H33V38H50Z").Disc(0xD8A83C, 40, 30, 8.5f).Disc(0xA8E0F8, 40, 30, 6).Mirrored()
        .Line(0xFAF6EE, 8, "M36 74Q50 80 64 74Q80 66 96 72");

    public static readonly Motif Doctor = _darkBust.In(0xF0F4F6)
        .Fill(0x2E2024, "M50 18Q24 18 29 46Q34 30 50 30Z").Fill(0x48B0B0, "M40 73H50V94Z").Mirrored()
        .Disc(0x2E2024, 50, 14, 10).Line(0x485868, 2.2f, "M38 74Q30 94 42 94M62 74Q68 82 66 90").Disc(0xB8C4D4, 66, 92, 4);

    public static readonly Motif Masked = _bust.In(0x28A0A0)
        .Fill(0xF8B830, "M6 100L10 72L38 70L20 100Z").Fill(0xF8B830, "M29 42Q40 38 50 43V51Q34 56 29 42Z")
        .Oval(White, 41, 46, 4, 3).Disc(Ink, 42, 46, 2).Mirrored()
        .Fill(0x3A2A28, "M28 40Q24 16 52 18L68 12L66 22Q74 28 71 40Q56 26 28 40Z").Disc(0xF8B830, 50, 89, 9)
        .Disc(Own, 50, 89, 4);

    public static readonly Motif Sword = new Motif(0xC8D4E4)
        .Fill(Own, "M50 0L56 10V68H44V10Z").Box(Shade, 50, 0, 8, 68).Line(0x6B4228, 6, "M50 72V92")
        .Line(0xF0C848, 6, "M34 70H66").Disc(0xF0C848, 50, 95, 5).Disc(0xE03858, 50, 70, 3);

    /// <summary>
    /// Shade follows Mirrored, since before it the dark half would be copied to the left as well.
    /// Its box is wider than the shield, so the outline holds only if Shade tints just what is
    /// already drawn.
    /// </summary>
    public static readonly Motif Shield = new Motif(0x3860C0)
        .Fill(0xF0C848, "M50 2Q32 12 12 10Q6 74 50 100Z").Fill(Own, "M50 9Q34 18 18 17Q15 70 50 92Z")
        .Fill(0xF0C848, "M50 28L44 44H28L41 54L36 72L50 61Z").Mirrored().Box(Shade, 50, 0, 50, 100);

    /// <summary>
    /// The wing comes first so that the body hides its root.
    /// </summary>
    public static readonly Motif Dragon = new Motif(0x48A058)
        .Fill(0x2C7048, "M46 62Q40 24 10 14Q18 28 12 38Q24 40 22 52Q34 50 36 66Z")
        .Fill(Own, "M0 70Q14 92 30 72Q44 56 60 60Q66 46 66 32L60 18L72 26Q84 24 98 36L96 42L80 42"
            + "Q82 70 68 82L72 98H60L56 86H44L42 98H30L32 86Q8 98 0 70Z")
        .Fill(0xF0DC90, "M80 44Q82 70 66 82H50Q74 72 74 44Z").Disc(0xFFE060, 79, 31, 2.5f);

    public static readonly Motif Flame = new Motif(0xFF9028)
        .Fill(Own, "M0 50Q40 26 70 30L62 40L100 44L76 54L92 70Q40 72 0 50Z").Fill(0xFFE870, "M0 50Q34 40 62 50Q34 62 0 50Z");

    /// <summary>
    /// A silhouette in one colour, with red for the cloak and the pennant. The pennant starts at
    /// (74, 2), where the lance ends, so move both together.
    /// </summary>
    public static readonly Motif Rider = new Motif(0x241C34)
        .Line(Own, 4, "M26 70L14 84L18 98M32 72L34 99M62 70L64 99M66 66L82 72L78 84M22 60Q6 58 6 78M60 44L74 2")
        .Oval(Own, 45, 64, 26, 11).Fill(Own, "M58 58L72 36L76 30L78 37L92 50L86 54L77 49L70 68Z").Line(Own, 9, "M46 56V38")
        .Disc(Own, 47, 26, 6).Fill(0xD83838, "M44 34Q26 34 18 48L42 52ZM74 2L94 8L70 15Z");
}
