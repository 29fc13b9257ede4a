using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>The light colours at the corners of a cell's side: lower left, upper left, upper right and lower right.</summary>
internal readonly struct FaceLight
{
    /// <summary>The distance from the edge of the side within which a vertex is lit as if it were on the edge.</summary>
    private const float Near = 0.25f;

    private readonly Vector128<uint> _corners;

    /// <param name="cells">The packed light of the cells, as in <see cref="LitCells"/>.</param>
    /// <param name="steps">The offsets from the face's cell to the nine cells in front of it.</param>
    public FaceLight(ReadOnlySpan<ushort> cells, int cell, ReadOnlySpan<int> steps)
    {
        // The cells are in the order of the corners. Each corner lies between the cell with its own index and the next one.
        var sides = Vector128.Create(
            (uint)cells[cell + steps[1]], cells[cell + steps[5]], cells[cell + steps[7]], cells[cell + steps[3]]);
        var nextSides = Vector128.Shuffle(sides, Vector128.Create(1u, 2, 3, 0));
        var across = Vector128.Create(
            (uint)cells[cell + steps[2]], cells[cell + steps[8]], cells[cell + steps[6]], cells[cell + steps[0]]);
        _corners = LitCells.Average(cells[cell + steps[4]], sides, nextSides, across);
    }

    public void CopyTo(Span<Color32> colors) => _corners.CopyTo(MemoryMarshal.Cast<Color32, uint>(colors));

    /// <summary>Writes the colours of a face that covers only a part of its side.</summary>
    /// <param name="vertices">The vertices of the face, in the same space as the cell.</param>
    public void CopyTo(Span<Color32> colors, BoxSide side, Vector3 cell, ReadOnlySpan<Vector3> vertices)
    {
        var (p0, p1, p2, p3) = (
            BuildUtils.ComputeTexCoord(vertices[0] - cell, side), BuildUtils.ComputeTexCoord(vertices[1] - cell, side),
            BuildUtils.ComputeTexCoord(vertices[2] - cell, side), BuildUtils.ComputeTexCoord(vertices[3] - cell, side));
        var u = ToUnit(Vector128.Create(p0.X, p1.X, p2.X, p3.X));
        var v = ToUnit(Vector128.Create(p0.Y, p1.Y, p2.Y, p3.Y));
        var (cornerU, cornerV) = (Vector128.Create(0f, 0, 1, 1), Vector128.Create(0f, 1, 1, 0));

        // A vertex near an edge is lit as if it were on the edge, and one near no edge as if it were in the middle.
        var isNearSide = Vector128.LessThanOrEqual(Vector128.Abs(u - cornerU), Vector128.Create(Near));
        var isNearEnd = Vector128.LessThanOrEqual(Vector128.Abs(v - cornerV), Vector128.Create(Near));
        var middle = Vector128.Create(0.5f);
        u = Vector128.ConditionalSelect(isNearSide, cornerU, Vector128.ConditionalSelect(isNearEnd, u, middle));
        v = Vector128.ConditionalSelect(isNearEnd, cornerV, Vector128.ConditionalSelect(isNearSide, v, middle));

        var blended = Blend(_corners, u, v) | Blend(_corners >> 8, u, v) << 8 | Vector128.Create(0xFF000000);
        blended.CopyTo(MemoryMarshal.Cast<Color32, uint>(colors));
    }

    private static Vector128<float> ToUnit(Vector128<float> values) =>
        Vector128.ClampNative(values, Vector128<float>.Zero, Vector128<float>.One);

    /// <summary>
    /// Interpolates the lowest byte of the corners' colours at four points of the side, from 0 at its lower left corner to 1.
    /// </summary>
    private static Vector128<uint> Blend(Vector128<uint> corners, Vector128<float> u, Vector128<float> v)
    {
        var levels = Vector128.ConvertToSingle((corners & Vector128.Create(0xFFu)).AsInt32());
        var lower = Vector128.Create(levels[0]) + (levels[3] - levels[0]) * u;
        var upper = Vector128.Create(levels[1]) + (levels[2] - levels[1]) * u;
        return Vector128.ConvertToInt32Native(lower + (upper - lower) * v).AsUInt32();
    }
}
