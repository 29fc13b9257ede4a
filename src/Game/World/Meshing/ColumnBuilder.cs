using System.Collections.Concurrent;

namespace VoxelEngine;

/// <summary>The mesh and materials of a chunk. The mesh is null when nothing is visible.</summary>
public readonly record struct BuiltChunk(Chunk Chunk, Mesh? Mesh, Material[] Materials);

/// <summary>
/// Lights and builds many chunks on all processor cores. Chunks above each other share their light, so a thread processes a
/// whole column. The result does not depend on the distribution among threads.
/// </summary>
public static class ColumnBuilder
{
    /// <summary>
    /// The number of columns that are built in advance: enough to keep all cores busy during a frame, but not so many that
    /// their meshes fill the memory.
    /// </summary>
    private const int ColumnsAhead = 32;

    /// <summary>Unused pairs of a light map and a mesh builder. Each thread takes one while it works on a column.</summary>
    private static readonly ConcurrentBag<(Lightmap Lightmap, MeshBuilder Builder)> _tools = [];

    /// <summary>Whether the world is ever drawn. Otherwise, its chunks get no light and no mesh.</summary>
    public static bool IsSeen { get; set; } = true;

    /// <summary>Frees the pairs of the threads, which take several megabytes each. The next edit creates new ones.</summary>
    public static void FreeTools() => _tools.Clear();

    /// <summary>Builds chunks and returns the results in the same order. The chunks should be sorted by column.</summary>
    public static BuiltChunk[] Build(Map map, IEnumerable<Chunk> chunks)
    {
        if (!IsSeen)
            return [.. chunks.Select(chunk => new BuiltChunk(chunk, null, []))];
        Chunk[] all = [.. chunks];
        var built = new BuiltChunk[all.Length];
        var taken = -1;
        var columns = 0;
        for (var start = 0; start < all.Length; start = ColumnEnd(all, start))
            columns++;

        // A few tasks produce much less garbage than a parallel loop, and this runs after every edit.
        var helpers = new Task[Math.Clamp(columns - 1, 0, Environment.ProcessorCount - 1)];
        var work = TakeColumns;
        for (var i = 0; i < helpers.Length; i++)
            helpers[i] = Task.Run(work);
        TakeColumns();
        foreach (var helper in helpers)
            helper.Wait();
        return built;

        void TakeColumns()
        {
            while (Interlocked.Increment(ref taken) is var start && start < all.Length)
            {
                if (start == 0 || !IsSameColumn(all[start - 1], all[start]))
                    BuildColumn(map, all.AsSpan(start..ColumnEnd(all, start)), built.AsSpan(start));
            }
        }
    }

    /// <summary>
    /// Builds a whole map on other threads, column by column outwards from a point, and stays a little ahead of the caller.
    /// The map must not be changed meanwhile.
    /// </summary>
    public static IEnumerable<Task<BuiltChunk[]>> BuildAhead(Map map, Vector3 center)
    {
        var building = new Queue<Task<BuiltChunk[]>>();
        foreach (var column in ToColumns(map.chunks.OfType<Chunk>()).OrderBy(column => DistanceTo(column[0].position)))
        {
            building.Enqueue(Task.Run(() => Build(map, column)));
            if (building.Count > ColumnsAhead)
                yield return building.Dequeue();
        }
        foreach (var last in building)
            yield return last;

        float DistanceTo(ChunkPosition column)
        {
            var middle = WorldPosition.ToWorldPosition(column) + Chunk.size * 0.5f;
            return Vector2.DistanceSquared(new Vector2(middle.X, middle.Z), new Vector2(center.X, center.Z));
        }
    }

    private static IEnumerable<Chunk[]> ToColumns(IEnumerable<Chunk> chunks) =>
        chunks.GroupBy(chunk => (chunk.position.x, chunk.position.z), (_, column) => column.ToArray());

    private static bool IsSameColumn(Chunk a, Chunk b) => a.position.x == b.position.x && a.position.z == b.position.z;

    private static int ColumnEnd(Chunk[] chunks, int start)
    {
        var end = start + 1;
        while (end < chunks.Length && IsSameColumn(chunks[start], chunks[end]))
            end++;
        return end;
    }

    private static void BuildColumn(Map map, ReadOnlySpan<Chunk> column, Span<BuiltChunk> built)
    {
        if (!_tools.TryTake(out var tools))
            tools = (new Lightmap(), new MeshBuilder());
        var (lightmap, builder) = tools;
        lightmap.Compute(map, column[0].position.x, column[0].position.z);
        for (var i = 0; i < column.Length; i++)
        {
            var chunk = column[i];
            ChunkBuilder.Build(builder, chunk, map, lightmap);
            lightmap.CopyTo(chunk.lightsValues ??= new byte[Chunk.ArraySize], chunk.position.y);
            var mesh = builder.ToMesh();
            built[i] = new BuiltChunk(chunk, mesh, mesh == null ? [] : builder.GetMaterials(BlocksManager.materials));
        }
        _tools.Add(tools);
    }
}
