using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>A finished picture to lay on faces.</summary>
internal sealed class FaceTexture(Pixels picture)
{
    /// <summary>Whether one sees through some of it, as through coloured glass. Mere holes don't count.</summary>
    public bool IsTranslucent { get; } = picture.Any(color => color.Alpha is > 0 and < 255);

    /// <summary>The colour at a place, from 0 to 1, y upward.</summary>
    public SKColor At(Vector2 place) => picture[
        Math.Clamp((int)(place.X * picture.Width), 0, picture.Width - 1),
        Math.Clamp((int)((1 - place.Y) * picture.Height), 0, picture.Height - 1)];
}
