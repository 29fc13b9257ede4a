/*
 * Builds pictures of food as static Motif values. A chain of calls stacks fills, strokes, discs
 * and boxes from back to front, so the order of calls decides what covers what, and moving one can
 * bury a detail. Sizes are fitted to a square of about 100 units with y growing downward. Own
 * takes the motif's main colour, while literal colours stay as written. None of the fields depends
 * on another, so their order in the class is free.
 */
using static Quorvanel.Content.Motif;

namespace Quorvanel.Content;

/// <content>Fruit, meals and sweets for paintings.</content>
internal static partial class Motifs
{
    public static readonly Motif Apple = new Motif(0xD83838)
        .Line(0x6B4A2F, 4, "M50 34Q50 20 56 12").Fill(0x5CA844, "M54 24Q66 6 82 16Q70 30 54 24Z")
        .Fill(Own, "M50 34Q14 16 12 58Q18 106 50 97Q82 106 88 58Q86 16 50 34Z").Oval(Shine, 29, 50, 6, 10);

    public static readonly Motif Pear = new Motif(0xC0CC48)
        .Line(0x6B4A2F, 4, "M50 18L54 4")
        .Fill(Own, "M50 14Q64 14 66 42Q88 64 78 86Q70 100 50 100Q30 100 22 86Q12 64 34 42Q36 14 50 14Z")
        .Oval(Shine, 34, 68, 5, 10);

    public static readonly Motif Lemon = new Motif(0xF8DC3C)
        .Fill(Own, "M4 72Q18 42 50 42Q82 42 96 72Q82 100 50 100Q18 100 4 72Z").Oval(Shine, 36, 56, 13, 4)
        .Fill(0x4FA850, "M70 46Q76 22 98 24Q94 46 70 46Z");

    /// <summary>
    /// The discs share the centre given to Around, so turning them changes nothing, and the wedge
    /// alone becomes eight, 45 degrees apart. A wedge is 26 wide at 35 above the centre, about 41
    /// degrees, which leaves thin pale gaps between the segments.
    /// </summary>
    public static readonly Motif Citrus = new Motif(0xF89A28)
        .Disc(Own, 50, 52, 48).Disc(0xFFF4D8, 50, 52, 42).Fill(Own, "M50 46L37 17Q50 10 63 17Z").Around(8, 50, 52);

    public static readonly Motif Grapes = new Motif(0x7A48A8)
        .Fill(0x5CA844, "M50 24Q56 0 84 8Q76 30 50 24Z").Disc(Own, 26, 38, 13).Disc(Own, 50, 36, 13).Disc(Own, 74, 40, 13)
        .Disc(Own, 36, 60, 13).Disc(Own, 62, 62, 13).Disc(Own, 49, 85, 14)
        .Line(Shine, 6, "M22 34h1M46 31h1M70 36h1M32 56h1M58 58h1M45 80h1");

    public static readonly Motif Cherries = new Motif(0xC81C38)
        .Line(0x4C8838, 3.5f, "M28 64Q36 28 60 8Q60 40 72 68").Fill(0x5CA844, "M60 8Q78 -2 92 16Q72 24 60 8Z")
        .Disc(Own, 27, 77, 21).Disc(Own, 73, 80, 20).Line(Shine, 7, "M19 70h1M66 73h1");

    public static readonly Motif Strawberry = new Motif(0xE83040)
        .Fill(Own, "M50 100Q8 64 14 38Q24 18 50 26Q76 18 86 38Q92 64 50 100Z")
        .Fill(0x4C9C44, "M50 38L34 44L36 32L20 26L42 20L50 4L58 20L80 26L64 32L66 44Z")
        .Line(0xFFE9A0, 4, "M28 52v2M50 54v2M72 52v2M38 68v2M62 68v2M50 84v1");

    /// <summary>
    /// Three lower half discs about (50, 50) with radii 50, 45 and 40 leave a rind and a pale
    /// layer, both 5 wide. The arcs' sweep flag of 0 sends them below the line; 1 would turn the
    /// slice over.
    /// </summary>
    public static readonly Motif Melon = new Motif(0xF04858)
        .Fill(0x3C9048, "M0 50A50 50 0 0 0 100 50Z").Fill(0xE8F4C8, "M5 50A45 45 0 0 0 95 50Z")
        .Fill(Own, "M10 50A40 40 0 0 0 90 50Z").Line(Ink, 3.5f, "M26 60l-1 3M40 72l-1 3M50 60v3M60 72l1 3M74 60l1 3");

    public static readonly Motif Pineapple = new Motif(0xE8A830)
        .Fill(0x3C9048, "M50 44L24 18L42 26L38 4L50 18L60 0L59 26L78 16Z").Oval(Own, 50, 69, 23, 31)
        .Line(Shade, 2, "M30 52L68 90M38 42L74 78M26 68L56 98M70 52L32 90M62 42L26 78M74 68L44 98");

