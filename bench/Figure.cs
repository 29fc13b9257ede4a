using System.Diagnostics;

namespace Quorvanel.Bench;

/// <summary>Measures and prints.</summary>
internal static class Figure
{
    public static void Print(string name, double value, string unit) =>
        Console.WriteLine(FormattableString.Invariant($"{name}: {value:0.###} {unit}"));

    /// <summary>The shortest of several runs: whatever else the machine does can only add to it.</summary>
    public static double BestSeconds(int runs, Action work)
    {
        var best = TimeSpan.MaxValue;
        for (var run = 0; run < runs; run++)
        {
            var start = Stopwatch.GetTimestamp();
            work();
            var time = Stopwatch.GetElapsedTime(start);
            if (time < best)
                best = time;
        }
        return best.TotalSeconds;
    }
}
