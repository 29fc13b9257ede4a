/*
 * Pairs two integers as a value that can be compared, hashed and serialized.
 */
using MessagePack;

namespace VoxelEngine;

/// <summary>A vector of two integers, for cells of a flat grid.</summary>
[MessagePackObject]
public struct Vector2i(int x, int y) : IEquatable<Vector2i>
{
    [Key(0)] public int x = x;
    [Key(1)] public int y = y;

    public static bool operator ==(Vector2i a, Vector2i b) => a.x == b.x && a.y == b.y;
    public static bool operator !=(Vector2i a, Vector2i b) => !(a == b);

    public readonly bool Equals(Vector2i other) => this == other;
    public override readonly bool Equals(object? other) => other is Vector2i v && this == v;
    /// <summary>
    /// The shift makes the order of the coordinates count: (1, 2) gives 1 ^ 8 = 9, but (2, 1) gives
    /// 2 ^ 4 = 6.
    /// </summary>
    public override readonly int GetHashCode() => x ^ (y << 2);
    public override readonly string ToString() => $"({x}, {y})";
}
