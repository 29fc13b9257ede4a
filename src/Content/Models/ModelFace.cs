using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// One side of a box as it is drawn. Its corners go clockwise from the lower left, seen from outside; width and height are
/// those of its texture.
/// </summary>
internal readonly record struct ModelFace(Vector3[] Corners, Vector3 Normal, Paint Paint, float Width, float Height)
{
    public static ModelFace Of(ModelBox box, BoxFace side)
    {
        var (normal, up, right) = (side.Normal(), side.Up(), side.Right());
        var (middle, half) = ((box.Min + box.Max) / 2, (box.Max - box.Min) / 2);
        Vector3 Corner(int across, int upward) => box.Place(middle + half * (normal + right * across + up * upward));
        return new ModelFace(
            [Corner(-1, -1), Corner(-1, 1), Corner(1, 1), Corner(1, -1)],
            box.PlaceDirection(normal),
            box.Paints[(int)side],
            2 * Math.Abs(Vector3.Dot(half, right)),
            2 * Math.Abs(Vector3.Dot(half, up)));
    }

    /// <summary>Returns whether another box lies right against this face, so that nobody can see it.</summary>
    public bool IsCoveredBy(ModelFace other)
    {
        const float Slack = 0.01f;
        if (Vector3.Dot(Normal, other.Normal) > -0.999f || Math.Abs(Vector3.Dot(Corners[0] - other.Corners[0], Normal)) > Slack)
            return false;
        var (min, max) = Extent();
        var (otherMin, otherMax) = other.Extent();
        return Holds(otherMin, min) && Holds(max, otherMax);

        static bool Holds(Vector3 low, Vector3 high) =>
            low.X <= high.X + Slack && low.Y <= high.Y + Slack && low.Z <= high.Z + Slack;
    }

    /// <summary>
    /// Returns whether two faces lie in one plane, face the same direction and overlap, which would make them flicker.
    /// </summary>
    public bool FlickersWith(ModelFace other)
    {
        if (Vector3.Dot(Normal, other.Normal) < 0.999f || Math.Abs(Vector3.Dot(Corners[0] - other.Corners[0], Normal)) > 0.01f)
            return false;
        var (min, max) = Extent();
        var (otherMin, otherMax) = other.Extent();
        var shared = Vector3.Min(max, otherMax) - Vector3.Max(min, otherMin) + Vector3.Abs(Normal);
        return shared is { X: > 0.05f, Y: > 0.05f, Z: > 0.05f };
    }

    public (Vector3 Min, Vector3 Max) Extent()
        => (Corners.Aggregate(Vector3.Min), Corners.Aggregate(Vector3.Max));

    public static (Vector3 Min, Vector3 Max) ExtentOf(IEnumerable<ModelFace> faces)
    {
        var corners = faces.SelectMany(face => face.Corners).ToList();
        return (corners.Aggregate(Vector3.Min), corners.Aggregate(Vector3.Max));
    }
}
