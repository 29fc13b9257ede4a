using System.Diagnostics;

namespace Quorvanel.Bench;

/// <summary>
/// Prints the figures that matter, one a line as "name: value unit". Without a name every benchmark runs.
/// Each begins with a reference: the time of a fixed piece of work, so that figures of different machines can be compared.
/// </summary>
internal static class Program
{
    private static readonly (string Name, Action Run)[] _benchmarks =
    [
        ("bedwars", BedWarsBench.Run),
        ("crafted", CraftedBench.Run),
        ("crowd", CrowdBench.Run),
        ("draw", DrawBench.Run),
        ("electrics", ElectricsBench.Run),
        ("fight", FightBench.Run),
        ("figures", FiguresBench.Run),
        ("floors", FloorsBench.Run),
        ("friends", FriendsBench.Run),
        ("hud", HudBench.Run),
        ("interface", InterfaceBench.Run),
        ("items", ItemsBench.Run),
        ("maps", MapsBench.Run),
        ("particles", ParticlesBench.Run),
        ("records", RecordsBench.Run),
        ("rooms", RoomsBench.Run),
        ("royale", RoyaleBench.Run),
        ("window", WindowBench.Run),
        ("world", WorldBench.Run),
        ("walk", WalkBench.Run),
        ("weapons", WeaponsBench.Run),
        ("workshop", WorkshopBench.Run),
    ];

    private static int Main(string[] names)
    {
        var unknown = names.FirstOrDefault(name => _benchmarks.All(benchmark => benchmark.Name != name));
        if (unknown != null)
        {
            var known = string.Join(", ", _benchmarks.Select(benchmark => benchmark.Name));
            Console.Error.WriteLine($"There is no benchmark '{unknown}', but {known}.");
            return 1;
        }

        if (names.Length != 1)
        {
            return _benchmarks.Where(benchmark => names.Length == 0 || names.Contains(benchmark.Name))
                .Sum(benchmark => RunInProcess(benchmark.Name));
        }

        Figure.Print("reference", Figure.BestSeconds(20, ReferenceWork) * 1e6, "us");
        _benchmarks.Single(benchmark => benchmark.Name == names[0]).Run();
        return 0;
    }

    /// <summary>Runs a benchmark in a process of its own, so that no figure depends on what was measured before.</summary>
    /// <returns>The number of failures: 0 or 1.</returns>
    private static int RunInProcess(string name)
    {
        var host = Environment.ProcessPath!;
        string[] program = Path.GetFileNameWithoutExtension(host) == "dotnet" ? [typeof(Program).Assembly.Location] : [];
        using var process = Process.Start(host, [.. program, name]);
        process.WaitForExit();
        if (process.ExitCode == 0)
            return 0;
        Console.Error.WriteLine($"The benchmark '{name}' failed.");
        return 1;
    }

    // Reads and writes memory, multiplies and branches, as the game does.
    private static void ReferenceWork()
    {
        Span<uint> numbers = stackalloc uint[4096];
        var seed = 1u;
        for (var i = 0; i < 200_000; i++)
        {
            seed = seed * 1664525 + 1013904223;
            ref var number = ref numbers[(int)(seed >> 20)];
            number = (number & 1) == 0 ? number + seed : number ^ seed;
        }
        Debug.Assert(numbers.ContainsAnyExcept(0u));
    }
}
