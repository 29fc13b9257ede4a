namespace VoxelEngine;

/// <content>Copies to save or send, which another thread can write while the game goes on.</content>
public sealed partial class Map
{
    /// <summary>
    /// A copy that is only written into a record. What region blocks hide right now stands in its place there, for nothing
    /// else remembers it.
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
