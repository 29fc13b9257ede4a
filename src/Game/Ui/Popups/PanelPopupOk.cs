namespace Quorvanel;

/// <summary>Tells the player something.</summary>
public sealed class PanelPopupOk : PanelPopupInformation
{
    /// <summary>Tells him, with the sound of an error, why what he asked for is not done.</summary>
    public static void Refuse(string reason)
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Error);
        PanelsManager.ShowUIPanel<PanelPopupOk>([reason]);
    }

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateConfirmButton(FullStrip, UI_Effect.Close, Close, Key.Escape);
    }
}
