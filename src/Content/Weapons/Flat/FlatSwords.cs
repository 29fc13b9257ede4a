using static Quorvanel.Content.Handles;
using static Quorvanel.Content.PixelPaint;
using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>The drawings of flat swords, other than the simple ones among the tools.</summary>
internal static class FlatSwords
{
    public static (string, PixelDrawing)[] All => [.. Elemental, .. Relics, .. Legends];

    private static (string, PixelDrawing)[] Elemental =>
    [
        // A black blade with a circuit, under a crown.
        ("Admin", Hilt(BlackWrap, Gold).Blade(Black, "5,22 5,52 0,59").Trim(Lime, "0,26 0,34 -2,36 -2,46; 0,34 2,36 2,42 0,50")
            .Trim(Lime, "-2,46; 0,52", 2.5f).Mirror(Gold, "8,17 10,27 5,22 3,22 0,28").Trim(Red, "0,20; 6,20; -6,20", 2)),
        // The sword has wings as its guard.
        ("Aether", Hilt(White, Gold).Blade(Ice, "2,20 4,40 0,60").Trim(Yellow, "0,26 0,48")
            .Shape(White, "2,18 8,16 12,19 11,21 16,23 14,26 18,31 10,28 3,23").Paired().Ball(Gold, 0, 20, 3.5f)),
        // The blade has the shape of a wave, with a shell and a pearl.
        ("Aqueous", Hilt(Teal, White).Shape(Azure, "-3,20 -5,28 -2,36 -5,44 -3,53 1,60 2,52 5,46 3,39 6,31 3,20").Domed()
            .Trim(White, "-2,28 1,36 -2,44 0,53").Arc(Teal, 3, 7, 21, 3.5f, 180, 440).Paired().Ball(Pink, 0, 19, 3.5f)),
        ("Blaze",
            Hilt(BlackWrap, Orange).Shape(Red, "-3,20 -8,31 -5,30 -8,42 -4,40 -5,52 -2,49 1,60 5,49 8,51 6,39 9,41 6,29 3,20")
                .Mirror(Orange, "2,20 4,33 3,44 0,53").Stain(Yellow, "-1,20 -2,32 0,44 2,32 1,20")
                .Mirror(Black, "0,16 8,18 8,21 0,21")),
        // A sabre that drips with blood.
        ("Blood", Hilt(RedWrap, Iron).Shape(Iron, "-3,20 -2,38 -4,50 -5,56 4,53 8,43 7,32 4,20")
            .Stain(Red, "-8,60 9,56 9,29 6,33 4,30 3,41 0,36 -2,44 -6,42").Trim(Crimson, "6,44 2,52", 2)
            .Mirror(Gunmetal, "0,17 8,18 11,23 5,21 0,22").Ball(Red, 0, 20, 3)),
        // The blade is a spine on a skull.
        ("Bone",
            Hilt(Bone, Bone).Line(Bone, 2.5f, "0,29 6,32; 0,36 6,39; 0,43 5,46").Paired().Blade(Bone, "2,22 2,49 3,51 0,60")
                .Line(Bone, 3, "-10,19 10,19").Ball(White, 0, 21, 5.5f).Trim(Black, "3,21", 2.8f).Paired()),
        ("Candy", Hilt(Mint, Pink).Mirror(Striped(0.2f, 0.2f, 0xFFF4F8, 0xF4629C), "4,20 4,53 0,59")
            .Shape(Yellow, "4,19 11,15 11,24").Paired().Ball(Azure, 0, 19, 5, 3.6f)),
        // The blade has scales, and stands between two dragon's wings.
        ("Dragon", Hilt(Pine, Gold).Blade(Striped(0.25f, 0.25f, 0x58BE54, 0x3A9A4C), "3,20 4,33 7,38 4,39 6,47 3,47 0,60")
            .Shape(Crimson, "2,19 10,27 17,24 14,21 14,17 10,19 8,15").Paired().Line(Gold, 2, "0,19 10,27 17,24").Paired()
            .Ball(Gold, 0, 20, 4).Trim(Black, "0,18 0,22")),
        ("EyeEnd", Hilt(BlackWrap, Teal).Blade(Plum, "5,24 3,36 5,50 0,60").Trim(Mint, "0,32 0,52")
            .Mirror(Purple, "0,15 7,18 13,23 7,28 0,30").Oval(White, 0, 23, 7, 4).Disc(Teal, 0, 23, 3.2f)
            .Trim(Black, "0,21 0,25")),
        ("Glass",
            Hilt(Iron, Ice).Shape(Ice, "-4,20 -5,54 -2,58 5,48 4,20").Trim(White, "-4,26 4,34; -4,32 4,40; -4,46 1,51", 1.5f)
                .Trim(Azure, "4,22 4,47 -2,56").Gem(Ice, 7, 19, 3).Paired().Box(Iron, -4, 18, 4, 20)),
        // The blade shows stars above the sign for infinity.
        ("Infinity", Hilt(Navy, Gold).Blade(Striped(0, 0.14f, 0x4A4FC8, 0x7A4AD0, 0xB04CC8), "4,22 5,50 0,60")
            .Trim(White, "-2,30; 2,36; -1,41; 2,48; -2,50; 0,56").Arc(Gold, 2.4f, 6, 20, 4.5f).Paired().Gem(Diamond, 0, 20, 2)),
        ("Lapis",
            Hilt(Cream, Blue).Blade(Blue, "6,22 6,30 4,32 4,44 6,46 0,60").Trim(Gold, "0,24 0,30 2,33 -2,39 2,45 0,48 0,52")
                .Mirror(Gold, "4,16 4,18 9,18 9,23 0,22").Gem(Navy, 0, 20, 2)),
        // A slender blade with a ring and a tassel.
        ("Master", Hilt(RedWrap, Gold).Shape(Iron, "-2,21 -1,40 -3,50 -4,57 3,53 5,42 4,21").Trim(White, "3,22 4,42 2,52", 2)
            .Trim(Azure, "0,28; 1,35; 1,41").Oval(Gold, 0, 20, 7.4f, 2.6f).Box(Brass, -2, 22, 4, 25)
            .Line(Red, 1.6f, "-6,20 -10,18 -13,21")),
        ("Molten", Hilt(BlackWrap, Red).Mirror(Black, "4,20 7,30 5,37 7,47 0,60").Trim(Orange, "0,20 -2,30 2,38 -1,46 1,55", 3)
            .Trim(Orange, "-2,30 -7,34; 2,38 6,43; -1,46 -5,50; 0,24 5,28").Trim(Yellow, "0,22 -2,30 2,38 -1,46")
            .Mirror(Cocoa, "0,16 8,16 11,22 0,21").Gem(Orange, 0, 19, 2)),
        // The blade is a dead branch with its last leaf.
        ("Wither", Hilt(Cocoa, Steel).Shape(Steel, "-3,20 -6,30 -3,34 -7,44 -4,46 -3,58 3,51 2,45 7,41 3,37 6,29 3,20")
            .Trim(Black, "0,22 1,32 -2,42 -1,50; 1,32 4,30").Line(Brown, 2.6f, "-12,27 -8,20 0,19 8,19 12,24")
            .Ball(Orange, 13, 29, 2.6f, 4).Gem(Plum, 0, 20, 3)),
    ];

