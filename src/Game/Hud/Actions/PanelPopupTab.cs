namespace Quorvanel;

/// <summary>The base of all tabs of <see cref="PanelPopupActions"/>.</summary>
internal abstract class PanelPopupTab : VEComponent
{
    /// <summary>The number of widget depths that a tab may use.</summary>
    public const int Depths = 20;

    protected int depth;

    protected PanelPopupActions Popup { get; private set; } = null!;

    protected override void InitVEComponent()
    {
        depth = widget.Depth + 1;
        Popup = GameObject.GetComponentInParents<PanelPopupActions>()!;
    }

    /// <summary>Refreshes the tab when it is opened, and sets the action of the popup's right button.</summary>
    public abstract void RefreshTab();

    protected static void PlayChooseSound() => VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
}
