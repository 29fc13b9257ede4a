/*
 * Lays out the desert city and places its blocks, from the height of the land to the crates in the
 * streets. Plots for loot, roads and landmarks are reserved first, then Settle fits houses into
 * the districts around them and adds their plots to the same list. That shared list decides where
 * the land is level and where no plants grow, so it has to be complete before the land is made.
 * The building methods then run in a fixed order, because some later steps clear or cover what
 * earlier ones put down.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>
/// The city of the battle royale. Loot lies in its streets and squares; around it are an oil field, an airstrip, an oasis and
/// ruins in the dunes.
/// </summary>
internal static class DesertCityMap
{
    /// <summary>
    /// Things that stand on the ground begin at Ground + 1. Vehicles stand at Road + 1, the row
    /// that Streets digs out of the ground.
    /// </summary>
    private const int Ground = 4, Road = 3;

    /// <summary>
    /// Static fields are initialised from top to bottom, so this has to stay above Plan and _loot,
    /// which read it.
    /// </summary>
    private static readonly BattleRoyaleLayout _layout = MapLayouts.DesertCity;

    public static readonly MapPlan Plan = new(_layout, Build)
    {
        Decor = Decor.Tub(SmoothSandstone, JungleLeaves, PlainChair),
        Start = (new(132.5f, Ground + 1, 117.5f), new(-10, 0)),
        IconView = (new(56, 62, 22), new(128, 4, 124)),
        MiniMap = new("Skyrend/MiniMap", (0, 0, _layout.Max.X + 1, _layout.Max.Z + 1), 386),
    };

    /// <summary>
    /// Footprints of the loot regions without their heights, in the order of LootRegions. ClearLoot
    /// pairs the two by position, so this must not be sorted or filtered.
    /// </summary>
    private static readonly Plot[] _loot =
        [.. _layout.LootRegions.Select(box => new Plot(box.Min.X, box.Min.Z, box.Max.X, box.Max.Z))];
    /// <summary>
    /// Roads that meet overlap by two blocks (x 85 and 86, or z 111 and 112), so that their insides
    /// touch once Streets has dug away the kerbs.
    /// </summary>
    private static readonly Plot[] _roads = [(70, 20, 86, 240), (85, 70, 127, 79), (119, 100, 212, 112), (153, 111, 166, 166)];

    /// <summary>
    /// OilField and Airstrip repeat these sizes as plain numbers: the oil field is 178 - 96 = 82 by
    /// 44 - 8 = 36, which is its floor. A plot resized here needs the same change there.
    /// </summary>
    private static readonly Plot
        _park = (116, 114, 151, 154), _palace = (120, 157, 146, 183), _station = (194, 128, 212, 164),
        _oilField = (96, 8, 178, 44), _airstrip = (100, 214, 232, 238), _oasis = (8, 196, 56, 234), _ruins = (14, 14, 58, 50);

    private static readonly HouseStyle _adobe = new(Terracotta.White, HardenedClay)
    {
        Plinth = Sandstone, InnerWall = SmoothSandstone, Floor = JunglePlanks, Ceiling = BirchPlanks, Deck = SmoothSandstone,
        Door = null, Glazing = Cell.Air, Joinery = BlockSet.Jungle, Roofing = BlockSet.Sandstone, RoofShape = RoofShape.Flat,
        Rooms = TownRooms.Desert, Light = Glowstone,
    };

    /// <summary>
    /// Plinth, Ceiling, Door and RoofShape are not set here and come from _adobe, so changing them
    /// there also changes these houses.
    /// </summary>
    private static readonly HouseStyle _concrete = _adobe with
    {
        Wall = Quartz,
        Trim = Plaster.Cyan,
        InnerWall = Plaster.White,
        Floor = PolishedDiorite,
        Deck = SmoothStone,
        Windows = WindowShape.Wide,
        Glazing = StainedPane.LightBlue,
        Roofing = BlockSet.Diorite,
        Joinery = BlockSet.Diorite,
        Rug = (Carpet.Gray, Carpet.Cyan),
        Rooms = TownRooms.Modern,
        Light = Lamp,
    };

    /// <summary>
    /// Four storeys on one grid of three rows and four bays. Dwelling.PlotAt measures the first
    /// storey alone, so the upper ones must not outgrow it.
    /// </summary>
    private static readonly Dwelling _offices = new("w##k ohho ohho", "w##o ohho ohho", "w##l bhhl bhhl", "_##_ ____ ____");

    /// <summary>The districts of the city. Each is filled with its kinds of houses, in turn, wherever one has room.</summary>
    private static readonly (Plot Area, HouseStyle[] Styles, Dwelling[] Kinds)[] _districts =
    [
        ((88, 80, 184, 99), [_concrete, _concrete with { Wall = Plaster.LightGray, Trim = Plaster.Orange }],
            [_offices, Dwelling.Store, Dwelling.Hut]),
        ((88, 48, 184, 68), [_concrete with { Wall = Bricks, Trim = Quartz }, _concrete], [Dwelling.Inn, _offices, Dwelling.Hut]),
        ((88, 112, 192, 212), [_concrete with { Wall = SmoothSandstone, Trim = Plaster.Blue }, _adobe with { Wall = EndBricks }],
            [_offices, Dwelling.Inn, Dwelling.Tall, Dwelling.Hut]),
        ((4, 76, 68, 194),
            [_adobe, _adobe with { Wall = Terracotta.Orange, RoofShape = RoofShape.Battlements },
                _adobe with { Wall = Sandstone }], [Dwelling.Court, Dwelling.Store, Dwelling.Tall, Dwelling.Hut]),
        ((174, 44, 238, 190),
            [_concrete with { Wall = IronBlock, Trim = Plaster.Red, Roofing = BlockSet.StoneBrick,
                RoofShape = RoofShape.LowHipped }], [Dwelling.Depot, Dwelling.Hut]),
    ];

    private static void Build(Site site)
    {
        List<Plot> taken = [.. _loot, .. _roads, _park, _palace, _station, _oilField, _airstrip, _oasis, _ruins];
        // ToList makes the lazy Settle run now. Each district then sees the plots reserved by
        // those before it, and HeightAt knows the plots of the houses. The houses themselves are
        // built later, on finished land.
        var houses = _districts.SelectMany(district => Settle(district.Area, district.Styles, district.Kinds, taken)).ToList();
        site.Land((x, z) => HeightAt(x, z, taken), Mix.Patches(11, RedSand, Sand, Sand, Sand, Sand), Sandstone);
        Streets(site);
        houses.ForEach(build => build(site));
        // The park is drawn around a point near its middle: its floor runs from 132 - 15 = 117 to
        // 132 + 18 = 150, one block inside the plot.
        Park(site.At(132, Ground, 134));
        Palace(site.At(_palace.X1 + 1, Ground, _palace.Z1 + 1));
        OilField(site.At(_oilField.X1, Ground, _oilField.Z1));
        Airstrip(site.At(_airstrip.X1, Ground, _airstrip.Z1));
        Outskirts(site);
        // Comes before ClearLoot, which removes what lands in a loot region, and before Station,
        // which clears its own yard.
        site.Scatter(site.Whole.Grown(-8), Ground, 260, Pieces.Crates, Pieces.CrateStack, Pieces.Barrels, Pieces.Hay,
            Pieces.Ores);
        ClearLoot(site);
        Station(site);
        // The oasis is in the taken list too, so it gets no desert plants here; Outskirts gives it
        // a grove of its own.
        site.Grove(site.Whole.Grown(-6), 13, Sand, Plant, where: (x, z) => taken.All(plot => plot.DistanceTo(x, z) > 2));
        site.Enclose(site.Whole);
    }

    private static float HeightAt(int x, int z, List<Plot> level)
    {
        // Stays 0 up to 3 blocks from the nearest plot and reaches 1 at 22 blocks, so the land is
        // level around buildings and turns into dunes gradually.
        var away = Noise.Ramp(3, 22, level.Min(plot => plot.DistanceTo(x, z)));
        // The second ramp raises a rim of up to 5 rows over the outer 16 blocks of the map. Both
        // terms are multiplied by away, so the airstrip stays flat although it ends 4 blocks from
        // the edge.
        return Ground + away * (10 * Noise.Hills(x, z, 28) + Noise.Ramp(16, 0, new Plot(0, 0, 242, 242).DepthOf(x, z)) * 5);
    }

    /// <summary>
    /// Finds and reserves places for the houses of a district. Each function that it returns builds one house.
    /// </summary>
    private static IEnumerable<Action<Site>> Settle(Plot area, HouseStyle[] styles, Dwelling[] kinds, List<Plot> taken)
    {
        // Counts houses, not cells tried, so a cell without room does not skip a style or a kind.
        // With two styles and three kinds, house 4 gets style 0 and kind 1.
        var count = 0;
        foreach (var (x, z) in area.Cells.Where(cell => cell.X % 2 == 0 && cell.Z % 2 == 0))
        {
            var (style, front) = (styles[count % styles.Length], Compass.All[(int)(Noise.Grain(x, z) * 4)]);
            // The last kind is the smallest, and fills the gaps.
            Dwelling[] choices = [kinds[count % kinds.Length], kinds[^1]];
            // The result is null when neither kind fits, and the cell is left empty.
            if (choices.FirstOrDefault(kind => HasRoom(kind.PlotAt(x, z, front, style))) is not { } chosen)
                continue;
            // The margin of 4 keeps an alley between houses, and also widens the level ground
            // around them. Fixed plots are in the list without it, so houses may stand closer to
            // those.
            taken.Add(chosen.PlotAt(x, z, front, style).Grown(4));
            count++;
            // Only the building is put off; the plot is already reserved. Each function keeps the
            // position, front and style of its own round of the loop.
            yield return site => chosen.Build(site, x, Ground, z, front, style);
        }

        // Testing the far corner is enough, because the near corner is itself a cell of the area.
        bool HasRoom(Plot plot) => area.Contains(plot.X2, plot.Z2) && !taken.Any(plot.Grown(1).Overlaps);
    }

    /// <summary>Builds the roads, which lie a row lower than the ground, between kerbs.</summary>
    private static void Streets(Site site)
    {
        // Lays the kerbs of all roads before any inside is dug. In a single loop, a later road
        // would put its kerb across the opening of an earlier one.
        foreach (var road in _roads)
            site.Walls(road, Ground, Ground, StoneSlab);
        foreach (var road in _roads)
            site.Floor(road.Grown(-1), Ground, Cell.Air);
        site.Roads(Road, _roads);
        site.At(73, Road + 1, 26).Car(Plaster.White);
        site.At(80, Road + 1, 44).Car(Plaster.Red);
        site.At(174, Road + 1, 105, Right).Lorry(11, Plaster.Orange, StainedGlass.LightBlue);
    }

    private static void ClearLoot(Site site)
    {
        // Relies on _loot having the order of LootRegions.
        foreach (var (box, plot) in _layout.LootRegions.Zip(_loot))
        {
            // Starts one row above the bottom of the region, so the floor it stands on is kept.
            site.Fill(plot, box.Min.Y + 1, site.Size.Y - 1, Cell.Air);
            // A raised region gets its floor from Station instead. Regions that begin west of the
            // main road, at x 70, get gravel; the others get tiles.
            if (box.Min.Y == Ground)
            {
                site.Floor(plot, Ground, plot.X1 < 70 ? Mix.Patches(3, Gravel, SmoothSandstone, SmoothSandstone)
                    : Mix.Checker(SmoothStone, PolishedDiorite));
            }
        }
    }

    private static void Plant(Site site, float luck)
    {
        // Luck chooses the plant and its size. Palms get 7 to 10, as 0.34 gives 7 + 3, and a
        // cactus ends at row 1 to 3, as 0.79 gives 3.
        if (luck < 0.35f)
            site.Palm(0, 0, 0, 7 + (int)(luck * 10));
        else if (luck < 0.8f)
            site.Column(0, 0, 0, (int)(luck * 4), Cactus);
        else
            site.Boulder(0, 0, 0, 2.2f, HardenedClay);
    }

    private static void Park(Site site)
    {
        // The parts of the monument are stacked by number: base in rows 1 to 2, pillar in 3 to 20,
        // gold in 21 to 22. Changing one means moving those above it.
        site.Floor((-15, -19, 18, 19), 0, Sand).Fill(-1, 1, -1, 1, 2, 1, ChiseledQuartz).Column(0, 0, 3, 20, QuartzPillar);
        site.Column(0, 0, 21, 22, GoldBlock);
        foreach (var (x, z) in new[] { (-6, -11), (7, -11), (-6, 11), (7, 11), (14, -12), (14, 12) })
            site.Palm(x, 1, z, 8);
        site.Scatter((-15, -19, 18, 19), 0.06f, DeadBush).Column(-5, -14, 1, 3, Cactus).Column(6, -8, 1, 4, Cactus);
    }

    private static void Palace(Site site)
    {
        var style = _adobe with
        {
            Wall = Quartz,
            Trim = Glazed.Cyan,
            Height = 4,
            HasPosts = true,
            Windows = WindowShape.Tall,
            Floor = Mix.Checker(Quartz, Glazed.Blue),
            Roofing = BlockSet.Quartz,
            RoofShape = RoofShape.Battlements,
        };
        new House(style, "k###yy deeeel deeeel deeeel deeeel hhhhhh", "b###BB h^^^^h h^^^^h h^^^^h h^^^^h hhhhhh")
            .Entrance(Backward, 2, 3).Entrance(Left, 0).Entrance(Right, 2).Build(site);
        // The middle of the 0 to 24 square is 12. The dome starts at row 13 and is 11 high, so the
        // rod begins at row 24.
        site.Dome(12, 13, 12, 8.5f, 11, GoldBlock).Column(12, 12, 24, 27, EndRod);
        foreach (var (x, z) in new Plot(0, 0, 24, 24).Corners)
            site.Disc(x, z, 12, 20, 1.5f, QuartzPillar).Disc(x, z, 18, 18, 2.4f, QuartzSlab).Cone(x, z, 21, 4, 2, Plaster.Cyan);
    }

    /// <summary>Builds a loading deck, high on posts, with containers beside it.</summary>
    private static void Station(Site site)
    {
        // Single throws unless exactly one loot region lies above the ground, so the layout must
        // have just one raised deck.
        var deck = _layout.LootRegions.Single(box => box.Min.Y > Ground);
        var (plot, y) = (new Plot(deck.Min.X, deck.Min.Z, deck.Max.X, deck.Max.Z), deck.Min.Y);
        site.Floor(plot, y, IronBlock);
        site.Fill(plot.X1 - 1, y, plot.Z1, plot.X1 - 1, y, plot.Z2, Mix.Checker(Plaster.Yellow, Plaster.Black));
        foreach (var (x, z) in (plot with { X1 = plot.X1 - 1 }).Corners)
            site.Column(x, z, Ground + 1, y - 1, DioriteWall);
        // Removes scattered crates from the yard before the stairs and containers are placed in
        // it.
        site.Fill(_station with { Z2 = plot.Z1 }, Ground + 1, Ground + 2, Cell.Air);
        // The start is a fixed four blocks before the deck, while the rise follows the height in
        // the layout.
        site.Flight(plot.X1, Ground + 1, plot.Z1 - 4, y - Ground, plot.Width, Forward, DioriteStairs, IronBlock);
        Container(site.At(203, Ground + 1, 130), Plaster.Red);
        Container(site.At(208, Ground + 1, 134), Plaster.Blue);
        Container(site.At(204, Ground + 1, 155), Plaster.Green);
    }

    /// <summary>
    /// Iron frames fall at z 0, 4 and 8. The clearing runs through both ends, which leaves a
    /// passage two wide and three high to walk through.
    /// </summary>
    private static void Container(Site site, MapBlock paint) =>
        site.Fill(0, 0, 0, 3, 3, 8, new Mix((_, _, z) => z % 4 == 0 ? IronBlock : paint)).Clear(1, 0, 0, 2, 2, 8)
            .Put(1, 3, 4, Lamp).Put(2, 0, 5, Barrel);

    private static void OilField(Site site)
    {
        site.Floor((0, 0, 82, 36), 0, Mix.Patches(6, CoalOre, Gravel, Sand, Sand));
        // Gives tanks at x 10, 27 and 44. Each pipe runs 16 blocks on, up to the pipe of the next
        // tank.
        for (var x = 10; x < 50; x += 17)
        {
            site.Disc(x, 24, 1, 9, 6.4f, Mix.Layers(1, Quartz, Quartz, Quartz, Quartz, Quartz, Quartz, Quartz, Plaster.Red));
            site.Dome(x, 10, 24, 6.4f, 2, IronBlock);
            site.Fill(x, 1, 10, x, 1, 17, Plaster.Yellow).Fill(x, 1, 10, x + 16, 1, 10, Plaster.Yellow);
        }
        foreach (var (x, z) in new[] { (66, 10), (72, 27) })
        {
            foreach (var corner in Plot.Around(x, z, 4).Corners)
                site.Beam((corner.X, 1, corner.Z), (x, 23, z), Mix.Layers(4, Plaster.Red, Plaster.White));
            // The rails follow the lean of the legs, which narrow from 4 at row 1 to 0 at row 23:
            // about 2.9 at row 7 and 1.6 at row 14.
            site.Walls(Plot.Around(x, z, 3), 7, 7, IronBars).Walls(Plot.Around(x, z, 2), 14, 14, IronBars);
            site.Column(x, z, 1, 22, NetherBrickFence).Put(x, 24, z, Netherrack).Put(x, 25, z, Fire);
        }
    }

    private static void Airstrip(Site site)
    {
        site.Floor((0, 10, 132, 22), 0, Powder.Gray).Floor((4, 16, 128, 16), 0, Mix.Stripes(4, Powder.White, Powder.Gray));
        site.Floor((60, 0, 132, 9), 0, SmoothStone);
        site.At(122, 0, 4).RoundTower(4.2f, 14, Mix.Layers(3, Plaster.Red, Quartz), BlockSet.Diorite).At(0, 14, 0)
            .Shrine(3, IronBars, BlockSet.Diorite, RoofShape.Flat);
        // Turned so that the plane's own z axis, from tail to nose, lies along the runway.
        var plane = site.At(70, 1, 14, Right);
        plane.Ball(0, 3, 12, 2.4f, 2.4f, 13,
            new Mix((_, y, z) => y == 4 && z % 2 == 0 ? StainedGlass.LightBlue : y == 2 ? Plaster.Blue : Quartz));
        plane.Fill(-11, 4, 12, 11, 4, 15, QuartzSlab.Upper).Fill(-4, 4, 0, 4, 4, 2, QuartzSlab.Upper);
        plane.Fill(0, 4, 0, 0, 8, 2, Plaster.Blue).Put(0, 0, 19, CoalBlock).Fill(-1, 0, 10, 1, 0, 10, CoalBlock);
        plane.Fill(-6, 3, 14, -6, 3, 16, Fan).Fill(6, 3, 14, 6, 3, 16, Fan);
    }

    private static void Outskirts(Site site)
    {
        site.Disc(30, 215, Ground, Ground, 18, Grass).Pond(28, Ground, 216, 10, 7, Grass);
        site.Field((42, 198, 55, 208), Ground, Wheat).Awning((12, 198, 18, 203), Ground + 1, Wool.Red);
        site.Grove(_oasis, 6, Grass, (tree, luck) => tree.Palm(0, 0, 0, 7 + (int)(luck * 5))).Scatter(_oasis, 0.1f, Fern);
        // Pillars stand where x divides by 6 and z by 7, which gives 7 by 4 of them. Their heights
        // vary with the noise of the cell.
        foreach (var (x, z) in _ruins.Grown(-4).Cells.Where(cell => cell.X % 6 == 0 && cell.Z % 7 == 0))
        {
            site.Fill(x, Ground + 1, z, x + 1, Ground + 1 + (int)(Noise.Grain(x, z) * 9), z + 1,
                Mix.Layers(1, ChiseledSandstone, SmoothSandstone, Sandstone));
        }
        site.Floor(_ruins.Grown(-3), Ground, Mix.Patches(4, Sand, EndBricks, Sand));
    }
}
