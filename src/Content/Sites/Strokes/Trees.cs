namespace Quorvanel.Content;

/// <summary>
/// Builds trees and bushes. The random numbers of each depend on its position, so that no two trees are the same.
/// </summary>
internal static class Trees
{
    /// <summary>Builds a broad tree: a trunk with a few boughs, each in a cloud of leaves.</summary>
    public static Site BroadTree(this Site site, int x, int y, int z, int height, float spread, MapBlock trunk, Mix leaves)
    {
        var random = site.RandomAt(x, 0, z);
        var cloud = spread * 0.62f;
        var fork = y + height - spread * 1.25f;
        var turn = random.Between(0, MathF.Tau);
        var boughs = Math.Max(3, (int)(spread * 1.2f));
        for (var i = 0; i < boughs; i++)
        {
            var angle = turn + MathF.Tau * (i + random.Between(-0.2f, 0.2f)) / boughs;
            var reach = spread * random.Between(0.45f, 0.6f);
            var (endX, endZ) = (x + MathF.Cos(angle) * reach, z + MathF.Sin(angle) * reach);
            var endY = fork + random.Between(0.2f, 0.5f) * spread;
            var size = cloud * random.Between(0.85f, 1.15f);
            site.Ball(endX, endY + 0.5f, endZ, size, size * 0.9f, size, leaves, 0.2f);
        }
        site.Ball(x, y + height - cloud, z, cloud * 1.25f, cloud * 1.1f, cloud * 1.25f, leaves, 0.2f);
        return site.Column(x, z, y, (int)fork + 1, trunk);
    }

    /// <summary>Builds a slim tree with one long crown.</summary>
    public static Site SlimTree(this Site site, int x, int y, int z, int height, float spread, MapBlock trunk, Mix leaves)
    {
        site.Column(x, z, y, y + height / 2, trunk);
        var bare = height / 3;
        for (var row = bare; row <= height; row++)
        {
            var share = (row - bare + 0.6f) / (height - bare + 1);
            site.Whorl(x, y + row, z, spread * MathF.Sin(MathF.PI * MathF.Pow(share, 0.7f)) + 0.35f, leaves);
        }
        return site;
    }

    /// <summary>Builds a conifer: tiers of branches that get narrower, and a tip.</summary>
    /// <param name="spread">The length of the lowest branches.</param>
    /// <param name="tier">The number of rows in a tier.</param>
    public static Site Spruce(this Site site, int x, int y, int z, int height, float spread, Mix leaves, int tier = 3)
    {
        var bare = Math.Max(1, height / 8);
        site.Column(x, z, y, y + height / 2, Blocks.SpruceWood);
        for (var row = bare; row < height; row++)
        {
            var left = (height - row) / (float)(height - bare);
            var skirt = 1.15f - 0.5f * ((row - bare) % tier) / (tier - 0.5f);
            var radius = (0.35f + spread * left) * Math.Max(skirt, 1 - left);
            site.Whorl(x, y + row, z, radius, leaves);
        }
        site[x, y + height, z] = leaves.At(x, y + height, z);
        return site;
    }

    /// <summary>Builds a palm: a trunk that leans in a random direction, and fronds that hang.</summary>
    public static Site Palm(this Site site, int x, int y, int z, int height)
    {
        var random = site.RandomAt(x, 0, z);
        var (leanX, leanZ) = Compass.All[random.Below(4)].Step();
        var bend = height * 3 / 5;
        site.Column(x, z, y, y + bend, Blocks.JungleWood);
        var crown = site.At(x + leanX, y + height, z + leanZ).Column(0, 0, bend - height, -1, Blocks.JungleWood);
        crown.Fill(-1, 0, -1, 1, 0, 1, Blocks.JungleLeaves).Put(0, 1, 0, Blocks.JungleLeaves);
        foreach (var frond in Compass.All.Select(side => crown.At(0, 0, 0, side)))
        {
            frond.Fill(0, 1, 1, 0, 1, 2, Blocks.JungleLeaves).Put(0, 0, 3, Blocks.JungleLeaves);
            frond.Put(0, -1, 4, Blocks.JungleLeaves);
            frond.Put(2, 0, 2, Blocks.OakLeaves).Put(3, -1, 3, Blocks.OakLeaves);
        }
        return site;
    }

    /// <summary>Builds an acacia, with flat crowns on a forked trunk.</summary>
    public static Site UmbrellaTree(this Site site, int x, int y, int z, int height, float spread, Mix leaves)
    {
        var tree = site.At(x, y, z, Compass.All[site.RandomAt(x, 0, z).Below(4)]);
        tree.Column(0, 0, 0, height / 2, Blocks.AcaciaWood);
        foreach (var (end, top, size) in new[] { (2, height, spread), (-3, height - 2, spread * 0.7f) })
        {
            tree.Beam((0, height / 2, 0), (end, top - 1, 0), Blocks.AcaciaWood);
            tree.Whorl(end, top, 0, size, leaves);
            tree.Whorl(end, top + 1, 0, size * 0.6f, leaves);
        }
        return site;
    }

    /// <summary>Builds a toadstool as tall as a tree, with lights below its cap.</summary>
    public static Site Toadstool(this Site site, int x, int y, int z, int height, float spread, Mix cap)
    {
        site.Dome(x, y + height - 1, z, spread, spread * 0.7f, cap);
        site.Disc(x, z, y + height - 1, y + height - 1, spread - 1.2f, Cell.Air);
        site.Disc(x, z, y + height, y + height, spread - 1.2f, Blocks.SmoothSandstone);
        foreach (var (stepX, stepZ) in Compass.All.Select(side => side.Step()))
            site[x + stepX * (int)(spread / 2), y + height, z + stepZ * (int)(spread / 2)] = Blocks.Glowstone;
        return site.Disc(x, z, y, y + height, spread / 4.5f, Blocks.BoneBlock);
    }

    public static Site Bush(this Site site, int x, int y, int z, float size, Mix leaves) =>
        site.Ball(x, y - 0.3f + size * 0.2f, z, size, size * 0.85f, size, leaves, 0.25f);

    /// <summary>Builds one row of a crown with a ragged edge.</summary>
    private static void Whorl(this Site site, int x, int y, int z, float radius, Mix leaves)
    {
        for (var cellZ = z - (int)radius - 1; cellZ <= z + radius + 1; cellZ++)
        {
            for (var cellX = x - (int)radius - 1; cellX <= x + radius + 1; cellX++)
            {
                var reach = radius * (0.86f + 0.28f * Noise.Grain(cellX, y, cellZ));
                if (MathF.Pow(cellX - x, 2) + MathF.Pow(cellZ - z, 2) <= reach * reach && site[cellX, y, cellZ].IsAir)
                    site[cellX, y, cellZ] = leaves.At(cellX, y, cellZ);
            }
        }
    }
}
