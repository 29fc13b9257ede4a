namespace Quorvanel;

/// <summary>
/// A screen or a popup. It is built once, when it is first needed, and then shown and hidden. Its widgets are children of
/// <see cref="_root"/>, each at the next depth of <see cref="_depth"/>.
/// </summary>
public abstract class PanelBase : VEComponent
{
    public const int BORDER_GAP = 12;
    public const int PANEL_BORDER = 4;
    public const int BUTTON_WIDTH = 180;
    public const int BUTTON_HEIGHT = 80;

    private const int RibbonWidth = 192;

    /// <summary>The arguments of the last caller that showed the panel, if there were any.</summary>
    public string[]? parameters;

    /// <summary>The panels that are shown when the player leaves this one.</summary>
    public PanelBase[]? prevs;

    /// <summary>The localization key of each label that follows the player's language.</summary>
    public readonly Dictionary<Label, string> localizations = [];

    protected WidgetPanel _panel = null!;

    /// <summary>Blocks touches on everything below the panel.</summary>
    protected Widget _mask = null!;

    protected Widget _root = null!;
    protected int _depth;

    private bool _isBuilt;

    /// <summary>The panel's opacity, from 0 to 1.</summary>
    public float Alpha
    {
        get => _panel.Opacity;
        set => _panel.Opacity = value;
    }

    protected override void InitVEComponent()
    {
        _panel = GameObject.AddComponent<WidgetPanel>();
        _panel.Depth = 1;
        _depth = 0;
        _mask = Transform.CreateWidget(_depth++, VEConfiguration.ScreenRect);
        _mask.AttackCollider();
        _root = Transform.CreateWidget(_depth++, VEConfiguration.ScreenRect);
    }

    public void ShowThisPanel()
    {
        if (active)
            return;
        RefreshLocalizations();
        Alpha = 0;
        active = true;
        DoBeforeShown();
        PanelsManager.instance.FadeIn(this);
    }

    /// <summary>Shows a screen in place of this panel. The back button there returns to this panel.</summary>
    public void OpenScreen<T>() where T : PanelBase => OpenScreen(typeof(T).Name);

    /// <inheritdoc cref="OpenScreen{T}"/>
    public void OpenScreen(string name)
    {
        if (!PanelsManager.instance.CheckName(name))
            return;
        active = false;
        PanelsManager.ShowUIPanel(name, [this]);
    }

    /// <summary>Hides the panel and shows the ones from which it was opened.</summary>
    public void ShowPrevPanels()
    {
        active = false;
        foreach (var prev in prevs ?? [])
            prev.ShowThisPanel();
    }

    public virtual void RefreshLocalizations()
    {
        foreach (var (label, key) in localizations)
            label.Text = VELocalization.Get(key);
    }

    /// <summary>Refreshes the content each time the panel is about to be shown.</summary>
    protected virtual void DoBeforeShown() { }

    /// <summary>Removes the callbacks of the previous caller, before a new one shows the panel.</summary>
    protected internal virtual void ClearCallbacks() { }

    /// <summary>Refreshes the content when a caller shows the panel while it is already visible.</summary>
    protected internal virtual void DoWhenShownAgain() { }

    protected virtual void DoWhenEnable() { }

    protected virtual void DoWhenDisable() { }

    /// <summary>Hides the panel after it was built. From now on its methods for being enabled and disabled are called.</summary>
    internal void FinishBuilding()
    {
        active = false;
        _isBuilt = true;
    }

    protected sealed override void OnEnable()
    {
        if (_isBuilt)
            DoWhenEnable();
    }

    protected sealed override void OnDisable()
    {
        if (_isBuilt)
            DoWhenDisable();
    }

    /// <summary>Hangs festive ribbons, or chains of lights, along a strip and a little beyond its ends.</summary>
    protected void CreateRibbons(Widget root_ribbons, bool light)
    {
        var last = (root_ribbons.Width + RibbonWidth - 1) / RibbonWidth;
        for (var i = 0; i <= last; i++)
        {
            var x = (i - last / 2f) * RibbonWidth;
            var name = light ? "Lights" : i % 2 == 0 ? "RibbonXmas1" : "RibbonXmas2";
            root_ribbons.CreateSimpleSprite(_depth++, name, new Vector3(x, 0, 0)).SetSize(RibbonWidth, 54);
        }
    }
}
