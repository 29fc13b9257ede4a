namespace Quorvanel;

/// <summary>
/// Carries the tasks of a room: its entry, its loops and its rounds. All of them end the moment the player begins to leave
/// or loses the connection, so that none shows a screen over his way out.
/// </summary>
public sealed class RoomTasks : Component
{
    private static RoomTasks? _current;

    /// <summary>Starts a task. Once the room is being left, it does not run.</summary>
    public static GameTask Start(IEnumerator<Wait> steps) =>
        _current?.StartTask(steps) ?? VEPersistent.instance.StartTask(Enumerable.Empty<Wait>().GetEnumerator());

    public static void StopAll() => _current?.Destroy();

    protected override void OnEnable() => _current = this;

    protected override void OnDisable() => _current = null;
}
