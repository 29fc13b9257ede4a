using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// Adapts the brightness of a player, a creature or an object to the light around it, so it is dark in caves and bright beside
/// lamps. Everything that moves has one of these, which changes its brightness gradually.
/// </summary>
public sealed class VELightMap
{
    /// <summary>The minimum brightness, even without any light.</summary>
    private const float MinLight = 0.067f;

    /// <summary>The maximum change of the brightness in a second.</summary>
    private const float ChangePerSecond = 1.8f;

    private readonly HashSet<Material> _materials = [];

    /// <summary>The current brightness, from 0 to 1.</summary>
    public float EnvironmentLight { get; private set; } = 1;

    /// <summary>The brightness of the surroundings, which the owner sets in each frame.</summary>
    public float EnvironmentLightTarget { get; set; } = 1;

    /// <summary>Returns the brightness of a cell of the current map. Sunlight depends on the time of day.</summary>
    public static float GetEnvironmentColor(Vector3i pos)
    {
        var daylight = Rendering.Ambient.R;
        if (MapsManager.activedMap?.GetChunk(WorldPosition.ToChunkPosition(pos))?.lightsValues is not { } lights)
            return daylight;
        var light = lights[WorldPosition.ToBlockIndex(pos)];
        var sun = MathF.Min((light >> 4) / (float)Lightmap.MaxLight, daylight);
        var lamps = (light & 15) / (float)Lightmap.MaxLight;
        return MathF.Max(MathF.Max(sun, lamps), MinLight);
    }

    /// <summary>
    /// Returns the brightness for an object that stands at a point. It is measured half a block above the point.
    /// </summary>
    public static float GetEnvironmentColor(Vector3 point) => GetEnvironmentColorNoAdjust(point + new Vector3(0, 0.5f, 0));

    public static float GetEnvironmentColorNoAdjust(Vector3 point) => GetEnvironmentColor(Vector3i.Floor(point));

    /// <summary>Sets the brightness of a model that does not move.</summary>
    public static void LightMapModels(Transform root, Vector3 point) => LightMapModels(root, GetEnvironmentColor(point));

    public static void LightMapModels(Transform root, float light)
    {
        foreach (var material in GetMaterials(root))
            material.Color = new Color(light, light, light);
    }

    /// <summary>Controls the materials of a new model, and sets them to the brightness at its position at once.</summary>
    public void RefreshMaterials(Transform root, Vector3 point)
    {
        EnvironmentLight = EnvironmentLightTarget = GetEnvironmentColor(point);
        ReleaseMaterials();
        _materials.UnionWith(GetMaterials(root));
        Tint(Color.White);
    }

    /// <summary>Releases the materials. Called before a model returns to its pool.</summary>
    public void ReleaseMaterials() => _materials.Clear();

    /// <summary>Approaches the brightness at the model's current position. Called in each frame.</summary>
    public void Follow(Vector3 point)
    {
        EnvironmentLightTarget = GetEnvironmentColor(point);
        UpdateLightMaps();
    }

    /// <summary>Approaches the target brightness. Called in each frame.</summary>
    public void UpdateLightMaps() => UpdateLightMaps(Color.White);

    /// <param name="overlay">A colour that tints the model in addition.</param>
    public void UpdateLightMaps(Color overlay)
    {
        var light = VEMath.MoveTowards(EnvironmentLight, EnvironmentLightTarget, ChangePerSecond * Time.Delta);
        if (light == EnvironmentLight)
            return;
        EnvironmentLight = light;
        Tint(overlay);
    }

    private void Tint(Color overlay)
    {
        foreach (var material in _materials)
            material.Color = overlay * new Color(EnvironmentLight, EnvironmentLight, EnvironmentLight);
    }

    /// <summary>
    /// Returns the materials to tint. Those of smoke and flames are left out, because they shine by themselves.
    /// </summary>
    private static IEnumerable<Material> GetMaterials(Transform root) =>
        root.GameObject.GetComponentsBelow<Renderer>().SelectMany(renderer => renderer.Materials).OfType<Material>()
            .Where(material => material.Shader != Shaders.UnlitSeeThroughTwoSided).Distinct();
}
