namespace Quorvanel.Content;

/// <summary>How a texture pack turns inks and tones into colours.</summary>
internal sealed record Manner(float Contrast = 1)
{
    private static readonly (float R, float G, float B) Light = (255, 250, 222);
    private static readonly (float R, float G, float B) Shadow = (34, 30, 66);

    /// <summary>Light tones go toward the warm sun, dark ones toward the blue shade.</summary>
    public (float R, float G, float B) Colour(Ink ink, int tone)
    {
        var (toward, share) = tone > 0 ? (Light, 0.17f * tone) : (Shadow, -0.17f * tone);
        share *= ink.Contrast * Contrast;
        return (ink.R + (toward.R - ink.R) * share, ink.G + (toward.G - ink.G) * share, ink.B + (toward.B - ink.B) * share);
    }

    /// <summary>Draws a tile in a pack's resolution. See-through points take the colour of their neighbours.</summary>
    public Picture Draw(Tile tile, int resolution)
    {
        var picture = new Picture(resolution, resolution);
        var step = Tile.Size / resolution;
        for (var y = 0; y < resolution; y++)
            for (var x = 0; x < resolution; x++)
                picture[x, y] = Average(tile, x * step, y * step, step);
        Bleed(picture);
        return picture;
    }

    private uint Average(Tile tile, int left, int top, int step)
    {
        var (r, g, b, cover, solid) = (0f, 0f, 0f, 0f, 0);
        for (var y = top; y < top + step; y++)
            for (var x = left; x < left + step; x++)
            {
                var texel = tile[x, y];
                if (texel.Alpha == 0)
                    continue;
                var colour = Colour(texel.Ink, texel.Tone);
                (r, g, b) = (r + colour.R * colour.R, g + colour.G * colour.G, b + colour.B * colour.B);
                cover += texel.Alpha;
                solid++;
            }
        // A point is there or not: half covered ones would show a fringe.
        if (solid * 5 < step * step * 2)
            return 0;
        return Pack(MathF.Sqrt(r / solid), MathF.Sqrt(g / solid), MathF.Sqrt(b / solid), cover / solid);
    }

    private static uint Pack(float r, float g, float b, float a) =>
        (uint)(r + 0.5f) | (uint)(g + 0.5f) << 8 | (uint)(b + 0.5f) << 16 | (uint)(a + 0.5f) << 24;

    private static void Bleed(Picture picture)
    {
        var size = picture.Width;
        var reached = picture.Points.Select(point => point >> 24 != 0).ToArray();
        for (var round = 0; round < size && reached.Contains(false) && reached.Contains(true); round++)
        {
            var before = (bool[])reached.Clone();
            for (var i = 0; i < reached.Length; i++)
            {
                if (before[i])
                    continue;
                var (x, y) = (i % size, i / size);
                var from = x > 0 && before[i - 1] ? i - 1 : x < size - 1 && before[i + 1] ? i + 1
                    : y > 0 && before[i - size] ? i - size : y < size - 1 && before[i + size] ? i + size : -1;
                if (from < 0)
                    continue;
                picture.Points[i] = picture.Points[from] & 0xFFFFFF;
                reached[i] = true;
            }
        }
    }
}
