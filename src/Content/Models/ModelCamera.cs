/*
 * Draws a model record into a square bitmap without a graphics device. Picture turns the vertices
 * into view space, fits them to the image and hands each group of four corners to Paint, which
 * fills the pixels the side covers. Both share one colour array and one depth array, where a
 * larger z is nearer. There is no perspective, so size does not depend on depth.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>Takes a small shaded picture of a finished model, seen from above its front corner.</summary>
internal static class ModelCamera
{
    public const int Size = 220;

    private const int Margin = 12;
    private const float Nothing = float.MaxValue;

    /// <summary>
    /// The left matrix applies first: turning before tipping keeps upright edges vertical in the
    /// picture.
    /// </summary>
    private static readonly Matrix4x4 _view = Matrix4x4.CreateRotationY(float.DegreesToRadians(-32))
        * Matrix4x4.CreateRotationX(float.DegreesToRadians(24));

    public static SKImage Picture(ModelRecord model, IReadOnlyDictionary<string, SKBitmap> textures)
    {
        // The front looks along +z, to the viewer; x runs to the left there.
        var points = model.Vertices.Select(at => Vector3.Transform(new Vector3(-at[0], at[1], at[2]), _view)).ToArray();
        // Aggregate throws on an empty sequence, so the model needs at least one vertex.
        var (min, max) = (points.Aggregate(Vector3.Min), points.Aggregate(Vector3.Max));
        // An extent of 2 gives 196 / 2 = 98 pixels per unit; anything below 1.2 stays small
        // instead of filling the picture.
        var scale = (Size - 2 * Margin) / Math.Max(1.2f, Math.Max(max.X - min.X, max.Y - min.Y));
        var middle = (min + max) / 2;
        for (var i = 0; i < points.Length; i++)
            points[i] = new Vector3((points[i].X - middle.X) * scale + Size / 2f, Size / 2f - (points[i].Y - middle.Y) * scale, points[i].Z);

        var pixels = new SKColor[Size * Size];
        Array.Fill(pixels, PictureSheet.Background);
        var depths = new float[Size * Size];
        Array.Fill(depths, -Nothing);
        foreach (var (texture, corners) in model.Textures.Zip(model.Indices))
            for (var face = 0; face < corners.Length; face += 4)
                Paint(model, points, corners.AsSpan(face, 4), textures[texture], pixels, depths);
        using var picture = new SKBitmap(Size, Size) { Pixels = pixels };
        return SKImage.FromBitmap(picture);
    }

    private static void Paint(
        ModelRecord model, Vector3[] points, ReadOnlySpan<int> corners, SKBitmap texture, SKColor[] pixels, float[] depths)
    {
        var (origin, across, up) = (points[corners[0]], points[corners[3]] - points[corners[0]], points[corners[1]] - points[corners[0]]);
        var area = across.X * up.Y - across.Y * up.X;
        // Image y runs down, so a side facing the viewer has a negative area. Zero means edge-on
        // and would divide by zero below.
        if (area >= 0)
            return;

        var normal = model.Normals[corners[0]];
        // A top gets 1, a front 0.86, a left or right side 0.75 and a bottom 0.6.
        var light = 0.8f + 0.2f * normal[1] + 0.06f * normal[2] - 0.05f * Math.Abs(normal[0]);
        var (low, high) = (model.Uvs[corners[0]], model.Uvs[corners[2]]);
        var reach = new[] { origin, origin + across, origin + up, origin + across + up };
        // No bounds test is needed, as the margin keeps the points within 12 to 208.
        for (var y = (int)reach.Min(at => at.Y); y <= reach.Max(at => at.Y); y++)
            for (var x = (int)reach.Min(at => at.X); x <= reach.Max(at => at.X); x++)
            {
                var (right, down) = (x + 0.5f - origin.X, y + 0.5f - origin.Y);
                // Solves right and down for the shares of across and up; outside 0 to 1 the pixel
                // misses the side.
                var u = (right * up.Y - down * up.X) / area;
                var v = (across.X * down - across.Y * right) / area;
                var depth = origin.Z + across.Z * u + up.Z * v;
                if (u is < 0 or > 1 || v is < 0 or > 1 || depth < depths[y * Size + x])
                    continue;
                depths[y * Size + x] = depth;
                var colour = texture.GetPixel(
                    (int)(float.Lerp(low[0], high[0], u) * texture.Width),
                    (int)((1 - float.Lerp(low[1], high[1], v)) * texture.Height));
                // Translucent texels blend with what is already painted, so the order of the
                // model's textures matters.
                pixels[y * Size + x] = Mix(pixels[y * Size + x], colour, light);
            }
    }

    private static SKColor Mix(SKColor behind, SKColor colour, float light)
    {
        var share = colour.Alpha / 255f;
        byte Channel(byte from, byte to) => (byte)Math.Clamp(from * (1 - share) + to * light * share, 0, 255);
        return new SKColor(Channel(behind.Red, colour.Red), Channel(behind.Green, colour.Green), Channel(behind.Blue, colour.Blue));
    }
}
