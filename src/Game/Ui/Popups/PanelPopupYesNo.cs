namespace Quorvanel;

/// <summary>
/// Asks the player something. It closes on either answer; given a second parameter, such as "KEEPACTIVE", it stays open
/// after a yes.
/// </summary>
public sealed class PanelPopupYesNo : PanelPopupInformation
{
    public Action? OnButtonYes;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateBackButton(LeftHalf, Close);
        CreateConfirmButton(RightHalf, UI_Effect.Click, Confirm);
    }

    protected internal override void ForgetCaller() => OnButtonYes = null;

    private void Confirm()
    {
        // The action may ask the next question on this same popup.
        if (parameters is not { Length: > 1 })
            Close();
        OnButtonYes?.Invoke();
    }
}
