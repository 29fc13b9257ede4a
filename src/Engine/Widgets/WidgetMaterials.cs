using System.Runtime.CompilerServices;

namespace Quorvanel.Engine;

/// <summary>The materials of widgets: one for each texture, for the screen and for the world.</summary>
internal static class WidgetMaterials
{
    private static readonly ShaderValue _letters = "Letters";

    // The weak tables free a material together with its texture, when nothing else refers to that.
    private static readonly ConditionalWeakTable<Texture, Material> _onScreen = [], _inWorld = [];

    /// <param name="texture">The widget's texture; null for the atlas of sprites.</param>
    /// <param name="isOnScreen">Whether the widget is on the screen and not somewhere in the world.</param>
    public static Material For(Texture? texture, bool isOnScreen)
    {
        texture ??= Sprite.Atlas.Texture;
        var materials = isOnScreen ? _onScreen : _inWorld;
        if (materials.TryGetValue(texture, out var material))
            return material;
        material = new Material(isOnScreen ? Shaders.Interface : Shaders.InterfaceInWorld) { Texture = texture };
        material.Textures[_letters] = GlyphPage.Texture;
        materials.Add(texture, material);
        return material;
    }
}
