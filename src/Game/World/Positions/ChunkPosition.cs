/*
 * Holds a chunk's place in the map as three signed bytes, compares it by value and packs it into
 * the index that ChunkIndex.ToPosition unpacks.
 */
using MessagePack;

namespace VoxelEngine;

/// <summary>The position of a chunk within the map. Valid values are 0 to 15 on each axis.</summary>
[MessagePackObject]
public struct ChunkPosition(sbyte x, sbyte y, sbyte z) : IEquatable<ChunkPosition>
{
    [Key(0)] public sbyte x = x;
    [Key(1)] public sbyte y = y;
    [Key(2)] public sbyte z = z;

    public static readonly ChunkPosition zero = new(0, 0, 0);

    public ChunkPosition(int x, int y, int z) : this((sbyte)x, (sbyte)y, (sbyte)z) { }

    public readonly int ToIndex() => ToIndex(x, y, z);

    public static int ToIndex(int x, int y, int z) => y | x << 4 | z << 8;

    /// <summary>
    /// The combined number has a bit above the lowest four if any coordinate has one, so one test
    /// covers all three axes. 16 fails, and so does -1, because its high bits are set.
    /// </summary>
    public static bool Check(int x, int y, int z) => ((x | y | z) & ~15) == 0;

    public static bool operator ==(ChunkPosition a, ChunkPosition b) => a.x == b.x && a.y == b.y && a.z == b.z;
    public static bool operator !=(ChunkPosition a, ChunkPosition b) => !(a == b);

    public readonly bool Equals(ChunkPosition other) => this == other;
    public override readonly bool Equals(object? other) => other is ChunkPosition p && this == p;
    public override readonly int GetHashCode() => ToIndex();
    public override readonly string ToString() => $"ChunkPosition: ({x} {y} {z})";
}
