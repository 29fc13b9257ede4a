/*
 * Builds the named drawings of clubs, wands, toys and sweets that are held like a weapon. All
 * joins the three lists; most entries begin with a handle from Shaft or Haft, or with an outline
 * that starts near y 5, and then stack the head on top of it up the y axis. Later steps cover
 * earlier ones, so handles come before heads and small details come last. Rainbow and Cone serve
 * the ice creams only.
 */
using static Quorvanel.Content.Handles;
using static Quorvanel.Content.PixelPaint;
using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>The drawings of flat weapons that are neither tools nor swords: clubs, wands, toys and sweets.</summary>
internal static class FlatOddities
{
    /// <summary>
    /// The lists are properties, so each read draws everything anew and gives the caller an array
    /// of its own.
    /// </summary>
    public static (string, PixelDrawing)[] All => [.. Clubs, .. Toys, .. Sweets];

    /// <summary>
    /// The step is 0.06 across and 0.25 upwards, so the six colours change mainly with height and
    /// their bands lean only a little.
    /// </summary>
    private static PixelPaint Rainbow => Striped(0.06f, 0.25f, 0xE8484A, 0xF7962E, 0xFFDF55, 0x62C84E, 0x4AA0F0, 0xA064E0);

    /// <summary>
    /// The outline gives the right half, from the tip at y 4 to the open end, 16 wide at y 32.
    /// Whatever goes on top should begin below 32 to hide that edge: the first scoop reaches down
    /// to 37 - 8 = 29, and the rainbow ice has a tan rim from 29 to 31.
    /// </summary>
    private static PixelDrawing Cone => Blank.Mirror(Flecked(0xE0AC62, 0xB97F3E), "0,4 2,8 8,32");

    /// <summary>
    /// In Bat Blood the nails are drawn before the wood, so the bat hides their middles and only
    /// the ends beyond its half width of 5 stick out. The stain may overshoot the bat, to x 7 and y
    /// 60, but must follow the wood it colours. The iron faces of the sledge hammer reach x 12 and
    /// y 37 where the steel head ends at 11 and 38, so they stand out by one.
    /// </summary>
    private static (string, PixelDrawing)[] Clubs =>
    [
        ("Trident", Haft(Teal, 40, BlueWrap, Gold).Line(Gold, 2.6f, "0,36 6,37 8,41 8,48").Paired()
            .Shape(Gold, "8,52 11,45 6,46").Paired().Blade(Gold, "1,34 1,51 4,50 0,60").Gem(Diamond, 0, 37, 2)),
        ("Sledge Hammer", Haft(Oak, 53, BlackWrap, Black).Box(Steel, -11, 38, 11, 48).Box(Iron, 9, 37, 12, 48).Paired()),
        ("Bat Blood", Blank.Line(Iron, 1.6f, "-9,42 9,46; -8,51 8,38").Mirror(Oak, "1,5 1,20 5,42 5,53 2,57").Domed()
            .Box(White, -1, 8, 1, 18).Box(Oak, -3, 4, 3, 6).Stain(Crimson, "-7,60 7,60 7,40 3,44 1,37 -1,48 -3,44 -7,50")),
        ("Crusher",
            Haft(Gunmetal, 36, RedWrap, Brass).Star(Iron, 0, 43, 15, 7, 8).Ball(Gunmetal, 0, 43, 9).Gem(Iron, 0, 43, 3)),
        ("DarkWand", Haft(Plum, 38, BlackWrap, Purple).Shape(Gunmetal, "1,33 9,37 13,45 8,51 9,44 5,40 0,39").Paired()
            .Ball(Purple, 0, 47, 6.5f).Star(Pink, 0, 47, 4, 1.2f, 4).Inlaid().Gem(Lime, 0, 35, 2)),
        ("HolyWand", Haft(White, 40, Cream, Gold).Shape(White, "2,34 10,34 17,42 8,40").Paired().Arc(Gold, 2.4f, 0, 46, 7.5f)
            .Star(Yellow, 0, 46, 12, 2.6f, 4).Gem(Azure, 0, 46, 2)),
        ("FairyWand", Shaft(Striped(0.25f, 0.25f, 0xFFFFFF, 0xF590BA), 40).Shape(Ice, "1,32 10,37 11,31 7,25").Paired()
            .Star(Yellow, 0, 46, 12.5f, 5.5f, 5).Ball(Pink, 0, 46, 3).Ball(Pink, 0, 32, 2.4f)),
        ("Hard Stamp",
            Blank.Mirror(Walnut, "2,4 5,9 4,15 2,20 3,32").Domed().Mirror(Brass, "4,28 5,33 11,35").Box(Oak, -13, 35, 13, 42)
                .Box(Red, -12, 43, 12, 47).Star(Crimson, 0, 39, 4, 1.6f, 5).Inlaid()),
        ("Hyper Cat Paw", Blank.Mirror(Striped(0, 0.25f, 0xF5A445, 0xD9782C), "2,5 3,20 6,36").Ball(White, 0, 42, 11, 10)
            .Ball(White, 0, 51, 5).Ball(Pink, 0, 40, 5, 4).Trim(Pink, "-7,45; -3,50; 3,50; 7,45", 3.6f).Box(Red, -5, 27, 5, 29)
            .Ball(Gold, 0, 26, 2.6f)),
        ("Stick", Blank.Line(Walnut, 3.4f, "0,5 0,26 2,38 0,54").Line(Walnut, 2, "1,34 -6,43").Ball(Green, -8, 46, 2.6f, 3.6f)),
    ];

