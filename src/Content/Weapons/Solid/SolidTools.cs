using static Quorvanel.Content.Handles;
using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>The solid axes, pickaxes, shovels and hoes.</summary>
internal static class SolidTools
{
    public static (int, PixelDrawing)[] All => [.. Wildlands, .. Fairground];

    private static (int, PixelDrawing)[] Wildlands =>
    [
        // A stone pickaxe with lava in its cracks.
        (2010, Haft(Walnut, 56, Strapped, Bone).Mirror(Stone, "0,56 10,54 18,48 23,38 15,44 8,47 0,47", 7).Domed()
            .Trim(Fire, "3,52 9,51 13,48 18,45").Paired().Line(Rope, 2, "-3,46 3,56; 3,46 -3,56", 9)),
        // Axes of wood, stone, iron, gold and diamond.
        (2013, Haft(Walnut, 56, Rope, Oak).Shape(Oak, "-5,44 -5,52 4,52 13,55 14,40 4,44", 5).Shape(Cream, "12,55 15,55 16,40 13,40", 1)
            .Line(Walnut, 2, "0,32 -5,37").Ball(Green, -7, 39, 2, 3)),
        (2018, Haft(Oak, 58, Strapped, Rope).Shape(Stone, "-9,47 -7,53 4,54 13,57 17,49 15,39 4,44", 7).Domed()
            .Line(Rope, 2, "-2,44 2,54; 2,44 -2,54", 9).Line(Red, 3, "-3,43 -7,35", 1).Line(White, 2, "-7,35 -8,31", 1)),
        (2017, Haft(Walnut, 58, Strapped, Iron).Shape(Steel, "2,53 10,55 16,59 18,47 15,33 9,33 10,42 2,46")
            .Line(White, 3, "16,57 18,47 15,34", 1).Trim(Frost, "7,49 11,52 14,48 11,45 12,38").Shape(Gunmetal, "-11,50 -3,54 3,54 3,45 -3,45", 5)),
        (2020, Haft(Cocoa, 56, RedWrap, Gold).Disc(Gold, 8, 47, 11).Hole(3, 57, 4).Hole(3, 37, 4).Arc(Cream, 2, 8, 47, 10, -70, 70)
            .Box(Brass, -2, 36, 2, 58, 5).Shape(Bone, "-3,45 -3,51 -10,52 -13,57 -11,48").Gem(Green, 9, 47, 3, 5)),
        (2019, Haft(Bone, 56, BlueWrap, Diamond).Shape(Frost, "2,50 8,53 10,61 18,52 19,44 16,36 10,31 8,40 2,43").Paired()
            .Line(White, 2, "10,60 18,52 19,44 16,36 10,32", 1).Paired().Mirror(Navy, "2,38 4,46 2,54 0,62", 5).Gem(Arcane, 0, 46, 2)),
    ];

    private static (int, PixelDrawing)[] Fairground =>
    [
        // Golden axe: a phoenix's wing.
        (2023, Haft(Crimson, 54, RedWrap, Gold).Shape(Fire, "4,52 12,62 22,60 18,55 24,51 19,47 23,41 17,39 18,32 10,35 4,43", 1)
            .Shape(Glitter, "2,52 11,58 16,55 17,47 14,39 9,38 2,44").Shape(Gold, "-2,45 -2,53 -8,54 -14,48 -8,49")
            .Mirror(Gold, "2,38 3,52 5,60 2,57 0,62", 5).Gem(Red, 0, 48, 3)),
        // Iron axe: a fireman's.
        (2039, Haft(Yellow, 57, BlackWrap, Black).Shape(Red, "-16,49 -4,54 5,54 14,57 14,41 5,46 -4,46", 5)
            .Shape(Iron, "14,57 17,58 19,49 17,40 14,41", 1).Trim(White, "-3,50 9,50").Trim(Iron, "-16,49 -12,50", 3)),
        // Diamond axe: a crescent moon.
        (2052, Haft(Plum, 56, BlackWrap, Iron).Disc(Diamond, 7, 46, 14).Hole(0, 46, 10).Arc(White, 2, 7, 46, 13, -80, 80)
            .Box(Plum, -1, 30, 1, 58).Box(Iron, 0, 45, 11, 47, 5).Star(Yellow, 0, 46, 7, 3, 5, 7)),
        // Iron shovel: a knight's, with a live core.
        (2024, Haft(Gunmetal, 38, BlueWrap, Gold).Blade(Iron, "3,35 12,37 11,48 7,57 0,63").Mirror(Gold, "2,30 4,34 14,33 13,38 0,39", 5)
            .Mirror(Navy, "6,40 6,49 0,57", 5).Trim(Frost, "0,40 0,54; -4,47 4,47", 2.4f).Gem(Red, 0, 35, 2)),
        // Diamond shovel: cut like a gem.
        (2026, Haft(Navy, 38, White, Iron).Blade(Diamond, "3,37 11,45 8,55 0,62", 5).Trim(White, "0,39 5,46 0,58; 5,46 10,45").Paired()
            .Mirror(Iron, "2,32 6,39 0,41", 7)),
        // Golden shovel: the ace of spades.
        (2030, Haft(Black, 40, RedWrap, Gold).Ball(Gold, 6, 43, 6).Paired().Mirror(Gold, "0,40 11,46 0,62", 9).Domed()
            .Mirror(Brass, "5,32 1,39", 5).Gem(Red, 0, 47, 3, 13)),
        // Iron hoe: a garden's, with tines at its back.
        (2028, Haft(Oak, 52, Green, Iron).Line(Steel, 3, "0,48 0,56 9,56 12,53", 3).Shape(Iron, "11,55 14,55 17,41 14,41", 13)
            .Line(Steel, 2, "0,55 -9,55 -13,46; -6,55 -8,47", 5)),
        // Golden hoe: a sickle's curve.
        (2046, Haft(Walnut, 56, Rope, Gold).Shape(Gold, "-3,52 -2,58 9,58 18,52 22,41 15,48 8,52").Line(Cream, 2, "8,52 15,48 21,42", 1)
            .Ball(Green, 0, 55, 3.4f)),
        // Diamond pickaxe: two crystals in a claw.
        (2041, Haft(Plum, 52, BlackWrap, Gold).Shape(Frost, "3,47 3,55 13,55 25,43 13,47", 5).Paired()
            .Mirror(Gold, "2,40 6,46 5,51 7,57 3,56 0,62", 7).Gem(Arcane, 0, 51, 3, 9)),
        // Iron pickaxe: a miner's, with a lamp.
        (2050, Haft(Oak, 56, Strapped, Steel).Shape(Iron, "-16,48 -16,53 0,56 11,54 22,44 10,49 0,50", 5).Box(Gunmetal, -3, 47, 3, 57, 7)
            .Line(Gunmetal, 1, "-10,49 -10,44", 1).Box(Red, -13, 34, -7, 43, 7).Box(Yellow, -12, 36, -8, 41, 7)),
    ];
}
