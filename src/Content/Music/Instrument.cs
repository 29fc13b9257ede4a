namespace Quorvanel.Content;

/// <summary>The sound of an instrument.</summary>
/// <param name="Rise">Seconds until a note reaches its full loudness.</param>
/// <param name="HalfLife">
/// Seconds until a note is half as loud; a large number for instruments that are blown or bowed.
/// </param>
/// <param name="Release">Seconds in which a note fades after its end.</param>
/// <param name="Detune">The distance of two strings from the pitch, as a share of it; 0 for a single string.</param>
/// <param name="Overtones">The loudness of each multiple of the pitch.</param>
internal sealed record Instrument(double Rise, double HalfLife, double Release, double Detune, params double[] Overtones)
{
    private const double Always = 1000;

    public static readonly Instrument
        Piano = new(0.004, 0.5, 0.25, 0.0012, 1, 0.6, 0.45, 0.36, 0.28, 0.2, 0.14, 0.1, 0.06) { Pan = -0.15 },
        Celesta = new(0.002, 0.45, 0.5, 0, 1, 0.05, 0.06, 0.4, 0, 0.08, 0, 0.1) { Pan = 0.3 },
        Harp = new(0.003, 0.28, 0.3, 0, 1, 0.6, 0.45, 0.36, 0.25, 0.18, 0.12, 0.08) { Pan = -0.5 },
        Flute = new(0.07, Always, 0.16, 0.0015, 1, 0.28, 0.16, 0.08, 0.05) { Pan = 0.2 },
        Strings = new(0.5, Always, 0.7, 0.004, 1, 0.5, 0.36, 0.25, 0.2, 0.15, 0.1, 0.07, 0.05),
        Bass = new(0.012, 0.9, 0.12, 0, 1, 0.35, 0.1);

    /// <summary>The position of the instrument, from -1 on the left to 1 on the right.</summary>
    public double Pan { get; init; }
}
