/*
 * Holds tables of name and drawing for the heavy guns and for things held without a gun's
 * mechanism, plus two drawings that other code shares. Rocket and GrenadeBody are public because
 * ShotGenerator also turns them into projectile models, so a change to either shows in flight too.
 * The chains switch between the body and moving parts with Part, and some reopen a part later to
 * add shapes that must move with it. All joins both tables and builds the drawings anew when read.
 */
using static Quorvanel.Content.GunParts;
using static Quorvanel.Content.Handles;
using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>The drawings of shotguns, the machine gun, the launcher, grenades and melee weapons. Edges look down.</summary>
internal static class HeavyArms
{
    /// <summary>
    /// Firearms come first, then the others. Rocket and GrenadeBody are not entries of their own
    /// here; GrenadeBody is contained in O5, while the rocket must be fetched separately.
    /// </summary>
    public static (string, PixelDrawing)[] All => [.. Firearms, .. Others];

    /// <summary>The rocket that sticks out of the loaded launcher.</summary>
    public static PixelDrawing Rocket => Blank.Barrel(Steel, 29, 33, 9)
        .Shape(Olive, "32,8 32,10 37,13 41,13 51,9 41,5 37,5", 9).Domed().Stain(Red, "45,4 45,14 52,9")
        .Trim(Yellow, "39,4 39,14");

    /// <summary>A hand grenade without its pin and lever.</summary>
    public static PixelDrawing GrenadeBody => Blank.Ball(Olive, 0, 0, 6, 7.4f)
        .Trim(Pine, "-6,2 6,2; -6,-2 6,-2; -2,7 -2,-7; 2,7 2,-7").Trim(Yellow, "-5,5 5,5").Box(Steel, -2, 8, 2, 10, 5);

    /// <summary>
    /// H1 opens Barrels twice: first with the point 9, 4 at their rear end, then again after the
    /// receiver and hammer, so that the sights move with the barrels. In H4 the point of Cover, 21,
    /// 10, is the front end of its box from x 6 to 21. The tube of H6 ends at x 28 on the axis y 9,
    /// and Rocket starts at x 29 on the same axis, so move both together. ShotGenerator shifts the
    /// rocket by -40, -9, which brings its span of 29 to 51 to -11 to 11 around the origin.
    /// </summary>
    private static (string, PixelDrawing)[] Firearms =>
    [
        ("H1", Trigger(Steel).Shape(GunStock, "2,8 -4,7 -8,1 -8,-5 -2,-5 1,0 3,3", 5).Domed().Part(Round).Box(Red, 6, 5, 10, 6)
            .Box(Red, 6, 8, 10, 9).Part(Barrels, 9, 4).Barrel(Gunmetal, 9, 28, 9).Barrel(Steel, 9, 28, 6)
            .Box(GunStock, 10, 3, 21, 5, 5).Part().Box(Iron, 1, 4, 9, 10, 5).Trim(Brass, "4,7 6,7")
            .Part(Hammer, 1, 8).Line(Black, 1, "1,9 -1,10", 1).Part().Part(Barrels).Box(Iron, 9, 11, 10, 11)
            .TallSights(9, 27, 12, 11).Part().Hands(16, 2.5f, 8, 7).Mark(Fist, -4, -0.5f)),
        ("H2", Trigger(Gunmetal).Shape(GunStock, "0,8 -3,8 -3,7 -6,7 -6,6 -21,6 -21,-3 -6,1 -2,-2 1,-1 2,4", 5)
            .Box(Red, -22, -3, -21, 6, 5)
            .Barrel(Steel, 12, 43, 9).Box(Gunmetal, 12, 5, 38, 7).Part(Round).Box(Red, 5, 5, 8, 6).Box(Brass, 3, 5, 4, 6).Part()
            .Box(Gunmetal, 0, 4, 14, 10, 5).Part(Pump).Box(GunStock, 19, 3, 32, 7, 7).Ribs(Cocoa, 21, 30, 4, 6).Part()
            .Trim(Iron, "5,8 10,8").Sights(2, 42, 11).Hands(25, 2.5f, 6, 3.5f)),
        ("H3", Grip(Black, Gunmetal).Shape(Gunmetal, "-5,10 -19,10 -19,0 -15,0 -12,6 -5,5").Box(Steel, 14, 4, 37, 6)
            .Barrel(Steel, 14, 40, 9).Part(Round).Box(Crimson, 5, 4, 8, 5).Box(Brass, 3, 4, 4, 5).Part()
            .Box(Gunmetal, -5, 4, 16, 11, 5).Box(Red, 1, 5, 11, 9, 7).Ribs(Crimson, 2, 10, 6, 9).Trim(Gold, "1,5 11,5")
            .Box(Black, 18, 9, 34, 11, 5).Ribs(Iron, 20, 32, 10, 10).Sleeve(Black, 38, 42, 9)
            .Part(Pump).Box(Yellow, 20, 2, 31, 7, 7).Ribs(Black, 22, 29, 3, 6).DotSight(Red, 3, 12).Hands(25, 1.5f, 6, 3.5f)),
        ("H4", Blank.Part(Magazine).Box(Olive, 10, -9, 22, 0, 11).Trim(Yellow, "13,-5 19,-5").Part().With(Grip(Black, Gunmetal))
            .Shape(Gunmetal, "-5,10 -12,8 -21,9 -21,-1 -14,0 -11,4 -5,4", 5).Barrel(Steel, 20, 50, 8)
            .Line(Steel, 1, "39,5 44,-8 46,-8; 39,5 35,-8 33,-8").Box(Gunmetal, -5, 3, 22, 9, 7).Sleeve(Black, 23, 41, 8)
            .Ribs(Steel, 25, 39, 8, 9).Box(Gunmetal, -4, 10, 5, 11, 5).Part(Cover, 21, 10).Box(Gunmetal, 6, 10, 21, 11, 7)
            .Trim(Steel, "8,11 18,11")
            .Part(Belt).Box(Gold, 12, 1, 19, 8, 9).Trim(Brass, "12,2 19,2; 12,4 19,4; 12,6 19,6").Part()
            .Part(Handle, aside: 4).Line(Black, 2, "24,11 22,14 14,14").Part().Sleeve(Gunmetal, 48, 52, 8)
            .TallSights(-3, 47, 12, 10).Part(Bolt, aside: 4).Box(Iron, 2, 7, 3, 8).Part().Hands(30, 5, 16, -9.5f)),
        ("H6", Grip(Gunmetal, Walnut).Shape(Walnut, "14,6 17,6 16,-3 13,-3").Box(Gunmetal, -1, 4, 9, 6)
            .Sleeve(Gunmetal, -20, 28, 9).Shape(Steel, "-19,7 -19,11 -27,14 -27,4", 9).Domed()
            .Box(GunStock, -13, 6, 5, 12, 7).Domed().Box(Brass, -14, 6, -13, 12, 7).Box(Brass, 5, 6, 6, 12, 7)
            .Box(Black, 9, 12, 11, 13).DotSight(Azure, 7, 14).Hands(15, -3, 30, 7)),
    ];

