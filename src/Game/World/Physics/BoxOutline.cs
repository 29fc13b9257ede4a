namespace VoxelEngine;

/// <summary>
/// Calculates the visible edges of a shape made of boxes. Lines where two boxes form a flat surface are left out.
/// </summary>
public static class BoxOutline
{
    private const float Beside = 0.001f;

    /// <summary>The coordinates where boxes start or end, for each axis.</summary>
    private static readonly List<float>[] _cuts = [[], [], []];

    /// <summary>Adds the edges to a list, as two points for each segment.</summary>
    public static void AddEdges(List<Box> boxes, List<Vector3> ends)
    {
        for (var axis = 0; axis < 3; axis++)
            FindCuts(boxes, axis);
        for (var axis = 0; axis < 3; axis++)
        {
            var (across, aside) = ((axis + 1) % 3, (axis + 2) % 3);
            var (start, end) = (Vector3.Zero, Vector3.Zero);
            foreach (var a in _cuts[across])
            {
                foreach (var b in _cuts[aside])
                {
                    (start[across], start[aside]) = (end[across], end[aside]) = (a, b);
                    for (var i = 1; i < _cuts[axis].Count; i++)
                    {
                        (start[axis], end[axis]) = (_cuts[axis][i - 1], _cuts[axis][i]);
                        if (!IsEdge(boxes, (start + end) / 2, across, aside))
                            continue;
                        ends.Add(start);
                        ends.Add(end);
                    }
                }
            }
        }
    }

    private static void FindCuts(List<Box> boxes, int axis)
    {
        var cuts = _cuts[axis];
        cuts.Clear();
        foreach (var box in boxes)
        {
            if (!cuts.Contains(box.min[axis]))
                cuts.Add(box.min[axis]);
            if (!cuts.Contains(box.max[axis]))
                cuts.Add(box.max[axis]);
        }
        cuts.Sort();
    }

    /// <summary>
    /// Whether a point lies on an edge. This depends on which of the four quadrants around it are filled: two
    /// adjacent ones form a flat surface.
    /// </summary>
    private static bool IsEdge(List<Box> boxes, Vector3 point, int across, int aside)
    {
        var (one, two, three, four) = (IsFilled(1, 1), IsFilled(1, -1), IsFilled(-1, -1), IsFilled(-1, 1));
        return (one ^ two ^ three ^ four) || one == three && one != two;

        bool IsFilled(int a, int b)
        {
            var near = point;
            near[across] += a * Beside;
            near[aside] += b * Beside;
            foreach (var box in boxes)
            {
                if (Vector3.Clamp(near, box.min, box.max) == near)
                    return true;
            }
            return false;
        }
    }
}
