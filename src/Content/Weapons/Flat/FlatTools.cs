/*
 * Supplies named drawings of tools, swords, bows and an arrow, which FlatWeaponGenerator joins
 * with its other drawings, looks up by weapon name and paints into icons. Each entry starts from a
 * handle or a blank drawing and chains outlines, bindings and gems onto it, with points written as
 * "x,y" pairs separated by spaces. The private groups feed the one public list, and the material
 * helpers keep the handles of the iron, golden and diamond tools alike. Bows are computed from a
 * pull instead, so that all stages share one set of formulas.
 */
using static Quorvanel.Content.Handles;
using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>
/// The drawings of tools in five materials, and of the bow. Edges look to the right, the direction of a strike.
/// </summary>
internal static class FlatTools
{
    /// <summary>
    /// The names are keys: each must equal what KeyOf in FlatWeaponGenerator returns for its
    /// weapon. The order here does not decide the order of the atlas, which follows
    /// FlatWeapons.All. Every read builds all drawings again, so a caller should keep the result.
    /// </summary>
    public static (string, PixelDrawing)[] All => [.. Shovels, .. Pickaxes, .. Axes, .. Hoes, .. Swords, .. Archery];

    /// <summary>
    /// Shared by the iron shovel, pickaxe, axe and hoe. The iron sword has a Hilt and repeats these
    /// swatches, so a new look for iron handles has to be made there too.
    /// </summary>
    private static PixelDrawing Ironwork(float top) => Haft(Walnut, top, Strapped, Steel);
    private static PixelDrawing Goldwork(float top) => Haft(Crimson, top, RedWrap, Gold);
    /// <summary>
    /// The gem sits at a fixed height near the lower end, so it stays in place whether the top is
    /// 40, as for the shovel, or 52, as for the hoe.
    /// </summary>
    private static PixelDrawing Gemwork(float top) => Haft(Navy, top, BlueWrap, Iron).Gem(Diamond, 0, 5, 3);

    /// <summary>
    /// Every head begins between 36 and 39, just below the handle's top of 40, so that the two
    /// overlap and no gap shows between them.
    /// </summary>
    private static (string, PixelDrawing)[] Shovels =>
    [
        ("Wooden Shovel", Shaft(Walnut, 40).Mirror(Oak, "2,36 6,39 6,53 4,55").Trim(Walnut, "0,36 0,44")),
        ("Stone Shovel", Shaft(Oak, 40).Shape(Stone, "-4,37 -8,43 -6,52 -1,58 5,54 8,46 5,38").Box(Rope, -2, 33, 2, 40)),
        ("Iron Shovel",
            Ironwork(40).Blade(Iron, "7,39 7,48 4,55 0,59").Box(Steel, -7, 38, 7, 39).Mirror(Steel, "2,33 2,42 0,47")),
        ("Golden Shovel", Goldwork(40).Blade(Gold, "2,38 6,36 9,40 8,48 0,59").Box(Brass, -2, 33, 2, 38).Gem(Red, 0, 45, 3)),
        ("Diamond Shovel", Gemwork(40).Blade(Diamond, "2,36 10,41 7,44 8,49 0,60").Mirror(Iron, "2,30 3,35 9,34 4,39 0,45")
            .Trim(White, "-4,46 -1,53")),
    ];

    private static (string, PixelDrawing)[] Pickaxes =>
    [
        ("Wooden Pickaxe", Shaft(Walnut, 54).Mirror(Oak, "0,50 8,49 14,45 18,39 10,43 0,43").Trim(Cocoa, "0,46", 3)),
        ("Stone Pickaxe", Shaft(Oak, 53).Shape(Stone, "-11,42 -11,48 -4,51 6,50 13,46 18,39 9,43 -3,43")
            .Line(Rope, 2, "-3,43 3,50; 3,43 -3,50")),
        ("Iron Pickaxe", Ironwork(50).Mirror(Iron, "0,51 8,50 15,45 20,37 13,42 7,45 0,45").Box(Steel, -2, 42, 2, 53)),
        ("Golden Pickaxe", Goldwork(50).Mirror(Gold, "0,56 4,51 10,49 17,43 18,34 14,40 8,43 5,41 0,42").Gem(Red, 0, 47, 3)),
        ("Diamond Pickaxe",
            Gemwork(50).Mirror(Diamond, "0,51 9,50 17,43 22,33 15,39 12,37 9,43 0,44").Mirror(Iron, "2,38 4,46 3,52 0,60")
                .Gem(Blue, 0, 47, 2)),
    ];

    /// <summary>
    /// Axe heads lie mostly on the right, where the edge is, so they need full outlines through
    /// Shape. Mirror gets only points with x of 0 or more and serves symmetrical pieces, such as
    /// the iron fitting of the diamond axe.
    /// </summary>
    private static (string, PixelDrawing)[] Axes =>
    [
        ("Wooden Axe", Shaft(Walnut, 54).Shape(Oak, "-5,40 -5,48 3,48 10,50 14,36 3,40").Trim(Cream, "13,37 10,49", 3)
            .Trim(Cocoa, "0,44", 2)),
        ("Stone Axe",
            Shaft(Oak, 54).Shape(Stone, "-7,43 -6,49 3,50 9,50 13,45 12,37 4,40").Line(Rope, 2, "-2,41 2,50; 2,41 -2,50")),
        ("Iron Axe", Ironwork(54).Shape(Iron, "2,48 8,52 14,46 16,39 13,30 9,32 8,39 2,41").Box(Steel, -6, 41, 2, 48)
            .Trim(White, "9,51 14,45 15,39 13,32", 2)),
        ("Golden Axe",
            Goldwork(52).Shape(Gold, "-11,44 -3,48 4,47 7,53 13,47 15,40 12,33 7,31 8,37 4,41 -3,41").Ball(Gold, 0, 54, 2.6f)
                .Gem(Red, 1, 44, 3)),
        ("Diamond Axe", Gemwork(50).Shape(Diamond, "2,45 6,48 7,53 14,46 16,39 13,32 7,28 8,35 2,39").Paired()
            .Mirror(Iron, "2,35 3,42 2,50 0,60").Gem(Blue, 0, 42, 2)),
    ];

