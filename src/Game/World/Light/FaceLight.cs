namespace VoxelEngine;

/// <summary>The colours of a face's four corners, lower left, upper left, upper right and lower right.</summary>
internal readonly struct FaceLight
{
    /// <summary>How near a corner must lie to an edge of the cell to be lit like it.</summary>
    private const float Near = 0.25f;

    private readonly Color32 _c0, _c1, _c2, _c3;

    /// <param name="cells">Cells packed as in <see cref="LitCells"/>.</param>
    /// <param name="steps">The way from the face's own cell to each of the nine in front of it.</param>
    public FaceLight(ReadOnlySpan<ushort> cells, int cell, ReadOnlySpan<int> steps)
    {
        var center = cells[cell + steps[4]];
        var (lower, upper, right, left) = (cells[cell + steps[1]], cells[cell + steps[7]], cells[cell + steps[5]], cells[cell + steps[3]]);
        _c0 = LitCells.Average(center, lower, right, cells[cell + steps[2]]);
        _c1 = LitCells.Average(center, right, upper, cells[cell + steps[8]]);
        _c2 = LitCells.Average(center, upper, left, cells[cell + steps[6]]);
        _c3 = LitCells.Average(center, left, lower, cells[cell + steps[0]]);
    }

    /// <summary>The steps to the three by three cells that a side looks at, row by row from below.</summary>
    public static Vector3i[] GetCellsInFront(BoxSide side)
    {
        var steps = new Vector3i[9];
        for (var i = 0; i < steps.Length; i++)
            steps[i] = new Vector3i(i % 3 - 1, i / 3 - 1, 1);
        return BoxSideUtils.TransformVectors(side, steps);
    }

    public void CopyTo(Span<Color32> colors)
    {
        colors[0] = _c0;
        colors[1] = _c1;
        colors[2] = _c2;
        colors[3] = _c3;
    }

    /// <summary>The colours of a face that covers a part of its side only.</summary>
    /// <param name="vertices">Its corners, in the space of the chunk like the cell.</param>
    public void CopyTo(Span<Color32> colors, BoxSide side, Vector3 cell, ReadOnlySpan<Vector3> vertices)
    {
        for (var corner = 0; corner < 4; corner++)
        {
            var point = BoxSideUtils.InvertTransformBlockVertex(side, vertices[corner] - cell);
            colors[corner] = GetColor(corner, point.X, point.Y);
        }
    }

    private Color32 GetColor(int corner, float x, float y)
    {
        var isRight = corner < 2;
        var isUpper = corner is 1 or 2;
        var isNearSide = MathF.Abs(x - (isRight ? 1 : 0)) <= Near;
        var isNearEdge = MathF.Abs(y - (isUpper ? 1 : 0)) <= Near;
        return (isNearSide, isNearEdge) switch
        {
            (true, true) => isUpper ? (isRight ? _c1 : _c2) : (isRight ? _c0 : _c3),
            (false, true) => isUpper ? Lerp(_c2, _c1, x) : Lerp(_c3, _c0, x),
            (true, false) => isRight ? Lerp(_c0, _c1, y) : Lerp(_c3, _c2, y),
            _ => new Color32((byte)((_c0.R + _c1.R + _c2.R + _c3.R) >> 2), (byte)((_c0.G + _c1.G + _c2.G + _c3.G) >> 2), 0),
        };
    }

    private static Color32 Lerp(Color32 a, Color32 b, float t) =>
        new((byte)(a.R + (b.R - a.R) * t), (byte)(a.G + (b.G - a.G) * t), 0);
}
