/*
 * Builds a seaside map in strips along z: open water with a pier and its big wheel, then a beach,
 * a promenade and a raised town below cliffs. HeightAt shapes the ground first, and Build floods
 * it up to Sea before the other methods add their parts. StiltHuts runs twice, the second time on
 * a mirrored site, so the layout has to stay symmetric about Middle. The plots held in fields are
 * shared, and the methods use their edges to join up with each other.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Piece;

namespace Quorvanel.Content;

/// <summary>A big wheel on a pier, between thatched huts on stilts, a crowded beach and a white town with blue domes.</summary>
internal static class SeaSideResortMap
{
    /// <summary>
    /// Sea is the height of both the water and the walking surfaces near it, and Feet is the first
    /// free cell above them. The town lies four cells higher.
    /// </summary>
    private const int Sea = 3, Feet = Sea + 1, Middle = 54, ShoreZ = 72, Town = Sea + 4;

    public static readonly MapPlan Plan = new(MapLayouts.Named("SeaSideResort"), Build)
    {
        Decor = Decor.Tree(SmoothSandstone, JungleLeaves, GreenChair),
        Start = (new(Middle + 0.5f, Feet, 80.5f), new(-10, 180)),
        IconView = (new(34, 14, -14), new(55, 16, 50)),
    };

    /// <summary>
    /// The pier head reaches 18 cells to either side of Middle, 36 to 72. The mirrored boardwalk
    /// relies on this to meet its far edge.
    /// </summary>
    private static readonly Plot _pier = (Middle - 4, 44, Middle + 4, 88), _pierHead = (36, 24, 72, 46);
    private static readonly Plot _beach = (3, ShoreZ, 105, 92), _promenade = (0, 94, 108, 102);

    private static readonly MapBlock[] _paints =
        [Plaster.Red, Plaster.Orange, Plaster.Yellow, Plaster.Lime, Plaster.Cyan, Plaster.Pink];

    private static readonly HouseStyle
        _whitewash = new(Mix.Panelled(Plaster.LightBlue, Plaster.White), Plaster.White)
        {
            RoofShape = RoofShape.Flat, Roofing = BlockSet.Quartz, Deck = Quartz, Floor = SmoothSandstone, Plinth = Plaster.Blue,
            Glazing = StainedPane.Blue, InnerWall = Mix.Panelled(Glazed.White, Plaster.LightBlue), Joinery = BlockSet.Birch,
            Rug = (Carpet.Blue, Carpet.White), HasPaintings = true, Sill = PrismarineStairs, Windows = WindowShape.Wide,
        },
        _thatched = new(JunglePlanks, JungleWood)
        {
            Roofing = BlockSet.Whole(HayBlock), Windows = WindowShape.Wide, Plinth = JunglePlanks, Deck = BirchPlanks,
            InnerWall = BirchPlanks, Ceiling = OakPlanks, Door = JungleDoor, Rug = (Carpet.Cyan, Carpet.Yellow),
        };

    private static readonly Piece
        _towels = Row(Wool.Cyan, Wool.White, Wool.Pink),
        _surfboard = Row(Plaster.Orange).Under(Plaster.Yellow),
        _sandPie = Row(Sandstone, Sand).Under(SandstoneWall);

    private static void Build(Site site)
    {
        site.Land(HeightAt, Sand, Sandstone).Flood(site.Whole, Sea, Sand);
        Pier(site);
        BigWheel(site.At(Middle, Feet, 33));
        StiltHuts(site);
        // Flips x across the whole map, so one method gives both rows of huts.
        StiltHuts(site.Mirrored(site.Whole.X2));
        WhiteTown(site);
        Beach(site);
        foreach (var (x, z, sail) in new[] { (12, 6, Wool.Red), (76, 12, Wool.Blue), (96, 6, Wool.Orange), (30, 50, Wool.Lime) })
            site.At(x, Sea, z).Dinghy(Plaster.White, sail);
        site.Enclose(site.Whole);
    }

    /// <summary>
    /// The ground rises from 0 to Sea across 30 cells around a shoreline that sways between z 68
    /// and 76. At x 0 it is 0 at z 46 and 3 at z 76. Beyond the promenade 4 is added, which gives
    /// 7, the height of Town, and the cliffs start to rise from z 131.
    /// </summary>
    private static float HeightAt(int x, int z)
    {
        var shore = ShoreZ + 4 * MathF.Sin(x / 11f);
        var cliffs = Noise.Ramp(131, 137, z) * (8 + 8 * Noise.Hills(x, z, 10));
        return Sea * Noise.Ramp(shore - 26, shore + 4, z) + (z > _promenade.Z2 ? Town - Sea : 0) + cliffs;
    }

    private static void Pier(Site site)
    {
        var planks = Mix.Stripes(1, BirchPlanks, OakPlanks);
        site.Fill(_pier, 1, Sea, planks).Fill(_pierHead, 1, Sea, planks);
        // Pairs of lamps stand at z 48, 56 and 64. The loop stops at ShoreZ, so the part of the
        // pier over the beach has none.
        for (var z = _pier.Z1 + 4; z < ShoreZ; z += 8)
            site.StreetLamp(_pier.X1, Feet, z).StreetLamp(_pier.X2, Feet, z);
        foreach (var (index, x) in new[] { 42, 48, 64, 70 }.Index())
            site.At(x, Feet, 44, Backward).Stall(index % 2 == 0 ? Wool.Pink : Wool.Cyan, index);
        site.Scatter(_pierHead, Sea, 16, Trades.Teddy, Trades.SweetJars, Pieces.Bench, Pieces.Barrels);
        site.Scatter(_pier, Sea, 8, Pieces.Bench, Pieces.Shrub, NoteBlock);
    }

    private static void BigWheel(Site site)
    {
        // The lowest car reaches down to 17 - 13 - 2 = 2, which leaves two free cells above the
        // pier. Keep that gap when changing Hub or Radius.
        const int Hub = 17, Radius = 13, Cars = 12;
        foreach (var z in new[] { -3, 3 })
            site.Beam((-8, 0, z), (0, Hub, z), Plaster.Red).Beam((8, 0, z), (0, Hub, z), Plaster.Red);
        var wheel = site.At(0, Hub, 0).Tube(Radius + 0.5f, 1, Quartz, bore: Radius - 0.6f).Tube(7.5f, 1, Plaster.Cyan, 6.5f);
        // Sine gives x and cosine gives y, so car 0 is at the top, (0, 13), and car 3 at the side,
        // (13, 0). With twelve cars and six paints, opposite cars share a colour.
        for (var car = 0; car < Cars; car++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * car / Cars);
            var (x, y) = ((int)MathF.Round(sin * Radius), (int)MathF.Round(cos * Radius));
            wheel.Beam((0, 0, 0), (x, y, 0), Quartz).Fill(x - 1, y - 2, -1, x + 1, y, 1, _paints[car % _paints.Length]);
            // Replaces only the outer ring of the car's middle layer, leaving paint above and
            // below as roof and floor.
            wheel.Walls(x - 1, y - 1, -1, x + 1, y - 1, 1, Glass);
        }
        // Seven cells from z -3 reach both pairs of supports. Coming last, the axle covers the
        // inner ends of the spokes.
        wheel.At(0, 0, -3).Tube(1.5f, 7, Glowstone);
    }

    /// <summary>Builds a boardwalk from the beach, with huts along it.</summary>
    private static void StiltHuts(Site site)
    {
        Plot walk = (20, 22, 23, ShoreZ + 4);
        site.Fill(walk, 1, Sea, BirchPlanks);
        foreach (var (index, plan) in new[] { "bbb bbb ___", "lll lll ___", "sss sss ___" }.Index())
        {
            // Turned Left from the edge of the boardwalk, the huts extend away from it. They start
            // at z 22, 39 and 56.
            var hut = site.At(walk.X1, Sea, walk.Z1 + index * 17, Left);
            new House(_thatched, plan).Entrance(Right, 1).Entrance(Left, 1).Build(hut);
        }
        // Links the boardwalk to the pier head, whose z range of 24 to 46 has to go on covering z
        // 36 to 38.
        site.Fill((walk.X2, 36, _pierHead.X1, 38), 1, Sea, BirchPlanks);
        site.Scatter(walk, Sea, 7, Melon, Sponge, Pieces.Shrub, _surfboard);
    }

    private static void WhiteTown(Site site)
    {
        Plot terrace = (0, _promenade.Z2 + 1, 108, 131);
        site.Floor(_promenade, Sea, Mix.Checker(Quartz, Plaster.LightBlue, 2)).Fill(terrace, Sea, Town, Landscape.Paving);
        // Tiles the front row of the terrace one cell below its top, as a band along the wall that
        // faces the promenade.
        site.Floor(terrace with { Z2 = terrace.Z1 }, Town - 1, Glazed.White);
        string[][] houses =
        [
            ["##tk fffk ffff ffff", "##hw bbhB bb__ ____"],
            ["##ww aaaa aaaa iiii", "##bb hhbb llll llll", "##__ ____ ____ ____"],
            ["##ok eeee eeee eeee", "##hw bbhB bbhB _hh_"],
            ["##tt uuuu uuqq uuqq", "##kk hhdd ll__ ll__"],
            ["##kk dddd dddd dddd", "##bw hhhh bbBB bbBB", "##__ ____ ____ ____"],
        ];
        // Houses stand 21 cells apart from x 4, and each second one is set back by two cells.
        foreach (var (index, storeys) in houses.Index())
        {
            var house = site.At(4 + index * 21, Town, 109 + index % 2 * 2);
            new House(_whitewash, storeys).Entrance(Backward, 1).Entrance(Forward, 3).Entrance(Right, 1).Build(house);
            // The height comes from the number of storeys in the plan, so a dome sits on its own
            // roof whether the house has two or three.
            house.Dome(4, storeys.Length * _whitewash.StoreyHeight + 1, 13, 4.4f, 5, Plaster.Blue);
            house.Bush(16, 5, 0, 1.8f, Wool.Magenta).Pergola((9, -4, 15, -2), 1, BlockSet.Birch, Wool.Magenta);
            // Four steps fill z 99 to 102, the last rows of the promenade, and rise from Feet to
            // Town where the terrace begins at z 103.
            site.Flight(10 + index * 21, Feet, terrace.Z1 - 4, Town - Sea, 5, Forward, QuartzStairs, Quartz);
        }
        site.ScatterOutside(terrace, Town, 60, Pieces.Shrub, Pieces.CafeTable, Pieces.Vase, Pieces.FruitStand, Pieces.Barrels);
        site.ScatterOutside(_promenade, Sea, 28, Pieces.Bench, Pieces.Shrub, Trades.SweetJars);
    }

    private static void Beach(Site site)
    {
        var cabin = new HouseStyle(Quartz, Quartz) { Bay = 5, RoofShape = RoofShape.GableZ, Door = null };
        var changing = new Furnishing { Walls = [_surfboard, Wool.Cyan, Sponge] };
        // The index goes straight into _paints without wrapping, so a seventh cabin would need a
        // seventh paint or the lookup throws.
        foreach (var (index, x) in new[] { 5, 14, 23, 80, 89, 98 }.Index())
        {
            var stripes = Mix.Layers(1, _paints[index], Plaster.White);
            new House(cabin with { Wall = stripes, Trim = stripes, Windows = WindowShape.None }, "a")
                .With('a', changing).Entrance(Backward, 0).Build(site.At(x, Sea, 87));
        }
        // The index runs from 1 to 6 and never takes the first wool: x 10 gives 5 and x 30 gives
        // 1.
        foreach (var x in new[] { 10, 30, 40, 68, 78, 98 })
            site.Parasol(x, Feet, 80, Wool.All[1 + x % 6]).Place(x + 1, Feet, 79, Backward, Pieces.Deckchair);
        // The remainder varies the height: the palms are 11, 9, 9 and 10 cells high.
        foreach (var x in new[] { 35, 45, 63, 73 })
            site.Palm(x, Feet, 91, 9 + x % 3);
        site.ScatterOutside(_beach, Sea, 64, _towels, _surfboard, _sandPie, Melon, Sponge, Pieces.Deckchair);
    }
}
