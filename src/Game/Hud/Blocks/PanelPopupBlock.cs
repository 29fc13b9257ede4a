namespace Quorvanel;

/// <summary>A dialog about a block of the world. It stands in place of the HUD, and leads back to it.</summary>
public abstract class PanelPopupBlock : PanelPopup
{
    /// <summary>Opens a dialog from the HUD.</summary>
    /// <param name="prepare">Tells it which block it is about, before it is shown.</param>
    /// <returns>False when the HUD is not there.</returns>
    public static bool Open<T>(Action<T> prepare) where T : PanelPopupBlock
    {
        if (PanelsManager.GetShownPanel<PanelHUD>() is not { } hud)
            return false;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
        hud.active = false;
        prepare(PanelsManager.GetUIPanel<T>());
        PanelsManager.ShowUIPanel<T>();
        return true;
    }

    protected void BackToHud()
    {
        PanelsManager.ShowUIPanel<PanelHUD>();
        Close();
    }
}
