namespace Quorvanel.Engine;

/// <summary>The texture that caches all letters drawn so far. It grows as more are needed.</summary>
internal static class GlyphPage
{
    /// <summary>Texture coordinates from this number on are pixels of this texture, for the shader of the interface.</summary>
    public const int Origin = 16;

    private const int Width = 2048;
    private const int MaxRows = 8192;
    private const int Gap = 1;

    public static Texture Texture { get; } = new(Width, 512, Blank(512)) { Filter = TextureFilter.Smooth };

    private static int _x = Origin;
    private static int _y;
    private static int _rowHeight;

    /// <summary>A white area of the texture, for underlines and plain rectangles.</summary>
    public static Rect Solid { get; } = AddSolid();

    /// <summary>A number that changes when the texture was full and has been cleared: all letters must be drawn again.</summary>
    public static int Version { get; private set; }

    /// <summary>Copies a letter to the texture and returns its rectangle there.</summary>
    /// <param name="letter">
    /// The pixels of the letter, with the upper row first. They are white, except for coloured emojis.
    /// </param>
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

    /// <summary>Converts a pixel with premultiplied alpha to one with a full colour and a separate opacity.</summary>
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

    // The texture gets full when a window is slowly resized, since that needs letters of all sizes.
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
