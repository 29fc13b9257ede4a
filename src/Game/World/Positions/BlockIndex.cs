namespace VoxelEngine;

/// <summary>
/// The index of a cell within its chunk: y in the lowest four bits, then x, then z. <see cref="ChunkIndex"/> numbers the
/// chunks of a map in the same way.
/// </summary>
public static class BlockIndex
{
    public const int dx = 16;
    public const int dy = 1;
    public const int dz = 256;
    public const int maskX = 0x0F0;
    public const int maskY = 0x00F;
    public const int maskZ = 0xF00;

    public static BlockPosition ToPosition(int i) => new((i & maskX) >> 4, i & maskY, (i & maskZ) >> 8);

    public static int GetY(int i) => i & maskY;

    /// <summary>Returns the index of the cell's column, without the height.</summary>
    public static int ToXZ(int i) => i >> 4;

    public static int ToXYZ(int column, int y = 0) => y | column << 4;

    public static bool IsMinX(int i) => (i & maskX) == 0;
    public static bool IsMinY(int i) => (i & maskY) == 0;
    public static bool IsMinZ(int i) => (i & maskZ) == 0;
    public static bool IsMaxX(int i) => (i & maskX) == maskX;
    public static bool IsMaxY(int i) => (i & maskY) == maskY;
    public static bool IsMaxZ(int i) => (i & maskZ) == maskZ;

    public static int MinX(int i) => i & ~maskX;
    public static int MinY(int i) => i & ~maskY;
    public static int MinZ(int i) => i & ~maskZ;
    public static int MaxX(int i) => i | maskX;
    public static int MaxY(int i) => i | maskY;
    public static int MaxZ(int i) => i | maskZ;

    public static string ToString(int i)
    {
        var p = ToPosition(i);
        return $"BlockIndex: ({ToBinary(p.x, 4)} {ToBinary(p.y, 4)} {ToBinary(p.z, 4)})";
    }

    public static string ToBinary(int v, int length) => Convert.ToString(v, 2).PadLeft(length, '0');
}
