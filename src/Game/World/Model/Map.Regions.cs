namespace VoxelEngine;

/// <content>Operations on boxes of cells. Both corners belong to the box.</content>
public sealed partial class Map
{
    public static void ExecuteForBlocks(in Vector3i min, in Vector3i max, Action<int, int, int> action)
    {
        for (var y = min.y; y <= max.y; y++)
        {
            for (var z = min.z; z <= max.z; z++)
            {
                for (var x = min.x; x <= max.x; x++)
                    action(x, y, z);
            }
        }
    }

    /// <summary>Whether all cells of a box are empty.</summary>
    public bool IsRegionBlank(Vector3i min, Vector3i max)
    {
        for (var y = min.y; y <= max.y; y++)
        {
            for (var z = min.z; z <= max.z; z++)
            {
                for (var x = min.x; x <= max.x; x++)
                {
                    if (GetBlock(x, y, z).hasValue)
                        return false;
                }
            }
        }
        return true;
    }
}
