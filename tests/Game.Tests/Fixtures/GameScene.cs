using System.Collections.Concurrent;
using System.Numerics;
using Quorvanel.Engine.Tests;

namespace Quorvanel.Game.Tests;

/// <summary>
/// An empty scene in a game without a window, whose time passes as fast as it can be computed. There is one scene in the
/// whole process, so tests that use it belong to the collection <see cref="Name"/>, which does not run in parallel with
/// others. A test fails if the game logs an error that the test did not expect.
/// </summary>
[CollectionDefinition(Name, DisableParallelization = true)]
public sealed class GameScene : IDisposable
{
    public const string Name = "Scene";

    private readonly JumpingClock _clock = new();
    private readonly EventWindow _window = new();
    private readonly Loop _loop;
    private readonly ConcurrentQueue<string> _errors = [];
    private readonly List<string> _expectedErrors = [], _allowedErrors = [];

    public GameScene()
    {
        Log.ErrorLogged += _errors.Enqueue;
        Folders.Data = Path.Combine(Path.GetTempPath(), $"quorvanel-tests-{Environment.ProcessId}");
        Startup.Reset();
        CleanSlate.Make();
        _loop = new Loop(_clock, _window, new NullDevice());
    }

    /// <summary>Expects the game to log at least one error that contains this text.</summary>
    public void ExpectError(string text) => _expectedErrors.Add(text);

    /// <summary>Allows the game to log errors that contain this text.</summary>
    public void AllowError(string text) => _allowedErrors.Add(text);

    public void Run(double seconds)
    {
        for (var end = _clock.Now + seconds; _clock.Now < end - 1e-6;)
            _loop.RunFrames();
    }

    /// <summary>Runs a coroutine to its end.</summary>
    public void Finish(IEnumerator<Wait> steps)
    {
        for (var task = VEPersistent.instance.StartTask(steps); task.IsRunning;)
            _loop.RunFrames();
    }

    /// <summary>Clicks a point of the virtual screen.</summary>
    public void Click(Vector2 at)
    {
        RunFrame(() => Input.PointerMoved(at, Vector2.Zero));
        RunFrame(() => Input.KeyDown(Key.Mouse1));
        RunFrame(() => Input.KeyUp(Key.Mouse1));
    }

    /// <summary>Moves the mouse while a button is held.</summary>
    public void Drag(Key button, Vector2 from, Vector2 to)
    {
        RunFrame(() => Input.PointerMoved(from, Vector2.Zero));
        RunFrame(() => Input.KeyDown(button));
        RunFrame(() => Input.PointerMoved(to, to - from));
        RunFrame(() => Input.KeyUp(button));
    }

    public void TurnWheel(float steps) => RunFrame(() => Input.WheelTurned(new Vector2(0, steps)));

    public void Type(string text) => RunFrame(() => Input.Typed(text));

    /// <summary>Runs one update, in which an event of the window happens first.</summary>
    public void RunFrame(Action happens)
    {
        _window.Happens = happens;
        _loop.RunFrames();
    }

    public void Dispose()
    {
        Startup.Reset();
        AtomicFile.Finish();
        if (Directory.Exists(Folders.Data))
            Directory.Delete(Folders.Data, recursive: true);
        Log.ErrorLogged -= _errors.Enqueue;
        CheckErrors();
    }

    private void CheckErrors()
    {
        Assert.All(_expectedErrors, text => Assert.Contains(_errors, error => error.Contains(text)));
        var unexpected = _errors.Where(error => !_expectedErrors.Concat(_allowedErrors).Any(error.Contains));
        Assert.True(!unexpected.Any(), $"The game has logged errors:\n{string.Join('\n', unexpected)}");
    }
}
