namespace Quorvanel.Engine;

/// <summary>The materials of widgets: one for each picture they show, on the screen or in the world.</summary>
internal static class WidgetMaterials
{
    private static readonly ShaderValue _letters = "Letters";
    private static readonly Dictionary<(Texture?, bool), Material> _materials = [];

    /// <param name="texture">The atlas of sprites if there is none.</param>
    /// <param name="isOnScreen">Whether the widgets lie on the screen and not somewhere in the world.</param>
    public static Material For(Texture? texture, bool isOnScreen)
    {
        if (_materials.TryGetValue((texture, isOnScreen), out var material))
            return material;
        RemoveDestroyed();
        material = new Material(isOnScreen ? Shaders.Interface : Shaders.InterfaceInWorld)
        {
            Texture = texture ?? Sprite.Atlas.Texture,
        };
        material.Textures[_letters] = GlyphPage.Texture;
        return _materials[(texture, isOnScreen)] = material;
    }

    private static void RemoveDestroyed()
    {
        foreach (var key in _materials.Keys.Where(key => key.Item1 is { IsDestroyed: true }).ToArray())
            _materials.Remove(key);
    }
}
