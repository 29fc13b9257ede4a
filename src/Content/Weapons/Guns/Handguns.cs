using static Quorvanel.Content.GunParts;
using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>Pistols, revolvers and submachine guns.</summary>
internal static class Handguns
{
    public static (string, PixelDrawing)[] All => [.. Pistols, .. SubmachineGuns];

    private static (string, PixelDrawing)[] Pistols =>
    [
        ("P1", Loaded(Steel).With(Grip(Gunmetal, Brown)).Box(Gunmetal, -3, 4, 12, 5).Box(Gunmetal, 0, 7, 13, 8)
            .Part(Slide).Box(Steel, -4, 6, 14, 9, 5).Ribs(Gunmetal, -2, 0, 7, 8).Sights(-3, 13, 10)),
        ("P2", Grip(Gunmetal, Oak).Barrel(Steel, 8, 19).Box(Gunmetal, -4, 4, 8, 8, 5).Box(Iron, -3, 9, 5, 9)
            .Box(Steel, -5, 8, -3, 10, 5).Shape(Steel, "17,9 19,11 19,9", 1)),
        ("P3", Grip(Khaki, Olive).Box(Khaki, -3, 3, 15, 5).Box(Gunmetal, -4, 6, 16, 10, 5).Ribs(Black, -2, 2, 7, 9)
            .Box(Iron, 6, 9, 9, 10, 5).Sights(-3, 15, 11).Ribs(Olive, 10, 14, 3, 3)),
        ("P4", Grip(Steel, Walnut).Box(Steel, -5, 4, 14, 5).Barrel(Black, 16, 20, 8).Box(Iron, -4, 6, 18, 10, 5)
            .Ribs(Steel, -2, 2, 7, 9).Line(Black, 1, "-5,8 -7,10").Trim(Gunmetal, "7,9 11,9").Sights(-3, 17, 11)
            .Box(Black, -5, -7, 1, -7, 5)),
        ("P5", Grip(Black, Olive).Box(Black, -3, 3, 13, 5).Box(Olive, -4, 6, 14, 10, 5).Ribs(Black, -2, 2, 7, 9)
            .Sleeve(Gunmetal, 15, 28, 8).Trim(Lime, "17,6 17,10").Sights(-3, 13, 11)),
        ("P6", Grip(Gunmetal, Black).Box(Gunmetal, -3, 4, 16, 5).Box(Blue, -4, 6, 17, 10, 5).Trim(White, "-3,7 8,7 10,9 16,9")
            .Box(Black, 10, 1, 16, 3, 5).Box(Yellow, 17, 1, 17, 3).Shape(Steel, "-4,-7 0,-7 -1,-11 -5,-11").Sights(-3, 16, 11)),
        ("P7", Grip(Steel, Black).Shape(Iron, "-5,4 -5,8 -3,11 21,11 21,5 18,4", 5).Box(Steel, 8, 9, 22, 11)
            .Ribs(Gunmetal, -2, 4, 6, 9).Trim(Gunmetal, "8,6 19,6").Sights(-2, 20, 12).Line(Black, 1, "-6,8 -7,10")),
        ("P8", Grip(Black, Red).Box(Black, -3, 3, 17, 5).Box(Gold, -4, 6, 17, 10, 5).Box(Red, 18, 4, 23, 10, 5)
            .Ribs(Black, 19, 21, 8, 10).Ribs(Brass, -2, 2, 7, 9).Trim(Black, "7,8 9,8; 12,8 14,8").DotSight(Red, -2, 11)
            .Box(Gold, -6, -8, 1, -7, 5)),
        ("P9", Revolver(Iron, Walnut, Steel).Barrel(Iron, 11, 25, 8).Box(Steel, 11, 5, 18, 6, 1)
            .Shape(Iron, "22,10 24,12 25,10", 1)),
        ("P10", Revolver(Gunmetal, Bone, Gold).Box(Gunmetal, 11, 5, 29, 10, 5).Trim(Gold, "12,7 15,8 18,6 21,8 24,6 27,7")
            .Box(Gold, 29, 5, 30, 10, 5).Box(Black, 11, 11, 28, 11, 1).Sights(1, 28, 12).Trim(Red, "-2,-2", 2)),
    ];

    private static (string, PixelDrawing)[] SubmachineGuns =>
    [
        ("R1", Grip(Black, Gunmetal).Line(Steel, 1, "-5,8 -17,8 -17,1; -5,5 -17,5").Line(Steel, 3, "12,4 13,-3 16,-9")
            .Barrel(Steel, 26, 32).Box(Gunmetal, -5, 4, 26, 10, 5).Box(Teal, 16, 3, 26, 7, 7).Ribs(Black, 18, 24, 4, 6)
            .Arc(Black, 1, 24, 12, 1.6f).Sights(-3, 8, 11)),
        ("R2", Grip(Gunmetal, Olive).Part(Magazine).Box(Steel, -3, -12, 0, -7).Part().Barrel(Steel, 14, 21).Line(Iron, 1, "-8,10 -13,10 -13,3")
            .Box(Gunmetal, -8, 4, 14, 11, 5).Box(Olive, 7, 3, 14, 7, 7).Ribs(Black, 9, 13, 4, 6).Box(Iron, 2, 12, 4, 13)
            .Trim(Iron, "-5,8 3,8").Sights(-7, 13, 12)),
        ("R3", Grip(Gunmetal, Walnut).Shape(GunStock, "-5,9 -20,6 -20,-2 -5,4").Barrel(Steel, 16, 34).Ribs(Black, 18, 26, 6, 8)
            .Box(Gunmetal, -5, 4, 17, 10, 5).Disc(Steel, 13, -1, 5.4f, 7).Trim(Black, "13,-1", 3)
            .Shape(GunStock, "22,5 26,5 24,-3 21,-3").Sights(-3, 33, 9)),
        ("R4", Grip(Gunmetal, Brown).Line(Gunmetal, 1, "-5,7 -18,7 -18,0 -5,4").Box(Steel, 12, -10, 14, 4).Sleeve(Steel, -5, 27)
            .Trim(Black, "17,7; 20,7; 23,7; 26,7; 2,8 9,8").Barrel(Black, 28, 31).Sights(-3, 26, 10)),
        ("R5", Grip(Gunmetal, Black).Line(Gunmetal, 2, "-4,-6 12,-5 17,3").Barrel(Steel, 21, 29)
            .Shape(Khaki, "-17,9 19,9 23,6 21,3 -6,3 -10,-2 -17,-2", 5).Box(Black, -18, -2, -17, 9, 5)
            .Trim(Cocoa, "-14,5 -8,5; 12,6 14,6; 16,6 18,6").Box(Orange, -8, 10, 16, 11).Ribs(Brass, -6, 14, 10, 11)
            .DotSight(Lime, 9, 12)),
    ];

    private static PixelDrawing Revolver(PixelPaint frame, PixelPaint grip, PixelPaint cylinder) =>
        Trigger(frame).Shape(grip, "-2,5 2,3 1,-2 0,-7 -6,-7 -5,0", 5).Domed().Shape(frame, "-3,4 -2,8 1,11 11,11 11,3 2,3")
            .Box(cylinder, 3, 4, 9, 10, 9).Domed().Trim(Black, "5,6 9,6; 5,8 9,8").Line(Black, 1, "-2,9 -4,11 -5,11");
}
