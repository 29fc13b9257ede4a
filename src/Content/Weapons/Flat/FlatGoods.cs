/*
 * Builds the named drawings of materials, bottles, currencies and ammunition. All joins the three
 * lists, and each entry is a chain of steps in which later ones cover earlier ones; Ingot and
 * Cartridge supply the forms that several drawings or several places in one drawing share. Most
 * pictures are centred near 0,0, but the feather and the fireworks stand on the y axis and reach
 * almost 60, as things held by their lower end.
 */
using static Quorvanel.Content.Handles;
using static Quorvanel.Content.PixelPaint;
using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>
/// The drawings of materials and bottles, and of items that game modes use: currencies, snowballs, ammunition.
/// </summary>
internal static class FlatGoods
{
    public static (string, PixelDrawing)[] All => [.. Materials, .. Curios, .. Supplies];

    /// <summary>
    /// The stain on the feather runs to y 62 although the feather ends at 58: its outline only has
    /// to cover the part to be recoloured, and it must come after the blade. The thread of String
    /// repeats White's value 0xF4F6F8 as a number, so a change to White does not reach it.
    /// </summary>
    private static (string, PixelDrawing)[] Materials =>
    [
        ("Diamond", Blank.Blade(Diamond, "0,-12 13,3 7,10").Trim(White, "-12,3 12,3; -5,3 -3,10; 5,3 3,10")
            .Trim(Teal, "-5,2 0,-11 5,2")),
        ("Iron Ingot", Ingot(White, Iron, Steel).Trim(Steel, "-6,-3 3,-3; -7,-5 4,-5")),
        ("Gold Ingot", Ingot(Yellow, Gold, Brass).Trim(Copper, "-5,-4 -2,-2 1,-4 -2,-6 -5,-4").Star(White, 8, 7, 5, 1, 4)),
        ("String", Blank.Line(White, 1, "5,-5 11,-3 13,-8 10,-12").Box(Striped(0.1f, 0.5f, 0xF4F6F8, 0xC4CDD8), -6, -8, 6, 8)
            .Box(Oak, -8, 9, 8, 11).Box(Oak, -8, -11, 8, -9)),
        ("Feather", Blank.Blade(White, "0,18 6,25 8,38 5,51 0,58").Cut("9,36 2,30 9,33; -9,46 -2,39 -9,43")
            .Stain(Azure, "-9,48 0,44 9,48 0,62").Line(Tan, 1.8f, "0,6 0,44")),
        ("Flint", Blank.Shape(Gunmetal, "-9,-7 -7,3 2,12 9,2 8,-7 0,-11").Stain(Steel, "-7,3 2,12 0,0 -8,-6")
            .Stain(Black, "0,0 8,-7 0,-11")),
        ("Leather", Blank.Mirror(Brown, "0,-10 5,-9 10,-12 12,-8 8,-4 8,4 12,8 9,11 5,8 3,12")
            .Trim(Tan, "5,-6 5,-5; 5,-2 5,-1; 5,2 5,3; 1,6 2,6; 1,-7 2,-7").Paired()),
    ];

    /// <summary>
    /// Nested shapes make borders by the difference of their sizes: the painting's frame is 13 - 10
    /// = 3 wide, and the glass of Bottle o' Enchanting is 10 - 8 = 2 thick. The larger shape has to
    /// come first or it would hide the smaller. The box of the fireworks starts at y 27, below the
    /// 30 given to Shaft, so that it covers the end of the stick.
    /// </summary>
    private static (string, PixelDrawing)[] Curios =>
    [
        ("Potion", Blank.Box(Brown, -2, 10, 2, 13).Mirror(Ice, "9,-12 11,-9 3,3 3,7 5,8 5,9").Mirror(Purple, "8,-10 9,-9 4,-1")
            .Trim(Pink, "-2,-6; 3,-4; 1,-8; 0,2").Trim(White, "-6,-7 -3,-2")),
        ("Bottle o' Enchanting",
            Blank.Ball(Gold, 0, 11, 3).Box(Ice, -2, 4, 2, 9).Ball(Ice, 0, -4, 10).Ball(Red, 0, -4, 8).Box(Gold, -4, 6, 4, 7)
                .Stain(White, "-1,-8 1,-8 1,0 -1,0; -4,-5 4,-5 4,-3 -4,-3")),
        ("Spider Eye", Blank.Line(Black, 1, "7,5 12,10; 9,0 14,1; 7,-6 12,-10; 3,8 5,13").Paired().Ball(Crimson, 0, 0, 10)
            .Ball(Orange, 0, 0, 5.5f).Oval(Black, 0, 0, 1.6f, 5).Trim(White, "-3,3", 2)),
        ("Flint and Steel",
            Blank.Line(Iron, 3, "-3,7 -9,7 -11,3 -11,-5 -8,-8 -3,-8").Shape(Gunmetal, "-2,-5 2,2 9,1 12,-6 6,-11 0,-10")
                .Star(Orange, 4, 8, 6, 2.4f, 6).Trim(Yellow, "4,8", 3)),
        ("Painting", Blank.Box(Brass, -13, -10, 13, 10).Box(Azure, -10, -7, 10, 7).Inlaid().Trim(Yellow, "6,4", 4)
            .Stain(Steel, "-10,-4 -4,4 3,-4").Stain(White, "-6,2 -4,4 -2,2").Stain(Green, "-10,-7 -10,-4 0,-4 6,-2 10,-3 10,-7")),
        ("Fireworks", Shaft(Oak, 30).Line(Cream, 1, "3,26 6,21").Star(Yellow, 7, 19, 4, 1.6f, 4).Box(CandyCane, -4, 27, 4, 46)
            .Mirror(Blue, "7,46 0,59")),
    ];

