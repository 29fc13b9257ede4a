/*
 * Serves three tasks with one dialog, whose texts and server call depend on Operation. Show sets
 * the operation and opens the panel, and DoBeforeShown picks the texts and resets the input.
 * Confirm checks the address and starts one of two coroutines, which block the screen while the
 * server answers. Both end in ShowResult, which either swaps the input for the result or leaves it
 * open with the reason of the failure.
 */
namespace Quorvanel;

public enum PanelEmailOperation { ChangePassword, ChangeEmail, FogotPassword }

/// <summary>Asks for a mail address, either to send a link for a new password to, or to store as the account's own.</summary>
public sealed class PanelEmailOperations : PanelAccountDialog
{
    /// <summary>
    /// DoBeforeShown looks the operation up without a check, so a new enum value needs an entry
    /// here, or showing the panel throws.
    /// </summary>
    private static readonly Dictionary<PanelEmailOperation, (string Title, string Information, string Result)> _keys = new()
    {
        [PanelEmailOperation.ChangePassword] = ("change_password", "input_email_1", "mail_info_2"),
        [PanelEmailOperation.ChangeEmail] = ("change_email", "input_email_2", "mail_info_3"),
        [PanelEmailOperation.FogotPassword] = ("reset_password", "input_email", "mail_info_1"),
    };

    private Widget _root_input = null!;
    private Widget _root_result = null!;
    private Label _label_information = null!;
    private Label _label_result = null!;
    private TextInput _input_email = null!;
    private Button _btn_confirm = null!;
    private Button _btn_cancel = null!;
    private Button _btn_close = null!;

    public PanelEmailOperation Operation { get; private set; }

    public static void Show(PanelEmailOperation operation)
    {
        // The operation has to be set before the panel is shown, because DoBeforeShown chooses the
        // texts by it.
        PanelsManager.GetUIPanel<PanelEmailOperations>().Operation = operation;
        PanelsManager.ShowUIPanel<PanelEmailOperations>();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(740, 140);

        _root_input = CreateRow(FirstRow, 200);
        _label_information = _root_input.CreateLabel(Font_Style.Regular, _depth++, 26, _root_input.ShrinkTop(0, 0, 42, 0));
        _input_email = CreateTextInput(_root_input, "email", _root_input.ShrinkBottom(0, 0, 12, 68));

        // This row takes the same place as the input row. ShowResult keeps just one of them
        // active.
        _root_result = CreateRow(FirstRow, 200);
        _root_result.CreateSimpleSprite(_depth++, "IconYes", 66, 52, new Vector3(0, 32, 0));
        var strip = _root_result.CreateSlicedSprite(_depth++, "PanelDarkPlane", _root_result.ShrinkBottom(0, 0, 12, 56));
        _label_result = strip.CreateLabel(Font_Style.Regular, _depth++, 30, strip.ShrinkRect(BORDER_GAP, BORDER_GAP, 0, 0));

        // The close button fills the strip that the cancel and confirm buttons share, so it may
        // only be active while those two are not.
        _btn_close = CreateBackButton(FullStrip, Close);
        _btn_cancel = CreateBackButton(LeftHalf, Close);
        _btn_confirm = CreateConfirmButton(RightHalf, UI_Effect.Click, Confirm);
    }

    protected override void DoBeforeShown()
    {
        var keys = _keys[Operation];
        _headerLabel.Text = VELocalization.Get(keys.Title);
        _label_information.Text = VELocalization.Get(keys.Information);
        _label_result.Text = VELocalization.Get(keys.Result);
        _input_email.Value = "";
        ShowResult(false);
        TakeFocus(_input_email);
    }

    private void ShowResult(bool isDone)
    {
        _root_input.SetActive(!isDone);
        _btn_cancel.SetActive(!isDone);
        _btn_confirm.SetActive(!isDone);
        _root_result.SetActive(isDone);
        _btn_close.SetActive(isDone);
    }

    /// <summary>
    /// The failure replaces the instruction above the input, and stays there until another failure
    /// or the next showing of the panel.
    /// </summary>
    private void ShowFailure(string text) => _label_information.Text = VEColors.SingleColorText(text, VEColors.red);

    private void Confirm()
    {
        var email = _input_email.Value.Trim();
        // Only ChangeEmail stores the address. The other two operations both send a link to it,
        // and differ in their texts alone.
        if (AccountRules.IsEmail(email))
            Run(Operation == PanelEmailOperation.ChangeEmail ? ChangeEmail(email) : SendLink(email));
        else
            ShowFailure(VELocalization.Get("mail_no"));
    }

    private IEnumerator<Wait> ChangeEmail(string email)
    {
        PanelsManager.ShowUIPanel<PanelBlocking>();
        var call = Backend.Accounts.SetContactEmailAsync(email);
        yield return Wait.For(call);
        ShowResult(call.Result.Error);
    }

    private IEnumerator<Wait> SendLink(string email)
    {
        PanelsManager.ShowUIPanel<PanelBlocking>();
        var call = Backend.Accounts.SendRecoveryEmailAsync(email);
        yield return Wait.For(call);
        ShowResult(call.Result.Error);
        // A call without a value ends here, with the failure still on the panel. So does a success
        // without an outbox, which leaves the result visible. Only when the answer names an outbox
        // folder does the panel close, and a message shows the folder instead.
        if (call.Result.Value?.Outbox is not { } folder)
            yield break;
        Close();
        AccountMessages.ShowMessage("mail_in_outbox", folder);
    }

    /// <summary>
    /// Takes the outcome of a server call. The blocking panel goes first in either case, so that
    /// the player can correct the address or close the dialog.
    /// </summary>
    private void ShowResult(ServiceError? error)
    {
        PanelsManager.HideUIPanel<PanelBlocking>();
        if (error != null)
            ShowFailure(AccountMessages.Describe(error.Code));
        else
            ShowResult(true);
    }
}
