namespace Quorvanel;

/// <summary>The base of dialogs about a block of the world. They replace the HUD, and return to it when they close.</summary>
public abstract class PanelPopupBlock : PanelPopup
{
    /// <summary>Opens a dialog in place of the HUD.</summary>
    /// <param name="prepare">Callback that tells the dialog which block it is about, before it is shown.</param>
    /// <returns>False if the HUD is not visible.</returns>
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
