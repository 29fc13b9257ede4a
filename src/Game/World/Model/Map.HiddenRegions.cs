namespace VoxelEngine;

/// <content>
/// The regions that region blocks hide while they have power. What is hidden follows from the map and its power alone, so it is the
/// same for all members of a room, whenever they have joined.
/// </content>
public sealed partial class Map
{
    /// <summary>The regions that are hidden since the last edit. Never saved.</summary>
    private HashSet<RuntimeRegionBlock> _hiddenRegions = [];

    /// <summary>
    /// Whether region blocks hide a cell, and with it all that belongs to it, such as the text of a sign. Artifacts and paintings are
    /// hidden as a whole, together with the cell in their middle.
    /// </summary>
    public bool IsHidden(Vector3i pos)
    {
        if (_hiddenRegions.Count == 0)
            return false;
        var decisive = GetDecorationIn(pos)?.middle ?? pos;
        return GetChunk(WorldPosition.ToChunkPosition(decisive))?.hidingRegions?[WorldPosition.ToBlockIndex(decisive)] > 0;
    }

    /// <summary>Hides the regions of all region blocks that have power, and shows the others.</summary>
    private void RefreshRegions()
    {
        if (actived_regions.Count == 0 && _hiddenRegions.Count == 0)
            return;
        var old = _hiddenRegions;
        _hiddenRegions = [.. actived_regions.Where(region => MapElectrics.GetBlockElectricStatus(this, region.Pos))
            .Select(region => new RuntimeRegionBlock(region.Pos, region.Min, region.Max))];
        // Cells that another region goes on hiding are never shown in between.
        foreach (var region in _hiddenRegions.Except(old))
            CountHidingRegion(region, 1);
        foreach (var region in old.Except(_hiddenRegions))
            CountHidingRegion(region, -1);
    }

    private void CountHidingRegion(RuntimeRegionBlock region, int change) =>
        ExecuteForBlocks(Vector3i.Max(region.Min, Vector3i.zero), Vector3i.Min(region.Max, new(MaskX, MaskY, MaskZ)), (x, y, z) =>
        {
            var pos = new Vector3i(x, y, z);
            if (pos == region.Pos)
                return;
            var counts = UnsafeGetChunkInstance(WorldPosition.ToChunkIndex(pos)).hidingRegions ??= new ushort[Chunk.ArraySize];
            ref var count = ref counts[WorldPosition.ToBlockIndex(pos)];
            count = (ushort)(count + change);
            if (count != Math.Max(change, 0))
                return;
            if (GetDecorationIn(pos) is not { } decoration)
                HideOrShow(x, y, z);
            else if (decoration.middle == pos)
                ExecuteForBlocks(decoration.blockMin, decoration.blockMax, HideOrShow);
        });

    /// <summary>Updates a cell. Players who stand in a block that is shown again are lifted above it.</summary>
    private void HideOrShow(int x, int y, int z)
    {
        var pos = new Vector3i(x, y, z);
        RefreshLook(pos);
        if (GetBlock(pos).isSolid)
            Players?.LiftOut(this, pos);
    }

    /// <summary>Returns the artifact or the painting to which a cell belongs.</summary>
    private ChunkDecoration? GetDecorationIn(Vector3i pos) => GetRealBlock(pos).blockID switch
    {
        BlockId.Artifact => GetArtifact(pos),
        BlockId.Decoration => GetDecoration(pos),
        _ => null,
    };
}
