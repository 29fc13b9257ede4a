using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// A face as it lies in an image. How far right and how far up on the face a point lies, both multiplied by how near it is,
/// change evenly across the image, and so does that nearness. Nothing has to be cut off where a face reaches behind the
/// viewer.
/// </summary>
internal sealed class ProjectedFace
{
    // Each number is the product of its vector and (x, y, 1).
    private readonly Vector3 _right, _up, _nearness, _depth;

    private ProjectedFace(TexturedFace face, Vector4 corner, Vector4 right, Vector4 up, float area)
    {
        Face = face;
        _right = Vector3.Cross(Flat(up), Flat(corner)) / area;
        _up = Vector3.Cross(Flat(corner), Flat(right)) / area;
        _nearness = Vector3.Cross(Flat(right), Flat(up)) / area;
        _depth = _right * right.Z + _up * up.Z + _nearness * corner.Z;
    }

    public TexturedFace Face { get; }

    /// <summary>The rows that may show it.</summary>
    public int Top { get; private init; }
    public int Bottom { get; private init; }

    /// <summary>The face as it is seen, or null where an image doesn't show it: it looks away or lies outside.</summary>
    /// <param name="view">Leads from the scene to the image's points, with the depth as z.</param>
    public static ProjectedFace? Of(TexturedFace face, Matrix4x4 view, int width, int height)
    {
        var corner = Vector4.Transform(new Vector4(face.Corner, 1), view);
        var right = Vector4.Transform(new Vector4(face.Right, 0), view);
        var up = Vector4.Transform(new Vector4(face.Up, 0), view);
        var area = Vector3.Dot(Flat(right), Vector3.Cross(Flat(up), Flat(corner)));
        if (area > -0.0001f)
            return null;

        ReadOnlySpan<Vector4> corners = [corner, corner + right, corner + up, corner + right + up];
        var (left, beyond, above, below, behind) = (0, 0, 0, 0, 0);
        var (top, bottom) = ((float)height, 0f);
        foreach (var place in corners)
        {
            left += place.X < 0 ? 1 : 0;
            beyond += place.X > width * place.W ? 1 : 0;
            above += place.Y < 0 ? 1 : 0;
            below += place.Y > height * place.W ? 1 : 0;
            behind += place.W <= 0 ? 1 : 0;
            (top, bottom) = (Math.Min(top, place.Y / place.W), Math.Max(bottom, place.Y / place.W));
        }
        if (left == 4 || beyond == 4 || above == 4 || below == 4 || behind == 4)
            return null;
        return new ProjectedFace(face, corner, right, up, area)
        {
            Top = behind > 0 ? 0 : Math.Max(0, (int)top),
            Bottom = behind > 0 ? height : Math.Min(height, (int)bottom + 1),
        };
    }

    /// <summary>The points of a row that show it: the first, and the one after the last.</summary>
    public (int From, int To) PointsIn(int row, int width)
    {
        // Neighbouring faces overlap a little, so that nothing shows through between them.
        const float Overlap = 0.001f;
        var rim = _nearness * Overlap;
        var (from, to) = (0f, width - 1f);
        foreach (var edge in (ReadOnlySpan<Vector3>)[_right + rim, _up + rim, _nearness + rim - _right, _nearness + rim - _up])
        {
            // It is shown where none of these is below zero.
            var first = Vector3.Dot(edge, new Vector3(0.5f, row + 0.5f, 1));
            if (edge.X > 0)
                from = Math.Max(from, -first / edge.X);
            else if (edge.X < 0)
                to = Math.Min(to, -first / edge.X);
            else if (first < 0)
                return (0, 0);
        }
        return ((int)MathF.Ceiling(from), (int)MathF.Floor(to) + 1);
    }

    public float DepthAt(Vector3 point) => Vector3.Dot(_depth, point);

    /// <summary>How far right and how far up on the face a point lies, from 0 to 1.</summary>
    public Vector2 PlaceAt(Vector3 point) => Vector2.Clamp(
        new Vector2(Vector3.Dot(_right, point), Vector3.Dot(_up, point)) / Vector3.Dot(_nearness, point),
        Vector2.Zero, Vector2.One);

    private static Vector3 Flat(Vector4 place) => new(place.X, place.Y, place.W);
}
