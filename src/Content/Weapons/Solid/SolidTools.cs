/*
 * Holds the drawings of the tools, which SolidWeaponGenerator finds by key and rasterises before
 * ReliefModel turns them into boxes. Each chain starts with Haft, whose number has to suit the
 * head that follows: shovels pass 38 to 40, because their blades begin there, and the other tools
 * pass 52 to 58. Calls without arguments, such as Paired and Domed, depend on what the chain has
 * drawn before them, so moving one changes its target. The finished drawing also decides through
 * Moves whether its texture gets one frame or eight.
 */
using static Quorvanel.Content.Handles;
using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>The drawings of the solid axes, pickaxes, shovels and hoes.</summary>
internal static class SolidTools
{
    /// <summary>
    /// Both groups have a golden, an iron and a diamond axe, which only the pack in the key tells
    /// apart. The Fairground keys also go into the same lookup as those of SolidOddities, so a new
    /// name must be free in both classes.
    /// </summary>
    public static (string, PixelDrawing)[] All => [.. Wildlands, .. Fairground];

    private static (string, PixelDrawing)[] Wildlands =>
    [
        // The pickaxe has lava in its cracks.
        ("Wildlands/stone_pickaxe",
            Haft(Walnut, 56, Strapped, Bone).Mirror(Stone, "0,56 10,54 18,48 23,38 15,44 8,47 0,47", 7).Domed()
                .Trim(Fire, "3,52 9,51 13,48 18,45").Paired().Line(Rope, 2, "-3,46 3,56; 3,46 -3,56", 9)),
        ("Wildlands/wooden_axe", Haft(Walnut, 56, Rope, Oak).Shape(Oak, "-5,44 -5,52 4,52 13,55 14,40 4,44", 5)
            .Shape(Cream, "12,55 15,55 16,40 13,40", 1).Line(Walnut, 2, "0,32 -5,37").Ball(Green, -7, 39, 2, 3)),
        ("Wildlands/stone_axe", Haft(Oak, 58, Strapped, Rope).Shape(Stone, "-9,47 -7,53 4,54 13,57 17,49 15,39 4,44", 7).Domed()
            .Line(Rope, 2, "-2,44 2,54; 2,44 -2,54", 9).Line(Red, 3, "-3,43 -7,35", 1).Line(White, 2, "-7,35 -8,31", 1)),
        ("Wildlands/iron_axe", Haft(Walnut, 58, Strapped, Iron).Shape(Iron, "2,54 10,56 17,61 21,48 18,31 9,31 10,42 2,45")
            .Line(White, 2, "17,60 21,48 18,32", 1).Trim(Blue, "7,50 12,54 16,48 12,45 14,36", 2).Gem(Frost, 12, 49, 2, 5)
            .Shape(Steel, "-13,49 -3,55 3,55 3,44 -3,44", 5)),
        ("Wildlands/golden_axe", Haft(Cocoa, 58, RedWrap, Gold).Shape(Gold, "2,51 8,53 10,60 18,55 22,47 18,39 10,34 8,41 2,43")
            .Line(Cream, 2, "11,60 18,55 22,47 18,39 11,34", 1).Trim(Copper, "11,54 16,53; 13,47 19,47; 11,40 16,41")
            .Line(Bone, 4, "-2,47 -8,47 -12,51").Line(Bone, 2, "-12,51 -12,57").Box(Brass, -2, 41, 2, 53, 5)
            .Gem(Green, 8, 47, 3, 5)),
        ("Wildlands/diamond_axe",
            Haft(Bone, 56, BlueWrap, Diamond).Shape(Frost, "2,50 8,53 10,61 18,52 19,44 16,36 10,31 8,40 2,43").Paired()
                .Line(White, 2, "10,60 18,52 19,44 16,36 10,32", 1).Paired().Mirror(Navy, "2,38 4,46 2,54 0,62", 5)
                .Gem(Arcane, 0, 46, 2)),
    ];

