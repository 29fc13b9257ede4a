using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;
using Quorvanel.Engine.Native;

namespace Quorvanel.Engine.Tests;

/// <summary>A test that needs a display. The command `test` provides one everywhere.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class DrawnFactAttribute : FactAttribute
{
    public DrawnFactAttribute()
    {
        if (OperatingSystem.IsLinux() && (Environment.GetEnvironmentVariable("DISPLAY") ?? Environment.GetEnvironmentVariable("WAYLAND_DISPLAY")) == null)
            Skip = "There is no display.";
    }
}

/// <summary>A real window on a thread of its own, since OpenGL belongs to one thread. All tests share it.</summary>
internal static class DrawnScene
{
    public const int Width = 320;
    public const int Height = 240;

    private static readonly BlockingCollection<Action> _work = Start();

    /// <summary>Builds a scene, draws it, and answers what the window shows.</summary>
    public static Texture Draw(Action build)
    {
        Texture? picture = null;
        Run(device =>
        {
            Screen.Start(Width, Height);
            build();
            Rendering.DrawFrame(device);
            picture = device.ReadWindow();
            device.Present();
        });
        return picture!;
    }

    public static void Run(Action<GlDevice> work)
    {
        ExceptionDispatchInfo? problem = null;
        using var done = new ManualResetEventSlim();
        _work.Add(() =>
        {
            Scene.Clear();
            Rendering.Device = _device;
            try
            {
                work(_device);
            }
            catch (Exception thrown)
            {
                problem = ExceptionDispatchInfo.Capture(thrown);
            }
            Rendering.Device = new NullDevice();
            Rendering.Sky = null;
            Scene.Clear();
            done.Set();
        });
        done.Wait();
        problem?.Throw();
    }

    private static GlDevice _device = null!;

    private static BlockingCollection<Action> Start()
    {
        var work = new BlockingCollection<Action>();
        var thread = new Thread(() =>
        {
            _device = new GlDevice(new SdlWindow("Test", Width, Height));
            foreach (var action in work.GetConsumingEnumerable())
                action();
        });
        thread.IsBackground = true;
        thread.Start();
        return work;
    }
}
