/*
 * Builds animals as shared Motif values that do not change: each call returns a new motif with its
 * shape on top. Paths are parsed only in Draw, so a malformed one throws there and not at
 * start-up. Many animals are written as a left half that Mirrored copies to x = 100 - x; shapes
 * added after it are drawn once, over both halves. A painting can recolour only what is drawn in
 * Own, while literal colours stay.
 */
using static Quorvanel.Content.Motif;

namespace Quorvanel.Content;

/// <content>Animals of the land and the air. Those that are seen from the side look to the right.</content>
internal static partial class Motifs
{
    /// <summary>
    /// The body is centred on the lower edge, so half of it hangs below the foot. The forehead
    /// stripe at x = 50 mirrors onto itself and is shaded twice, darker than its neighbours.
    /// </summary>
    public static readonly Motif Cat = new Motif(0xE8963C)
        .Oval(Own, 50, 100, 30, 32).Fill(Own, "M18 44L16 6L44 24Z").Fill(0xF4B0B0, "M22 32L21 15L35 25Z")
        .Oval(Own, 50, 48, 37, 30).Oval(White, 50, 100, 14, 18).Oval(White, 43, 62, 10, 8).Disc(0xA8D858, 34, 46, 7)
        .Oval(Ink, 34, 46, 2.5f, 6).Line(Ink, 1.2f, "M30 60L6 56M30 64L8 68").Line(Shade, 3, "M43 21V30M50 20V33")
        .Mirrored().Fill(0xE87888, "M45 55H55L50 61Z");

    /// <summary>
    /// The tongue reaches from 65 to 83, but the muzzle drawn after it ends at 71, so only the
    /// lower part shows.
    /// </summary>
    public static readonly Motif Dog = new Motif(0xC89058)
        .Oval(Own, 50, 100, 30, 30).Line(0xD83C3C, 6, "M32 80Q50 88 68 80").Oval(Own, 50, 46, 30, 33)
        .Fill(0x6B4428, "M30 16Q2 16 6 62Q22 68 30 16Z").Fill(0xF8F0E0, "M50 16H46L42 48Q28 74 50 76Z")
        .Disc(Ink, 36, 42, 4.5f).Disc(White, 35, 40, 1.5f).Mirrored().Oval(0xF07888, 50, 74, 6, 9)
        .Oval(0xF8F0E0, 50, 63, 14, 8).Oval(Ink, 50, 57, 7, 5);

    /// <summary>
    /// The half head and the half muzzle both end at x = 50, where their mirrored copies join them
    /// without a gap.
    /// </summary>
    public static readonly Motif Fox = new Motif(0xE8702C)
        .Oval(Own, 50, 102, 28, 30).Fill(Own, "M14 44L12 2L44 26Z").Fill(Ink, "M18 28L17 12L32 24Z")
        .Fill(Own, "M50 22Q14 22 4 58L50 82Z").Fill(White, "M4 58Q30 46 50 76V84Q22 78 4 58Z").Oval(White, 50, 100, 12, 15)
        .Disc(Ink, 33, 49, 4).Mirrored().Oval(Ink, 50, 77, 6, 5);

    /// <summary>
    /// The ears come before the head, which hides their lower inner parts. Own colours only the
    /// head, since the body is Ink.
    /// </summary>
    public static readonly Motif Panda = new Motif(0xF8F8F4)
        .Oval(Ink, 50, 104, 40, 30).Disc(Ink, 21, 22, 14).Oval(Own, 50, 52, 40, 35).Oval(Ink, 32, 50, 10, 13)
        .Disc(White, 34, 48, 3.5f).Line(Ink, 2, "M50 66Q48 76 40 72").Mirrored().Oval(Ink, 50, 64, 7, 5);

    /// <summary>
    /// Around turns only the triangle before it, in steps of 360 / 14 degrees. The tips reach 50
    /// from the centre and the disc covers 40, so 10 stick out as a mane. Without Mirrored, pairs
    /// are written twice, at x and 100 - x, and must move together.
    /// </summary>
    public static readonly Motif Lion = new Motif(0xE8B050)
        .Fill(0xA85828, "M50 0L64 20H36Z").Around(14, 50, 50).Disc(0xA85828, 50, 50, 40).Disc(Own, 28, 28, 8)
        .Disc(Own, 72, 28, 8).Oval(Own, 50, 52, 27, 29).Oval(0xFFF0D0, 50, 67, 15, 11).Disc(Ink, 39, 46, 3.5f)
        .Disc(Ink, 61, 46, 3.5f).Fill(0x5A3020, "M42 57H58L50 66Z").Line(0x5A3020, 2, "M41 71Q48 74 50 66Q52 74 59 71");

