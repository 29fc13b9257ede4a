namespace Quorvanel;

/// <summary>
/// Asks the player something. It closes on either answer; given a second parameter, such as "KEEPACTIVE", it stays open
/// after a yes.
/// </summary>
public sealed class PanelPopupYesNo : PanelPopupInformation
{
    public Action? OnButtonYes;

    private Button _confirm = null!;
    private Button _destroy = null!;

    /// <summary>Asks before something is lost for good: the button for yes is red, and Enter does not press it.</summary>
    public static void AskToDestroy(string question, Action destroy)
    {
        var popup = PanelsManager.ShowUIPanel<PanelPopupYesNo>([question]);
        popup.OnButtonYes = destroy;
        popup.ShowButtonFor(destroys: true);
    }

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateBackButton(LeftHalf, Close);
        _confirm = CreateConfirmButton(RightHalf, UI_Effect.Click, Confirm);
        _destroy = CreateDestroyButton(RightHalf, Confirm);
    }

    protected internal override void ForgetCaller()
    {
        OnButtonYes = null;
        ShowButtonFor(destroys: false);
    }

    private void ShowButtonFor(bool destroys)
    {
        _confirm.GameObject.IsActive = !destroys;
        _destroy.GameObject.IsActive = destroys;
    }

    private void Confirm()
    {
        // The action may ask the next question on this same popup.
        if (parameters is not { Length: > 1 })
            Close();
        OnButtonYes?.Invoke();
    }
}
