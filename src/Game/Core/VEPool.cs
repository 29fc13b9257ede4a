namespace VoxelEngine;

/// <summary>
/// A pool of components, each on an object of its own, for things that appear and disappear often. Free components are
/// switched off, and switched on when they are taken.
/// </summary>
public sealed class VEPool<T> where T : VEComponent, new()
{
    private readonly List<T> _cache = [];
    private readonly Dictionary<T, int> _places = [];
    private readonly Transform _container = VEPersistent.instance.CreateChild($"Pool_{typeof(T).Name}");
    private int _deltaSize = 1;

    // All components before this index are taken.
    private int _firstFree;

    private VEPool() { }

    public static VEPool<T> instance =>
        field is { _container.GameObject.IsDestroyed: false } ? field : field = new VEPool<T>();

    /// <param name="initSize">The number of components that are created at first.</param>
    /// <param name="deltaSize">The number of components that are added when none is free.</param>
    /// <param name="owner">The parent of free components; the persistent object if there is none.</param>
    public void Create(int initSize, int deltaSize, Transform? owner = null)
    {
        if (owner != null)
            _container.NormalizeToParent(owner);
        _deltaSize = deltaSize;
        _cache.Clear();
        _places.Clear();
        _firstFree = 0;
        Grow(initSize);
    }

    /// <summary>Takes the first free component and attaches it to a parent, or puts it at the origin of the world.</summary>
    public T Get(Transform? parent = null)
    {
        while (_firstFree < _cache.Count && !IsFree(_cache[_firstFree]))
            _firstFree++;
        if (_firstFree == _cache.Count)
        {
            VELogger.Log("{0}, Need to create new instances: {1}", typeof(T).Name, _deltaSize);
            Grow(_deltaSize);
        }

        var item = _cache[_firstFree++];
        item.active = true;
        item.CleanVEComponent();
        if (parent != null)
        {
            item.parent = parent;
            return item;
        }
        item.position = Vector3.Zero;
        item.rotation = Quaternion.Identity;
        item.scale = Vector3.One;
        return item;
    }

    /// <param name="item">The component that is no longer needed.</param>
    /// <param name="layerChanged">Whether the component's layer was changed while it was taken.</param>
    public void Release(T? item, bool layerChanged = false)
    {
        if (item == null || item.IsDestroyed)
            return;
        if (item.parent != _container || layerChanged)
            item.parent = _container;
        item.CleanVEComponent();
        item.active = false;
        if (_places.TryGetValue(item, out var place))
            _firstFree = Math.Min(_firstFree, place);
    }

    /// <summary>Releases the components on the direct children of an object.</summary>
    public void ReleaseFirstLevel(Transform t)
    {
        for (var at = t.ChildCount - 1; at >= 0; at--)
            Release(t.Children[at].GameObject.GetComponent<T>());
    }

    private static bool IsFree(T item) => !item.active && !item.IsDestroyed;

    /// <summary>Adds components to a pool without free ones.</summary>
    private void Grow(int count)
    {
        // Some were destroyed with the object on which they were shown, and will never be free.
        _cache.RemoveAll(static item => item.IsDestroyed);
        _places.Clear();
        foreach (var (place, item) in _cache.Index())
            _places[item] = place;
        _firstFree = _cache.Count;

        for (var i = 0; i < count; i++)
        {
            var item = _container.CreateChild<T>("I");
            item.active = false;
            _places[item] = _cache.Count;
            _cache.Add(item);
        }
    }
}
