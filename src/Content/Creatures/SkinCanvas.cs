using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>A skin that is being painted. Colours are written 0xRRGGBB.</summary>
internal sealed class SkinCanvas
{
    /// <summary>The value that stands for a hole instead of a colour.</summary>
    public const int Clear = -1;

    private readonly CreatureShape _shape;
    private readonly int?[,] _colors;

    /// <param name="fineness">The number of texels for each pixel of the layout, in each direction.</param>
    public SkinCanvas(CreatureShape shape, int fineness)
    {
        _shape = shape;
        Fineness = fineness;
        _colors = new int?[shape.SkinWidth * fineness, shape.SkinHeight * fineness];
        // If boxes share a net, only the first one is painted.
        Texels = [.. CreatureFace.AllOf(shape).SelectMany(face => face.Texels(fineness)).DistinctBy(texel => (texel.X, texel.Y))];
    }

    public int Fineness { get; }
    public SkinTexel[] Texels { get; }

    public int this[SkinTexel texel]
    {
        get => _colors[texel.X, texel.Y] ?? Clear;
        set => _colors[texel.X, texel.Y] = value;
    }

    public Pixels Finish()
    {
        var image = new Pixels(_colors.GetLength(0), _colors.GetLength(1));
        foreach (var texel in Texels)
        {
            var color = _colors[texel.X, texel.Y]
                ?? throw new InvalidOperationException($"A skin of {_shape.Name} leaves '{texel.Box.Name}' unpainted.");
            image[texel.X, texel.Y] = color == Clear ? SKColors.Empty : new SKColor(0xFF000000 | (uint)color);
        }
        return image;
    }
}
