/*
 * Computes the boomerang from a distance function instead of a drawing. Build visits each column
 * of the site: where IsFloor holds, it lays TNT with painted powder on top, and where only a
 * neighbour is floor, it raises a rim. FromSpine feeds both IsFloor and PaintAt, so a change there
 * alters outline and paint together. Build lays just the floor at _top, while Rim edges all floors
 * of the layout.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>
/// Painted floors in the shape of boomerangs, one above the other, between red needles of rock and balloons.
/// </summary>
internal static class BoomerangMap
{
    private const int MiddleX = 31;

    private static readonly TntRunLayout _layout = MapLayouts.Named<TntRunLayout>("Boomerang");
    /// <summary>
    /// Static fields initialise in the order of the text, so this must stay below _layout and above
    /// Plan: here a later _layout would still be null, and Plan would read a later _top as 0.
    /// </summary>
    private static readonly int _top = _layout.RawFloors[0] - MapCell.RawRows;

    public static readonly MapPlan Plan = new(_layout, Build)
    {
        Start = (new(MiddleX + 0.5f, _top + 2, 40.5f), new(-16, 0)),
        IconView = (new(24, 80, -14), new(MiddleX, 44, 32)),
    };

    private static void Build(Site site)
    {
        foreach (var (x, z) in site.Whole.Cells)
        {
            if (IsFloor(x, z))
                site.Put(x, _top, z, Tnt).Put(x, _top + 1, z, PaintAt(x, z));
            else if (Plot.Around(x, z, 1).Cells.Any(cell => IsFloor(cell.X, cell.Z)))
                Rim(site, x, z);
        }
        Needle(site, 5, 58, 58);
        Needle(site, 57, 58, 52);
        Needle(site, MiddleX, 6, 40);
        site.At(MiddleX, _top + 6, 61).Figure(
            """
            oo...............oo
            ooo.............ooo
            wwo.............oww
            .oww...........wwo.
            .ooow.........wooo.
            ..oooo.......oooo..
            ...oooo.....oooo...
            ....rooo...ooor....
            .....rooooooor.....
            ......ooooooo......
            .......ooooo.......
            """, 2, Plaster);
        Balloon(site.At(7, 55, 44), Mix.Stripes(2, Wool.Red, Wool.Yellow));
        Balloon(site.At(50, 56, 57), Mix.Layers(2, Wool.LightBlue, Wool.White));
    }

    /// <summary>Returns the distance of a cell from the middle line of the boomerang's two wings.</summary>
    private static float FromSpine(int x, int z) =>
        Enumerable.Range(-22, 45).Min(along => float.Hypot(x - MiddleX - along, z - (56 - 1.75f * float.Hypot(along, 6))));

    /// <summary>
    /// The half width shrinks from 12.5 cells in the middle to 12.5 - 22 * 0.22 = 7.66 at 22 cells
    /// to the side, so the wings taper.
    /// </summary>
    private static bool IsFloor(int x, int z) => FromSpine(x, z) < 12.5f - Math.Abs(x - MiddleX) * 0.22f;

    private static MapBlock PaintAt(int x, int z)
    {
        var fromSpine = FromSpine(x, z);
        // Rings 3.5 cells wide repeat after four: at distance 16 the quotient 4.57 becomes 4, and
        // 4 % 4 = 0 gives yellow again.
        var band = (int)(float.Hypot(x - MiddleX, z - 46) / 3.5f) % 4;
        // Must come before the orange test, because the dotted line lies inside the orange margin.
        if (fromSpine is > 5.5f and < 6.5f && (x + z) % 2 == 0)
            return Powder.White;
        return fromSpine > 5 ? Powder.Orange
            : band switch { 0 => Powder.Yellow, 1 => Powder.Red, 2 => Powder.White, _ => Powder.Brown };
    }

    /// <summary>
    /// Builds an edge of wood for each floor. It is set into an invisible wall, so that nobody can stand on it.
    /// </summary>
    private static void Rim(Site site, int x, int z)
    {
        // The barrier goes first and the wood then replaces parts of it; in the other order the
        // barrier would cover the wood.
        site.Column(x, z, 0, _top + 7, Blocks.Barrier);
        foreach (var row in _layout.RawFloors.Select(floor => floor - MapCell.RawRows))
            site.Column(x, z, row, row + 1, DarkOakPlanks).Put(x, row + 2, z, (x + z) % 7 == 0 ? Glowstone : AcaciaPlanks);
    }

    private static void Needle(Site site, int x, int z, int height)
    {
        var strata = Mix.Layers(3, RedSand, Terracotta.Orange, HardenedClay, Terracotta.Red);
        for (var y = 0; y <= height; y++)
            site.Disc(x, z, y, y, 2.6f + 2.8f * Noise.Wave(y, x, 7), strata);
        site.UmbrellaTree(x, height + 1, z, 7, 3.6f, AcaciaLeaves);
    }

    private static void Balloon(Site site, Mix cloth)
    {
        // The cloth reaches down to 10 - 6 = 4, which is where the fence posts from the basket
        // end.
        site.Fill(Plot.Around(0, 0, 1), 0, 1, HayBlock).Ball(0, 10, 0, 5.4f, 6, 5.4f, cloth).Put(0, 3, 0, Glowstone);
        foreach (var (x, z) in Plot.Around(0, 0, 1).Corners)
            site.Column(x, z, 2, 4, OakFence);
    }
}
