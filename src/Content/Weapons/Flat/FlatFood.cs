/*
 * Builds the named pixel drawings of food. All joins the three lists, whose entries start from
 * Blank or from one of the helpers and chain drawing steps; later steps lie over earlier ones, so
 * the order of a chain is part of the picture. Points are "x,y" pairs with x 0 on the middle axis
 * and y growing upwards, and a semicolon starts a new stroke or outline. Small food lies around
 * 0,0, while food held by an end runs up the y axis to between 50 and 60.
 */
using static Quorvanel.Content.Handles;
using static Quorvanel.Content.PixelPaint;
using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>The drawings of food. Most of it is small and upright; carrots, fish and wheat are held by their ends.</summary>
internal static class FlatFood
{
    /// <summary>
    /// Nothing is cached: each read runs all the chains again and returns a new array. Names are
    /// not checked, so two entries with the same name would both come through.
    /// </summary>
    public static (string, PixelDrawing)[] All => [.. Harvest, .. Meat, .. Dishes];

    /// <summary>
    /// The oak oval is the rim. Contents go on top with the same centre 0,2 but radii 11 and 2.8
    /// against 13.4 and 4.6, which leaves 2.4 of rim at the sides and 1.8 at front and back. Move
    /// the rim and the contents in Dishes together.
    /// </summary>
    private static PixelDrawing Bowl => Blank.Mirror(Walnut, "5,-10 5,-8 10,-5 13,2").Domed().Oval(Oak, 0, 2, 13.4f, 4.6f);

    /// <summary>
    /// Paired repeats only the step before it, mirrored at x 0. In Wheat the ear at 9,40 gets a
    /// twin at -9,40, while the middle ear comes afterwards and so stays single and in front. The
    /// three stalks cross at 0,20, and the red band from y 19 to 22 is drawn last to cover the
    /// crossing.
    /// </summary>
    private static (string, PixelDrawing)[] Harvest =>
    [
        ("Apple", Apple(Red).Shape(Green, "2,9 5,13 10,13 7,9")),
        ("Golden Apple", Apple(Gold).Shape(Lime, "2,9 6,13 11,12 7,8").Paired().Star(White, 6, -3, 4, 1, 4)),
        ("Melon", Blank.Mirror(Green, "0,-11 6,-10 11,-7 14,-3 0,12").Stain(Cream, "-12,-2 -9,-6 0,-9 9,-6 12,-2 0,12")
            .Stain(Red, "-12,0 -8,-4 0,-7 8,-4 12,0 0,13").Trim(Black, "0,4 0,5; -4,0 -4,1; 4,0 4,1; 0,-3 0,-2")),
        ("Potato", Blank.Rod(Tan, 15, "-4,-3 4,2").Trim(Brown, "-6,-2; -5,-2; 0,-6; 4,3; 5,3; 7,-2; -1,4")),
        ("Baked Potato",
            Blank.Rod(Brown, 16, "-5,-3 5,-1").Shape(Cream, "-10,-1 -4,4 4,5 10,2 4,-2 -4,-3").Box(Yellow, -2, 1, 2, 5)
                .Trim(Green, "-6,0; 5,1; 6,3; -3,-1").Trim(Cocoa, "-6,-7; 1,-7; 7,-5")
                .Line(White, 1, "-4,8 -5,10 -3,12; 3,8 2,10 4,13")),
        ("Carrot", Carrot(Orange, Copper, Green)),
        ("Golden Carrot", Carrot(Gold, Brass, Lime).Box(Red, -4, 21, 4, 23).Star(White, 0, 31, 5, 1.4f, 4)),
        ("Wheat", Blank.Line(Tan, 1.6f, "0,5 0,40; -3,8 0,20 8,34; 3,8 0,20 -8,34").Ball(Grains, 9, 40, 3.4f, 9).Paired()
            .Ball(Grains, 0, 47, 4, 11).Box(Red, -2, 19, 2, 22)),
    ];

