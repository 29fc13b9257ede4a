/*
 * Builds a market square with a fountain, six shops on two sides, a town hall at one end and two
 * houses at the other. Build paves the ground first and then sets the houses on plots that end
 * where _square begins. TownHall works from its own origin, while MarketPlace and Backyards use
 * map coordinates and run after the houses. The enclosure closes the map last.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Market day: stalls around a fountain, between painted shops, an inn and the town hall with its belfry.</summary>
internal static class TownSquareMap
{
    private const int Ground = 2, Feet = Ground + 1;

    public static readonly MapPlan Plan = new(MapLayouts.Named("TownSquare"), Build)
    {
        Decor = Decor.Tub(Bricks, OakLeaves, PlainChair),
        Start = (new(50.5f, Feet, 27.5f), new(-8, 0)),
        IconView = (new(36, 26, 14), new(53, 6, 62)),
    };

    /// <summary>
    /// The shops end at x 7 + 16 = 23 on one side and start at 77 on the other, so they border this
    /// plot without overlapping it.
    /// </summary>
    private static readonly Plot _square = (24, 24, 76, 73);

    private static readonly BlockSet _slates = BlockSet.Whole(Terracotta.Blue);

    private static readonly HouseStyle _style = new(Plaster.White, DarkOakWood)
    {
        HasPosts = true, HasShutters = true, HasPaintings = true,
        Ceiling = Mix.Stripes(1, SprucePlanks, Plaster.White, Plaster.White),
        InnerWall = Mix.Panelled(SprucePlanks, SmoothSandstone),
    };

    /// <summary>
    /// X and Z are the low corner of the plot on the map whatever side the shop faces; Front only
    /// turns the house within it. Steps of 20 in z leave three free cells between plots of 17.
    /// </summary>
    private static readonly (int X, int Z, Side Front, MapBlock Paint, BlockSet Roof, Furnishing Trade)[] _shops =
    [
        (7, 22, Right, Powder.Yellow, BlockSet.Brick, Trades.Bakery),
        (7, 42, Right, Powder.LightBlue, BlockSet.DarkOak, Furnishings.Library),
        (7, 62, Right, Plaster.White, BlockSet.Acacia, Furnishings.Workroom),
        (77, 22, Left, Powder.Pink, BlockSet.StoneBrick, Trades.Florist),
        (77, 42, Left, Powder.Orange, BlockSet.Spruce, Trades.Apparel),
        (77, 62, Left, Powder.Lime, BlockSet.Brick, Trades.Grocer),
    ];

    private static void Build(Site site)
    {
        site.Land((_, _) => Ground, Grass, Dirt);
        site.Floor((5, 20, 95, 80), Ground, Landscape.Paving).Floor((45, 1, 55, 20), Ground, Landscape.Paving);
        // The disc and the ring replace paving laid just before, and the fountain stands on the
        // disc, so these steps keep their order.
        site.Disc(50, 49, Ground, Ground, 12.4f, Mix.Checker(SmoothSandstone, PolishedGranite));
        site.Ring(50, 49, Ground, Ground, 13.4f, Bricks).At(50, Feet, 49).Fountain(5.3f, BlockSet.StoneBrick);
        foreach (var (x, z, front, paint, roof, trade) in _shops)
        {
            // A plot from x to x + 16 is 17 cells, which holds four bays of four cells and a
            // closing wall. A wider plan needs a wider plot.
            new House(_style with { Wall = paint, Roofing = roof }, "##tt ssss ssss ssss", "##kk hhll bbll bb__")
                .With('s', trade).Entrance(Backward, 1, 2).Entrance(Forward, 3)
                .Build(site.Along((x, z, x + 16, z + 16), Ground, front));
        }
        TownHall(site.At(28, Ground, 75));
        // The two houses mirror each other about x 50: one covers 22 to 42, the other 58 to 78.
        // The paved lane from 45 to 55 passes between them.
        new House(_style, "kkt## fffff fffff", "bbw## hhhhh BBbb_").Entrance(Backward, 2).Entrance(Right, 0)
            .Build(site.Along((22, 6, 42, 18), Ground, Forward));
        new House(_style with { Wall = SprucePlanks, Roofing = BlockSet.Oak }, "ttttg ttttg ttttg")
            .Entrance(Backward, 1, 3).Entrance(Left, 1).Build(site.Along((58, 6, 78, 18), Ground, Forward));
        MarketPlace(site);
        Backyards(site);
        site.Enclose(site.Whole);
    }

    private static void TownHall(Site site)
    {
        new House(_style with
        {
            Wall = EndBricks,
            Trim = Bricks,
            Roofing = _slates,
            HasShutters = false,
            Windows = WindowShape.Tall,
            Sill = SandstoneStairs,
            SlopeCells = 5
        },
            "##ooowtyy## hhhhhhhhhhh oooeeeeeyyy oooeeeeeyyy",
            "##ooodddd## hhhhhhhhhhh lllh^^^hccc lllh^^^hccc")
            .Entrance(Backward, 1, 4, 6, 9).Entrance(Forward, 6).Entrance(Left, 2).Entrance(Right, 2).Build(site);
        // The hall is 11 bays wide, 45 cells, so its middle is x 22, which is also the middle of
        // this plot.
        Plot belfry = (19, 0, 25, 6);
        // The tower begins at height 10, above the two storeys, and is added after the house so
        // that it replaces the roof there.
        site.Fill(belfry, 10, 19, Bricks).Roof(belfry, 20, RoofShape.Hipped, _slates).Column(22, 3, 24, 25, GoldBlock);
        // Five columns from x 20 leave one cell of brick at either edge of the tower. Dots have no
        // block assigned, so the brick shows around the round face.
        site.At(20, 13, 0).Mural(
            """
            .ooo.
            oo#oo
            oo##o
            ooooo
            .ooo.
            """, ('o', GoldBlock), ('#', CoalBlock));
    }

    private static void MarketPlace(Site site)
    {
        MapBlock[] cloths = [Wool.Red, Wool.Blue, Wool.Yellow, Wool.Green];
        foreach (var (turn, side) in Compass.All.Index())
        {
            var edge = site.Along(_square, Feet, side);
            // The cloth is taken by turn without wrapping, so there must be at least as many
            // cloths as sides. The second stall wraps: at turn 3 it takes (3 + 1) % 4 = 0, the red
            // one.
            edge.At(18, 0, 9, Backward).Stall(cloths[turn], turn % 3);
            edge.At(36, 0, 9, Backward).Stall(cloths[(turn + 1) % cloths.Length], (turn + 1) % 3);
            // The frame's origin is at Feet, so y -1 is the ground itself. The grass patch from 4
            // to 6 lies around the tree planted at 5.
            edge.StreetLamp(21, 0, 4).StreetLamp(31, 0, 4).Fill(4, -1, 4, 6, -1, 6, Grass);
            edge.SlimTree(5, 0, 5, 10, 2.6f, BirchWood, BirchLeaves);
        }
        site.Scatter(_square.Grown(-3), Ground, 50, [Pieces.FruitStand, Pieces.Crates, Pieces.Bench, .. Pieces.FarmClutter]);
    }

    private static void Backyards(Site site)
    {
        site.Walls(site.Whole, Feet, Feet + 3, new Mix((StoneBricks, 3), (MossyStoneBricks, 1)));
        site.Field((5, 5, 17, 15), Ground, Mix.Stripes(4, Wheat, Carrots)).Pond(87, Ground, 10, 5, 4, Gravel);
        site.At(14, Feet, 88).Well(BlockSet.Cobble, BlockSet.Spruce);
        // The two x ranges form one pattern, so z > 83 applies to both. Trees grow only in the two
        // corners beside the town hall.
        site.Woods(8, Landscape.Foliage, (x, z) => z > 83 && x is < 23 or > 77);
        site.Scatter((2, 81, 97, 98), Ground, 30, Pieces.FarmClutter).Scatter((2, 2, 97, 21), Ground, 20, Pieces.YardClutter);
        site.Scatter((1, 22, 3, 80), Ground, 7, Pieces.YardClutter).Scatter((96, 22, 98, 80), Ground, 7, Pieces.YardClutter);
        site.Scatter(site.Whole, 0.12f, Landscape.Meadow);
    }
}
