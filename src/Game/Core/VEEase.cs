namespace VoxelEngine;

/// <summary>Easing curves from a to b, while t runs from 0 to 1. Outside of that range they stay at a or b.</summary>
public static class VEEase
{
    private const float Overshoot = 1.70158f;
    private const float OvershootInOut = 1.70158f + 1.525f;
    private const float ElasticWave = 2 * MathF.PI / 3;
    private const float ElasticWaveInOut = 2 * MathF.PI / 4.5f;

    public static float Liner(float a, float b, float t) => Mix(a, b, t, t);

    public static float QuadIn(float a, float b, float t) => Mix(a, b, t, Power(t, 2));
    public static float QuadOut(float a, float b, float t) => Mix(a, b, t, PowerOut(t, 2));
    public static float QuadInOut(float a, float b, float t) => Mix(a, b, t, PowerInOut(t, 2));

    public static float CubicIn(float a, float b, float t) => Mix(a, b, t, Power(t, 3));
    public static float CubicOut(float a, float b, float t) => Mix(a, b, t, PowerOut(t, 3));
    public static float CubicInOut(float a, float b, float t) => Mix(a, b, t, PowerInOut(t, 3));

    public static float QuartIn(float a, float b, float t) => Mix(a, b, t, Power(t, 4));
    public static float QuartOut(float a, float b, float t) => Mix(a, b, t, PowerOut(t, 4));
    public static float QuartInOut(float a, float b, float t) => Mix(a, b, t, PowerInOut(t, 4));

    public static float QuintIn(float a, float b, float t) => Mix(a, b, t, Power(t, 5));
    public static float QuintOut(float a, float b, float t) => Mix(a, b, t, PowerOut(t, 5));
    public static float QuintInOut(float a, float b, float t) => Mix(a, b, t, PowerInOut(t, 5));

    public static float SinIn(float a, float b, float t) => Mix(a, b, t, 1 - MathF.Cos(t * MathF.PI / 2));
    public static float SinOut(float a, float b, float t) => Mix(a, b, t, MathF.Sin(t * MathF.PI / 2));
    public static float SinInOut(float a, float b, float t) => Mix(a, b, t, (1 - MathF.Cos(t * MathF.PI)) / 2);

    public static float CircIn(float a, float b, float t) => Mix(a, b, t, 1 - Circle(t));
    public static float CircOut(float a, float b, float t) => Mix(a, b, t, Circle(t - 1));
    public static float CircInOut(float a, float b, float t) =>
        Mix(a, b, t, t < 0.5f ? (1 - Circle(2 * t)) / 2 : (Circle(2 - 2 * t) + 1) / 2);

    public static float ExpoIn(float a, float b, float t) => Mix(a, b, t, float.Exp2(10 * t - 10));
    public static float ExpoOut(float a, float b, float t) => Mix(a, b, t, 1 - float.Exp2(-10 * t));
    public static float ExpoInOut(float a, float b, float t) =>
        Mix(a, b, t, t < 0.5f ? float.Exp2(20 * t - 10) / 2 : (2 - float.Exp2(10 - 20 * t)) / 2);

    public static float BackIn(float a, float b, float t) =>
        Mix(a, b, t, (Overshoot + 1) * Power(t, 3) - Overshoot * Power(t, 2));

    public static float BackOut(float a, float b, float t) =>
        Mix(a, b, t, 1 + (Overshoot + 1) * Power(t - 1, 3) + Overshoot * Power(t - 1, 2));

    public static float BackInOut(float a, float b, float t) => Mix(a, b, t, t < 0.5f
        ? Power(2 * t, 2) * ((OvershootInOut + 1) * 2 * t - OvershootInOut) / 2
        : (Power(2 * t - 2, 2) * ((OvershootInOut + 1) * (2 * t - 2) + OvershootInOut) + 2) / 2);

    public static float ElasticIn(float a, float b, float t) =>
        Mix(a, b, t, -float.Exp2(10 * t - 10) * MathF.Sin((10 * t - 10.75f) * ElasticWave));

    public static float ElasticOut(float a, float b, float t) =>
        Mix(a, b, t, float.Exp2(-10 * t) * MathF.Sin((10 * t - 0.75f) * ElasticWave) + 1);

    public static float ElasticInOut(float a, float b, float t)
    {
        var wave = MathF.Sin((20 * t - 11.125f) * ElasticWaveInOut) / 2;
        return Mix(a, b, t, t < 0.5f ? -float.Exp2(20 * t - 10) * wave : float.Exp2(10 - 20 * t) * wave + 1);
    }

    public static float BounceIn(float a, float b, float t) => Mix(a, b, t, 1 - Bounce(1 - t));
    public static float BounceOut(float a, float b, float t) => Mix(a, b, t, Bounce(t));
    public static float BounceInOut(float a, float b, float t) =>
        Mix(a, b, t, t < 0.5f ? (1 - Bounce(1 - 2 * t)) / 2 : (1 + Bounce(2 * t - 1)) / 2);

    // The end values are returned exactly, without the curve's rounding errors.
    private static float Mix(float a, float b, float t, float share) => t <= 0 ? a : t >= 1 ? b : a + (b - a) * share;

    private static float Power(float t, int power)
    {
        var result = t;
        for (var i = 1; i < power; i++)
            result *= t;
        return result;
    }

    private static float PowerOut(float t, int power) => 1 - Power(1 - t, power);

    private static float PowerInOut(float t, int power) =>
        t < 0.5f ? Power(2 * t, power) / 2 : 1 - Power(2 - 2 * t, power) / 2;

    private static float Circle(float t) => MathF.Sqrt(1 - t * t);

    // The bounces are four parabolas, each smaller than the last, in units of 1 / 2.75 of the whole time.
    private static float Bounce(float t) => t switch
    {
        < 1 / 2.75f => 7.5625f * Power(t, 2),
        < 2 / 2.75f => 7.5625f * Power(t - 1.5f / 2.75f, 2) + 0.75f,
        < 2.5f / 2.75f => 7.5625f * Power(t - 2.25f / 2.75f, 2) + 0.9375f,
        _ => 7.5625f * Power(t - 2.625f / 2.75f, 2) + 0.984375f,
    };
}
