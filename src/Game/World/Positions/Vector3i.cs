/*
 * Does arithmetic and comparisons on grid positions, one axis at a time. Operators with an integer
 * operand stay on the grid, while a float factor or divisor goes through the conversion to Vector3
 * and returns one. Floor, Ceil and Round lead back to integers. The steps in directions follow the
 * numbers of BlockDirection and BoxSide, and BlockDirectionUtils.ToVector3i uses a direction as an
 * index into them, so these orders have to change together.
 */
using MessagePack;

namespace VoxelEngine;

/// <summary>A vector of three integers, for positions and steps in blocks. x points to the right, y up and z forward.</summary>
[MessagePackObject]
public struct Vector3i(int x, int y, int z) : IEquatable<Vector3i>
{
    [Key(0)] public int x = x;
    [Key(1)] public int y = y;
    [Key(2)] public int z = z;

    public static readonly Vector3i zero = new(0, 0, 0);
    public static readonly Vector3i one = new(1, 1, 1);
    /// <summary>
    /// Static fields are initialized from top to bottom, and directions copies these steps. They
    /// have to stay above it, or it would be filled with zero vectors.
    /// </summary>
    public static readonly Vector3i forward = new(0, 0, 1);
    public static readonly Vector3i back = new(0, 0, -1);
    public static readonly Vector3i up = new(0, 1, 0);
    public static readonly Vector3i down = new(0, -1, 0);
    public static readonly Vector3i left = new(-1, 0, 0);
    public static readonly Vector3i right = new(1, 0, 0);

    /// <summary>The steps to the six neighbours, in the order in which neighbours are always visited.</summary>
    public static readonly Vector3i[] directions = [forward, back, right, left, up, down];

    public Vector3i(int x, int y) : this(x, y, 0) { }

    public static Vector3i operator +(Vector3i a, Vector3i b) => new(a.x + b.x, a.y + b.y, a.z + b.z);
    public static Vector3i operator -(Vector3i a, Vector3i b) => new(a.x - b.x, a.y - b.y, a.z - b.z);
    public static Vector3i operator -(Vector3i a) => new(-a.x, -a.y, -a.z);
    public static Vector3i operator *(Vector3i a, Vector3i b) => new(a.x * b.x, a.y * b.y, a.z * b.z);
    public static Vector3i operator *(Vector3i a, int b) => new(a.x * b, a.y * b, a.z * b);
    public static Vector3 operator *(Vector3i a, float b) => (Vector3)a * b;
    /// <summary>
    /// Divide gives 0 for an axis whose divisor is 0. It negates for -1, because int.MinValue / -1
    /// throws in .NET.
    /// </summary>
    public static Vector3i operator /(Vector3i a, Vector3i b) => new(Divide(a.x, b.x), Divide(a.y, b.y), Divide(a.z, b.z));
    public static Vector3i operator /(Vector3i a, int b) => new(Divide(a.x, b), Divide(a.y, b), Divide(a.z, b));
    /// <summary>
    /// This does not go through Divide, so a zero divisor gives infinity, or NaN for 0 / 0.
    /// </summary>
    public static Vector3 operator /(Vector3i a, float b) => (Vector3)a / b;
    /// <summary>
    /// The shift rounds down, while the division above rounds towards zero: -1 &gt;&gt; 4 is -1,
    /// but -1 / 16 is 0. They differ for negative positions.
    /// </summary>
    public static Vector3i operator >>(Vector3i a, int bits) => new(a.x >> bits, a.y >> bits, a.z >> bits);
    public static Vector3i operator <<(Vector3i a, int bits) => new(a.x << bits, a.y << bits, a.z << bits);

    public static bool operator ==(Vector3i a, Vector3i b) => a.x == b.x && a.y == b.y && a.z == b.z;
    public static bool operator !=(Vector3i a, Vector3i b) => !(a == b);

    // A comparison has to hold on every axis, so two vectors can be neither < nor >= each other.
    public static bool operator >=(Vector3i a, Vector3i b) => a.x >= b.x && a.y >= b.y && a.z >= b.z;
    public static bool operator <=(Vector3i a, Vector3i b) => a.x <= b.x && a.y <= b.y && a.z <= b.z;
    public static bool operator >(Vector3i a, Vector3i b) => a.x > b.x && a.y > b.y && a.z > b.z;
    public static bool operator <(Vector3i a, Vector3i b) => a.x < b.x && a.y < b.y && a.z < b.z;
    public static bool operator >=(Vector3 a, Vector3i b) => a.X >= b.x && a.Y >= b.y && a.Z >= b.z;
    public static bool operator <=(Vector3 a, Vector3i b) => a.X <= b.x && a.Y <= b.y && a.Z <= b.z;
    public static bool operator >(Vector3 a, Vector3i b) => a.X > b.x && a.Y > b.y && a.Z > b.z;
    public static bool operator <(Vector3 a, Vector3i b) => a.X < b.x && a.Y < b.y && a.Z < b.z;

    /// <summary>
    /// The result is exact up to 16,777,216 on an axis. Beyond that, float can't hold every
    /// integer.
    /// </summary>
    public static implicit operator Vector3(Vector3i v) => new(v.x, v.y, v.z);
    public static implicit operator Vector3i(MapCell cell) => new(cell.X, cell.Y, cell.Z);

    public static Vector3i Min(Vector3i a, Vector3i b) => new(Math.Min(a.x, b.x), Math.Min(a.y, b.y), Math.Min(a.z, b.z));
    public static Vector3i Max(Vector3i a, Vector3i b) => new(Math.Max(a.x, b.x), Math.Max(a.y, b.y), Math.Max(a.z, b.z));
    /// <summary>
    /// Math.Abs throws for int.MinValue, which has no positive counterpart.
    /// </summary>
    public static Vector3i Abs(Vector3i a) => new(Math.Abs(a.x), Math.Abs(a.y), Math.Abs(a.z));

    /// <summary>
    /// A cast alone cuts towards zero and would put -0.5 into cell 0. With MathF.Floor it lands in
    /// cell -1.
    /// </summary>
    public static Vector3i Floor(Vector3 v) => new((int)MathF.Floor(v.X), (int)MathF.Floor(v.Y), (int)MathF.Floor(v.Z));
    public static Vector3i Ceil(Vector3 v) => new((int)MathF.Ceiling(v.X), (int)MathF.Ceiling(v.Y), (int)MathF.Ceiling(v.Z));

    /// <summary>Rounds each number to the nearest integer, and halves to the even one.</summary>
    public static Vector3i Round(Vector3 v) => new((int)MathF.Round(v.X), (int)MathF.Round(v.Y), (int)MathF.Round(v.Z));

    public readonly bool Equals(Vector3i other) => this == other;
    public override readonly bool Equals(object? other) => other is Vector3i v && this == v;
    public override readonly int GetHashCode() => x ^ (y << 2) ^ (z >> 2);
    public override readonly string ToString() => $"({x}, {y}, {z})";

    // Positions can come from damaged or manipulated data, so a division by zero must not throw.
    private static int Divide(int a, int b) => b switch
    {
        0 => 0,
        -1 => -a,
        _ => a / b,
    };
}
