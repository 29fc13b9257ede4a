using System.Numerics;

namespace Quorvanel.Engine;

public enum TextureFilter { Point, Smooth }

public enum TextureWrap { Clamp, Repeat }

/// <summary>An image for the graphics card. Its pixels are kept here too, row by row from the bottom.</summary>
public class Texture
{
    /// <summary>Null until they are first read or changed here.</summary>
    private Color32[]? _pixels;

    /// <summary>What makes the first pixels.</summary>
    private readonly Func<Color32[]>? _source;

    private Task<List<Color32[]>>? _prefetch;

    public Texture(int width, int height)
        : this(width, height, () => new Color32[width * height])
    {
    }

    /// <summary>A texture that takes no memory until it is used; one that is only drawn takes the device's alone.</summary>
    internal Texture(int width, int height, Func<Color32[]> source)
    {
        Width = width;
        Height = height;
        _source = source;
    }

    public Texture(int width, int height, Color32[] pixels)
    {
        if (pixels.Length != width * height)
            throw new ArgumentException($"{pixels.Length} pixels do not make a picture of {width} x {height}.", nameof(pixels));
        (Width, Height, _pixels) = (width, height, pixels);
    }

    public string Name { get; set; } = "";
    public int Width { get; private set; }
    public int Height { get; private set; }
    public TextureFilter Filter { get; set; } = TextureFilter.Point;
    public TextureWrap Wrap { get; set; } = TextureWrap.Clamp;

    /// <summary>
    /// How many times the texture is halved for what is far away. A table of tiles stops when a tile is one pixel,
    /// so that neighbours never mix.
    /// </summary>
    public int SmallerLevels { get; set; }

    /// <summary>All pixels, to be read and changed; <see cref="Apply()"/> makes changes visible.</summary>
    public Span<Color32> Pixels => _pixels ?? LazyInitializer.EnsureInitialized(ref _pixels, _source!);

    public bool IsDestroyed { get; private set; }

    internal int Version { get; private set; }

    /// <summary>The rows, from the first up to but without the last, that the drawing device has not seen yet.</summary>
    internal (int First, int Last) ChangedRows { get; set; } = (0, int.MaxValue);

    /// <summary>What the drawing device made of this texture.</summary>
    internal IDisposable? Device { get; set; }

    public Color32 this[int x, int y]
    {
        get => Pixels[y * Width + x];
        set => Pixels[y * Width + x] = value;
    }

    /// <summary>Has another thread decode and halve a texture that is soon drawn. Its settings must stay as they are.</summary>
    public void Prefetch()
    {
        if (_pixels == null && Device == null)
            _prefetch ??= Task.Run(MakeLevels);
    }

    /// <summary>Shows the pixels as they are now.</summary>
    public void Apply() => Apply(0, Height);

    /// <summary>Shows some rows as they are now.</summary>
    public void Apply(int firstRow, int rows)
    {
        var (first, last) = ChangedRows;
        ChangedRows = first == last ? (firstRow, firstRow + rows) : (Math.Min(first, firstRow), Math.Max(last, firstRow + rows));
        Version++;
    }

    /// <summary>Gives the same texture another size and content.</summary>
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

    /// <summary>The colour at a point from 0 to 1 across the texture, mixed from the four pixels around it.</summary>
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

    /// <summary>Frees the drawing device's copy, which is made anew when the texture is next drawn.</summary>
    public void Unload()
    {
        Device?.Dispose();
        Device = null;
    }

    /// <summary>The pixels for the drawing device, which are not kept here for its sake.</summary>
    internal Color32[] PixelsToDraw()
    {
        if (Filter != TextureFilter.Smooth)
            return _pixels ?? _source!();
        var pixels = _pixels?.ToArray() ?? _source!();
        PixelLevels.CleanEdges(pixels, Width);
        return pixels;
    }

    /// <summary>The same, followed by each of the smaller levels.</summary>
    internal List<Color32[]> LevelsToDraw() =>
        Interlocked.Exchange(ref _prefetch, null) is { } prefetch && _pixels == null ? prefetch.Result : MakeLevels();

    internal (int Width, int Height) SizeOf(int level) => (Math.Max(1, Width >> level), Math.Max(1, Height >> level));

    private List<Color32[]> MakeLevels()
    {
        List<Color32[]> levels = [PixelsToDraw()];
        for (var level = 0; level < SmallerLevels && levels[level].Length > 1; level++)
            levels.Add(PixelLevels.Halve(levels[level], SizeOf(level).Width, SizeOf(level).Height));
        return levels;
    }
}
