namespace Quorvanel.Engine;

/// <summary>The running components that take part in one step of the frame, in the order in which they were created.</summary>
internal sealed class StepList<T>(Action<T> step) where T : class
{
    private readonly List<Component?> _running = [];
    private readonly List<Component> _added = [];
    private bool _isStepping;
    private bool _hasGaps;

    public void Add(Component component)
    {
        if (component is not T)
            return;
        if (_isStepping)
            _added.Add(component);
        else
            Insert(component);
    }

    public void Remove(Component component)
    {
        if (component is not T || _added.Remove(component))
            return;
        var index = _running.IndexOf(component);
        if (index < 0)
            return;
        if (_isStepping)
        {
            _running[index] = null;
            _hasGaps = true;
        }
        else
        {
            _running.RemoveAt(index);
        }
    }

    /// <summary>Runs the step of all components. If one throws an exception, that is logged and the others still run.</summary>
    public void Run()
    {
        _isStepping = true;
        for (var i = 0; i < _running.Count; i++)
        {
            if (_running[i] is not { } component)
                continue;
            try
            {
                step((T)(object)component);
            }
            catch (Exception problem)
            {
                Log.Error($"{component.GetType().Name} of '{component.GameObject.Name}' failed: {problem}");
            }
        }
        _isStepping = false;

        if (_hasGaps)
            _running.RemoveAll(component => component == null);
        _hasGaps = false;
        foreach (var component in _added)
            Insert(component);
        _added.Clear();
    }

    private void Insert(Component component)
    {
        var at = _running.Count;
        while (at > 0 && _running[at - 1]!.Number > component.Number)
            at--;
        _running.Insert(at, component);
    }
}
