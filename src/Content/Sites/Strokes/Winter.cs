using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Snow, and what people make of it.</summary>
internal static class Winter
{
    /// <summary>Lets it snow on whatever lies open: in soft drifts on the ground, and thick on twigs.</summary>
    /// <param name="swept">How much people took away from a block, 0 to 1.</param>
    public static Site Snow(this Site site, int x1, int z1, int x2, int z2, Func<MapBlock, float> swept)
    {
        for (var z = z1; z <= z2; z++)
        {
            for (var x = x1; x <= x2; x++)
            {
                var top = site.TopOf(x, z);
                if (top < 0 || site[x, top, z].Block is not { IsSolid: true } below)
                    continue;
                var depth = below.IsLeaves ? 0.3f + Noise.Grain(x, top, z) * 0.7f : Noise.Wave(x, z, 8, 3) * 0.9f + Noise.Wave(x, z, 3, 4) * 0.4f;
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

    /// <summary>A box with a ribbon around it.</summary>
    public static Site Present(this Site site, int x, int y, int z, MapBlock paper, MapBlock ribbon)
    {
        site[x, y, z] = paper;
        site[x, y + 1, z] = ribbon;
        return site;
    }

    /// <summary>A string of fir twigs with coloured lights that hangs between two posts, along x or z.</summary>
    public static Site Garland(this Site site, int x1, int z1, int x2, int z2, int y, float sag)
    {
        MapBlock[] lights = [StainedPane.Red, StainedPane.Yellow, StainedPane.Lime, StainedPane.LightBlue];
        var length = Math.Max(Math.Abs(x2 - x1), Math.Abs(z2 - z1));
        var side = x1 == x2 ? Side.Right : Side.Forward;
        for (var i = 1; i < length; i++)
        {
            var share = i / (float)length;
            var row = y - (int)MathF.Round(sag * 4 * share * (1 - share));
            var (x, z) = (x1 + (x2 - x1) * i / length, z1 + (z2 - z1) * i / length);
            site[x, row, z] = Vine.Facing(side);
            if (i % 2 == 0)
                site[x, row - 1, z] = lights[i / 2 % lights.Length];
        }
        return site;
    }
}
