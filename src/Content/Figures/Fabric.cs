using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>A pattern of colours in the space of a figure. It continues from box to box.</summary>
internal readonly record struct Fabric(Func<Vector3, SKColor> At)
{
    public const int
        White = 0xF6F4EE, Cream = 0xEEDFBB, Silver = 0xC3CAD3, Grey = 0x858C98, Charcoal = 0x474B57, Black = 0x262833,
        Red = 0xD63A35, Wine = 0x8E2638, Pink = 0xF28BB2, Orange = 0xF08228, Yellow = 0xFAD23C, Gold = 0xE3A82B,
        Lime = 0x9BD643, Green = 0x3C9F4A, Olive = 0x6F7A3D, Teal = 0x23A6A0, Sky = 0x86CDF2, Blue = 0x3072D0,
        Denim = 0x44659A, Navy = 0x27365F, Purple = 0x8450C4, Lilac = 0xB79BDD, Khaki = 0xC4A971, Tan = 0xC98A4B,
        Brown = 0x83532F, DarkBrown = 0x4B3021, Blond = 0xF0CC68, Ginger = 0xC85C25;

    public static implicit operator Fabric(int rgb) => new(_ => new SKColor(0xFF000000 | (uint)rgb));

    /// <summary>Horizontal stripes.</summary>
    public static Fabric Stripes(float height, params Fabric[] bands) => new(point => Pick(bands, point.Y / height).At(point));

    /// <summary>Vertical stripes.</summary>
    public static Fabric Pleats(float width, params Fabric[] bands) =>
        new(point => Pick(bands, (point.X + point.Z) / width).At(point));

    /// <summary>A fabric with one stripe down the middle, from front to back.</summary>
    public static Fabric Centred(Fabric ground, Fabric stripe) =>
        new(point => (MathF.Abs(point.X) < 1.2f ? stripe : ground).At(point));

    public static Fabric Checks(float size, Fabric one, Fabric other) =>
        Stripes(size, Pleats(size, one, other), Pleats(size, other, one));

    public static Fabric Plaid(Fabric light, Fabric middle, Fabric dark) =>
        Stripes(1, Pleats(1, light, middle), Pleats(1, middle, dark));

    /// <summary>A fabric with round spots in staggered rows. The spots take their colours in turn.</summary>
    public static Fabric Spots(Fabric ground, float spacing, float radius, params Fabric[] colors) => new(point =>
    {
        var row = MathF.Floor(point.Y / spacing);
        var place = new Vector2((point.X + point.Z) / spacing + row / 2, point.Y / spacing);
        var fromMiddle = place - new Vector2(MathF.Floor(place.X), row) - new Vector2(0.5f);
        return (fromMiddle.Length() * spacing < radius ? Pick(colors, place.X + row) : ground).At(point);
    });

    /// <summary>Short strands, slightly lighter and darker than the colour, for hair, fur and straw.</summary>
    public static Fabric Strands(Fabric color) => new(point =>
    {
        var column = (int)MathF.Floor(point.X * 2) * 7 + (int)MathF.Floor(point.Z * 2) * 13;
        var strand = (uint)(column * 31 + (int)MathF.Floor(point.Y / 1.5f + column * 0.37f)) * 2654435761 >> 29;
        return strand switch
        {
            0 => color.At(point).Lighter(0.08f),
            1 => color.At(point).Darker(0.09f),
            _ => color.At(point),
        };
    });

    public Fabric Darker(float share = 0.25f)
    {
        var at = At;
        return new(point => at(point).Darker(share));
    }

    private static Fabric Pick(Fabric[] fabrics, float place) =>
        fabrics[((int)MathF.Floor(place) % fabrics.Length + fabrics.Length) % fabrics.Length];
}