    /// <summary>
    /// The bus stands on its rear, with its windows to the left and its wheels to the right; Cut
    /// takes the upper left corner away to leave the bonnet. The crust of the pizza is an arc
    /// around 0,16 with radius 31 from 62 to 118 degrees: its top is at 16 + 31 = 47, and its right
    /// end near 14.6,43.4, which fits the slice's points 0,47 and 15,42. The blades of the scissors
    /// are exact mirror images, written out twice because their paints differ.
    /// </summary>
    private static (string, PixelDrawing)[] Toys =>
    [
        ("Bus", Blank.Mirror(Yellow, "0,10 7,10 8,12 8,46 5,46 5,53 0,53").Shape(Yellow, "0,10 0,53 8,51 8,10")
            .Stain(Azure, "-5,14 -1,14 -1,19 -5,19; -5,22 -1,22 -1,27 -5,27; -5,30 -1,30 -1,35 -5,35; -5,38 -1,38 -1,45 -5,44")
            .Trim(Red, "3,10 3,52").Cut("-9,47 -1,47 -1,56 -9,56").Disc(Black, 8, 19, 4).Disc(Black, 8, 43, 4)
            .Trim(Iron, "8,19; 8,43", 2.6f)),
        ("Scissors", Blank.Shape(Steel, "2,22 -3,28 -7,42 -7,53 1,34").Shape(Iron, "-2,22 3,28 7,42 7,53 -1,34")
            .Arc(Red, 3, 4, 15, 4.6f).Paired().Line(Red, 3, "3,21 1,26").Paired().Ball(Gold, 0, 30, 2)),
        ("Pizza", Blank.Mirror(Yellow, "0,6 15,42 0,47").Arc(Tan, 5, 0, 16, 31, 62, 118).Trim(Red, "-5,37; 6,36; 0,26", 6)
            .Trim(Green, "0,40 1,42; -3,30; 4,29; 0,16 1,19", 1.8f)),
        // The pineapple is held by its leaves.
        ("Pineapple", Blank.Mirror(Green, "0,4 2,14 7,11 5,20 12,18 6,28").Trim(Pine, "0,12 0,26; 3,20 2,26; -3,20 -2,26")
            .Ball(Gold, 0, 39, 11, 14).Trim(Copper, "-10,32 8,50; -5,27 11,43; -11,41 1,53").Paired()),
        ("Paintbrush", Blank.Mirror(Red, "1,4 3,14 2,28 7,33").Domed().Box(Iron, -7, 33, 7, 38)
            .Box(Striped(0.5f, 0, 0xE9CD96, 0xC9A468), -7, 39, 7, 52).Stain(Blue, "-9,56 9,56 9,43 5,47 2,42 -2,48 -5,45 -9,48")),
        ("Minithulhu",
            Shaft(Plum, 30).Line(Teal, 3, "2,36 3,28 5,24 8,25; 6,37 11,31 15,32 15,35").Paired().Ball(Teal, 0, 44, 10)
                .Trim(Yellow, "4,42", 5).Paired().Trim(Black, "4,42", 1.8f).Paired().Trim(Mint, "0,50; -4,50; 4,50")),
        ("Marker", Blank.Shape(Purple, "-2,48 -2,58 2,54 2,48").Box(White, -4, 14, 4, 42).Mirror(Grey, "4,43 3,49")
            .Box(Purple, -4, 6, 4, 16).Trim(Purple, "-4,38 4,38", 2).Trim(Black, "0,22 0,32", 2)),
    ];

