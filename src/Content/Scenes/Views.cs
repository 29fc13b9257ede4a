using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// Ways to look at a scene. A view leads from places in the scene to the pixels of an image, with the depth as z.
/// </summary>
internal static class Views
{
    /// <summary>What an eye sees.</summary>
    /// <param name="angle">From the lower to the upper edge, in degrees.</param>
    public static Matrix4x4 Eye(Vector3 eye, Vector3 target, float angle, int width, int height) =>
        Look(eye, target)
        * Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(float.DegreesToRadians(angle), 1, 0.1f, 1000)
        * Matrix4x4.CreateScale(height / 2f, -height / 2f, 1)
        * Matrix4x4.CreateTranslation(width / 2f, height / 2f, 0);

    /// <summary>All of the faces from far away, as large as the image allows. Lines that run side by side stay so.</summary>
    /// <param name="from">The direction from the scene to the camera.</param>
    public static Matrix4x4 Whole(IEnumerable<TexturedFace> faces, Vector3 from, int width, int height, int margin = 0)
    {
        var look = Look(from, Vector3.Zero);
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var face in faces)
        {
            var corner = Vector3.Transform(face.Corner, look);
            var (right, up) = (Vector3.TransformNormal(face.Right, look), Vector3.TransformNormal(face.Up, look));
            min = Vector3.Min(min, corner + Vector3.Min(right, Vector3.Zero) + Vector3.Min(up, Vector3.Zero));
            max = Vector3.Max(max, corner + Vector3.Max(right, Vector3.Zero) + Vector3.Max(up, Vector3.Zero));
        }
        var scale = Math.Min((width - 2 * margin) / (max.X - min.X), (height - 2 * margin) / (max.Y - min.Y));
        return look * Matrix4x4.CreateTranslation(-(min + max) / 2)
            * Matrix4x4.CreateScale(scale, -scale, 1)
            * Matrix4x4.CreateTranslation(width / 2f, height / 2f, 0);
    }

    /// <summary>A map from straight above, with forward at the top.</summary>
    /// <param name="left">What lies at the left edge.</param>
    /// <param name="bottom">What lies at the lower edge.</param>
    /// <param name="scale">Pixels per block.</param>
    public static Matrix4x4 Down(float left, float bottom, float scale, int height) => new(
        scale, 0, 0, 0,
        0, 0, -1, 0,
        0, -scale, 0, 0,
        -left * scale, height + bottom * scale, 0, 1);

    /// <summary>Looking straight down, forward is at the top of the image.</summary>
    private static Matrix4x4 Look(Vector3 eye, Vector3 target) =>
        Matrix4x4.CreateLookAtLeftHanded(eye, target, eye.X == target.X && eye.Z == target.Z ? Vector3.UnitZ : Vector3.UnitY);
}
