namespace Quorvanel;

/// <summary>
/// A screen or a popup. It is built once, when it is first needed, and then shown and hidden. Whatever it shows stands
/// on <see cref="_root"/>, each widget at the next depth of <see cref="_depth"/>.
/// </summary>
public abstract class PanelBase : VEComponent
{
    public const int BORDER_GAP = 12;
    public const int PANEL_BORDER = 4;
    public const int BUTTON_WIDTH = 180;
    public const int BUTTON_HEIGHT = 80;

    private const int RibbonWidth = 192;

    /// <summary>What the last one who showed it wanted to tell, if anything.</summary>
    public string[]? parameters;

    /// <summary>The panels to go back to.</summary>
    public PanelBase[]? prevs;

    /// <summary>The key of each label whose text follows the player's language.</summary>
    public readonly Dictionary<Label, string> localizations = [];

    protected WidgetPanel _panel = null!;

    /// <summary>Keeps touches from everything below the panel.</summary>
    protected Widget _mask = null!;

    protected Widget _root = null!;
    protected int _depth;

    private bool _isBuilt;

    /// <summary>How opaque it is, 0 to 1.</summary>
    public float Alpha
    {
        get => _panel.Opacity;
        set => _panel.Opacity = value;
    }

    public override void InitVEComponent()
    {
        base.InitVEComponent();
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

    /// <summary>Leaves the panel for those it was opened from.</summary>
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

    /// <summary>Fills the panel for a new showing.</summary>
    protected virtual void DoBeforeShown() { }

    /// <summary>Drops the actions that the last one who showed the panel has set; the next one sets his own.</summary>
    protected internal virtual void ForgetCaller() { }

    /// <summary>It is asked for while it stands there already.</summary>
    protected internal virtual void DoWhenShownAgain() { }

    protected virtual void DoWhenEnable() { }

    protected virtual void DoWhenDisable() { }

    /// <summary>Hides the panel when all of it has been built; from now on it is told when it comes and goes.</summary>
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

    /// <summary>Hangs a festive ribbon, or a chain of lights, along a strip and a little past its ends.</summary>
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
