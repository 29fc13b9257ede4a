/*
 * Holds a cell's place in its chunk as three signed bytes and packs it into the index that
 * BlockIndex.ToPosition unpacks.
 */
using MessagePack;

namespace VoxelEngine;

/// <summary>The position of a cell within its chunk. Valid values are 0 to 15 on each axis.</summary>
[MessagePackObject]
public struct BlockPosition(sbyte x, sbyte y, sbyte z)
{
    [Key(0)] public sbyte x = x;
    [Key(1)] public sbyte y = y;
    [Key(2)] public sbyte z = z;

    public static readonly BlockPosition zero = new(0, 0, 0);

    public BlockPosition(int x, int y, int z) : this((sbyte)x, (sbyte)y, (sbyte)z) { }

    public readonly int ToIndex() => ToIndex(x, y, z);

    /// <summary>
    /// Each coordinate gets four bits, so one outside 0 to 15 would spill into another's. For
    /// example, (1, 2, 3) gives 2 | 16 | 768 = 786.
    /// </summary>
    public static int ToIndex(int x, int y, int z) => y | x << 4 | z << 8;

    public static explicit operator Vector3i(BlockPosition p) => new(p.x, p.y, p.z);
    public static implicit operator Vector3(BlockPosition p) => new(p.x, p.y, p.z);

    public override readonly string ToString() => $"BlockPosition: ({x} {y} {z})";
}
