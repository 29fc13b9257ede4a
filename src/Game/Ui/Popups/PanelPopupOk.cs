namespace Quorvanel;

/// <summary>Tells the player something.</summary>
public sealed class PanelPopupOk : PanelPopupInformation
{
    public override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateConfirmButton(FullStrip, UI_Effect.Close, Close, Key.Escape);
    }
}
