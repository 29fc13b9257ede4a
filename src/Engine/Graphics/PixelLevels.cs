using System.Numerics;
using System.Runtime.CompilerServices;

namespace Quorvanel.Engine;

/// <summary>Prepares textures for being drawn smaller or smoothed, where neighbouring pixels blend.</summary>
/// <remarks>Millions of pixels are processed at the start, before the runtime would optimise these methods by itself.</remarks>
internal static class PixelLevels
{
    /// <summary>Halves the size of a texture. Transparent pixels do not change the colour of their neighbours.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static Color32[] Halve(ReadOnlySpan<Color32> pixels, int width, int height)
    {
        var (newWidth, newHeight) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        var halved = new Color32[newWidth * newHeight];
        var (right, above) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
        for (var y = 0; y < newHeight; y++)
        {
            var from = y * 2 * width;
            for (var x = 0; x < newWidth; x++, from += 2)
            {
                var upper = from + above;
                halved[y * newWidth + x] = Mix(pixels[from], pixels[from + right], pixels[upper], pixels[upper + right]);
            }
        }
        return halved;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static bool HasTransparent(ReadOnlySpan<Color32> pixels)
    {
        foreach (var pixel in pixels)
        {
            if (pixel.A == 0)
                return true;
        }
        return false;
    }

    /// <summary>
    /// Gives transparent pixels the colour of their visible neighbours. Otherwise smoothing would draw a dark rim around
    /// them.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void CleanEdges(Span<Color32> pixels, int width)
    {
        for (var at = 0; at < pixels.Length; at++)
        {
            if (pixels[at].A == 0 && !IsAmidTransparent(pixels, width, at) && ColorAround(pixels, width, at) is { } color)
                pixels[at] = color;
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Color32 Mix(Color32 a, Color32 b, Color32 c, Color32 d)
    {
        var opacity = a.A + b.A + c.A + d.A;
        if (opacity == 0)
        {
            return new Color32(
                (byte)((a.R + b.R + c.R + d.R) / 4), (byte)((a.G + b.G + c.G + d.G) / 4), (byte)((a.B + b.B + c.B + d.B) / 4), 0);
        }
        var half = opacity / 2;
        return new Color32(
            (byte)((a.R * a.A + b.R * b.A + c.R * c.A + d.R * d.A + half) / opacity),
            (byte)((a.G * a.A + b.G * b.A + c.G * c.A + d.G * d.A + half) / opacity),
            (byte)((a.B * a.A + b.B * b.A + c.B * c.A + d.B * d.A + half) / opacity),
            (byte)((opacity + 2) / 4));
    }

    /// <summary>
    /// Tests quickly whether a pixel has only transparent neighbours, as most in an atlas do. In the first and last row it
    /// returns false.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static bool IsAmidTransparent(ReadOnlySpan<Color32> pixels, int width, int at)
    {
        var (below, above) = (at - width, at + width);
        return below > 0 && above < pixels.Length - 1
            && (pixels[below - 1].A | pixels[below].A | pixels[below + 1].A | pixels[at - 1].A | pixels[at + 1].A
                | pixels[above - 1].A | pixels[above].A | pixels[above + 1].A) == 0;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static Color32? ColorAround(ReadOnlySpan<Color32> pixels, int width, int at)
    {
        var x = at % width;
        var sum = Vector3.Zero;
        var weight = 0f;
        for (var row = at - width; row <= at + width; row += width)
        {
            if (row < 0 || row >= pixels.Length)
                continue;
            for (var step = x > 0 ? -1 : 0; step <= (x < width - 1 ? 1 : 0); step++)
            {
                var pixel = pixels[row + step];
                sum += new Vector3(pixel.R, pixel.G, pixel.B) * pixel.A;
                weight += pixel.A;
            }
        }
        if (weight == 0)
            return null;
        sum /= weight;
        return new Color32((byte)sum.X, (byte)sum.Y, (byte)sum.Z, 0);
    }
}
