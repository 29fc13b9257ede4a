/*
 * Holds the drawings as tables of name and drawing, where one chain of calls on a pixel grid
 * builds one gun. A chain starts from a shared base (Loaded, Blank, Grip or the local Revolver
 * helper), and further calls add boxes, lines and outlines, with x growing towards the muzzle and
 * y upwards. Part(name) directs the calls after it to a named part such as Slide or Magazine, and
 * Part() without a name returns to the body. The order of calls therefore decides both what lies
 * on top and which shapes belong to a part. All joins the two tables for callers.
 */
using static Quorvanel.Content.GunParts;
using static Quorvanel.Content.Handles;
using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>The drawings of pistols, revolvers and submachine guns.</summary>
internal static class Handguns
{
    /// <summary>
    /// The two tables are properties with a body and not stored fields, so one read of All runs the
    /// whole set of drawing chains again and returns a new array. Keep the result if it is needed
    /// more than once. Pistols come before submachine guns in it.
    /// </summary>
    public static (string, PixelDrawing)[] All => [.. Pistols, .. SubmachineGuns];

    /// <summary>
    /// P1 to P8 have a Slide part. In P2, Part() closes it before Sights, so the sights stay on the
    /// body; in the other seven the sight call comes while Slide is open, so the sights belong to
    /// it. The sight row lies one above the top of what carries it: the slide of P1 ends at y 9 and
    /// its sights are at 10. A taller slide needs a higher sight row too. P9 and P10 add their
    /// barrels from x 11, where the frame made by Revolver ends.
    /// </summary>
    private static (string, PixelDrawing)[] Pistols =>
    [
        ("P1", Loaded(Steel).With(Grip(Gunmetal, Brown)).Box(Gunmetal, -3, 4, 12, 5).Box(Gunmetal, 0, 7, 14, 8)
            .Part(Slide).Box(Black, -5, 7, -5, 8, 1).Box(Steel, -4, 6, 14, 9, 5).Ribs(Gunmetal, -2, 0, 7, 8).Sights(-3, 13, 10)),
        ("P2", Loaded(Gunmetal).With(Grip(Gunmetal, Oak)).Barrel(Steel, 8, 19).Box(Gunmetal, -4, 4, 8, 8, 5)
            .Shape(Steel, "16,9 18,10 19,10 19,9", 1).Part(Slide).Box(Iron, -3, 9, 5, 9).Box(Steel, -5, 8, -3, 10, 5)
            .Part().Sights(-2, 19, 11).Box(Gunmetal, -2, 9, -1, 10)),
        ("P3", Loaded(Khaki).With(Grip(Khaki, Olive)).Box(Khaki, -3, 3, 15, 5).Ribs(Olive, 10, 14, 3, 3)
            .Box(Gunmetal, 0, 7, 16, 8).Part(Slide).Box(Black, -5, 7, -5, 9, 1).Box(Gunmetal, -4, 6, 16, 10, 5)
            .Ribs(Black, -2, 2, 7, 9)
            .Box(Iron, 6, 9, 9, 10, 5).Sights(-3, 15, 11)),
        ("P4", Loaded(Black).With(Grip(Steel, Walnut)).Box(Steel, -5, 4, 14, 5).Barrel(Black, 0, 20, 8)
            .Line(Black, 1, "-4,7 -6,9", 1).Part(Slide).Box(Iron, -4, 6, 18, 10, 5).Ribs(Steel, -2, 2, 7, 9)
            .Trim(Gunmetal, "7,9 11,9").Sights(-3, 17, 11)),
        ("P5", Loaded(Gunmetal).With(Grip(Black, Olive)).Box(Black, -3, 3, 13, 5).Barrel(Steel, 0, 15, 8)
            .Sleeve(Gunmetal, 15, 28, 8).Trim(Lime, "17,6 17,10").Part(Slide).Box(Black, -5, 7, -5, 9, 1)
            .Box(Olive, -4, 6, 14, 10, 5)
            .Ribs(Black, -2, 2, 7, 9).Sights(-3, 13, 11)),
        ("P6", Blank.Part(Magazine).Shape(Steel, "-2,3 1,3 0,-7 -1,-11 -5,-11 -4,-7").Part().With(Grip(Gunmetal, Black))
            .Box(Gunmetal, -3, 4, 16, 5).Box(Black, 10, 1, 16, 3, 5).Box(Yellow, 17, 1, 17, 3).Box(Gunmetal, 0, 7, 17, 8)
            .Part(Slide).Box(Black, -5, 7, -5, 9, 1).Box(Blue, -4, 6, 17, 10, 5).Trim(White, "-3,7 8,7 10,9 16,9")
            .Sights(-3, 16, 11)),
        ("P7", Loaded(Gunmetal).With(Grip(Steel, Black)).Box(Steel, -4, 3, 17, 4, 5).Box(Steel, 8, 9, 22, 10)
            .Line(Black, 1, "-5,7 -7,9", 1).Part(Slide).Shape(Iron, "-5,5 -5,8 -3,11 21,11 21,6 18,5", 5)
            .Ribs(Gunmetal, -2, 4, 6, 9).Trim(Gunmetal, "8,6 19,6").Sights(-2, 20, 12)),
        ("P8", Loaded(Gold).With(Grip(Black, Red)).Box(Black, -3, 3, 17, 5).Box(Red, 18, 4, 23, 10, 5).Ribs(Black, 19, 21, 8, 10)
            .Box(Gunmetal, 0, 7, 17, 8).Part(Slide).Box(Red, -5, 7, -5, 9, 1).Box(Gold, -4, 6, 17, 10, 5).Ribs(Brass, -2, 2, 7, 9)
            .Trim(Black, "7,8 9,8; 12,8 14,8").DotSight(Red, -2, 11)),
        ("P9", Revolver(Iron, Walnut, Steel).Barrel(Iron, 11, 25, 8).Box(Steel, 11, 5, 18, 6, 1).Box(Iron, 11, 10, 25, 11, 1)
            .Sights(0, 24, 12)),
        ("P10", Revolver(Gunmetal, Bone, Gold).Box(Gunmetal, 11, 5, 29, 10, 5).Trim(Gold, "12,7 15,8 18,6 21,8 24,6 27,7")
            .Box(Gold, 29, 5, 30, 10, 5).Box(Black, 11, 11, 28, 11, 1).Sights(0, 28, 12).Trim(Red, "-2,-2", 2)),
    ];

