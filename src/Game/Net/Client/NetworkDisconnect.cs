namespace Quorvanel;

/// <summary>Handles the end of the connection to the room service. Scenes that react to it add a derived component.</summary>
public abstract class NetworkDisconnect : Component
{
    private static readonly List<NetworkDisconnect> _running = [];

    public abstract IEnumerator<Wait> OnDisconnect(DisconnectCause cause);

    internal static void NotifyAll(DisconnectCause cause)
    {
        foreach (var handler in _running.ToArray())
            handler.StartTask(handler.OnDisconnect(cause));
    }

    protected override void OnEnable() => _running.Add(this);

    protected override void OnDisable() => _running.Remove(this);
}
