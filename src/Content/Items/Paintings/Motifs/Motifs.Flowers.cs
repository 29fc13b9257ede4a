/*
 * Builds flower drawings as static Motif values by chained calls, in a square of about 100 units
 * where y grows downward, so stems start at y = 100. Path strings use SVG path syntax, and later
 * shapes lie over earlier ones. Four flowers start from the shared _stem, which must stand above
 * them because static fields are set in textual order within a file. That order is not fixed
 * across the files of a partial class, so _stem should not be used from another one.
 */
using static Quorvanel.Content.Motif;

namespace Quorvanel.Content;

/// <content>Flowers on their stems, and single blossoms.</content>
internal static partial class Motifs
{
    /// <summary>
    /// Stem and leaves have fixed greens, so In can give a flower its petal colour without tinting
    /// them. Several flowers start from this one value, so no call may change it in place.
    /// </summary>
    private static readonly Motif _stem = new Motif(0x3F9048)
        .Line(0x3F9048, 4, "M50 100V34").Fill(0x4FA850, "M50 92Q24 84 24 60Q46 66 50 92ZM50 80Q74 74 76 52Q54 58 50 80Z");

    public static readonly Motif Tulip = _stem.In(0xE84860)
        .Fill(Own, "M33 6L42 16L50 2L58 16L67 6Q74 42 50 44Q26 42 33 6Z").Fill(Shade, "M58 16Q58 36 48 44H80V0Z");

    public static readonly Motif Rose = _stem.In(0xD82C48)
        .Disc(Own, 38, 26, 15).Disc(Own, 62, 26, 15).Disc(Own, 50, 15, 15).Disc(Own, 50, 33, 15)
        .Line(Shade, 2.5f, "M48 22q6 -4 7 3q-4 9 -13 1q-2 -13 12 -13q14 8 4 21M30 26q8 16 26 14");

    public static readonly Motif Poppy = _stem.In(0xF04A30)
        .Disc(Own, 36, 28, 15).Disc(Own, 64, 28, 15).Oval(Own, 50, 15, 16, 13).Oval(Own, 50, 37, 15, 11)
        .Disc(Shade, 50, 27, 11).Disc(Ink, 50, 27, 6);

    public static readonly Motif Lavender = new Motif(0x9A78DC)
        .Line(0x5A9858, 2.5f, "M50 100V10M50 100L32 30M50 100L68 26").Line(Own, 9, "M50 8V42M31 26L37 52M69 22L63 48")
        .Line(Shine, 3, "M48 12h1M51 22h1M48 32h1M31 32h1M36 44h1M67 28h1M63 40h1");

    public static readonly Motif Bluebell = new Motif(0x5878E8)
        .Line(0x3F9048, 3, "M36 100Q26 10 62 8M36 44Q50 30 60 44M36 100Q56 90 66 72")
        .Fill(Own, "M62 8Q76 8 78 30L70 26L63 32L56 26L48 30Q50 8 62 8ZM60 42Q72 42 74 62L66 58L60 64L54 58"
            + "L46 62Q48 42 60 42Z");

    public static readonly Motif Iris = _stem.In(0x7050D0)
        .Fill(Own, "M50 34Q32 16 50 0Q68 16 50 34Q22 14 24 48Q42 48 50 34Q78 14 76 48Q58 48 50 34"
            + "Q36 50 50 58Q64 50 50 34Z")
        .Line(0xF8D048, 3, "M50 36V48M46 33L36 35M54 33L64 35");

    public static readonly Motif Blossom = new Motif(0xF8B8D0)
        .Oval(Own, 50, 24, 19, 23).Oval(Shine, 50, 34, 6, 11).Around(5, 50, 50).Disc(0xF8D048, 50, 50, 10);

    /// <summary>
    /// Twelve petals stand 30 degrees apart. They end 6 short of the centre, where the disc of
    /// radius 15 hides their tips.
    /// </summary>
    public static readonly Motif Daisy = new Motif(0xFFFFFF)
        .Oval(Own, 50, 22, 8, 22).Around(12, 50, 50).Disc(0xF8C030, 50, 50, 15);

    public static readonly Motif Sunflower = new Motif(0xF8C428)
        .Fill(Own, "M50 0Q62 16 50 34Q38 16 50 0Z").Around(16, 50, 50).Disc(0x6B4020, 50, 50, 24).Disc(0x8E5C2C, 50, 50, 13);

    /// <summary>
    /// Around comes before the stem and leaves, so that just the petal is repeated, here about (50,
    /// 26). The petals reach down to y = 52, and the stem, which ends at 50, meets them.
    /// </summary>
    public static readonly Motif TallSunflower = new Motif(0xF8C428)
        .Fill(Own, "M50 0Q58 10 50 20Q42 10 50 0Z").Around(14, 50, 26).Line(0x3F9048, 4, "M50 100V50")
        .Fill(0x4FA850, "M50 90Q24 88 22 68Q46 66 50 90ZM50 78Q74 78 78 58Q54 56 50 78Z").Disc(0x6B4020, 50, 26, 13);

    public static readonly Motif Lily = new Motif(0xF8A8C8)
        .Oval(0x3F9858, 50, 90, 50, 10).Fill(Own, "M50 90Q14 92 8 64Q38 64 50 90Q20 72 26 42Q48 56 50 90Z").Mirrored()
        .Fill(Own, "M50 90Q28 60 50 32Q72 60 50 90Z").Fill(Shine, "M50 90Q40 66 50 48Q60 66 50 90Z")
        .Oval(0xF8D048, 50, 85, 9, 5);

    public static readonly Motif Leaf = new Motif(0x4FA850)
        .Fill(Own, "M50 100Q4 54 50 0Q96 54 50 100Z").Line(Shade, 3, "M50 96V20M50 70L34 54M50 56L66 40");

    public static readonly Motif Bough = new Motif(0x5A3A2E)
        .Line(Own, 4, "M-20 84Q30 76 56 52T116 26M30 70Q32 46 22 30M66 44Q80 62 98 66");

    public static readonly Motif Grass = new Motif(0x3F9048)
        .Fill(Own, "M30 100L18 56L42 92L48 40L58 92L82 52L70 100Z");
}
