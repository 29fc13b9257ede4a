namespace Quorvanel;

/// <summary>Adds fog to the world's camera under water and in lava.</summary>
public sealed class FluidView : Component, IUpdate
{
    /// <summary>The fog colours. The opacity is the density.</summary>
    private static readonly Color _water = new(0.16f, 0.38f, 0.66f, 0.2f), _lava = new(0.95f, 0.36f, 0.06f, 1.6f);

    public void Update() => Rendering.Fog = GetFog(MapsManager.activedMap, Transform.Position);

    protected override void OnDisable() => Rendering.Fog = Color.Clear;

    private static Color GetFog(Map? map, Vector3 eye)
    {
        if (map == null || map.GetWaterLevel(eye, 0.01f) == 0)
            return Color.Clear;
        var pos = Vector3i.Floor(eye);
        if (map.GetBlock(pos).block is FluidBlock { isLava: true })
            return _lava;

        // Deep water is darker.
        var light = BlockLightBuilder.GetBlockLigtValues(map, pos);
        var level = MathF.Max(Rendering.Ambient.G * light.sunLight, light.artificialLight);
        var brightness = MathF.Sqrt(level / Lightmap.MaxLight);
        return _water * new Color(brightness, brightness, brightness);
    }
}
