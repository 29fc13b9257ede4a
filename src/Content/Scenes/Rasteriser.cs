using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>Renders images of faces with textures. Pixels that no face covers stay transparent.</summary>
internal static class Rasteriser
{
    /// <summary>The number of samples in a pixel, in each direction.</summary>
    private const int Supersampling = 3;

    /// <summary>The number of pixel rows that are drawn at once.</summary>
    private const int Strip = 8;

    /// <summary>Renders all faces from far away, in soft light.</summary>
    /// <param name="viewer">The direction to the camera.</param>
    public static Pixels Portrait(IReadOnlyList<TexturedFace> faces, Vector3 viewer, int width, int height, int margin = 0) =>
        Render(faces, Lighting.Behind(viewer), Views.Orthographic(faces, viewer, width, height, margin), width, height);

    public static Pixels Render(IReadOnlyList<TexturedFace> faces, Lighting light, Matrix4x4 view, int width, int height)
    {
        var shadows = new ShadowMap(light, faces, Math.Max(width, height));
        var fineView = view * Matrix4x4.CreateScale(Supersampling, Supersampling, 1);
        var projectedFaces = Project(faces, fineView, width * Supersampling, height * Supersampling);
        var image = new Pixels(width, height);
        var strips = (height + Strip - 1) / Strip;
        Parallel.For(0, strips, NewBuffer, (strip, _, buffer) =>
        {
            buffer.Clear();
            foreach (var projected in projectedFaces)
                buffer.Draw(projected, strip * Strip * Supersampling, shadows);
            for (var y = 0; y < Strip && strip * Strip + y < height; y++)
            {
                for (var x = 0; x < width; x++)
                    image[x, strip * Strip + y] = ToColor(buffer.Mean(x * Supersampling, y * Supersampling, Supersampling));
            }
            return buffer;
        }, _ => { });
        return image;

        FrameBuffer NewBuffer() => new(width * Supersampling, Strip * Supersampling, hasColors: true);
    }

    /// <summary>
    /// Returns the visible faces. Translucent ones come last, the furthest first, so that what is behind them shows through.
    /// </summary>
    private static List<ProjectedFace> Project(IReadOnlyList<TexturedFace> faces, Matrix4x4 view, int width, int height)
    {
        var seen = faces.Select(face => ProjectedFace.Of(face, view, width, height)).OfType<ProjectedFace>();
        return [.. seen.OrderBy(projected => projected.Face.Texture.IsTranslucent ? -DepthOf(projected.Face) : float.MinValue)];

        float DepthOf(TexturedFace face)
        {
            var middle = Vector4.Transform(face.Middle, view);
            return middle.Z / middle.W;
        }
    }

    private static SKColor ToColor(Vector4 color) =>
        color.W == 0 ? default : (new Vector3(color.X, color.Y, color.Z) / color.W).ToColor((byte)(color.W * 255 + 0.5f));
}
