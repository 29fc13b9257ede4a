namespace Quorvanel.Engine;

/// <summary>
/// The main loop: sixty updates for each second of real time, and drawn frames between them as often as time allows.
/// </summary>
public sealed class Loop(Clock clock, Window window, GraphicsDevice device)
{
    private const double Step = 1.0 / Time.FramesPerSecond;

    // After so many updates without a drawn frame, the game slows down instead of skipping more frames.
    private const int MaxUpdatesPerDraw = 6;

    // With vsync, drawing returns a little early or late; without this tolerance, frames would stutter.
    private const double Tolerance = Step / 4;

    private static Action<Texture>? _screenshotTaken;
    private readonly Action _pump = window.Pump;
    private double _next = clock.Now;
    private double _countedSince = clock.Now;
    private int _draws;

    /// <summary>Raised in each frame after the widgets got the input: messages from the network are handled here.</summary>
    public static event Action? MessageStep;

    public static bool IsQuitting { get; private set; }

    /// <summary>The number of frames drawn in the last second.</summary>
    public static int DrawsPerSecond { get; private set; }

    /// <summary>How many updates run for each drawn frame: a game with a jumping clock need not show them all.</summary>
    public int UpdatesPerDraw { get; init; } = 1;

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => IsQuitting = true;

    /// <summary>Takes a screenshot of the next frame and passes it to the callback.</summary>
    public static void TakeScreenshot(Action<Texture> taken) => _screenshotTaken += taken;

    /// <summary>Runs until the program ends. Everything is saved then, even if an exception ended it.</summary>
    public void Run()
    {
        try
        {
            while (!IsQuitting)
                RunFrames();
        }
        finally
        {
            // A text that is still being typed counts as entered.
            Run(static () => Focus.Set(null));
            Scene.Quits.Run();
            Preferences.Save();
            AtomicFile.Finish();
            IsQuitting = false;
        }
    }

    /// <summary>Repeats one frame after another: waits for the next update, runs all that are due, and draws.</summary>
    public void RunFrames()
    {
        BackgroundWork.HoldsClock = clock is JumpingClock { WaitsForWork: true };
        if (clock.Now < _next - Tolerance)
            clock.WaitUntil(_next);
        for (var updates = 1; ; updates++)
        {
            Update();
            _next += Step;
            if (IsQuitting || clock.Now < _next - Tolerance)
                break;
            if (updates == MaxUpdatesPerDraw)
            {
                _next = clock.Now;
                break;
            }
            Scene.Tasks.Resume(atEndOfFrame: true);
        }
        WidgetPanel.RefreshAll();
        if (_screenshotTaken != null || window.IsSeen && Time.Frame % UpdatesPerDraw == 0)
            Draw();
        Scene.Tasks.Resume(atEndOfFrame: true);
    }

    private void Draw()
    {
        Rendering.DrawFrame(device);
        if (_screenshotTaken is { } taken)
        {
            _screenshotTaken = null;
            taken(device.ReadWindow());
        }
        device.Present();
        CountDraw();
    }

    private void CountDraw()
    {
        _draws++;
        var seconds = clock.Now - _countedSince;
        if (seconds < 1)
            return;
        DrawsPerSecond = (int)Math.Round(_draws / seconds);
        (_countedSince, _draws) = (clock.Now, 0);
    }

    private void Update()
    {
        Time.NextFrame(clock.Now);
        Scene.LoadNext();
        Input.BeginFrame();
        Run(_pump);
        Run(Pointers.Step);
        Run(MessageStep);
        Scene.PhysicsUpdates.Run();
        Scene.Updates.Run();
        Scene.Tasks.Resume(atEndOfFrame: false);
        Scene.AfterUpdates.Run();
        Audio.Update();
        if (Time.Frame % Time.FramesPerSecond == 0)
            Preferences.Save();
    }

    private static void Run(Action? step)
    {
        try
        {
            step?.Invoke();
        }
        catch (Exception problem)
        {
            Log.Error($"A step outside the scene failed: {problem}");
        }
    }
}
