namespace Quorvanel;

/// <summary>What a scene does when the connection to the room service ends. A scene that cares adds one.</summary>
public abstract class NetworkDisconnect : Component
{
    private static readonly List<NetworkDisconnect> _running = [];

    public abstract IEnumerator<Wait> OnDisconnect(DisconnectCause cause);

    internal static void TellAll(DisconnectCause cause)
    {
        foreach (var handler in _running.ToArray())
            handler.StartTask(handler.OnDisconnect(cause));
    }

    protected override void OnEnable() => _running.Add(this);

    protected override void OnDisable() => _running.Remove(this);
}
