using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>The parts of a sprite that keep their size when it is stretched, in units.</summary>
internal readonly record struct Border(int Left, int Bottom, int Right, int Top)
{
    public Border(int all) : this(all, all, all, all)
    {
    }
}

/// <summary>One image of the interface, named as the game asks for it.</summary>
/// <param name="Width">Natural width in units of the virtual screen.</param>
/// <param name="Height">Natural height in units.</param>
/// <param name="Draw">Draws in units, from the top left corner.</param>
internal sealed record SpriteArt(string Name, int Width, int Height, Action<SKCanvas> Draw)
{
    public const int PixelsPerUnit = 2;

    /// <summary>Set for sprites that stretch.</summary>
    public Border Border { get; init; }

    /// <summary>A sprite that shows a finished image.</summary>
    public static SpriteArt Of(string name, Pixels image, int width, int height) =>
        new(name, width, height, canvas => image.DrawOn(canvas, new SKRect(0, 0, width, height)));

    public Pixels ToPixels() => Pixels.Draw(Width * PixelsPerUnit, Height * PixelsPerUnit, canvas =>
    {
        canvas.Scale(PixelsPerUnit);
        Draw(canvas);
    });
}
