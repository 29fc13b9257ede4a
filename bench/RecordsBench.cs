namespace Quorvanel.Bench;

/// <summary>Saving and loading the largest map there can be, with all kinds of cells in it, on one thread.</summary>
internal static class RecordsBench
{
    private const int Runs = 5;

    public static void Run()
    {
        Startup.LoadTables();
        var map = MixedMap();
        byte[] bytes = [];
        Figure.Print("records.encode", Figure.BestSeconds(Runs, () => bytes = Records.EncodeLZ4(map)), "s");
        Figure.Print("records.decode", Figure.BestSeconds(Runs, () => Records.Decode<Map>(bytes)), "s");
        Figure.Print("records.size", bytes.Length / 1e6, "MB");
    }

    // No cell can be foretold from its neighbours.
    private static Map MixedMap()
    {
        var map = new Map();
        var random = new Random(1);
        int[] ids = [0, .. Enumerable.Range(0, BlocksManager.TableSize).Where(id => BlocksManager.blockTable[id] != null)];
        for (var i = 0; i < map.chunks.Length; i++)
        {
            foreach (ref var cell in map.UnsafeGetChunkInstance(i).blocks.AsSpan())
                cell = new DataBlock(ids[random.Next(ids.Length)], (byte)random.Next(256));
        }
        return map;
    }
}
