using System.Collections.Concurrent;

namespace VoxelEngine;

/// <summary>What a chunk looks like; no mesh when there is nothing to see.</summary>
public readonly record struct BuiltChunk(Chunk Chunk, Mesh? Mesh, Material[] Materials);

/// <summary>
/// Lights and builds many chunks on all cores. Those above each other share their light, so a thread takes a whole column;
/// what comes out does not depend on which thread took which.
/// </summary>
public static class ColumnBuilder
{
    /// <summary>Each thread takes one while it works on a column.</summary>
    private static readonly ConcurrentBag<(Lightmap Lightmap, MeshBuilder Builder)> _tools = [];

    /// <summary>Builds chunks at once, and answers in their order when they come column by column.</summary>
    public static BuiltChunk[] Build(Map map, IEnumerable<Chunk> chunks)
    {
        var columns = ToColumns(chunks).ToArray();
        if (columns.Length == 1)
            return BuildColumn(map, columns[0]);
        var built = new BuiltChunk[columns.Length][];
        Parallel.For(0, columns.Length, i => built[i] = BuildColumn(map, columns[i]));
        return [.. built.SelectMany(column => column)];
    }

    /// <summary>Builds a whole map while the game goes on, and hands over column after column on other threads.</summary>
    /// <param name="map">Chunks that are written meanwhile have to be built again.</param>
    /// <param name="center">Where to begin.</param>
    /// <param name="done">Takes a finished column.</param>
    public static Task BuildLater(Map map, Vector3 center, Action<BuiltChunk[]> done)
    {
        var columns = ToColumns(map.chunks.OfType<Chunk>())
            .OrderBy(column => DistanceTo(column[0].position))
            .ToArray();
        // One core stays free for the game.
        var options = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount - 1) };
        var inOrder = Partitioner.Create(columns, EnumerablePartitionerOptions.NoBuffering);
        return Task.Run(() => Parallel.ForEach(inOrder, options, column => done(BuildColumn(map, column))));

        float DistanceTo(ChunkPosition column)
        {
            var middle = WorldPosition.ToWorldPosition(column) + Chunk.size * 0.5f;
            return Vector2.DistanceSquared(new Vector2(middle.X, middle.Z), new Vector2(center.X, center.Z));
        }
    }

    private static IEnumerable<Chunk[]> ToColumns(IEnumerable<Chunk> chunks) =>
        chunks.GroupBy(chunk => (chunk.position.x, chunk.position.z), (_, column) => column.ToArray());

    private static BuiltChunk[] BuildColumn(Map map, Chunk[] column)
    {
        if (!_tools.TryTake(out var tools))
            tools = (new Lightmap(), new MeshBuilder());
        var (lightmap, builder) = tools;
        lightmap.Compute(map, column[0].position.x, column[0].position.z);
        var built = Array.ConvertAll(column, chunk =>
        {
            ChunkBuilder.Build(builder, chunk, map, lightmap);
            lightmap.CopyTo(chunk.lightsValues ??= new byte[Chunk.ArraySize], chunk.position.y);
            var mesh = builder.ToMesh();
            return new BuiltChunk(chunk, mesh, mesh == null ? [] : builder.GetMaterials(BlocksManager.materials));
        });
        _tools.Add(tools);
        return built;
    }
}
