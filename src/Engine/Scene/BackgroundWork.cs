namespace Quorvanel.Engine;

/// <summary>Work on other threads, as the thread of the game sees it.</summary>
public static class BackgroundWork
{
    /// <summary>
    /// Whether the game's time stands still while the game waits for work on other threads. The loop sets it for a clock that jumps:
    /// such a game would otherwise be far ahead when the work is done, and further on a busy machine.
    /// </summary>
    public static bool HoldsClock { get; internal set; }

    /// <summary>Whether the work has ended, well or not. Always true if it holds the clock, since this then waits for it.</summary>
    public static bool HasEnded(this Task work)
    {
        if (HoldsClock)
            Task.WaitAny(work);
        return work.IsCompleted;
    }
}
