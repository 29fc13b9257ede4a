namespace Quorvanel;

/// <summary>A dialog with a message and an OK button.</summary>
public sealed class PanelPopupOk : PanelPopupInformation
{
    /// <summary>Plays the sound of an error, and shows why the player's request was refused.</summary>
    public static void Refuse(string reason)
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Error);
        PanelsManager.ShowUIPanel<PanelPopupOk>([reason]);
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateConfirmButton(FullStrip, UI_Effect.Close, Close, Key.Escape);
    }
}
