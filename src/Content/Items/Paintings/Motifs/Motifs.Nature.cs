/*
 * Builds landscape pieces as static Motif values, from sky and hills to trees and buildings.
 * Coordinates fit a square of about 100 units, but hills, cliffs and the aurora run past 0 and 100
 * at the sides, so their cut ends lie outside it. Back layers come first: smoke before a cone, a
 * chimney before its roof. Shade and Shine shapes are often larger than the figure under them, so
 * they rely on tinting just what is already drawn. No field reads another, so they can be
 * reordered.
 */
using static Quorvanel.Content.Motif;

namespace Quorvanel.Content;

/// <content>Sky, land and trees for paintings.</content>
internal static partial class Motifs
{
    public static readonly Motif Sun = new Motif(0xFFE27A)
        .Disc(Own, 50, 50, 50);

    /// <summary>
    /// The first arc takes the long way round the disc, and the second bends back inside it to
    /// hollow out the crescent. The two points lie about 71 apart, so the inner radius of 38 cannot
    /// drop below about 35.4 without SVG scaling it up.
    /// </summary>
    public static readonly Motif Moon = new Motif(0xFFF3C8)
        .Fill(Own, "M62 4A47 47 0 1 0 96 66A38 38 0 0 1 62 4Z");

    /// <summary>
    /// The parts end together at y = 100, as in 84 + 16 and 76 + 24, which gives the cloud a flat
    /// base.
    /// </summary>
    public static readonly Motif Cloud = new Motif(0xFFFFFF)
        .Disc(Own, 28, 84, 16).Disc(Own, 52, 76, 24).Disc(Own, 76, 86, 14).Box(Own, 28, 86, 48, 14)
        .Fill(Shade, "M0 93H100V100H0Z");

    /// <summary>
    /// The snow's outer corners lie on the ridge lines, so moving the summit means moving them too.
    /// Shade comes last to darken rock and snow alike on the right.
    /// </summary>
    public static readonly Motif Peak = new Motif(0x7C8CB0)
        .Fill(Own, "M-20 100L18 42L28 50L50 8L72 46L82 40L120 100Z").Fill(White, "M50 8L66 36L58 32L53 42L46 32L36 35Z")
        .Fill(Shade, "M50 8L46 32L56 56L48 76L60 100H120L82 40L72 46Z");

    public static readonly Motif Volcano = new Motif(0x5A4658)
        .Disc(0x9A8A98, 56, 8, 13).Disc(0x9A8A98, 72, 0, 10).Fill(0xFFB03A, "M50 34L34 10L46 20L50 0L55 20L68 12Z")
        .Fill(Own, "M-15 100Q28 70 38 32H62Q72 70 115 100Z")
        .Fill(0xF2602A, "M38 32H62L64 48L58 44L60 72L52 48L46 60L44 44L35 52Z").Fill(Shade, "M56 32L66 100H120V32Z");

    public static readonly Motif Mesa = new Motif(0xC8683C)
        .Fill(Own, "M0 100L14 72L18 34H44L48 60L58 60L60 20H78L84 70L100 100Z")
        .Fill(Shade, "M36 34L40 100H54L48 60V34ZM72 20L76 100H100V20Z").Line(Shine, 2, "M0 48H100M0 70H100");

    public static readonly Motif Pine = new Motif(0x2F7D5A)
        .Box(0x6B4A2F, 46, 84, 8, 16).Fill(Own, "M50 0L68 30H60L76 58H66L84 88H16L34 58H24L40 30H32Z")
        .Fill(Shade, "M50 0H100V88H50Z");

    public static readonly Motif Oak = new Motif(0x5CA844)
        .Fill(0x6B4A2F, "M42 100L46 50H56L60 100Z").Disc(Own, 26, 52, 22).Disc(Own, 74, 50, 23).Disc(Own, 50, 30, 28)
        .Disc(Own, 50, 56, 18).Oval(Shade, 76, 72, 30, 18).Oval(Shine, 40, 20, 12, 8).Oval(Shine, 20, 44, 8, 5);

    public static readonly Motif Birch = new Motif(0xF0B83C)
        .Box(0xF4F0E6, 47, 40, 6, 60).Line(Ink, 1.5f, "M47 70h3M50 80h3M47 90h3").Oval(Own, 50, 32, 20, 32)
        .Oval(Shade, 66, 44, 16, 32);

    public static readonly Motif Palm = new Motif(0x3C9C50)
        .Line(0x8A5F3C, 6, "M44 100Q44 60 54 28")
        .Fill(Own, "M54 28Q30 6 8 34Q32 22 54 28Q20 28 20 60Q32 36 54 30Q84 36 88 60Q90 26 54 28Q76 20 98 32"
            + "Q78 4 54 26Q56 4 34 2Q48 12 54 28Z")
        .Disc(0x6B4A2F, 52, 33, 4);

    public static readonly Motif Acacia = new Motif(0x3A2A34)
        .Line(Own, 4, "M50 100V70L32 46M50 72L68 44M50 76L52 44").Fill(Own, "M0 46Q14 28 50 28Q88 28 100 44Q50 52 0 46Z");