    /// <summary>
    /// Separate parts have to meet. The red head of the iron axe ends at 14,57 and 14,41, where its
    /// iron edge begins. In the diamond axe, the disc around 7,46 reaches x = 21 and the hole
    /// around 0,46 reaches x = 10, which leaves 11 units of moon at that height. The hole also cuts
    /// the haft, so the plum box must come after it, and the iron bar from x = 0 to 11 joins the
    /// moon to the haft. The lamp's chain ends at y = 43, just below the lamp's top at 44.
    /// </summary>
    private static (string, PixelDrawing)[] Fairground =>
    [
        // An axe in the shape of a phoenix's wing.
        ("Fairground/golden_axe", Haft(Crimson, 54, RedWrap, Gold)
            .Shape(Fire, "3,51 11,62 21,63 19,58 27,56 22,51 28,46 21,43 24,35 17,36 15,28 8,36 3,43")
            .Shape(Gold, "2,50 10,56 15,55 17,47 13,39 8,40 2,44", 5).Trim(Crimson, "5,48 13,53; 5,47 15,47; 5,46 12,41")
            .Shape(Gold, "-2,44 -2,52 -8,55 -13,54 -17,49 -10,49").Trim(Crimson, "-11,52").Box(Brass, -2, 38, 2, 56, 7)
            .Gem(Fire, 0, 59, 3, 5)),
        // A fireman's axe.
        ("Fairground/iron_axe", Haft(Yellow, 57, BlackWrap, Black).Shape(Red, "-16,49 -4,54 5,54 14,57 14,41 5,46 -4,46", 5)
            .Shape(Iron, "14,57 17,58 19,49 17,40 14,41", 1).Trim(White, "-3,50 9,50").Trim(Iron, "-16,49 -12,50", 3)),
        // An axe in the shape of a crescent moon.
        ("Fairground/diamond_axe",
            Haft(Plum, 56, BlackWrap, Iron).Disc(Diamond, 7, 46, 14).Hole(0, 46, 10).Arc(White, 2, 7, 46, 13, -80, 80)
                .Box(Plum, -1, 30, 1, 58).Box(Iron, 0, 45, 11, 47, 5).Star(Yellow, 0, 46, 7, 3, 5, 7)),
        // A knight's shovel with a glowing core.
        ("Fairground/iron_shovel", Haft(Gunmetal, 38, BlueWrap, Gold).Blade(Iron, "3,35 12,37 11,48 7,57 0,63")
            .Mirror(Gold, "2,30 4,34 14,33 13,38 0,39", 5).Mirror(Navy, "6,40 6,49 0,57", 5)
            .Trim(Frost, "0,40 0,54; -4,47 4,47", 2.4f).Gem(Red, 0, 35, 2)),
        // A shovel that is cut like a gem.
        ("Fairground/diamond_shovel", Haft(Navy, 38, White, Iron).Blade(Diamond, "3,37 11,45 8,55 0,62", 5)
            .Trim(White, "0,39 5,46 0,58; 5,46 10,45").Paired().Mirror(Iron, "2,32 6,39 0,41", 7)),
        // A shovel in the shape of the ace of spades.
        ("Fairground/golden_shovel",
            Haft(Black, 40, RedWrap, Gold).Ball(Gold, 6, 43, 6).Paired().Mirror(Gold, "0,40 11,46 0,62", 9).Domed()
                .Mirror(Brass, "5,32 1,39", 5).Gem(Red, 0, 47, 3, 13)),
        // A garden hoe with tines at its back.
        ("Fairground/iron_hoe",
            Haft(Oak, 52, Green, Iron).Shape(Iron, "6,57 12,57 21,44 19,38 9,38").Line(White, 2, "21,44 19,38 10,38", 1)
                .Line(Steel, 3, "0,46 0,55 9,55 11,50", 5).Line(Iron, 2, "0,55 -13,55 -16,45; -8,55 -10,45")
                .Box(Green, -2, 44, 2, 47, 5)),
        // The hoe has the curve of a sickle.
        ("Fairground/golden_hoe", Haft(Walnut, 56, Rope, Gold).Shape(Gold, "-5,51 -3,59 9,60 19,54 24,44 23,34 17,43 9,49")
            .Line(Cream, 2, "9,49 17,43 23,34", 1).Trim(Copper, "5,55 11,55 17,50 20,44").Ball(Green, 0, 55, 3.4f)
            .Line(Red, 2, "-2,47 -7,43 -6,37", 1)),
        // A pickaxe of two crystals in a claw.
        ("Fairground/diamond_pickaxe", Haft(Plum, 52, BlackWrap, Gold).Shape(Frost, "3,47 3,55 13,55 25,43 13,47", 5).Paired()
            .Mirror(Gold, "2,40 6,46 5,51 7,57 3,56 0,62", 7).Gem(Arcane, 0, 51, 3, 9)),
        // A miner's pickaxe with a lamp.
        ("Fairground/iron_pickaxe", Haft(Oak, 58, Strapped, Steel).Mirror(Iron, "0,57 10,56 18,51 24,42 16,47 8,50 0,50", 5)
            .Box(Gunmetal, -3, 48, 3, 58, 7).Line(Brass, 1, "-11,49 -11,43", 1).Shape(Red, "-14,32 -14,41 -11,44 -8,41 -8,32", 7)
            .Box(Yellow, -13, 34, -9, 39, 7)),
    ];
}
