/*
 * Supplies SolidWeaponGenerator with the shapes of the prizes, each as a pair of a key and a
 * finished PixelDrawing. The generator hands the pairs to WeaponChecks.Match together with the
 * keys of SolidWeapons, then bakes each weapon from the drawing under its key: the drawing becomes
 * a relief, and the relief becomes boxes, a texture and an icon. A drawing is one chain of calls
 * that starts with a handle or with Blank and adds shapes in order. Points are x,y pairs, with x =
 * 0 on the middle line and y rising from the lower end.
 */
using static Quorvanel.Content.Handles;
using static Quorvanel.Content.PixelPaint;
using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>The drawings of the fairground's prizes: food, plants and carpets, each with a handle.</summary>
internal static class SolidOddities
{
    /// <summary>
    /// Runs each chain again whenever it is read, because the groups are properties without a
    /// cache. The generator reads it once, before it bakes the weapons in parallel. A key must
    /// equal the Pack and SubName of its weapon with a slash between them, such as
    /// Fairground/bread, or the lookup can't find the drawing. The order of the entries doesn't
    /// decide the order of the icons on the sheet, which follows SolidWeapons.All.
    /// </summary>
    public static (string, PixelDrawing)[] All => [.. Food, .. Plants, .. Furnishings];

    /// <summary>
    /// In the strings, spaces separate the points of a run and semicolons separate runs; a run can
    /// be a single point, like the eye of the chicken at 1,7. The chicken is drawn upside down,
    /// with its head near y = 7 and its feet near y = 60. Mirror gets only the half with x from 0
    /// up: the point 11,42 of the mutton makes the meat reach from -11 to 11. Inner parts follow
    /// the parts they lie on, as the flesh of the porkchop follows its larger cream rim, so keep
    /// that order.
    /// </summary>
    private static (string, PixelDrawing)[] Food =>
    [
        ("Fairground/baked_potato",
            Fork(RedWrap, 26).Ball(Brown, 0, 47, 10, 14).Oval(Cream, 0, 48, 4.4f, 10).Inlaid().Box(Glitter, -2, 46, 2, 51, 23)
                .Trim(Green, "-2,42; 2,41; 1,55; -2,54").Trim(Cocoa, "-7,44; 7,50; 6,40; -6,54")),
        ("Fairground/poisonous_potato",
            Haft(Plum, 36, BlackWrap, Lime).Line(Purple, 2, "6,54 10,59 13,58; -9,48 -15,52; 9,40 15,39")
                .Ball(Olive, 0, 45, 11, 13).Trim(Venom, "-6,52; 7,49; 5,36; -8,39", 4.4f)
                .Trim(Black, "-4,46 -2,44; 4,46 2,44; -3,39 0,41 3,39", 1.8f)),
        ("Fairground/potato",
            Fork(Walnut, 26).Rod(Tan, 18, "-1,42 2,51").Trim(Brown, "-4,42; 3,47; -2,53; 5,54; 2,38; -6,48", 1.8f)),
        // A whole chicken, which is held by its neck.
        ("Fairground/chicken", Blank.Rod(Cream, 5, "0,9 0,26").Ball(Cream, 0, 7, 4.4f).Shape(Orange, "4,5 10,7 4,9")
            .Line(Red, 3, "-4,3 -6,7 -4,10").Trim(Black, "1,7", 2)
            .Line(Orange, 2, "6,48 7,58; 7,58 11,60; 7,58 7,62; 7,58 4,61").Paired().Rod(Flesh, 4, "9,29 16,33 14,40").Paired()
            .Rod(Flesh, 7, "5,43 6,50").Paired().Ball(Plain(0xF6BFA0), 0, 35, 10, 12).Trim(Flesh, "-4,33; 3,38; 4,30; -2,41")
            .Box(Red, -3, 20, 3, 22, 7)),
        // The mushroom stew is in a ladle.
        ("Fairground/mushroom_stew", Haft(Iron, 40, Walnut, Steel).Disc(Iron, 0, 47, 13, 11).Disc(Orange, 0, 47, 10.4f, 9)
            .Trim(Green, "-6,42; 5,54; 2,39; -7,51", 2).Box(Cream, -3, 43, -1, 48, 11).Oval(Red, -2, 50, 5, 3, 13)
            .Trim(White, "-4,50; 0,51").Oval(Brown, 5, 44, 3, 2, 11)),
        ("Fairground/porkchop", Blank.Rod(Bone, 5, "0,6 0,30").Ball(Bone, 2, 4, 3).Paired()
            .Shape(Cream, "-3,26 -9,36 -10,50 -3,58 8,57 14,48 12,35 3,26", 5)
            .Shape(Flesh, "-2,29 -7,37 -8,49 -2,56 7,55 11,47 9,36 2,29", 7).Trim(White, "0,30 1,42 -4,49; 1,42 7,47")),
        ("Fairground/cooked_beef", Fork(Black, 24).Shape(Brown, "-8,33 -12,42 -9,54 0,59 10,55 12,44 7,40 5,33", 7)
            .Trim(Cocoa, "-9,40 6,55; -5,35 10,50; -9,48 0,57", 1.8f).Disc(Bone, 0, 46, 2.4f, 9)),
        ("Fairground/mutton",
            Blank.Rod(Bone, 5, "0,6 0,58").Ball(Bone, 2, 59, 3).Paired().Mirror(Red, "3,22 6,30 11,42 10,51 5,54", 21).Domed()
                .Trim(Cream, "-9,49 0,51 9,49; -4,32 -6,43; 3,36 4,44", 1.6f).Mirror(White, "4,3 2,7 2,9", 7)),
        ("Fairground/bread",
            Blank.Rod(Plain(0xD8964A), 10, "0,8 0,57").Trim(Cream, "-3,27 2,31; -3,35 2,39; -3,43 2,47; -3,51 2,55", 2)
                .Box(Striped(0.5f, 0.5f, 0xFFFFFF, 0xDE4438), -5, 8, 5, 19, 11)),
        ("Fairground/pufferfish",
            Haft(Teal, 34, BlueWrap, Cream).Star(Cream, 0, 45, 17, 9, 12).Shape(Azure, "-10,45 -20,51 -18,45 -20,39")
                .Ball(Gold, 0, 45, 12).Stain(Cream, "-14,41 14,41 8,31 -8,31").Trim(White, "5,48", 6).Trim(Black, "6,48", 2.6f)
                .Trim(Brown, "-5,52; -1,54; -7,47; -2,48", 1.8f).Ball(Flesh, 12, 43, 2.4f)),
        ("Fairground/golden_carrot",
            Blank.Rod(Green, 3, "0,4 0,24; 0,23 6,14 8,8; 0,23 -6,14 -8,8").Mirror(Glitter, "3,22 7,26 6,38 0,63", 13).Domed()
                .Trim(Brass, "2,31 7,31; -6,37 -1,37; 0,44 5,44; -3,50 0,50")),
        ("Fairground/melon", Haft(Pine, 36, Rope, Green).Ball(Striped(0.34f, 0, 0x5CBB4C, 0x2C7A48), 0, 46, 13, 14)
            .Stain(Cream, "0,45 15,45 12,58 0,62").Stain(Red, "1,46 11,46 8,54 1,58").Trim(Black, "3,49; 7,49; 4,53")),
        ("Fairground/pumpkin_pie", Haft(Iron, 34, Walnut, Steel).Star(Tan, 0, 46, 15, 13, 14, 7).Disc(Orange, 0, 46, 11, 5)
            .Trim(Copper, "-11,46 11,46; -6,37 6,55; 6,37 -6,55").Ball(White, 0, 46, 4.4f)),
    ];