    public static readonly Motif Cactus = new Motif(0x4C9A56)
        .Line(Own, 16, "M50 94V14").Line(Own, 11, "M50 68H28V40M50 56H72V28").Line(Shade, 2, "M54 96V14")
        .Disc(0xF07AA0, 50, 7, 5);

    public static readonly Motif Cottage = new Motif(0xC8503C)
        .Box(0xF6E8CC, 16, 56, 68, 44).Box(0x8A5F3C, 66, 22, 9, 24).Fill(Own, "M6 60L28 30H72L94 60Z")
        .Box(0x6B4A2F, 26, 72, 15, 28).Box(0xFFD45C, 54, 70, 20, 16).Line(0x6B4A2F, 2, "M64 70V86M54 78H74");

    /// <summary>
    /// The four sails are written out as quarter turns about (50, 38), where the two spars cross; a
    /// change to one has to be turned and made in the others.
    /// </summary>
    public static readonly Motif Windmill = new Motif(0xF2E6CE)
        .Fill(Own, "M34 100L41 40H59L66 100Z").Fill(0xC8503C, "M38 42Q50 20 62 42Z").Box(0x6B4A2F, 46, 84, 8, 16)
        .Line(0x6B4A2F, 2, "M22 10L78 66M78 10L22 66")
        .Fill(0xFFFAF0, "M22 10L44 32L37 39L15 17ZM78 10L56 32L49 25L71 3ZM78 66L56 44L63 37L85 59ZM22 66L44 44"
            + "L51 51L29 73Z");

    /// <summary>
    /// The left half is built up to x = 50 and mirrored. The tower's Shade and the flag come
    /// afterwards because they belong on one side.
    /// </summary>
    public static readonly Motif Castle = new Motif(0xB8BCCC)
        .Box(Own, 8, 44, 18, 56).Fill(Own, "M26 66h5v-5h5v5h14V100H26Z").Box(Own, 39, 28, 11, 50)
        .Fill(0x4C62B8, "M4 45L17 18L30 45ZM35 29L50 2V29Z").Box(Ink, 15, 54, 4, 9)
        .Fill(0x5A3A2A, "M43 100V86Q44 79 50 79V100Z").Mirrored().Box(0xFFD45C, 47, 38, 6, 11).Box(Shade, 56, 28, 6, 36)
        .Fill(0xE04848, "M50 4V-8L62 -4L51 0Z");

    public static readonly Motif Waterfall = new Motif(0x6A7484)
        .Fill(Own, "M-10 100V14Q16 2 38 14H62Q86 0 110 12V100Z")
        .Fill(0x5CA844, "M-10 22V12Q16 0 38 12V20Q16 12 -10 22ZM62 20V12Q86 -2 110 10V22Q86 10 62 20Z")
        .Line(Shade, 3, "M8 40h18M76 50h20M2 66h22M70 76h16").Fill(0x9ADCF6, "M38 13H62L66 100H34Z")
        .Line(White, 2, "M44 18V60M52 30V84M58 16V48M42 70V92").Oval(White, 38, 96, 10, 7).Oval(White, 60, 96, 13, 8);

    /// <summary>
    /// The radii fall by 5, the same as the pen's width, so the bands touch without gap or overlap.
    /// </summary>
    public static readonly Motif Rainbow = new Motif(0xE85050)
        .Line(Own, 5, "M0 100A50 50 0 0 1 100 100").Line(0xF8C840, 5, "M5 100A45 45 0 0 1 95 100")
        .Line(0x5CC060, 5, "M10 100A40 40 0 0 1 90 100").Line(0x5080E0, 5, "M15 100A35 35 0 0 1 85 100");

    public static readonly Motif Balloon = new Motif(0xE85050)
        .Line(0x6B4A2F, 1.5f, "M40 74L44 90M60 74L56 90").Fill(Own, "M40 76Q14 50 16 32A34 32 0 0 1 84 32Q86 50 60 76Z")
        .Fill(0xFFF0C8, "M46 76Q24 20 50 0Q76 20 54 76Z").Fill(Own, "M49 76Q42 20 50 0Q58 20 51 76Z")
        .Box(0x9A6A3F, 42, 88, 16, 12);

    public static readonly Motif Gull = new Motif(0xFFFFFF)
        .Line(Own, 9, "M4 76Q30 58 50 90Q70 58 96 76");

    public static readonly Motif Aurora = new Motif(0x58F0B0)
        .Fill(Own, "M-20 80Q10 30 44 56T120 20Q84 96 44 68T-20 80Z").Line(Shine, 3, "M-20 80Q14 42 44 66T120 20");

    /// <summary>
    /// Narrows from 50 units at the bottom to 2 at y = 40, which makes it seem to run into the
    /// distance.
    /// </summary>
    public static readonly Motif Road = new Motif(0xE8D4A0)
        .Fill(Own, "M20 100Q70 70 50 58T58 40H60Q48 48 62 56Q96 74 70 100Z");

    public static readonly Motif Bolt = new Motif(0xFFF08A)
        .Fill(Own, "M56 0L30 52H48L38 100L72 40H52L68 0Z");
}
