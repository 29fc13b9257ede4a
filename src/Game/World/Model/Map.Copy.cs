namespace VoxelEngine;

/// <content>Copies of the map, which another thread can serialize while the game continues.</content>
public sealed partial class Map
{
    /// <summary>
    /// Copies the map with the real content of covered cells. Both maps share their arrays of cells until one is changed.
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
        copy.usedSwitches.UnionWith(usedSwitches);
        foreach (var pos in _covered.Keys)
            copy.SetBlock(pos, GetRealBlock(pos));
        return copy;
    }

    /// <summary>Takes over all data about single cells from a copy of the map, which must not be used afterwards.</summary>
    internal void TakeRecords(Map copy)
    {
        actived_doorguards = copy.actived_doorguards;
        actived_electric_switches = copy.actived_electric_switches;
        actived_regions = copy.actived_regions;
        usedSwitches.Clear();
        usedSwitches.UnionWith(copy.usedSwitches);
        foreach (var chunk in chunks)
        {
            if (chunk == null)
                continue;
            var signs = copy.GetChunk(chunk.position)?.signTexts ?? [];
            if (chunk.signTexts.Count == signs.Count && chunk.signTexts.All(sign => signs.GetValueOrDefault(sign.Key) == sign.Value))
                continue;
            chunk.signTexts = signs;
            MapUtils.MarkChunkAsDirty(this, chunk.position);
        }
    }

    /// <summary>Returns the cells that differ from a copy of the map.</summary>
    public List<Vector3i> FindChanges(Map copy)
    {
        using var edit = BeginEdit();
        List<Vector3i> changes = [];
        for (var i = 0; i < chunks.Length; i++)
        {
            // A chunk shares its array with the copy until a block is changed.
            if (chunks[i] is not { } chunk || chunk.blocks == copy.chunks[i]?.blocks)
                continue;
            for (var at = 0; at < Chunk.ArraySize; at++)
            {
                if (chunk.blocks[at] != (copy.chunks[i]?.blocks[at] ?? DataBlock.empty))
                    changes.Add(WorldPosition.ToWorldPosition(chunk.position, BlockIndex.ToPosition(at)));
            }
        }
        return changes;
    }
}
