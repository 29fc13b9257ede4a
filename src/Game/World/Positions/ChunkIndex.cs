namespace VoxelEngine;

/// <summary>The index of a chunk within its map, in the same layout as <see cref="BlockIndex"/>.</summary>
public static class ChunkIndex
{
    public const int dx = BlockIndex.dx;
    public const int dy = BlockIndex.dy;
    public const int dz = BlockIndex.dz;
    public const int maskX = BlockIndex.maskX;
    public const int maskY = BlockIndex.maskY;
    public const int maskZ = BlockIndex.maskZ;

    public static ChunkPosition ToPosition(int i) => new((i & maskX) >> 4, i & maskY, (i & maskZ) >> 8);

    public static int GetY(int i) => BlockIndex.GetY(i);
    public static int ToXZ(int i) => BlockIndex.ToXZ(i);
    public static int ToXYZ(int column, int y = 0) => BlockIndex.ToXYZ(column, y);

    public static bool IsMinX(int i) => BlockIndex.IsMinX(i);
    public static bool IsMinY(int i) => BlockIndex.IsMinY(i);
    public static bool IsMinZ(int i) => BlockIndex.IsMinZ(i);
    public static bool IsMaxX(int i) => BlockIndex.IsMaxX(i);
    public static bool IsMaxY(int i) => BlockIndex.IsMaxY(i);
    public static bool IsMaxZ(int i) => BlockIndex.IsMaxZ(i);

    public static int MinX(int i) => BlockIndex.MinX(i);
    public static int MinY(int i) => BlockIndex.MinY(i);
    public static int MinZ(int i) => BlockIndex.MinZ(i);
    public static int MaxX(int i) => BlockIndex.MaxX(i);
    public static int MaxY(int i) => BlockIndex.MaxY(i);
    public static int MaxZ(int i) => BlockIndex.MaxZ(i);

    public static string ToString(int i)
    {
        var p = ToPosition(i);
        return $"ChunkIndex: ({BlockIndex.ToBinary(p.x, 4)} {BlockIndex.ToBinary(p.y, 4)} {BlockIndex.ToBinary(p.z, 4)})";
    }
}
