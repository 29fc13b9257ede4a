namespace Quorvanel.Content;

/// <summary>Trees and bushes. Each grows out of its own place's chance, so that no two of a kind are the same.</summary>
internal static class Trees
{
    /// <summary>A broad tree: a trunk with a few boughs, each in a cloud of leaves.</summary>
    public static Site BroadTree(this Site site, int x, int y, int z, int height, float spread, MapBlock trunk, Mix leaves)
    {
        var dice = DiceAt(site, x, z);
        var top = y + height;
        var crown = spread * 0.62f;
        var turn = dice.Between(0, MathF.Tau);
        var boughs = Math.Max(3, (int)(spread * 1.3f));
        for (var i = 0; i < boughs; i++)
        {
            var angle = turn + MathF.Tau * (i + dice.Between(-0.2f, 0.2f)) / boughs;
            var reach = spread * dice.Between(0.4f, 0.62f);
            var end = (X: x + MathF.Cos(angle) * reach, Y: top - dice.Between(crown * 0.7f, crown * 1.5f), Z: z + MathF.Sin(angle) * reach);
            site.Line((x, end.Y - reach * 0.8f, z), end, trunk);
            var size = crown * dice.Between(0.75f, 1.05f);
            site.Ball(end.X, end.Y + 0.5f, end.Z, size, size * 0.72f, size, leaves, 0.22f);
        }
        site.Ball(x, top - crown * 0.55f, z, crown, crown * 0.75f, crown, leaves, 0.2f);
        site.Column(x, z, y, top - (int)crown, trunk);
        return site;
    }

    /// <summary>A slim tree with one long crown.</summary>
    public static Site SlimTree(this Site site, int x, int y, int z, int height, float spread, MapBlock trunk, Mix leaves)
    {
        var middle = y + height * 0.64f;
        site.Column(x, z, y, y + height - 2, trunk);
        site.Ball(x, middle, z, spread, height * 0.38f, spread, leaves, 0.25f);
        return site;
    }

    /// <summary>A conifer: tiers of twigs that get narrower, and a tip.</summary>
    /// <param name="spread">How far the lowest twigs reach.</param>
    /// <param name="tier">How many rows a tier has.</param>
    public static Site Spruce(this Site site, int x, int y, int z, int height, float spread, Mix leaves, int tier = 3)
    {
        var bare = Math.Max(1, height / 8);
        site.Column(x, z, y, y + height / 2, Blocks.SpruceWood);
        for (var row = bare; row < height; row++)
        {
            var left = (height - row) / (float)(height - bare);
            var skirt = 1.15f - 0.5f * ((row - bare) % tier) / (tier - 0.5f);
            var radius = (0.35f + spread * left) * Math.Max(skirt, 1 - left);
            for (var dz = -(int)radius - 1; dz <= radius + 1; dz++)
                for (var dx = -(int)radius - 1; dx <= radius + 1; dx++)
                {
                    var reach = radius * (0.86f + 0.28f * Noise.Grain(x + dx, y + row, z + dz));
                    if (dx * dx + dz * dz <= reach * reach && site[x + dx, y + row, z + dz].IsAir)
                        site[x + dx, y + row, z + dz] = leaves.At(x + dx, y + row, z + dz);
                }
        }
        site[x, y + height, z] = leaves.At(x, y + height, z);
        return site;
    }

    public static Site Bush(this Site site, int x, int y, int z, float size, Mix leaves) =>
        site.Ball(x, y - 0.3f + size * 0.2f, z, size, size * 0.85f, size, leaves, 0.25f);

    private static Dice DiceAt(Site site, int x, int z)
    {
        var place = site.PlaceOf(x, 0, z);
        return new Dice(place.X * 1021 + place.Z * 7919 + 17);
    }
}
