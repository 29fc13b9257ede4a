namespace VoxelEngine;

/// <summary>The cells that a region block currently hides, for putting them back later.</summary>
public sealed class RuntimeRegionBlock
{
    private readonly Map _map;

    /// <summary>
    /// The hidden cells. Air is not stored, because it would erase cells that another region block
    /// has put back in the meantime.
    /// </summary>
    private readonly List<(Vector3i Pos, DataBlock Cell)> _kept = [];

    /// <summary>Removes the cells of a region from the map, except the region block itself.</summary>
    public RuntimeRegionBlock(Map map, RegionVisibleBlocksData region)
    {
        _map = map;
        Map.ExecuteForBlocks(region.Min, region.Max, (x, y, z) =>
        {
            var pos = new Vector3i(x, y, z);
            if (pos != region.Pos && map.GetBlock(pos) is { hasValue: true } cell)
                _kept.Add((pos, cell));
        });
        foreach (var (pos, cell) in _kept)
        {
            if (HiddenCell(pos).isEmpty)
                HiddenCell(pos) = cell;
            map.ChangeBlock(pos, DataBlock.empty);
        }
    }

    /// <summary>Puts the cells back. Players who stand in one of them are lifted above it.</summary>
    public void Show()
    {
        foreach (var (pos, cell) in _kept)
        {
            _map.ChangeBlock(pos, cell);
            if (HiddenCell(pos) == cell)
                HiddenCell(pos) = DataBlock.empty;
            Map.Players?.LiftOut(pos);
        }
    }

    /// <summary>Writes the hidden cells into a copy of the map, which is saved with them.</summary>
    public void WriteInto(Map copy)
    {
        foreach (var (pos, cell) in _kept)
            copy.SetBlock(pos, cell);
    }

    private ref DataBlock HiddenCell(Vector3i pos)
    {
        var chunk = _map.chunks[WorldPosition.ToChunkIndex(pos)]!;
        chunk.hiddenBlocks ??= new DataBlock[Chunk.ArraySize];
        return ref chunk.hiddenBlocks[WorldPosition.ToBlockIndex(pos)];
    }
}
