namespace VoxelEngine;

/// <summary>The cells that a region block hides right now, as they were.</summary>
public sealed class RuntimeRegionBlock(Map map, Vector3i min, Vector3i max)
{
    public readonly Vector3i Min = min;
    public readonly Vector3i Max = max;

    /// <summary>In the order of <see cref="Map.GetBlocks"/>.</summary>
    public readonly DataBlock[] Datas = map.GetBlocks(min, max);
}
