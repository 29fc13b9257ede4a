using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// Creates the matrices of cameras. They lead from positions in the scene to the pixels of an image, with the depth as z.
/// </summary>
internal static class Views
{
    /// <summary>Returns the perspective view of a camera.</summary>
    /// <param name="angle">The vertical field of view in degrees.</param>
    public static Matrix4x4 Perspective(Vector3 eye, Vector3 target, float angle, int width, int height) =>
        Look(eye, target)
        * Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(float.DegreesToRadians(angle), 1, 0.1f, 1000)
        * Matrix4x4.CreateScale(height / 2f, -height / 2f, 1)
        * Matrix4x4.CreateTranslation(width / 2f, height / 2f, 0);

    /// <summary>
    /// Returns a view of all faces from far away, as large as the image allows. Parallel lines stay parallel.
    /// </summary>
    /// <param name="from">The direction from the scene to the camera.</param>
    public static Matrix4x4 Orthographic(IEnumerable<TexturedFace> faces, Vector3 from, int width, int height, int margin = 0)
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

    /// <summary>Returns a view of a map from straight above, with forward at the top.</summary>
    /// <param name="left">The x coordinate at the left edge of the image.</param>
    /// <param name="bottom">The z coordinate at the lower edge of the image.</param>
    /// <param name="scale">The number of pixels for each block.</param>
    public static Matrix4x4 TopDown(float left, float bottom, float scale, int height) => new(
        scale, 0, 0, 0,
        0, 0, -1, 0,
        0, -scale, 0, 0,
        -left * scale, height + bottom * scale, 0, 1);

    /// <summary>When the camera looks straight down, forward is at the top of the image.</summary>
    private static Matrix4x4 Look(Vector3 eye, Vector3 target) =>
        Matrix4x4.CreateLookAtLeftHanded(eye, target, eye.X == target.X && eye.Z == target.Z ? Vector3.UnitZ : Vector3.UnitY);
}
