/*
 * Builds a stall on its site from the ground up: posts, counter and barrels, awning, then three
 * goods on the counter and a lamp.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Market stalls and their goods.</summary>
internal static class Market
{
    private static readonly MapBlock[][] _goods =
    [
        [Cake, PottedDandelion, Cake],
        [Pumpkin, Melon, HayBlock],
        [PottedRose, PottedFern, PottedAllium],
        [Wool.Red, Wool.Green, Wool.Yellow],
    ];

    /// <summary>Builds a stall five cells wide and three deep under a striped awning. It looks backward.</summary>
    public static Site Stall(this Site site, MapBlock stripe, int goods)
    {
        foreach (var (x, z) in new[] { (0, 0), (4, 0), (0, 2), (4, 2) })
            site.Column(x, z, 0, 2, SpruceFence);
        site.Fill(1, 0, 0, 3, 0, 0, SpruceSlab.Upper).Fill(1, 0, 2, 3, 0, 2, Barrel.Facing(Backward));
        for (var x = -1; x <= 5; x++)
        {
            // The bit test also holds for x = -1, which is odd and so white; the stripe's colour
            // falls on 0, 2 and 4.
            var cloth = (x & 1) == 0 ? stripe : Wool.White;
            site.Fill(x, 3, -1, x, 3, 0, cloth).Fill(x, 4, 1, x, 4, 2, cloth);
        }
        // The remainder lets goods exceed the table: 5 picks row 1, the pumpkin's. A negative
        // number can give an index out of range.
        for (var i = 0; i < 3; i++)
            site[1 + i, 1, 0] = _goods[goods % _goods.Length][i].Facing(Backward);
        site[2, 3, 1] = Lamp;
        return site;
    }
}