    /// <summary>
    /// The Shade oval reaches 24 to either side and the Own oval on top of it 20, so a dark rim of
    /// up to 4 parts the middle lobe from the outer ones.
    /// </summary>
    public static readonly Motif Pumpkin = new Motif(0xEE8428)
        .Line(0x4C7838, 7, "M50 40L54 24").Oval(Own, 28, 68, 25, 31).Oval(Own, 72, 68, 25, 31).Oval(Shade, 50, 68, 24, 32)
        .Oval(Own, 50, 68, 20, 32);

    public static readonly Motif Carrot = new Motif(0xF07C24)
        .Line(0x4C9C44, 5, "M50 28L36 6M50 28V2M50 28L64 6").Fill(Own, "M36 32Q50 20 64 32Q62 60 50 100Q38 60 36 32Z")
        .Line(Shade, 2, "M38 44h10M52 58h8M44 72h6");

    public static readonly Motif Bread = new Motif(0xD09048)
        .Fill(Own, "M4 92Q0 54 50 54Q100 54 96 92Q94 100 50 100Q6 100 4 92Z")
        .Line(0xF8E0A8, 5, "M26 76l10 -13M45 76l10 -15M64 76l10 -12");

    public static readonly Motif Cheese = new Motif(0xF8CC48)
        .Fill(Own, "M6 66L66 42Q90 48 94 66V100H6Z").Fill(Shine, "M6 66L66 42Q90 48 94 66Z").Disc(Shade, 28, 82, 7)
        .Disc(Shade, 56, 88, 5).Disc(Shade, 76, 77, 7);

    public static readonly Motif Cupcake = new Motif(0xF8A8C8)
        .Fill(0x6CB8D8, "M22 62H78L70 100H30Z").Line(Shade, 2, "M36 66L40 98M50 66V98M64 66L60 98")
        .Oval(Own, 50, 56, 34, 12).Oval(Own, 50, 42, 25, 11).Oval(Own, 50, 30, 15, 9)
        .Line(Shade, 2, "M28 48Q50 56 72 48M38 36Q50 40 62 36").Disc(0xD82C48, 50, 17, 8);

    public static readonly Motif IceCream = new Motif(0xF8A8C8)
        .Fill(0xDCA458, "M32 52H68L50 100Z").Line(Shade, 1.5f, "M36 62L56 82M44 54L60 70M64 62L44 82M56 54L40 70")
        .Oval(Own, 50, 44, 20, 15).Oval(0xA8E4C0, 50, 24, 17, 15).Disc(0xD82C48, 50, 7, 5);

    /// <summary>
    /// An SVG arc that ends where it starts draws nothing, so these rings end 0.1 to the side and
    /// take the long way round. The hole is what the strokes leave open: radius 33 less half the
    /// pen of 30 gives 18.
    /// </summary>
    public static readonly Motif Donut = new Motif(0xF080B0)
        .Line(0xD8984C, 30, "M50 18a33 33 0 1 0 0.1 0").Line(Own, 22, "M50 18a32 31 0 1 0 0.1 0")
        .Line(White, 3, "M30 26l6 -3M78 40l2 6M36 76l6 2").Line(0x58C8E8, 3, "M56 16l6 2M18 50v6M70 72l4 -4")
        .Line(0xF8E048, 3, "M70 26l4 4M24 66l3 4M54 80h6");

    /// <summary>
    /// Stacked from the bottom up, with the top bun last to cover the upper edge of the lettuce. In
    /// the lettuce, t reflects the last control point, so the waves alternate; six of 14 units run
    /// from x = 8 to 92, the width of the bun.
    /// </summary>
    public static readonly Motif Burger = new Motif(0xE0A050)
        .Fill(Own, "M10 84H90Q90 100 74 100H26Q10 100 10 84Z").Line(0x6B3820, 14, "M14 78H86")
        .Fill(0xF8C838, "M8 68H92L74 74L62 84L48 73Z").Line(0xE04030, 7, "M14 65H86")
        .Line(0x5CB848, 6, "M8 59q7 6 14 0t14 0t14 0t14 0t14 0t14 0").Fill(Own, "M8 56Q8 20 50 20Q92 20 92 56Z")
        .Line(0xFFF0C8, 3, "M32 36l4 -1M50 30h4M64 38l4 1M44 44h4");

    public static readonly Motif Fries = new Motif(0xE03C34)
        .Line(0xF8D050, 7, "M34 60L28 18M43 60L41 8M52 60L54 14M60 60L65 6M67 60L74 22")
        .Fill(Own, "M22 44Q50 66 78 44L70 100H30Z").Line(0xFFF0C8, 4, "M31 78H69");

