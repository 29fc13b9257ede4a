using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// The size and layout of the game's window. Everything is laid out on a virtual screen 768 units high, whose aspect ratio is
/// fixed at the start; a window of another shape shows it scaled evenly between black bars.
/// </summary>
public static class Screen
{
    public const float VirtualHeight = 768;

    /// <summary>The smallest aspect ratio that the interface has room for. A narrower window gets bars above and below.</summary>
    private const float NarrowestShape = 4f / 3;

    internal static readonly (int Width, int Height) UsualSize = (1366, 768);

    /// <summary>The aspect ratio of the virtual screen: width divided by height.</summary>
    internal static float Shape { get; private set; } = 1366f / 768;

    public static float VirtualWidth { get; private set; } = 1366;

    /// <summary>The part of the window, in pixels from its lower left corner, that shows the virtual screen.</summary>
    public static Rect DrawnArea { get; private set; } = new(0, 0, 1366, 768);

    public static int Width => (int)DrawnArea.Width;
    public static int Height => (int)DrawnArea.Height;

    /// <summary>The size of the whole window in pixels, bars included.</summary>
    internal static (int Width, int Height) WindowSize { get; private set; } = (1366, 768);

    /// <summary>How many of the window's pixels one unit of the virtual screen covers.</summary>
    public static float PixelsPerUnit => DrawnArea.Height / VirtualHeight;

    /// <summary>A number that grows each time the size of the drawn area changes.</summary>
    public static int Version { get; private set; }

    /// <summary>
    /// Converts a pixel, counted from the window's upper left corner, to a point of the virtual screen: centre (0, 0), y up.
    /// </summary>
    public static Vector2 ToVirtual(Vector2 pixel) =>
        (new Vector2(pixel.X, WindowSize.Height - pixel.Y) - DrawnArea.Center) / PixelsPerUnit;

    /// <summary>Converts a point of the virtual screen to pixels from the window's upper left corner.</summary>
    public static Vector2 ToPixel(Vector2 point)
    {
        var pixel = point * PixelsPerUnit + DrawnArea.Center;
        return pixel with { Y = WindowSize.Height - pixel.Y };
    }

    internal static float ShapeOf(int width, int height) => MathF.Max((float)width / height, NarrowestShape);

    /// <summary>Fixes the virtual screen's aspect ratio by the window's first size.</summary>
    internal static void Start(int width, int height)
    {
        Shape = ShapeOf(width, height);
        // With an even width, a position relative to an edge is a whole number of units from the centre, too.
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
