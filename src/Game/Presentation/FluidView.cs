namespace Quorvanel;

/// <summary>Belongs to the camera that shows the world: under water the distance turns blue, and in lava nobody sees far.</summary>
public sealed class FluidView : Component, IUpdate
{
    private static readonly ShaderValue _fog = "Fog";

    /// <summary>A colour, and how dense it is.</summary>
    private static readonly Vector4 _water = new(0.16f, 0.38f, 0.66f, 0.2f), _lava = new(0.95f, 0.36f, 0.06f, 1.6f);

    public void Update() => Rendering.Values.Set(_fog, GetFog(MapsManager.activedMap, Transform.Position));

    protected override void OnDisable() => Rendering.Values.Set(_fog, Vector4.Zero);

    private static Vector4 GetFog(Map? map, Vector3 eye)
    {
        if (map == null || map.GetWaterLevel(eye, 0.01f) == 0)
            return Vector4.Zero;
        var pos = Vector3i.Floor(eye);
        if (map.GetBlock(pos).block is FluidBlock { isLava: true })
            return _lava;

        // The deeper, the darker.
        var light = BlockLightBuilder.GetBlockLigtValues(map, pos);
        var brightness = Vector4.Max(Rendering.Ambient.Vector * light.sunLight, new Vector4(light.artificialLight)) / Lightmap.MaxLight;
        return _water * (Vector4.SquareRoot(brightness) with { W = 1 });
    }
}
