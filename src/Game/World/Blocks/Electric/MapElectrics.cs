namespace VoxelEngine;

/// <summary>Which cells of a map are under power. It is never saved.</summary>
public static class MapElectrics
{
    public static bool GetBlockElectricStatus(Map map, Vector3i pos) =>
        map.GetChunk(WorldPosition.ToChunkPosition(pos))?.electricStatus[WorldPosition.ToBlockIndex(pos)] == true;

    /// <summary>Writes it, and has the chunk drawn again: many blocks look different under power.</summary>
    public static void SetBlockElectricStatus(Map map, Vector3i pos, bool status)
    {
        if (map.GetChunk(WorldPosition.ToChunkPosition(pos)) is not { } chunk)
            return;
        chunk.electricStatus[WorldPosition.ToBlockIndex(pos)] = status;
        MapUtils.MarkBlockAsDirty(map, pos);
    }
}
