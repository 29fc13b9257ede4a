using MessagePack;

namespace VoxelEngine;

/// <summary>A vector of two integers, for cells of a flat grid.</summary>
[MessagePackObject]
public struct Vector2i(int x, int y) : IEquatable<Vector2i>
{
    [Key(0)] public int x = x;
    [Key(1)] public int y = y;

    public static readonly Vector2i zero = new(0, 0);
    public static readonly Vector2i one = new(1, 1);
    public static readonly Vector2i up = new(0, 1);
    public static readonly Vector2i down = new(0, -1);
    public static readonly Vector2i left = new(-1, 0);
    public static readonly Vector2i right = new(1, 0);

    public static Vector2i operator +(Vector2i a, Vector2i b) => new(a.x + b.x, a.y + b.y);
    public static Vector2i operator -(Vector2i a, Vector2i b) => new(a.x - b.x, a.y - b.y);
    public static Vector2i operator *(Vector2i a, Vector2i b) => new(a.x * b.x, a.y * b.y);
    public static Vector2i operator *(Vector2i a, int b) => new(a.x * b, a.y * b);
    public static Vector2i operator /(Vector2i a, Vector2i b) => new(Vector3i.Divide(a.x, b.x), Vector3i.Divide(a.y, b.y));
    public static Vector2i operator /(Vector2i a, int b) => new(Vector3i.Divide(a.x, b), Vector3i.Divide(a.y, b));

    public static bool operator ==(Vector2i a, Vector2i b) => a.x == b.x && a.y == b.y;
    public static bool operator !=(Vector2i a, Vector2i b) => !(a == b);

    public static implicit operator Vector2(Vector2i v) => new(v.x, v.y);

    public static Vector2i Min(Vector2i a, Vector2i b) => new(Math.Min(a.x, b.x), Math.Min(a.y, b.y));
    public static Vector2i Max(Vector2i a, Vector2i b) => new(Math.Max(a.x, b.x), Math.Max(a.y, b.y));
    public static Vector2i Abs(Vector2i a) => new(Math.Abs(a.x), Math.Abs(a.y));
    public static Vector2i Floor(Vector2 v) => new((int)MathF.Floor(v.X), (int)MathF.Floor(v.Y));
    public static Vector2i Ceil(Vector2 v) => new((int)MathF.Ceiling(v.X), (int)MathF.Ceiling(v.Y));

    /// <summary>Rounds each number to the nearest integer, and halves to the even one.</summary>
    public static Vector2i Round(Vector2 v) => new((int)MathF.Round(v.X), (int)MathF.Round(v.Y));

    public readonly bool Equals(Vector2i other) => this == other;
    public override readonly bool Equals(object? other) => other is Vector2i v && this == v;
    public override readonly int GetHashCode() => x ^ (y << 2);
    public override readonly string ToString() => $"({x}, {y})";
}
