using System.Collections.Concurrent;

namespace VoxelEngine;

/// <summary>What a chunk looks like; no mesh when there is nothing to see.</summary>
public readonly record struct BuiltChunk(Chunk Chunk, Mesh? Mesh, Material[] Materials);

/// <summary>Lights and builds many chunks at once, on all cores. What comes out does not depend on which core did what.</summary>
public static class ColumnBuilder
{
    /// <summary>Each thread takes one while it works on a column.</summary>
    private static readonly ConcurrentBag<(Lightmap Lightmap, MeshBuilder Builder)> _tools = [];

    /// <param name="map">Must not change meanwhile.</param>
    /// <param name="chunks">By rising index, so that those above each other, which share their light, come together.</param>
    public static BuiltChunk[] Build(Map map, IReadOnlyList<Chunk> chunks)
    {
        var built = new BuiltChunk[chunks.Count];
        var columns = new List<Range>();
        for (int first = 0, next = 1; next <= chunks.Count; next++)
        {
            if (next < chunks.Count && AreInOneColumn(chunks[first], chunks[next]))
                continue;
            columns.Add(first..next);
            first = next;
        }

        if (columns.Count == 1)
            BuildColumn(map, chunks, columns[0], built);
        else
            Parallel.ForEach(columns, column => BuildColumn(map, chunks, column, built));
        return built;
    }

    private static bool AreInOneColumn(Chunk one, Chunk other) =>
        one.position.x == other.position.x && one.position.z == other.position.z;

    private static void BuildColumn(Map map, IReadOnlyList<Chunk> chunks, Range column, BuiltChunk[] built)
    {
        if (!_tools.TryTake(out var tools))
            tools = (new Lightmap(), new MeshBuilder());
        var (lightmap, builder) = tools;
        var place = chunks[column.Start.Value].position;
        lightmap.Compute(map, place.x, place.z);
        for (var i = column.Start.Value; i < column.End.Value; i++)
        {
            ChunkBuilder.Build(builder, chunks[i], map, lightmap);
            var mesh = builder.ToMesh();
            built[i] = new BuiltChunk(chunks[i], mesh, mesh == null ? [] : builder.GetMaterials(BlocksManager.materials));
        }
        _tools.Add(tools);
    }
}
