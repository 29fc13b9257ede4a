using System.Buffers;
using System.Diagnostics.CodeAnalysis;

namespace Quorvanel.Engine;

/// <summary>A named object of the scene: its place in the tree, and the components that give it looks and behaviour.</summary>
public sealed class GameObject
{
    private readonly List<Component> _components = [];
    private bool _isActive = true;

    public GameObject(string name, Transform? parent = null)
    {
        Name = name;
        Transform = new Transform(this);
        Scene.AddRoot(this);
        if (parent != null)
            Transform.SetParent(parent);
    }

    public string Name { get; set; }
    public Transform Transform { get; }

    /// <summary>The layer, from 0 to 31, by which cameras and lights choose their objects.</summary>
    public int Layer { get; set; }

    /// <summary>Whether the object itself is activated. It is only active in the scene if all its parents are, too.</summary>
    public bool IsActive
    {
        get => _isActive;
        set
        {
            if (_isActive == value || IsDestroyed)
                return;
            _isActive = value;
            RefreshActive();
        }
    }

    public bool IsActiveInHierarchy { get; private set; } = true;

    public bool IsDestroyed { get; private set; }

    /// <summary>Whether this root object stays when another scene is loaded.</summary>
    public bool SurvivesScenes { get; set; }

    public IReadOnlyList<Component> Components => _components;

    public T AddComponent<T>() where T : Component, new() => AddComponent(new T());

    /// <summary>Adds a component that the caller has created, with values that it needs from the beginning.</summary>
    public T AddComponent<T>(T component) where T : Component
    {
        _components.Add(component);
        component.Attach(this);
        component.OnAdded();
        return component;
    }

    public T? GetComponent<T>() where T : class
    {
        foreach (var component in _components)
        {
            if (component is T found)
                return found;
        }
        return null;
    }

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class =>
        (component = GetComponent<T>()) != null;

    /// <summary>Returns the nearest component of a type on this object or those above; null if there is none.</summary>
    public T? GetComponentInParents<T>() where T : class
    {
        for (var at = Transform; at != null; at = at.Parent)
        {
            if (at.GameObject.GetComponent<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Returns all components of a type on this object and below, parents first, inactive ones included.</summary>
    public IEnumerable<T> GetComponentsBelow<T>() where T : class
    {
        foreach (var component in _components.ToArray())
        {
            if (component is T found)
                yield return found;
        }
        foreach (var child in Transform.Children.ToArray())
        {
            foreach (var found in child.GameObject.GetComponentsBelow<T>())
                yield return found;
        }
    }

    /// <summary>Sets the layer of this object and everything below.</summary>
    public void SetLayerBelow(int layer)
    {
        Layer = layer;
        foreach (var child in Transform.Children)
            child.GameObject.SetLayerBelow(layer);
    }

    /// <summary>Destroys the object, its components and everything below, at once.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        IsActive = false;
        Transform.Detach();
        DestroyBelow();
    }

    internal void Remove(Component component) => _components.Remove(component);

    internal void ParentChanged()
    {
        foreach (var component in _components)
            component.ParentChanged();
        foreach (var child in Transform.Children)
            child.GameObject.ParentChanged();
    }

    internal void RefreshActive()
    {
        var active = _isActive && (Transform.Parent?.GameObject.IsActiveInHierarchy ?? true);
        if (active == IsActiveInHierarchy)
            return;
        IsActiveInHierarchy = active;

        // Callbacks may add and remove components and children, so the loop runs over a copy. The copies come from a pool,
        // since objects are activated and deactivated all the time.
        var components = ArrayPool<Component>.Shared.Rent(_components.Count);
        foreach (var component in CopyInto(components, _components))
        {
            if (IsActiveInHierarchy == active)
                component.RefreshRunning();
        }
        ArrayPool<Component>.Shared.Return(components, clearArray: true);
        var children = ArrayPool<Transform>.Shared.Rent(Transform.Children.Count);
        foreach (var child in CopyInto(children, Transform.Children))
            child.GameObject.RefreshActive();
        ArrayPool<Transform>.Shared.Return(children, clearArray: true);
    }

    private static ReadOnlySpan<T> CopyInto<T>(T[] copy, IReadOnlyList<T> items)
    {
        for (var i = 0; i < items.Count; i++)
            copy[i] = items[i];
        return copy.AsSpan(0, items.Count);
    }

    private void DestroyBelow()
    {
        IsDestroyed = true;
        foreach (var child in Transform.Children.ToArray())
            child.GameObject.DestroyBelow();
        foreach (var component in _components.ToArray())
            component.Destroy();
    }

    public override string ToString() => Name;
}
