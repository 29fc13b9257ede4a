namespace VoxelEngine;

/// <summary>Materials for the soft pictures of sky and effects.</summary>
internal static class EffectMaterials
{
    private static readonly Lazy<Material> _spark = new(() => Smooth(Shaders.UnlitSeeThroughTwoSided, "Effects/spark"));
    private static readonly Lazy<Material> _star = new(() => Smooth(Shaders.UnlitSeeThroughTwoSided, "Effects/star"));
    private static readonly Lazy<Material> _glow = new(() => Smooth(Shaders.Additive, "Effects/glow"));
    private static readonly Lazy<Material> _beam = new(() => Smooth(Shaders.Line, "Effects/beam", TextureWrap.Repeat));

    public static Material Spark => _spark.Value;
    public static Material Star => _star.Value;
    public static Material Glow => _glow.Value;

    /// <summary>One for all beams, which run along together.</summary>
    public static Material Beam => _beam.Value;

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
