using System.Numerics;
using System.Runtime.CompilerServices;

namespace Quorvanel.Engine;

/// <summary>
/// The triangles of a part of a mesh, put together by the side they face. From one point at most three of a box's six
/// sides can be seen, so half a landscape of cubes need not even be looked at.
/// </summary>
internal sealed class Sides
{
    public const int Count = 7;

    private const int Oblique = 6;

    private readonly int[] _ends = new int[Count];

    // Beyond which point a side is seen: that of its triangles which is seen first.
    private readonly float[] _limits = new float[Count];

    /// <summary>Sorts triangles by side; those of one side keep their order.</summary>
    public Sides(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<int> triangles, Span<int> sorted)
    {
        Array.Fill(_limits, float.PositiveInfinity);
        var sides = new byte[triangles.Length / 3];
        for (var i = 0; i < sides.Length; i++)
        {
            var corner = vertices[triangles[i * 3]].Position;
            // Clockwise corners in a left-handed space: the normal points outward.
            var side = SideOf(Vector3.Cross(
                vertices[triangles[i * 3 + 1]].Position - corner, vertices[triangles[i * 3 + 2]].Position - corner));
            sides[i] = (byte)side;
            _ends[side] += 3;
            if (side != Oblique)
                _limits[side] = MathF.Min(_limits[side], side < 3 ? corner[side] : -corner[side - 3]);
        }

        Span<int> next = stackalloc int[Count];
        for (var side = 1; side < Count; side++)
        {
            next[side] = _ends[side - 1];
            _ends[side] += _ends[side - 1];
        }
        for (var i = 0; i < sides.Length; i++)
        {
            triangles.Slice(i * 3, 3).CopyTo(sorted[next[sides[i]]..]);
            next[sides[i]] += 3;
        }
    }

    /// <summary>Answers the pieces of the sorted list that can be seen from a point, and how many they are.</summary>
    public int SeenFrom(Vector3 eye, Span<(int First, int Count)> pieces)
    {
        var found = 0;
        var first = 0;
        for (var side = 0; side < Count; side++)
        {
            var count = _ends[side] - first;
            var isSeen = side == Oblique || (side < 3 ? eye[side] : -eye[side - 3]) > _limits[side];
            if (count > 0 && isSeen)
            {
                if (found > 0 && pieces[found - 1].First + pieces[found - 1].Count == first)
                    pieces[found - 1].Count += count;
                else
                    pieces[found++] = (first, count);
            }
            first = _ends[side];
        }
        return found;
    }

    /// <summary>0 to 2 for +x, +y and +z, 3 to 5 for the opposite sides.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static int SideOf(Vector3 normal)
    {
        if (normal is { Y: 0, Z: 0 })
            return normal.X > 0 ? 0 : 3;
        if (normal is { X: 0, Z: 0 })
            return normal.Y > 0 ? 1 : 4;
        if (normal is { X: 0, Y: 0 })
            return normal.Z > 0 ? 2 : 5;
        return Oblique;
    }
}
