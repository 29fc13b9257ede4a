using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>How a texture pack turns pigments and tones into colours.</summary>
internal sealed record Manner(float Contrast = 1)
{
    private static readonly (float R, float G, float B) Light = (255, 250, 222);
    private static readonly (float R, float G, float B) Shadow = (34, 30, 66);

    /// <summary>Light tones go toward the warm sun, dark ones toward the blue shade.</summary>
    public (float R, float G, float B) Colour(Pigment ink, int tone)
    {
        var (toward, share) = tone > 0 ? (Light, 0.17f * tone) : (Shadow, -0.17f * tone);
        share *= ink.Contrast * Contrast;
        return (ink.R + (toward.R - ink.R) * share, ink.G + (toward.G - ink.G) * share, ink.B + (toward.B - ink.B) * share);
    }

    /// <summary>Draws a tile in a pack's resolution.</summary>
    public Pixels Draw(Tile tile, int resolution)
    {
        var picture = new Pixels(resolution, resolution);
        var step = Tile.Size / resolution;
        for (var y = 0; y < resolution; y++)
            for (var x = 0; x < resolution; x++)
                picture[x, y] = Average(tile, x * step, y * step, step);
        picture.SpreadColors();
        return picture;
    }

    private SKColor Average(Tile tile, int left, int top, int step)
    {
        var (r, g, b, cover, count) = (0f, 0f, 0f, 0f, 0);
        for (var y = top; y < top + step; y++)
            for (var x = left; x < left + step; x++)
            {
                var texel = tile[x, y];
                if (texel.Alpha == 0)
                    continue;
                var colour = Colour(texel.Pigment, texel.Tone);
                (r, g, b) = (r + colour.R * colour.R, g + colour.G * colour.G, b + colour.B * colour.B);
                cover += texel.Alpha;
                count++;
            }
        // A point is there or not: half covered ones would show a fringe.
        if (count * 5 < step * step * 2)
            return SKColor.Empty;
        return new SKColor(Round(MathF.Sqrt(r / count)), Round(MathF.Sqrt(g / count)), Round(MathF.Sqrt(b / count)), Round(cover / count));
    }

    private static byte Round(float value) => (byte)(value + 0.5f);
}
