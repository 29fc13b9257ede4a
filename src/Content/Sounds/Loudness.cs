namespace Quorvanel.Content;

/// <summary>Sets the loudness of each sound as the ear perceives it, and throws if the result would click or clip.</summary>
internal static class Loudness
{
    /// <summary>
    /// The mean loudness of music in decibels. It is low, so that music stays behind the sounds of the game.
    /// </summary>
    public const double MusicDecibels = -32;

    private const double Moment = 0.06;
    private const double MaxPeak = 0.95;
    private const double Fade = 0.004;

    private const double DefaultDecibels = -20;

    /// <summary>
    /// The loudness of sounds in decibels, the most important ones first. A rank applies to all sounds whose name begins with
    /// one of its names.
    /// </summary>
    private static readonly (double Decibels, string[] Names)[] _ranks =
    [
        (-11, ["explosion", "grenade"]),
        (-14, ["shot_", "launcher", "firework_burst"]),
        (-17, ["hit", "Hit", "bowhit", "die", "game_"]),
        (-22, ["foot_fall", "put_item", "swing", "throw", "reload", "PrepareGun", "out_of_ammo", "pet_"]),
        (-25, ["UIClick", "UIClose", "UITab", "UIChoose", "swimming", "laser", "aim", "pick_item"]),
        (-28, ["foot_", "casing", "shell"]),
    ];

    /// <summary>Returns the loudness of a sound in its loudest moment, in decibels below full scale.</summary>
    public static double Of(string sound) => _ranks.FirstOrDefault(
        rank => rank.Names.Any(name => sound.StartsWith(name, StringComparison.Ordinal)), (DefaultDecibels, [])).Decibels;

    /// <summary>Returns a short sound scaled to a loudness, with a fade at its end.</summary>
    public static float[] Normalize(ReadOnlySpan<float> samples, int rate, double decibels)
    {
        var result = samples.ToArray();
        var fade = Math.Min((int)(Fade * rate), result.Length / 2);
        for (var i = 0; i < fade; i++)
            result[^(i + 1)] *= i / (float)fade;
        Scale(result, decibels - MaxDecibels(result, rate));

        // Short peaks are compressed a little, because they would clip before the sound reaches its loudness.
        for (var pass = 0; pass < 12 && Peak(result) > MaxPeak; pass++)
        {
            for (var i = 0; i < result.Length; i++)
                result[i] = MathF.Tanh(result[i]);
            Scale(result, decibels - MaxDecibels(result, rate));
        }
        if (Peak(result) > MaxPeak || Math.Abs(result[0]) > 0.02)
            throw new InvalidDataException($"peak {Peak(result):0.00}, starts at {result[0]:0.00}");
        return result;
    }

    /// <summary>Scales a loop as a whole, and returns the samples of its left and right channel in turn.</summary>
    public static float[] NormalizeLoop(float[] left, float[] right, int rate)
    {
        var result = new float[left.Length * 2];
        for (var i = 0; i < left.Length; i++)
        {
            result[2 * i] = left[i];
            result[2 * i + 1] = right[i];
        }
        Scale(result, MusicDecibels - (Mean(left, rate) + Mean(right, rate)) / 2);
        if (Peak(result) > MaxPeak)
            throw new InvalidDataException($"peak {Peak(result):0.00}");
        return result;
    }

    /// <summary>Returns the loudness of a sound's loudest moment in decibels.</summary>
    public static double MaxDecibels(ReadOnlySpan<float> samples, int rate)
    {
        var moment = (int)(Moment * rate);
        var power = PerceivedPower(samples, rate);
        double sum = 0, most = 0;
        for (var i = 0; i < power.Length; i++)
        {
            sum += power[i];
            if (i >= moment)
                sum -= power[i - moment];
            most = Math.Max(most, sum);
        }
        return Decibels(most / moment);
    }

    public static double Mean(ReadOnlySpan<float> samples, int rate) => Decibels(PerceivedPower(samples, rate).Average());

    public static float Peak(ReadOnlySpan<float> samples)
    {
        var peak = 0f;
        foreach (var sample in samples)
            peak = Math.Max(peak, Math.Abs(sample));
        return peak;
    }

    /// <summary>
    /// Returns the power of each sample as the ear perceives it: with little bass, and more of the high frequencies.
    /// </summary>
    private static double[] PerceivedPower(ReadOnlySpan<float> samples, int rate)
    {
        var bass = Filter.HighPass(120, rate);
        var bright = Filter.HighShelf(1500, rate, 2.5);
        var power = new double[samples.Length];
        for (var i = 0; i < power.Length; i++)
        {
            var sample = bright.Next(bass.Next(samples[i]));
            power[i] = sample * sample;
        }
        return power;
    }

    private static double Decibels(double power) => 10 * Math.Log10(power + 1e-12);

    private static void Scale(float[] samples, double decibels)
    {
        var factor = (float)Math.Pow(10, decibels / 20);
        for (var i = 0; i < samples.Length; i++)
            samples[i] *= factor;
    }
}
