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
/// <param name="Texture">The texture that holds the image; null for the one that most images share.</param>
/// <param name="Size">The size without the transparent margins, which were trimmed off.</param>
/// <param name="Uv">The image's rectangle in the texture, in coordinates from 0 to 1.</param>
/// <param name="Border">The borders that keep their size when the image is stretched.</param>
/// <param name="Margin">The transparent margins that were trimmed off.</param>
public sealed record SpriteInfo(Texture? Texture, Vector2 Size, Rect Uv, Edges Border, Edges Margin)
{
    /// <summary>The size including the trimmed margins.</summary>
    public Vector2 FullSize => Size + new Vector2(Margin.Width, Margin.Height);
}

/// <summary>
/// Many small images, found by name. Most share one texture. Those that are seldom shown have textures of their own, which are
/// loaded when they are first drawn.
/// </summary>
public sealed class SpriteAtlas
{
    private const string SharedName = "atlas";

    // The atlas has a higher resolution than the virtual screen, so that it stays sharp in big windows.
    private const float PixelsPerUnit = 2;

    private readonly Dictionary<string, SpriteInfo> _sprites = [];
    private readonly HashSet<string> _missing = [];

    /// <param name="folder">
    /// The folder of the textures and their table, sprites.txt. It has a line for each image: its name, that of its texture, its
    /// position and size in pixels from the upper left corner, border, and margin; edges in the order left, bottom, right, top.
    /// </param>
    public SpriteAtlas(string folder)
    {
        Texture = TextureOf(folder, SharedName);
        foreach (var line in (Resources.Text($"{folder}/sprites.txt") ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var words = line.Split(' ');
            var texture = words[1] == SharedName ? null : TextureOf(folder, words[1]);
            _sprites[words[0]] = Describe(texture, Array.ConvertAll(words[2..], NumberIn));
        }
    }

    /// <summary>The texture that most images share.</summary>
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

    private static float NumberIn(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    private static Texture TextureOf(string folder, string name)
    {
        var texture = Resources.Texture($"{folder}/{name}") ?? new Texture(1, 1);
        texture.Filter = TextureFilter.Smooth;
        texture.MipmapLevels = 2;
        return texture;
    }

    private SpriteInfo Describe(Texture? texture, float[] n)
    {
        var (width, height) = ((texture ?? Texture).Width, (texture ?? Texture).Height);
        return new SpriteInfo(
            texture,
            new Vector2(n[2], n[3]) / PixelsPerUnit,
            new Rect(n[0] / width, 1 - (n[1] + n[3]) / height, n[2] / width, n[3] / height),
            new Edges(n[4] / PixelsPerUnit, n[5] / PixelsPerUnit, n[6] / PixelsPerUnit, n[7] / PixelsPerUnit),
            new Edges(n[8] / PixelsPerUnit, n[9] / PixelsPerUnit, n[10] / PixelsPerUnit, n[11] / PixelsPerUnit));
    }
}
