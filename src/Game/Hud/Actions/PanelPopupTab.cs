namespace Quorvanel;

/// <summary>A page of <see cref="PanelPopupActions"/>.</summary>
internal abstract class PanelPopupTab : VEComponent
{
    /// <summary>How many depths a page may take.</summary>
    public const int Depths = 20;

    protected Widget root = null!;
    protected int depth;

    protected PanelPopupActions Popup { get; private set; } = null!;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        root = GameObject.GetComponent<Widget>()!;
        depth = root.Depth + 1;
        Popup = GameObject.GetComponentInParents<PanelPopupActions>()!;
    }

    /// <summary>It has become the open one: it fills itself, and arms the popup's right button.</summary>
    public abstract void RefreshTab();

    protected static void PlayChooseSound() => VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
}
