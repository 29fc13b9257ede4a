using Quorvanel.Engine.Native;

namespace Quorvanel.Bench;

/// <summary>
/// The one real window of all benchmarks: what the graphics card was given in one window is not there in another.
/// </summary>
internal static class BenchWindow
{
    /// <summary>The frames of one measurement. Not all are the same work: some find out what is hidden.</summary>
    public const int FramesPerRun = 16;

    private static readonly Lazy<GlDevice?> _device = new(Open);
    private static readonly RenderTexture _pixel = new(1, 1);

    /// <summary>The drawing device of the window; null where there is no display.</summary>
    public static GlDevice? Device => _device.Value;

    /// <summary>Draws frames, and waits until all of them are there.</summary>
    public static void Draw(int frames)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            Rendering.DrawFrame(Device!);
            Device!.Present();
            // Reading anything waits until all is drawn.
            Device.Read(_pixel, _pixel.Pixels);
        }
    }

    private static GlDevice? Open()
    {
        try
        {
            return new GlDevice(new SdlWindow("Bench", (1366, 768)) { UsesVsync = false });
        }
        catch (NoWindowException problem)
        {
            Console.Error.WriteLine($"Nothing is drawn: {problem.Message}");
            return null;
        }
    }
}
