/*
 * Builds the snowy map for the layout named Christmas and offers it as Plan. Build receives an
 * empty site, lays the middle island with its tree, repeats one quarter of the decoration for each
 * side of the compass, and then puts islands and yards where the layout has generators and bases.
 * Yard is a callback that Bases runs with a site and the wool of a team. Later calls replace cells
 * of earlier ones, so the order of building is part of the design.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Four gingerbread yards in the snow around a Christmas tree as tall as a tower.</summary>
internal static class ChristmasMap
{
    /// <summary>
    /// Must stay above Plan, whose initialiser reads it, because static fields are set in the order
    /// of the text. The mixes and toys may follow Plan, as they are needed only once Build runs.
    /// </summary>
    private static readonly BedWarsLayout _layout = MapLayouts.Named<BedWarsLayout>("Christmas");

    public static readonly MapPlan Plan = new(_layout, Build)
    {
        Start = _layout.StartOfFirstTeam(),
        IconView = (new(126, 74, -16), new(100, 62, 80)),
    };

    private static readonly Mix _below = Mix.Layers(3, PackedIce, Diorite, Stone, Andesite),
        _candy = Mix.Layers(1, Wool.Red, Wool.White);

    private static readonly Piece[] _toys =
    [
        Piece.Row(Wool.Red, Wool.Lime).Under(Wool.Yellow), Piece.Row(Wool.Magenta).Under(Cake),
        Piece.Row(Wool.Blue).Under(Wool.Red).Under(CoalBlock), Piece.Row(Glazed.Red, Wool.Green).Under(Wool.White),
    ];

    private static void Build(Site site)
    {
        // Moves the origin, so that row 0 below is row 47 of the world and things that stand on
        // the snow start at row 1.
        var middle = site.At(102, 47, 103);
        middle.Island(0, 0, 0, 27, 27, 40, SnowBlock, _below).Ring(0, 0, 0, 0, 21, Mix.Checker(Wool.Red, Wool.White));
        Tree(middle);
        // Coordinates in this loop are turned with the side, so one call at (50, 14, 50) yields an
        // outlying island at each diagonal.
        foreach (var quarter in Compass.All.Select(side => middle.At(0, 0, 0, side)))
        {
            quarter.Present(19, 1, 5, 3, Wool.Red, GoldBlock).Present(6, 1, 20, 2, Wool.Blue, Wool.White);
            quarter.Present(16, 1, 16, 4, Wool.Lime, Wool.Red);
            quarter.At(-5, 1, 23).Snowman(0, 0, 0, Forward).Put(10, 0, 1, Chest);
            quarter.At(-15, 1, 15).Stall(Wool.Green, 0);
            quarter.At(-3, 1, 19).Garland(0, 6, 4, 0).Column(0, 0, 0, 4, _candy).Column(6, 0, 0, 4, _candy);
            quarter.Floor((-1, 7, 1, 24), 0, SprucePlanks);
            quarter.Spruce(12, 1, 21, 7, 2.2f, SpruceLeaves).Spruce(22, 1, 10, 5, 1.8f, SpruceLeaves);
            quarter.Scatter((3, 3, 17, 17), 0, 4, _toys);
            quarter.Island(50, 14, 50, 8, 8, 14, SnowBlock, _below).At(50, 15, 50).GiantSnowman();
            quarter.Island(66, -12, 44, 5, 5, 9, SnowBlock, _below).Spruce(66, -11, 44, 12, 3.5f, SpruceLeaves);
        }
        site.AtGenerators(_layout.Diamonds, ground =>
            ground.Island(0, 0, 0, 6, 6, 12, SnowBlock, _below).Shrine(2, _candy, BlockSet.Quartz));
        site.Bases(_layout, Yard).Equip(_layout, SprucePlanks);
    }

    /// <summary>Builds the Christmas tree: tiers of branches with lights and baubles, over a room between its roots.</summary>
    private static void Tree(Site site)
    {
        // The 60 is a multiple of the six baubles, so it leaves the choice unchanged for positive
        // sums but keeps the index from going negative. A sum of -5 gives 55 % 6 = 1, red wool,
        // where -5 % 6 would be out of range. Sums down to -60 are covered.
        MapBlock[] baubles = [Glowstone, Wool.Red, GoldBlock, SeaLantern, Wool.LightBlue, Wool.Magenta];
        var twigs = new Mix((x, y, z) =>
            Noise.Grain(x, y, z) < 0.07f ? baubles[(x + y + z + 60) % baubles.Length] : SpruceLeaves);
        // Tiers start 6 rows apart but are 11 high, so they overlap and leave no bare trunk. The
        // radius shrinks from 18 to 18 - 6 * 2.3 = 4.2, and the last tier starts at row 45.
        for (var tier = 0; tier < 7; tier++)
        {
            site.Cone(0, 0, 9 + tier * 6, 11, 18 - tier * 2.3f, twigs);
            site.Ring(0, 0, 9 + tier * 6, 9 + tier * 6, 18 - tier * 2.3f, SnowBlock);
        }
        // The trunk is first solid, then hollowed in rows 1 to 4, lined and given a ceiling. The
        // two crossing passages are cut last, since the wood or the lining would close them again.
        site.Disc(0, 0, 1, 8, 6.4f, SpruceWood).Disc(0, 0, 1, 4, 4.8f, Cell.Air).Disc(0, 0, 0, 0, 4.8f, Wool.Red);
        site.Ring(0, 0, 1, 4, 5.4f, Mix.Layers(1, Wool.Green, Wool.Red, BirchPlanks, BirchPlanks));
        site.Disc(0, 0, 5, 5, 4.8f, BirchPlanks).Clear(-7, 1, -1, 7, 3, 1).Clear(-1, 1, -7, 1, 3, 7);
        // Furniture follows the cutting of the passages and stands beside them, off the three
        // cells around each axis.
        foreach (var quarter in Compass.All.Select(side => site.At(0, 0, 0, side)))
        {
            quarter.Put(0, 4, 5, Glowstone).Put(2, 5, 2, Glowstone).Put(3, 1, 3, Wool.Yellow).Put(3, 2, 3, Cake);
            quarter.Put(2, 1, 4, Glazed.Red);
            quarter.Chandelier(9, 8, 9, 3, IronBars, Glowstone).Chandelier(0, 8, 11, 3, IronBars, Glowstone);
        }
        // The picture is 9 cells wide, so starting at -4 puts its middle column on the axis of the
        // tree.
        site.At(-4, 54, 0).Mural(
            """
            ....#....
            ...###...
            #########
            .#######.
            ..#####..
            .###.###.
            .#.....#.
            """, ('#', Glowstone));
    }

    /// <summary>Builds the yard of a team, which falls in two steps from the bed to the spawn.</summary>
    private static void Yard(Site site, MapBlock wool)
    {
        // The three islands have their tops at rows -2, -1 and 0, and each is smaller than the one
        // before, which makes the two steps.
        site.Island(-2, -2, 8, 14, 14, 22, SnowBlock, _below).Island(-2, -1, 4, 13, 10.5f, 1, SnowBlock, SnowBlock);
        site.Island(-3, 0, 1, 11, 7, 1, SnowBlock, SnowBlock);
        var gingerbread = site.At(-7, 0, 2);
        gingerbread.Floor(Plot.Around(0, 0, 3), 0, OakPlanks).Walls(Plot.Around(0, 0, 3), 1, 4, Terracotta.Brown);
        gingerbread.Floor(Plot.Around(0, 0, 3), 5, BirchPlanks).Put(0, 5, 0, Glowstone);
        gingerbread.Roof(Plot.Around(0, 0, 3), 5, RoofShape.GableZ, BlockSet.Quartz, new Mix((Terracotta.Brown, 4), (wool, 1)));
        // Doorways and windows replace parts of finished walls. The plot reaches 3 cells from its
        // centre, hence the 3 and -3 for the wall planes, which must change with its size.
        gingerbread.Clear(-1, 1, 3, 1, 3, 3).Clear(3, 1, -1, 3, 3, 1).Fill(-3, 2, -1, -3, 3, 1, StainedPane.Pink);
        gingerbread.Fill(-1, 2, -3, 1, 3, -3, StainedPane.Lime);
        foreach (var (x, z) in Plot.Around(0, 0, 3).Corners)
            gingerbread.Column(x, z, 1, 4, _candy);
        gingerbread.Place(-2, 1, -2, Forward, Pieces.CakeCounter).Put(2, 1, -2, BurningFurnace);
        site.Awning((2, 10, 5, 12), 0, wool).Awning((-10, 8, -7, 10), 0, wool).Flag(5, 0, 0, 9, wool);
        site.Spruce(7, 0, 5, 9, 2.6f, SpruceLeaves);
        // Builds hooked candy canes: up at z 17, across in row 6 to z 19, and down to a lamp. The
        // columns start at row -1 because they stand on the lowest terrace.
        foreach (var x in new[] { -7, 6 })
            site.Column(x, 17, -1, 5, _candy).Fill(x, 6, 17, x, 6, 19, _candy).Put(x, 5, 19, Wool.White).Put(x, 4, 19, Glowstone);
    }
}
