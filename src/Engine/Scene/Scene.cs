namespace Quorvanel.Engine;

/// <summary>The tree of all game objects, and the named scenes that replace each other in it.</summary>
public static class Scene
{
    private static readonly Dictionary<string, Action> _builders = [];
    private static readonly List<GameObject> _roots = [];
    private static string? _next;

    internal static TaskList Tasks { get; } = new();
    internal static StepList<IPhysicsUpdate> PhysicsUpdates { get; } = new(component => component.PhysicsUpdate());
    internal static StepList<IUpdate> Updates { get; } = new(component => component.Update());
    internal static StepList<IAfterUpdate> AfterUpdates { get; } = new(component => component.AfterUpdate());
    internal static StepList<IQuit> Quits { get; } = new(component => component.Quit());

    public static IReadOnlyList<GameObject> Roots => _roots;

    /// <summary>The name of the scene that was loaded last.</summary>
    public static string Current { get; private set; } = "";

    /// <summary>Registers the callback that builds the scene with a name.</summary>
    public static void Register(string name, Action build) => _builders[name] = build;

    /// <summary>Replaces the scene before the next frame. Root objects that survive scenes stay.</summary>
    public static void Load(string name)
    {
        if (!_builders.ContainsKey(name))
            throw new ArgumentException($"There is no scene '{name}', but {string.Join(", ", _builders.Keys)}.");
        _next = name;
    }

    /// <summary>Destroys all objects, also those that survive scenes.</summary>
    public static void Clear()
    {
        foreach (var root in _roots.ToArray())
            root.Destroy();
        Current = "";
        _next = null;
    }

    internal static void LoadNext()
    {
        if (_next == null)
            return;
        foreach (var root in _roots.ToArray())
        {
            if (!root.SurvivesScenes)
                root.Destroy();
        }
        Current = _next;
        _next = null;
        _builders[Current]();
    }

    internal static void AddRoot(GameObject root) => _roots.Add(root);

    internal static void RemoveRoot(GameObject root) => _roots.Remove(root);

    internal static void Add(Component component)
    {
        PhysicsUpdates.Add(component);
        Updates.Add(component);
        AfterUpdates.Add(component);
        Quits.Add(component);
        Rendering.Add(component);
    }

    internal static void Remove(Component component)
    {
        PhysicsUpdates.Remove(component);
        Updates.Remove(component);
        AfterUpdates.Remove(component);
        Quits.Remove(component);
        Rendering.Remove(component);
    }
}
