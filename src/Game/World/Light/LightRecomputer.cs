namespace VoxelEngine;

/// <summary>Finds the chunks whose light changes when a cell absorbs or emits more or less light than before.</summary>
public static class LightRecomputer
{
    /// <summary>The maximum distance at which a change is visible, in steps from cell to cell.</summary>
    private const int MaxSteps = Lightmap.MaxLight - 1;

    /// <summary>Marks the affected chunks, so that they are built again.</summary>
    /// <param name="oldRayY">The lowest height that direct sunlight reached in this column before the change.</param>
    /// <param name="newRayY">The lowest height that direct sunlight reaches now.</param>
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
                    if (steps <= MaxSteps)
                        MapUtils.MarkChunkAsDirty(map, x, y, z);
                }
            }
        }
    }

    /// <summary>Returns the distance along one axis between a range of cells and a chunk, or zero if they overlap.</summary>
    private static int GetSteps(int chunk, int lowest, int highest)
    {
        var first = chunk * Chunk.SizeX;
        return Math.Max(0, Math.Max(first - highest, lowest - (first + Chunk.MaxX)));
    }
}
