/*
 * Derives the arena from the stage region of the layout: that region, grown by 5, becomes the pit,
 * and the stands, the stage and the rig take their positions from the pit's edges. The lounge and
 * the views have fixed coordinates instead. The steps of Build run in an order that matters,
 * because the stage and the lounge clear their room out of what the stands have already filled.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>An open-air arena around the dance floor: stands, a stage with loudspeakers, and a mirror ball.</summary>
internal static class BlockPartyMap
{
    private const int Lounge = 16;

    public static readonly MapPlan Plan = new(MapLayouts.BlockParty, Build)
    {
        Start = (new(64.5f, Lounge + 1, 37.5f), new(4, 0)),
        IconView = (new(50, 31, 42), new(67, 20, 92)),
    };

    private static readonly Cell[] _neon =
        [Plaster.Magenta, Plaster.Purple, Plaster.Blue, Plaster.Cyan, Plaster.Lime, Plaster.Yellow, Plaster.Orange, Plaster.Red];

    private static readonly HouseStyle _lounge = new(Plaster.Purple, Plaster.Black)
    {
        Bay = 7, Height = 4, Windows = WindowShape.Full, Glazing = Glass, Plinth = Plaster.Black,
        Floor = Mix.Checker(Plaster.Black, Quartz), Light = SeaLantern, Roofing = BlockSet.Purpur, RoofShape = RoofShape.Flat,
    };

    private static void Build(Site site)
    {
        var (min, max) = MapLayouts.BlockParty.RawStage;
        var pit = new Plot(min.X, min.Z, max.X, max.Z).Grown(5);
        // The ground of the pit must not look like a piece of the dance floor.
        site.Floor(pit, 0, new Mix((x, _, z) => x % 4 == 0 && z % 4 == 0 ? SeaLantern : CoalBlock));
        Stands(site, pit);
        Stage(site.At(pit.MiddleX, 12, pit.Z2 + 1));
        // The box measures 36 by 15 cells because the house has 5 by 2 bays of 7 plus a closing
        // wall: 5 * 7 + 1 = 36 and 2 * 7 + 1 = 15. A change of Bay or of the plan string must
        // change these ranges too.
        site.Fill(47, 0, 25, 82, Lounge, 39, Plaster.Black).Clear(47, Lounge + 1, 25, 82, 30, 39);
        new House(_lounge, "hhhhh fffff").With('h', new Furnishing { Walls = [RedChair, JukeBox], Density = 0.15f })
            .Build(site.At(47, Lounge, 25));
        // An invisible barrier, which doesn't block the view of the floor.
        site.Fill(48, Lounge + 2, 39, 81, Lounge + 4, 39, Blocks.Barrier);
        // Comes after the house, since it replaces the lowest row of the front wall; the corners
        // at x 47 and 82 stay.
        site.Fill(48, Lounge + 1, 39, 81, Lounge + 1, 39, Glass);
        Rig(site, pit.Grown(3));
    }

    /// <summary>Builds rows of seats that rise on all sides, in the colours of the rainbow.</summary>
    private static void Stands(Site site, Plot pit)
    {
        const int Rows = 26;
        // Draws bars like those of a level meter: (x + z) / 2 gives pairs of neighbouring cells
        // the same grain, hence the same height. A grain of 0.5 lights y 0 to 6, as y must be
        // below 6.5. The limit y < 10 keeps the index within _neon, since 9 * 3 / 4 = 6.
        site.Walls(pit.Grown(1), 0, 12,
            new Mix((x, y, z) =>
                y == 11 ? SeaLantern : y < 2 + 9 * Noise.Grain((x + z) / 2, 1) && y < 10 ? _neon[y * 3 / 4] : Plaster.Black));
        site.Walls(pit.Grown(1), 13, 13, StainedPane.Magenta);
        for (var row = 2; row < Rows; row++)
        {
            // Two rows share a height and four share a colour: row 5 has its top at 13 and colour
            // 1, row 8 at 15 and colour 2.
            var (top, color) = (11 + row / 2, _neon[row / 4 % _neon.Length]);
            site.Walls(pit.Grown(row), 0, top, Plaster.Black);
            site.Walls(pit.Grown(row), top, top, new Mix((x, _, z) => x % 16 == 0 || z % 16 == 4 ? Quartz : color));
            if (row % 2 == 1)
            {
                site.Walls(pit.Grown(row), top + 1, top + 1,
                    new Mix((x, y, z) => Noise.Grain(x, y, z) < 0.06f ? EndRod : Cell.Air));
            }
        }
        site.Walls(pit.Grown(Rows), 0, 27,
            new Mix((x, y, z) => y == 26 ? SeaLantern : (x + z) % 6 == 0 ? Plaster.Magenta : Plaster.Black));
    }

    /// <summary>Builds the stage, which looks backward to the dance floor.</summary>
    private static void Stage(Site site)
    {
        site.Clear(-22, 1, 0, 23, 20, 13).Floor((-22, 0, 23, 13), 0, Mix.Checker(Plaster.Black, SeaLantern, 3));
        site.Fill(-22, 1, 14, 23, 26, 15, Plaster.Black);
        // Heights 2 to 17 give the indexes 0 to 7, which is the full length of _neon, so a higher
        // wall could run past its end.
        site.Fill(-15, 2, 13, 16, 17, 13,
            new Mix((x, y, _) => (x & 1) == 0 && y < 6 + 12 * Noise.Wave(x, 0, 3) ? _neon[(y - 2) / 2] : Plaster.Black));
        site.At(-9, 20, 13).Letters("PARTY", Glowstone).Floor((-13, 0, 32, 0), 6, Mix.Checker(SeaLantern, Plaster.Magenta));
        site.Fill(-5, 1, 5, 6, 2, 6, Quartz).Fill(-4, 3, 5, 5, 3, 5, Mix.Stripes(2, JukeBox, PurpleConsole));
        foreach (var half in new[] { site, site.Mirrored(1) })
        {
            half.Fill(-23, 1, 4, -15, 19, 9, Plaster.Gray);
            foreach (var y in new[] { 2, 11 })
            {
                half.At(-22, y, 4).Mural(
                    """
                    ..###..
                    .#ooo#.
                    #ooooo#
                    #oo*oo#
                    #ooooo#
                    .#ooo#.
                    ..###..
                    """, ('#', IronBlock), ('o', CoalBlock), ('*', SeaLantern));
            }
        }
    }

    /// <summary>Builds girders on four towers, which carry spotlights and the mirror ball.</summary>
    private static void Rig(Site site, Plot towers)
    {
        const int Top = 44;
        foreach (var (x, z) in towers.Corners)
        {
            site.Fill(Plot.Around(x, z, 1), 13, Top + 1, Cage);
            site.Beam((x, Top, z), (towers.MiddleX, Top + 8, towers.MiddleZ), IronBlock);
        }
        site.Walls(towers, Top, Top, IronBlock);
        // Colours each fifth cell: for x + z = 35 the index is 1 + 7 % 6 = 2. The remainder and
        // the offset keep to entries 1 to 6 and pass over entry 0.
        site.Walls(towers, Top - 1, Top - 1,
            new Mix((x, _, z) =>
                (x + z) % 5 == 0 ? StainedGlass.All[1 + (x + z) / 5 % 6] : (x + z) % 5 == 1 ? SeaLantern : Cell.Air));
        // The bars begin at 39, where the ball with its centre at 34 and a radius of 5.4 has its
        // top.
        site.Column(towers.MiddleX, towers.MiddleZ, 39, Top + 8, IronBars);
        site.Ball(towers.MiddleX, 34, towers.MiddleZ, 5.4f, 5.4f, 5.4f,
            new Mix((IronBlock, 3), (SeaLantern, 2), (DiamondBlock, 1)));
    }
}
