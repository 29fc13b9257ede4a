namespace Quorvanel.Game.Tests;

/// <summary>
/// An empty scene in a game without a window, whose time passes as fast as it can be computed. There is one scene for
/// the whole program: tests that use it belong to the collection <see cref="Name"/>, which runs by itself.
/// </summary>
[CollectionDefinition(Name, DisableParallelization = true)]
public sealed class GameScene : IDisposable
{
    public const string Name = "Scene";

    private readonly JumpingClock _clock = new();
    private readonly Loop _loop;

    public GameScene()
    {
        Folders.Data = Path.Combine(Path.GetTempPath(), $"quorvanel-tests-{Environment.ProcessId}");
        Scene.Clear();
        _loop = new Loop(_clock, new NullWindow(), new NullDevice());
    }

    public void Run(double seconds)
    {
        for (var end = _clock.Now + seconds; _clock.Now < end - 1e-6;)
            _loop.RunFrames();
    }

    public void Dispose()
    {
        Scene.Clear();
        if (Directory.Exists(Folders.Data))
            Directory.Delete(Folders.Data, recursive: true);
    }
}
