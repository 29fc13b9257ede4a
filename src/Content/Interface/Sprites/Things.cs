/*
 * Draws the icons of blocks, furniture, clothes, weapons, pets and mounts, and holds them in a
 * table that is filled when the class is initialized. Simple icons are drawn within their row,
 * while pictures that recur or need several steps come from helpers. A helper draws on the sketch
 * it is given and returns the result of the chain, so a row can use it as the whole icon, add
 * strokes after it, or place it smaller through With.
 */
using SkiaSharp;
using static Quorvanel.Content.Sketch;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Icons of things that a player owns, wears, places or rides.</summary>
internal static class Things
{
    /// <summary>
    /// The outline of a cube as seven open strokes, with a gap wherever one ends and the next M
    /// begins: the first stops at 38 9.5 and the second starts at 46 14. The first and last meet at
    /// 32 6. As a constant it has its value before any static initializer runs, so its place beside
    /// the table doesn't matter.
    /// </summary>
    private const string DashedCube =
        "M32 6L38 9.5M46 14L56 20V27M56 35V44L50 47M42 51L32 57L22 51M14 47L8 44V35M8 27V20L18 14M26 9.5L32 6";

    /// <summary>
    /// Some rows give one picture two names: Chair serves IconFurniture and IconWsF, Shirt serves
    /// IconSkins and IconWsA, and Sword serves IconWeapons and IconWsS. Changing such a helper
    /// changes both icons.
    /// </summary>
    public static readonly SpriteArt[] All =
    [
        // Blocks and furniture.
        Icon("IconBlock", s => Cube(s, Green, Brown)),
        Icon("IconMaterials", s => s.With(c => Cube(c, Yellow, Gold), -15, 14, scale: 0.52f).Over()
            .With(c => Cube(c, Aqua, Blue), 15, 14, scale: 0.52f)
            .Over().With(c => Cube(c, Green, Brown), 0, -12, scale: 0.52f)),
        Icon("IconMaterialsBlank", s => s.Line(DashedCube, Steel).Line("M32 24V40M24 32H40", Steel, 6)),
        Icon("IconFurniture", s => Chair(s)),
        Icon("IconWsF", s => Chair(s)),
        Icon("IconPainting", s => Image(s, Aqua).Shape("M14 45V38L24 27L33 37L40 31L50 41V45Z", Green).Disc(41, 23, 4, Yellow)),
        Icon("IconPaintingBlank", s => Image(s, White).Line("M32 24V40M24 32H40", Steel, 5)),
        Icon("IconTexturePack", s => s.Shape("M6 6H30V30H6Z", Green).Shape("M34 6H58V30H34Z", Red.Lighter(0.1f))
            .Shape("M6 34H30V58H6Z", Yellow)
            .Shape("M34 34H58V58H34Z", Blue).Line("M12 13H18M22 22H24M12 41H24M12 51H24M18 41V51", White, 3)
            .Line("M40 13H52M40 23H52M46 13V23M41 46L46 41L51 46L46 51Z", White, 3)),
        Icon("IconInventory", s => s.Shape("M6 28V18Q6 10 14 10H50Q58 10 58 18V28Z", Brown.Lighter(0.15f))
            .Shape("M6 30H58V55H6Z", Brown)
            .Line("M16 12V54M48 12V54", Gold, 4).Shape("M26 24H38V38H26Z", Yellow).Line("M32 29V33", Ink)),
        Icon("IconBackpack", s => s.Line("M24 14V10Q24 6 32 6T40 10V14", Steel, 5)
            .Shape("M12 24Q12 12 24 12H40Q52 12 52 24V57H12Z", Red)
            .Shape("M18 36H46V52H18Z", Red.Lighter(0.25f)).Line("M18 25H46", Yellow, 5)),
        Icon("IconFW", s => s.With(r => r.Line("M32 44V60", Brown, 4).Shape("M24 22H40V46H24Z", Red)
            .Shape("M20 23L32 6L44 23Z", Yellow)
            .Line("M26 30H38M26 38H38", White, 4), angle: 35)
            .Line("M10 12V20M6 16H14M20 5V9M18 7H22M52 44V52M48 48H56", Yellow, 3), 108, 108),

        // Clothes and weapons.
        Icon("IconSkins", s => Shirt(s)),
        Icon("IconWsA", s => Shirt(s)),
        Icon("IconModels", s => Figure(s, Aqua, Blue)),
        Icon("IconWeapons", s => Sword(s)),
        Icon("IconWsS", s => Sword(s)),
        Icon("IconArmors", s => s.Shape("M6 14L20 8L25 17H39L44 8L58 14V30L48 33V56H16V33L6 30Z", Mist)
            .Shape("M32 17V56H16V33L6 30V14L20 8L25 17Z")
            .Line("M24 34H40M24 44H40", Steel)),
        Icon("IconWsH", s => s.Shape("M7 56V30Q7 7 32 7T57 30V56H40V40H24V56Z", Steel).Shape("M32 7Q7 7 7 30V56H24V40H32Z", Mist)
            .Shape("M16 27H48V36H16Z", Ink).Shape("M29 22H35V44H29Z").Line("M32 5V14", Red, 7)),
        Icon("IconWsC", s => Cape(s)),
        Icon("IconAttached", s => s.Shape("M22 4H42V22H22Z").Line("M15 28V40M49 28V40", width: 7).Over()
            .Shape("M20 25H44L54 58Q43 52 32 58Q21 52 10 58Z", Red).Line("M32 34V51", Red.Darker(0.3f), 3)
            .Line("M21 25H43", Yellow, 5)),
        Icon("IconDefense", s => Shield(s), 54, 64),
        Icon("IconHead", s => s.Shape("M10 8H54V56H10Z", Pink.Lerp(Gold, 0.5f).Lighter(0.35f))
            .Shape("M10 8H54V22H46V17H16V28H10Z", Brown)
            .Shape("M18 30H26V37H18ZM38 30H46V37H38Z", Ink).Line("M25 47H39", Brown, 4)),
        Icon("IconDefor", s => s.With(f => Figure(f, Aqua, Blue), scale: 0.8f).Over()
            .Line("M5 32H13M51 32H59M10 26L4 32L10 38M54 26L60 32L54 38", Yellow, 5)),

        // Animals and vehicles.
        Icon("IconPet", s => Paw(s, White)),
        Icon("IconRarePet", s => Paw(s, Yellow).Over().With(star => star.Shape(Currency.Star), 18, -18, scale: 0.4f)),
        Icon("IconDog", s => s.Shape("M15 12H49V40Q49 57 32 57T15 40Z", Brown.Lighter(0.25f))
            .Shape("M5 14Q5 8 17 10V34Q8 38 5 30ZM59 14Q59 8 47 10V34Q56 38 59 30Z", Brown)
            .Shape("M24 34H40V50Q32 57 24 50Z", White).Disc(24, 26, 3.5f, Ink).Disc(40, 26, 3.5f, Ink)
            .Shape("M27 35H37L32 41Z", Ink)),
        Icon("IconOtherPet", s => s.Shape("M17 30V10Q17 5 22 5T27 10V28ZM47 30V10Q47 5 42 5T37 10V28Z")
            .Line("M22 12V24M42 12V24", Pink, 4)
            .Shape("M12 40Q12 25 32 25T52 40Q52 58 32 58T12 40Z").Disc(23, 39, 3.5f, Ink).Disc(41, 39, 3.5f, Ink)
            .Shape("M28 45H36L32 50Z", Pink)),
        Icon("IconMounts", s => s
            .Shape("M26 10L30 4L36 10Q54 16 54 40V58H26Q26 46 32 38L22 42Q14 46 9 40L7 34L24 14Z", Brown.Lighter(0.2f))
            .Shape("M36 10Q54 16 54 40V58H46V40Q46 24 32 14Z", Brown.Darker(0.3f)).Disc(27, 22, 3, Ink)
            .Line("M15 28L21 41M21 28H38", Red, 4)),
    ];

