/*
 * Draws vessels, books, clocks and other things of a room as static Motif values. Handles and
 * stands tend to come first so that the body hides where they join. For many symmetric things the
 * left half is drawn up to x = 50 and Mirrored adds the right; a highlight or clock hands follow
 * it, to stay on one side. The fields do not use each other.
 */
using static Quorvanel.Content.Motif;

namespace Quorvanel.Content;

/// <content>Things that stand on tables, for paintings.</content>
internal static partial class Motifs
{
    /// <summary>
    /// The zigzag's steps add up to 40 across and 0 down, so it ends level at x = 70, as far from
    /// the middle as its start at 30.
    /// </summary>
    public static readonly Motif Vase = new Motif(0x3C6CC0)
        .Fill(Own, "M36 20H50V100H34Q8 66 38 42Q42 32 36 20Z").Mirrored().Line(0xF6F1E6, 3, "M27 66H73M32 86H68")
        .Line(0xF6F1E6, 2.5f, "M30 78l7 -6l7 8l6 -8l6 8l7 -8l7 6").Oval(Shine, 36, 58, 3, 7);

    public static readonly Motif Jug = new Motif(0xD89850)
        .Line(Own, 7, "M64 36Q96 36 70 76").Fill(Own, "M22 14H66Q58 32 68 50Q82 84 62 100H32Q12 80 26 52Q36 32 22 14Z")
        .Box(Shade, 0, 58, 76, 9).Oval(Shine, 32, 74, 3, 9);

    public static readonly Motif Bottle = new Motif(0x2F7850)
        .Fill(Own, "M44 4H56V30Q68 38 68 50V100H32V50Q32 38 44 30Z").Box(0xB83040, 43, 0, 14, 14)
        .Box(0xF2E6C8, 32, 60, 36, 26).Disc(0xB83040, 50, 73, 6).Line(Shine, 3, "M38 54V47L45 38");

    public static readonly Motif Goblet = new Motif(0xA02848)
        .Fill(0xD8E8F0, "M28 20H72Q76 58 53 66V92L68 100H32L47 92V66Q24 58 28 20Z")
        .Fill(Own, "M30 38H70Q68 62 50 63Q32 62 30 38Z").Line(Shine, 3, "M35 26V46");

    public static readonly Motif Teapot = new Motif(0xF0F0F4)
        .Line(Own, 6, "M74 54Q104 52 76 86").Fill(Own, "M26 80Q10 74 4 46H13Q18 62 28 62Z").Oval(Own, 52, 72, 31, 28)
        .Oval(Own, 52, 47, 17, 7).Disc(0x3C6CC0, 52, 38, 5).Line(0x3C6CC0, 3, "M26 60H78").Disc(0x3C6CC0, 52, 77, 7)
        .Disc(0x3C6CC0, 36, 77, 3).Disc(0x3C6CC0, 68, 77, 3);

    /// <summary>
    /// In the steam, t reflects the control point, so the second half of a wisp bends the other
    /// way; it ends at y = 6.
    /// </summary>
    public static readonly Motif Cup = new Motif(0xF0F0F4)
        .Oval(Own, 50, 94, 44, 6).Line(Own, 6, "M74 58Q98 60 70 82").Fill(Own, "M20 50H78Q78 92 50 92Q20 92 20 50Z")
        .Oval(0x6B4020, 49, 51, 26, 5).Line(0xC8503C, 3, "M25 68H73")
        .Line(0xE8E0D8, 3, "M42 38q-7 -9 0 -16t0 -16M58 38q-7 -9 0 -16");

    public static readonly Motif Candle = new Motif(0xF6EAD0)
        .Fill(0xD8A83C, "M28 100Q46 94 46 76L36 70H64L54 76Q54 94 72 100Z").Box(Own, 43, 26, 14, 44)
        .Fill(0xFFB030, "M50 0Q64 20 50 25Q36 20 50 0Z").Oval(0xFFF4C0, 50, 18, 3, 5);

