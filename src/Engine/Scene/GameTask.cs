namespace Quorvanel.Engine;

/// <summary>
/// A coroutine: work that goes on over several frames. It ends by itself, when it is stopped, or with its component.
/// </summary>
public sealed class GameTask
{
    private IEnumerator<Wait>? _steps;
    private bool _isStepping;

    // The frame of the last step. Waiting for the next frame means a later one than this.
    private long _steppedIn;

    internal GameTask(Component owner, IEnumerator<Wait> steps)
    {
        Owner = owner;
        _steps = steps;
    }

    public bool IsRunning { get; private set; } = true;

    /// <summary>Whether an exception has ended the task.</summary>
    public bool HasFailed { get; private set; }

    internal Component Owner { get; }
    internal Wait Waiting { get; private set; }

    /// <summary>Whether the condition that the task waits for is met.</summary>
    internal bool IsDue
    {
        get
        {
            try
            {
                return _steppedIn < Time.Frame && Waiting.IsOver;
            }
            catch (Exception problem)
            {
                Fail(problem);
                CleanUp();
                return false;
            }
        }
    }

    public void Stop()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        if (!_isStepping)
            CleanUp();
    }

    internal void Step()
    {
        _isStepping = true;
        _steppedIn = Time.Frame;
        try
        {
            if (_steps!.MoveNext())
                Waiting = _steps.Current;
            else
                IsRunning = false;
        }
        catch (Exception problem)
        {
            Fail(problem);
        }
        _isStepping = false;
        if (!IsRunning)
            CleanUp();
    }

    /// <summary>Runs the iterator's finally blocks, however the task ends.</summary>
    private void CleanUp()
    {
        try
        {
            _steps!.Dispose();
        }
        catch (Exception problem)
        {
            Fail(problem);
        }
        // An ended task that is stored in a field must not keep what it has used, such as the task before it.
        _steps = null;
        Waiting = default;
    }

    private void Fail(Exception problem)
    {
        IsRunning = false;
        HasFailed = true;
        Log.Error($"Task {Name} of '{Owner.GameObject.Name}' failed: {problem}");
    }

    // The compiler names an iterator's class "<Method>d__7".
    private string Name => _steps!.GetType().Name is ['<', .. var rest] ? rest[..rest.LastIndexOf('>')] : _steps.GetType().Name;
}
