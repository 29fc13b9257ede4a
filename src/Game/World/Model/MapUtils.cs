namespace VoxelEngine;

/// <summary>Functions for whole columns of a map, and for marking chunks that have to be built again.</summary>
public static class MapUtils
{
    /// <summary>Returns the height of the highest block in a column, or -1.</summary>
    public static int GetMaxY(Map map, int x, int z)
    {
        var top = WorldPosition.ToBlockIndex(x, Map.MaskY, z);
        for (var cy = Chunk.MaxY; cy >= 0; cy--)
        {
            if (map.GetChunk(x >> 4, cy, z >> 4) is { } chunk && GetMaxY(chunk, top) is >= 0 and var y)
                return WorldPosition.ToWorldY(cy, y);
        }
        return -1;
    }

    /// <summary>
    /// Returns the height of the highest block in a column of one chunk, or -1. The column is given by
    /// the index of its highest cell.
    /// </summary>
    public static int GetMaxY(Chunk chunk, int index)
    {
        for (var y = Chunk.MaxY; y >= 0; y--, index -= BlockIndex.dy)
        {
            if (chunk.blocks[index].hasValue)
                return y;
        }
        return -1;
    }

    /// <summary>Returns the height of the highest block in a column that is not a barrier, or -1.</summary>
    public static int GetMaxSeenY(Map map, int x, int z)
    {
        var y = GetMaxY(map, x, z);
        while (y >= 0 && map.GetBlock(x, y, z).blockID is (BlockId.Air or BlockId.Barrier))
            y--;
        return y;
    }

    public static int GetMaxYBelow(Map map, Vector3i pos) => GetMaxYBelow(map, pos.x, pos.z, pos.y);

    /// <summary>Returns the height of the next block with a flat top, searching down from a height, or -1.</summary>
    public static int GetMaxYBelow(Map map, int x, int z, int maxY)
    {
        for (var y = maxY; y >= 0; y--)
        {
            var cell = map.GetBlock(x, y, z);
            if (cell.block is { } block && block.HasFlatTop(cell))
                return y;
        }
        return -1;
    }

    public static void MarkBlockAsDirty(Map map, Vector3i pos) => MarkChunkAsDirty(map, WorldPosition.ToChunkPosition(pos));

    public static void MarkChunkAsDirty(Map map, int x, int y, int z) => MarkChunkAsDirty(map, new ChunkPosition(x, y, z));

    /// <summary>
    /// Marks a chunk to be built again after this frame, if it exists. The list is sorted by index, so that the light is
    /// calculated once for all chunks of a column.
    /// </summary>
    public static void MarkChunkAsDirty(Map map, ChunkPosition pos)
    {
        if (map.GetChunk(pos) is not { } chunk)
            return;

        var dirty = map.dirtyChunks;
        var index = pos.ToIndex();
        var low = 0;
        var high = dirty.Count;
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (dirty[middle].position.ToIndex() < index)
                low = middle + 1;
            else
                high = middle;
        }
        if (low == dirty.Count || dirty[low] != chunk)
            dirty.Insert(low, chunk);
    }
}