    /// <summary>
    /// Parts that belong together repeat their coordinates, so they have to be moved together. The
    /// four strokes of the daisy all have their middle at 0,48 (from -11,48 to 11,48, from 0,37 to
    /// 0,59, and both diagonals), which is also the centre of the gold ball. The lime trim of the
    /// fern follows the outer ends of its fronds, so 8,25 14,28 goes with 8,24 14,28. The arms of
    /// the cactus start at x = 0, inside the trunk, and come before it in the chain so that the
    /// trunk covers their roots.
    /// </summary>
    private static (string, PixelDrawing)[] Plants =>
    [
        ("Fairground/dead_bush",
            Blank.Rod(Walnut, 5, "0,4 0,28").Line(Brown, 3, "0,26 -8,38 -9,48; 0,26 2,42 -1,54; 0,28 10,37 13,46")
                .Line(Tan, 2, "-8,38 -16,43 -18,50; -9,48 -6,56; -9,48 -14,56", 1)
                .Line(Tan, 2, "2,42 7,50 7,58; -1,54 0,61; 13,46 19,52; 10,37 18,39; 13,46 12,53", 1)),
        ("Fairground/oxeye_daisy", Shaft(Green, 44).Shape(Green, "1,22 6,30 13,31 9,24; -1,26 -5,33 -11,34 -8,28", 1)
            .Line(White, 6, "-11,48 11,48; 0,37 0,59; -8,40 8,56; 8,40 -8,56").Ball(Gold, 0, 48, 5.4f)),
        ("Fairground/oak_sapling",
            Blank.Rod(Walnut, 5, "0,5 0,40").Line(Walnut, 3, "0,28 -8,38; 0,31 8,39").Ball(Pine, 8, 43, 7).Paired()
                .Ball(Green, 0, 51, 10).Trim(Lime, "-4,55; 3,52; -9,45; 9,45; -1,47", 2).Ball(Tan, 10, 35, 2, 2.6f)),
        ("Fairground/jungle_sapling", Blank.Rod(Striped(0, 0.34f, 0xB08850, 0x86602F), 5, "0,5 0,30 1,46")
            .Shape(Pine, "0,47 9,48 16,43 18,35 11,42").Paired().Shape(Green, "0,48 7,57 15,58 21,52 12,53", 5).Paired()
            .Mirror(Lime, "0,47 3,56 0,63").Ball(Cocoa, 3, 44, 3.4f).Paired()),
        ("Fairground/brown_mushroom",
            Blank.Mirror(Cream, "3,3 3,20 4,44", 7).Domed().Box(Bone, -5, 32, 5, 34, 9).Ball(Brown, 0, 45, 15, 14)
            .Cut("-17,30 -6,30 -6,43 -17,43; 17,30 6,30 6,43 17,43").Box(Cream, -6, 30, 6, 43, 7).Box(Tan, -13, 42, 13, 43, 19)
            .Trim(Cream, "-8,50; 1,55; 7,49; -1,47", 3.4f)),
        ("Fairground/cactus",
            Haft(Walnut, 24, Strapped, Copper).Line(Cream, 1, "-7,30 7,30; -7,52 7,52; 9,47 16,47; -16,42 -9,42", 1)
                .Rod(Green, 6, "0,35 11,36 12,49; 0,31 -11,32 -12,44").Rod(Striped(0.5f, 0, 0x56B84E, 0x3E9A48), 10, "0,26 0,54")
                .Trim(Cream, "-2,33; 2,39; -2,45; 2,50").Mirror(Copper, "4,20 6,26", 11).Star(Pink, 0, 59, 4.4f, 2.4f, 6, 5)),
        ("Fairground/fern", Shaft(Pine, 54)
            .Line(Green, 3, "0,22 8,24 14,28; 0,28 7,30 13,35; 0,34 6,37 11,41; 0,40 5,43 8,47; 0,46 5,51", 1).Paired()
            .Trim(Lime, "8,25 14,28; 7,31 13,35; 6,38 11,41; 5,44 8,47").Paired().Box(Pine, 0, 20, 0, 54)
            .Arc(Lime, 2, 3, 56, 3.4f, -60, 200)),
    ];

