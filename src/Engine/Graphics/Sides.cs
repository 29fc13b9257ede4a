using System.Buffers;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Quorvanel.Engine;

/// <summary>
/// The triangles of a part of a mesh, sorted by the side that they face and within that by slices of the mesh. All that face
/// away from the camera, half a landscape of cubes, are skipped without looking at each.
/// </summary>
internal sealed class Sides
{
    public const int Count = 7;

    private const int Oblique = 6;
    private const int Slices = 8;

    // For each slice of each side: the index at which its triangles end, and the coordinate beyond which a camera sees the
    // first of them. The slices of a side begin with those that come into view last; they are the nearest and hide the
    // others.
    private readonly int[] _ends = new int[Count * Slices];
    private readonly float[] _limits = new float[Count * Slices];

    /// <summary>Sorts the triangles by side and slice. Those of one slice keep their order.</summary>
    public Sides(ReadOnlySpan<Vertex> vertices, Bounds bounds, ReadOnlySpan<int> triangles, Span<int> sorted)
    {
        Array.Fill(_limits, float.PositiveInfinity);
        var count = triangles.Length / 3;
        var slices = ArrayPool<byte>.Shared.Rent(count);
        var scale = new Vector3(Slices) / Vector3.Max(bounds.Size, new Vector3(1e-6f));
        for (var i = 0; i < count; i++)
        {
            var corner = vertices[triangles[i * 3]].Position;
            // The vertices are clockwise in a left-handed space, so the normal points outward.
            var side = SideOf(Vector3.Cross(
                vertices[triangles[i * 3 + 1]].Position - corner, vertices[triangles[i * 3 + 2]].Position - corner));
            var depth = (side < 3 ? bounds.Max - corner : corner - bounds.Min) * scale;
            var slice = side * Slices + (side == Oblique ? 0 : Math.Clamp((int)depth[side % 3], 0, Slices - 1));
            slices[i] = (byte)slice;
            _ends[slice] += 3;
            _limits[slice] = side == Oblique ? float.NegativeInfinity : MathF.Min(_limits[slice], Along(side, corner));
        }

        Span<int> next = stackalloc int[_ends.Length];
        for (var slice = 1; slice < _ends.Length; slice++)
        {
            next[slice] = _ends[slice - 1];
            _ends[slice] += _ends[slice - 1];
        }
        for (var i = 0; i < count; i++)
        {
            triangles.Slice(i * 3, 3).CopyTo(sorted[next[slices[i]]..]);
            next[slices[i]] += 3;
        }
        ArrayPool<byte>.Shared.Return(slices);
    }

    /// <summary>Finds the ranges of the sorted triangles that may be visible from a point, and returns their number.</summary>
    public int SeenFrom(Vector3 eye, Span<(int First, int Count)> pieces)
    {
        var found = 0;
        for (var side = 0; side < Count; side++)
        {
            var (slice, end) = (side * Slices, (side + 1) * Slices);
            var place = Along(side, eye);
            while (slice < end && place <= _limits[slice])
                slice++;
            if (slice == end)
                continue;
            var first = slice == 0 ? 0 : _ends[slice - 1];
            if (found > 0 && pieces[found - 1].First + pieces[found - 1].Count == first)
                pieces[found - 1].Count += _ends[end - 1] - first;
            else
                pieces[found++] = (first, _ends[end - 1] - first);
        }
        return found;
    }

    /// <summary>Returns a point's coordinate along the direction that a side faces.</summary>
    private static float Along(int side, Vector3 point) => side < 3 ? point[side] : -point[side % 3];

    /// <summary>
    /// Returns the side that a surface faces: 0 to 2 for +x, +y and +z, 3 to 5 for the opposite sides, 6 for slanted ones.
    /// </summary>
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
