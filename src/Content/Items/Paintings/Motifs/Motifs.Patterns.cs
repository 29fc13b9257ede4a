/*
 * Holds shapes for repeating patterns, built as static Motif values in a square of about 100
 * units. Several are cut so that copies set side by side join up, which means that their points on
 * opposite edges must keep matching. Others grow from a single part that Around turns about the
 * centre or Mirrored completes.
 */
using static Quorvanel.Content.Motif;

namespace Quorvanel.Content;

/// <summary>What paintings show and repeat: a file for each subject, and here the shapes of patterns.</summary>
internal static partial class Motifs
{
    public static readonly Motif Dot = new Motif(0xFFFFFF)
        .Disc(Own, 50, 50, 50);

    public static readonly Motif Diamond = new Motif(0xFFFFFF)
        .Fill(Own, "M50 0L100 50L50 100L0 50Z");

    public static readonly Motif Heart = new Motif(0xE84868)
        .Fill(Own, "M50 92Q-10 48 12 18Q34 0 50 28Q66 0 88 18Q110 48 50 92Z");

    public static readonly Motif Zigzag = new Motif(0xFFFFFF)
        .Fill(Own, "M0 20L50 60L100 20V60L50 100L0 60Z");

    public static readonly Motif Scale = new Motif(0x2868A8)
        .Disc(Own, 50, 50, 50).Line(Shine, 5, "M50 4a46 46 0 1 0 0.1 0M50 19a31 31 0 1 0 0.1 0M50 34a16 16 0 1 0 0.1 0");

    public static readonly Motif Cube = new Motif(0xE88858)
        .Fill(Own, "M50 0L100 25V75L50 100L0 75V25Z").Fill(Shine, "M50 0L100 25L50 50L0 25Z")
        .Fill(Shade, "M50 50L100 25V75L50 100Z");

    /// <summary>
    /// The points reach 10 beyond the square above and below, which lets rows set half a cell apart
    /// interlock.
    /// </summary>
    public static readonly Motif Honeycomb = new Motif(0xF8B830)
        .Fill(Own, "M50 -10L96 18V82L50 110L4 82V18Z").Line(Shine, 5, "M16 60V25L46 7");

    public static readonly Motif Plaid = new Motif(0x203860)
        .Box(Own, 30, 0, 40, 100).Box(Own, 0, 30, 100, 40).Box(Shade, 30, 30, 40, 40)
        .Line(0xF8D858, 3, "M10 0V100M0 10H100");

    /// <summary>
    /// Enters and leaves at y = 88, so the line runs on from one copy to the next.
    /// </summary>
    public static readonly Motif Meander = new Motif(0xF0D8A0)
        .Line(Own, 10, "M0 88H80V14H24V62H54V40M80 88H100");

    public static readonly Motif Snowflake = new Motif(0xFFFFFF)
        .Line(Own, 5, "M50 50V4M38 12L50 24L62 12").Around(6, 50, 50);

    public static readonly Motif Quilt = new Motif(0xE86858)
        .Fill(Own, "M50 50V24L26 0V26ZM50 50V24L74 0V26Z").Fill(Shine, "M50 50V24L74 0V26Z").Around(4, 50, 50);

    public static readonly Motif Mandala = new Motif(0xE85888)
        .Fill(Own, "M50 0Q64 14 50 30Q36 14 50 0Z").Disc(0xF8D058, 58, 8, 2.5f)
        .Fill(0xFFF4E0, "M50 8Q55 15 50 22Q45 15 50 8Z").Fill(0x38B0B8, "M50 22Q60 34 50 46Q40 34 50 22Z")
        .Around(12, 50, 50).Disc(0xF8D058, 50, 50, 10).Disc(Own, 50, 50, 5);

    /// <summary>
    /// Quarter discs about the corner (0, 0) with radii 100, 66 and 33, so the bands are about
    /// equally wide.
    /// </summary>
    public static readonly Motif Arcs = new Motif(0xE8A838)
        .Fill(Own, "M0 0H100A100 100 0 0 1 0 100Z").Fill(Shine, "M0 0H66A66 66 0 0 1 0 66Z")
        .Fill(Shade, "M0 0H33A33 33 0 0 1 0 33Z");

    public static readonly Motif Rosette = new Motif(0x2858A8)
        .Fill(Own, "M50 48Q28 26 50 4Q72 26 50 48ZM0 0H22Q20 20 0 22Z").Disc(0xE8B040, 28, 28, 5).Around(4, 50, 50);

    public static readonly Motif Fan = new Motif(0xD8B058)
        .Line(Own, 3, "M50 100L8 42M50 100L26 22M50 100V12M8 42Q22 12 50 12").Mirrored();

    /// <summary>
    /// Starts and ends at y = 50 with the same slope, since t mirrors the first control point (25,
    /// 14) to (75, 86), so copies join without a kink.
    /// </summary>
    public static readonly Motif Ripple = new Motif(0xFFFFFF)
        .Line(Own, 16, "M0 50Q25 14 50 50T100 50");

    /// <summary>
    /// Largest disc first, or the smaller ones would vanish beneath it.
    /// </summary>
    public static readonly Motif Target = new Motif(0xE85050)
        .Disc(Own, 50, 50, 48).Disc(0xF8E8C8, 50, 50, 36).Disc(0x3868B0, 50, 50, 25).Disc(0xF8C840, 50, 50, 12);
}
