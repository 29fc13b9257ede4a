namespace Quorvanel;

/// <summary>
/// The base of all parts of <see cref="PanelHUD"/>. A part is as large as the screen. It is built once, and its
/// callbacks run only while it is enabled.
/// </summary>
public abstract class HUDBase : VEComponent
{
    protected const int BORDER_GAP = PanelBase.BORDER_GAP, BUTTON_HEIGHT = PanelBase.BUTTON_HEIGHT;

    /// <summary>The next free depth for the part's widgets.</summary>
    protected int depth;

    /// <summary>The part's depth in the HUD. The callbacks of lower parts run first.</summary>
    public int Depth => widget.Depth;

    protected static PanelHUD Hud => PanelHUD.Instance;

    protected static HUDShortcuts Shortcuts => Hud.shortcuts;

    protected static HUDButtons Buttons => Hud.buttons;

    protected static HUDInformation Information => Hud.information;

    protected static LocalPlayer Player => PlayersManager.localPlayer;

    /// <summary>The strip along the top edge of the screen. The buttons are at its right end.</summary>
    protected Rect TopBand => widget.ShrinkTop(BORDER_GAP, BORDER_GAP, BORDER_GAP + BUTTON_HEIGHT, BORDER_GAP);

    protected override void InitVEComponent() => depth = widget.Depth + 1;

    /// <summary>
    /// Called when the HUD is shown. A part displays the state of the game and of the player, and never changes it.
    /// </summary>
    public virtual void OnPanelHUDActivated() { }

    /// <summary>Called when the HUD is hidden.</summary>
    public virtual void OnPanelHUDDeActivated() { }

    public virtual void OnPanelHUDUpdated() { }

    /// <summary>Called when the player's held item, the hotbar or one of its counts has changed.</summary>
    public virtual void RefreshShortcuts() { }

    /// <summary>Shows or hides a widget, if there is one.</summary>
    protected static void SetVisible(Widget? widget, bool visible) => widget?.SetActive(visible);
}
