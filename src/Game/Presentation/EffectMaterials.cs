/*
 * Creates materials whose textures are filtered smoothly, and keeps three of them, each made on
 * first access and then shared, so changing one affects all its users.
 */
namespace VoxelEngine;

/// <summary>Materials with smooth textures, for the sky and effects.</summary>
internal static class EffectMaterials
{
    private static readonly Lazy<Material> _spark = new(() => Smooth(Shaders.UnlitSeeThroughTwoSided, "Effects/spark"));
    private static readonly Lazy<Material> _star = new(() => Smooth(Shaders.UnlitSeeThroughTwoSided, "Effects/star"));
    private static readonly Lazy<Material> _glow = new(() => Smooth(Shaders.Additive, "Effects/glow"));

    public static Material Spark => _spark.Value;
    public static Material Star => _star.Value;
    public static Material Glow => _glow.Value;

    /// <summary>
    /// Each call returns a new material, but sets filter and wrap on the loaded texture itself.
    /// Without a texture the material is still created.
    /// </summary>
    public static Material Smooth(Shader shader, string image, TextureWrap wrap = TextureWrap.Clamp)
    {
        var texture = Resources.Texture(image);
        if (texture != null)
        {
            texture.Filter = TextureFilter.Smooth;
            texture.Wrap = wrap;
        }
        return new Material(shader) { Name = image, Texture = texture };
    }
}
