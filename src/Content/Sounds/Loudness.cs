namespace Quorvanel.Content;

/// <summary>Brings each sound to its loudness, as the ear judges it, and refuses what would click or clip.</summary>
internal static class Loudness
{
    /// <summary>The mean of a piece of music: it stays behind the game.</summary>
    public const double OfMusic = -32;

    private const double Moment = 0.06;
    private const double LoudestPeak = 0.95;
    private const double Fade = 0.004;

    private const double OfOtherSounds = -20;

    /// <summary>What matters is loudest. A sound belongs to the first rank that has a beginning of its name.</summary>
    private static readonly (double Decibels, string[] Names)[] _ranks =
    [
        (-11, ["explosion", "grenade"]),
        (-14, ["shot_", "launcher", "firework_burst"]),
        (-17, ["hit", "Hit", "bowhit", "die", "game_"]),
        (-22, ["foot_fall", "put_item", "swing", "throw", "reload", "PrepareGun", "out_of_ammo", "pet_"]),
        (-25, ["UIClick", "UIClose", "UITab", "UIChoose", "swimming", "laser", "aim"]),
        (-28, ["foot_", "casing", "shell"]),
    ];

    /// <summary>What the sound of a name reaches in its loudest moment, in decibels below full scale.</summary>
    public static double Of(string sound) => _ranks.FirstOrDefault(
        rank => rank.Names.Any(name => sound.StartsWith(name, StringComparison.Ordinal)), (OfOtherSounds, [])).Decibels;

    /// <summary>A short sound of a loudness, with silent ends.</summary>
    public static float[] Level(ReadOnlySpan<float> samples, int rate, double decibels)
    {
        var result = samples.ToArray();
        var fade = Math.Min((int)(Fade * rate), result.Length / 2);
        for (var i = 0; i < fade; i++)
            result[^(i + 1)] *= i / (float)fade;
        Scale(result, decibels - Loudest(result, rate));

        // What is all peak and no body is pressed together a little, so that it still reaches its loudness.
        for (var pass = 0; pass < 12 && Peak(result) > LoudestPeak; pass++)
        {
            for (var i = 0; i < result.Length; i++)
                result[i] = MathF.Tanh(result[i]);
            Scale(result, decibels - Loudest(result, rate));
        }
        if (Peak(result) > LoudestPeak || Math.Abs(result[0]) > 0.02)
            throw new InvalidDataException($"peak {Peak(result):0.00}, starts at {result[0]:0.00}");
        return result;
    }

    /// <summary>A loop, level as a whole, with the samples of its two sides in turn.</summary>
    public static float[] LevelLoop(float[] left, float[] right, int rate)
    {
        var result = new float[left.Length * 2];
        for (var i = 0; i < left.Length; i++)
        {
            result[2 * i] = left[i];
            result[2 * i + 1] = right[i];
        }
        Scale(result, OfMusic - (Mean(left, rate) + Mean(right, rate)) / 2);
        if (Peak(result) > LoudestPeak)
            throw new InvalidDataException($"peak {Peak(result):0.00}");
        return result;
    }

    /// <summary>The loudest moment of a sound in decibels.</summary>
    public static double Loudest(ReadOnlySpan<float> samples, int rate)
    {
        var moment = (int)(Moment * rate);
        var heard = Heard(samples, rate);
        double sum = 0, most = 0;
        for (var i = 0; i < heard.Length; i++)
        {
            sum += heard[i];
            if (i >= moment)
                sum -= heard[i - moment];
            most = Math.Max(most, sum);
        }
        return Decibels(most / moment);
    }

    public static double Mean(ReadOnlySpan<float> samples, int rate) => Decibels(Heard(samples, rate).Average());

    public static float Peak(ReadOnlySpan<float> samples)
    {
        var peak = 0f;
        foreach (var sample in samples)
            peak = Math.Max(peak, Math.Abs(sample));
        return peak;
    }

    /// <summary>The power of each sample after the ear's weighting: little bass, more of what is bright.</summary>
    private static double[] Heard(ReadOnlySpan<float> samples, int rate)
    {
        var bass = Filter.HighPass(120, rate);
        var bright = Filter.HighShelf(1500, rate, 2.5);
        var heard = new double[samples.Length];
        for (var i = 0; i < heard.Length; i++)
        {
            var sample = bright.Next(bass.Next(samples[i]));
            heard[i] = sample * sample;
        }
        return heard;
    }

    private static double Decibels(double power) => 10 * Math.Log10(power + 1e-12);

    private static void Scale(float[] samples, double decibels)
    {
        var factor = (float)Math.Pow(10, decibels / 20);
        for (var i = 0; i < samples.Length; i++)
            samples[i] *= factor;
    }
}
