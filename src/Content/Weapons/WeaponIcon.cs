using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>Draws the icon of a solid model: brightly lit, with a dark outline like the flat icons beside it.</summary>
internal static class WeaponIcon
{
    private const int Rim = 2, Margin = 5;

    /// <param name="faces">The faces of the model.</param>
    /// <param name="viewer">The direction from the model to the camera.</param>
    public static Pixels Draw(IReadOnlyList<TexturedFace> faces, Vector3 viewer, int width, int height)
    {
        var light = new Lighting(viewer + Vector3.UnitY * 0.6f, Sun: new(0.3f, 0.28f, 0.24f), Sky: new(0.86f, 0.87f, 0.9f));
        var portrait = Rasteriser.Render(faces, light, Views.Orthographic(faces, viewer, width, height, Margin), width, height);
        return Pixels.Draw(width, height, canvas =>
        {
            using var image = portrait.ToImage();
            using var rim = new SKPaint
            {
                ImageFilter = SKImageFilter.CreateDilate(Rim, Rim),
                ColorFilter = SKColorFilter.CreateBlendMode(Tones.Ink, SKBlendMode.SrcIn),
            };
            canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default, rim);
            canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default);
        });
    }
}
