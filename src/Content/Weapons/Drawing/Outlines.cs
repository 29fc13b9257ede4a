using System.Globalization;
using System.Numerics;

namespace Quorvanel.Content;

/// <summary>Returns the distance of a point from the edge of a shape; it is negative inside.</summary>
internal delegate float SignedDistance(Vector2 point);

/// <summary>The distance functions of a <see cref="PixelDrawing"/>'s shapes.</summary>
internal static class Outlines
{
    /// <summary>Parses "x,y x,y ...". A semicolon begins another list of points.</summary>
    public static Vector2[][] Parse(string points) =>
        [.. points.Split(';').Select(run => run.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(ParsePoint).ToArray())];

    public static SignedDistance Polygons(params Vector2[][] polygons) => Union(polygons, corners =>
    {
        Vector2[] closed = [.. corners, corners[0]];
        return point => DistanceTo(closed, point) * (Encloses(closed, point) ? -1 : 1);
    });

    /// <summary>Returns a box whose outline keeps sharp corners at any distance.</summary>
    public static SignedDistance Box(Vector2 min, Vector2 max)
    {
        var (middle, half) = ((min + max) / 2, Vector2.Abs(max - min) / 2);
        return point =>
        {
            var beyond = Vector2.Abs(point - middle) - half;
            return Math.Max(beyond.X, beyond.Y);
        };
    }

    /// <summary>Returns lines with round ends. A width of 1 is one pixel of an upright grid.</summary>
    public static SignedDistance Lines(float width, params Vector2[][] lines) =>
        Union(lines, line => point => DistanceTo(line, point) - (width - 0.2f) / 2);

    public static SignedDistance Oval(Vector2 center, Vector2 radii) =>
        point => (((point - center) / radii).Length() - 1) * Math.Min(radii.X, radii.Y);

    /// <summary>
    /// Returns points around a centre, counter-clockwise from one angle to another, in degrees from the right.
    /// </summary>
    public static Vector2[] Around(Vector2 center, float from, float to, int steps, Func<int, float> radiusOf) =>
    [
        .. Enumerable.Range(0, steps + 1).Select(step =>
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(float.Lerp(from, to, (float)step / steps)));
            return center + new Vector2(cos, sin) * radiusOf(step);
        }),
    ];

    private static Vector2 ParsePoint(string text) => text.Split(',') is [var x, var y]
        ? new Vector2(float.Parse(x, CultureInfo.InvariantCulture), float.Parse(y, CultureInfo.InvariantCulture))
        : throw new FormatException($"not a point: {text}");

    private static SignedDistance Union(Vector2[][] runs, Func<Vector2[], SignedDistance> shapeOf) =>
        runs.Select(shapeOf).Aggregate((first, second) => point => Math.Min(first(point), second(point)));

    private static float DistanceTo(Vector2[] line, Vector2 point)
    {
        var nearest = Vector2.DistanceSquared(line[0], point);
        for (var i = 1; i < line.Length; i++)
        {
            var (edge, offset) = (line[i] - line[i - 1], point - line[i - 1]);
            var along = Math.Clamp(Vector2.Dot(offset, edge) / Math.Max(edge.LengthSquared(), 0.001f), 0, 1);
            nearest = Math.Min(nearest, (offset - edge * along).LengthSquared());
        }
        return MathF.Sqrt(nearest);
    }

    private static bool Encloses(Vector2[] closed, Vector2 point)
    {
        var isInside = false;
        for (var i = 1; i < closed.Length; i++)
        {
            var (a, b) = (closed[i - 1], closed[i]);
            if (a.Y > point.Y != b.Y > point.Y && point.X < float.Lerp(a.X, b.X, (point.Y - a.Y) / (b.Y - a.Y)))
                isInside = !isInside;
        }
        return isInside;
    }
}
