namespace Quorvanel.Content;

/// <summary>A second-order filter for samples. It stores the last samples, so each sound needs a new one.</summary>
internal sealed class Filter
{
    private double _b0, _b1, _b2, _a1, _a2;
    private double _first, _second;

    public static Filter LowPass(double hz, int rate, double resonance = 0.7)
    {
        var filter = new Filter();
        filter.TuneLowPass(hz, rate, resonance);
        return filter;
    }

    public static Filter HighPass(double hz, int rate)
    {
        var (cos, alpha) = Angle(hz, rate, 0.7);
        return new Filter().Set((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>Returns a band-pass filter. With a resonance of 1 the band is wide, with one of 20 it rings.</summary>
    public static Filter BandPass(double hz, int rate, double resonance)
    {
        var (cos, alpha) = Angle(hz, rate, resonance);
        return new Filter().Set(alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>Returns a filter that amplifies everything above a frequency by a factor.</summary>
    public static Filter HighShelf(double hz, int rate, double factor)
    {
        var (cos, alpha) = Angle(hz, rate, 0.7);
        var root = Math.Sqrt(factor);
        var slope = 2 * Math.Sqrt(root) * alpha;
        return new Filter().Set(
            root * (root + 1 + (root - 1) * cos + slope),
            -2 * root * (root - 1 + (root + 1) * cos),
            root * (root + 1 + (root - 1) * cos - slope),
            root + 1 - (root - 1) * cos + slope,
            2 * (root - 1 - (root + 1) * cos),
            root + 1 - (root - 1) * cos - slope);
    }

    /// <summary>Changes the cutoff frequency of a low-pass filter while it runs.</summary>
    public void TuneLowPass(double hz, int rate, double resonance)
    {
        var (cos, alpha) = Angle(hz, rate, resonance);
        Set((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public double Next(double sample)
    {
        var result = _b0 * sample + _first;
        _first = _b1 * sample - _a1 * result + _second;
        _second = _b2 * sample - _a2 * result;
        return result;
    }

    private static (double Cos, double Alpha) Angle(double hz, int rate, double resonance)
    {
        var angle = Math.Tau * Math.Clamp(hz, 10, rate * 0.45) / rate;
        return (Math.Cos(angle), Math.Sin(angle) / (2 * resonance));
    }

    private Filter Set(double b0, double b1, double b2, double a0, double a1, double a2)
    {
        (_b0, _b1, _b2, _a1, _a2) = (b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);
        return this;
    }
}