    private static (string, PixelDrawing)[] Relics =>
    [
        ("Blue Relics Sword", Relic(Azure, "6,22 3,32 3,46 6,49 0,60", "0,16 10,16 7,20 10,25 0,22")),
        ("Purple Relics Sword", Relic(Purple, "3,22 6,29 3,34 6,41 3,46 4,51 0,60", "0,18 6,18 11,14 12,21 5,23 0,22")),
        ("Green Relics Sword", Relic(Green, "2,22 6,34 7,42 4,52 0,60", "0,17 5,17 10,21 13,29 6,24 0,22")),
        ("Orenge Relics Sword", Relic(Orange, "4,22 4,44 9,47 5,53 0,57", "0,16 4,18 12,18 12,22 0,22")),
        ("Red Relics Sword", Relic(Red, "5,22 5,50 3,57 2,48 0,45", "0,15 5,19 13,20 8,23 7,28 4,23 0,22")),
        ("Yellow Relics Sword", Relic(Yellow, "2,22 2,28 8,33 3,38 3,52 0,60", "0,13 3,17 8,15 7,19 12,21 6,23 0,24")),
    ];

    private static (string, PixelDrawing)[] Legends =>
    [
        ("Purple Sword", Hilt(BlackWrap, Purple).Blade(Purple, "4,20 3,52 0,58").Mirror(Plum, "0,18 8,15 8,19 0,23")),
        ("Machete",
            Blank.Box(Cocoa, -2, 5, 2, 19).Trim(Brass, "0,8; 0,12; 0,16").Shape(Steel, "-2,20 -2,50 -4,56 4,54 8,46 6,34 3,20")
                .Trim(White, "3,22 6,34 7,46 3,53", 2).Hole(1, 49, 1.2f).Box(Brass, -3, 19, 5, 20)),
        // The guard of the sword has horns and evil eyes.
        ("Evil Sword", Hilt(RedWrap, Black).Blade(Black, "4,22 8,30 4,31 8,40 4,40 7,50 3,49 0,60").Trim(Red, "0,26 0,52", 2)
            .Shape(Crimson, "3,17 10,18 14,24 13,32 10,24 3,23").Paired().Ball(Crimson, 0, 20, 5)
            .Trim(Yellow, "1,19 4,22").Paired()),
        // The sword is a rabbit whose ears are two blades.
        ("Black Rabbit Sword",
            Hilt(Purple, White).Shape(Gunmetal, "1,26 3,46 6,54 10,45 9,35 5,26").Paired().Trim(Pink, "4,32 6,46", 2).Paired()
            .Ball(Black, 0, 23, 8.4f, 7).Trim(White, "4,24", 4).Paired().Trim(Red, "4,24", 1.6f).Paired().Trim(Pink, "0,20", 2)),
        ("Sword Rotten",
            Hilt(Strapped, Copper).Blade(Flecked(0xA8704A, 0x7A8450, 3, 3), "4,20 4,52 0,59").Hole(5, 32, 2.6f).Hole(-5, 43, 3)
                .Hole(4, 51, 2).Shape(Olive, "-8,15 -7,20 8,22 7,18").Trim(Lime, "-3,22 -2,29; 2,40 2,44", 2)),
        // A spear with wings.
        ("Radgrid",
            Haft(White, 36, BlueWrap, Gold).Blade(Iron, "1,34 5,42 0,60").Shape(Gold, "1,30 9,32 14,42 7,37 1,36").Paired()
                .Gem(Azure, 0, 35, 3).Trim(Blue, "0,42 0,50")),
        // The blade consists of red crystals.
        ("RedStone Sword", Hilt(BlackWrap, Red).Shape(Crimson, "2,22 8,29 9,37 3,32").Paired().Blade(Red, "3,20 5,48 0,60")
            .Trim(Yellow, "0,28; 0,36; 0,44", 2).Box(Stone, -8, 17, 8, 22).Trim(Red, "-5,19; 0,20; 5,19", 2)),
        // A broad blade in chains.
        ("Restrainter", Hilt(BlackWrap, Steel).Blade(Steel, "6,20 6,52 0,56")
            .Line(Striped(0.34f, 0, 0xF5BE34, 0x9A6A20), 2.6f, "-7,27 7,33; -7,37 7,43; -7,46 6,51").Box(Gunmetal, -9, 18, 9, 20)
            .Box(Gold, -3, 17, 3, 24).Trim(Black, "0,19 0,22")),
        // A blade like a needle, in a silken ribbon.
        ("Gleipnir", Hilt(White, Pink).Line(Pink, 2, "0,5 8,12 6,17").Blade(Iron, "3,20 3,52 0,60")
            .Trim(Crimson, "-4,25 4,29; -4,35 4,39; -4,45 4,49", 2.6f).Shape(Pink, "1,20 9,26 12,21 9,16").Paired()
            .Ball(Gold, 0, 20, 3)),
        // A blade in the shape of a thunderbolt.
        ("Hrist", Hilt(BlueWrap, Yellow).Shape(Yellow, "-3,20 -1,31 -7,32 -1,44 -5,45 2,59 1,48 6,47 2,36 8,35 3,20")
            .Trim(White, "0,24 2,33 -2,34 2,45").Mirror(Navy, "0,15 12,21 5,21 0,24").Gem(Azure, 0, 19, 2)),
        // An executioner's sword with a blunt end.
        ("Terminus Sword", Hilt(BlackWrap, Iron).Blade(Iron, "4,20 6,53 0,54").Trim(Black, "0,22 0,48; -3,44 3,44", 2.4f)
            .Box(Black, -11, 18, 11, 20).Gem(Iron, 11, 19, 3).Paired().Gem(Red, 0, 19, 2)),
        // The blade is a carrot between the ears of a rabbit.
        ("White Rabbit Sword",
            Hilt(Pink, White).Blade(Orange, "4,26 4,38 0,60").Trim(Copper, "-3,36 0,36; 0,42 3,42; -2,48 0,48")
                .Rod(White, 5, "5,25 11,35").Paired().Trim(Pink, "7,28 11,35").Paired().Ball(White, 0, 22, 7.5f, 6)
                .Trim(Black, "3,23", 1.6f).Paired().Trim(Pink, "0,20", 2)),
        ("Toy Sword", Hilt(Green, Red).Rod(Azure, 9, "0,24 0,52").Star(Yellow, 0, 44, 4.5f, 2, 5).Trim(White, "0,30; 0,35", 2)
            .Rod(Yellow, 5, "-8,20 8,20").Ball(Red, 9, 20, 3.2f).Paired()),
        // The blade is a stone with a glowing rune.
        ("Sviti", Hilt(Rope, Stone).Shape(Stone, "-4,20 -8,28 -7,49 -1,58 6,52 8,30 4,20")
            .Trim(Mint, "0,26 0,50; 0,48 4,43 0,38 4,32; 0,42 -4,46", 1.6f).Box(Gunmetal, -7, 18, 7, 21)
            .Trim(Green, "-7,24 -6,31", 3)),
    ];

    /// <summary>An old sword of bronze with a stone and runes. Blade and guard are given by their right halves.</summary>
    private static PixelDrawing Relic(PixelPaint glow, string blade, string guard) =>
        Hilt(Strapped, glow).Blade(glow, blade).Trim(White, "0,28 0,30; 0,34 0,36; 0,40 0,42").Mirror(Brass, guard)
            .Gem(glow, 0, 20, 3);
}