    /// <summary>
    /// The three snowballs share the radius 10.4, which keeps them the same size. The gold coin
    /// gets its thick edge from a brass disc set 2 to the right of the gold one and 1 lower. In
    /// Bullet Rifle the cartridges stand at x -7, 0 and 7; each is 4 wide, so gaps of 3 remain, and
    /// the clip is drawn last to lie across all of them.
    /// </summary>
    private static (string, PixelDrawing)[] Supplies =>
    [
        ("Snowball", Blank.Ball(White, 0, 0, 10.4f).Trim(Ice, "2,4 4,3; -5,-2 -4,-3; 1,-6 3,-6; 6,-1")),
        ("Snowball Red", Blank.Ball(Red, 0, 0, 10.4f).Star(White, 0, 0, 6, 2.6f, 5).Inlaid()),
        ("Snowball Blue", Blank.Ball(Blue, 0, 0, 10.4f).Trim(White, "0,-6 0,6; -6,0 6,0; -4,-4 4,4; 4,-4 -4,4")),
        ("Iron", Blank.Mirror(Iron, "6,-10 12,0 6,10").Disc(Steel, 0, 0, 6).Disc(Gunmetal, 0, 0, 3.4f)),
        ("Gold", Blank.Disc(Brass, 1, -1, 11.4f).Disc(Gold, -1, 0, 11).Arc(Brass, 1, -1, 0, 8).Star(Yellow, -1, 0, 6, 2.6f, 5)),
        ("Diamond Currency", Blank.Blade(Diamond, "0,-13 10,0 0,13").Gem(Ice, 0, 0, 5).Star(White, 8, 8, 4, 1, 4)),
        ("Crystal",
            Blank.Shape(Pine, "2,-10 5,2 11,5 12,-2 7,-11").Paired().Blade(Green, "4,-11 5,6 0,13").Trim(Mint, "-2,-6 -2,5")),
        ("Bullet Pistol", Blank.Ball(Copper, 8, 2, 3, 5).Paired().Box(Gold, 5, -8, 11, 1).Paired().Ball(Copper, 0, 3, 3, 5)
            .Box(Gold, -3, -9, 3, 2).Trim(Brass, "-11,-6 11,-6")),
        ("Bullet Rifle", Blank.With(Cartridge, -7).With(Cartridge).With(Cartridge, 7).Box(Gunmetal, -11, -8, 11, -5)),
        ("Bullet Grenade", Blank.Ball(Olive, 0, -3, 8.4f, 10).Trim(Pine, "-8,0 8,0; -8,-5 8,-5; -3,6 -3,-12; 3,6 3,-12")
            .Box(Steel, -3, 7, 3, 11).Line(Iron, 2, "3,11 8,8 10,0").Arc(Gold, 1, -7, 10, 3)),
        ("Bullet RPG",
            Blank.Mirror(Gunmetal, "0,-11 7,-13 6,-8 2,-5").Box(Steel, -2, -10, 2, 0).Mirror(Olive, "2,-3 6,1 6,5 0,14").Domed()
                .Stain(Red, "-7,8 7,8 0,15").Trim(Yellow, "-6,3 6,3")),
    ];

    /// <summary>
    /// Drawn around x 0 so that With can shift it sideways. The copper tip starts at y 5 and the
    /// case ends at 6, so the case, drawn second, overlaps the tip.
    /// </summary>
    private static PixelDrawing Cartridge => Blank.Mirror(Copper, "1,5 1,9 0,13").Mirror(Gold, "2,-12 2,3 1,6");

    /// <summary>
    /// Three faces of a bar seen at an angle. Top and front share the corners -10,1 and 6,1, and
    /// top and side share 11,6. The side starts one unit behind the front's right edge (8,-8
    /// against 9,-8) and is drawn first, so no gap shows between them; move shared corners
    /// together.
    /// </summary>
    private static PixelDrawing Ingot(PixelPaint top, PixelPaint metal, PixelPaint shade) =>
        Blank.Shape(shade, "8,-8 14,-1 11,6 5,1").Shape(metal, "-13,-8 -10,1 6,1 9,-8").Shape(top, "-10,1 -4,6 11,6 6,1");
}