    public static readonly Motif Soda = new Motif(0x48A8E0)
        .Line(0xF06060, 4, "M52 32L56 8L72 2").Fill(Own, "M28 34H72L66 100H34Z").Box(White, 25, 28, 50, 8)
        .Disc(White, 50, 66, 11);

    /// <summary>
    /// Toppings and one cut are drawn once and repeated six times, 60 degrees apart. The cut points
    /// about 30 degrees off vertical, so it falls midway between two of the larger red discs.
    /// </summary>
    public static readonly Motif Pizza = new Motif(0xF8D060)
        .Disc(0xD8944C, 50, 50, 50).Disc(0xD84830, 50, 50, 43).Disc(Own, 50, 50, 40).Disc(0xC83830, 50, 22, 7)
        .Disc(0xC83830, 58, 38, 4).Line(0x4C9C44, 3, "M35 27l4 6").Line(Shade, 1.5f, "M50 50L74 8").Around(6, 50, 50);

    /// <summary>
    /// The icing's lower edge runs back from right to left in waves that must add up to the tier's
    /// width, or Z would close it with a slanted side: eight of 10 make 80 below, four of 13 make
    /// 52 above.
    /// </summary>
    public static readonly Motif Cake = new Motif(0xF8A8C8)
        .Oval(0xE8ECF0, 50, 96, 48, 4).Box(0xA8683C, 10, 66, 80, 29)
        .Fill(Own, "M10 64H90V76q-5 8 -10 0t-10 0t-10 0t-10 0t-10 0t-10 0t-10 0t-10 0Z").Box(0xF8E4B8, 24, 40, 52, 24)
        .Fill(Own, "M24 36H76V46q-6.5 8 -13 0t-13 0t-13 0t-13 0Z").Line(0x58B0E8, 3.5f, "M36 35V22M50 35V20M64 35V22")
        .Line(0xFFB030, 5, "M36 15v-2M50 13v-2M64 15v-2").Line(0xD82C48, 6, "M17 61h0.1M83 61h0.1");

    public static readonly Motif Sushi = new Motif(0xF88860)
        .Fill(0xC89860, "M2 88H98V95H84V100H76V95H24V100H16V95H2Z").Line(White, 16, "M16 80H40")
        .Line(Own, 10, "M12 71Q28 62 44 71").Line(Shine, 2, "M20 64l-3 9M38 64l-3 9").Box(0x24382C, 25, 62, 6, 26)
        .Box(0x24382C, 60, 62, 32, 26).Oval(0x24382C, 76, 62, 16, 8).Oval(White, 76, 62, 13, 6).Oval(Own, 76, 62, 5, 3);

    public static readonly Motif Egg = new Motif(0xFFB828)
        .Line(0x3A3844, 8, "M74 74L98 98").Disc(0x3A3844, 44, 46, 42).Disc(0x54525E, 44, 46, 35)
        .Fill(White, "M20 40Q24 18 46 22Q72 18 70 48Q68 74 44 70Q16 68 20 40Z").Disc(Own, 45, 45, 12).Disc(Shine, 41, 41, 4);

    /// <summary>
    /// Strokes 10 wide lie 11 apart, at y = 87, 76 and 65, so a gap of 1 shows between the layers.
    /// </summary>
    public static readonly Motif Pancakes = new Motif(0xE0A458)
        .Oval(0xE8ECF0, 50, 94, 48, 6).Line(Own, 10, "M18 87H82M16 76H84M19 65H81")
        .Fill(0x8E4820, "M20 59H80Q80 66 68 66V82Q62 88 60 80V67H40V74Q35 79 33 72V66Q20 66 20 59Z")
        .Box(0xFFE890, 42, 51, 16, 8).Line(0x4858B0, 8, "M30 56h0.1M68 56h0.1");

    public static readonly Motif Noodles = new Motif(0xC83C38)
        .Line(0x8A5F3C, 2.5f, "M56 56L92 14M62 58L98 24").Oval(0xF8DC90, 50, 62, 40, 16)
        .Line(Shade, 2, "M20 60q10 -12 20 0M34 54q12 -12 24 0").Oval(White, 66, 56, 11, 8).Disc(0xFFB828, 66, 56, 5)
        .Line(0x4C9C44, 4, "M26 54h4M44 60h4").Fill(Own, "M4 64H96Q90 92 66 96V100H34V96Q10 92 4 64Z")
        .Line(0xF6F1E6, 2, "M16 78h8v-5h8v5h8v-5h8v5h8v-5h8v5h8v-5h8v5");

    public static readonly Motif Lollipop = new Motif(0xF05890)
        .Line(0xF6F1E6, 4, "M50 100V50").Disc(Own, 50, 29, 28)
        .Line(White, 4, "M50 29q6 -2 5 5q-8 9 -15 -3q-2 -16 14 -15q18 6 13 22q-8 16 -26 11");
}
