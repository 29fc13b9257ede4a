using System.Globalization;
using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>Widths at the four edges of a rectangle.</summary>
public readonly record struct Edges(float Left, float Bottom, float Right, float Top)
{
    public float Width => Left + Right;
    public float Height => Bottom + Top;
}

/// <summary>One image of an atlas, measured in units of the virtual screen.</summary>
/// <param name="Size">The size without the transparent margins, which were trimmed off.</param>
/// <param name="Uv">The image's rectangle in the atlas, in coordinates from 0 to 1.</param>
/// <param name="Border">The borders that keep their size when the image is stretched.</param>
/// <param name="Margin">The transparent margins that were trimmed off.</param>
public sealed record SpriteInfo(Vector2 Size, Rect Uv, Edges Border, Edges Margin)
{
    /// <summary>The size including the trimmed margins.</summary>
    public Vector2 FullSize => Size + new Vector2(Margin.Width, Margin.Height);
}

/// <summary>Many small images in one texture, found by name.</summary>
public sealed class SpriteAtlas
{
    // The atlas has a higher resolution than the virtual screen, so that it stays sharp in big windows.
    private const float PixelsPerUnit = 2;

    private readonly Dictionary<string, SpriteInfo> _sprites = [];
    private readonly HashSet<string> _missing = [];

    /// <param name="texture">The texture that holds all images.</param>
    /// <param name="table">
    /// A line for each image: its name, position and size in pixels from the upper left corner, border, and margin; edges in
    /// the order left, bottom, right, top.
    /// </param>
    public SpriteAtlas(Texture texture, string table)
    {
        Texture = texture;
        foreach (var line in table.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var words = line.Split(' ');
            var n = words.Skip(1).Select(word => float.Parse(word, CultureInfo.InvariantCulture)).ToArray();
            _sprites[words[0]] = new SpriteInfo(
                new Vector2(n[2], n[3]) / PixelsPerUnit,
                new Rect(n[0] / texture.Width, 1 - (n[1] + n[3]) / texture.Height, n[2] / texture.Width, n[3] / texture.Height),
                new Edges(n[4] / PixelsPerUnit, n[5] / PixelsPerUnit, n[6] / PixelsPerUnit, n[7] / PixelsPerUnit),
                new Edges(n[8] / PixelsPerUnit, n[9] / PixelsPerUnit, n[10] / PixelsPerUnit, n[11] / PixelsPerUnit));
        }
    }

    public Texture Texture { get; }

    /// <summary>Returns the image with a name. If there is none, it logs that and returns null.</summary>
    public SpriteInfo? Find(string name)
    {
        if (_sprites.TryGetValue(name, out var sprite))
            return sprite;
        if (name != "" && _missing.Add(name))
            Log.Error($"The atlas has no sprite '{name}'.");
        return null;
    }

    public static SpriteAtlas Load(string path)
    {
        var texture = Resources.Texture(path) ?? new Texture(1, 1);
        texture.Filter = TextureFilter.Smooth;
        texture.MipmapLevels = 2;
        return new SpriteAtlas(texture, Resources.Text(path + ".txt") ?? "");
    }
}
