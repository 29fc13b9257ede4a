using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// An image whose colours are not multiplied by their opacity, so that transparent pixels have a colour too.
/// </summary>
internal sealed class Pixels(int width, int height)
{
    private static readonly (int X, int Y)[] _around = [(1, 0), (-1, 0), (0, 1), (0, -1), (1, 1), (-1, -1), (1, -1), (-1, 1)];
    private readonly SKColor[] _colors = new SKColor[width * height];

    public int Width => width;
    public int Height => height;

    public SKColor this[int x, int y]
    {
        get => _colors[y * width + x];
        set => _colors[y * width + x] = value;
    }

    public bool Any(Predicate<SKColor> holds) => Array.Exists(_colors, holds);

    public static Pixels Draw(int width, int height, Action<SKCanvas> draw)
    {
        var pixels = new Pixels(width, height);
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
            draw(canvas);
        bitmap.Pixels.CopyTo(pixels._colors, 0);
        pixels.SpreadColors();
        return pixels;
    }

    /// <summary>Returns the smallest rectangle that contains all visible pixels, or one pixel if there are none.</summary>
    public SKRectI VisibleArea()
    {
        var area = new SKRectI(width, height, 0, 0);
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                if (this[x, y].Alpha > 0)
                    area = SKRectI.Union(area, SKRectI.Create(x, y, 1, 1));
            }
        }
        return area.Right > 0 ? area : new SKRectI(0, 0, 1, 1);
    }

    /// <summary>
    /// Copies an area of an image. Its border pixels are repeated outwards, so that neighbouring images don't show through.
    /// </summary>
    public void Paste(Pixels source, SKRectI area, int left, int top, int repeat)
    {
        for (var y = -repeat; y < area.Height + repeat; y++)
        {
            var row = area.Top + Math.Clamp(y, 0, area.Height - 1);
            for (var x = -repeat; x < area.Width + repeat; x++)
            {
                var column = area.Left + Math.Clamp(x, 0, area.Width - 1);
                _colors[(top + y) * width + left + x] = source._colors[row * source.Width + column];
            }
        }
    }

    /// <summary>Copies a whole image to a position.</summary>
    public void Put(Pixels source, int left, int top)
    {
        for (var y = 0; y < source.Height; y++)
            source._colors.AsSpan(y * source.Width, source.Width).CopyTo(_colors.AsSpan((top + y) * width + left));
    }

    public SKImage ToImage() => SKImage.FromPixelCopy(
        new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Unpremul), MemoryMarshal.AsBytes<SKColor>(_colors));

    public void DrawOn(SKCanvas canvas, SKRect area)
    {
        using var image = ToImage();
        canvas.DrawImage(image, area, new SKSamplingOptions(SKFilterMode.Linear));
    }

    public byte[] ToPng()
    {
        using var image = ToImage();
        using var pixels = image.PeekPixels();
        using var data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 6))
            ?? throw new InvalidOperationException("the image can't be written as PNG");
        return data.ToArray();
    }

    /// <summary>
    /// Gives transparent pixels the colour of visible ones near them, so that a smoothed edge has no dark fringe.
    /// </summary>
    public void SpreadColors()
    {
        var border = new Queue<int>();
        for (var place = 0; place < _colors.Length; place++)
        {
            if (_colors[place].Alpha > 0)
                border.Enqueue(place);
        }
        if (border.Count == _colors.Length)
            return;
        var known = new bool[_colors.Length];
        foreach (var place in border)
            known[place] = true;
        while (border.TryDequeue(out var place))
        {
            foreach (var (stepX, stepY) in _around)
            {
                var (x, y) = (place % width + stepX, place / width + stepY);
                if (x < 0 || y < 0 || x >= width || y >= height || known[y * width + x])
                    continue;
                known[y * width + x] = true;
                _colors[y * width + x] = _colors[place].WithAlpha(0);
                border.Enqueue(y * width + x);
            }
        }
    }
}
