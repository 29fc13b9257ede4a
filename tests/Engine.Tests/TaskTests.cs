/*
 * Checks tasks, which are iterators that a component runs and that yield what they wait for.
 * StartTask runs the first step at once, and the loop resumes the task when its wait is over. The
 * tests record steps or counts in captured variables, run frames and then look at the returned
 * task. They cover the ways a task can end: by running out, by Stop, by an exception, or with its
 * component.
 */
using System.Runtime.CompilerServices;

namespace Quorvanel.Engine.Tests;

public class TaskTests
{
    [Fact]
    public void TaskWaitsForFramesSecondsAndOtherTasks()
    {
        using var loop = new GameLoop();
        var owner = new GameObject("owner").AddComponent<TestComponent>();
        var steps = new List<(string Step, int Frame)>();
        var start = Time.Frame;
        // Frames are counted from the start of the test, so the expected numbers don't depend on
        // earlier frames.
        void Note(string step) => steps.Add((step, (int)(Time.Frame - start)));

        IEnumerator<Wait> Inner()
        {
            yield return Wait.Seconds(0.1);
            Note("inner");
        }

        IEnumerator<Wait> Outer()
        {
            Note("start");
            yield return Wait.Frame;
            Note("frame");
            yield return Wait.EndOfFrame;
            Note("drawn");
            yield return owner.StartTask(Inner());
            Note("end");
        }

        var task = owner.StartTask(Outer());
        loop.Run(0.5);

        // The first step runs before any frame. "drawn" is still in frame 1, where Inner starts;
        // its 0.1 seconds are 6 frames, so it ends in frame 7, and Outer goes on in that same
        // frame.
        Assert.Equal([("start", 0), ("frame", 1), ("drawn", 1), ("inner", 7), ("end", 7)], steps);
        Assert.False(task.IsRunning);
    }

    [Fact]
    public void EndedTaskKeepsNothingThatItHasUsed()
    {
        using var loop = new GameLoop();
        var owner = new GameObject("owner").AddComponent<TestComponent>();

        IEnumerator<Wait> Use(object thing)
        {
            yield return Wait.Frame;
            // Using the object after the wait makes the iterator hold it while it is suspended.
            GC.KeepAlive(thing);
        }

        // Without inlining, no variable of the test method itself can keep the object alive.
        [MethodImpl(MethodImplOptions.NoInlining)]
        (GameTask, WeakReference) Start()
        {
            var thing = new object();
            return (owner.StartTask(Use(thing)), new WeakReference(thing));
        }

        var (task, used) = Start();
        loop.Run(0.1);
        GC.Collect();

        Assert.False(task.IsRunning);
        // The task is still referenced here, so this fails if an ended task holds on to its
        // iterator.
        Assert.False(used.IsAlive);
    }

    [Fact]
    public void AJumpingClockStandsStillDuringWorkOnOtherThreads()
    {
        using var loop = new GameLoop();
        var frames = 0L;

        IEnumerator<Wait> Work()
        {
            var start = Time.Frame;
            // The delay takes 100 ms of real time, but the simulated clock waits for it, so the
            // task sees only one frame go by.
            yield return Wait.For(Task.Delay(100));
            frames = Time.Frame - start;
        }

        new GameObject("owner").AddComponent<TestComponent>().StartTask(Work());
        loop.Run(0.1);

        Assert.Equal(1, frames);
    }

    [Fact]
    public void TaskEndsWithItsComponentAndRunsItsLastLines()
    {
        using var loop = new GameLoop();
        var owner = new GameObject("owner").AddComponent<TestComponent>();
        var (count, isCleaned) = (0, false);

        IEnumerator<Wait> Count()
        {
            try
            {
                while (true)
                {
                    count++;
                    yield return Wait.Frame;
                }
            }
            finally
            {
                // Nothing but the end of the task from outside leaves the endless loop, so this
                // shows that the iterator is disposed.
                isCleaned = true;
            }
        }

        var task = owner.StartTask(Count());
        loop.RunFrame();
        owner.GameObject.IsActive = false;
        loop.RunFrame();

        // Once in StartTask and once in the first frame; the second frame finds the component
        // switched off.
        Assert.Equal(2, count);
        Assert.False(task.IsRunning);
        Assert.True(isCleaned);
    }

    [Fact]
    public void TaskThatSwitchesItsComponentOffAtOnceEndsWithIt()
    {
        using var loop = new GameLoop();
        var owner = new GameObject("owner").AddComponent<TestComponent>();

        IEnumerator<Wait> Hide()
        {
            // This happens while StartTask is still running the first step, so the task must be
            // ended before it is returned.
            owner.GameObject.IsActive = false;
            yield return Wait.Frame;
        }

        Assert.False(owner.StartTask(Hide()).IsRunning);
    }

    [Fact]
    public void FailingTaskEndsAloneAndIsNamedInTheLog()
    {
        using var loop = new GameLoop();
        var owner = new GameObject("owner").AddComponent<TestComponent>();
        var others = 0;

        void Throw() => throw new InvalidOperationException("on purpose");

        IEnumerator<Wait> BreakSomething()
        {
            yield return Wait.Frame;
            Throw();
        }

        IEnumerator<Wait> WaitBadly()
        {
            // The exception comes from the condition, not from the iterator, but the log must
            // still name the task.
            yield return Wait.Until(() => throw new InvalidOperationException("on purpose"));
        }

        IEnumerator<Wait> EndBadly()
        {
            try
            {
                // The wait is longer than the two frames run here, so it is Stop that runs the
                // finally block and its exception.
                yield return Wait.Seconds(1);
            }
            finally
            {
                Throw();
            }
        }

        IEnumerator<Wait> GoOn()
        {
            while (true)
            {
                others++;
                yield return Wait.Frame;
            }
        }

        owner.StartTask(BreakSomething());
        owner.StartTask(WaitBadly());
        var ending = owner.StartTask(EndBadly());
        owner.StartTask(GoOn());
        var console = Console.Error;
        using var log = new StringWriter();
        Console.SetError(log);
        loop.RunFrame();
        loop.RunFrame();
        // Must come before the console is put back, because the failure in EndBadly is logged only
        // now.
        ending.Stop();
        Console.SetError(console);

        Assert.All([nameof(BreakSomething), nameof(WaitBadly), nameof(EndBadly)], name => Assert.Contains(name, log.ToString()));
        // Once at the start and once in each of the two frames, so the failures beside it cost no
        // step.
        Assert.Equal(3, others);
        Assert.Equal(["enable", "update", "update"], owner.Seen);
    }
}
