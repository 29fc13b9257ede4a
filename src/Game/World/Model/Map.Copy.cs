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
        foreach (var hidden in runtime_region_blocks.Values)
            copy.PutBack(hidden);
        return copy;
    }

    private void PutBack(RuntimeRegionBlock hidden)
    {
        var i = 0;
        for (var z = hidden.Min.z; z <= hidden.Max.z; z++)
        {
            for (var y = hidden.Min.y; y <= hidden.Max.y; y++)
            {
                for (var x = hidden.Min.x; x <= hidden.Max.x; x++)
                {
                    if (hidden.Datas[i++] is { hasValue: true } cell)
                        SetBlock(x, y, z, cell);
                }
            }
        }
    }
}
