using System.Buffers;
using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// Sorts the triangles of a part of a mesh into small boxes, and within those by <see cref="Sides"/>, so that hidden ones can
/// be skipped box by box.
/// </summary>
internal sealed class Clusters
{
    public const int MaxPieces = MaxAlongEdge * MaxAlongEdge * MaxAlongEdge * Sides.Count;

    private const int MaxAlongEdge = 4;

    // Testing a box takes as long as drawing a dozen triangles.
    private const int MinTrianglesPerBox = 16;

    // Waves and wind move surfaces that are seen from both sides, out of their boxes by this much.
    private const float Sway = 0.3f;

    private readonly List<(Bounds Bounds, int First, int Count, Sides Sides)> _clusters = [];

    /// <param name="isDivided">Whether the triangles filled more than one box.</param>
    public Clusters(ReadOnlySpan<Vertex> vertices, Bounds bounds, ReadOnlySpan<int> triangles, Span<int> sorted, bool isDivided)
    {
        var maxBoxes = isDivided ? triangles.Length / 3f / MinTrianglesPerBox : 1;
        var alongEdge = Math.Clamp((int)MathF.Cbrt(maxBoxes), 1, MaxAlongEdge);
        var byBox = ArrayPool<int>.Shared.Rent(triangles.Length);
        Span<int> ends = stackalloc int[alongEdge * alongEdge * alongEdge];
        SortIntoBoxes(vertices, bounds, alongEdge, triangles, byBox, ends);

        var first = 0;
        foreach (var end in ends)
        {
            var inBox = byBox.AsSpan(first..end);
            if (!inBox.IsEmpty)
            {
                var box = BoundsOf(vertices, inBox);
                _clusters.Add((box, first, inBox.Length, new Sides(vertices, box, inBox, sorted[first..end])));
            }
            first = end;
        }
        ArrayPool<int>.Shared.Return(byBox);
    }

    /// <summary>Finds the ranges of the sorted triangles that may be visible, and returns their number.</summary>
    /// <param name="eye">The camera's position in the mesh's own space; null if both sides of the triangles are visible.</param>
    /// <param name="occlusion">The camera's occlusion culling, if it has one.</param>
    public int SeenFrom(Vector3? eye, in Matrix4x4 world, Occlusion? occlusion, Span<(int First, int Count)> pieces)
    {
        var found = 0;
        foreach (var (bounds, first, count, sides) in _clusters)
        {
            var box = bounds.Transform(world);
            if (eye == null)
                box = box.Grow(Sway);
            if (occlusion?.Hides(box) == true)
                continue;
            if (eye is not { } point)
            {
                pieces[found++] = (first, count);
                continue;
            }
            for (var end = found + sides.SeenFrom(point, pieces[found..]); found < end; found++)
                pieces[found].First += first;
        }
        return found;
    }

    private static void SortIntoBoxes(
        ReadOnlySpan<Vertex> vertices, Bounds bounds, int alongEdge, ReadOnlySpan<int> triangles,
        Span<int> sorted, Span<int> ends)
    {
        var count = triangles.Length / 3;
        var boxes = ArrayPool<byte>.Shared.Rent(count);
        var scale = new Vector3(alongEdge - 0.001f) / Vector3.Max(bounds.Size, new Vector3(1e-6f));
        for (var i = 0; i < count; i++)
        {
            // Both triangles of a quad begin with the same vertex, so they stay together.
            var place = (vertices[triangles[i * 3]].Position - bounds.Min) * scale;
            boxes[i] = (byte)Math.Clamp((int)place.X + ((int)place.Y + (int)place.Z * alongEdge) * alongEdge, 0, ends.Length - 1);
            ends[boxes[i]] += 3;
        }
        // At first each entry holds the start of its box. Filling the box moves it to the end.
        var first = 0;
        foreach (ref var end in ends)
            (end, first) = (first, first + end);
        for (var i = 0; i < count; i++)
        {
            triangles.Slice(i * 3, 3).CopyTo(sorted[ends[boxes[i]]..]);
            ends[boxes[i]] += 3;
        }
        ArrayPool<byte>.Shared.Return(boxes);
    }

    private static Bounds BoundsOf(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<int> corners)
    {
        var (min, max) = Bounds.Empty;
        foreach (var corner in corners)
        {
            min = Vector3.MinNative(min, vertices[corner].Position);
            max = Vector3.MaxNative(max, vertices[corner].Position);
        }
        return new Bounds(min, max);
    }
}
