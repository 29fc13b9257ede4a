using System.Text.Json;

namespace VoxelEngine;

/// <summary>Fonts, interface sprites and textures that the whole game shares. Each is loaded when it is first used.</summary>
public static class VEResources
{
    private static readonly Lazy<Font> _fontBold = new(() => Font.Load("Fonts/Inter-Bold"));
    private static readonly Lazy<Font> _fontRegular = new(() => Font.Load("Fonts/Inter-SemiBold", bold: fontBold));
    private static readonly Lazy<Font> _fontDynamic = new(() => Font.Load("Fonts/Inter-Regular", bold: fontBold));

    private static readonly Lazy<Material> _shadowMaterial
        = new(() => EffectMaterials.Smooth(Shaders.LitSeeThrough, "Shadow/BlobShadow"));

    public static Font fontBold => _fontBold.Value;
    public static Font fontRegular => _fontRegular.Value;

    /// <summary>The font for long texts, and for texts that players write.</summary>
    public static Font fontDynamic => _fontDynamic.Value;

    /// <summary>The material of the round shadows on the ground, for planes that face up.</summary>
    public static Material shadowMaterial => _shadowMaterial.Value;

    public static Texture? btnWorkshop => Resources.Texture("Interface/btnWorkshop");
    public static Texture? btnCraft => Resources.Texture("Interface/btnCraft");
    public static Texture? btnGame => Resources.Texture("Interface/btnGame");
    public static Texture? circle => Resources.Texture("Interface/circle");

    /// <summary>Reads the rectangles of a texture atlas: a JSON object of names, each with "xmin,ymin,xmax,ymax".</summary>
    public static Dictionary<string, Rect> ReadAtlasLayout(string path) =>
        JsonSerializer.Deserialize<Dictionary<string, string>>(Resources.Text(path)!)!
            .ToDictionary(place => place.Key, place => ReadCorners(place.Value));

    private static Rect ReadCorners(string text)
    {
        var edges = Array.ConvertAll(text.Split(','), float.Parse);
        return Rect.Between(new(edges[0], edges[1]), new(edges[2], edges[3]));
    }
}
