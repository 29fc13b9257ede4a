namespace Quorvanel.Bench;

/// <summary>
/// How long the frame behind the main menu takes in a real window, from the first call until the pixels are there, and
/// how much work that is for all cores together.
/// </summary>
internal static class WindowBench
{
    private const int Runs = 13;

    public static void Run()
    {
        Startup.Reset();
        if (BenchWindow.Device is not { } device)
            return;

        var loop = new Loop(new JumpingClock(), new NullWindow(), device);
        Startup.Run();
        WorldScene.Build();
        while (MapsManager.activedMap == null)
            loop.RunFrames();
        loop.RunFrames();

        Draw();
        var before = Environment.CpuUsage.TotalTime;
        Figure.Print("window.frame", Figure.BestSeconds(Runs, Draw) / BenchWindow.FramesPerRun * 1000, "ms");
        var work = Environment.CpuUsage.TotalTime - before;
        Figure.Print("window.processor", work.TotalMilliseconds / (Runs * BenchWindow.FramesPerRun), "ms");
        Startup.Reset();

        static void Draw() => BenchWindow.Draw(BenchWindow.FramesPerRun);
    }
}
