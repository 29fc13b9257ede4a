using Quorvanel.Engine.Native;

namespace Quorvanel.Bench;

/// <summary>
/// The one real window of all benchmarks: what the graphics card was given in one window is not there in another.
/// </summary>
internal static class BenchWindow
{
    private static readonly Lazy<GlDevice?> _device = new(Open);

    /// <summary>The drawing device of the window; null where there is no display.</summary>
    public static GlDevice? Device => _device.Value;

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
