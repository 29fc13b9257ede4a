namespace Quorvanel.Engine;

/// <summary>All running tasks, resumed in the order in which they were started.</summary>
internal sealed class TaskList
{
    private readonly List<GameTask> _tasks = [];

    /// <summary>Starts a task, which runs to its first wait at once.</summary>
    public GameTask Start(Component owner, IEnumerator<Wait> steps)
    {
        var task = new GameTask(owner, steps);
        if (!owner.IsRunning)
        {
            Log.Warning($"A task was started on '{owner.GameObject.Name}', which is switched off.");
            task.Stop();
            return task;
        }
        task.Step();
        // The task's first step may have disabled its own component.
        if (!owner.IsRunning)
            task.Stop();
        if (task.IsRunning)
            _tasks.Add(task);
        return task;
    }

    public void Resume(bool atEndOfFrame)
    {
        // Tasks that start within this loop have had their first step already.
        var count = _tasks.Count;
        for (var i = 0; i < count; i++)
        {
            var task = _tasks[i];
            if (!task.IsRunning || task.Waiting.IsForEndOfFrame != atEndOfFrame)
                continue;
            if (atEndOfFrame || task.IsDue)
                Step(task);
        }
        _tasks.RemoveAll(static task => !task.IsRunning);
    }

    /// <summary>Resumes a task. If it ends, those that wait for it are resumed in the same frame.</summary>
    private void Step(GameTask task)
    {
        task.Step();
        for (var i = 0; i < _tasks.Count && !task.IsRunning; i++)
        {
            if (_tasks[i].IsRunning && _tasks[i].Waiting.IsFor(task))
                Step(_tasks[i]);
        }
    }

    public void StopAllOf(Component owner)
    {
        for (var i = 0; i < _tasks.Count; i++)
        {
            if (_tasks[i].Owner == owner)
                _tasks[i].Stop();
        }
    }
}
