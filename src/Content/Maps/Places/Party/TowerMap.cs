/*
 * Builds the tower around one vertical axis, using sites whose origin lies on that axis or is
 * turned around it. Build fills a solid cylinder, clears its inside, and then adds the
 * battlements, the uppermost floor, four turrets and the Keep. WallAt and SpiralAt choose blocks
 * from the position relative to the axis, and WallAt also reads the layout's floors, which must
 * run from top to bottom.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A wizard's tower for TNT run. Its walls are smooth inside, and each floor has windows of another colour.</summary>
internal static class TowerMap
{
    private const int MiddleX = 17, MiddleZ = 18;
    /// <summary>
    /// The difference leaves a wall two cells thick where it crosses the axes, at distances 15 and
    /// 16.
    /// </summary>
    private const float Inside = 14.6f, Outside = 16.4f;

    private static readonly TntRunLayout _layout = MapLayouts.Named<TntRunLayout>("Tower");
    private static readonly int _top = _layout.RawFloors[0] - MapCell.RawRows;
    /// <summary>
    /// The index is the number of floors above the window, so purple belongs to the top.
    /// </summary>
    private static readonly MapBlock[] _glass =
    [
        StainedGlass.Purple, StainedGlass.Blue, StainedGlass.Cyan, StainedGlass.Lime, StainedGlass.Yellow, StainedGlass.Orange,
        StainedGlass.Red, StainedGlass.Magenta,
    ];

    public static readonly MapPlan Plan = new(_layout, Build)
    {
        Start = (new(MiddleX + 0.5f, _top + 2, MiddleZ - 9.5f), new(-27, 0)),
        IconView = (new(-2, 118, -28), new(MiddleX, 90, MiddleZ)),
    };

    private static void Build(Site site)
    {
        // The origin stays at row 0 because WallAt compares its y with the heights of the floors.
        var tower = site.At(MiddleX, 0, MiddleZ);
        var crown = _top + 8;
        tower.Disc(0, 0, 0, crown, Outside, new Mix(WallAt)).Disc(0, 0, crown - 1, crown, Outside + 1, Purpur);
        // This has to follow the solid discs and precede the floor, which it would otherwise
        // erase.
        tower.Disc(0, 0, 0, crown, Inside, Cell.Air);
        tower.Ring(0, 0, crown + 1, crown + 2, Outside + 1, Mix.Checker(StoneBricks, Cell.Air, 2));
        tower.Disc(0, 0, _top, _top, Inside, Tnt).Disc(0, 0, _top + 1, _top + 1, Inside, new Mix((x, _, z) => SpiralAt(x, z)));
        foreach (var quarter in Compass.All.Select(side => tower.At(0, crown + 1, 0, side)))
        {
            quarter.Disc(12, 12, -8, 5, 2.3f, StoneBricks).Disc(12, 12, 3, 3, 2.3f, Glowstone);
            quarter.Cone(12, 12, 6, 8, 3.6f, Plaster.Purple).Put(12, 14, 12, GoldBlock);
        }
        Keep(tower.At(0, crown, 14));
    }

    /// <summary>Builds the wizard's own tower, which juts out over the wall, above the heads of the players.</summary>
    private static void Keep(Site site)
    {
        const int Height = 13;
        // The radii 2.6, 3.4 and 4.2 widen upwards, like a bracket.
        for (var y = -2; y <= 0; y++)
            site.Disc(0, 0, y, y, 4.2f + y * 0.8f, Purpur);
        site.Disc(0, 0, 1, Height, 4.2f, new Mix((StoneBricks, 5), (MossyStoneBricks, 1)));
        // The body is solid, so the windows on the side of the axis get their light from blocks
        // set right behind the glass.
        foreach (var y in new[] { 3, 9 })
            site.Fill(-1, y, -4, 1, y + 2, -4, StainedGlass.Yellow).Fill(-1, y, -3, 1, y + 2, -3, Glowstone);
        site.Ring(0, 0, 7, 7, 4.9f, Purpur).Disc(0, 0, Height, Height, 4.9f, Purpur);
        site.Cone(0, 0, Height + 1, 7, 5.4f, Plaster.Purple).Put(0, Height + 8, 0, GoldBlock);
    }

    private static Cell WallAt(int x, int y, int z)
    {
        var storey = _layout.RawFloors.Count(floor => floor - MapCell.RawRows > y);
        // The layout needs at least eight floors; with fewer, a row below the lowest one would
        // index past the end.
        var above = y - (_layout.RawFloors[Math.Min(storey, _glass.Length - 1)] - MapCell.RawRows);
        // The position between the middle of a window, 0, and the middle of the pier beside it, 1.
        var aside = MathF.Abs((MathF.Atan2(z, x) / MathF.Tau + 1) * 12 % 1 - 0.5f) * 2;
        // The top row is narrower, which makes an arch.
        if (above >= 3 && above <= 6 && aside < (above == 6 ? 0.25f : 0.5f))
            return _glass[Math.Min(storey, _glass.Length - 1)];
        if (aside > 0.85f)
            return above == 4 ? Glowstone : PolishedAndesite;
        return above is 0 or 1 ? Purpur : Noise.Grain(x, y, z) < 0.12f ? MossyStoneBricks : StoneBricks;
    }

    /// <summary>
    /// The colours change six times per turn, a multiple of three, so the pattern has no seam where
    /// the angle jumps from 180 to -180 degrees. Adding 6 keeps the sum positive: (4, 0) gives 7,
    /// and thus purple.
    /// </summary>
    private static MapBlock SpiralAt(int x, int z) =>
        ((int)MathF.Floor(MathF.Atan2(z, x) / MathF.Tau * 6 + float.Hypot(x, z) / 4 + 6) % 3) switch
        {
            0 => Powder.White,
            1 => Powder.Purple,
            _ => Powder.Yellow
        };
}
