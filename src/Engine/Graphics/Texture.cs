using System.Numerics;

namespace Quorvanel.Engine;

public enum TextureFilter { Point, Smooth }

public enum TextureWrap { Clamp, Repeat }

/// <summary>
/// An image for the graphics card, with a copy of its pixels in main memory. Rows are stored from the bottom up.
/// </summary>
public class Texture
{
    /// <summary>The pixels in main memory; null until they are first read or changed.</summary>
    private Color32[]? _pixels;

    /// <summary>Writes the original pixels into an array when they are needed.</summary>
    private readonly Action<Color32[]>? _source;

    private Task<List<Color32[]>>? _prefetch;

    public Texture(int width, int height)
        : this(width, height, Array.Clear)
    {
    }

    /// <summary>
    /// Creates a texture that takes no memory until it is used. One that is only drawn is kept on the graphics card alone.
    /// </summary>
    /// <param name="source">Writes all pixels into an array, on any thread.</param>
    internal Texture(int width, int height, Action<Color32[]> source)
    {
        Width = width;
        Height = height;
        _source = source;
    }

    public Texture(int width, int height, Color32[] pixels)
    {
        if (pixels.Length != width * height)
            throw new ArgumentException($"{pixels.Length} pixels do not make a texture of {width} x {height}.", nameof(pixels));
        (Width, Height, _pixels) = (width, height, pixels);
    }

    public string Name { get; set; } = "";
    public int Width { get; private set; }
    public int Height { get; private set; }
    public TextureFilter Filter { get; set; } = TextureFilter.Point;
    public TextureWrap Wrap { get; set; } = TextureWrap.Clamp;

    /// <summary>
    /// The number of mipmaps, each half the size of the one before, for drawing from afar. An atlas of tiles must stop when a
    /// tile is one pixel, so that neighbours never blend.
    /// </summary>
    public int MipmapLevels { get; set; }

    /// <summary>All pixels, for reading and changing; <see cref="Apply()"/> uploads the changes.</summary>
    public Span<Color32> Pixels => _pixels ?? LazyInitializer.EnsureInitialized(ref _pixels, () => ReadSource(null));

    public bool IsDestroyed { get; private set; }

    internal int Version { get; private set; }

    /// <summary>The rows that have changed since the last upload, from the first up to but without the last.</summary>
    internal (int First, int Last) ChangedRows { get; set; } = (0, int.MaxValue);

    /// <summary>The graphics device's copy of this texture.</summary>
    internal IDisposable? Device { get; set; }

    public Color32 this[int x, int y]
    {
        get => Pixels[y * Width + x];
        set => Pixels[y * Width + x] = value;
    }

    /// <summary>
    /// Decodes a texture that will soon be drawn, and computes its mipmaps, on another thread. Don't change its settings
    /// afterwards.
    /// </summary>
    public void Prefetch()
    {
        if (_pixels == null && Device == null)
            _prefetch ??= Task.Run(MakeLevels);
    }

    /// <summary>
    /// Copies the pixels on another thread. If the texture has not decoded them yet, it does not keep them either.
    /// </summary>
    /// <param name="reused">An array for the copy, if its length fits; otherwise a new one is created.</param>
    public Task<Color32[]> CopyPixelsAsync(Color32[] reused) => Task.Run(() =>
    {
        if (_pixels is not { } pixels)
            return ReadSource(reused);
        var copy = reused.Length == pixels.Length ? reused : new Color32[pixels.Length];
        pixels.CopyTo(copy, 0);
        return copy;
    });

    /// <summary>Uploads all pixels, so that changes become visible.</summary>
    public void Apply() => Apply(0, Height);

    /// <summary>Uploads some rows of pixels, so that changes there become visible.</summary>
    public void Apply(int firstRow, int rows)
    {
        var (first, last) = ChangedRows;
        ChangedRows = first == last ? (firstRow, firstRow + rows) : (Math.Min(first, firstRow), Math.Max(last, firstRow + rows));
        Version++;
    }

    /// <summary>Replaces the texture's size and content.</summary>
    public void Replace(int width, int height, Color32[] pixels)
    {
        (Width, Height, _pixels) = (width, height, pixels);
        Apply();
    }

    public Color32[] ReadBlock(int x, int y, int width, int height)
    {
        var block = new Color32[width * height];
        for (var row = 0; row < height; row++)
            Pixels.Slice((y + row) * Width + x, width).CopyTo(block.AsSpan(row * width));
        return block;
    }

    public void WriteBlock(int x, int y, int width, int height, ReadOnlySpan<Color32> block)
    {
        for (var row = 0; row < height; row++)
            block.Slice(row * width, width).CopyTo(Pixels[((y + row) * Width + x)..]);
    }

    /// <summary>
    /// Returns the colour at a point from 0 to 1 across the texture, interpolated between the four nearest pixels.
    /// </summary>
    public Color Sample(Vector2 uv)
    {
        var x = Math.Clamp(uv.X * Width - 0.5f, 0, Width - 1);
        var y = Math.Clamp(uv.Y * Height - 0.5f, 0, Height - 1);
        var (left, bottom) = ((int)x, (int)y);
        var (right, top) = (Math.Min(left + 1, Width - 1), Math.Min(bottom + 1, Height - 1));
        var lower = Color.Mix(this[left, bottom], this[right, bottom], x - left);
        var upper = Color.Mix(this[left, top], this[right, top], x - left);
        return Color.Mix(lower, upper, y - bottom);
    }

    public void Destroy()
    {
        IsDestroyed = true;
        Unload();
    }

    /// <summary>Frees the copy on the graphics card, which is uploaded again when the texture is next drawn.</summary>
    public void Unload()
    {
        Device?.Dispose();
        Device = null;
    }

    /// <summary>Returns the pixels to upload. They are not kept in main memory just for this.</summary>
    internal Color32[] PixelsToDraw()
    {
        var pixels = _pixels ?? ReadSource(null);
        if (Filter != TextureFilter.Smooth || !PixelLevels.HasTransparent(pixels))
            return pixels;
        if (pixels == _pixels)
            pixels = [.. pixels];
        PixelLevels.CleanEdges(pixels, Width);
        return pixels;
    }

    /// <summary>Returns the pixels to upload, followed by those of each mipmap.</summary>
    internal List<Color32[]> LevelsToDraw() =>
        Interlocked.Exchange(ref _prefetch, null) is { } prefetch && _pixels == null ? prefetch.Result : MakeLevels();

    internal (int Width, int Height) SizeOf(int level) => (Math.Max(1, Width >> level), Math.Max(1, Height >> level));

    /// <param name="reused">An array for the pixels, if its length fits.</param>
    private Color32[] ReadSource(Color32[]? reused)
    {
        var pixels = reused?.Length == Width * Height ? reused : new Color32[Width * Height];
        _source!(pixels);
        return pixels;
    }

    private List<Color32[]> MakeLevels()
    {
        List<Color32[]> levels = [PixelsToDraw()];
        for (var level = 0; level < MipmapLevels && levels[level].Length > 1; level++)
            levels.Add(PixelLevels.Halve(levels[level], SizeOf(level).Width, SizeOf(level).Height));
        return levels;
    }
}
