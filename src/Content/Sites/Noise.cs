namespace Quorvanel.Content;

/// <summary>Random numbers that depend only on a position.</summary>
internal static class Noise
{
    /// <summary>
    /// Returns a random number from 0 (inclusive) to 1 (exclusive). Neighbouring positions have unrelated numbers.
    /// </summary>
    public static float Grain(int x, int y, int z = 0)
    {
        var mixed = (uint)(x * 73856093 ^ y * 19349663 ^ z * 83492791);
        mixed = (mixed ^ mixed >> 15) * 2246822519;
        mixed = (mixed ^ mixed >> 13) * 3266489917;
        return ((mixed ^ mixed >> 16) >> 8) / 16777216f;
    }

    /// <summary>
    /// Returns a random number from 0 to 1 that changes smoothly from position to position. The scale is the width of its
    /// waves.
    /// </summary>
    public static float Wave(float x, float z, float scale, int seed = 0)
    {
        var (u, v) = (x / scale, z / scale);
        var (left, low) = ((int)MathF.Floor(u), (int)MathF.Floor(v));
        var (right, high) = (Smooth(u - left), Smooth(v - low));
        var near = float.Lerp(Grain(left, low, seed), Grain(left + 1, low, seed), right);
        var far = float.Lerp(Grain(left, low + 1, seed), Grain(left + 1, low + 1, seed), right);
        return float.Lerp(near, far, high);
    }

    /// <summary>Returns waves with smaller ones on them, from 0 to 1, for the shape of a landscape.</summary>
    public static float Hills(float x, float z, float scale, int seed = 0) =>
        Wave(x, z, scale, seed) * 0.6f + Wave(x, z, scale / 2, seed + 1) * 0.27f + Wave(x, z, scale / 4, seed + 2) * 0.13f;

    public static float Smooth(float share) => share * share * (3 - 2 * share);

    /// <summary>Returns 0 below a range of values and 1 above it, and rises smoothly in between.</summary>
    public static float Ramp(float from, float to, float value) => Smooth(Math.Clamp((value - from) / (to - from), 0, 1));
}
