namespace Quorvanel;

/// <summary>A part of <see cref="PanelHUD"/>. It is built once, and its hooks are called only while it is switched on.</summary>
public abstract class HUDBase : VEComponent
{
    protected const int BORDER_GAP = PanelBase.BORDER_GAP, BUTTON_HEIGHT = PanelBase.BUTTON_HEIGHT;

    /// <summary>As large as the screen.</summary>
    protected Widget root = null!;

    /// <summary>The next free depth for the part's widgets.</summary>
    protected int depth;

    /// <summary>Where it lies among the parts. The hooks of lower ones are called first.</summary>
    public int Depth => root.Depth;

    protected static PanelHUD Hud => PanelHUD.Instance;

    protected static HUDShortcuts Shortcuts => Hud.shortcuts;

    protected static HUDButtons Buttons => Hud.buttons;

    protected static HUDInformation Information => Hud.information;

    protected static LocalPlayer Player => PlayersManager.localPlayer;

    /// <summary>The band along the top, at whose right end the buttons stand.</summary>
    protected Rect TopBand => root.ShrinkTop(BORDER_GAP, BORDER_GAP, BORDER_GAP + BUTTON_HEIGHT, BORDER_GAP);

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        root = GameObject.GetComponent<Widget>()!;
        depth = root.Depth + 1;
    }

    /// <summary>The panel is shown. A part shows the state of game and player, and changes neither.</summary>
    public virtual void OnPanelHUDActivated() { }

    /// <summary>The panel is hidden.</summary>
    public virtual void OnPanelHUDDeActivated() { }

    public virtual void OnPanelHUDUpdated() { }

    /// <summary>What the player holds has changed, or the shortcuts or their counts have.</summary>
    public virtual void RefreshShortcuts() { }

    /// <summary>Shows or hides a widget, if there is one.</summary>
    protected static void SetVisible(Widget? widget, bool visible) => widget?.SetActive(visible);
}
