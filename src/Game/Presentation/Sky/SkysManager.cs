namespace Quorvanel;

/// <summary>
/// Controls the sky over the current world, with its sun, moon and clouds, and the daylight that depends on it.
/// </summary>
public sealed class SkysManager : VEComponent, IUpdate
{
    public static readonly Color DAY_LIGHT = new(0.85f, 0.85f, 0.85f);
    public static readonly Color NIGHT_LIGHT = new(0.2f, 0.2f, 0.2f);

    private const float SunSize = 140, MoonSize = 120, PlanetSize = 190;

    /// <summary>The position of the moon in an endless night, relative to the viewer.</summary>
    private static readonly Vector3 _standingMoon = new(-190, 125, -135);

    /// <summary>The position of the planet. It is low enough to be seen through the windows of a spaceship.</summary>
    private static readonly Vector3 _planetPlace = new(230, 70, -90);

    /// <summary>The light in space. Nothing scatters it, so everything that the sun does not reach is dark.</summary>
    private static readonly Atmosphere _space = new(
        Sun: new(0.34f, 0.36f, 0.42f), Shade: new(0.12f, 0.15f, 0.26f),
        Zenith: new(0.012f, 0.016f, 0.045f), Horizon: new(0.02f, 0.026f, 0.07f), Ground: new(0.012f, 0.016f, 0.045f),
        Glow: new(0.02f, 0.03f, 0.07f), Darkness: 1, Slant: 0);

    /// <summary>The light on a planet without air, where the ground reflects the sunlight.</summary>
    private static readonly Atmosphere _airless = Atmosphere.Noon with
    {
        Zenith = new(0.05f, 0.03f, 0.14f),
        Horizon = new(0.30f, 0.14f, 0.42f),
        Ground = new(0.16f, 0.07f, 0.26f),
        Glow = new(0.10f, 0.05f, 0.12f),
    };

    private SkyBox _skyBox = null!;
    private VERenderer _sun = null!, _moon = null!, _planet = null!;
    private OpenSea _sea = null!;
    private Atmosphere _spaceLight;

    /// <summary>The sky manager, which is created on first use.</summary>
    public static SkysManager Instance => VEPersistent.GetManager(ref field);

    /// <summary>Returns the seconds that all members of a room share, or null without a connection.</summary>
    public Func<double?>? RoomTime { get; set; } = () => NetworkRoom.SharedTime;

    public SkyMode Mode { get; private set; }

    public CloudLayer Clouds { get; private set; } = null!;

    /// <summary>
    /// The sun or the moon, if it is moving across the sky, placed relative to the viewer; null
    /// under a sky that does not change.
    /// </summary>
    public Transform? CirclingBody => _sun.active ? _sun.Transform : _moon.active ? _moon.Transform : null;

    private float Phase => DayCycle.PhaseAt(RoomTime?.Invoke() ?? Time.Real);

    private float Blend => Mode switch
    {
        SkyMode.Day => 1,
        SkyMode.Night or SkyMode.Space => 0,
        _ => DayCycle.BlendAt(Phase),
    };

    /// <param name="day_night_mode">The mode as maps store it: 2 is night, 3 the cycle, and everything else day.</param>
    /// <param name="meta">The map that the clouds and the sea are placed around.</param>
    public void ShowSkyBox(int day_night_mode, MapMeta meta)
    {
        Mode = day_night_mode switch
        {
            _ when meta.IsInSpace || meta.IsAirless => SkyMode.Space,
            2 => SkyMode.Night,
            3 => SkyMode.Circle,
            _ => SkyMode.Day,
        };
        _skyBox.IsInSpace = Mode == SkyMode.Space;
        _spaceLight = meta.IsAirless ? _airless : _space;
        _sea.Surround(meta);
        Clouds.LayOver(meta.minBlock, meta.maxBlock);
        Clouds.active = Mode == SkyMode.Day;
        _sun.active = _moon.active = false;
        VELights.Instance.EnableLensFlare = Mode == SkyMode.Day;
        if (Mode == SkyMode.Circle)
        {
            _skyBox.HideStandingBody();
            UpdateCycle();
        }
        else
        {
            ShowStandingSky();
        }
        RestoreAmbient();
    }

    public void HideClouds() => Clouds.active = false;

    /// <summary>Sets the ambient light for the current time of day, after something else has changed it.</summary>
    public void RestoreAmbient() => Rendering.Ambient = Color.Mix(NIGHT_LIGHT, DAY_LIGHT, Blend);

    public void ShowSun()
    {
        _moon.active = false;
        if (!_sun.active)
            _sun.active = Clouds.active = true;
        VELights.Instance.EnableLensFlare = true;
        VELights.Instance.SetMainSunLightForward(_sun.forward);
    }

    public void ShowMoon()
    {
        _sun.active = false;
        if (!_moon.active)
            HideClouds();
        _moon.active = true;
        VELights.Instance.EnableLensFlare = false;
    }

    public void Update()
    {
        if (Mode != SkyMode.Circle)
            return;
        UpdateCycle();
        // While a screen hides the world, the ambient light belongs to what that screen shows.
        if (VECamera.CurrentCamera is not { IsRunning: false })
            RestoreAmbient();
    }

    protected override void InitVEComponent()
    {
        layer = VEConfiguration.LayerSkyBox;
        Rendering.WorldLayers = VEConfiguration.WorldLayers;
        _skyBox = CreateChild<SkyBox>("SkyBox");
        _sun = SkyBox.CreateBody(_skyBox, "Sun", SunSize);
        _moon = SkyBox.CreateBody(_skyBox, "Moon", MoonSize);
        _planet = SkyBox.CreateBody(_skyBox, "Planet", PlanetSize);
        CreateChild<LampHalos>("Halos");
        Clouds = CreateChild<CloudLayer>("Clouds");
        HideClouds();
        _sea = CreateChild<OpenSea>("Sea");
        ShowStandingSky();
        RestoreAmbient();
    }

    private void ShowStandingSky()
    {
        VELights.Instance.ResetMainSunLightAngle();
        var (body, place, atmosphere) = Mode switch
        {
            SkyMode.Day => (_sun, VELights.Instance.ToSun * _standingMoon.Length(), Atmosphere.Noon),
            SkyMode.Space => (_planet, _planetPlace, _spaceLight),
            _ => (_moon, _standingMoon, DayCycle.Night),
        };
        _skyBox.ShowStandingBody(body, place);
        _skyBox.Blend = Blend;
        Rendering.Atmosphere = atmosphere with { ToSun = Vector3.Normalize(place) };
    }

    private void UpdateCycle()
    {
        var phase = Phase;
        SkyBox.Place(_sun, DayCycle.SunAt(phase));
        SkyBox.Place(_moon, DayCycle.SunAt(phase + 0.5f));
        _skyBox.Blend = DayCycle.BlendAt(phase);
        Rendering.Atmosphere = DayCycle.AtmosphereAt(phase);
        if (phase <= DayCycle.Nightfall)
            ShowSun();
        else
            ShowMoon();
    }
}
