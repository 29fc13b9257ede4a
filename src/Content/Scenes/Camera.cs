using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>Takes pictures of things made of faces. What nothing covers stays clear.</summary>
internal static class Camera
{
    /// <summary>How many points a pixel is made of, each way.</summary>
    private const int Fineness = 3;

    /// <summary>How many rows of pixels are taken at once.</summary>
    private const int Strip = 8;

    /// <summary>A picture of all the faces from far away, in soft light.</summary>
    /// <param name="viewer">The way to him.</param>
    public static Pixels Portrait(IReadOnlyList<Face> faces, Vector3 viewer, int width, int height, int margin = 0) =>
        Take(faces, Light.Behind(viewer), Views.Whole(faces, viewer, width, height, margin), width, height);

    public static Pixels Take(IReadOnlyList<Face> faces, Light light, Matrix4x4 view, int width, int height)
    {
        var sunshine = new Sunshine(light, faces, Math.Max(width, height));
        var fineView = view * Matrix4x4.CreateScale(Fineness, Fineness, 1);
        var glimpses = GlimpsesOf(faces, fineView, width * Fineness, height * Fineness);
        var picture = new Pixels(width, height);
        var strips = (height + Strip - 1) / Strip;
        Parallel.For(0, strips, () => new Film(width * Fineness, Strip * Fineness, hasColors: true), (strip, _, film) =>
        {
            film.Clear();
            foreach (var glimpse in glimpses)
                film.Expose(glimpse, strip * Strip * Fineness, sunshine);
            for (var y = 0; y < Strip && strip * Strip + y < height; y++)
            {
                for (var x = 0; x < width; x++)
                    picture[x, strip * Strip + y] = Developed(film.Mean(x * Fineness, y * Fineness, Fineness));
            }
            return film;
        }, _ => { });
        return picture;
    }

    /// <summary>What can be seen: translucent things last, the furthest first, so that one sees through each of them.</summary>
    private static List<Glimpse> GlimpsesOf(IReadOnlyList<Face> faces, Matrix4x4 view, int width, int height)
    {
        var seen = faces.Select(face => Glimpse.Of(face, view, width, height)).OfType<Glimpse>();
        return [.. seen.OrderBy(glimpse => glimpse.Face.Texture.IsTranslucent ? -DepthOf(glimpse.Face) : float.MinValue)];

        float DepthOf(Face face)
        {
            var middle = Vector4.Transform(face.Middle, view);
            return middle.Z / middle.W;
        }
    }

    private static SKColor Developed(Vector4 color) =>
        color.W == 0 ? default : (new Vector3(color.X, color.Y, color.Z) / color.W).ToColor((byte)(color.W * 255 + 0.5f));
}
