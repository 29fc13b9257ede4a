using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>A skin while it is painted. Colours are written 0xRRGGBB.</summary>
internal sealed class SkinCanvas
{
    /// <summary>In place of a colour: a hole.</summary>
    public const int Clear = -1;

    private readonly CreatureShape _shape;
    private readonly int?[,] _colors;

    /// <param name="fineness">How many pixels it has for one of the layout, each way.</param>
    public SkinCanvas(CreatureShape shape, int fineness)
    {
        _shape = shape;
        Fineness = fineness;
        _colors = new int?[shape.SkinWidth * fineness, shape.SkinHeight * fineness];
        // Of boxes that share a net, the first one is painted for all.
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
