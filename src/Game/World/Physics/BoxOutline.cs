namespace VoxelEngine;

/// <summary>The edges of a thing that is made of boxes: where its surface bends, and not where boxes lie against each other.</summary>
public static class BoxOutline
{
    private const float Beside = 0.001f;

    /// <summary>Adds two points for each piece of an edge.</summary>
    public static void AddEdges(IReadOnlyList<Box> boxes, List<Vector3> ends)
    {
        float[][] cuts = [GetCuts(boxes, 0), GetCuts(boxes, 1), GetCuts(boxes, 2)];
        for (var axis = 0; axis < 3; axis++)
        {
            var (across, aside) = ((axis + 1) % 3, (axis + 2) % 3);
            var (start, end) = (Vector3.Zero, Vector3.Zero);
            foreach (var a in cuts[across])
            {
                foreach (var b in cuts[aside])
                {
                    (start[across], start[aside]) = (end[across], end[aside]) = (a, b);
                    for (var i = 1; i < cuts[axis].Length; i++)
                    {
                        (start[axis], end[axis]) = (cuts[axis][i - 1], cuts[axis][i]);
                        if (IsEdge(boxes, (start + end) / 2, across, aside))
                            ends.AddRange([start, end]);
                    }
                }
            }
        }
    }

    private static float[] GetCuts(IReadOnlyList<Box> boxes, int axis) =>
        [.. boxes.SelectMany(box => new[] { box.min[axis], box.max[axis] }).Distinct().Order()];

    /// <summary>Looks into the four corners around a point: a plane has two of them filled, side by side.</summary>
    private static bool IsEdge(IReadOnlyList<Box> boxes, Vector3 point, int across, int aside)
    {
        var (one, two, three, four) = (IsFilled(1, 1), IsFilled(1, -1), IsFilled(-1, -1), IsFilled(-1, 1));
        return (one ^ two ^ three ^ four) || one == three && one != two;

        bool IsFilled(int a, int b)
        {
            var near = point;
            near[across] += a * Beside;
            near[aside] += b * Beside;
            return boxes.Any(box => Vector3.Clamp(near, box.min, box.max) == near);
        }
    }
}
