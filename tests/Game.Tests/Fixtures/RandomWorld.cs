namespace Quorvanel.Game.Tests;

/// <summary>Creates worlds with everything that affects light and meshes.</summary>
internal static class RandomWorld
{
    /// <summary>
    /// Creates hills with caves, pools, glass, lamps and plants in three by three columns of chunks, one of which is missing.
    /// </summary>
    public static Map Make(int seed)
    {
        var random = new Random(seed);
        var map = new Map();
        DataBlock[] things =
        [
            TestBlocks.Glass, TestBlocks.RedGlass, TestBlocks.Water, TestBlocks.Lava, TestBlocks.Spawner,
            TestBlocks.Furnace, TestBlocks.Lamp, TestBlocks.Slab, TestBlocks.Stair, TestBlocks.Fence,
        ];
        for (var x = 0; x < 48; x++)
        {
            for (var z = 0; z < 48; z++)
            {
                if (x >= 32 && z >= 32)
                    continue;
                var height = 40 + (int)(8 * Math.Sin(x / 7.0 + seed) + 8 * Math.Cos(z / 5.0));
                for (var y = 0; y < height; y++)
                    map.SetBlock(x, y, z, TestBlocks.Stone);
            }
        }
        for (var i = 0; i < 60; i++)
            Fill(map, random, DataBlock.empty, 9);
        for (var i = 0; i < 200; i++)
            Fill(map, random, things[random.Next(things.Length)], 3);
        for (var i = 0; i < 10; i++)
            Fill(map, random, TestBlocks.Stone, 6);
        return map;
    }

    private static void Fill(Map map, Random random, DataBlock block, int size)
    {
        var min = new Vector3i(random.Next(44), random.Next(58), random.Next(44));
        var max = min + new Vector3i(random.Next(size), random.Next(size), random.Next(size));
        Map.ExecuteForBlocks(min, max, (x, y, z) => map.SetBlock(x, y, z, block));
    }
}
