namespace Quorvanel;

/// <summary>
/// All screens and popups by the names of their classes, on eight layers. Most are built when they are first needed.
/// </summary>
public sealed partial class PanelsManager : VEComponent, IUpdate
{
    private const int LayerCount = 8;
    private const float FadeInPerSecond = 3.5f;

    private static PanelsManager? _instance;

    private readonly Dictionary<string, PanelBase> _panels = [];
    private readonly Dictionary<int, Transform> _containers = [];
    private readonly Dictionary<string, Func<PanelBase?>> _panels_later_create = [];

    /// <summary>Shown panels that are not fully opaque yet.</summary>
    private readonly List<PanelBase> _fadingPanels = [];

    private PanelCells? _cells;
    private PanelPreview? _preview;

    public static PanelsManager instance
    {
        get
        {
            if (_instance is not { IsDestroyed: false })
            {
                _instance = VEPersistent.instance.CreateChild<PanelsManager>("UIPanels");
                _instance.InitVEComponent();
            }
            return _instance;
        }
    }

    /// <summary>The grid for item lists. One panel at a time borrows it.</summary>
    public static PanelCells cells => instance._cells ??= instance.CreateShared<PanelCells>("SharedCells");

    /// <summary>The turntable for items, which is borrowed in the same way.</summary>
    public static PanelPreview preview => instance._preview ??= instance.CreateShared<PanelPreview>("SharedPreview");

    /// <summary>What darkens the screen between two scenes.</summary>
    public static PanelFadeInOut fade => GetUIPanel<PanelFadeInOut>();

    /// <summary>The camera of the preview while that is shown, or else the world's.</summary>
    public static Transform? PreviewCamera =>
        instance._preview is { activeInHierarchy: true } shown ? shown.model.cameraTransform : VECamera.cameraTransform;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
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

    // Nobody is to find panels that are gone.
    protected override void OnDestroy() => _panels.Clear();

    /// <summary>Builds a panel now.</summary>
    public void RegisterPanel<T>(int layer) where T : PanelBase, new() => Build<T>(layer);

    /// <summary>Has a panel built when it is first asked for.</summary>
    public void RegisterPanelLaster<T>(int layer) where T : PanelBase, new() =>
        _panels_later_create.Add(typeof(T).Name, () => Build<T>(layer));

    /// <summary>The names of all panels, built or not.</summary>
    public IReadOnlyCollection<string> Names => [.. _panels.Keys.Union(_panels_later_create.Keys)];

    public bool IsRegistered(string panel_name) =>
        _panels.ContainsKey(panel_name) || _panels_later_create.ContainsKey(panel_name);

    /// <summary>Whether there is a panel of the name that some data gives. If not, that is an error in the data, and logged.</summary>
    public bool CheckName(string panel_name)
    {
        var isKnown = IsRegistered(panel_name);
        if (!isKnown)
            Log.Error($"There is no panel of the name \"{panel_name}\".");
        return isKnown;
    }

    /// <summary>The panel of a name, built now if need be; null if there is none.</summary>
    public PanelBase? Check(string panel_name) =>
        _panels.GetValueOrDefault(panel_name) ?? _panels_later_create.GetValueOrDefault(panel_name)?.Invoke();

    public static PanelBase? GetUIPanel(string name) => instance.Check(name);

    public static T GetUIPanel<T>() where T : PanelBase => Registered<T>(GetUIPanel(typeof(T).Name));

    /// <summary>Null unless the panel stands on the screen.</summary>
    public static T? GetShownPanel<T>() where T : PanelBase =>
        instance._panels.Values.OfType<T>().FirstOrDefault(panel => panel.active);

    /// <param name="name">The name of its class.</param>
    /// <param name="prevs">The panels to go back to; if there are none, those of the last time hold.</param>
    /// <param name="parameters">What the panel is told; if there are none, those of the last time hold.</param>
    public static PanelBase? ShowUIPanel(string name, PanelBase[]? prevs, string[]? parameters)
    {
        if (!instance.CheckName(name) || instance.Check(name) is not { } panel)
            return null;
        if (prevs is { Length: > 0 })
            panel.prevs = prevs;
        if (parameters is { Length: > 0 })
            panel.parameters = parameters;
        panel.ForgetCaller();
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

    /// <summary>Hides all but the fade and the backdrop.</summary>
    public static void HideAllUIPanels() => HideAllBut("");

    public static void HideAllUIPanelsExcep<T>() where T : PanelBase => HideAllBut(typeof(T).Name);

    /// <summary>Whether anything but full screens is shown.</summary>
    public static bool HasUpLayerPanelVisible() =>
        instance._panels.Values.Any(panel => panel.active && panel.layer != VEConfiguration.LayerUIPanel1);

    /// <summary>Shows the texts of all visible panels in the language that was just chosen.</summary>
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

    /// <summary>Whether a panel is opaque, and no fade lies over it.</summary>
    private bool IsFullyShown(string name) => _panels.GetValueOrDefault(name) is { active: true, Alpha: >= 1 } panel
        && (panel is PanelFadeInOut || _panels.GetValueOrDefault(nameof(PanelFadeInOut)) is not { active: true });

    private T CreateShared<T>(string name) where T : VEComponent, new()
    {
        var shared = CreateChild<T>(name);
        shared.InitVEComponent();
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
        panel.InitVEComponent();
        panel.FinishBuilding();
        _panels.Add(typeof(T).Name, panel);
        return panel;
    }
}