    /// <summary>
    /// The last two numbers of Hands follow the free end of the magazine, so change them together.
    /// The magazine of R4 ends at y -10 between x 12 and 14, and its hand point is 13, -10.5. R5
    /// has its magazine on top, up to y 11, so its point is 0, 11.5. The first two numbers lie at
    /// the lower edge of the front grip: in R1 that box spans x 16 to 26 from y 3, which gives 21,
    /// 2.5. R1 to R4 also have a Bolt part with a negative aside, opposite in sign to the bolt
    /// handles on the right side of the sniper rifles.
    /// </summary>
    private static (string, PixelDrawing)[] SubmachineGuns =>
    [
        ("R1", Blank.Part(Magazine).Line(Steel, 3, "12,6 12,4 13,-3 16,-9").Part().With(Grip(Black, Gunmetal))
            .Line(Steel, 1, "-5,8 -17,8 -17,1; -5,5 -17,5").Barrel(Steel, 26, 32).Box(Gunmetal, -5, 4, 26, 10, 5)
            .Box(Teal, 16, 3, 26, 7, 7).Ribs(Black, 18, 24, 4, 6).TallSights(-3, 24, 12, 10).Box(Gunmetal, -3, 11, -2, 11)
            .Part(Bolt, aside: -3).Box(Iron, 14, 8, 15, 9).Part().Hands(21, 2.5f, 16, -9)),
        ("R2", Blank.Part(Magazine).Box(Steel, -3, -12, 0, 2).Part().With(Grip(Gunmetal, Olive)).Barrel(Steel, 14, 21)
            .Line(Iron, 1, "-8,10 -13,10 -13,3").Box(Gunmetal, -8, 4, 14, 11, 5).Box(Olive, 7, 3, 14, 7, 7)
            .Ribs(Black, 9, 13, 4, 6)
            .Trim(Iron, "-5,8 3,8").Part(Bolt, aside: -3).Box(Iron, 2, 9, 4, 10).Part().Sights(-7, 13, 12)
            .Hands(10, 2.5f, -2, -12.5f)),
        ("R3", Blank.Part(Magazine).Disc(Steel, 13, -1, 5.4f, 7).Trim(Black, "13,-1", 3).Part().With(Grip(Gunmetal, Walnut))
            .Shape(GunStock, "-5,9 -20,6 -20,-2 -5,4").Barrel(Steel, 16, 34).Ribs(Black, 18, 26, 6, 8)
            .Box(Gunmetal, -5, 4, 17, 10, 5).Shape(GunStock, "22,5 26,5 24,-3 21,-3").TallSights(-3, 33, 11, 9)
            .Part(Bolt, aside: -3).Box(Iron, 11, 8, 12, 9).Part().Hands(23, -3, 13, -7)),
        ("R4", Blank.Part(Magazine).Box(Steel, 12, -10, 14, 6).Part().With(Grip(Gunmetal, Brown))
            .Line(Gunmetal, 1, "-5,7 -18,7 -18,0 -5,4").Sleeve(Steel, -5, 27).Trim(Black, "17,7; 20,7; 23,7; 26,7; 2,8 9,8")
            .Barrel(Black, 28, 31).Part(Bolt, aside: -3).Box(Iron, 8, 8, 9, 9).Part().Sights(-3, 26, 10)
            .Hands(21, 4.5f, 13, -10.5f)),
        ("R5", Grip(Gunmetal, Black).Line(Gunmetal, 2, "-4,-6 12,-5 17,3").Barrel(Steel, 21, 29)
            .Shape(Khaki, "-17,9 19,9 23,6 21,3 -6,3 -10,-2 -17,-2", 5).Box(Black, -18, -2, -17, 9, 5)
            .Trim(Cocoa, "-14,5 -8,5; 12,6 14,6; 16,6 18,6").Box(Khaki, 8, 10, 16, 11, 5)
            .Part(Magazine).Box(Orange, -8, 10, 7, 11).Ribs(Brass, -6, 6, 10, 11).DotSight(Lime, 9, 12)
            .Hands(16, 2.5f, 0, 11.5f)),
    ];

    /// <summary>A revolver, whose cylinder lies in a window of the frame.</summary>
    private static PixelDrawing Revolver(PixelPaint frame, PixelPaint grip, PixelPaint cylinder) =>
        Trigger(frame).Shape(grip, "-2,5 2,3 1,-2 0,-7 -6,-7 -5,0", 5).Domed().Part(Round).Box(Brass, 1, 5, 2, 9).Part()
            .Shape(frame, "-3,4 -2,8 0,11 11,11 11,3 2,3")
            .Cut("3,4 9,4 9,10 3,10").Part(Cylinder, 6, 7).Box(cylinder, 3, 4, 9, 10, 9).Domed().Trim(Black, "5,6 9,6; 5,8 9,8")
            .Part(Hammer, -1, 6).Line(Black, 1, "-1,7 -3,9 -4,9", 1).Part().Mark(Fist, -1.6f, -0.8f);
}
