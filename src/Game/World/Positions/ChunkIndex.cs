namespace VoxelEngine;

/// <summary>The index of a chunk within its map, in the same layout as <see cref="BlockIndex"/>.</summary>
public static class ChunkIndex
{
    public static ChunkPosition ToPosition(int i) => new(i >> 4 & 15, i & 15, i >> 8 & 15);
}
