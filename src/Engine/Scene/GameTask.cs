namespace Quorvanel.Engine;

/// <summary>Work that goes on over several frames. It ends by itself, when it is stopped, or with its component.</summary>
public sealed class GameTask
{
    private readonly IEnumerator<Wait> _steps;
    private bool _isStepping;

    internal GameTask(Component owner, IEnumerator<Wait> steps)
    {
        Owner = owner;
        _steps = steps;
    }

    public bool IsRunning { get; private set; } = true;

    internal Component Owner { get; }
    internal Wait Waiting { get; private set; }

    /// <summary>The frame of the last step: "the next frame" is a later one.</summary>
    internal long SteppedIn { get; private set; }

    public void Stop()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        if (!_isStepping)
            _steps.Dispose();
    }

    internal void Step()
    {
        _isStepping = true;
        SteppedIn = Time.Frame;
        try
        {
            if (_steps.MoveNext())
                Waiting = _steps.Current;
            else
                IsRunning = false;
        }
        catch (Exception problem)
        {
            IsRunning = false;
            Log.Error($"Task {Name} of '{Owner.GameObject.Name}' failed: {problem}");
        }
        _isStepping = false;
        if (!IsRunning)
            _steps.Dispose();
    }

    // The compiler names an iterator's class "<Method>d__7".
    private string Name => _steps.GetType().Name is ['<', .. var rest] ? rest[..rest.IndexOf('>')] : _steps.GetType().Name;
}
