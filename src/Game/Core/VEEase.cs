namespace VoxelEngine;

/// <summary>Easing curves from a to b, while t runs from 0 to 1. Outside of that range they stay at a or b.</summary>
public static class VEEase
{
    private const float Overshoot = 1.70158f;

    public static float Liner(float a, float b, float t) => Mix(a, b, t, t);

    public static float QuadIn(float a, float b, float t) => Mix(a, b, t, Power(t, 2));
    public static float QuadInOut(float a, float b, float t) => Mix(a, b, t, PowerInOut(t, 2));

    public static float CubicIn(float a, float b, float t) => Mix(a, b, t, Power(t, 3));
    public static float SinInOut(float a, float b, float t) => Mix(a, b, t, (1 - MathF.Cos(t * MathF.PI)) / 2);

    public static float BackIn(float a, float b, float t) =>
        Mix(a, b, t, (Overshoot + 1) * Power(t, 3) - Overshoot * Power(t, 2));

    // The end values are returned exactly, without the curve's rounding errors.
    private static float Mix(float a, float b, float t, float share) => t <= 0 ? a : t >= 1 ? b : a + (b - a) * share;

    private static float Power(float t, int power)
    {
        var result = t;
        for (var i = 1; i < power; i++)
            result *= t;
        return result;
    }

    private static float PowerInOut(float t, int power) =>
        t < 0.5f ? Power(2 * t, power) / 2 : 1 - Power(2 - 2 * t, power) / 2;
}