    /// <summary>
    /// The raw and cooked porkchop and fish share an outline through Chop and Fish, so a change
    /// there alters both. The raw fish has a black dot on a wider white one at -1,47; the cooked
    /// fish has two short strokes that cross at the same point, so both eyes must move if the head
    /// does.
    /// </summary>
    private static (string, PixelDrawing)[] Meat =>
    [
        ("Raw Porkchop", Chop(Cream, Flesh).Trim(White, "-3,3 1,0 5,1")),
        ("Cooked Porkchop", Chop(Tan, Copper).Trim(Cocoa, "-5,3 1,-3; -1,6 6,-1; 4,7 9,2").Ball(Green, 8, -6, 3, 2)),
        ("Raw Beef", Blank.Shape(Cream, "-13,-3 -11,5 -3,9 8,8 13,2 11,-6 3,-7 -3,-10 -10,-9")
            .Shape(Red, "-11,-3 -9,4 -3,7 7,6 11,2 9,-4 2,-5 -3,-8 -9,-7").Trim(Flesh, "-7,1 -3,-1 -4,-5; -3,-1 1,3")
            .Disc(Bone, 5, 1, 2.4f)),
        ("Steak", Blank.Shape(Cocoa, "-13,-4 -9,-10 -2,-10 3,-7 10,-7 13,-2 13,2 -13,2")
            .Shape(Copper, "-13,0 -10,6 -2,9 8,8 13,3 10,-3 2,-3 -3,-6 -9,-6")
            .Trim(Cocoa, "-10,-1 -5,6; -6,-4 1,7; 1,-1 6,6; 7,-1 10,3").Line(Green, 1, "0,7 5,12; 2,9 1,12; 3,9 7,9")),
        ("Raw Chicken",
            Blank.Ball(Plain(0xF3BFA8), -2, -3, 11, 8).Line(Bone, 2, "6,2 11,7").Trim(White, "11,7", 3).Disc(Bone, 12, 8, 2)
                .Rod(Flesh, 7, "2,-3 6,1").Rod(Flesh, 3, "-9,-1 -5,-5 -3,-3")),
        ("Cooked Chicken",
            Blank.Line(Bone, 3, "-9,-9 0,0").Disc(Bone, -11, -8, 2.4f).Disc(Bone, -8, -11, 2.4f).Rod(Copper, 8, "-2,-2 3,3")
                .Ball(Copper, 4, 4, 8.6f).Trim(Cocoa, "6,1; 8,4; 3,-1; 7,7")),
        ("Rotten Flesh", Blank.Line(Bone, 3, "-11,-8 10,7").Disc(Bone, 12, 7, 2).Disc(Bone, 10, 10, 2)
            .Shape(Flecked(0xA8685A, 0x86924E, 3, 3), "-9,-10 -11,-2 -7,5 0,9 3,4 7,3 8,-4 3,-9 -2,-8").Domed()
            .Trim(Cocoa, "-5,0 -2,-2 -3,-5; 2,1 4,-2").Line(Lime, 1, "-10,7 -11,9 -9,11 -10,13; -5,10 -4,13")),
        ("Raw Fish", Fish(Azure, Blue).Trim(White, "5,28 6,42", 3).Trim(White, "-1,47", 4).Trim(Black, "-1,47", 1.5f)),
        ("Cooked Fish", Fish(Tan, Brown).Trim(Cocoa, "-5,26 5,30; -6,32 6,36; -6,38 4,42; -2,46 0,48; -2,48 0,46")
            .Disc(Yellow, 6, 34, 3.6f)),
    ];

