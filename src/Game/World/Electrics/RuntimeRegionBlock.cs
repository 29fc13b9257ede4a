namespace VoxelEngine;

/// <summary>The cells that a region block currently hides.</summary>
public sealed class RuntimeRegionBlock
{
    private readonly Map _map;
    private readonly List<Vector3i> _hidden = [];

    /// <summary>Hides all blocks of a region except the region block itself.</summary>
    public RuntimeRegionBlock(Map map, RegionVisibleBlocksData region)
    {
        _map = map;
        Map.ExecuteForBlocks(region.Min, region.Max, (x, y, z) =>
        {
            var pos = new Vector3i(x, y, z);
            if (pos != region.Pos && map.GetBlock(pos).hasValue)
                _hidden.Add(pos);
        });
        foreach (var pos in _hidden)
            map.Cover(pos, DataBlock.empty);
    }

    /// <summary>Shows the blocks again. Players who stand in one of them are lifted above it.</summary>
    public void Show()
    {
        foreach (var pos in _hidden)
        {
            if (_map.Uncover(pos))
                Map.Players?.LiftOut(_map, pos);
        }
    }
}
