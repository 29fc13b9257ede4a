namespace Quorvanel.Engine;

/// <summary>
/// A part of a <see cref="GameObject"/>. It runs while it is enabled and its object is active. To be called in each frame, it
/// implements <see cref="IUpdate"/>, <see cref="IAfterUpdate"/> or <see cref="IPhysicsUpdate"/>.
/// </summary>
public abstract class Component
{
    private static int _count;
    private bool _isEnabled = true;

    public GameObject GameObject { get; private set; } = null!;
    public Transform Transform => GameObject.Transform;

    public bool IsEnabled
    {
        get => _isEnabled;
        set
        {
            if (_isEnabled == value)
                return;
            _isEnabled = value;
            RefreshRunning();
        }
    }

    /// <summary>Whether the component is enabled and its object active.</summary>
    public bool IsRunning { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>A number that grows with each created component, so that updates run in the order of creation.</summary>
    internal int Number { get; } = ++_count;

    /// <summary>Starts a coroutine that ends at the latest when this component stops running.</summary>
    public GameTask StartTask(IEnumerator<Wait> steps) => Scene.Tasks.Start(this, steps);

    public void Destroy()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        RefreshRunning();
        GameObject.Remove(this);
        OnDestroy();
    }

    /// <summary>Called once, when the component has its object.</summary>
    protected internal virtual void OnAdded() { }

    /// <summary>Called as soon as the component begins to run, also while it is being added.</summary>
    protected virtual void OnEnable() { }

    /// <summary>Called as soon as the component stops running.</summary>
    protected virtual void OnDisable() { }

    protected virtual void OnDestroy() { }

    /// <summary>Called on a running component when its object, or one above it, has moved to another parent.</summary>
    protected virtual void OnParentChanged() { }

    internal void ParentChanged()
    {
        if (IsRunning)
            OnParentChanged();
    }

    internal void Attach(GameObject gameObject)
    {
        GameObject = gameObject;
        RefreshRunning();
    }

    internal void RefreshRunning()
    {
        var running = _isEnabled && !IsDestroyed && GameObject.IsActiveInHierarchy;
        if (running == IsRunning)
            return;
        IsRunning = running;
        if (running)
        {
            Scene.Add(this);
            OnEnable();
            return;
        }
        Scene.Remove(this);
        Scene.Tasks.StopAllOf(this);
        OnDisable();
    }
}
