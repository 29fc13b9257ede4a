using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Makes a map fair for two teams: one half is built twice, turned about the point between the bases.</summary>
internal static class TeamGround
{
    /// <summary>
    /// Returns the site with the blue team's wool, and the site turned so that the red base lies where the blue one was.
    /// </summary>
    public static (Site Site, MapBlock Wool)[] Halves(this Site site, TeamLayout layout) =>
        [(site, Wool.Blue), (site.At(layout.Red.X + layout.Blue.X, 0, layout.Red.Z + layout.Blue.Z, Backward), Wool.Red)];

    /// <summary>Returns the height of a hill, from 0 to 1, which is the same for both teams.</summary>
    public static float FairHills(TeamLayout layout, int x, int z, float scale) =>
        (Noise.Hills(x, z, scale) + Noise.Hills(layout.Red.X + layout.Blue.X - x, layout.Red.Z + layout.Blue.Z - z, scale)) / 2;

    /// <summary>Marks the ground of a base with a ring and four banners. Its middle is the cell (0, 0, 0).</summary>
    public static Site MarkBase(this Site site, MapBlock wool, BlockSet set)
    {
        site.Disc(0, 0, 0, 0, 5.5f, set.Block).Ring(0, 0, 0, 0, 4.5f, wool).Put(0, 0, 0, wool);
        foreach (var (x, z) in Plot.Around(0, 0, 6).Corners)
        {
            site.Column(x, z, 0, 1, set.Block).Column(x, z, 2, 7, set.Fence).Column(x - Math.Sign(x), z, 4, 7, wool);
            site.Put(x, 8, z, Glowstone);
        }
        return site;
    }

    /// <summary>Puts up crates and goods, behind which players can take cover and onto which they can climb.</summary>
    public static Site Cover(this Site site, int y, MapBlock goods, params (int X, int Z)[] places)
    {
        foreach (var (x, z) in places)
        {
            var heap = site.At(x, y, z, Compass.All[(x + z) & 3]);
            heap.Fill(0, 0, 0, 1, 1, 1, x % 3 == 0 ? JunglePlanks : goods).Put(2, 0, 0, OakPlanks).Put(0, 0, -1, Barrel);
        }
        return site;
    }
}
