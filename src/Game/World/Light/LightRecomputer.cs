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
        var center = WorldPosition.ToChunkPosition(pos);
        for (var x = center.x - 1; x <= center.x + 1; x++)
        {
            for (var z = center.z - 1; z <= center.z + 1; z++)
            {
                for (var y = 0; y < Map.SizeY / Chunk.SizeY; y++)
                {
                    var steps = GetSteps(x, pos.x, pos.x) + GetSteps(y, lowest, highest) + GetSteps(z, pos.z, pos.z);
                    if (steps <= Reach)
                        MapUtils.MarkChunkAsDirty(map, x, y, z);
                }
            }
        }
    }

    /// <summary>The steps along one axis from a stretch of cells to a chunk; none where they overlap.</summary>
    private static int GetSteps(int chunk, int lowest, int highest)
    {
        var first = chunk * Chunk.SizeX;
        return Math.Max(0, Math.Max(first - highest, lowest - (first + Chunk.MaxX)));
    }
}
