using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// Makes a player, a creature or a thing as bright as the place where it is: dark in caves, bright beside lamps. Whoever
/// moves keeps one of these and grows brighter and darker little by little.
/// </summary>
public sealed class VELightMap
{
    /// <summary>Nothing is darker than this.</summary>
    private const float MinLight = 0.067f;

    /// <summary>How much the brightness changes in a second at most.</summary>
    private const float ChangePerSecond = 1.8f;

    private readonly HashSet<Material> _materials = [];

    /// <summary>The brightness now, 0 to 1.</summary>
    public float EnvironmentLight { get; private set; } = 1;

    /// <summary>The brightness of the place, set by the owner each frame.</summary>
    public float EnvironmentLightTarget { get; set; } = 1;

    /// <summary>The brightness of a cell of the world that is shown. Sunlight follows the time of day.</summary>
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

    /// <summary>The same for something that stands at a point: the middle of its lowest block counts.</summary>
    public static float GetEnvironmentColor(Vector3 point) => GetEnvironmentColorNoAdjust(point + new Vector3(0, 0.5f, 0));

    public static float GetEnvironmentColorNoAdjust(Vector3 point) => GetEnvironmentColor(Vector3i.Floor(point));

    /// <summary>Lights a model that stays where it is, by the block above its foot.</summary>
    public static void LightMapModels(Transform root) => LightMapModels(root, root.Position + new Vector3(0, 0.5f, 0));

    public static void LightMapModels(Transform root, Vector3 point) => LightMapModels(root, GetEnvironmentColor(point));

    public static void LightMapModels(Transform root, float light)
    {
        foreach (var material in GetMaterials(root))
            material.Color = new Color(light, light, light);
    }

    /// <summary>Gives everything below an object see-through materials, one for each old one, and answers them.</summary>
    public static IReadOnlyCollection<Material> ReplaceMaterialsOpacity(Transform root)
    {
        var copies = new Dictionary<Material, Material>();
        foreach (var renderer in root.GameObject.GetComponentsBelow<Renderer>())
        {
            if (renderer.Material is not { } material)
                continue;
            if (!copies.TryGetValue(material, out var copy))
                copies.Add(material, copy = new Material(Shaders.LitSeeThrough) { Texture = material.Texture });
            renderer.Material = copy;
        }
        return copies.Values;
    }

    /// <summary>Takes over the materials of a new model, which is at once as bright as the point where it stands.</summary>
    public void RefreshMaterials(Transform root, Vector3 point)
    {
        EnvironmentLight = EnvironmentLightTarget = GetEnvironmentColor(point);
        ForgetMaterials();
        _materials.UnionWith(GetMaterials(root));
        Tint(Color.White);
    }

    /// <summary>For a model that goes back to its pool.</summary>
    public void ForgetMaterials() => _materials.Clear();

    /// <summary>Goes a step towards the brightness of the point where the model stands now. Called each frame.</summary>
    public void Follow(Vector3 point)
    {
        EnvironmentLightTarget = GetEnvironmentColor(point);
        UpdateLightMaps();
    }

    /// <summary>Goes a step towards the brightness of the place. Called each frame.</summary>
    public void UpdateLightMaps() => UpdateLightMaps(Color.White);

    /// <param name="overlay">Tints the model besides.</param>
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

    /// <summary>Smoke and flames have a light of their own.</summary>
    private static IEnumerable<Material> GetMaterials(Transform root) =>
        root.GameObject.GetComponentsBelow<Renderer>().SelectMany(renderer => renderer.Materials).OfType<Material>()
            .Where(material => material.Shader != Shaders.UnlitSeeThroughTwoSided).Distinct();
}