    /// <summary>
    /// A Shape closes by itself, but a border drawn as a line must return to its first point, as
    /// the white trim of the light blue carpet does at 4,55. The fringe of the brown carpet starts
    /// at x = 16, the right edge of its cloth, with a strand every 4 units from y = 55 down to 35.
    /// The crimson stripe of the orange carpet runs at x = 8, which is 2 units inside the edge at
    /// 10. The parts of the lime mat share the centre 0,46.
    /// </summary>
    private static (string, PixelDrawing)[] Furnishings =>
    [
        // The carpet is rolled up and tied.
        ("Fairground/brown_carpet",
            Blank.Line(Cream, 1, "16,55 19,55; 16,51 19,51; 16,47 19,47; 16,43 19,43; 16,39 19,39; 16,35 19,35", 1)
                .Shape(Brown, "0,57 16,56 16,33 0,30", 1).Trim(Tan, "6,54 14,54 14,35 6,33").Gem(Red, 10, 44, 3, 1)
                .Rod(Striped(0, 0.2f, 0x9A6135, 0x9A6135, 0xD9A864, 0x7A4A2A), 9, "0,7 0,56").Box(Rope, -4, 22, 4, 24, 11)),
        // The carpet flies from a pole like a flag.
        ("Fairground/light_blue_carpet",
            Haft(Iron, 60, White, Gold).Shape(Azure, "2,58 10,60 19,56 27,58 27,38 19,36 10,40 2,38", 1)
                .Trim(White, "4,55 10,57 19,53 24,55 24,41 19,39 10,43 4,41 4,55").Gem(Frost, 14, 48, 4, 1)
                .Line(Gold, 1, "28,57 30,57; 28,53 30,53; 28,48 30,48; 28,43 30,43; 28,39 30,39", 1).Ball(Gold, 0, 61, 2.4f)),
        // The carpet hangs from a bar.
        ("Fairground/orange_carpet",
            Haft(Walnut, 60, Strapped, Brass).Mirror(Orange, "0,28 10,34 10,56", 5).Trim(Crimson, "8,54 8,35 0,31").Paired()
                .Star(Yellow, 0, 45, 6, 3, 8).Inlaid().Rod(Brass, 3, "-13,57 13,57").Ball(Red, 13, 53, 1.6f, 3).Paired()),
        // The carpet is a round mat, woven on a carpet beater.
        ("Fairground/lime_carpet", Haft(Tan, 34, Rope, Green).Star(Cream, 0, 46, 17, 11, 16, 1).Disc(Lime, 0, 46, 13)
            .Arc(Pine, 1.6f, 0, 46, 10).Inlaid().Star(White, 0, 46, 8, 3, 4).Inlaid().Gem(Venom, 0, 46, 2, 5)),
        ("Fairground/brick",
            Haft(Oak, 58, Strapped, Steel).Box(Flecked(0xB85A40, 0x9E4A36, 3, 2), -13, 42, 13, 55, 13).Hole(7, 49, 2).Paired()
                .Box(Rope, -1, 41, 1, 56, 15).Shape(Grey, "-13,56 -11,58 -6,57 -4,56", 9)),
    ];
}
