namespace Quorvanel.Content;

/// <summary>
/// A short sound. Sounds are immutable values: start from a tone, a noise or a strike, shape and filter it, and mix several
/// with <c>+</c>. Every method returns a new sound.
/// </summary>
internal sealed class Sound
{
    public const int Rate = 44100;

    private const double MaxOvertoneHertz = 16000;

    private readonly float[] _samples;

    private Sound(float[] samples) => _samples = samples;

    public ReadOnlySpan<float> Samples => _samples;

    private double Seconds => _samples.Length / (double)Rate;

    /// <summary>Returns a sine whose pitch glides from one frequency to another, evenly to the ear.</summary>
    public static Sound Tone(double seconds, double hz, double toHz = 0) => Wave(seconds, hz, toHz, Math.Sin);

    /// <summary>Returns a hollow, reedy tone: odd overtones that fade quickly.</summary>
    public static Sound Reed(double seconds, double hz, double toHz = 0)
        => Wave(seconds, hz, toHz, angle => Math.Sin(angle) + Math.Sin(3 * angle) / 3 + Math.Sin(5 * angle) / 6);

    /// <summary>Returns white noise. Sounds of one family have different seeds.</summary>
    public static Sound Noise(double seconds, int seed = 1)
    {
        var random = new Random(seed);
        return Make(seconds, _ => random.NextDouble() * 2 - 1);
    }

    /// <summary>
    /// Returns the sound of a hard object that is struck: a sum of ringing tones. The overtones depend on its material
    /// (<see cref="Timbre"/>), and higher ones fade sooner.
    /// </summary>
    public static Sound Strike(Timbre timbre, double hz, double halfLife)
    {
        var overtones = timbre.Overtones.Where(overtone => hz * overtone < MaxOvertoneHertz).ToArray();
        return Make(halfLife * 8, time =>
        {
            var sum = 0.0;
            for (var i = 0; i < overtones.Length; i++)
            {
                var left = double.Exp2(-time / halfLife * (1 + i * timbre.Dullness));
                sum += Math.Sin(Math.Tau * hz * overtones[i] * time) * left / (i + 1);
            }
            return sum;
        });
    }

    /// <summary>
    /// Lets the sound rise for a moment, then fade, half as loud after every half-life. The rest fades out at the end.
    /// </summary>
    public Sound Decay(double halfLife, double rise = 0.001)
    {
        var length = Seconds;
        var end = Math.Min(0.005, length / 4);
        return Shape(time =>
            Math.Min(1, time / rise) * Math.Min(1, (length - time) / end) * double.Exp2(-Math.Max(0, time - rise) / halfLife));
    }

    /// <summary>Lets the sound grow louder to the middle and fade to the end.</summary>
    public Sound Swell()
    {
        var length = Seconds;
        return Shape(time => Math.Pow(Math.Sin(Math.PI * time / length), 2));
    }

    /// <summary>Modulates the loudness with a frequency.</summary>
    public Sound Tremolo(double hz, double depth) => Shape(time => 1 - depth * (0.5 - 0.5 * Math.Cos(Math.Tau * hz * time)));

    public Sound LowPass(double hz) => Through(Filter.LowPass(hz, Rate));

    /// <summary>Applies a low-pass filter whose cutoff frequency glides, with a little resonance.</summary>
    public Sound LowPass(double fromHz, double toHz)
    {
        var filter = Filter.LowPass(fromHz, Rate, 1);
        var result = new float[_samples.Length];
        for (var i = 0; i < result.Length; i++)
        {
            if (i % 32 == 0)
                filter.TuneLowPass(fromHz * Math.Pow(toHz / fromHz, i / (double)result.Length), Rate, 1);
            result[i] = (float)filter.Next(_samples[i]);
        }
        return new Sound(result);
    }

    public Sound HighPass(double hz) => Through(Filter.HighPass(hz, Rate));

    public Sound BandPass(double hz, double resonance = 1) => Through(Filter.BandPass(hz, Rate, resonance));

    /// <summary>Compresses the loud parts, which makes the sound warmer.</summary>
    public Sound Drive(double amount) => new(Array.ConvertAll(_samples, sample => (float)Math.Tanh(sample * amount)));

    /// <summary>Returns the same sound after a pause.</summary>
    public Sound After(double seconds) => new([.. new float[(int)(seconds * Rate)], .. _samples]);

    public static Sound operator *(Sound sound, double factor)
        => new(Array.ConvertAll(sound._samples, sample => (float)(sample * factor)));

    public static Sound operator +(Sound one, Sound other)
    {
        var (longer, shorter) = one._samples.Length >= other._samples.Length ? (one, other) : (other, one);
        var result = (float[])longer._samples.Clone();
        for (var i = 0; i < shorter._samples.Length; i++)
            result[i] += shorter._samples[i];
        return new Sound(result);
    }

    public static Sound Sum(int count, Func<int, Sound> make) =>
        Enumerable.Range(0, count).Select(make).Aggregate((one, other) => one + other);

    private static Sound Wave(double seconds, double hz, double toHz, Func<double, double> wave)
    {
        var glide = toHz == 0 ? 1 : Math.Pow(toHz / hz, 1 / (seconds * Rate));
        var step = Math.Tau * hz / Rate;
        var angle = 0.0;
        return Make(seconds, _ =>
        {
            var sample = wave(angle);
            angle += step;
            step *= glide;
            return sample;
        });
    }

    private static Sound Make(double seconds, Func<double, double> sampleAt)
    {
        var samples = new float[(int)(seconds * Rate)];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (float)sampleAt(i / (double)Rate);
        return new Sound(samples);
    }

    private Sound Shape(Func<double, double> loudnessAt)
    {
        var result = new float[_samples.Length];
        for (var i = 0; i < result.Length; i++)
            result[i] = (float)(_samples[i] * loudnessAt(i / (double)Rate));
        return new Sound(result);
    }

    private Sound Through(Filter filter) => new(Array.ConvertAll(_samples, sample => (float)filter.Next(sample)));
}

/// <summary>The material of an object that is struck.</summary>
/// <param name="Dullness">How much sooner each further overtone fades.</param>
/// <param name="Overtones">The frequencies of the overtones, as multiples of the lowest.</param>
internal sealed record Timbre(double Dullness, params double[] Overtones)
{
    public static readonly Timbre Wood = new(1.2, 1, 2.6, 4.8, 7.1);
    public static readonly Timbre Stone = new(0.9, 1, 1.7, 2.9, 4.3, 6.1);
    public static readonly Timbre Metal = new(0.25, 1, 2.76, 5.4, 8.93, 11.3);
    public static readonly Timbre Glass = new(0.4, 1, 2.32, 4.25, 6.63);
    public static readonly Timbre Pluck = new(0.6, 1, 2, 3, 4, 5);
    public static readonly Timbre Bell = new(0.5, 1, 2, 2.4, 3, 4.5);
}
