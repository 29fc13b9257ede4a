/*
 * Builds the desert town by shaping the land with its two courts, walling it in, and then
 * furnishing it one half at a time. Quarter is written once, in the coordinates of the blue half,
 * and is run for each half that the site yields. Only the wool and the floor row of the court
 * differ between those runs. HeightAt and Steps have to agree on the three rows between court and
 * street, since the stairs lie on the slope that HeightAt makes. The bazaar in the middle belongs
 * to both halves and is built once.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>
/// A walled desert town of alleys and flat roofs. The blue base is on a terrace, the red one in a sunken court.
/// </summary>
internal static class DustMap
{
    private const int Ground = 22;

    private static readonly TeamLayout _layout = MapLayouts.Named<TeamLayout>("Dust");

    public static readonly MapPlan Plan = new(_layout, Build)
    {
        Decor = Decor.Tub(ChiseledSandstone, JungleLeaves, PlainChair),
        Start = MapPlan.StartAt(_layout.Blue, _layout.Red),
        IconView = (new(52, 41, 46), new(74, 29, 76)),
    };

    /// <summary>
    /// The courts are half-turns of each other about the middle of the town, (71, 69.5): x 72 to 92
    /// becomes 142 - 92 = 50 to 70, and z 19 to 39 becomes 100 to 120. Move one and the other has
    /// to follow.
    /// </summary>
    private static readonly Plot _town = (8, 6, 134, 133), _blueCourt = (72, 19, 92, 39), _redCourt = (50, 100, 70, 120);

    private static readonly HouseStyle _sandstone = new(Sandstone, JunglePlanks)
    {
        Plinth = ChiseledSandstone, InnerWall = SmoothSandstone, Floor = Terracotta.White, Ceiling = JunglePlanks,
        Deck = HardenedClay, Door = null, Glazing = Cell.Air, Joinery = BlockSet.Sandstone, Roofing = BlockSet.Sandstone,
        RoofShape = RoofShape.Flat, Sill = JungleStairs, Rug = (Carpet.Red, Carpet.Yellow), Rooms = TownRooms.Desert, Light = Glowstone,
    };

    private static readonly HouseStyle[] _styles =
    [
        _sandstone,
        _sandstone with
        {
            Wall = Terracotta.Orange, Trim = SmoothSandstone, Deck = OakPlanks, RoofShape = RoofShape.Battlements,
            HasShutters = true,
        },
        _sandstone with
        {
            Wall = Mix.Layers(1, Plaster.Cyan, Plaster.Cyan, Quartz, Quartz, Quartz), Trim = Quartz, Deck = Terracotta.Cyan,
            Rug = (Carpet.Blue, Carpet.White),
        },
    ];

    /// <summary>
    /// Positions are those of the blue half. The place in the list also picks the style, so an
    /// entry put in the middle changes the look of the houses after it.
    /// </summary>
    private static readonly (Dwelling Kind, int X, int Z, Side Front)[] _houses =
    [
        (Dwelling.Depot, 12, 10, Forward), (Dwelling.Store, 37, 10, Forward), (Dwelling.Hut, 56, 10, Forward),
        (Dwelling.Inn, 100, 10, Forward), (Dwelling.Court, 39, 28, Backward), (Dwelling.Store, 12, 32, Right),
        (Dwelling.Hut, 27, 33, Left), (Dwelling.Court, 100, 28, Left), (Dwelling.Hut, 123, 34, Left),
        (Dwelling.Hut, 84, 46, Left), (Dwelling.Store, 37, 54, Backward), (Dwelling.Tall, 12, 55, Right),
        (Dwelling.Hut, 98, 58, Forward), (Dwelling.Hut, 118, 57, Backward),
    ];

    private static void Build(Site site)
    {
        var streets = Mix.Patches(6, Gravel, Sand, Sand, SmoothSandstone);
        // Street patches are used only inside the walls; the dunes outside are plain sand.
        site.Land(HeightAt, new Mix((x, y, z) => _town.Contains(x, z) ? streets.At(x, y, z) : Sand), Sandstone);
        var tiles = Mix.Checker(SmoothSandstone, Terracotta.White, 2);
        site.Floor(_blueCourt, _layout.Blue.Y - 1, tiles).Floor(_redCourt, _layout.Red.Y - 1, tiles);
        Steps(site, _blueCourt, _layout.Blue.Y - 1);
        Steps(site, _redCourt, _layout.Red.Y - 1);
        TownWall(site);
        // Passes each half the floor row of its own court, because one is raised and the other
        // sunken.
        foreach (var (half, wool) in site.Halves(_layout))
            Quarter(half, wool, (wool == Wool.Blue ? _layout.Blue : _layout.Red).Y - 1);
        Bazaar(site.At(71, Ground, 70));
        site.Enclose(_town);
    }

    private static float HeightAt(int x, int z)
    {
        // The ramp is 0 inside the town and up to 2 blocks beyond it, so the streets are level and
        // the dunes rise only outside the wall.
        var dunes = Ground + Noise.Ramp(2, 22, _town.DistanceTo(x, z)) * 22 * Noise.Hills(x, z, 24);
        // Inside the blue court this adds 3 rows, then 2, 1 and 0 at one, two and three blocks
        // from it. The red court is lowered in the same way.
        return dunes + Math.Max(0, 3 - Outside(_blueCourt, x, z)) - Math.Max(0, 3 - Outside(_redCourt, x, z));
    }

    /// <summary>
    /// DepthOf is negative outside the plot, so this is 0 inside and the distance in blocks beyond
    /// the edge.
    /// </summary>
    private static int Outside(Plot plot, int x, int z) => Math.Max(0, -plot.DepthOf(x, z));

    /// <summary>Builds stairs all around a court that is three rows above or below the streets.</summary>
    private static void Steps(Site site, Plot court, int level)
    {
        var isRaised = level > Ground;
        for (var step = 1; step <= 3; step++)
        {
            var ring = court.Grown(step);
            foreach (var side in Compass.All)
            {
                // With the streets at 22, a raised court at 25 gets stairs in rows 25, 24 and 23,
                // one above the slope. A sunken one at 19 gets them in rows 20, 21 and 22, in
                // place of the slope's top blocks. The facing turns round because one is climbed
                // inwards and the other outwards.
                site.Along(ring, isRaised ? level + 1 - step : level + step, side)
                    .Fill(0, 0, 0, ring.LengthOf(side) - 1, 0, 0, SandstoneStairs.Facing(isRaised ? Backward : Forward));
            }
        }
    }

    private static void TownWall(Site site)
    {
        site.Walls(_town, Ground, Ground + 8, Mix.Layers(1, Sandstone, Sandstone, HardenedClay, ChiseledSandstone, Sandstone));
        // Every other block is air, which makes the battlements. The towers come afterwards and
        // cover the corners.
        site.Walls(_town, Ground + 9, Ground + 9, Mix.Checker(SmoothSandstone, Cell.Air));
        foreach (var (x, z) in _town.Corners)
            site.Disc(x, z, Ground, Ground + 13, 3.6f, Sandstone).Dome(x, Ground + 14, z, 3.6f, 4, Plaster.Cyan);
    }

    private static void Quarter(Site site, MapBlock wool, int court)
    {
        foreach (var (index, (kind, x, z, front)) in _houses.Index())
            kind.Build(site, x, Ground, z, front, _styles[index % _styles.Length]);
        site.Path(6, Mix.Checker(HardenedClay, SmoothSandstone), (79, 43), (74, 60));
        // Uses the blue position for both teams, as the half itself is already turned; only the
        // row comes from the caller.
        site.At(_layout.Blue.X, court, _layout.Blue.Z).MarkBase(wool, BlockSet.Sandstone)
            .Cover(1, Terracotta.Orange, (-9, 8), (8, 8));
        site.At(58, Ground + 1, 60).Stall(Wool.Red, 0).At(21, 0, 1).Stall(Wool.Orange, 1);
        site.At(31, Ground, 62)
            .RoundTower(4.2f, 12, Mix.Layers(1, SmoothSandstone, SmoothSandstone, SmoothSandstone, Plaster.Cyan),
                BlockSet.Sandstone).At(0, 12, 0).Shrine(3, SandstoneWall, BlockSet.Prismarine);
        foreach (var (x, z, width) in new[] { (64, 47, 8), (93, 50, 7), (33, 16, 4), (111, 62, 7) })
        {
            // The wall is solid at first. The arch then opens all but one block at each end and
            // the top two of its seven rows, and the lamp sits just above the opening.
            site.Fill(x, Ground + 1, z, x + width - 1, Ground + 7, z + 1, ChiseledSandstone);
            site.At(x + 1, Ground + 1, z).Arch(width - 2, 5, 2, SandstoneStairs).Put(width / 2 - 1, 5, 0, Glowstone);
        }
        site.Cover(Ground + 1, Terracotta.Orange, (26, 29), (35, 25), (57, 23), (66, 36), (66, 55), (96, 44), (112, 25), (128, 28), (115, 55),
            (25, 51), (94, 66), (56, 68), (13, 51), (125, 13));
        site.Awning((14, 27, 19, 30), Ground + 1, Wool.Orange).Awning((44, 49, 50, 52), Ground + 1, Wool.Red);
        site.Awning((124, 50, 130, 54), Ground + 1, wool);
        site.At(76, Ground + 1, 11, Right).Lorry(10, Terracotta.Green, Terracotta.Brown);
        // The height comes from x, so it is the same in both halves: 65 gives 8 + 1 = 9.
        foreach (var (x, z) in new[] { (65, 24), (97, 24), (130, 21), (57, 57), (86, 63), (11, 29), (35, 50), (92, 10) })
            site.Palm(x, Ground + 1, z, 8 + x % 4);
    }

    /// <summary>Builds stalls around a well under a dome.</summary>
    private static void Bazaar(Site site)
    {
        // One row deeper towards negative z, because the town's middle lies between two blocks: 70
        // - 7 = 63 to 70 + 6 = 76 has its middle at 69.5.
        Plot hall = (-6, -7, 6, 6);
        site.Floor(hall.Grown(2), 0, Mix.Checker(Glazed.Orange, SmoothSandstone)).Walls(hall, 1, 6, SmoothSandstone)
            .Walls(hall, 7, 7, Glazed.Cyan);
        site.Floor(hall, 8, ChiseledSandstone);
        site.Roof(hall, 8, RoofShape.Battlements, BlockSet.Sandstone);
        site.Dome(0, 9, 0, 5.9f, 8, Mix.Layers(2, Plaster.Cyan, Plaster.Cyan, GoldBlock)).Column(0, 0, 18, 20, GoldBlock);
        foreach (var side in Compass.All)
        {
            var wall = site.Along(hall, 1, side);
            // Leaves four blocks of wall at each end, so the opening is 5 wide in a side of 13 and
            // 6 in a side of 14.
            wall.At(4, 0, 0).Arch(hall.LengthOf(side) - 8, 5, 1, SandstoneStairs);
            wall.Place(1, 0, 1, Forward, Pieces.FruitStand).Chandelier(3, 6, 3, 3, JungleFence, Glowstone);
        }
        site.Fill(-1, 1, -2, 1, 3, 1, Glazed.Cyan);
    }
}
