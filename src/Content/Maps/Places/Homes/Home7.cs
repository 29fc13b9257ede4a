/*
 * Lays a floor of sand, walls the yard, raises a house from two text plans and dresses it with a
 * dome, awnings and an oasis. The general look comes from a HouseStyle and the rooms from
 * Furnishings, while Build adds by coordinates what the plans don't express. YardWall and Oasis
 * work on the same Site and need the lawn laid before them, since they replace parts of it.
 * EncloseHome reads the finished site and therefore closes the chain.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A house of sandstone in an oasis, with a blue dome, a roof terrace and a walled yard.</summary>
internal static class Home7
{
    private const int Lawn = HomeGround.Lawn, Ground = Lawn + 1;

    /// <summary>
    /// Static fields are set in the order of the text, so _style and _divan are still null while
    /// this one is created. Build may only run afterwards.
    /// </summary>
    public static readonly MapPlan Plan = new(MapLayouts.Named(nameof(Home7)), Build)
    {
        Start = (new(14.5f, 3, 6), new(-10, 0)),
        IconView = (new(31, 17, -5), new(12, 6, 20)),
    };

    private static readonly HouseStyle _style = new(SmoothSandstone, ChiseledSandstone)
    {
        Plinth = Sandstone, InnerWall = Mix.Panelled(Glazed.Cyan, Plaster.White),
        Ceiling = Mix.Stripes(1, JunglePlanks, Quartz), Floor = Mix.Checker(SmoothSandstone, Terracotta.Orange),
        Deck = HardenedClay, Joinery = BlockSet.Sandstone, Roofing = BlockSet.Sandstone, RoofShape = RoofShape.Battlements,
        Door = AcaciaDoor, Glazing = StainedPane.Cyan, Sill = SandstoneStairs, Rug = (Carpet.Cyan, Carpet.Yellow),
        Light = Glowstone,
    };

    private static readonly Furnishing _divan = new()
    {
        Once = [Piece.Row(Wool.Red, AcaciaStairs, AcaciaStairs, Wool.Red), Pieces.Treasure],
        Middle = [Piece.Row(Table).Under(PottedCactus)], Aisle = 4, HasRug = true, Density = 0.8f,
        Walls =
        [
            Piece.Row(Wool.Orange, AcaciaStairs), Piece.Row(SandstoneWall).Under(Glowstone),
            Piece.Row(Glazed.Orange).Under(PottedFern), Pieces.LowBookcase,
        ],
    };

    private static void Build(Site site)
    {
        site.LayLawn(Sand, Sandstone);
        YardWall(site);
        // The first text is the ground floor, the second the storey above. The stairs (#) stand in
        // the same columns of both. The upper hall (h) reuses the divan room without its one-time
        // pieces and its table.
        new House(_style,
            """
            kk##w
            ddlll
            ddlll
            """,
            """
            bb##_
            bbh__
            bbh__
            """).With('l', _divan).With('h', _divan with { Once = [], Middle = [] }).With('#', HomeGround.Landing)
            .Entrance(Backward, 2).Entrance(Right, 1).Build(site.At(3, Ground, 19));
        site.Fill(2, Ground, 32, 25, Ground, 32, Sandstone);
        // The dome rises 5.2 from row 15, over a disc in row 14, and the gold block caps it in row
        // 21.
        site.Disc(8, 25, 14, 14, 4.4f, ChiseledSandstone).Dome(8, 15, 25, 4.4f, 5.2f, Plaster.Cyan).Put(8, 21, 25, GoldBlock);
        site.Awning((17, 20, 22, 23), 9, Wool.Orange).Awning((16, 15, 21, 18), Ground, Wool.Red);
        site.Place(17, Ground, 17, Forward, Pieces.CafeTable);
        Oasis(site);
        site.EncloseHome(Plan.Layout);
    }

    private static void YardWall(Site site)
    {
        site.Walls((1, 2, 26, 33), Ground, Ground + 1, Sandstone);
        // Full blocks and slabs alternate on top of the wall, which gives it a notched edge.
        site.Walls((1, 2, 26, 33), Ground + 2, Ground + 2, Mix.Checker(SmoothSandstone, SandstoneSlab));
        // The gatehouse is filled as a solid slab and the arch is then cut out of it. The bars on
        // the next line close the opening and so have to come later.
        site.Fill(11, Ground, 2, 17, Ground + 4, 2, ChiseledSandstone).At(12, Ground, 2).Arch(5, 4, 1, SandstoneStairs);
        site.Fill(12, Ground, 2, 16, Ground + 2, 2, IronBars).Put(11, Ground + 5, 2, Glowstone).Put(17, Ground + 5, 2, Glowstone);
        site.Floor((13, 3, 15, 17), Lawn, Mix.Checker(SmoothSandstone, Glazed.Cyan));
    }

    private static void Oasis(Site site)
    {
        // A patch of grass wider than the pond is laid over the sand, so that green remains around
        // the water.
        site.Disc(7, 10, Lawn, Lawn, 5.4f, Grass).Pond(7, Lawn, 10, 3.4f, 3.8f, Grass);
        site.Palm(4, Ground, 15, 9).Palm(3, Ground, 5, 7).Palm(24, Ground, 13, 11).Palm(25, Ground, 31, 13);
        site.Column(11, 12, Ground, Ground + 2, SugarCane).Column(10, 14, Ground, Ground + 1, SugarCane);
        site.Column(23, 5, Ground, Ground + 2, Cactus).Column(21, 4, Ground, Ground + 1, Cactus);
        site.Scatter((2, 5, 12, 16), 0.25f, new Mix((Fern, 2), (OrangeTulip, 1), (TallGrass, 2)));
        site.Scatter((17, 3, 25, 13), 0.04f, DeadBush);
    }
}
