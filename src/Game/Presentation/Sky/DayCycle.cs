namespace Quorvanel;

/// <summary>The course of a day as a phase from 0 to 1: the sun rises at 0, is highest at 0.25 and sets at 0.5.</summary>
public static class DayCycle
{
    public const double Seconds = 360;

    /// <summary>From this phase on, the moon is shown instead of the sun.</summary>
    public const float Nightfall = 0.6f;

    /// <summary>The length of dawn and of dusk, as a share of the day.</summary>
    private const float Twilight = 0.1f;

    private const float SunHeight = 256;

    /// <summary>How many blocks the orbit of sun and moon is south of the viewer.</summary>
    private const float SunLatitude = 64;

    public static readonly Atmosphere Night = new(
        Sun: new(0.07f, 0.09f, 0.13f), Shade: new(0.13f, 0.18f, 0.33f),
        Zenith: new(0.02f, 0.04f, 0.14f), Horizon: new(0.13f, 0.19f, 0.38f), Ground: new(0.07f, 0.10f, 0.22f),
        Glow: new(0.04f, 0.06f, 0.11f), Darkness: 1, Slant: 0);

    private static readonly Atmosphere _firstLight = new(
        Sun: new(0.26f, 0.12f, 0.08f), Shade: new(0.28f, 0.29f, 0.47f),
        Zenith: new(0.12f, 0.17f, 0.42f), Horizon: new(0.72f, 0.48f, 0.56f), Ground: new(0.26f, 0.24f, 0.42f),
        Glow: new(0.45f, 0.22f, -0.10f), Darkness: 0.9f, Slant: 1);

    private static readonly Atmosphere _sunrise = new(
        Sun: new(0.50f, 0.32f, 0.10f), Shade: new(0.52f, 0.53f, 0.70f),
        Zenith: new(0.33f, 0.50f, 0.84f), Horizon: new(1, 0.76f, 0.72f), Ground: new(0.62f, 0.55f, 0.68f),
        Glow: new(0.35f, 0.20f, -0.10f), Darkness: 0.35f, Slant: 0.9f);

    private static readonly Atmosphere _evening = new(
        Sun: new(0.46f, 0.25f, 0.03f), Shade: new(0.62f, 0.56f, 0.64f),
        Zenith: new(0.25f, 0.40f, 0.76f), Horizon: new(1, 0.76f, 0.56f), Ground: new(0.70f, 0.58f, 0.60f),
        Glow: new(0.50f, 0.20f, -0.20f), Darkness: 0.2f, Slant: 0.8f);

    private static readonly Atmosphere _afterglow = new(
        Sun: new(0.26f, 0.10f, 0.04f), Shade: new(0.42f, 0.35f, 0.52f),
        Zenith: new(0.16f, 0.17f, 0.46f), Horizon: new(0.92f, 0.48f, 0.46f), Ground: new(0.36f, 0.27f, 0.44f),
        Glow: new(0.55f, 0.28f, -0.15f), Darkness: 0.8f, Slant: 1);

    private static readonly (float Phase, Atmosphere Atmosphere)[] _looks =
    [
        (0, _firstLight),
        (0.04f, _sunrise),
        (0.12f, Atmosphere.Noon),
        (0.41f, Atmosphere.Noon),
        (0.48f, _evening),
        (0.54f, _afterglow),
        (Nightfall, Night),
        (0.95f, Night),
        (1, _firstLight),
    ];

    public static float PhaseAt(double seconds) => (float)(seconds / Seconds - Math.Floor(seconds / Seconds));

    /// <summary>Returns the share of daylight, from 0 at night to 1 by day.</summary>
    public static float BlendAt(float phase) => Math.Clamp(MathF.Min(phase, Nightfall - phase) / Twilight, 0, 1);

    /// <summary>Returns the position of the sun relative to the viewer. Half a day later, the moon is there.</summary>
    public static Vector3 SunAt(float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        return new Vector3(SunHeight * cosine, SunHeight * sine, -SunLatitude);
    }

    public static Atmosphere AtmosphereAt(float phase)
    {
        var next = 1;
        while (next < _looks.Length - 1 && _looks[next].Phase < phase)
            next++;
        var (from, to) = (_looks[next - 1], _looks[next]);
        var mixed = Atmosphere.Mix(from.Atmosphere, to.Atmosphere, (phase - from.Phase) / (to.Phase - from.Phase));
        // The glow moves between sun and moon at night, when it is too faint for the jump to be noticed.
        var isMoonlit = phase is > Nightfall and < 0.95f;
        return mixed with { ToSun = Vector3.Normalize(SunAt(isMoonlit ? phase + 0.5f : phase)) };
    }
}