    /// <summary>
    /// The wing's corner at 10 80 lies outside the body, but Shade only tints what is already
    /// painted, so the outline clips it. The feather marks repeat the usual colour as a literal and
    /// keep it when Own changes.
    /// </summary>
    public static readonly Motif Owl = new Motif(0x9A6C44)
        .Fill(Own, "M20 30L18 4L40 16H50V96Q10 94 20 30Z").Oval(0xF0DCB0, 50, 72, 19, 22)
        .Fill(Shade, "M20 48Q36 68 28 90L10 80Z").Disc(0xFFF8E0, 35, 35, 14).Disc(0xF8B828, 36, 35, 9).Disc(Ink, 36, 35, 5)
        .Line(0xF8B828, 4, "M40 94v5").Line(0x9A6C44, 2, "M40 66l4 4l4 -4M44 78l6 4").Mirrored()
        .Fill(0xF08828, "M45 44H55L50 56Z");

    /// <summary>
    /// The foot line at 97 is 6 wide, so it ends exactly on the lower edge. The mouth spans both
    /// sides and therefore follows Mirrored.
    /// </summary>
    public static readonly Motif Frog = new Motif(0x5CB848)
        .Oval(Own, 20, 86, 17, 13).Oval(Own, 50, 72, 36, 27).Disc(Own, 31, 44, 14).Disc(White, 31, 43, 9)
        .Disc(Ink, 32, 43, 5).Oval(0xE4F4B0, 50, 88, 19, 11).Line(Own, 6, "M30 97H12").Mirrored()
        .Line(Ink, 2.5f, "M28 64Q50 78 72 64");

    /// <summary>
    /// The feet come first so that the body covers their tops. The two white face ovals touch only
    /// at x = 50, where the beak covers the join.
    /// </summary>
    public static readonly Motif Penguin = new Motif(0x2C3448)
        .Oval(0xF89C28, 38, 97, 11, 4).Fill(Own, "M28 44Q10 62 12 80L28 68Z").Oval(Own, 50, 54, 27, 44)
        .Oval(White, 50, 68, 19, 28).Oval(White, 41, 30, 9, 12).Disc(Ink, 42, 28, 2.8f).Mirrored()
        .Fill(0xF89C28, "M43 35H57L50 44Z");

    /// <summary>
    /// The tail and ears come before the body and head, which hide their inner ends.
    /// </summary>
    public static readonly Motif Rabbit = new Motif(0xE8E0D8)
        .Oval(Own, 54, 22, 6, 21).Oval(Own, 68, 22, 6, 21).Oval(0xF4B0B0, 68, 23, 2.5f, 14).Disc(White, 14, 84, 9)
        .Oval(Own, 42, 76, 28, 24).Oval(Own, 64, 52, 20, 17).Oval(Own, 62, 95, 16, 5).Disc(Ink, 70, 49, 3)
        .Disc(0xE87888, 83, 55, 3);

    /// <summary>
    /// Own colours only the face and breast; the rest of the body has a fixed brown.
    /// </summary>
    public static readonly Motif Bird = new Motif(0xE86040)
        .Line(0x6B4A2F, 2.5f, "M48 86V99M58 86V99").Fill(0x8A6848, "M28 66L0 44L8 72Z").Oval(0x8A6848, 50, 64, 30, 25)
        .Disc(0x8A6848, 66, 38, 18).Fill(Own, "M64 42Q90 36 80 68Q72 88 52 88Q68 68 64 42Z")
        .Fill(Shade, "M24 58Q50 48 56 64Q44 82 24 58Z").Fill(0xF8B828, "M82 33L97 39L82 43Z").Disc(Ink, 72, 34, 3);

    /// <summary>
    /// The Own fields lie inside the Ink wing, which leaves a dark border. Mirrored comes last, so
    /// everything is doubled.
    /// </summary>
    public static readonly Motif Butterfly = new Motif(0xF89028)
        .Fill(Ink, "M50 50Q26 2 4 14Q0 52 34 56Q10 72 24 92Q46 90 50 56Z")
        .Fill(Own, "M46 48Q26 10 10 19Q8 48 46 52ZM46 58Q18 70 27 85Q42 82 46 58Z").Disc(White, 20, 28, 4)
        .Disc(White, 32, 76, 3).Line(Ink, 2, "M49 34Q46 18 40 14").Line(Ink, 6, "M50 36V74").Mirrored();

    /// <summary>
    /// Round caps lengthen a stripe by half its width: the one from 47 to 89 spans 43 to 93, the
    /// full height of the body.
    /// </summary>
    public static readonly Motif Bee = new Motif(0xF8C830)
        .Oval(0xE4F4FF, 40, 34, 12, 20).Oval(0xE4F4FF, 58, 34, 10, 17).Oval(Own, 50, 68, 38, 25)
        .Line(Ink, 8, "M34 48V88M54 47V89").Disc(Ink, 75, 63, 4).Fill(Ink, "M14 62L0 68L14 74Z");