    /// <summary>
    /// The bite in the cookie comes last so that it cuts into finished work. Its centre 9,9 is
    /// about 12.7 from the middle; less its radius of 4.4 that is 8.3, so it goes about 3.1 deep
    /// into the cookie's radius of 11.4. On the cake the candle follows Paired, which keeps it
    /// single between the two red balls.
    /// </summary>
    private static (string, PixelDrawing)[] Dishes =>
    [
        ("Bowl", Bowl.Oval(Cocoa, 0, 2, 11, 2.8f)),
        ("Mushroom Stew",
            Bowl.Oval(Orange, 0, 2, 11, 2.8f).Line(Iron, 2, "6,3 11,11").Box(Cream, -4, 2, -2, 5).Mirror(Red, "0,2 1,2")
                .Ball(Red, -3, 7, 4.6f, 2.6f).Trim(White, "-5,7; -2,8").Trim(Green, "3,1; -8,2")),
        ("Bread", Blank.Rod(Plain(0xD38F42), 13, "-7,-4 7,3").Trim(Cream, "-8,1 -5,-3; -2,4 1,0; 4,7 7,3", 1.8f)),
        ("Cake",
            Blank.Oval(Iron, 0, -9, 14, 2.6f).Box(Tan, -11, -8, 11, 2).Trim(Red, "-11,-4 11,-4").Oval(White, 0, 3, 11.6f, 4)
                .Line(White, 3, "-10,2 -10,-1; -4,0 -4,-2; 3,0 3,-1; 9,1 9,-2").Ball(Red, 7, 5, 2).Paired().Box(Azure, 0, 4, 0, 9)
                .Oval(Yellow, 0, 11, 1.4f, 2)),
        ("Cookie", Blank.Ball(Tan, 0, 0, 11.4f)
            .Trim(Cocoa, "-5.5,4.5; 0.5,0.5; -5.5,-3.5; 5.5,-4.5; -0.5,-7.5; 0.5,7.5; 7.5,0.5", 2.6f).Hole(9, 9, 4.4f)),
        ("Pumpkin Pie", Blank.Mirror(Iron, "10,-9 13,-1").Oval(Striped(0.5f, 0, 0xE6BA74, 0xCC9850), 0, 0, 14, 6.4f)
            .Oval(Orange, 0, 1, 11, 4).Mirror(White, "4,1 3,4 0,8").Domed()),
        ("Sugar",
            Blank.Mirror(Khaki, "9,-12 11,-8 10,1 8,4").Domed().Mirror(White, "8,5 4,10 0,12").Domed().Box(Cream, -10, 2, 10, 4)
                .Box(Azure, -5, -8, 5, -2).Box(White, -1, -6, 1, -4)),
    ];

    private static PixelPaint Grains => Striped(0.2f, 0.4f, 0xF2CC58, 0xCE9C34);

    /// <summary>
    /// The outline starts and ends on x 0, so the mirrored halves close without a gap. The stem is
    /// drawn first and starts at y 5, just under the skin's top at 6, which hides its foot. Leaves
    /// are left to the caller.
    /// </summary>
    private static PixelDrawing Apple(PixelPaint skin) =>
        Blank.Line(Cocoa, 2, "0,5 1,11").Mirror(skin, "0,-10 3,-12 7,-10 10,-5 11,1 9,6 5,8 0,6").Domed();

    /// <summary>
    /// The leaves are at the bottom, where the hand is, and the root points up to y 58. They reach
    /// y 24 and the root begins at 22, so the root, drawn later, covers their joint.
    /// </summary>
    private static PixelDrawing Carrot(PixelPaint root, PixelPaint creases, PixelPaint leaves) =>
        Blank.Line(leaves, 3, "0,6 0,24; 0,23 6,12; 0,23 -6,12").Mirror(root, "3,22 6,26 5,38 0,58").Domed()
            .Trim(creases, "2,30 6,30; -5,36 -1,36; 0,42 4,42");

    /// <summary>
    /// The lean outline lies inside the fat one, and what stays uncovered is the rim of fat. The
    /// bone comes first so that the meat hides its inner end.
    /// </summary>
    private static PixelDrawing Chop(PixelPaint fat, PixelPaint lean) =>
        Blank.Line(Bone, 3, "-11,-10 -4,-4").Shape(fat, "-7,-6 -8,3 -2,10 7,10 12,5 11,-2 3,-7")
            .Shape(lean, "-6,-5 -6,2 -1,8 6,8 10,4 9,-1 2,-5").Domed();

    /// <summary>
    /// The tail reaches y 21 and the body starts at 18, so the body must follow the fins to cover
    /// their roots. The side fins differ in size, hence two outlines in one Shape and not a Mirror.
    /// </summary>
    private static PixelDrawing Fish(PixelPaint scales, PixelPaint fins) =>
        Blank.Mirror(fins, "0,11 6,8 5,14 1,21").Shape(fins, "-6,26 -12,28 -8,40; 6,27 11,27 8,34")
            .Mirror(scales, "1,18 6,27 8,38 6,48 0,55").Domed();
}
