/*
 * Builds sea animals, plants, boats and shore pieces as static Motif values. Calls run from back
 * to front, so fins, limbs and masts usually come before the body or hull that hides their ends.
 * The octopus and the crab are drawn as a left half and completed by Mirrored, with the mouth
 * added afterwards. Strokes 0.1 long serve as dots, whose size comes from the pen's width and not
 * from the path. No field depends on another, so their order is free.
 */
using static Quorvanel.Content.Motif;

namespace Quorvanel.Content;

/// <content>Fish and ships, which face right, and things that lie on the sea floor.</content>
internal static partial class Motifs
{
    public static readonly Motif Fish = new Motif(0xF88830)
        .Fill(Own, "M26 60L2 38L8 60L2 82ZM40 42Q52 22 68 42Z").Oval(Own, 56, 60, 38, 23)
        .Line(Shine, 7, "M42 40Q36 60 42 80M64 38Q58 60 64 82").Disc(White, 79, 55, 5).Disc(Ink, 80, 55, 2.8f);

    public static readonly Motif Whale = new Motif(0x4870B0)
        .Fill(Own, "M98 72Q98 42 62 44Q36 48 22 64Q14 60 16 48L28 36L12 40L0 32L6 50Q6 96 60 94Q94 94 98 72Z")
        .Fill(0xDCE8F4, "M98 74Q70 84 36 88Q50 95 62 94Q92 94 98 74Z").Fill(Shade, "M50 76Q46 94 36 98Q56 98 62 78Z")
        .Disc(Ink, 78, 68, 2.2f).Line(0xC8ECFF, 3, "M72 40Q72 22 60 24M72 40Q74 20 86 24");

    public static readonly Motif Dolphin = new Motif(0x6898C8)
        .Fill(Own, "M100 58L88 50Q78 30 56 32L40 20L42 34Q16 46 12 76L0 88L14 85L24 96L21 76Q36 56 58 58"
            + "L54 70L68 59Q84 62 100 58Z")
        .Fill(Shine, "M100 58Q56 44 21 76V90L100 70Z").Disc(Ink, 80, 48, 2);

    public static readonly Motif Octopus = new Motif(0xD85890)
        .Line(Own, 9, "M34 54Q24 80 8 68M42 58Q40 96 22 90").Line(Own, 8, "M28 50Q10 54 8 40M48 58Q50 84 43 96")
        .Oval(Own, 50, 33, 27, 29).Disc(White, 39, 40, 7).Disc(Ink, 40, 41, 3.5f).Mirrored().Oval(Shine, 38, 16, 7, 4)
        .Line(Ink, 2, "M45 52Q50 56 55 52");

    /// <summary>
    /// Mirrored would not do for the tentacles, since the thicker ones differ in length: 28 + 26 on
    /// the left reaches y = 96, 28 + 20 on the right reaches 90. The bell comes after them to cover
    /// their upper ends.
    /// </summary>
    public static readonly Motif Jellyfish = new Motif(0xE8A0F0)
        .Line(Own, 2.5f, "M28 42q-8 14 0 26t0 24M72 42q8 14 0 26t0 24")
        .Line(Own, 5, "M43 42q-6 16 0 28t0 26M57 42q6 16 0 28t0 20").Fill(Own, "M16 44Q16 4 50 4Q84 4 84 44Q50 52 16 44Z")
        .Oval(Shine, 38, 20, 12, 7);

    public static readonly Motif Turtle = new Motif(0x4C8848)
        .Fill(0x98C878, "M62 66Q58 92 38 96L48 66ZM22 64L4 80L30 72Z").Oval(0x98C878, 86, 56, 13, 10)
        .Fill(Own, "M12 66Q16 30 48 32Q72 32 78 66Z").Line(Shine, 2, "M26 42L34 52H54L64 42M34 52L28 66M54 52L60 66")
        .Line(0xE0D098, 5, "M13 67H77").Disc(Ink, 90, 53, 2);

    public static readonly Motif Crab = new Motif(0xE85038)
        .Line(Own, 4, "M28 80L8 86L4 98M32 88L20 99M30 72L16 54M42 66V52")
        .Fill(Own, "M18 58Q0 50 8 30L16 44L24 30Q34 50 18 58Z").Oval(Own, 50, 78, 28, 17).Disc(White, 42, 50, 6)
        .Disc(Ink, 42, 50, 3).Mirrored().Line(Ink, 2, "M42 80Q50 86 58 80");

    /// <summary>
    /// The centre is at y = 54 because a five-pointed star reaches less far down than up: an arm of
    /// 52 goes up to 2, while the two lower ones end near 54 + 52 × cos 36°, about 96.
    /// </summary>
    public static readonly Motif Starfish = new Motif(0xF89850)
        .Fill(Own, "M50 2Q56 4 63 42L50 56L37 42Q44 4 50 2Z").Line(Shine, 4, "M50 20h0.1M50 32h0.1M50 43h0.1")
        .Around(5, 50, 54);

    public static readonly Motif Seahorse = new Motif(0xF8B840)
        .Fill(0xF88830, "M38 44L22 42L24 62L40 58ZM40 18L34 6L46 8L50 0L56 10Z")
        .Line(Own, 7, "M46 66Q40 96 58 94Q68 86 57 81").Fill(Own, "M42 28Q68 36 64 56Q58 70 43 74Q32 52 42 28Z")
        .Disc(Own, 50, 20, 13).Line(Own, 7, "M56 22L75 27").Line(Shade, 1.5f, "M50 42H62M50 50H64M48 58H62")
        .Disc(Ink, 53, 18, 2.2f);

