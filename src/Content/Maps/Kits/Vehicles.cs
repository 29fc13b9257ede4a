/*
 * Each builder composes one machine from boxes, balls and columns written into the caller's site,
 * then returns that site so that calls can be chained. No state is kept between calls. The order
 * of writes matters, since parts share cells and a later one, such as a wheel hub, replaces what
 * an earlier one put there.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>
/// Builds machines and small boats. They head forward on x = 0, and stand on the ground below row 0 of their site.
/// </summary>
internal static class Vehicles
{
    public static Site RescueHelicopter(this Site site, MapBlock paint)
    {
        const int Rotor = 6;
        site.Fill(-2, 0, -2, -2, 0, 3, StoneSlab).Fill(2, 0, -2, 2, 0, 3, StoneSlab).Fill(-1, 0, -1, 1, 0, 2, IronBlock);
        site.Ball(0, 2.4f, 0, 2.5f, 2.3f, 4.6f, new Mix((_, y, z) => y == 1 ? Plaster.White : z > 1 ? StainedGlass.Cyan : paint));
        // The mast ends in the rotor's row, where the crossing blades drawn next take over its top
        // cell.
        site.Fill(0, 3, -10, 0, 3, -4, paint).Column(0, -10, 3, 5, Plaster.White).Column(0, 0, 5, Rotor, CoalBlock);
        return site.Fill(-7, Rotor, 0, 7, Rotor, 0, NetherBrickSlab).Fill(0, Rotor, -7, 0, Rotor, 7, NetherBrickSlab);
    }

    public static Site Forklift(this Site site, Cell load)
    {
        // The body covers x = 0 and 1, so it is not centred on x = 0 as the other machines are.
        site.Fill(0, 0, 0, 1, 0, 2, CoalBlock).Fill(0, 1, 0, 1, 1, 2, Plaster.Yellow).Fill(0, 2, 0, 1, 2, 0, IronBars);
        return site.Fill(0, 3, 0, 1, 3, 2, StoneSlab).Fill(0, 0, 3, 1, 3, 3, IronBars).Fill(0, 0, 4, 1, 1, 5, load);
    }

    public static Site FarmTractor(this Site site, MapBlock paint)
    {
        site.Fill(-1, 1, 0, 1, 2, 6, paint).Fill(-1, 3, 0, 1, 4, 2, Glass).Fill(-1, 5, 0, 1, 5, 3, QuartzSlab);
        // The rear wheels are three cells across and get a hub in their middle; the front ones are
        // two across.
        foreach (var x in new[] { -2, 2 })
            site.Fill(x, 0, 0, x, 2, 2, CoalBlock).Put(x, 1, 1, Plaster.Yellow).Fill(x, 0, 5, x, 1, 6, CoalBlock);
        return site.Column(1, 5, 3, 4, NetherBrickFence).Put(0, 2, 6, SeaLantern);
    }

    /// <summary>Builds a boat that floats in row 0, so that a swimmer can climb aboard.</summary>
    public static Site Dinghy(this Site site, MapBlock paint, MapBlock? sail = null)
    {
        // Clearing row 1 at z = 0 opens the stern but leaves row 0 closed.
        site.Fill(-1, 0, 0, 1, 0, 6, BirchPlanks).Walls(-2, 0, 0, 2, 1, 6, paint).Clear(-1, 1, 0, 1, 1, 0);
        site.Fill(-1, 0, 7, 1, 1, 7, paint).Put(0, 1, 8, paint);
        if (sail == null)
            return site.Put(0, 1, 4, NoteBlock);
        site.Column(0, 5, 1, 11, BirchFence);
        // The sail narrows upwards against the mast at z = 5: row 0 starts at z = 0 and is five
        // cells long, row 4 starts at 2, and row 7 starts at 4 and is one cell. Its colour changes
        // every two rows.
        for (var row = 0; row < 8; row++)
            site.Fill(0, 4 + row, row * 5 / 8, 0, 4 + row, 4, row / 2 % 2 == 0 ? sail : Wool.White);
        return site;
    }
}
