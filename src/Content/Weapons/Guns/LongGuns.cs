using static Quorvanel.Content.GunParts;
using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>Assault rifles and sniper rifles.</summary>
internal static class LongGuns
{
    public static (string, PixelDrawing)[] All => [.. Rifles, .. SniperRifles];

    private static (string, PixelDrawing)[] Rifles =>
    [
        ("R6", Grip(Gunmetal, Walnut).Shape(GunStock, "-5,9 -21,7 -21,-1 -5,4").Line(Copper, 4, "12,3 13,-3 17,-9")
            .Barrel(Steel, 18, 44).Box(Gunmetal, -5, 4, 18, 10, 5).Box(GunStock, 19, 4, 30, 10, 5)
            .Line(Steel, 1, "31,10 35,10 37,8; 41,8 41,12").Trim(Iron, "4,8 11,8")),
        ("R7", Grip(Black, Gunmetal).Shape(Gunmetal, "-5,9 -20,9 -20,0 -16,0 -12,5 -5,5").Shape(Steel, "10,4 15,4 16,-7 11,-8")
            .Barrel(Steel, 18, 45).Box(Gunmetal, -5, 3, 16, 10, 5).Sleeve(Olive, 17, 34).Ribs(Black, 19, 32, 6, 8)
            .Line(Gunmetal, 2, "-2,11 -1,14 11,14 13,11").Shape(Gunmetal, "36,9 38,14 39,9", 1).Sleeve(Black, 44, 47)),
        ("R8", Grip(Khaki, Black).Shape(Khaki, "-5,10 -14,11 -20,9 -20,-1 -15,0 -13,5 -5,5", 5).Line(Gunmetal, 4, "12,3 13,-7")
            .Barrel(Steel, 30, 42).Box(Khaki, -5, 4, 32, 10, 5).Trim(Black, "19,7 22,7; 25,7 28,7; 3,8 10,8")
            .Box(Gunmetal, -4, 11, 31, 11).Ribs(Black, -3, 30, 11, 11).Box(Black, 24, -3, 26, 3).DotSight(Lime, 3, 12)
            .Sleeve(Gunmetal, 40, 44)),
        ("R9", Grip(Black, Orange).Line(Gunmetal, 4, "-11,2 -10,-7").Barrel(Steel, 28, 42)
            .Shape(White, "-20,10 24,11 32,8 32,4 22,2 -14,3 -20,-1", 7)
            .Stain(Orange, "8,11 13,11 7,2 2,2; 16,11 18,11 12,2 10,2").Box(Black, -21, -1, -20, 10, 7).Trim(Black, "21,7 29,7")
            .Line(Black, 2, "20,2 16,-5 2,-6").Scope(Black, Orange, -3, 15).Sleeve(Orange, 38, 44).Ribs(Black, 40, 42, 6, 8)),
        ("R10", Trigger(Brass).Line(Brass, 1, "2,-1 0,-5 -5,-5 -5,-2", 1).Shape(GunStock, "2,8 -5,6 -21,5 -21,-4 -7,0 1,-1 3,4")
            .Box(Brass, -22, -4, -21, 5).Barrel(Gunmetal, 12, 44, 8).Box(Steel, 12, 5, 41, 6).Box(GunStock, 14, 3, 28, 6, 5)
            .Box(Brass, 2, 3, 13, 9, 5).Trim(Cocoa, "5,6 7,7 9,5 11,6").Box(Brass, 33, 4, 34, 9, 5).Line(Black, 1, "1,9 -1,11")
            .Sights(15, 43, 10)),
    ];

    private static (string, PixelDrawing)[] SniperRifles =>
    [
        ("R11", Stock(GunStock, 34).Barrel(Gunmetal, 0, 54, 8).Box(Steel, -1, 7, 13, 10, 5).Box(Brass, 30, 3, 31, 9, 7)
            .Box(Strapped, -18, 1, -11, 7, 7).Scope(Gunmetal, Azure, -3, 19).Sights(34, 53, 10)),
        ("R12", Stock(Camouflage, 28).Barrel(Gunmetal, 0, 48, 8).Box(Black, 10, -1, 15, 3).Box(Gunmetal, -1, 7, 13, 10, 5)
            .Sleeve(Olive, 42, 56, 8).Box(Rope, 33, 6, 37, 10, 5).Scope(Olive, Yellow, -3, 17)),
        ("R13", Grip(Gunmetal, Walnut).Shape(Walnut, "-4,9 -23,8 -23,-3 -3,-6 -4,-4 -18,0 -18,5 -4,5")
            .Line(Steel, 4, "12,3 13,-4").Barrel(Steel, 18, 55).Box(Gunmetal, -5, 4, 17, 10, 5).Box(Walnut, 18, 4, 35, 10, 5)
            .Trim(Black, "20,8 23,8; 26,8 29,8; 32,8 33,8").Sleeve(Black, 53, 58).Ribs(Steel, 54, 57, 7, 7)
            .Scope(Steel, Red, -5, 17)),
        ("R14", Grip(Black, Gunmetal).Shape(Gunmetal, "-5,10 -22,10 -22,-1 -17,-1 -15,4 -5,4", 5).Box(Steel, 10, -5, 18, 3, 5)
            .Barrel(Steel, 34, 56).Box(Gunmetal, -5, 3, 36, 10, 7).Ribs(Black, 20, 34, 7, 8).Trim(Gold, "-20,5 35,5")
            .Line(Steel, 1, "33,3 40,-8 42,-8; 33,3 27,-8 25,-8").Shape(Gold, "54,5 54,9 61,11 61,3", 7).Ribs(Black, 56, 59, 6, 8)
            .Scope(Black, Gold, -3, 23)),
        ("R15", Grip(White, Navy).Shape(White, "-5,10 -15,12 -22,9 -22,-2 -18,-2 -14,5 -5,4", 5).Barrel(Diamond, 26, 54)
            .Shape(White, "-5,3 -5,10 30,11 50,10 30,9 28,7 30,5 48,4 28,2", 5).Trim(Diamond, "-18,7 22,7")
            .Box(Navy, 11, -3, 16, 2).Box(Navy, 36, 3, 37, 11, 7).Box(Navy, 43, 3, 44, 11, 7).Sleeve(Navy, 52, 56)
            .Scope(Navy, Diamond, -2, 20)),
        ("R16", Grip(Black, Black).Line(Crimson, 2, "-5,8 -21,8 -21,-1 -14,4 -5,5").Box(Black, -17, 10, -10, 11, 5)
            .Box(Gunmetal, 10, -3, 15, 3).Barrel(Iron, 28, 52).Box(Crimson, -5, 4, 32, 9, 5)
            .Cut("19,6 21,6 22,7 20,7; 25,6 27,6 28,7 26,7").Box(Steel, -2, 9, 12, 10).Box(Black, 26, 2, 42, 2)
            .Sleeve(Black, 50, 54).Scope(Gunmetal, Lime, -4, 18)),
    ];

    /// <summary>A stock of one piece, from the shoulder to below the barrel.</summary>
    private static PixelDrawing Stock(PixelPaint paint, int front) =>
        Trigger(Gunmetal).Shape(paint, $"-22,6 -8,6 -4,4 0,7 {front},7 {front},4 12,2 3,3 1,-3 -4,-3 -6,0 -22,-4", 5)
            .Box(Black, -23, -4, -22, 6, 5).Ball(Iron, 2, 5, 1.4f);
}