    /// <summary>
    /// The top is a rhombus, and the right side is the left one's colour darkened by 0.3. The last
    /// shape is a band 6 deep in a darker top colour, running down over both sides, so it must
    /// follow them or they would cover it. The cube is 50 wide, so the scale of 0.52 in
    /// IconMaterials makes it 26.
    /// </summary>
    private static Sketch Cube(Sketch sketch, SKColor top, SKColor sides) => sketch
        .Shape("M32 5L57 18L32 31L7 18Z", top).Shape("M7 18L32 31V59L7 46Z", sides)
        .Shape("M57 18L32 31V59L57 46Z", sides.Darker(0.3f))
        .Shape("M7 18L32 31L57 18V24L32 37L7 24Z", top.Darker(0.2f));

    /// <summary>
    /// The seat comes last because it hides the joints: it starts at y 34, over the end of the back
    /// at 36, and reaches 46, over the legs that begin at 44.
    /// </summary>
    private static Sketch Chair(Sketch sketch) => sketch
        .Line("M17 44V58M47 44V58", Brown.Darker(0.2f), 6).Shape("M14 6H50V36H14Z", Brown).Shape("M20 12H44V30H20Z", Red)
        .Shape("M10 34H54V46H10Z", Brown.Lighter(0.2f));

    /// <summary>
    /// The canvas lies 7 inside the gold on each side, which forms the frame. Whatever a caller
    /// adds should stay within x 13 to 51 and y 18 to 46, as the hills of IconPainting do with 14
    /// to 50 and 27 to 45.
    /// </summary>
    private static Sketch Image(Sketch sketch, SKColor canvas) => sketch
        .Shape("M6 11H58V53H6Z", Gold).Shape("M13 18H51V46H13Z", canvas);