    private static (string, PixelDrawing)[] Hoes =>
    [
        ("Wooden Hoe", Shaft(Walnut, 55).Shape(Oak, "-4,46 -4,51 8,51 14,45 16,37 10,37 8,46").Trim(Cocoa, "0,48", 2)),
        ("Stone Hoe", Shaft(Oak, 55).Shape(Stone, "-6,46 -5,52 5,53 14,46 18,36 10,37 5,45").Box(Rope, -2, 43, 2, 54)),
        ("Iron Hoe", Ironwork(50).Line(Steel, 3.4f, "0,44 0,52 5,52 9,48").Shape(Iron, "6,46 11,49 20,38 15,33 8,33")
            .Trim(White, "19,37 15,34 9,34", 2)),
        ("Golden Hoe", Goldwork(52).Shape(Gold, "-5,51 0,56 8,52 15,45 16,34 11,43 5,47 -2,46").Gem(Red, 0, 51, 2)),
        ("Diamond Hoe", Gemwork(52).Shape(Diamond, "0,55 8,52 16,44 20,36 19,27 14,38 12,36 8,44 0,47")
            .Shape(Iron, "-9,47 -2,54 0,59 2,53 2,43").Gem(Blue, 0, 50, 2)),
    ];

    /// <summary>
    /// Blades start at a height of 20, and the guards, added afterwards, span that height to cover
    /// the joint. A blade moved up or down needs its guard moved with it.
    /// </summary>
    private static (string, PixelDrawing)[] Swords =>
    [
        ("Wooden Sword", Hilt(Walnut, Walnut).Blade(Oak, "3,20 3,50 0,54").Box(Walnut, -6, 18, 6, 20)),
        ("Stone Sword", Hilt(Strapped, Stone).Shape(Stone, "-4,20 -5,31 -3,35 -5,42 -3,52 0,57 4,49 3,43 5,38 4,20")
            .Box(Rope, -5, 17, 5, 21)),
        ("Iron Sword",
            Hilt(Strapped, Steel).Blade(Iron, "3,20 3,54 0,60").Trim(Steel, "0,22 0,44").Mirror(Steel, "0,17 9,17 9,21 0,20")),
        ("Golden Sword", Hilt(RedWrap, Gold).Blade(Gold, "2,20 3,30 5,46 0,60").Mirror(Brass, "0,16 7,17 11,23 7,21 0,22")
            .Gem(Red, 0, 19, 3)),
        ("Diamond Sword", Hilt(BlueWrap, Diamond).Blade(Diamond, "3,20 6,27 4,30 4,52 0,60").Trim(White, "0,28 0,50")
            .Mirror(Iron, "0,15 6,17 12,16 13,24 8,21 3,22 0,26").Gem(Blue, 0, 20, 3)),
    ];

    /// <summary>
    /// The numbers in the names are one less than the pull: "Bow Pulling 0" is already drawn with a
    /// pull of 1, because a pull of 0 is the bow at rest.
    /// </summary>
    private static (string, PixelDrawing)[] Archery =>
    [
        ("Bow", Bow(pull: 0)),
        ("Bow Pulling 0", Bow(pull: 1)),
        ("Bow Pulling 1", Bow(pull: 2)),
        ("Bow Pulling 2", Bow(pull: 3)),
        ("Arrow", Blank.Box(Oak, 0, 6, 1, 52).Mirror(Red, "0,9 4,6 5,14 0,20").Trim(White, "-5,11 0,15 5,11", 2)
            .Blade(Iron, "0,49 5,46 0,60")),
    ];

    /// <summary>Draws a bow. The further it is pulled, the more its limbs bend and the further back its arrow lies.</summary>
    private static PixelDrawing Bow(int pull)
    {
        // Pulling moves the tips back and closer together around the middle height of 31. At rest
        // they are at (-5,8) and (-5,54), at a pull of 3 at (-8,11) and (-8,51).
        var tip = -5 - pull;
        var reach = 23 - pull;
        // At rest the string's middle lies level with the tips, which makes it straight; the
        // formula would give -7 there and bend it. Pulls of 1, 2 and 3 give -13, -19 and -25.
        var nock = pull == 0 ? tip : -7 - 6 * pull;
        var bow = Blank.Line(White, 1.2f, $"{tip},{31 - reach} {nock},31 {tip},{31 + reach}")
            .Line(Brown, 3.5f, $"{tip},{31 - reach} {2 - pull},14 6,22 4,31 6,40 {2 - pull},48 {tip},{31 + reach}")
            .Box(RedWrap, 2, 27, 6, 35).Line(Gold, 3, $"{tip},{31 - reach}; {tip},{31 + reach}");
        // The arrow's rear end is at x = 0 and its height is that of the string's middle, so that
        // moving it by the nock alone sets it on the string.
        var arrow = Blank.Line(Tan, 1, "0,31 34,31").Line(Red, 1, "3,29 7,29; 3,33 7,33").Shape(Iron, "32,27 41,31 32,35");
        return pull == 0 ? bow : bow.With(arrow, nock);
    }
}
