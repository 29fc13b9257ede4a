/*
 * Lets tests run the real Loop without waiting for real time. The loop and the device share one
 * JumpingClock, so the time that Present adds for a draw is time that the loop sees. The
 * constructor resets the static state and sets Rendering.Device, and Dispose clears the scene.
 */
namespace Quorvanel.Engine.Tests;

/// <summary>A main loop with a simulated clock, and a graphics device that takes a given time for each frame.</summary>
internal sealed class GameLoop : IDisposable
{
    private readonly JumpingClock _clock = new();
    private readonly Loop _loop;
    private readonly EventWindow _window = new();

    public GameLoop(double secondsPerDraw = 0)
    {
        CleanSlate.Make();
        Device = new SlowDevice(_clock, secondsPerDraw);
        Rendering.Device = Device;
        _loop = new Loop(_clock, _window, Device);
    }

    public SlowDevice Device { get; }

    public void Run(double seconds)
    {
        // The small tolerance keeps rounding errors in the summed times from causing one more
        // round.
        for (var end = _clock.Now + seconds; _clock.Now < end - 1e-6;)
            _loop.RunFrames();
    }

    public void RunFrame() => _loop.RunFrames();

    /// <summary>Runs a frame in which an input event arrives.</summary>
    public void RunFrame(Action happens)
    {
        // Set before the frame is run, so that the window can raise the event during it.
        _window.Happens = happens;
        _loop.RunFrames();
    }

    public void Dispose() => Scene.Clear();

    internal sealed class SlowDevice(JumpingClock clock, double secondsPerDraw) : GraphicsDevice
    {
        public int Draws { get; private set; }
        public List<(string Renderer, int SubMesh)> Drawn { get; } = [];

        /// <summary>
        /// Clearing here leaves only the draws of the view that was begun last.
        /// </summary>
        internal override void Begin(in CameraView view) => Drawn.Clear();

        internal override void Draw(in DrawCall call) => Drawn.Add((call.Renderer!.GameObject.Name, call.SubMesh));

        internal override void Read(RenderTexture source, Span<Color32> pixels) { }

        internal override Texture ReadWindow() => new(1, 1);

        internal override void Present()
        {
            Draws++;
            clock.WaitUntil(clock.Now + secondsPerDraw);
        }
    }
}
