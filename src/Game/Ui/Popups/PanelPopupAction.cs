namespace Quorvanel;

/// <summary>Tells the player something. What happens on OK has to hide it.</summary>
public sealed class PanelPopupAction : PanelPopupInformation
{
    public Action? OnClosePanel;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateConfirmButton(FullStrip, UI_Effect.Close, () => OnClosePanel?.Invoke(), Key.Escape);
    }

    protected internal override void ForgetCaller() => OnClosePanel = null;
}
