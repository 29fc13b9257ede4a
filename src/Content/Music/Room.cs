namespace Quorvanel.Content;

/// <summary>The echo of a soft room: four delays that feed back into themselves, blurred by two more.</summary>
/// <param name="size">
/// The factor by which the delays are longer. Each ear has a room of another size, which makes the sound wide.
/// </param>
internal sealed class Room(double size)
{
    private const float Blur = 0.6f;

    private readonly (float[] Line, float Back)[] _echoes =
        [(Line(0.0397 * size), 0.80f), (Line(0.0453 * size), 0.78f), (Line(0.0511 * size), 0.76f), (Line(0.0577 * size), 0.74f)];

    private readonly float[][] _blurs = [Line(0.0051), Line(0.0127)];
    private readonly float[] _dull = new float[4];
    private int _time;

    public double Next(float sample)
    {
        var sum = 0f;
        for (var i = 0; i < _echoes.Length; i++)
        {
            var (line, back) = _echoes[i];
            var echo = line[_time % line.Length];
            _dull[i] += (echo - _dull[i]) * 0.45f;
            line[_time % line.Length] = sample + _dull[i] * back;
            sum += echo;
        }
        foreach (var line in _blurs)
        {
            var delayed = line[_time % line.Length];
            var blurred = delayed - Blur * sum;
            line[_time % line.Length] = sum + Blur * blurred;
            sum = blurred;
        }
        _time++;
        return sum / _echoes.Length;
    }

    private static float[] Line(double seconds) => new float[(int)(seconds * Song.Rate)];
}