    private static Sketch Shirt(Sketch sketch) => sketch
        .Shape("M22 8Q32 17 42 8L60 19L53 33L46 29V57H18V29L11 33L4 19Z", Blue).Shape("M18 38H46V47H18Z", Yellow);

    /// <summary>
    /// The second shape covers one half of the blade to give it an edge. Its corner at 21.5 42.5 is
    /// the midpoint of the blade's lower end, 16 37 to 27 48, so it has to move when those points
    /// do. The guard is drawn afterwards and covers that end.
    /// </summary>
    public static Sketch Sword(Sketch sketch) => sketch
        .Shape("M57 7V18L27 48L16 37L46 7Z", Mist).Shape("M57 7L21.5 42.5L16 37L46 7Z").Line("M9 33L31 55", Gold, 7)
        .Line("M18 46L8 56", Brown, 8);

    /// <summary>
    /// The darker shape repeats the right half of the cape with the same curve, so a change to the
    /// hem must be made in both paths.
    /// </summary>
    private static Sketch Cape(Sketch sketch) => sketch
        .Shape("M18 12H46L58 58Q45 50 32 58Q19 50 6 58Z", Red).Shape("M32 12H46L58 58Q45 50 32 58Z", Red.Darker(0.25f))
        .Line("M18 11H46", Yellow, 6);

    /// <summary>
    /// As with the cape, the right half is drawn again in a darker tone, and its outline has to
    /// match the full one from 32 5 to 32 60.
    /// </summary>
    private static Sketch Shield(Sketch sketch) => sketch
        .Shape("M32 5L56 13V32Q56 50 32 60Q8 50 8 32V13Z", Blue).Shape("M32 5L56 13V32Q56 50 32 60Z", Blue.Darker(0.25f))
        .Line("M32 18V44M21 29H43", width: 6);

    /// <summary>
    /// The parts stand 2 apart, which separates them without outlines: the head ends at y 22 and
    /// the shirt begins at 24, and the arms end or begin 2 beside it.
    /// </summary>
    private static Sketch Figure(Sketch sketch, SKColor shirt, SKColor trousers) => sketch
        .Shape("M22 4H42V22H22Z").Shape("M22 24H42V42H22Z", shirt).Shape("M11 24H20V43H11ZM44 24H53V43H44Z")
        .Shape("M22 44H31V60H22ZM33 44H42V60H33Z", trousers);

    /// <summary>
    /// The pad and toes all take the one colour, and the toes lie in mirrored pairs around x 32: 10
    /// with 54, and 23 with 41.
    /// </summary>
    private static Sketch Paw(Sketch sketch, SKColor color) => sketch
        .Shape("M32 30Q46 30 51 46Q53 57 42 56Q32 53 22 56Q11 57 13 46Q18 30 32 30Z", color)
        .Disc(10, 28, 6.5f, color).Disc(23, 14, 7, color).Disc(41, 14, 7, color).Disc(54, 28, 6.5f, color);
}
