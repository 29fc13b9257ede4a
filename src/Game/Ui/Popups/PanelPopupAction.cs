namespace Quorvanel;

/// <summary>A dialog with a message and an OK button, whose action has to hide the dialog.</summary>
public sealed class PanelPopupAction : PanelPopupInformation
{
    public Action? OnClosePanel;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateConfirmButton(FullStrip, UI_Effect.Close, () => OnClosePanel?.Invoke(), Key.Escape);
    }

    protected internal override void ClearCallbacks() => OnClosePanel = null;
}
