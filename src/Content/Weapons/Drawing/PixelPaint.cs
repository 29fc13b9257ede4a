using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>The paint of a shape in a <see cref="PixelDrawing"/>, before it is shaded. Colours are 0xRRGGBB.</summary>
/// <param name="ColorAt">Returns the colour at a point of the drawing, at a phase of its animation from 0 to 1.</param>
/// <param name="Moves">Whether the colours depend on the phase.</param>
internal sealed record PixelPaint(Func<Vector2, float, int> ColorAt, bool Moves = false)
{
    public static PixelPaint Plain(int color) => new((_, _) => color);

    /// <summary>
    /// Returns stripes of the given colours. The steps are the numbers of stripes that a unit to the right and a unit up
    /// cross.
    /// </summary>
    public static PixelPaint Striped(float stepX, float stepY, params int[] colors) =>
        new((point, _) => Pick(colors, point.X * stepX + point.Y * stepY));

    /// <summary>
    /// Returns stripes that bend at the middle line. In an animation they travel upward, once through all colours.
    /// </summary>
    public static PixelPaint Flowing(float bend, float stepY, params int[] colors) =>
        new((point, phase) => Pick(colors, Math.Abs(point.X) * bend + point.Y * stepY - phase * colors.Length), Moves: true);

    /// <summary>Returns a spiral of the given colours around a point.</summary>
    public static PixelPaint Swirled(float x, float y, float twist, params int[] colors) => new((point, _) =>
    {
        var offset = point - new Vector2(x, y);
        return Pick(colors, MathF.Atan2(offset.Y, offset.X) / MathF.Tau * colors.Length + offset.Length() * twist);
    });

    /// <summary>Returns scattered flecks of a size. Long ones look like the grain of wood.</summary>
    public static PixelPaint Flecked(int color, int fleck, float width = 2, float height = 2) => new((point, _) =>
    {
        var (column, row) = ((int)MathF.Floor(point.X / width), (int)MathF.Floor(point.Y / height));
        return (column * 3 + row * row + column * row + 500) % 5 == 0 ? fleck : color;
    });

    public SKColor At(Vector2 point, float phase) => new(0xFF000000 | (uint)ColorAt(point, phase));

    private static int Pick(int[] colors, float band)
    {
        var index = (int)MathF.Floor(band + 0.01f) % colors.Length;
        return colors[index < 0 ? index + colors.Length : index];
    }
}
