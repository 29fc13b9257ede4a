namespace VoxelEngine;

/// <summary>Converts between positions in the world, 0 to 255 on each axis, and the indices of chunks and cells.</summary>
public static class WorldPosition
{
    public static ChunkPosition ToChunkPosition(Vector3i p) => ToChunkPosition(p.x, p.y, p.z);
    public static ChunkPosition ToChunkPosition(int x, int y, int z) => new(x >> 4, y >> 4, z >> 4);

    public static int ToChunkIndex(Vector3i p) => ToChunkIndex(p.x, p.y, p.z);
    public static int ToChunkIndex(int x, int y, int z) => ChunkPosition.ToIndex(x >> 4, y >> 4, z >> 4);

    public static BlockPosition ToBlockPosition(Vector3i p) => ToBlockPosition(p.x, p.y, p.z);
    public static BlockPosition ToBlockPosition(int x, int y, int z) => new(x & 15, y & 15, z & 15);

    public static int ToBlockIndex(Vector3i p) => ToBlockIndex(p.x, p.y, p.z);
    public static int ToBlockIndex(int x, int y, int z) => BlockPosition.ToIndex(x & 15, y & 15, z & 15);

    public static Vector3i ToWorldPosition(ChunkPosition chunk, BlockPosition block) =>
        new((chunk.x << 4) + block.x, (chunk.y << 4) + block.y, (chunk.z << 4) + block.z);

    /// <summary>Returns the position of a chunk's lowest corner.</summary>
    public static Vector3i ToWorldPosition(ChunkPosition chunk) => ToWorldPosition(chunk.x, chunk.y, chunk.z);
    public static Vector3i ToWorldPosition(int cx, int cy, int cz) => new(cx << 4, cy << 4, cz << 4);

    public static int ToWorldY(int chunkY, int blockY) => blockY | chunkY << 4;

    /// <summary>Whether a position is inside the world.</summary>
    public static bool Check(Vector3i p) => Check(p.x, p.y, p.z);
    public static bool Check(int x, int y, int z) => ((x | y | z) & ~255) == 0;
}
