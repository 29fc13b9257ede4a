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
    /// <summary>Enough to keep the cores busy through a frame. All at once would need the memory of all their meshes.</summary>
    private const int ColumnsAhead = 32;

    /// <summary>Each thread takes one while it works on a column.</summary>
    private static readonly ConcurrentBag<(Lightmap Lightmap, MeshBuilder Builder)> _tools = [];

    /// <summary>Whether somebody may see the world. Otherwise its chunks stay without light and mesh.</summary>
    public static bool IsSeen { get; set; } = true;

    /// <summary>Frees what the threads work with: several megabytes for each. The next edit makes it anew.</summary>
    public static void FreeTools() => _tools.Clear();

    /// <summary>Builds chunks at once, and answers in their order. They should come column by column.</summary>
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

        // A few tasks leave far less garbage than a parallel loop, and this runs after every edit.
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
    /// Builds a whole map on other threads, column after column from a point outwards, and keeps a little ahead of whoever
    /// takes the columns. Nobody may write the map meanwhile.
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