    /// <summary>
    /// O1 to O3 lie along the x axis around y 0 and have no moving parts. In O2, Cut must follow
    /// the blade's Shape, since it takes notches out of what is already drawn, at x 11, 13, 15 and
    /// 17 on the upper edge. O5 puts GrenadeBody into the Projectile part and the ring with its
    /// wire into Pin, so the two can be handled apart.
    /// </summary>
    private static (string, PixelDrawing)[] Others =>
    [
        ("O1", Blank.Box(GunStock, -7, -1, 37, 1).Box(Strapped, -6, -2, 6, 1, 5).Box(Black, -8, -2, -7, 2, 5)
            .Shape(Red, "28,4 31,9 33,4 33,-3 38,-9 23,-9 28,-3").Shape(Iron, "23,-9 38,-9 39,-11 34,-13 27,-13 22,-11", 1)
            .Box(Crimson, 27, -2, 34, 2, 5)),
        ("O2", Blank.Box(Olive, -7, -2, 6, 2, 5).Domed().Ribs(Black, -4, 4, -2, 2).Box(Steel, -9, -2, -8, 2, 5)
            .Shape(Iron, "8,2 21,2 24,1 30,2 26,-2 20,-3 8,-3", 1).Trim(Steel, "10,0 20,0")
            .Cut("11,2 11,3; 13,2 13,3; 15,2 15,3; 17,2 17,3").Box(Gunmetal, 7, -5, 8, 4)),
        ("O3", Blank.Barrel(Yellow, -8, 40, 0).Sleeve(Black, -9, 7, 0).Ribs(Gunmetal, -7, 5, -2, 2).Sleeve(Black, 25, 30, 0)
            .Box(Steel, 30, -8, 39, 8, 9).Box(Iron, 29, 7, 40, 10, 11).Box(Iron, 29, -10, 40, -7, 11).Trim(Red, "30,0 39,0", 3)),
        ("O5", Blank.Part(GunFpvPart.Projectile).With(GrenadeBody).Part(Pin).Line(Iron, 1, "-1,11 3,11 7,6 8,0")
            .Arc(Gold, 1, -5, 10, 2.4f).Part()),
    ];
}
