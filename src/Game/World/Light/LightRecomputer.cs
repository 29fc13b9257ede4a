namespace VoxelEngine;

/// <summary>Knows which chunks look different when a cell stops more or less light than before, or gives some.</summary>
public static class LightRecomputer
{
    /// <summary>A change is not felt further away than this many steps.</summary>
    private const int Reach = Lightmap.MaxLight - 1;

    /// <summary>Marks these chunks for building.</summary>
    /// <param name="oldRayY">How far the sun shone straight down at this place before the change.</param>
    /// <param name="newRayY">How far it does now.</param>
    public static void Recompute(Map map, Vector3i pos, int oldRayY, int newRayY)
    {
        var lowest = Math.Min(pos.y, Math.Min(oldRayY, newRayY));
        var highest = Math.Max(pos.y, Math.Max(oldRayY, newRayY));
        var chunk = WorldPosition.ToChunkPosition(pos);
        var block = WorldPosition.ToBlockPosition(pos);
        var (sideX, stepsX) = GetNearSide(block.x);
        var (sideZ, stepsZ) = GetNearSide(block.z);

        for (var cy = 0; cy < Map.SizeY / Chunk.SizeY; cy++)
        {
            var bottom = cy * Chunk.SizeY;
            var gap = Math.Max(0, Math.Max(bottom - highest, lowest - (bottom + Chunk.MaxY)));
            if (gap <= Reach)
                MapUtils.MarkChunkAsDirty(map, chunk.x, cy, chunk.z);
            if (stepsX + gap <= Reach)
                MapUtils.MarkChunkAsDirty(map, chunk.x + sideX, cy, chunk.z);
            if (stepsZ + gap <= Reach)
                MapUtils.MarkChunkAsDirty(map, chunk.x, cy, chunk.z + sideZ);
            if (stepsX + stepsZ + gap <= Reach)
                MapUtils.MarkChunkAsDirty(map, chunk.x + sideX, cy, chunk.z + sideZ);
        }
    }

    /// <summary>The neighbour that light reaches first, and the steps to its first cell.</summary>
    private static (int Side, int Steps) GetNearSide(int block) =>
        block < Chunk.SizeX / 2 ? (-1, block + 1) : (1, Chunk.SizeX - block);
}