    /// <summary>
    /// The books rest on one another: 52 + 14 = 66 and 66 + 16 = 82. The two page blocks end flush
    /// with their cover on one side, at x = 92 and x = 10, which leaves the spine showing on the
    /// other.
    /// </summary>
    public static readonly Motif Books = new Motif(0xB84040)
        .Box(0x3C6C9C, 6, 82, 86, 18).Box(0xF6EAD0, 22, 86, 70, 10).Box(Own, 14, 66, 74, 16)
        .Line(0xE8C050, 2, "M24 68V80M30 68V80M74 68V80").Box(0x4C8858, 10, 52, 66, 14).Box(0xF6EAD0, 10, 55, 54, 8);

    /// <summary>
    /// The trickle of sand lies on the axis, so it is drawn once, after Mirrored.
    /// </summary>
    public static readonly Motif Hourglass = new Motif(0xE8C060)
        .Fill(0xCFE4EC, "M32 12H50V90H32Q30 64 47 51Q30 38 32 12Z").Fill(Own, "M37 32H50V50ZM50 70V90H33Z")
        .Box(0x7A5230, 22, 4, 28, 8).Box(0x7A5230, 22, 92, 28, 8).Line(0x7A5230, 3, "M26 10V94").Mirrored()
        .Line(Own, 1.5f, "M50 50V72");

    public static readonly Motif Violin = new Motif(0xB8622C)
        .Box(0x3A2A24, 47, 4, 6, 50).Oval(Own, 50, 52, 15, 14).Oval(Own, 50, 81, 20, 19).Box(Own, 39, 54, 22, 20)
        .Disc(Own, 50, 5, 5).Fill(0x3A2A24, "M47 14H53L54 62H46ZM46 82H54L52 98H48Z")
        .Line(0x3A2A24, 1.5f, "M41 68q-3 5 0 11M59 68q3 5 0 11").Line(0xF6EAD0, 2, "M45 74H55");

    public static readonly Motif Globe = new Motif(0x4C9CD8)
        .Line(0xD8A83C, 4, "M72 12A40 40 0 0 1 28 76M50 82V96M34 98H66").Disc(Own, 48, 43, 33)
        .Fill(0x6CB858, "M26 26Q40 10 48 22L40 36L50 48L42 68L34 44ZM58 24L74 26L79 44L68 62L62 42L54 38Z");

    public static readonly Motif Clock = new Motif(0xC8503C)
        .Line(Ink, 5, "M32 86L26 98").Disc(0xD8A83C, 27, 24, 12).Mirrored().Disc(Own, 50, 58, 36).Disc(0xF6F1E6, 50, 58, 28)
        .Line(Ink, 4, "M50 38V58L64 66");

    public static readonly Motif Lamp = new Motif(0xF2C868)
        .Oval(0x4C8858, 50, 80, 18, 20).Box(0xD8A83C, 47, 44, 6, 20).Fill(Own, "M34 6H66L82 48H18Z")
        .Line(Shade, 2, "M44 8L38 46M56 8L62 46");

    public static readonly Motif Bowl = new Motif(0x4C80B8)
        .Fill(Own, "M4 68H96Q90 92 66 96V100H34V96Q10 92 4 68Z").Line(0xF6F1E6, 2.5f, "M14 77H86");

    /// <summary>
    /// Arcs of radius 36 and 30 span their openings of 72 and 60 exactly, making half circles that
    /// peak at y = 0 and 6. The frame is thus 6 wide all round.
    /// </summary>
    public static readonly Motif Window = new Motif(0x9AD4F4)
        .Fill(0xF6EAD0, "M14 100V36A36 36 0 0 1 86 36V100Z").Fill(Own, "M20 94V36A30 30 0 0 1 80 36V94Z")
        .Fill(0x7CB860, "M20 94V78Q44 62 80 80V94Z").Line(0xF6EAD0, 4, "M50 6V94M18 48H82");

    /// <summary>
    /// The ribs come after Mirrored, so both sides are written out, meeting at (50, 92).
    /// </summary>
    public static readonly Motif Shell = new Motif(0xF4C0A8)
        .Fill(Own, "M50 96L6 54Q4 34 22 32Q30 14 50 20V96ZM50 100H32L38 82H50Z").Mirrored()
        .Line(Shade, 2, "M50 92L22 36M50 92V24M50 92L78 36M50 92L10 54M50 92L90 54");
}
