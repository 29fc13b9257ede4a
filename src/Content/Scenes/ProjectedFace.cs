using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// A face projected onto an image. Its texture coordinates divided by the distance, and the inverse distance itself, are
/// linear functions of the image's x and y. With these, faces that reach behind the camera need no clipping.
/// </summary>
internal sealed class ProjectedFace
{
    // The coefficients of linear functions: each value is the dot product of its vector and the image position (x, y, 1).
    private readonly Vector3 _right, _up, _inverseDistance, _depth;

    private ProjectedFace(TexturedFace face, Vector4 corner, Vector4 right, Vector4 up, float area)
    {
        Face = face;
        _right = Vector3.Cross(Flat(up), Flat(corner)) / area;
        _up = Vector3.Cross(Flat(corner), Flat(right)) / area;
        _inverseDistance = Vector3.Cross(Flat(right), Flat(up)) / area;
        _depth = _right * right.Z + _up * up.Z + _inverseDistance * corner.Z;
    }

    public TexturedFace Face { get; }

    /// <summary>The first and the last row of the image in which the face may be visible.</summary>
    public int Top { get; private init; }
    public int Bottom { get; private init; }

    /// <summary>Projects a face. Returns null if it faces away from the camera or lies outside the image.</summary>
    /// <param name="view">The matrix from the scene to the image's pixels, with the depth as z.</param>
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

    /// <summary>Returns the range of samples that the face covers in a row. The end is exclusive.</summary>
    public (int From, int To) PointsIn(int row, int width)
    {
        // Neighbouring faces overlap a little, so that nothing shows through between them.
        const float Overlap = 0.001f;
        var rim = _inverseDistance * Overlap;
        var (from, to) = (0f, width - 1f);
        var end = _inverseDistance + rim;
        foreach (var edge in (ReadOnlySpan<Vector3>)[_right + rim, _up + rim, end - _right, end - _up])
        {
            // The face is visible where none of the four edge functions is below zero.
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

    /// <summary>Returns the texture coordinates of a sample on the face, from 0 to 1.</summary>
    public Vector2 UvAt(Vector3 point) => Vector2.Clamp(
        new Vector2(Vector3.Dot(_right, point), Vector3.Dot(_up, point)) / Vector3.Dot(_inverseDistance, point),
        Vector2.Zero, Vector2.One);

    private static Vector3 Flat(Vector4 place) => new(place.X, place.Y, place.W);
}
