using System.Runtime.InteropServices;

namespace Quorvanel.Catalog;

/// <summary>An animation of the human rig.</summary>
/// <param name="At">Returns the stance at a phase from 0 to 1.</param>
public sealed record StanceClip(string Name, float Seconds, Func<float, Stance> At);

/// <summary>
/// Builds an animation from stances, its keyframes. The figure moves smoothly through them, and stops at those where it turns
/// back. It always turns the shorter way round from one stance to the next.
/// </summary>
/// <param name="first">The stance in which the animation begins.</param>
internal sealed class Routine(string name, Stance first = default)
{
    private readonly List<float> _times = [0];
    private readonly List<Stance> _stances = [first];

    /// <summary>Adds stances, each of which is reached after the given number of seconds.</summary>
    public Routine To(double seconds, params ReadOnlySpan<Stance> stances)
    {
        foreach (var stance in stances)
        {
            var wholeTurns = Vector3.Round((_stances[^1].BodyAngles - stance.BodyAngles) / 360);
            _times.Add(_times[^1] + (float)seconds);
            _stances.Add(stance with { BodyAngles = stance.BodyAngles + wholeTurns * 360 });
        }
        return this;
    }

    public Routine Hold(double seconds) => To(seconds, _stances[^1]);

    public Routine Repeat(int times, double seconds, params ReadOnlySpan<Stance> stances)
    {
        for (var i = 0; i < times; i++)
            To(seconds, stances);
        return this;
    }

    /// <summary>Adds the same stances several times, mirrored every other time.</summary>
    public Routine Alternate(int times, double seconds, params Stance[] stances)
    {
        for (var i = 0; i < times; i++)
            To(seconds, i % 2 == 0 ? stances : Array.ConvertAll(stances, stance => stance.Mirrored));
        return this;
    }

    /// <summary>Adds stances into which the figure jerks, and in each of which it freezes for the rest of the time.</summary>
    public Routine Snap(double seconds, params ReadOnlySpan<Stance> stances)
    {
        const double Jerk = 0.12;
        foreach (var stance in stances)
            To(Jerk, stance).Hold(seconds - Jerk);
        return this;
    }

    /// <summary>Adds whole turns on the spot. Each takes the given number of seconds.</summary>
    public Routine Spin(int turns, double seconds, Stance stance) =>
        Repeat(turns, seconds / 3, stance.Turn(120), stance.Turn(240), stance.Turn(0));

    /// <summary>Adds stances that depend on an angle in radians, which goes round the given number of times.</summary>
    public Routine Circle(int times, double seconds, Func<float, Stance> stanceAt)
    {
        const int Steps = 8;
        for (var step = 1; step <= times * Steps; step++)
            To(seconds / Steps, stanceAt(step * MathF.Tau / Steps));
        return this;
    }

    /// <summary>Moves back to the first stance and returns the finished animation.</summary>
    public StanceClip Return(double seconds = 0.35) => To(seconds, _stances[0]).End();

    public StanceClip End() => new(name, _times[^1], phase => At(phase * _times[^1]));

    private Stance At(float time)
    {
        var key = Math.Clamp(_times.FindLastIndex(start => start <= time), 0, _times.Count - 2);
        var span = _times[key + 1] - _times[key];
        var share = (time - _times[key]) / span;
        var stance = _stances[key];
        var numbers = MemoryMarshal.Cast<Stance, float>(new Span<Stance>(ref stance));
        for (var i = 0; i < numbers.Length; i++)
        {
            var rise = Number(key + 1, i) - numbers[i];
            var bulge = Slope(key, i) * (1 - share) - Slope(key + 1, i) * share;
            numbers[i] += rise * share * share * (3 - 2 * share) + bulge * span * share * (1 - share);
        }
        return stance;
    }

    /// <summary>
    /// Returns the harmonic mean of the slopes on both sides of a keyframe: with it, a cubic curve never overshoots the
    /// keyframes.
    /// </summary>
    private float Slope(int key, int index)
    {
        if (key == 0 || key == _times.Count - 1)
            return 0;
        var before = (Number(key, index) - Number(key - 1, index)) / (_times[key] - _times[key - 1]);
        var after = (Number(key + 1, index) - Number(key, index)) / (_times[key + 1] - _times[key]);
        return before * after > 0 ? 2 * before * after / (before + after) : 0;
    }

    private float Number(int key, int index) =>
        MemoryMarshal.Cast<Stance, float>(CollectionsMarshal.AsSpan(_stances).Slice(key, 1))[index];
}
