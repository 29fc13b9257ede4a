using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// What the window shows. Everything is laid out on a virtual screen of 768 units height, whose shape is fixed at the
/// start; a window of another shape shows it scaled evenly between bars.
/// </summary>
public static class Screen
{
    public const float VirtualHeight = 768;

    /// <summary>What is laid out needs at least this much width; a window that stands upright gets bars.</summary>
    private const float NarrowestShape = 4f / 3;

    internal static readonly (int Width, int Height) UsualSize = (1366, 768);

    /// <summary>Width by height.</summary>
    internal static float Shape { get; private set; } = 1366f / 768;

    public static float VirtualWidth { get; private set; } = 1366;

    /// <summary>The part of the window, in pixels from its lower left corner, that shows the virtual screen.</summary>
    public static Rect DrawnArea { get; private set; } = new(0, 0, 1366, 768);

    public static int Width => (int)DrawnArea.Width;
    public static int Height => (int)DrawnArea.Height;

    /// <summary>The whole window in pixels, bars included.</summary>
    internal static (int Width, int Height) WindowSize { get; private set; } = (1366, 768);

    /// <summary>Pixels of the window a unit of the virtual screen.</summary>
    public static float PixelsPerUnit => DrawnArea.Height / VirtualHeight;

    /// <summary>Grows with each change of the drawn area's size.</summary>
    public static int Version { get; private set; }

    /// <summary>A pixel, counted from the window's upper left corner, on the virtual screen: centre (0, 0), y up.</summary>
    public static Vector2 ToVirtual(Vector2 pixel) =>
        (new Vector2(pixel.X, WindowSize.Height - pixel.Y) - DrawnArea.Center) / PixelsPerUnit;

    /// <summary>A point of the virtual screen in pixels from the window's upper left corner.</summary>
    public static Vector2 ToPixel(Vector2 point)
    {
        var pixel = point * PixelsPerUnit + DrawnArea.Center;
        return pixel with { Y = WindowSize.Height - pixel.Y };
    }

    internal static float ShapeOf(int width, int height) => MathF.Max((float)width / height, NarrowestShape);

    /// <summary>Fixes the virtual screen's shape.</summary>
    internal static void Start(int width, int height)
    {
        Shape = ShapeOf(width, height);
        // An even width has whole units on both sides of its middle, so that nothing at an edge is off by half a unit.
        VirtualWidth = 2 * MathF.Ceiling(VirtualHeight * Shape / 2 - 0.01f);
        Resize(width, height);
    }

    internal static void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0)
            return;
        WindowSize = (width, height);
        var shown = new Vector2(MathF.Min(width, MathF.Round(height * Shape)), MathF.Min(height, MathF.Round(width / Shape)));
        DrawnArea = new Rect(MathF.Floor((width - shown.X) / 2), MathF.Floor((height - shown.Y) / 2), shown.X, shown.Y);
        Version++;
    }
}
