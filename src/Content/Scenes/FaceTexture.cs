using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>A finished image to lay on faces.</summary>
internal sealed class FaceTexture(Pixels image)
{
    /// <summary>Whether one sees through some of it, as through coloured glass. Mere holes don't count.</summary>
    public bool IsTranslucent { get; } = image.Any(color => color.Alpha is > 0 and < 255);

    /// <summary>The colour at a place, from 0 to 1, y upward.</summary>
    public SKColor At(Vector2 place) => image[
        Math.Clamp((int)(place.X * image.Width), 0, image.Width - 1),
        Math.Clamp((int)((1 - place.Y) * image.Height), 0, image.Height - 1)];
}
