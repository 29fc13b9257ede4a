/*
 * Holds the drawings of the long guns in two tables of name and drawing, which All joins. Most
 * chains draw the Magazine part first and then add grip, stock, barrel and receiver, so that the
 * receiver is drawn later than the magazine's upper end. Two helpers serve the sniper rifles:
 * Stock gives a one-piece stock with trigger and bolt handle, and BoltHandle gives the handle
 * alone. Sights, scope and hand points come near the end of a chain and depend on the coordinates
 * chosen before them.
 */
using static Quorvanel.Content.GunParts;
using static Quorvanel.Content.Handles;
using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>The drawings of assault rifles and sniper rifles.</summary>
internal static class LongGuns
{
    /// <summary>
    /// Rifles come before sniper rifles. Both tables are computed properties, so reading All twice
    /// draws the whole set twice and gives two separate arrays.
    /// </summary>
    public static (string, PixelDrawing)[] All => [.. Rifles, .. SniperRifles];

    /// <summary>
    /// R6 to R9 have a magazine, and the last two numbers of Hands lie at its lower end: the line
    /// of R6 ends at 17, -9 and its point is 17, -9.5. The magazine of R9 sits behind the grip, so
    /// its point has the negative x -10. R10 has no magazine; its point 8, 4 lies just below the
    /// Round part at x 6 to 9, y 5 to 6. Sight rows must clear what is under them: the front post
    /// of R7 reaches y 14 and its sights are at 15, while the rail of R8 is at 11 and its dot sight
    /// at 12.
    /// </summary>
    private static (string, PixelDrawing)[] Rifles =>
    [
        ("R6", Blank.Part(Magazine).Line(Copper, 4, "12,6 12,3 13,-3 17,-9").Part().With(Grip(Gunmetal, Walnut))
            .Shape(GunStock, "-5,9 -21,7 -21,-1 -5,4").Barrel(Steel, 18, 44).Box(Gunmetal, -5, 4, 18, 10, 5)
            .Box(GunStock, 19, 4, 30, 10, 5).Line(Steel, 1, "31,10 35,10 37,8").Trim(Iron, "4,8 11,8")
            .Box(Steel, 14, 11, 16, 11).TallSights(14, 42, 12, 9).Part(Bolt, aside: -3).Box(Iron, 9, 8, 10, 9).Part()
            .Hands(25, 3.5f, 17, -9.5f)),
        ("R7", Blank.Part(Magazine).Shape(Steel, "10,6 15,6 16,-7 11,-8").Part().With(Grip(Black, Gunmetal))
            .Shape(Gunmetal, "-5,9 -20,9 -20,0 -16,0 -12,5 -5,5").Barrel(Steel, 18, 45).Box(Gunmetal, -5, 3, 16, 10, 5)
            .Sleeve(Olive, 17, 34).Ribs(Black, 19, 32, 6, 8).Line(Gunmetal, 2, "-2,11 -1,13 11,13 13,11")
            .Shape(Gunmetal, "36,9 38,14 39,9", 1).Sleeve(Black, 44, 47).Part(Bolt, aside: -3).Box(Iron, 3, 8, 4, 9).Part()
            .Sights(0, 38, 15).Hands(25, 4.5f, 13, -8)),
        ("R8", Blank.Part(Magazine).Line(Gunmetal, 4, "12,6 12,3 13,-7").Part().With(Grip(Khaki, Black))
            .Shape(Khaki, "-5,10 -14,10 -20,9 -20,-1 -15,0 -13,5 -5,5", 5).Barrel(Steel, 30, 42).Box(Khaki, -5, 4, 32, 10, 5)
            .Trim(Black, "19,7 22,7; 25,7 28,7; 3,8 10,8").Box(Gunmetal, -4, 11, 31, 11).Ribs(Black, -3, 30, 11, 11)
            .Box(Black, 26, -3, 28, 3).Sleeve(Gunmetal, 40, 44).Part(Bolt, aside: -3).Box(Black, 15, 8, 16, 9).Part()
            .DotSight(Lime, 3, 12).Hands(22, 3.5f, 13, -8.5f)),
        ("R9", Blank.Part(Magazine).Line(Gunmetal, 4, "-11,5 -11,2 -10,-7").Part().With(Grip(Black, Orange))
            .Barrel(Steel, 28, 42).Shape(White, "-20,10 24,11 32,8 32,4 22,2 -14,3 -20,-1", 5)
            .Stain(Orange, "8,11 13,11 7,2 2,2; 16,11 18,11 12,2 10,2").Box(Black, -21, -1, -20, 10, 5).Trim(Black, "21,7 29,7")
            .Line(Black, 2, "20,2 16,-5 2,-6").Box(Black, -3, 11, 15, 11).Sleeve(Orange, 38, 44).Ribs(Black, 40, 42, 6, 8)
            .Part(Bolt, aside: -4).Box(Black, 14, 8, 15, 9).Part().DotSight(Orange, 3, 12).Hands(24, 1.5f, -10, -8)
            .Mark(Butt, -15, 0)),
        ("R10", Trigger(Brass).Part(Lever, 8, 2).Line(Brass, 1, "8,1 3,0 1,-5 -4,-6 -5,-3", 1).Part()
            .Shape(GunStock, "2,8 -5,6 -21,5 -21,-4 -7,0 1,-1 3,4").Box(Brass, -22, -4, -21, 5)
            .Barrel(Gunmetal, 12, 44, 8).Box(Steel, 12, 5, 41, 6).Box(GunStock, 14, 3, 28, 6, 5)
            .Part(Round).Box(Brass, 6, 5, 9, 6, 1).Part()
            .Box(Brass, 2, 3, 13, 9, 5).Trim(Cocoa, "5,6 7,7 9,5 11,6").Box(Brass, 33, 4, 34, 9, 5)
            .Part(Hammer, 1, 7).Line(Black, 1, "1,8 -1,9", 1).Part().Box(Brass, 11, 10, 13, 10).TallSights(11, 43, 11, 10)
            .Hands(21, 2.5f, 8, 4)),
    ];