    /// <summary>
    /// A stroke of length 0.1 with round caps makes a dot as wide as the line; the spots are drawn
    /// so. The last piece of that path is the tail.
    /// </summary>
    public static readonly Motif Deer = new Motif(0xB07840)
        .Line(Own, 4.5f, "M24 66L20 99M31 66L33 99M58 66L56 99M64 62L68 99").Oval(Own, 42, 60, 27, 13)
        .Line(Own, 12, "M63 56L70 32").Fill(Own, "M64 26Q72 20 88 33Q82 40 66 37ZM66 28L54 22L60 32Z")
        .Line(0xF0E0C0, 2.2f, "M69 24Q62 12 64 0M66 14L56 8M73 24Q78 12 76 0M77 13L85 6")
        .Line(White, 3, "M30 54h0.1M40 52h0.1M48 55h0.1M36 59h0.1M16 52l-2 -3").Disc(Ink, 75, 29, 1.6f);

    /// <summary>
    /// The legs stop at 93 because their caps add 7.5. The ear is only a Shade, so it must follow
    /// the body and head it darkens.
    /// </summary>
    public static readonly Motif Elephant = new Motif(0x98A0B4)
        .Line(Own, 15, "M22 66V93M58 66V93").Oval(Own, 40, 56, 36, 28).Disc(Own, 72, 44, 19)
        .Line(Own, 10, "M84 48Q94 66 88 84").Oval(Shade, 58, 46, 13, 19).Line(White, 3.5f, "M78 60Q82 70 96 66")
        .Disc(Ink, 78, 40, 2).Line(Own, 2.5f, "M6 52L2 74");

    /// <summary>
    /// The spots are dots at fixed points, so they must move along if the neck or body changes.
    /// </summary>
    public static readonly Motif Giraffe = new Motif(0xF0B850)
        .Line(Own, 4, "M28 64L25 99M35 64L36 99M52 64L51 99M57 60L61 99").Fill(Own, "M24 68Q22 52 46 48L60 10L68 14L60 66Z")
        .Line(Own, 9, "M63 11L76 16").Line(0x8A5028, 2, "M61 7L60 0M65 7V0M24 58L19 74")
        .Line(0xA86028, 4.5f, "M32 60h0.1M41 56h0.1M44 63h0.1M53 58h0.1M54 47h0.1M58 36h0.1M61 26h0.1")
        .Disc(Ink, 68, 11, 1.3f);

    /// <summary>
    /// Five overlapping discs make the wool. The tuft comes after the face so that it covers the
    /// forehead.
    /// </summary>
    public static readonly Motif Sheep = new Motif(0xFAF6EE)
        .Line(Ink, 5, "M30 80V98M60 80V98").Disc(Own, 24, 62, 17).Disc(Own, 42, 52, 17).Disc(Own, 60, 58, 17)
        .Disc(Own, 36, 72, 16).Disc(Own, 56, 73, 15).Oval(0x4A4450, 80, 54, 12, 15).Oval(0x4A4450, 66, 48, 8, 4)
        .Oval(Own, 79, 41, 10, 7).Disc(White, 83, 52, 2.2f);

    /// <summary>
    /// T mirrors the last control point, 74 42, about 60 28 to 46 14, which bends the neck back
    /// into an S.
    /// </summary>
    public static readonly Motif Flamingo = new Motif(0xF888A0)
        .Line(0xE86880, 2, "M46 60V99M50 60L62 74L47 80").Fill(Own, "M16 58Q30 34 62 44Q66 64 44 64Z")
        .Line(Own, 6, "M60 50Q74 42 60 28T66 8").Oval(Own, 68, 9, 7, 6).Fill(Ink, "M73 6Q84 10 78 21L72 13Z")
        .Fill(Shade, "M26 54Q42 42 54 50Q44 62 26 54Z").Disc(Ink, 68, 7, 1.2f);

    /// <summary>
    /// The tail comes first, behind the body. The blue is written twice, for tail and wing.
    /// </summary>
    public static readonly Motif Parrot = new Motif(0xE03838)
        .Fill(0x3868D0, "M40 64L34 100L52 68Z").Oval(Own, 50, 46, 17, 27).Disc(Own, 55, 18, 14)
        .Fill(0xF8C830, "M36 34Q54 34 48 56L34 60Z").Fill(0x3868D0, "M33 50L49 50Q46 70 32 78Z").Disc(White, 60, 16, 6)
        .Disc(Ink, 60, 15, 2).Fill(0xF0E0C0, "M66 12Q80 16 71 30L65 22Z");

    /// <summary>
    /// One closed outline in two joined strings; the second starts with a command letter, so no
    /// space is needed between them.
    /// </summary>
    public static readonly Motif Wolf = new Motif(0x1A1C34)
        .Fill(Own, "M14 100Q0 92 6 82Q14 94 26 90Q24 62 48 46L50 30L42 20L54 20L74 2L78 8L70 18L78 16"
            + "Q68 34 70 52Q72 66 66 76L68 96L74 100Z");
}
