using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// The pixels of one side of a box, from the top left. The tones -2 and -1 are darker than the base colour, 1 and 2 lighter.
/// </summary>
internal sealed class Patch
{
    public const int PixelsPerUnit = 2;

    private readonly Paint _paint;

    public Patch(Paint paint, int width, int height)
    {
        (_paint, Width, Height) = (paint, width, height);
        Pixels = new Pixels(width, height);
        Fill(0, 0, width, height, 0);
        paint.Draw(this);
    }

    public int Width { get; }
    public int Height { get; }
    public Pixels Pixels { get; }

    public bool IsWide => Width >= Height;

    public void Fill(int x, int y, int width, int height, int tone) => Color(x, y, width, height, Shade(_paint.Color, tone));

    /// <summary>Fills a rectangle with one of the tones of another colour, 0xRRGGBB.</summary>
    public void Fill(int x, int y, int width, int height, int color, int tone) => Color(x, y, width, height, Shade(color, tone));

    /// <summary>Draws light from above: a light line along the top, a dark one along the bottom.</summary>
    public void Edge()
    {
        if (Height < 4)
            return;
        Fill(0, 0, Width, 1, 1);
        Fill(0, Height - 1, Width, 1, -1);
    }

    /// <summary>Draws a line along the longer side, at a distance from that side.</summary>
    public void Line(int across, int start, int length, int tone)
    {
        if (IsWide)
            Fill(start, across, length, 1, tone);
        else
            Fill(across, start, 1, length, tone);
    }

    private void Color(int x, int y, int width, int height, SKColor color)
    {
        for (var row = Math.Max(0, y); row < Math.Min(Height, y + height); row++)
        {
            for (var column = Math.Max(0, x); column < Math.Min(Width, x + width); column++)
                Pixels[column, row] = color;
        }
    }

    private SKColor Shade(int color, int tone)
    {
        var factor = tone switch { -2 => 0.66f, -1 => 0.83f, 1 => 1.12f, 2 => 1.27f, _ => 1f };
        byte Channel(int shift)
        {
            var value = color >> shift & 255;
            return (byte)Math.Clamp(value * factor + (tone > 0 ? tone * 8 : 0), 0, 255);
        }
        return new SKColor(Channel(16), Channel(8), Channel(0), (byte)(_paint.Opacity * 255));
    }
}
