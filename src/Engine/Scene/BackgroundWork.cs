namespace Quorvanel.Engine;

/// <summary>Lets the game wait for work on other threads.</summary>
public static class BackgroundWork
{
    /// <summary>
    /// Whether game time stands still while the game waits for work on other threads. The main loop sets it for a clock that
    /// jumps: otherwise such a game would be far ahead when the work is done, and farther on a busy machine.
    /// </summary>
    public static bool HoldsClock { get; internal set; }

    /// <summary>
    /// Whether a task has ended, successfully or not. If the clock stands still meanwhile, this waits for the task and
    /// returns true.
    /// </summary>
    public static bool HasEnded(this Task work)
    {
        if (HoldsClock)
            Task.WaitAny(work);
        return work.IsCompleted;
    }
}
