/*
 * Surrounds the free plot, whose bounds come from the layout, with props at fixed coordinates.
 * Build lays the floors and the plot's border first, then adds the studio, the seats, the crayons,
 * the coloured blocks and the crane, and closes gaps in the outer edge with a hedge. The crayons,
 * the blocks and the stripe on the studio's inner walls all take their colours from _colors.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A building plot between a studio, seats for the jury, giant crayons and a crane.</summary>
internal static class BuildBattleMap
{
    private const int Ground = 1;

    public static readonly MapPlan Plan = new(MapLayouts.BuildBattle, Build)
    {
        Start = (new(23.5f, Ground + 1, 13.5f), new(-12, -25)),
        IconView = (new(44, 24, -14), new(18, 11, 24)),
    };

    private static readonly MapBlock[] _colors =
        [Plaster.Red, Plaster.Orange, Plaster.Yellow, Plaster.Lime, Plaster.LightBlue, Plaster.Blue, Plaster.Purple];

    private static readonly HouseStyle _studio = new(Plaster.White, Plaster.Orange)
    {
        Windows = WindowShape.Full, Roofing = BlockSet.Acacia, RoofShape = RoofShape.Flat, Floor = BirchPlanks, Door = null,
        InnerWall = new Mix((x, y, z) => y == 1 ? _colors[(x + z) % _colors.Length] : Plaster.White), HasPaintings = true,
        Rug = (Carpet.Orange, Carpet.Yellow),
    };

    /// <summary>The furniture of the studio: easels, pots of paint and models of buildings.</summary>
    private static readonly Furnishing _atelier = new()
    {
        Walls =
        [
            Piece.Row(BirchFence).Under(Glazed.Pink), Piece.Row(BirchFence).Under(Glazed.Lime), Pieces.ClothStand, Wool.Cyan,
            Piece.Row(Cauldron, Plaster.Blue).Under(Cell.Air, Plaster.Yellow), Pieces.Showcase, Pieces.Workbench,
        ],
        Middle = [Piece.Row(Bricks, Glass).Under(PrismarineStairs.Facing(Right), PrismarineStairs.Facing(Left))], Density = 0.9f,
        HasRug = true,
    };

    private static void Build(Site site)
    {
        var (min, max) = MapLayouts.BuildBattle.BuildRegion;
        Plot plot = (min.X, min.Z, max.X, max.Z);
        site.Floor(site.Whole, 0, Bedrock).Floor(site.Whole, Ground, Mix.Checker(SmoothStone, PolishedDiorite));
        site.Walls(plot.Grown(1), Ground, Ground, Mix.Checker(Plaster.Yellow, Plaster.Black)).Floor(plot, Ground, Grass);
        new House(_studio, "gg gg ss ss #e #e", "__ __ oo oo #h #h")
            .With('g', _atelier).With('e', _atelier).With('h', _atelier).With('#', _atelier with { Middle = [] })
            .Entrance(Right, 1, 2, 5).Build(site.At(0, Ground, 10));
        for (var row = 0; row < 4; row++)
        {
            // Row 0 is the front at z 6 and one block high, row 3 the back at z 3 and four high.
            // The stairs come second and replace the top of each row but for two cells at either
            // end.
            site.Fill(12, Ground + 1, 6 - row, 34, Ground + 1 + row, 6 - row, Quartz);
            site.Fill(14, Ground + 1 + row, 6 - row, 32, Ground + 1 + row, 6 - row, PurpurStairs);
        }
        site.Fill(12, Ground + 1, 0, 34, Ground + 4, 2, Quartz);
        foreach (var (index, color) in _colors.Index())
        {
            // 5 and 7 share no factor, so index * 5 % 7 takes each value from 0 to 6 once, and the
            // heights run 8, 13, 11, 9, 14, 12, 10. A spacing of 4 leaves one free cell between
            // crayons three cells wide.
            Crayon(site.At(12 + index * 4, Ground + 1, 40), 8 + index * 5 % 7, color);
            site.Fill(39, Ground + 1, 9 + index * 4, 40, Ground + 1 + index % 3, 10 + index * 4, color);
        }
        Crane(site.At(3, Ground + 1, 38));
        // Reads the site and turns only air into leaves, so whatever already stands on the edge
        // stays. That is why it comes after the house, the seats and the crane.
        site.Walls(site.Whole, Ground + 1, Ground + 1, new Mix((x, y, z) => site[x, y, z].IsAir ? BirchLeaves : site[x, y, z]));
        site.BroadTree(4, Ground + 1, 4, 8, 3.4f, OakWood, Landscape.Foliage).Enclose(site.Whole);
    }

    private static void Crayon(Site site, int height, MapBlock color) =>
        site.Fill(Plot.Around(0, 0, 1), 0, height, color).Floor(Plot.Around(0, 0, 1), 2, Wool.White)
            .Disc(0, 0, height + 1, height + 2, 1, BirchPlanks).Column(0, 0, height + 3, height + 4, color);

    /// <summary>Builds the crane, whose jib passes above the highest row of the plot.</summary>
    private static void Crane(Site site)
    {
        var lattice = new Mix((x, y, z) => ((x + y + z) & 1) == 0 ? Plaster.Yellow : Cage);
        site.Fill(0, 0, 0, 1, 33, 1, lattice).Fill(-3, 30, 0, 30, 30, 1, lattice).Fill(-3, 27, 0, -2, 29, 1, Plaster.Gray);
        site.Fill(2, 27, -1, 3, 29, 1, StainedGlass.LightBlue);
        // The cable hangs from just under the jib at 30 down to 24, on top of the load.
        site.Beam((1, 34, 0), (22, 31, 0), IronBars).Column(24, 0, 24, 29, IronBars).Fill(23, 21, -1, 25, 23, 1, Bricks);
    }
}
