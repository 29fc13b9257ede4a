/*
 * Checks the main loop's timing, the order of its updates, and what happens to objects and scenes
 * while it runs. Most tests build a GameLoop, hang actions on TestComponents, run some frames and
 * compare what was recorded. The GameLoop must be made first, because its constructor clears what
 * an earlier test left.
 */
namespace Quorvanel.Engine.Tests;

public class LoopTests
{
    /// <summary>
    /// At 1/15 s for each draw, a frame needs 4 updates to keep up 60 a second. At 1/5 s it would
    /// need 12 but gets 6, and 5 * 6 = 30.
    /// </summary>
    [Theory]
    [InlineData(0, 60, 60)]
    [InlineData(1 / 144.0, 60, 60)]
    [InlineData(1 / 15.0, 60, 15)]
    [InlineData(1 / 5.0, 30, 5)] // too slow even with six updates for each frame, so the game slows down
    public void SecondOfRealTimeHasSixtyUpdates(double secondsPerDraw, int updates, int draws)
    {
        using var loop = new GameLoop(secondsPerDraw);
        // The first second lets the loop settle; only the two seconds after it are counted.
        loop.Run(1);
        var (frame, drawn) = (Time.Frame, loop.Device.Draws);
        loop.Run(2);

        Assert.InRange(Time.Frame - frame, updates * 2 - 2, updates * 2 + 2);
        Assert.InRange(loop.Device.Draws - drawn, draws * 2 - 1, draws * 2 + 1);
    }

    [Fact]
    public void UpdatesRunInTheOrderOfMakingAndFailAlone()
    {
        using var loop = new GameLoop();
        var order = new List<int>();
        var first = new GameObject("first").AddComponent<TestComponent>();
        var second = new GameObject("second").AddComponent<TestComponent>();
        first.OnUpdate = () => order.Add(1);
        second.OnUpdate = () =>
        {
            order.Add(2);
            throw new InvalidOperationException("on purpose");
        };
        var third = new GameObject("third").AddComponent<TestComponent>();
        third.OnUpdate = () => order.Add(3);

        // Switching an object off and on again must not move it behind the others.
        first.GameObject.IsActive = false;
        first.GameObject.IsActive = true;
        var errors = Log.Errors;
        loop.RunFrame();

        // The exception of the second component must not keep the third from running, and is
        // logged once.
        Assert.Equal([1, 2, 3], order);
        Assert.Equal(errors + 1, Log.Errors);
    }

    [Fact]
    public void QuitCallbacksRunEvenIfTheGameFails()
    {
        // Only used to reset the static state and to clear the scene at the end; another Loop is
        // run below.
        using var scene = new GameLoop();
        var saver = new GameObject("saver") { SurvivesScenes = true }.AddComponent<Saver>();
        Scene.Register("Broken", () => throw new FileNotFoundException("on purpose"));
        // Load only asks for the scene. The exception comes later, out of Run.
        Scene.Load("Broken");

        Assert.Throws<FileNotFoundException>(new Loop(new JumpingClock(), new NullWindow(), new NullDevice()).Run);
        Assert.True(saver.HasSaved);
    }

    [Fact]
    public void ObjectsMayVanishAndAppearWhileOthersUpdate()
    {
        using var loop = new GameLoop();
        var killer = new GameObject("killer").AddComponent<TestComponent>();
        var victim = new GameObject("victim").AddComponent<TestComponent>();
        TestComponent? child = null;
        killer.OnUpdate = () =>
        {
            victim.GameObject.Destroy();
            child ??= new GameObject("child").AddComponent<TestComponent>();
        };

        loop.RunFrame();
        // The victim was destroyed before its turn, so it has no update, and the child made in
        // this frame has its first update in the next.
        Assert.Equal(["enable", "disable", "destroy"], victim.Seen);
        Assert.Equal(["enable"], child!.Seen);
        loop.RunFrame();
        Assert.Equal(["enable", "update"], child.Seen);
    }

    [Fact]
    public void LoadedSceneReplacesAllButSurvivors()
    {
        using var loop = new GameLoop();
        Scene.Register("Next", () => _ = new GameObject("new"));
        _ = new GameObject("old");
        _ = new GameObject("lasting") { SurvivesScenes = true };

        Scene.Load("Next");
        // The old objects are still there, as the scene is replaced only when the next frame runs.
        Assert.Equal(2, Scene.Roots.Count);
        loop.RunFrame();

        Assert.Equal(["lasting", "new"], Scene.Roots.Select(root => root.Name));
        Assert.Equal("Next", Scene.Current);
    }

    private sealed class Saver : Component, IQuit
    {
        public bool HasSaved { get; private set; }

        public void Quit() => HasSaved = true;
    }
}