    /// <summary>
    /// Swirled takes its own centre, which has to match that of the disc it fills: 0,43 in Lolly
    /// and 0,44 in Lolly Gold. Heads overlap their sticks, as in Lolly, where the disc reaches down
    /// to 43 - 12 = 31 and Shaft is given 36. The rings of Orange are what each smaller disc leaves
    /// free: 11.5 - 9 = 2.5 of peel and 9 - 7.6 = 1.4 of cream. In Dark the hole is centred on the
    /// bar's corner 7,51, so only a quarter of its circle bites into the chocolate, and the iron
    /// foil hides the seam with the wrapper at y 26 to 27.
    /// </summary>
    private static (string, PixelDrawing)[] Sweets =>
    [
        ("Icecream",
            Cone.Ball(Cream, 0, 37, 10, 8).Ball(Pink, 0, 45, 7.5f).Ball(Red, 0, 54, 3).Trim(Cocoa, "-6,35; -1,33; 5,36")),
        ("Icecream Rainbow", Cone.Mirror(Rainbow, "9,31 12,35 8,39 10,43 5,47 6,51 0,59").Box(Tan, -9, 29, 9, 31)),
        ("Lolly", Shaft(White, 36).Disc(Swirled(0, 43, 0.3f, 0xFFFFFF, 0xEE4468, 0xFFFFFF, 0x4AB4F0), 0, 43, 12)),
        ("Lolly Wood", Shaft(Walnut, 36).Disc(Walnut, 0, 43, 11.5f).Disc(Tan, 0, 43, 9).Arc(Brown, 1.2f, 0, 43, 5.5f)
            .Trim(Brown, "0,43", 3).Ball(Green, 6, 29, 4, 2.4f)),
        ("Lolly Diamond", Haft(Iron, 36, White, Diamond).Blade(Diamond, "0,28 13,43 8,52 0,52")
            .Trim(White, "-13,43 13,43; -5,43 -3,52; 5,43 3,52").Trim(Teal, "-5,42 0,30 5,42")),
        ("Lolly Gold",
            Shaft(Cream, 36).Star(Gold, 0, 44, 14, 10, 10).Disc(Swirled(0, 44, 0.3f, 0xFFF0A0, 0xE8A424), 0, 44, 8.5f)
                .Shape(Red, "0,29 7,32 7,25").Paired()),
        // A sweet in its wrapper.
        ("Butterscotch", Blank.Mirror(Yellow, "0,9 5,9 8,13 2,22 2,40 8,49 5,53 0,53").Ball(Orange, 0, 31, 9, 11)
            .Trim(Cream, "-7,27 7,31; -6,34 5,37")),
        ("Peppermint",
            Blank.Line(CandyCane, 5, "0,7 0,44 2,49 6,50 10,47 12,41 11,37").Shape(Green, "0,28 7,31 7,24").Paired()),
        ("Spearmint", Shaft(Striped(0.25f, 0.25f, 0xFFFFFF, 0x3DBB74), 36).Blade(Mint, "1,32 7,36 8,43 5,52 0,60")
            .Trim(Pine, "0,32 0,54; 0,37 5,42; 0,44 3,49").Paired()),
        // A sweet in the shape of a dumbbell.
        ("Strength", Shaft(White, 42).Box(Cream, -12, 40, 12, 42).Ball(Red, 10, 41, 4.6f, 8).Paired()
            .Ball(Crimson, 16, 40, 2, 4).Paired()),
        // A sweet in the shape of a winged drop.
        ("Swiftness", Shaft(White, 38).Shape(White, "5,38 12,36 18,42 13,42 13,47 6,46").Paired().Ball(Azure, 0, 44, 8, 10)
            .Stain(Yellow, "2,52 -4,43 0,43 -2,36 4,46 0,46")),
        // A lollipop in the shape of a slice of orange.
        ("Orange", Shaft(White, 36).Disc(Orange, 0, 43, 11.5f).Disc(Cream, 0, 43, 9).Inlaid().Disc(Gold, 0, 43, 7.6f).Inlaid()
            .Trim(Cream, "-8,43 8,43; 0,35 0,51; -6,37 6,49; 6,37 -6,49")),
        // A bar of dark chocolate.
        ("Dark", Blank.Box(Cocoa, -7, 26, 7, 51).Trim(Brown, "0,28 0,51; -7,37 7,37; -7,44 7,44").Box(Plum, -7, 10, 7, 27)
            .Shape(Iron, "-8,26 -8,32 -2,29 3,32 8,29 8,26").Gem(Gold, 0, 18, 3).Hole(7, 51, 4)),
    ];
}
