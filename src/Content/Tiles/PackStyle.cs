using System.Numerics;

namespace Quorvanel.Content;

/// <summary>The style of a texture pack: how it changes colours, tones and the tiles themselves.</summary>
internal sealed record PackStyle
{
    public static readonly PackStyle Plain = new();

    /// <summary>Returns the pack's version of a material's colour. Red, green and blue are from 0 to 1.</summary>
    public Func<Vector3, Vector3> Base { get; init; } = color => color;

    /// <summary>Returns the pack's version of a dye, whose sixteen colours players must be able to tell apart.</summary>
    public Func<Vector3, Vector3>? Dyed { get; init; }

    /// <summary>The colour that is mixed into light tones, like that of sunlight.</summary>
    public Vector3 Light { get; init; } = new(1, 0.98f, 0.87f);

    /// <summary>The colour that is mixed into dark tones, like that of blue shade.</summary>
    public Vector3 Shade { get; init; } = new(0.13f, 0.12f, 0.26f);

    public float Contrast { get; init; } = 1;

    /// <summary>How much stronger light tones are than dark ones.</summary>
    public float Gloss { get; init; } = 1;

    /// <summary>Changes a copy of a tile before it is drawn. It is called with the tile's name.</summary>
    public Func<string, Tile, Tile> Rework { get; init; } = (_, tile) => tile;

    /// <summary>Changes the finished image.</summary>
    public Func<Pixels, Pixels> Finish { get; init; } = image => image;

    /// <summary>Draws a tile in the resolution of a pack.</summary>
    public Pixels Draw(string name, Tile tile, int resolution)
    {
        var reworked = Rework(name, tile.Copy());
        var version = Dyed != null && DyedTextures.All.ContainsKey(name) ? Dyed : Base;
        var image = new Pixels(resolution, resolution);
        var step = Tile.Size / resolution;
        for (var y = 0; y < resolution; y++)
        {
            for (var x = 0; x < resolution; x++)
            {
                if (reworked.MostCommonTexel(x * step, y * step, step) is { Alpha: > 0 } texel)
                    image[x, y] = Color(texel.Pigment, texel.Tone, version).ToColor(texel.Alpha);
            }
        }
        image = Finish(image);
        image.SpreadColors();
        return image;
    }

    private Vector3 Color(Pigment pigment, int tone, Func<Vector3, Vector3> version)
    {
        var share = (tone > 0 ? 0.17f : 0.2f) * Math.Abs(tone) * pigment.Contrast * Contrast * (tone > 0 ? Gloss : 1);
        var color = version(pigment.Color);
        // A shadow keeps half of the material's own hue, or yellow would turn grey.
        var toward = tone > 0 ? Light : (Shade + color * 0.35f) / 2;
        return Vector3.Clamp(Vector3.Lerp(color, toward, Math.Min(share, 0.92f)), Vector3.Zero, Vector3.One);
    }
}
