namespace Quorvanel.Engine;

/// <summary>What a task waits for when it yields.</summary>
public readonly record struct Wait
{
    private enum Kind { Frame, EndOfFrame, GameTime, RealTime, Task, Condition }

    private readonly Kind _kind;
    private readonly double _until;
    private readonly object? _subject;

    private Wait(Kind kind, double until = 0, object? subject = null) => (_kind, _until, _subject) = (kind, until, subject);

    public static Wait Frame => default;

    /// <summary>Waits until this frame has been drawn.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);

    public static Wait Seconds(double seconds) => new(Kind.GameTime, Time.Game + seconds);

    public static Wait RealSeconds(double seconds) => new(Kind.RealTime, Time.Real + seconds);

    public static Wait For(GameTask task) => new(Kind.Task, subject: task);

    /// <summary>Waits until work on another thread has ended, successfully or not.</summary>
    public static Wait For(Task work) => Until(work.HasEnded);

    /// <summary>Waits until a condition is true, or for a maximum number of seconds of real time.</summary>
    public static Wait Until(Func<bool> condition, double seconds = double.PositiveInfinity) =>
        new(Kind.Condition, Time.Real + seconds, condition);

    public static implicit operator Wait(GameTask task) => For(task);

    internal bool IsForEndOfFrame => _kind == Kind.EndOfFrame;

    internal bool IsFor(GameTask task) => _kind == Kind.Task && _subject == task;

    internal bool IsOver => _kind switch
    {
        Kind.GameTime => Time.Game >= _until,
        Kind.RealTime => Time.Real >= _until,
        Kind.Task => !((GameTask)_subject!).IsRunning,
        Kind.Condition => ((Func<bool>)_subject!)() || Time.Real >= _until,
        _ => true,
    };
}
