using System.Collections.Concurrent;
using Quorvanel.Engine.Native;

namespace Quorvanel.Engine.Tests;

/// <summary>A test that needs a display. The command `test` provides one everywhere.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class DrawnFactAttribute : FactAttribute
{
    public DrawnFactAttribute()
    {
        var display = Environment.GetEnvironmentVariable("DISPLAY") + Environment.GetEnvironmentVariable("WAYLAND_DISPLAY");
        if (OperatingSystem.IsLinux() && display == "")
            Skip = "There is no display.";
    }
}

/// <summary>A real window on its own thread, since OpenGL only works on the thread that created it. All tests share it.</summary>
internal static class DrawnScene
{
    public const int Width = 320;
    public const int Height = 240;

    private static readonly Lazy<SdlWindow> _window = new(() => new SdlWindow("Test", (Width, Height)));
    private static readonly Lazy<GlDevice> _device = new(() => new GlDevice(_window.Value));
    private static readonly BlockingCollection<Task> _work = Start();

    public static SdlWindow Window => _window.Value;

    /// <summary>Builds a scene, draws it, and returns a screenshot of the window.</summary>
    public static Texture Draw(Action build)
    {
        Texture? image = null;
        Run(device =>
        {
            Screen.Start(Width, Height);
            build();
            Rendering.DrawFrame(device);
            image = device.ReadWindow();
            device.Present();
        });
        return image!;
    }

    public static void Run(Action<GlDevice> work)
    {
        var task = new Task(() =>
        {
            var device = _device.Value;
            CleanSlate.Make();
            Rendering.Device = device;
            try
            {
                work(device);
            }
            finally
            {
                CleanSlate.Make();
            }
        });
        _work.Add(task);
        task.GetAwaiter().GetResult();
    }

    private static BlockingCollection<Task> Start()
    {
        var work = new BlockingCollection<Task>();
        var thread = new Thread(() =>
        {
            foreach (var task in work.GetConsumingEnumerable())
                task.RunSynchronously();
        });
        thread.IsBackground = true;
        thread.Start();
        return work;
    }
}
