/*
 * Times three kinds of work on the village map: building meshes, lighting columns, and all the
 * work after a lamp is switched. Run first finds the chunks that have anything to show, since the
 * figures are given per such chunk. Every path goes through the one lightmap and the one mesh
 * builder held here, so nothing of this may run in parallel.
 */
namespace Quorvanel.Bench;

/// <summary>Lighting chunks and building their meshes, on one thread.</summary>
internal static class ChunksBench
{
    private const int Runs = 30;

    private static readonly DataBlock Lamp = new(89);

    private static readonly Lightmap _lightmap = new();
    private static readonly MeshBuilder _builder = new();

    public static void Run()
    {
        BlocksManager.InitBlocksManager();
        var map = VillageWorld.Make();
        Chunk[] chunks = [.. map.chunks.OfType<Chunk>()];
        Chunk[] seen = [.. chunks.Where(chunk => CountQuads(map, chunk) > 0)];
        Figure.Print("chunk.build", Figure.BestSeconds(Runs, () => Build(map, chunks)) / seen.Length * 1e6, "us");
        Figure.Print("chunk.light", Figure.BestSeconds(Runs, () => Light(map, chunks)) / seen.Length * 1e6, "us");

        var densest = seen.MaxBy(chunk => CountQuads(map, chunk))!;
        var center = WorldPosition.ToWorldPosition(densest.position, new BlockPosition(8, 8, 8));
        Figure.Print("chunk.lamp", Figure.BestSeconds(Runs, () => SwitchLamp(map, center)) * 1e3, "ms");
    }

    /// <summary>
    /// The count is read from the shared builder, and is that of this chunk only until the next
    /// build.
    /// </summary>
    private static int CountQuads(Map map, Chunk chunk)
    {
        Build(map, [chunk]);
        return _builder.quads.count;
    }

    /// <summary>The chunks of a column follow each other and share its light.</summary>
    private static void Build(Map map, IEnumerable<Chunk> chunks)
    {
        var lit = (-1, -1);
        foreach (var chunk in chunks)
        {
            var column = (chunk.position.x, chunk.position.z);
            // Lights a column once for a run of its chunks. Chunks out of column order would still
            // be right, but lit again at each change.
            if (column != lit)
                _lightmap.Compute(map, column.x, column.z);
            lit = column;
            ChunkBuilder.Build(_builder, chunk, map, _lightmap);
            _builder.ToMesh()?.Destroy();
        }
    }

    private static void Light(Map map, IEnumerable<Chunk> chunks)
    {
        foreach (var (x, z) in chunks.Select(chunk => (chunk.position.x, chunk.position.z)).Distinct())
            _lightmap.Compute(map, x, z);
    }

    /// <summary>All that follows from setting or removing one lamp.</summary>
    private static void SwitchLamp(Map map, Vector3i pos)
    {
        // Each run flips the lamp, so setting and removing alternate, and the best time is that of
        // the cheaper one.
        map.SetBlock(pos, map.GetBlock(pos) == Lamp ? DataBlock.empty : Lamp);
        LightRecomputer.Recompute(map, pos, pos.y, pos.y);
        Build(map, map.dirtyChunks);
        // Without this, the next run would also build the chunks of this one.
        map.dirtyChunks.Clear();
    }
}
