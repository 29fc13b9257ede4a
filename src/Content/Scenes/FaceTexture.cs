using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>An image that is used as the texture of faces.</summary>
internal sealed class FaceTexture(Pixels image)
{
    /// <summary>Whether the texture has translucent pixels, like coloured glass. Fully transparent ones don't count.</summary>
    public bool IsTranslucent { get; } = image.Any(color => color.Alpha is > 0 and < 255);

    /// <summary>Returns the colour at a position, from 0 to 1, with y upward.</summary>
    public SKColor At(Vector2 place) => image[
        Math.Clamp((int)(place.X * image.Width), 0, image.Width - 1),
        Math.Clamp((int)((1 - place.Y) * image.Height), 0, image.Height - 1)];
}
