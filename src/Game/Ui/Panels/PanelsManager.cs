namespace Quorvanel;

/// <summary>All screens and popups by their class names, on eight layers. Most are built when they are first needed.</summary>
public sealed partial class PanelsManager : VEComponent, IUpdate
{
    private const int LayerCount = 8;
    private const float FadeInPerSecond = 3.5f;

    private readonly Dictionary<string, PanelBase> _panels = [];
    private readonly Dictionary<int, Transform> _containers = [];
    private readonly Dictionary<string, Func<PanelBase?>> _panels_later_create = [];

    /// <summary>Visible panels that are still fading in.</summary>
    private readonly List<PanelBase> _fadingPanels = [];

    private PanelCells? _cells;
    private PanelPreview? _preview;

    public static PanelsManager instance => VEPersistent.GetManager(ref field);

    /// <summary>The grid for item lists, which one panel at a time can use.</summary>
    public static PanelCells cells => instance._cells ??= instance.CreateShared<PanelCells>("SharedCells");

    /// <summary>The turntable for previews of items, which one panel at a time can use.</summary>
    public static PanelPreview preview => instance._preview ??= instance.CreateShared<PanelPreview>("SharedPreview");

    /// <summary>The panel that fades the screen to black between two scenes.</summary>
    public static PanelFadeInOut fade => GetUIPanel<PanelFadeInOut>();

    /// <summary>The transform of the preview's camera while that is visible, or else of the world's camera.</summary>
    public static Transform? PreviewCamera =>
        instance._preview is { activeInHierarchy: true } shown ? shown.model.cameraTransform : VECamera.cameraTransform;

    protected override void InitVEComponent()
    {
        for (var k = 0; k < LayerCount; k++)
        {
            var layer = VEConfiguration.LayerUIPanel0 + k;
            var root = WidgetRoot.Create($"Panels_Layer{k}", layer, k + 1, this);
            root.GameObject.AddComponent<WidgetPanel>();
            _containers[layer] = root.Transform;
        }
        Script.IsShown = name => Scene.Current == name || IsFullyShown(name);
        Script.IsGone = name => Scene.Current != name && _panels.GetValueOrDefault(name) is not { active: true };
    }

    // Later lookups must not find the destroyed panels.
    protected override void OnDestroy() => _panels.Clear();

    /// <summary>Registers a panel and builds it at once.</summary>
    public void RegisterPanel<T>(int layer) where T : PanelBase, new() => Build<T>(layer);

    /// <summary>Registers a panel that is built when it is first needed.</summary>
    public void RegisterPanelLaster<T>(int layer) where T : PanelBase, new() =>
        _panels_later_create.Add(typeof(T).Name, () => Build<T>(layer));

    /// <summary>The names of all panels, built or not.</summary>
    public IReadOnlyCollection<string> Names => [.. _panels.Keys.Union(_panels_later_create.Keys)];

    public bool IsRegistered(string panel_name) =>
        _panels.ContainsKey(panel_name) || _panels_later_create.ContainsKey(panel_name);

    /// <summary>Returns whether a panel of this name exists. If not, the data that names it is wrong, which is logged.</summary>
    public bool CheckName(string panel_name)
    {
        var isKnown = IsRegistered(panel_name);
        if (!isKnown)
            Log.Error($"There is no panel of the name \"{panel_name}\".");
        return isKnown;
    }

    /// <summary>Returns the panel of a name, and builds it if necessary; null if there is none.</summary>
    public PanelBase? Check(string panel_name) =>
        _panels.GetValueOrDefault(panel_name) ?? _panels_later_create.GetValueOrDefault(panel_name)?.Invoke();

    public static PanelBase? GetUIPanel(string name) => instance.Check(name);

    public static T GetUIPanel<T>() where T : PanelBase => Registered<T>(GetUIPanel(typeof(T).Name));

    /// <summary>Returns a panel if it is visible, or else null.</summary>
    public static T? GetShownPanel<T>() where T : PanelBase =>
        instance._panels.Values.OfType<T>().FirstOrDefault(panel => panel.active);

