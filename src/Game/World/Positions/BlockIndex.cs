namespace VoxelEngine;

/// <summary>
/// The index of a cell within its chunk: y in the lowest four bits, then x, then z. <see cref="ChunkIndex"/> numbers the
/// chunks of a map in the same way.
/// </summary>
public static class BlockIndex
{
    public const int dy = 1;
    public const int dz = 256;

    public static BlockPosition ToPosition(int i) => new(i >> 4 & 15, i & 15, i >> 8 & 15);
}
