namespace Quorvanel.Bench;

/// <summary>
/// How long the picture behind the main menu takes in a real window, from the first call until the pixels are there, and
/// how much work that is for all cores together.
/// </summary>
internal static class WindowBench
{
    private const int Pictures = 120;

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
        Figure.Print("window.picture", Figure.BestSeconds(Pictures, Draw) * 1000, "ms");
        Figure.Print("window.processor", (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / Pictures, "ms");
        Startup.Reset();

        void Draw()
        {
            Rendering.DrawFrame(device);
            device.Present();
            // Reading anything waits until all is drawn.
            device.Read(pixel, pixel.Pixels);
        }
    }
}
