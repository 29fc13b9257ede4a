namespace Quorvanel.Content;

/// <summary>The four horizontal directions, numbered as in the cells of a map: +z, -z, +x, -x.</summary>
internal enum Side
{
    Forward = 0,
    Backward = 1,
    Right = 2,
    Left = 3,
}

internal static class Compass
{
    public static readonly Side[] All = [Side.Forward, Side.Right, Side.Backward, Side.Left];

    public static Side Opposite(this Side side) => (Side)((int)side ^ 1);

    /// <summary>Returns the direction after some quarter turns clockwise, seen from above.</summary>
    public static Side Turned(this Side side, int quarters) => All[(Array.IndexOf(All, side) + quarters) & 3];

    public static (int X, int Z) Step(this Side side) => side switch
    {
        Side.Forward => (0, 1),
        Side.Backward => (0, -1),
        Side.Right => (1, 0),
        _ => (-1, 0),
    };

    public static bool IsAlongX(this Side side) => side is Side.Right or Side.Left;

    /// <summary>
    /// Returns all cells that are connected with the first one by cells that belong to the area. Diagonal steps don't count.
    /// </summary>
    public static HashSet<(int X, int Z)> Flood((int X, int Z) first, Func<(int X, int Z), bool> belongs)
    {
        HashSet<(int X, int Z)> found = [first];
        var open = new Queue<(int X, int Z)>(found);
        while (open.TryDequeue(out var cell))
        {
            foreach (var (stepX, stepZ) in All.Select(Step))
            {
                var next = (cell.X + stepX, cell.Z + stepZ);
                if (belongs(next) && found.Add(next))
                    open.Enqueue(next);
            }
        }
        return found;
    }
}