    /// <summary>
    /// These six guns have one Bolt part apiece, but it comes from different places. R11 and R12
    /// get it from Stock, which already contains BoltHandle(1), so adding another handle there
    /// would double it. R13 and R14 call BoltHandle themselves, and R15 and R16 draw a small box
    /// with aside 3. The second argument of Stock is the x of its front end: 34 in R11 gives the
    /// corners 34,7 and 34,4. It must stay above 12, the x of the next corner, or the outline folds
    /// back. The hand point again follows the magazine: that of R14 ends at y -5, and its point is
    /// 14, -5.5.
    /// </summary>
    private static (string, PixelDrawing)[] SniperRifles =>
    [
        ("R11", Blank.Part(Magazine).Box(Gunmetal, 6, 0, 11, 5).Part().With(Stock(GunStock, 34)).Barrel(Gunmetal, 0, 54, 8)
            .Box(Steel, -1, 7, 13, 10, 5).Box(Brass, 30, 3, 31, 9, 7).Box(Strapped, -18, 1, -11, 7, 7)
            .Scope(Gunmetal, Azure, -3, 19).TallSights(34, 53, 10, 9).Mark(Sight, -3, 14).Hands(24, 3.5f, 8, 0)),
        ("R12", Blank.Part(Magazine).Box(Black, 7, -2, 12, 5).Part().With(Stock(Camouflage, 28)).Barrel(Gunmetal, 0, 48, 8)
            .Box(Gunmetal, -1, 7, 13, 10, 5).Sleeve(Olive, 42, 56, 8).Box(Rope, 33, 6, 37, 10, 5).Scope(Olive, Yellow, -3, 17)
            .Hands(22, 3.5f, 9, -2.5f)),
        ("R13", Blank.Part(Magazine).Line(Steel, 4, "12,6 12,3 13,-4").Part().With(Grip(Gunmetal, Walnut))
            .Shape(Walnut, "-4,9 -23,8 -23,-3 -3,-6 -4,-4 -18,0 -18,5 -4,5").Barrel(Steel, 18, 55).Box(Gunmetal, -5, 4, 17, 10, 5)
            .Box(Walnut, 18, 4, 35, 10, 5).Trim(Black, "20,8 23,8; 26,8 29,8; 32,8 33,8").Sleeve(Black, 53, 58)
            .Ribs(Steel, 54, 57, 7, 7).With(BoltHandle(4)).Scope(Steel, Red, -5, 17).Hands(25, 3.5f, 13, -5)),
        ("R14", Blank.Part(Magazine).Box(Steel, 10, -5, 18, 5, 5).Part().With(Grip(Black, Gunmetal))
            .Shape(Gunmetal, "-5,10 -22,10 -22,-1 -17,-1 -15,4 -5,4", 5).Barrel(Steel, 34, 56).Box(Gunmetal, -5, 3, 36, 10, 7)
            .Ribs(Black, 20, 34, 7, 8).Trim(Gold, "-20,5 35,5").Line(Steel, 1, "33,3 40,-8 42,-8; 33,3 27,-8 25,-8")
            .Shape(Gold, "54,5 54,9 61,11 61,3", 7).Ribs(Black, 56, 59, 6, 8).With(BoltHandle(5)).Scope(Black, Gold, -3, 23)
            .Hands(25, 2.5f, 14, -5.5f)),
        ("R15", Blank.Part(Magazine).Box(Navy, 11, -3, 16, 5).Part().With(Grip(White, Navy))
            .Shape(White, "-5,10 -15,12 -22,9 -22,-2 -18,-2 -14,5 -5,4", 5).Barrel(Diamond, 26, 54)
            .Shape(White, "-5,3 -5,10 30,11 50,10 30,9 28,7 30,5 48,4 28,2", 5).Trim(Diamond, "-18,7 22,7")
            .Box(Navy, 36, 3, 37, 11, 7).Box(Navy, 43, 3, 44, 11, 7).Sleeve(Navy, 52, 56)
            .Part(Bolt, aside: 3).Box(Diamond, 8, 8, 9, 9).Part().Scope(Navy, Diamond, -2, 20).Hands(24, 1.5f, 13, -3.5f)),
        ("R16", Blank.Part(Magazine).Box(Gunmetal, 10, -3, 15, 5).Part().With(Grip(Black, Black))
            .Line(Crimson, 2, "-5,8 -21,8 -21,-1 -14,4 -5,5").Box(Black, -17, 10, -10, 11, 5).Barrel(Iron, 28, 52)
            .Box(Crimson, -5, 4, 32, 9, 5).Cut("19,6 21,6 22,7 20,7; 25,6 27,6 28,7 26,7").Box(Steel, -2, 9, 12, 10)
            .Box(Black, 26, 2, 42, 2).Sleeve(Black, 50, 54).Part(Bolt, aside: 3).Box(Iron, 8, 8, 9, 9).Part()
            .Scope(Gunmetal, Lime, -4, 18).Hands(23, 3.5f, 12, -3.5f)),
    ];

    /// <summary>A stock of one piece, from the shoulder to below the barrel.</summary>
    private static PixelDrawing Stock(PixelPaint paint, int front) =>
        Trigger(Gunmetal).Shape(paint, $"-22,6 -8,6 -4,4 0,7 {front},7 {front},4 12,2 3,3 1,-3 -4,-3 -6,0 -22,-4", 5)
            .Box(Black, -23, -4, -22, 6, 5).With(BoltHandle(1));

    /// <summary>A bolt handle, which sticks out of the right side and has a ball at its end.</summary>
    private static PixelDrawing BoltHandle(float x) =>
        Blank.Part(Bolt, x, 8, aside: 4).Box(Steel, x, 7, x + 1, 8, 5).Ball(Iron, x + 1, 6, 1.4f).Part();
}
