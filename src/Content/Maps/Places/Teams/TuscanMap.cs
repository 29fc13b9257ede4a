/*
 * Builds a river town for two teams on both sides of x = 91. Build shapes the land, cuts the river
 * into it, then calls Bank and Farmland for each site from Halves, so the blue side's coordinates
 * also make the red side, turned by half a circle. The middle bridge, the valley's wall, the
 * cypresses outside it and the flowers follow once for the whole site. Heights are not turned, so
 * each base gets its court from its own Y, and HeightAt levels the land there to match.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A town of ochre houses and tiled roofs on both banks of a river, among vineyards and cypresses.</summary>
internal static class TuscanMap
{
    private const int Ground = 23;

    private static readonly TeamLayout _layout = MapLayouts.Named<TeamLayout>("Tuscan");

    public static readonly MapPlan Plan = new(_layout, Build)
    {
        Decor = Decor.Tree(HardenedClay, BirchLeaves, GreenChair),
        Start = MapPlan.StartAt(_layout.Blue, _layout.Red),
        IconView = (new(86, 40, 38), new(94, 30, 86)),
    };

    private const int River = 91, MiddleZ = 80;

    private static readonly Plot _valley = (12, 8, 170, 153);

    private static readonly HouseStyle _ochre = new(Terracotta.White, SmoothSandstone)
    {
        Plinth = Cobblestone, Floor = HardenedClay, Ceiling = BirchPlanks, Deck = HardenedClay, Door = null, Glazing = Cell.Air,
        HasShutters = true, Roofing = BlockSet.Acacia, RoofShape = RoofShape.LowHipped, Rug = (Carpet.Green, Carpet.White),
        Rooms = TownRooms.Vineyard, Light = Glowstone,
    };

    private static readonly HouseStyle[] _styles =
        [_ochre, _ochre with { Wall = Powder.Yellow }, _ochre with { Wall = EndBricks, Roofing = BlockSet.Brick },
            _ochre with { Wall = Terracotta.Pink, Trim = Quartz }];

    /// <summary>
    /// Houses of the blue bank. Bank gives house n the style n % 4, so the twelve entries use each
    /// style three times, and inserting one changes the styles of those after it.
    /// </summary>
    private static readonly (Dwelling Kind, int X, int Z, Side Front)[] _houses =
    [
        (Dwelling.Inn, 57, 138, Backward), (Dwelling.Store, 68, 52, Forward), (Dwelling.Tall, 71, 96, Backward),
        (Dwelling.Court, 41, 42, Forward), (Dwelling.Store, 49, 96, Backward), (Dwelling.Depot, 20, 96, Backward),
        (Dwelling.Hut, 22, 53, Forward), (Dwelling.Inn, 71, 116, Right), (Dwelling.Tall, 71, 33, Right),
        (Dwelling.Hut, 52, 115, Right), (Dwelling.Store, 62, 13, Forward), (Dwelling.Hut, 15, 73, Right),
    ];

    private static void Build(Site site)
    {
        site.Land(HeightAt, Grass, Dirt);
        // Stone first, then air, then water: what remains is a quay wall one cell thick at x 86
        // and 96, a bed at Ground - 4, and water two cells deep whose top cell lies two below the
        // quay.
        site.Fill((River - 5, 0, River + 5, 161), Ground - 4, Ground, StoneBricks);
        site.Fill((River - 4, 0, River + 4, 161), Ground - 1, 45, Cell.Air);
        site.Fill((River - 4, 0, River + 4, 161), Ground - 3, Ground - 2, Water);
        foreach (var (half, wool) in site.Halves(_layout))
        {
            Bank(half, wool, (wool == Wool.Blue ? _layout.Blue : _layout.Red).Y - 1);
            Farmland(half);
        }
        Bridge(site.At(River - 6, Ground, MiddleZ + 4, Right), 8);
        // Within 4 cells of the river's middle the mix returns what is already there, so the wall
        // leaves the channel open.
        site.Walls(_valley, Ground + 1, Ground + 2,
            new Mix((x, y, z) => Math.Abs(x - River) > 4 ? MossyCobblestone : site[x, y, z])).Enclose(_valley);
        site.Grove(site.Whole, 7, Grass, (tree, luck) => Cypress(tree, 0, 0, 0, 7 + (int)(luck * 5)), where: (x, z) =>
            _valley.DistanceTo(x, z) > 2);
        site.Scatter(site.Whole, 0.05f, new Mix((TallGrass, 4), (Poppy, 3), (Allium, 1)));
    }

    /// <summary>
    /// Both ramps multiply the hills, so the ground is flat in the valley and along the river. Full
    /// height needs 12 cells of distance from the valley and 25 from the river; there a noise of
    /// 0.5 gives 23 + 8 = 31.
    /// </summary>
    private static float HeightAt(int x, int z)
    {
        var hills = Ground + Noise.Ramp(1, 12, _valley.DistanceTo(x, z)) * Noise.Ramp(5, 25, Math.Abs(x - River)) * 16
            * Noise.Hills(x, z, 22);
        // The level Y - 1 has to agree with the court that Build passes to Bank, or the base would
        // float or sink.
        hills = Landscape.Levelled(hills, x, z, Plot.Around(_layout.Blue.X, _layout.Blue.Z, 8), _layout.Blue.Y - 1, 1);
        return Landscape.Levelled(hills, x, z, Plot.Around(_layout.Red.X, _layout.Red.Z, 8), _layout.Red.Y - 1, 1);
    }

    private static void Bank(Site site, MapBlock wool, int court)
    {
        site.Path(46, Landscape.Paving, (62, 56), (62, 106)).Path(8, Landscape.Paving, (82, 12), (82, 150));
        site.Path(26, Landscape.Paving, (34, 74), (34, 84));
        site.Path(5, Gravel, (34, 66), (38, 34), (82, 29)).Path(5, Gravel, (44, 92), (45, 134), (82, 142));
        site.Floor((66, 70, 85, 91), Ground, Mix.Checker(PolishedGranite, SmoothSandstone, 2));
        foreach (var (index, (kind, x, z, front)) in _houses.Index())
            kind.Build(site, x, Ground, z, front, _styles[index % _styles.Length]);
        site.At(_layout.Blue.X, court, _layout.Blue.Z).MarkBase(wool, BlockSet.Brick);
        site.At(56, Ground + 1, 80).Fountain(3.6f, BlockSet.Diorite);
        LeaningTower(site.At(71, Ground, 80, Right));
        Bridge(site.At(River - 6, Ground, 31, Right), 5);
        foreach (var z in new[] { 14, 48, 66, 112, 146 })
        {
            site.Fill(River - 5, Ground + 1, z - 5, River - 5, Ground + 1, z - 1, CobblestoneWall);
            site.StreetLamp(River - 5, Ground + 1, z - 6);
            // A landing level with the water. The stairs at z + 2 and z + 3 climb from it to the
            // quay, where the wall, which ends at z - 1, leaves a gap.
            site.Fill(River - 4, Ground - 3, z, River - 3, Ground - 2, z + 3, StoneBricks);
            site.Put(River - 4, Ground - 1, z + 2, StoneBrickStairs.Facing(Backward));
            site.Put(River - 4, Ground, z + 3, StoneBrickStairs.Facing(Right)).Put(River - 4, Ground - 1, z + 3, StoneBricks);
        }
        site.At(68, Ground + 1, 90).Stall(Wool.Green, 1);
        site.At(82, Ground + 1, 70, Backward).Stall(Wool.Red, 2);
        site.Cover(Ground + 1, HayBlock, (47, 66), (46, 92), (66, 66), (68, 111), (83, 92), (82, 48), (67, 38), (44, 112), (66, 128),
            (38, 58), (82, 140), (56, 32));
    }

    private static void Farmland(Site site)
    {
        for (var z = 13; z < 31; z += 4)
        {
            // An x that leaves 0 or 1 when divided by 12 is a gap in the vines, such as 24 and 25.
            // At x = 21 a post stands below, as 21 % 3 is 0, and purple above, as 21 % 4 is 1.
            site.Fill(17, Ground + 1, z, 52, Ground + 2, z,
                new Mix((x, y, _) => x % 12 < 2 ? Cell.Air : y == Ground + 1 ? x % 3 == 0 ? OakFence : JungleLeaves : x % 4 == 1
                    ? Wool.Purple : OakLeaves));
        }
        site.Scatter((15, 34, 33, 48), 0.9f, Sunflower).Field((16, 118, 39, 128), Ground, Wheat);
        site.Pergola((26, 136, 36, 143), Ground + 1, BlockSet.Oak, OakLeaves);
        site.Place(30, Ground + 1, 138, Forward, Pieces.BenchTable);
        foreach (var (x, z) in new[] { (18, 134), (19, 147), (42, 148), (52, 139), (53, 149), (17, 66), (16, 91) })
            site.BroadTree(x, Ground + 1, z, 7, 3, AcaciaWood, AcaciaLeaves);
        foreach (var (x, z) in new[] { (41, 118), (41, 126), (48, 130), (35, 40), (35, 48), (57, 20), (28, 68), (28, 90) })
            Cypress(site, x, Ground + 1, z, 11);
    }

    /// <summary>
    /// For a height of 10 the ball reaches 5.5 up and down from y + 5. The trunk comes second, so
    /// that it replaces leaves at the foot.
    /// </summary>
    private static void Cypress(Site site, int x, int y, int z, int height) =>
        site.Ball(x, y + height * 0.5f, z, 1.7f, height * 0.55f, 1.7f, DarkOakLeaves).Column(x, z, y, y + 1, SpruceWood);

    /// <summary>Builds a white bell tower that leans to the right, with arcades around its storeys.</summary>
    private static void LeaningTower(Site site)
    {
        const int Storeys = 5, Height = 4;
        // Splits the circle into 16 equal parts of alternating colour. The sum runs from 0.5 to
        // 16.5, so numbers 0 and 16 are two halves of one part, and as both are even the colours
        // meet without a seam.
        var arcade = new Mix((x, _, z) => (int)(MathF.Atan2(z, x) * 8 / MathF.PI + 8.5f) % 2 == 0 ? Quartz : Terracotta.White);
        for (var storey = 0; storey < Storeys; storey++)
        {
            // Each storey moves one cell aside: storey 2 is shifted by 2, its shaft fills heights
            // 9 to 11 and its wider ledge height 12.
            site.At(storey, storey * Height + 1, 0).Disc(0, 0, 0, Height - 2, 3.6f, arcade)
                .Disc(0, 0, Height - 1, Height - 1, 4.4f, Quartz);
        }
        site.At(Storeys, Storeys * Height + 1, 0).Ring(0, 0, 0, 0, 2.6f, QuartzPillar);
    }

    /// <summary>Builds a bridge that leads forward, from one quay to the other.</summary>
    private static void Bridge(Site site, int width)
    {
        // The deck is 13 cells long. From a start at River - 6 it reaches one cell beyond the quay
        // wall on either side.
        site.Fill(0, 0, 0, width - 1, 0, 12, Landscape.Paving);
        foreach (var x in new[] { 0, width - 1 })
        {
            site.Fill(x, 0, 1, x, 1, 11, SmoothSandstone).Fill(x, 2, 4, x, 2, 8, SandstoneSlab);
            site.Put(x, -1, 2, SandstoneStairs.Upper.Facing(Forward)).Put(x, -1, 10, SandstoneStairs.Upper.Facing(Backward));
            site.LampPost(x, 2, 1, 2, SandstoneWall, Lamp, SandstoneSlab);
            site.LampPost(x, 2, 11, 2, SandstoneWall, Lamp, SandstoneSlab);
        }
    }
}
