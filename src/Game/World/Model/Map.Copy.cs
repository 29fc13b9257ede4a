namespace VoxelEngine;

/// <content>Copies of the map, which another thread can serialize while the game continues.</content>
public sealed partial class Map
{
    /// <summary>
    /// Copies the map for serialization. The copy contains the cells that region blocks currently hide, because
    /// they are stored nowhere else.
    /// </summary>
    public Map Copy()
    {
        var copy = new Map
        {
            spawnPosition = spawnPosition,
            spawnForward = spawnForward,
            actived_doorguards = [.. actived_doorguards.Select(guard => guard.Copy())],
            actived_electric_switches = [.. actived_electric_switches],
            actived_regions = [.. actived_regions.Select(region => region.Copy())],
        };
        for (var i = 0; i < chunks.Length; i++)
            copy.chunks[i] = chunks[i]?.Copy();
        foreach (var (index, decoration) in decorations)
            copy.decorations.Add(index, decoration);
        foreach (var (id, artifact) in artifacts_data)
            copy.artifacts_data.Add(id, artifact);
        foreach (var hidden in runtime_region_blocks.Values)
            hidden.WriteInto(copy);
        return copy;
    }
}
