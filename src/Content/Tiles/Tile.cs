namespace Quorvanel.Content;

/// <summary>
/// The image of one block face, 64 x 64 texels with row 0 on top. A filled tile is seamless: shapes that leave it on one side
/// continue on the other. On an empty one (a plant, a door) they are cut off.
/// </summary>
internal sealed class Tile
{
    public const int Size = 64;

    private readonly Texel[] _texels = new Texel[Size * Size];
    private bool _joins;

    /// <summary>Whether the tile covers a whole face of a block, unlike a shape that stands free.</summary>
    public bool IsFilled => _joins && !_texels.Any(texel => texel.Alpha < 255);

    /// <summary>The pigment that covers most of the tile.</summary>
    public Pigment Main => _texels.Where(texel => texel.Alpha > 0).GroupBy(texel => texel.Pigment)
        .MaxBy(group => group.Count())!.Key;

    public Texel this[int x, int y]
    {
        get => _texels[(y & Size - 1) * Size + (x & Size - 1)];
        set
        {
            if (_joins || (uint)x < Size && (uint)y < Size)
                _texels[(y & Size - 1) * Size + (x & Size - 1)] = value;
        }
    }

    public Tile Copy()
    {
        var copy = new Tile { _joins = _joins };
        _texels.CopyTo(copy._texels, 0);
        return copy;
    }

    /// <summary>
    /// Returns the texel that represents a square in a smaller image: the most common one, not a mean, so that the image stays
    /// sharp and keeps its few tones. Strong tones count more, or thin joints would be lost.
    /// </summary>
    public Texel MostCommonTexel(int left, int top, int size)
    {
        Span<Texel> seen = stackalloc Texel[size * size];
        var count = 0;
        for (var i = 0; i < seen.Length; i++)
        {
            if (this[left + i % size, top + i / size] is { Alpha: > 0 } texel)
                seen[count++] = texel;
        }
        // A texel is opaque or transparent: translucent ones would show a fringe.
        if (count < seen.Length * 0.4f)
            return default;

        var (best, mostVotes) = (default(Texel), 0f);
        foreach (var texel in seen[..count])
        {
            var votes = seen[..count].Count(texel) * (texel.Tone switch { -2 => 1.5f, 0 => 1, _ => 1.1f });
            if (votes > mostVotes)
                (best, mostVotes) = (texel, votes);
        }
        return best;
    }

    public Tile Fill(Pigment ink, int tone = 0, float cover = 1)
    {
        Array.Fill(_texels, new Texel(ink, tone, (byte)(cover * 255)));
        _joins = true;
        return this;
    }

    /// <summary>Fills a shape with one tone.</summary>
    public Tile Draw(Shape shape, Pigment ink, int tone = 0, float cover = 1)
    {
        var texel = new Texel(ink, tone, (byte)(cover * 255));
        return Each(shape, (x, y, _) => this[x, y] = texel);
    }

    /// <summary>Fills a raised shape: with lighter edges above and left, darker ones below.</summary>
    public Tile Raise(Shape shape, Pigment ink, float edge = 3, int tone = 0) =>
        Each(shape, (x, y, depth) => this[x, y] = new Texel(ink, tone).Toned(depth < edge ? Lit(shape, x, y) : 0));

    /// <summary>Fills a shape that is shaded like a ball.</summary>
    public Tile Ball(Shape shape, Pigment ink)
    {
        var reach = MathF.Min(shape.Right - shape.Left, shape.Bottom - shape.Top) / 2;
        return Each(shape, (x, y, depth) =>
        {
            var (normalX, normalY) = Normal(shape, x, y);
            var light = -(normalX * 0.55f + normalY * 0.83f) * (1 - MathF.Min(depth / reach, 1));
            this[x, y] = new Texel(ink, light > 0.62f ? 2 : light > 0.25f ? 1 : light < -0.7f ? -2 : light < -0.3f ? -1 : 0);
        });
    }

    /// <summary>Makes the existing texels within a shape lighter or darker.</summary>
    public Tile Shade(Shape shape, int change) => Each(shape, (x, y, _) => this[x, y] = this[x, y].Toned(change));

    /// <summary>Mixes another colour into the existing texels within a shape. They keep their tones.</summary>
    public Tile Tint(Shape shape, Pigment ink, float share) =>
        Each(shape, (x, y, _) => this[x, y] = this[x, y] with { Pigment = this[x, y].Pigment.Mix(ink, share) });

    /// <summary>Makes a shape look sunken: its upper left edge gets dark, its lower right one light.</summary>
    public Tile Press(Shape shape, float edge = 2) => Each(shape, (x, y, depth) =>
    {
        if (depth < edge)
            this[x, y] = this[x, y].Toned(-Lit(shape, x, y));
    });

    /// <summary>Cuts a hole. Its transparent texels keep their colour, so that no dark fringe shows at its edge.</summary>
    public Tile Cut(Shape shape) => Each(shape, (x, y, _) => this[x, y] = this[x, y] with { Alpha = 0 });

    /// <summary>Draws a raised rim around the whole tile.</summary>
    public Tile Rim(float width = 3)
    {
        var whole = Shape.Box(0, 0, Size, Size);
        return Each(whole, (x, y, depth) =>
        {
            if (depth < width)
                this[x, y] = this[x, y].Toned(Lit(whole, x, y));
        });
    }

    /// <summary>Darkens the edge of a free-standing shape, so that it stands out from what is behind it.</summary>
    public Tile Outline()
    {
        var before = (Texel[])_texels.Clone();
        bool Empty(int x, int y) => (uint)x < Size && (uint)y < Size && before[y * Size + x].Alpha == 0;
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
            {
                if (!Empty(x, y) && (Empty(x - 1, y) || Empty(x + 1, y) || Empty(x, y - 1) || Empty(x, y + 1)))
                    _texels[y * Size + x] = before[y * Size + x].Toned(-1);
            }
        }
        return this;
    }

    /// <summary>Changes every texel of the tile.</summary>
    public Tile Each(Func<int, int, Texel, Texel> change)
    {
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
                _texels[y * Size + x] = change(x, y, _texels[y * Size + x]);
        }
        return this;
    }

    private Tile Each(Shape shape, Action<int, int, float> paint)
    {
        var (left, right) = ((int)MathF.Floor(shape.Left), (int)MathF.Ceiling(shape.Right));
        var (top, bottom) = ((int)MathF.Floor(shape.Top), (int)MathF.Ceiling(shape.Bottom));
        for (var y = top; y < bottom; y++)
        {
            for (var x = left; x < right; x++)
            {
                var distance = shape.Distance(x + 0.5f, y + 0.5f);
                if (distance < 0)
                    paint(x, y, -distance);
            }
        }
        return this;
    }

    private static int Lit(Shape shape, int x, int y)
    {
        var (normalX, normalY) = Normal(shape, x, y);
        var light = -(normalX * 0.6f + normalY * 0.8f);
        return light > 0.3f ? 1 : light < -0.3f ? -1 : 0;
    }

    private static (float X, float Y) Normal(Shape shape, int x, int y)
    {
        var here = shape.Distance(x + 0.5f, y + 0.5f);
        var (dx, dy) = (shape.Distance(x + 1, y + 0.5f) - here, shape.Distance(x + 0.5f, y + 1) - here);
        var length = MathF.Max(MathF.Sqrt(dx * dx + dy * dy), 0.0001f);
        return (dx / length, dy / length);
    }
}