    /// <param name="name">The class name of the panel.</param>
    /// <param name="prevs">The panels to go back to. If it is null or empty, the previous value stays.</param>
    /// <param name="parameters">The arguments for the panel. If it is null or empty, the previous value stays.</param>
    public static PanelBase? ShowUIPanel(string name, PanelBase[]? prevs, string[]? parameters)
    {
        if (!instance.CheckName(name) || instance.Check(name) is not { } panel)
            return null;
        if (prevs is { Length: > 0 })
            panel.prevs = prevs;
        if (parameters is { Length: > 0 })
            panel.parameters = parameters;
        panel.ClearCallbacks();
        if (panel.active)
            panel.DoWhenShownAgain();
        else
            panel.ShowThisPanel();
        return panel;
    }

    public static PanelBase? ShowUIPanel(string name) => ShowUIPanel(name, null, null);

    public static PanelBase? ShowUIPanel(string name, PanelBase[] prevs) => ShowUIPanel(name, prevs, null);

    public static PanelBase? ShowUIPanel(string name, string[] parameters) => ShowUIPanel(name, null, parameters);

    public static T ShowUIPanel<T>() where T : PanelBase => ShowUIPanel<T>(null, null);

    public static T ShowUIPanel<T>(PanelBase[] prevs) where T : PanelBase => ShowUIPanel<T>(prevs, null);

    public static T ShowUIPanel<T>(string[] parameters) where T : PanelBase => ShowUIPanel<T>(null, parameters);

    public static T ShowUIPanel<T>(PanelBase[]? prevs, string[]? parameters) where T : PanelBase =>
        Registered<T>(ShowUIPanel(typeof(T).Name, prevs, parameters));

    public static void HideUIPanel(string name)
    {
        if (instance._panels.TryGetValue(name, out var panel))
            panel.active = false;
    }

    public static void HideUIPanel<T>() where T : PanelBase => HideUIPanel(typeof(T).Name);

    /// <summary>Hides all panels except the fade and the backdrop.</summary>
    public static void HideAllUIPanels() => HideAllBut("");

    public static void HideAllUIPanelsExcep<T>() where T : PanelBase => HideAllBut(typeof(T).Name);

    /// <summary>Shows the texts of all visible panels in the current language.</summary>
    public static void RefreshAllLocalizations()
    {
        foreach (var panel in instance._panels.Values)
        {
            if (panel.active)
                panel.RefreshLocalizations();
        }
    }

    public void Update()
    {
        for (var at = _fadingPanels.Count - 1; at >= 0; at--)
        {
            var panel = _fadingPanels[at];
            panel.Alpha = MathF.Min(1, panel.Alpha + Time.RealDelta * FadeInPerSecond);
            if (panel.Alpha >= 1)
                _fadingPanels.RemoveAt(at);
        }
    }

    internal void FadeIn(PanelBase panel)
    {
        if (!_fadingPanels.Contains(panel))
            _fadingPanels.Add(panel);
    }

    private static void HideAllBut(string name)
    {
        foreach (var panel in instance._panels.Values.ToArray())
        {
            if (panel is not (PanelFadeInOut or PanelBackdrop) && panel.GameObject.Name != name)
                panel.active = false;
        }
    }

    /// <summary>Returns whether a panel is opaque, and not covered by a fade.</summary>
    private bool IsFullyShown(string name) => _panels.GetValueOrDefault(name) is { active: true, Alpha: >= 1 } panel
        && (panel is PanelFadeInOut || _panels.GetValueOrDefault(nameof(PanelFadeInOut)) is not { active: true });

    private T CreateShared<T>(string name) where T : VEComponent, new()
    {
        var shared = CreateChild<T>(name);
        shared.active = false;
        return shared;
    }

    private static T Registered<T>(PanelBase? panel) where T : PanelBase =>
        panel as T ?? throw new InvalidOperationException($"{typeof(T).Name} is not among the game's panels.");

    private T? Build<T>(int layer) where T : PanelBase, new()
    {
        if (!_containers.TryGetValue(layer, out var container))
            return null;
        var panel = container.CreateChild<T>(typeof(T).Name);
        panel.FinishBuilding();
        _panels.Add(typeof(T).Name, panel);
        return panel;
    }
}
