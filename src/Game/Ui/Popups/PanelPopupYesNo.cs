namespace Quorvanel;

/// <summary>
/// A dialog with a question and the buttons yes and no. Both close it; if it has a second parameter, such as "KEEPACTIVE", it
/// stays open after a yes.
/// </summary>
public sealed class PanelPopupYesNo : PanelPopupInformation
{
    public Action? OnButtonYes;

    private Button _confirm = null!;
    private Button _destroy = null!;

    /// <summary>
    /// Asks for confirmation before something is deleted: the button for yes is red, and Enter does not press it.
    /// </summary>
    public static void AskToDestroy(string question, Action destroy)
    {
        var popup = PanelsManager.ShowUIPanel<PanelPopupYesNo>([question]);
        popup.OnButtonYes = destroy;
        popup.ShowButtonFor(destroys: true);
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateBackButton(LeftHalf, Close);
        _confirm = CreateConfirmButton(RightHalf, UI_Effect.Click, Confirm);
        _destroy = CreateDestroyButton(RightHalf, Confirm);
    }

    protected internal override void ClearCallbacks()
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
        // The dialog closes first, because the callback may show it again with the next question.
        if (parameters is not { Length: > 1 })
            Close();
        OnButtonYes?.Invoke();
    }
}
