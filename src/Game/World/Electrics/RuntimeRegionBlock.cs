namespace VoxelEngine;

/// <summary>The cells that a region block hides right now, as they were.</summary>
public sealed class RuntimeRegionBlock
{
    private readonly Map _map;

    /// <summary>Air is not kept: it would wipe out what another region block has brought back meanwhile.</summary>
    private readonly List<(Vector3i Pos, DataBlock Cell)> _kept = [];

    /// <summary>Takes the cells of a region out of the map, all but that of its own block.</summary>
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

    /// <summary>Puts the cells back. A player who stands in one is lifted onto it.</summary>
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

    /// <summary>Writes the cells into a copy of the map.</summary>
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
