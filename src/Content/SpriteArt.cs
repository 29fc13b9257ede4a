using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>The borders of a sprite that keep their size when it is stretched, in units.</summary>
internal readonly record struct Border(int Left, int Bottom, int Right, int Top)
{
    public Border(int all) : this(all, all, all, all)
    {
    }
}

/// <summary>An image of the interface. The game loads it by its name.</summary>
/// <param name="Width">The natural width of the sprite, in units of the virtual screen.</param>
/// <param name="Height">The natural height of the sprite, in units of the virtual screen.</param>
/// <param name="Draw">Draws the sprite, in units from its top left corner.</param>
internal sealed record SpriteArt(string Name, int Width, int Height, Action<SKCanvas> Draw)
{
    public const int PixelsPerUnit = 2;

    /// <summary>The borders of a sprite that can be stretched.</summary>
    public Border Border { get; init; }

    /// <summary>Returns a sprite that shows a finished image.</summary>
    public static SpriteArt Of(string name, Pixels image, int width, int height) =>
        new(name, width, height, canvas => image.DrawOn(canvas, new SKRect(0, 0, width, height)));

    public Pixels ToPixels() => Pixels.Draw(Width * PixelsPerUnit, Height * PixelsPerUnit, canvas =>
    {
        canvas.Scale(PixelsPerUnit);
        Draw(canvas);
    });
}
