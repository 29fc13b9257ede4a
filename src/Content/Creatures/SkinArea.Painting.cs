namespace Quorvanel.Content;

internal sealed partial class SkinArea
{
    public SkinArea Fill(int color) => Paint(_ => color);

    public SkinArea Erase() => Fill(SkinCanvas.Clear);

    /// <summary>Darkens the colours of the area with factors below 1, and lightens them with those above.</summary>
    public SkinArea Shade(double factor) => Paint(texel => Shades.Of(_canvas[texel], factor));

    /// <summary>Fills a rectangle on each face, measured as for <see cref="Rect"/>.</summary>
    public SkinArea Patch(double x, double y, double width, double height, int color)
    {
        Rect(x, y, width, height).Fill(color);
        return this;
    }

    /// <summary>
    /// Draws a small image on each face: a character for each pixel of the skin, with "/" between rows. "1" is the first of
    /// the colours, "." leaves a pixel as it is, and "-" makes a hole.
    /// </summary>
    public SkinArea Draw(double x, double y, string image, params int[] colors)
    {
        var rows = image.Split('/');
        return Paint(texel =>
        {
            var (u, v) = OnFace(texel);
            var column = (int)Math.Floor((u - x) * _canvas.Fineness);
            var letter = rows.ElementAtOrDefault((int)Math.Floor((v - y) * _canvas.Fineness))?.ElementAtOrDefault(column);
            return letter switch
            {
                '-' => SkinCanvas.Clear,
                >= '1' and <= '9' => colors[letter.Value - '1'],
                _ => _canvas[texel],
            };
        });
    }

    /// <summary>Paints an eye on each side of a face. Each eye is three pixels of the skin wide and high.</summary>
    public SkinArea Eyes(double x, double y, int iris = Shades.Hazel)
    {
        Folded.Draw(x, y, "132/122/144", Shades.White, Shades.Ink, 0x8C93A3, iris);
        return this;
    }

    /// <summary>Paints small dark eyes with a highlight, for small faces.</summary>
    public SkinArea Beads(double x, double y)
    {
        Folded.Draw(x, y, "12/22", Shades.White, Shades.Ink);
        return this;
    }

    /// <summary>Paints short strokes, darker and lighter, and a shadow towards the lower edge of each box.</summary>
    public SkinArea Fur(double strength = 1) => Grain(strength, (u, v, texel) =>
    {
        var column = (int)(u * _canvas.Fineness);
        return Chance(column, (int)(v + 0.5f * (column % 3)), texel.Box.Height + (int)texel.Side) switch
        {
            < 0.13f => -0.07,
            > 0.9f => 0.05,
            _ => 0,
        };
    });

    /// <summary>Paints rows of scales or feathers, each with a darker tip.</summary>
    public SkinArea Scales(double strength = 1, double size = 1) => Grain(strength, (u, v, _) =>
    {
        var row = (int)(v / size);
        var isLowerHalf = v / size - row >= 0.5;
        return isLowerHalf && (int)(u / size + row) % 2 == 0 ? -0.09 : 0;
    });

    /// <summary>Paints only the shadow towards the lower edge of each box.</summary>
    public SkinArea Smooth(double strength = 1) => Grain(strength, (_, _, _) => 0);

    /// <summary>Paints a darker line along the edges of each face, as on plates and planks.</summary>
    public SkinArea Rim(double factor)
    {
        var line = 1f / _canvas.Fineness;
        Where(texel => Edges(texel.Local.X, texel.Box.Width) + Edges(texel.Local.Y, texel.Box.Height)
            + Edges(texel.Local.Z, texel.Box.Depth) >= 2).Shade(factor);
        return this;

        int Edges(float at, int size) => at < line || at > size - line ? 1 : 0;
    }

    private SkinArea Grain(double strength, Func<float, float, SkinTexel, double> pattern) => Paint(texel =>
    {
        var (u, v) = OnFace(texel);
        var isLow = texel.Box.Height > 3 && texel.Local.Y > texel.Box.Height - 1 && Math.Abs(texel.Normal.Y) < 0.6f;
        return Shades.Of(_canvas[texel], 1 + strength * (pattern(u, v, texel) - (isLow ? 0.06 : 0)));
    });

    private SkinArea Paint(Func<SkinTexel, int> colorOf)
    {
        foreach (var texel in _texels)
            _canvas[texel] = colorOf(texel);
        return this;
    }
}
