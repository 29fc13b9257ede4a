using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Builds snow and Christmas decorations.</summary>
internal static class Winter
{
    /// <summary>
    /// Covers everything under the open sky with snow: soft drifts on the ground, and thick layers on branches.
    /// </summary>
    /// <param name="swept">Returns the share of the snow that people removed from a block, from 0 to 1.</param>
    public static Site Snow(this Site site, int x1, int z1, int x2, int z2, Func<MapBlock, float> swept)
    {
        for (var z = z1; z <= z2; z++)
        {
            for (var x = x1; x <= x2; x++)
            {
                var top = site.TopOf(x, z);
                if (top < 0 || site[x, top, z].Block is not { IsSolid: true } below)
                    continue;
                var depth = below.IsLeaves
                    ? 0.3f + Noise.Grain(x, top, z) * 0.7f
                    : Noise.Wave(x, z, 8, 3) * 0.9f + Noise.Wave(x, z, 3, 4) * 0.4f;
                depth -= swept(below);
                if (depth > 0.05f)
                    site[x, top + 1, z] = SnowLayer[Math.Clamp((int)(depth * 4), 0, 3)];
            }
        }
        return site;
    }

    public static Site Snowman(this Site site, int x, int y, int z, Side side)
    {
        var (stepX, stepZ) = side.Turned(1).Step();
        site.Column(x, z, y, y + 1, SnowBlock)[x, y + 2, z] = Pumpkin.Facing(side);
        site[x + stepX, y + 1, z + stepZ] = site[x - stepX, y + 1, z - stepZ] = SpruceFence;
        return site;
    }

    /// <summary>Builds a snowman as tall as a house, with a scarf and a hat, which looks backward.</summary>
    public static Site GiantSnowman(this Site site)
    {
        site.Disc(0, 0, 0, 3, 2.3f, SnowBlock).Disc(0, 0, 1, 2, 2.9f, SnowBlock);
        site.Fill(-1, 4, -1, 1, 4, 1, Wool.Red).Column(1, -2, 3, 4, Wool.Red);
        site.Disc(0, 0, 5, 8, 2.3f, SnowBlock).Disc(0, 0, 6, 7, 2.9f, SnowBlock);
        site[0, 2, -2] = site[-1, 7, -2] = site[1, 7, -2] = Plaster.Black;
        site[0, 6, -3] = Plaster.Orange;
        site.Disc(0, 0, 9, 9, 2.9f, DarkOakSlab).Fill(-1, 9, -1, 1, 10, 1, DarkOakPlanks);
        foreach (var side in new[] { -1, 1 })
            site.Fill(side * 2, 3, 0, side * 4, 3, 0, SpruceFence)[side * 4, 4, 0] = SpruceFence;
        return site;
    }

    /// <summary>Builds a present of three by three cells, with a ribbon crossed around it and a bow on top.</summary>
    public static Site Present(this Site site, int x, int y, int z, int height, MapBlock paper, MapBlock ribbon)
    {
        var top = y + height - 1;
        return site.Fill(x - 1, y, z - 1, x + 1, top, z + 1, paper)
            .Fill(x - 1, y, z, x + 1, top, z, ribbon).Fill(x, y, z - 1, x, top, z + 1, ribbon)
            .Column(x, z, top, top + 1, ribbon);
    }

    /// <summary>Hangs a rope from one post to the next along x, with coloured lanterns below it.</summary>
    public static Site Garland(this Site site, int from, int to, int y, int z)
    {
        MapBlock[] lanterns = [StainedGlass.Red, StainedGlass.Yellow, StainedGlass.Lime, StainedGlass.LightBlue];
        site.Fill(from, y, z, to, y, z, SpruceFence);
        for (var x = from + 2; x < to; x += 2)
            site[x, y - 1, z] = lanterns[x / 2 % lanterns.Length];
        return site;
    }
}