    public static readonly Motif Coral = new Motif(0xF07080)
        .Line(Own, 8, "M50 100V56L38 36V16M50 66L70 46V24M50 84L24 66L18 44M70 50L86 42M40 40L54 26V10");

    public static readonly Motif Kelp = new Motif(0x38A070)
        .Line(Own, 6, "M44 100q-12 -16 0 -32t0 -32t0 -32").Line(Own, 5, "M58 100q12 -14 0 -28t2 -30");

    /// <summary>
    /// The ring's arc stops 0.1 beside its start, because SVG drops an arc whose ends coincide. The
    /// inside is not filled and stays open.
    /// </summary>
    public static readonly Motif Bubble = new Motif(0xD8F4FF)
        .Line(Own, 7, "M50 8a42 42 0 1 0 0.1 0").Disc(Own, 36, 36, 9);

    public static readonly Motif Sailboat = new Motif(0xE85048)
        .Line(0x6B4A2F, 2, "M50 86V2").Fill(0xFFFAF0, "M47 8V80H12Q24 40 47 8Z").Fill(Own, "M53 16Q80 46 84 80H53Z")
        .Fill(0x8A5030, "M10 85H92L78 100H22Z");

    public static readonly Motif Galleon = new Motif(0x6B4028)
        .Line(Own, 2, "M32 80V14M58 80V2M80 76L100 62")
        .Fill(0xF8F0DC, "M42 12H74Q80 24 74 34H42Q48 24 42 12ZM40 38H78Q86 54 78 68H40Q48 54 40 38ZM18 24H40"
            + "Q44 44 38 62H16Q24 44 18 24Z")
        .Fill(0xD83838, "M58 0H72L66 4L72 8H58Z").Fill(Own, "M4 66H24V76H74L90 70Q86 94 72 100H18Q6 88 4 66Z")
        .Line(0xE8B848, 2, "M10 82H82").Line(Ink, 4, "M28 89h0.1M42 89h0.1M56 89h0.1M70 89h0.1");

    /// <summary>
    /// The red bands have to follow the tower's taper. Its left edge moves from x = 42 at y = 28 to
    /// 36 at y = 88, or 0.1 a unit, so at y = 63 it is at 38.5, as the band has it.
    /// </summary>
    public static readonly Motif Lighthouse = new Motif(0xD84040)
        .Fill(0x585C6C, "M16 100L28 86H70L86 100Z").Fill(White, "M36 88L42 28H58L64 88Z")
        .Fill(Own, "M37 76L38.5 63H61.5L63 76ZM39.6 51L41 39H59L60.4 51ZM39 14L50 2L61 14Z").Box(0xFFE880, 43, 14, 14, 12)
        .Box(Ink, 38, 25, 24, 4).Box(Shade, 53, 28, 12, 60);

    /// <summary>
    /// The same dots are drawn twice, 13 and 8 wide, leaving a rim of 2.5 round the portholes.
    /// </summary>
    public static readonly Motif Submarine = new Motif(0xF8C830)
        .Line(Own, 3, "M52 40V22H60").Box(Own, 40, 36, 24, 16).Fill(0xE87830, "M16 68L2 52V84Z").Oval(Own, 54, 68, 44, 21)
        .Line(0x385878, 13, "M36 67h0.1M56 67h0.1M76 67h0.1").Line(0xA8E4F8, 8, "M36 67h0.1M56 67h0.1M76 67h0.1");

    /// <summary>
    /// Shade covers the whole area down to y = 60 while just the lid exists, so the lid looks dark
    /// inside; gold, gems and the front are drawn later and stay bright.
    /// </summary>
    public static readonly Motif Chest = new Motif(0x8A5030)
        .Fill(Own, "M16 60L22 26H78L84 60Z").Box(Shade, 0, 0, 100, 60).Fill(0xFFD848, "M16 66Q30 42 50 46Q72 42 84 66Z")
        .Disc(0xE84868, 40, 54, 4).Disc(0x58D0E8, 62, 54, 4).Box(Own, 14, 64, 72, 36)
        .Line(0xD8A83C, 5, "M26 66V98M74 66V98M50 68V76");

    /// <summary>
    /// The base runs from x = -20 to 120, so that the water continues past both sides of the
    /// square.
    /// </summary>
    public static readonly Motif Breaker = new Motif(0x2868A8)
        .Fill(Own, "M-20 100Q14 92 22 50Q34 8 68 18Q88 26 84 44Q68 32 58 48Q52 86 120 92V100Z")
        .Line(Shine, 3, "M10 94Q30 80 34 54Q40 34 54 30M34 96Q42 80 44 60")
        .Fill(White, "M26 40Q38 6 70 15Q94 26 86 50L80 40L76 48L71 37L64 42L62 30L52 34L50 25L40 34L38 28Z");

    public static readonly Motif Iceberg = new Motif(0xE4F4FC)
        .Fill(Own, "M0 100L14 62L30 66L46 20L64 48L76 42L100 100Z").Fill(0xA8CCE8, "M46 20L52 64L42 100H100L76 42L64 48Z");
}
