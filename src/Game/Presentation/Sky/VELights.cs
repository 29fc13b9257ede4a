namespace VoxelEngine;

/// <summary>The three directional lights: for models, for the weapon in the player's hand, and for the clouds.</summary>
public sealed class VELights : VEComponent
{
    private static readonly Vector3 _sun_light_angle = new(25.16297f, 89.77747f, 31.52747f);

    private Light _mainLight = null!;
    private LensFlare _flare = null!;

    /// <summary>The lights, which are created on first use.</summary>
    public static VELights Instance => VEPersistent.GetManager(ref field);

    public bool EnableLensFlare
    {
        get => _flare.IsEnabled;
        set => _flare.IsEnabled = value;
    }

    /// <summary>The direction towards the main light.</summary>
    public Vector3 ToSun => -_mainLight.Transform.Forward;

    public void ResetMainSunLightAngle() => _mainLight.Transform.Euler = _sun_light_angle;

    public void SetMainSunLightForward(Vector3 forward) => _mainLight.Transform.Rotation = Rotation.Look(forward);

    protected override void InitVEComponent()
    {
        layer = VEConfiguration.LayerSkyBox;
        _mainLight = CreateLight("MainLight", 0.4f, 1u << VEConfiguration.LayerArtifacts | 1u << VEConfiguration.LayerTpvModels);
        _flare = _mainLight.GameObject.AddComponent<LensFlare>();
        ResetMainSunLightAngle();
        CreateLight("FPVWeaponLight", 0.5f, 1u << VEConfiguration.LayerWeapons).Transform.Euler = _sun_light_angle;
        CreateLight("CloudsLight", 0.28f, 1u << VEConfiguration.LayerSkyBox);
    }

    private Light CreateLight(string name, float intensity, uint layers)
    {
        var light = CreateChild<Light>(name);
        light.Intensity = intensity;
        light.LayerMask = layers;
        return light;
    }
}
