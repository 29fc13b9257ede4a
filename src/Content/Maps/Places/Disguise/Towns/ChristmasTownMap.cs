/*
 * Builds a snowy town around a square with a giant figure. Build lays the land and the lanes, then
 * walks the lot table to set one gingerbread house on each plot, and goes on to the square, the
 * toy factory, the train, the rink and the trees. Houses, factory and train share the furnishings
 * and the gift pieces defined at the top, and the factory varies the houses' style. Scattering,
 * snow and the enclosure come last because they depend on what already stands.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Streets of gingerbread houses around a giant Father Christmas, with a toy factory, a train and a rink.</summary>
internal static class ChristmasTownMap
{
    private const int Ground = 2, Feet = Ground + 1, Middle = 76, SquareZ = 92, SquareRadius = 25, TrackZ = 22;

    public static readonly MapPlan Plan = new(MapLayouts.Named("ChristmasTown"), Build)
    {
        Decor = Decor.Tub(SpruceWood, SpruceLeaves, RedChair),
        Start = (new(Middle + 0.5f, Feet, 60.5f), new(-18, 0)),
        IconView = (new(72, 22, 48), new(77, 17, 96)),
    };

    private static readonly HouseStyle _style = new(Terracotta.Brown, SnowBlock)
    {
        Floor = BirchPlanks, Ceiling = SprucePlanks, InnerWall = Mix.Panelled(Plaster.Green, SmoothSandstone), Plinth = Bricks,
        Glazing = StainedPane.Yellow, Sill = QuartzStairs, Door = SpruceDoor, RoofShape = RoofShape.GableZ, SlopeCells = 9,
        Rug = (Carpet.Red, Carpet.White), HasPaintings = true,
    };

    private static readonly Piece[] _gifts =
    [
        Piece.Row(Wool.Red, Wool.Lime).Under(GoldBlock), Piece.Row(Wool.Blue).Under(Wool.Yellow), Wool.Red, EmeraldBlock,
        Piece.Row(SpruceWood).Under(SpruceLeaves).Under(Glowstone),
    ];

    private static readonly Furnishing
        _parlour = Furnishings.Living with { Once = [Pieces.Fireplace, Pieces.Sofa], Walls = [.. _gifts, Pieces.Bookcase] },
        _wrapping = new() { Middle = _gifts, Walls = [.. _gifts, Pieces.ClothStand] },
        _toyWorks = Furnishings.Workroom with { Middle = [Pieces.Workbench, Trades.Teddy, Trades.ToyBricks, Pieces.Machine] };

    /// <summary>
    /// Five icings against six house plans keep repeats apart: lot 6 uses plan 0 again, but with
    /// icing 1 instead of 0.
    /// </summary>
    private static readonly MapBlock[] _icings = [Plaster.Red, SnowBlock, Plaster.Green, SnowBlock, Plaster.Pink];

    private static readonly string[][] _houses =
    [
        ["##kk llll llll", "##ww hhbb BBbb"], ["##tt qqqq qqqq", "##kk hlll blll"], ["##tt iiii iiii", "##bb hhhh yyll"],
        ["##gg zzzz zzzz", "##ww hlll hbbb"], ["##kk ffff ffff", "##bb hhhh BBbb"], ["##tt aaaa aaaa", "##kk ddll ddll"],
    ];

    /// <summary>The plots of the houses: the middle of each front, and the direction of the back of the house.</summary>
    private static readonly (int X, int Z, Side Back)[] _lots =
    [
        (66, 44, Left), (86, 44, Right), (46, 70, Left), (106, 70, Right), (46, 114, Left), (106, 114, Right),
        (66, 132, Left), (86, 132, Right), (22, 100, Forward), (130, 100, Forward), (22, 84, Backward), (130, 84, Backward),
        (28, 148, Forward), (124, 148, Forward),
    ];

    private static void Build(Site site)
    {
        site.Land((x, z) => Ground + site.Rim(x, z, 12) * (3 + 7 * Noise.Hills(x, z, 20)), SnowBlock, SnowBlock);
        Lanes(site);
        // The site is turned so that local +z points to the back of the house, and plan and icing
        // each wrap round their own list.
        foreach (var (index, (x, z, back)) in _lots.Index())
            Gingerbread(site.At(x, Ground, z, back), _houses[index % _houses.Length], _icings[index % _icings.Length]);
        Square(site.At(Middle, Feet, SquareZ));
        ToyWorks(site.At(Middle, Ground, 152));
        Train(site.At(20, Feet, TrackZ, Right));
        Rink(site.At(30, Ground, 44));
        foreach (var (x, z) in new[] { (122, 44), (40, 134), (112, 134) })
            ChristmasTree(site.At(x, Feet, z));
        // Firs stay within 13 blocks of the edge, clear of the streets.
        site.Firs(7, SnowBlock, (x, z) => site.Whole.DepthOf(x, z) < 13);
        site.ScatterOutside(site.Whole.Grown(-11), Ground, 300,
            [.. _gifts, SnowBlock, Pieces.Logs, PackedIce, Piece.Row(SnowBlock).Under(SnowBlock).Under(Pumpkin)]);
        // Snow lies on the trees alone, because a disguised player can't stand still in a cell that holds snow.
        site.Snow(0, 0, site.Whole.X2, site.Whole.Z2, block => block.IsLeaves ? 0.3f : 2).Enclose(site.Whole);
    }

    private static void Lanes(Site site)
    {
        // The numbers are weights out of 8, so about five cobbles in eight are brick.
        var cobbles = new Mix((Bricks, 5), (PolishedGranite, 2), (SnowBlock, 1));
        // The main street stops 5 blocks short of the track's centre line and ends at the toy
        // factory's front.
        site.Path(11, cobbles, (Middle, TrackZ + 5), (Middle, 152)).Path(7, cobbles, (14, SquareZ), (138, SquareZ));
        site.Path(5, cobbles, (20, 144), (132, 144)).Disc(Middle, SquareZ, Ground, Ground, SquareRadius + 3, cobbles);
        foreach (var z in new[] { 32, 58, 122, 140 })
        {
            // A cane's crook points to +x, so mirroring the one at x 69 turns both crooks away
            // from the street. The garland hangs between the two stems, from x 70 to 82.
            CandyCane(site.At(Middle - 7, Feet, z).Mirrored());
            CandyCane(site.At(Middle + 7, Feet, z));
            site.Garland(Middle - 6, Middle + 6, Feet + 6, z);
        }
    }

    private static void Gingerbread(Site site, string[] storeys, MapBlock icing)
    {
        // Only the roof changes with the icing. The walls, glazing and door come from the shared
        // style.
        new House(_style with { Roofing = BlockSet.Whole(icing) }, storeys).With('l', _parlour)
            .Entrance(Backward, 1).Entrance(Forward, 3).Entrance(Right, 1).BuildCentred(site);
        site.At(0, 11, -1).Figure(".ggg. g...g g...g .gRg.", 1, Wool);
        // A string of lights one block in front of the wall, at the level where the upper storey
        // begins. The six stripes put snow between each pair of coloured or glowing blocks.
        site.Fill(-7, 5, -1, 7, 5, -1, Mix.Stripes(1, Plaster.Red, SnowBlock, Glowstone, SnowBlock, Plaster.Lime, SnowBlock));
        site.Fill(4, 13, 8, 5, 19, 9, Bricks);
    }

    private static void Square(Site site)
    {
        FatherChristmas(site);
        foreach (var (turn, side) in Compass.All.Index())
        {
            // Turns 0 to 3 give gift sizes 2, 3, 2, 3 and wool entries 2, 5, 8 and 11, so the four
            // gifts differ in colour.
            var quarter = site.At(0, 0, 0, side).Present(9, 0, 9, 2 + turn % 2, Wool.All[2 + 3 * turn], GoldBlock);
            // The second offset counts from the first stall, not from the centre, which puts the
            // green stall at x -12.
            quarter.At(8, 0, 19).Stall(Wool.Red, turn).At(-20, 0, 0).Stall(Wool.Green, turn + 1);
            quarter.LampPost(18, 0, 18, 4, SpruceFence, Glowstone, SpruceSlab);
        }
    }

    /// <summary>
    /// Stacks balls from the coat up to the hat. Parts that overlap are placed in the order in
    /// which they should show, so the beard follows the head and the gloves follow the sleeves.
    /// </summary>
    private static void FatherChristmas(Site site)
    {
        const int Belt = 10, Head = 21;
        // The belt is tested first, so the gold buckle interrupts the white strip down the middle
        // at y 9 and 10. White also trims the hem below y 6, and the rest is red.
        site.Ball(0, Belt + 1, 0, 7.4f, 8.4f, 6.4f, new Mix((x, y, _) =>
            y is Belt or Belt - 1 ? Math.Abs(x) < 2 ? GoldBlock : Wool.Black : y < 6 || x == 0 ? Wool.White : Wool.Red));
        // Skin shows only on the front upper half. The back and the lower half stay white as hair
        // and beard.
        site.Ball(0, Head, 0, 4.4f, 4.4f, 4.4f, new Mix((_, y, z) => y >= Head && z < 0 ? Terracotta.White : Wool.White));
        // The beard tops out at y 20, which leaves the nose free at y 21. The nose sits one block
        // in front of the head ball.
        site.Ball(0, Head - 4, -4, 3.4f, 3.9f, 2.9f, Wool.White).Put(0, Head, -5, Plaster.Pink);
        site.Disc(0, 0, Head + 3, Head + 3, 4.9f, Wool.White).Cone(0, 0, Head + 4, 7, 4.4f, Wool.Red);
        site.Ball(0, Head + 11, 0, 1.5f, 1.5f, 1.5f, Wool.White).Ball(6, 15, 7, 5, 6, 4.4f, Wool.Brown);
        // The hand height differs by side: 9 for the lowered arm and 21, level with the head, for
        // the raised one on the mirrored side.
        foreach (var (half, hand) in new[] { (site, 9), (site.Mirrored(), Head) })
        {
            half.Fill(2, 0, -3, 4, 1, 1, Wool.Black).Fill(2, 2, -1, 4, 4, 1, Wool.Black).Put(2, Head + 1, -4, Wool.Black);
            // The nine cells around the origin serve as y and z offsets, so nine parallel beams
            // make a sleeve 3 blocks thick.
            foreach (var (dy, dz) in Plot.Around(0, 0, 1).Cells)
                half.Beam((5, 15 + dy, dz), (10, hand + dy, dz - 1), Wool.Red);
            half.Ball(11, hand, -1, 2.2f, 2.2f, 2.2f, Wool.White);
        }
    }

    private static void ToyWorks(Site site)
    {
        var style = _style with { Wall = Plaster.Red, Bay = 5, Height = 4, HasPosts = true };
        new House(style with { RoofShape = RoofShape.Hipped, Roofing = BlockSet.Quartz },
            "##tttkkmm## eeegggggzzz eeegggggzzz eeegggggzzz", "##bbBBwoo## hhhhhhhhhhh eeh^^^^^hll eehhhhhhhll")
            .With('g', _toyWorks).With('e', _wrapping).With('l', _parlour)
            .Entrance(Backward, 1, 5, 9).Entrance(Left, 1).Entrance(Right, 1).Entrance(Forward, 3).BuildCentred(site);
        site.At(0, 12, -1).Sign("TOYS", Glowstone, Plaster.Green);
        // Disc takes x, z and then two heights, while Ball takes x, y, z, so 10 is the z of both
        // the chimney and its smoke.
        foreach (var x in new[] { -19, 20 })
            site.Disc(x, 10, 14, 29, 2.3f, Mix.Layers(2, Plaster.Red, SnowBlock)).Ball(x + 1, 32, 10, 3, 2, 2.4f, Wool.White);
    }

    private static void Train(Site site)
    {
        site.At(0, 0, -6).Track(124);
        // Carriages take slots 1 to 4 along the track and the locomotive slot 5, so another
        // carriage means moving the locomotive too. Emptying Middle keeps the aisle free of gifts.
        foreach (var (index, paint) in new[] { Plaster.Green, Plaster.Red, Plaster.Blue, Plaster.Yellow }.Index())
            site.At(0, 0, (index + 1) * Transport.CarriageLength).Carriage(paint, _wrapping with { Middle = [] });
        site.At(0, 0, 5 * Transport.CarriageLength).Locomotive(Plaster.Red);
    }

    private static void Rink(Site site)
    {
        // The ice replaces the ground at its own level, and the slab kerb stands one block higher
        // and one block further out.
        site.Disc(0, 0, 0, 0, 13.4f, Mix.Patches(5, PackedIce, Ice)).Ring(0, 0, 1, 1, 14.4f, SpruceSlab);
        site.At(0, 1, 0, Left).GiantSnowman();
    }

    private static void ChristmasTree(Site site)
    {
        const int Height = 22;
        // The weights add up to 25, so about 3 leaf blocks in 25 become lights or ornaments.
        site.Spruce(0, 0, 0, Height, 7, new Mix((SpruceLeaves, 22), (Glowstone, 1), (RedstoneBlock, 1), (GoldBlock, 1)));
        site.At(0, Height, 0).Figure("..y.. yyyyy .yyy. .y.y.", 1, Terracotta);
    }

    /// <summary>
    /// The stem ends at y 7. The crook runs over at y 8 and drops at x 3 to a lamp at y 6.
    /// </summary>
    private static void CandyCane(Site site) => site.Column(0, 0, 0, 7, Mix.Layers(1, Plaster.Red, Plaster.White))
        .Put(1, 8, 0, Plaster.Red).Put(2, 8, 0, Plaster.White).Put(3, 7, 0, Plaster.Red).Put(3, 6, 0, Glowstone);
}
