using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>The colours of a face's four corners, lower left, upper left, upper right and lower right.</summary>
internal readonly struct FaceLight
{
    /// <summary>How near a corner must lie to an edge of the cell to be lit like it.</summary>
    private const float Near = 0.25f;

    private readonly Vector128<uint> _corners;

    /// <param name="cells">Cells packed as in <see cref="LitCells"/>.</param>
    /// <param name="steps">The way from the face's own cell to each of the nine in front of it.</param>
    public FaceLight(ReadOnlySpan<ushort> cells, int cell, ReadOnlySpan<int> steps)
    {
        // In the order of the corners, each between the side of its own number and the next.
        var sides = Vector128.Create(cells[cell + steps[1]], cells[cell + steps[5]], cells[cell + steps[7]], (uint)cells[cell + steps[3]]);
        var across = Vector128.Create(cells[cell + steps[2]], cells[cell + steps[8]], cells[cell + steps[6]], (uint)cells[cell + steps[0]]);
        _corners = LitCells.Average(cells[cell + steps[4]], sides, Vector128.Shuffle(sides, Vector128.Create(1u, 2, 3, 0)), across);
    }

    /// <summary>The steps to the three by three cells that a side looks at, row by row from below.</summary>
    public static Vector3i[] GetCellsInFront(BoxSide side)
    {
        var steps = new Vector3i[9];
        for (var i = 0; i < steps.Length; i++)
            steps[i] = new Vector3i(i % 3 - 1, i / 3 - 1, 1);
        return BoxSideUtils.TransformVectors(side, steps);
    }

    public void CopyTo(Span<Color32> colors) => _corners.CopyTo(MemoryMarshal.Cast<Color32, uint>(colors));

    /// <summary>The colours of a face that covers a part of its side only.</summary>
    /// <param name="vertices">Its corners, in the space of the chunk like the cell.</param>
    public void CopyTo(Span<Color32> colors, BoxSide side, Vector3 cell, ReadOnlySpan<Vector3> vertices)
    {
        Span<Color32> corners = stackalloc Color32[4];
        CopyTo(corners);
        for (var corner = 0; corner < 4; corner++)
        {
            var point = BuildUtils.ComputeTexCoord(vertices[corner] - cell, side);
            colors[corner] = GetColor(corners, corner, Vector2.Clamp(point, Vector2.Zero, Vector2.One));
        }
    }

    /// <param name="point">Where on the side it lies, from 0 at the lower left to 1.</param>
    private static Color32 GetColor(ReadOnlySpan<Color32> corners, int corner, Vector2 point)
    {
        var (left, right) = corner < 2 ? (corner, 3 - corner) : (3 - corner, corner);
        var (lower, upper) = corner is 1 or 2 ? (corner ^ 1, corner) : (corner, corner ^ 1);
        var isNearSide = MathF.Abs(point.X - (corner == right ? 1 : 0)) <= Near;
        var isNearEdge = MathF.Abs(point.Y - (corner == upper ? 1 : 0)) <= Near;
        return (isNearSide, isNearEdge) switch
        {
            (true, true) => corners[corner],
            (false, true) => Lerp(corners[left], corners[right], point.X),
            (true, false) => Lerp(corners[lower], corners[upper], point.Y),
            _ => new Color32(
                (byte)((corners[0].R + corners[1].R + corners[2].R + corners[3].R) >> 2),
                (byte)((corners[0].G + corners[1].G + corners[2].G + corners[3].G) >> 2), 0),
        };
    }

    private static Color32 Lerp(Color32 a, Color32 b, float t) =>
        new((byte)(a.R + (b.R - a.R) * t), (byte)(a.G + (b.G - a.G) * t), 0);
}
