namespace Quorvanel;

/// <summary>
/// Runs the tasks of a room: its entry, its loops and its rounds. All of them are stopped when the player begins to leave or
/// loses the connection, so that none can open a screen after that.
/// </summary>
public sealed class RoomTasks : Component
{
    private static RoomTasks? _current;

    /// <summary>Starts a task, unless the player is already leaving the room.</summary>
    public static GameTask Start(IEnumerator<Wait> steps) =>
        _current?.StartTask(steps) ?? VEPersistent.instance.StartTask(Enumerable.Empty<Wait>().GetEnumerator());

    public static void StopAll() => _current?.Destroy();

    protected override void OnEnable() => _current = this;

    protected override void OnDisable() => _current = null;
}
