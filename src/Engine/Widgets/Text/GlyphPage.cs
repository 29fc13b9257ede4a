namespace Quorvanel.Engine;

/// <summary>All letters drawn so far, side by side in one picture, which grows as more are needed.</summary>
internal static class GlyphPage
{
    /// <summary>Texture points from here on mean pixels of this page, for the shader of the interface.</summary>
    public const int Origin = 16;

    private const int Width = 2048;
    private const int MostRows = 8192;
    private const int Gap = 1;

    public static Texture Texture { get; } = new(Width, 512, Blank(512)) { Filter = TextureFilter.Smooth };

    private static int _x = Origin;
    private static int _y;
    private static int _rowHeight;

    /// <summary>A place that is filled all over: for lines and plain areas.</summary>
    public static Rect Solid { get; } = AddSolid();

    /// <summary>Changes when the page was full and began anew: all letters have to be drawn again.</summary>
    public static int Version { get; private set; }

    /// <summary>Copies a letter to the page and answers where it lies.</summary>
    /// <param name="coverage">A byte a pixel, the upper row first.</param>
    /// <param name="stride">Bytes from one row to the next.</param>
    public static Rect Add(ReadOnlySpan<byte> coverage, int stride, int width, int height)
    {
        if (_x + width + Gap > Width)
        {
            _x = Origin;
            _y += _rowHeight + Gap;
            _rowHeight = 0;
        }
        if (_y + height > Texture.Height && !Grow(_y + height))
            BeginAnew();
        _rowHeight = Math.Max(_rowHeight, height);

        var pixels = Texture.Pixels;
        for (var row = 0; row < height; row++)
        {
            var from = coverage.Slice((height - 1 - row) * stride, width);
            var to = pixels.Slice((_y + row) * Width + _x, width);
            for (var i = 0; i < width; i++)
                to[i] = Color32.White with { A = from[i] };
        }
        Texture.Apply(_y, height);
        var place = new Rect(_x, _y, width, height);
        _x += width + Gap;
        return place;
    }

    private static Rect AddSolid()
    {
        Span<byte> coverage = stackalloc byte[16];
        coverage.Fill(255);
        var place = Add(coverage, 4, 4, 4);
        return new Rect(place.X + 2, place.Y + 2, 0, 0);
    }

    private static bool Grow(int rows)
    {
        if (rows > MostRows)
            return false;
        var height = Texture.Height;
        while (height < rows)
            height *= 2;
        var pixels = Blank(height);
        Texture.Pixels.CopyTo(pixels);
        Texture.Replace(Width, height, pixels);
        return true;
    }

    // A window that is slowly resized needs letters of all sizes.
    private static void BeginAnew()
    {
        Version++;
        (_x, _y, _rowHeight) = (Origin, 0, 0);
        Texture.Pixels.Fill(Color32.White with { A = 0 });
        AddSolid();
        Texture.Apply();
    }

    private static Color32[] Blank(int height)
    {
        var pixels = new Color32[Width * height];
        Array.Fill(pixels, Color32.White with { A = 0 });
        return pixels;
    }
}
