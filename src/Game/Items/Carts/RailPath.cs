using static VoxelEngine.BlockDirection;

namespace Quorvanel;

/// <summary>Follows the rails from cell to cell.</summary>
internal static class RailPath
{
    /// <summary>The offset from the corner of a cell to the middle of its rail.</summary>
    public static readonly Vector3 Middle = new(0.5f, 1f / 16, 0.5f);

    private const int CurvePoints = 18;

    /// <summary>Returns the middle of the edge at which a cart leaves a level rail.</summary>
    public static Vector3 Edge(Vector3i cell, BlockDirection way) => cell + Middle + (Vector3)way.ToVector3i() / 2;

    /// <summary>
    /// Returns the direction in which a cart leaves a cell. A curve that does not connect to the cart's
    /// direction is crossed straight.
    /// </summary>
    public static BlockDirection Exit(DataBlock rail, BlockDirection way) =>
        rail.block is not RailTurnedBlock ? way : (rail.direction, way) switch
        {
            (Forward, Right) or (Right, Left) => Forward,
            (Forward, Backward) or (Left, Forward) => Left,
            (Backward, Forward) or (Right, Backward) => Right,
            (Backward, Left) or (Left, Right) => Backward,
            _ => way,
        };

    /// <summary>
    /// Adds the points of a cart's way through the next cell, and returns the position of that
    /// cell, or null if the track ends.
    /// </summary>
    public static Vector3i? Enter(Map map, Vector3i cell, BlockDirection way, Queue<Vector3> points)
    {
        var descends = map.GetBlock(cell).isEmpty;
        if (descends)
            cell += Vector3i.down;
        var rail = map.GetBlock(cell);
        switch (rail.block)
        {
            case RailLeanBlock when rail.direction == (descends ? way.Invert() : way):
                points.Enqueue(Edge(cell, way) + (descends ? Vector3.Zero : Vector3.UnitY));
                return cell;
            case RailTurnedBlock when !descends:
                AddCurve(cell, way, Exit(rail, way), points);
                return cell;
            case RailBlock when !descends && BlockDirectionUtils.IsAxisTheSame(rail.direction, way):
                points.Enqueue(Edge(cell, way));
                return cell;
            default:
                return null;
        }
    }

    /// <summary>Adds a quarter of a circle around the corner between two edges.</summary>
    private static void AddCurve(Vector3i cell, BlockDirection way, BlockDirection exit, Queue<Vector3> points)
    {
        var entry = Edge(cell, way.Invert());
        for (var point = 1; point < CurvePoints && exit != way; point++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI / 2 * point / CurvePoints);
            points.Enqueue(entry + (Vector3)way.ToVector3i() * sin / 2 + (Vector3)exit.ToVector3i() * (1 - cos) / 2);
        }
        points.Enqueue(Edge(cell, exit));
    }
}
