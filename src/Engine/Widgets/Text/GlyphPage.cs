namespace Quorvanel.Engine;

/// <summary>All letters drawn so far, side by side in one texture, which grows as more are needed.</summary>
internal static class GlyphPage
{
    /// <summary>Texture points from here on mean pixels of this page, for the shader of the interface.</summary>
    public const int Origin = 16;

    private const int Width = 2048;
    private const int MaxRows = 8192;
    private const int Gap = 1;

    public static Texture Texture { get; } = new(Width, 512, Blank(512)) { Filter = TextureFilter.Smooth };

    private static int _x = Origin;
    private static int _y;
    private static int _rowHeight;

    /// <summary>A place that is filled all over: for lines and plain areas.</summary>
    public static Rect Solid { get; } = AddSolid();

    /// <summary>Changes when the page was full and began anew: all letters have to be drawn again.</summary>
    public static int Version { get; private set; }

    /// <summary>Copies a letter to the page and returns where it lies.</summary>
    /// <param name="letter">Its pixels, the upper row first: white ones, but for those that bring their own colours.</param>
    public static Rect Add(ReadOnlySpan<Color32> letter, int width, int height)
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
            var from = letter.Slice((height - 1 - row) * width, width);
            var to = pixels.Slice((_y + row) * Width + _x, width);
            for (var i = 0; i < width; i++)
                to[i] = WithOwnOpacity(from[i]);
        }
        Texture.Apply(_y, height);
        var place = new Rect(_x, _y, width, height);
        _x += width + Gap;
        return place;
    }

    /// <summary>Undoes that a drawn colour is the darker, the less opaque it is.</summary>
    private static Color32 WithOwnOpacity(Color32 drawn) => drawn.A == 0
        ? Color32.White with { A = 0 }
        : new Color32((byte)(drawn.R * 255 / drawn.A), (byte)(drawn.G * 255 / drawn.A), (byte)(drawn.B * 255 / drawn.A), drawn.A);

    private static Rect AddSolid()
    {
        Span<Color32> white = stackalloc Color32[16];
        white.Fill(Color32.White);
        var place = Add(white, 4, 4);
        return new Rect(place.X + 2, place.Y + 2, 0, 0);
    }

    private static bool Grow(int rows)
    {
        if (rows > MaxRows)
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
