namespace Quorvanel.Bench;

/// <summary>
/// How long the frame behind the main menu takes in a real window, from the first call until the pixels are there, and
/// how much work that is for all cores together.
/// </summary>
internal static class WindowBench
{
    private const int Runs = 13;

    // Not all frames are the same work: some find out what is hidden.
    private const int DrawsPerRun = 16;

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

        var pixel = new RenderTexture(1, 1);
        Draw();
        var before = Environment.CpuUsage.TotalTime;
        Figure.Print("window.frame", Figure.BestSeconds(Runs, Draw) / DrawsPerRun * 1000, "ms");
        var work = Environment.CpuUsage.TotalTime - before;
        Figure.Print("window.processor", work.TotalMilliseconds / (Runs * DrawsPerRun), "ms");
        Startup.Reset();

        void Draw()
        {
            for (var draw = 0; draw < DrawsPerRun; draw++)
            {
                Rendering.DrawFrame(device);
                device.Present();
                // Reading anything waits until all is drawn.
                device.Read(pixel, pixel.Pixels);
            }
        }
    }
}
