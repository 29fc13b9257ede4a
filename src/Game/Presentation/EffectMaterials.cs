namespace VoxelEngine;

/// <summary>Materials for the soft pictures of sky and effects.</summary>
internal static class EffectMaterials
{
    public static Material Smooth(Shader shader, string picture, TextureWrap wrap = TextureWrap.Clamp)
    {
        var texture = Resources.Texture(picture);
        if (texture != null)
        {
            texture.Filter = TextureFilter.Smooth;
            texture.Wrap = wrap;
        }
        return new Material(shader) { Name = picture, Texture = texture };
    }
}
