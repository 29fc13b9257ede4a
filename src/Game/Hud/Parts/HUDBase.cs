namespace Quorvanel;

/// <summary>A part of <see cref="PanelHUD"/>. It is built once, and its hooks are called only while it is switched on.</summary>
public abstract class HUDBase : VEComponent
{
    protected Widget root = null!;

    /// <summary>The next free depth for the part's widgets.</summary>
    protected int depth;

    protected static PanelHUD Hud => PanelsManager.GetUIPanel<PanelHUD>();

    protected static HUDShortcuts Shortcuts => Hud.shortcuts;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        root = GameObject.GetComponent<Widget>()!;
        depth = root.Depth + 1;
    }

    /// <summary>The panel is shown. What the player is to hold is chosen here; his model is refreshed afterwards.</summary>
    public virtual void OnPanelHUDActivated() { }

    public virtual void OnPanelHUDUpdated() { }

    /// <summary>The player's shortcuts, or their counts, have changed.</summary>
    public virtual void RefreshShortcuts() { }
}
