/*
 * Describes the swords as outlines from which SolidWeaponGenerator makes models. Each chain starts
 * with Hilt, which takes no length, unlike the Haft of the tools, so guards and blades are placed
 * by hand around y = 20. ReliefModel joins pixels of equal thickness and slot into boxes; a step
 * in depth therefore adds boxes, while a change of colour alone doesn't. The generator then turns
 * the model by 45 degrees and shifts it by 31/64 of a block. A point at 0,31 is 31 * sqrt(2) / 64
 * blocks from the origin, or 31/64 along both axes after the turn, so it ends in the centre.
 */
using static Quorvanel.Content.Handles;
using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>
/// The drawings of the solid swords. Each pack has one of iron, wood, stone and diamond; two have one of gold.
/// </summary>
internal static class SolidSwords
{
    /// <summary>
    /// The packs reuse names such as iron_sword, so only the prefix keeps the keys apart, and Town
    /// Guard and Royal Armory need their space. Blade gets the right half of an outline, from the
    /// guard up to a tip at x = 0: "3,20 3,54 0,61" is 6 units wide until y = 54 and narrows to a
    /// point at 61. A blade with unequal sides needs Shape and its whole outline instead. The iron
    /// sword of the wildlands has teeth only on its left, which go from x = -2 to -5 and back, with
    /// tips at y = 32, 38 and 44.
    /// </summary>
    public static (string, PixelDrawing)[] All => [.. TownGuard, .. RoyalArmory, .. Wildlands];

    /// <summary>The plain swords of the town guard.</summary>
    private static (string, PixelDrawing)[] TownGuard =>
    [
        ("Town Guard/iron_sword",
            Hilt(Strapped, Steel).Blade(Iron, "3,20 3,54 0,61").Trim(Steel, "0,22 0,46").Box(Steel, -8, 18, 8, 20, 5)
                .Ball(Steel, 9, 19, 2.4f).Paired()),
        ("Town Guard/wooden_sword",
            Hilt(Rope, Walnut).Blade(Oak, "3,20 4,50 0,57").Box(Walnut, -7, 18, 7, 21, 5).Trim(Iron, "-4,20; 4,20; 0,20")
                .Trim(Walnut, "1,34 3,36; -3,42 -1,44")),
        ("Town Guard/stone_sword",
            Hilt(Strapped, Stone).Blade(Stone, "5,20 5,34 4,36 5,38 5,50 0,57", 5).Box(Gunmetal, -7, 17, 7, 21, 7)
                .Trim(Gunmetal, "-4,44 -1,41 0,37")),
        ("Town Guard/diamond_sword", Hilt(BlueWrap, Diamond).Blade(Diamond, "3,20 5,47 0,61").Trim(White, "0,26 0,50")
            .Mirror(Iron, "0,17 7,18 10,23 6,21 0,22", 5).Gem(Blue, 0, 19, 2)),
        ("Town Guard/golden_sword",
            Hilt(RedWrap, Gold).Shape(Gold, "-2,20 -1,38 -3,50 -7,59 2,55 6,44 5,32 3,20").Trim(Cream, "3,22 5,33 5,44 1,54")
                .Line(Brass, 3, "-8,23 -5,19 5,19 8,15", 5).Gem(Red, 0, 19, 2)),
    ];

    /// <summary>The swords of the royal armory, with ornate guards and light that runs along the blades.</summary>
    private static (string, PixelDrawing)[] RoyalArmory =>
    [
        ("Royal Armory/iron_sword", Hilt(BlueWrap, Gold).Blade(Iron, "3,20 3,27 7,30 4,32 4,55 0,63").Trim(Frost, "0,24 0,54")
            .Mirror(Gold, "0,16 9,17 13,14 14,20 10,22 4,21 0,25", 5).Gem(Blue, 0, 20, 3)),
        ("Royal Armory/wooden_sword",
            Hilt(Walnut, Green).Blade(Oak, "2,20 6,36 5,50 0,62").Trim(Venom, "0,24 0,54; 0,32 3,37; 0,41 3,46").Paired()
                .Line(Walnut, 3, "0,19 7,18 11,22 10,26", 5).Paired().Ball(Green, 8, 27, 3, 2).Paired().Ball(Pink, 0, 20, 3.4f)),
        ("Royal Armory/stone_sword",
            Hilt(BlackWrap, Red).Blade(Stone, "4,20 7,25 6,40 7,52 0,61", 5).Trim(Fire, "0,22 -2,31 2,39 -1,47 0,55", 2.4f)
            .Trim(Fire, "-2,31 -5,34; 2,39 5,43").Mirror(Gunmetal, "0,16 11,16 11,24 8,24 8,21 0,21", 7).Gem(Fire, 0, 19, 2, 9)),
        ("Royal Armory/diamond_sword",
            Hilt(White, Diamond).Shape(Ice, "3,22 9,28 10,37 4,31").Paired().Blade(Frost, "3,20 4,36 6,50 0,63")
                .Mirror(Iron, "0,14 4,18 14,17 16,25 10,22 4,23 0,28", 5).Gem(Arcane, 0, 21, 3)),
        ("Royal Armory/golden_sword",
            Hilt(RedWrap, Red).Blade(Glitter, "4,24 3,33 5,38 3,43 5,49 0,63").Star(Gold, 0, 23, 12, 6, 8)
                .Ball(Fire, 0, 23, 4.4f).Trim(Red, "0,37; 0,43; 0,49")),
    ];

    /// <summary>The swords of the wildlands, which look as if they were made at a camp fire.</summary>
    private static (string, PixelDrawing)[] Wildlands =>
    [
        ("Wildlands/wooden_sword", Hilt(Rope, Oak).Line(Bone, 2, "-7,30 7,30; -7,37 7,37; -7,44 7,44; -6,51 6,51", 1)
            .Mirror(Walnut, "2,19 4,26 4,53 2,57").Trim(Red, "-2,32 2,36 -2,40 2,44 -2,48")),
        ("Wildlands/stone_sword",
            Hilt(Bone, Bone).Blade(Stone, "3,20 6,28 4,31 7,37 4,41 5,47 0,57", 5).Box(Rope, -3, 17, 3, 24, 7)
                .Line(Red, 2, "4,20 8,16 8,11", 1)),
        ("Wildlands/diamond_sword",
            Hilt(Strapped, Bone).Shape(Teal, "2,22 8,30 8,40 3,34; -2,26 -8,36 -7,46 -2,40").Blade(Frost, "3,20 4,52 0,63", 5)
                .Line(Bone, 3, "0,19 8,19 12,24 12,29; 8,19 12,16", 5).Paired().Box(Rope, -2, 17, 2, 22, 7)),
        ("Wildlands/iron_sword",
            Hilt(Strapped, Iron).Shape(Steel, "-2,20 -2,30 -5,32 -2,35 -5,38 -2,41 -5,44 -2,47 -3,58 8,50 5,20")
                .Trim(White, "5,22 7,49 -1,56", 2).Hole(2, 48, 1.5f).Box(Bone, -5, 18, 7, 20, 5)),
    ];
}
