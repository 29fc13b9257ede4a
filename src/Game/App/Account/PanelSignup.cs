/*
 * Turns a guest into a named account, either from the start screen or from the account card. The
 * confirm button is enabled only while each consent tick is set. Confirm checks the input and
 * starts SignUp, which registers the name and then continues by where the player came from: into
 * the lobby if there is a current Authentication, otherwise back to the card with a backup.
 */
namespace Quorvanel;

/// <summary>Gives a guest's account a name and a password, and backs it up for the first time.</summary>
public sealed class PanelSignup : PanelAccountDialog
{
    /// <summary>The domain of the placeholder addresses. ".invalid" is reserved for addresses that can't exist.</summary>
    private const string PlaceholderDomain = "no-mail.invalid";

    private TextInput _input_name = null!;
    private TextInput _input_password = null!;
    private TextInput _input_password_2 = null!;
    private TextInput _input_email = null!;
    private Sprite[] _ticks = [];
    private Button _btn_confirm = null!;
    private GameTask? _signup;

    /// <summary>
    /// All is true for an empty array, so the answer means something only after InitVEComponent has
    /// filled _ticks.
    /// </summary>
    private bool HasConsent => _ticks.All(tick => tick.GetActive());

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(DialogWidth, 340, "sign_up");
        _input_name = CreateUserNameRow(0);
        _input_password = CreatePasswordRow(1, "room_password");
        _input_password_2 = CreatePasswordRow(2, "password_again");
        _input_email = CreateInputRow(3, "email_optional");
        _ticks = CreateConsentRow(332, RefreshConfirm);
        CreateBackButton(LeftHalf, BackToChoices);
        _btn_confirm = CreateConfirmButton(RightHalf, UI_Effect.Click, Confirm);
    }

    protected override void DoBeforeShown()
    {
        foreach (var input in new[] { _input_name, _input_password, _input_password_2, _input_email })
            input.Value = "";
        // Consent has to be given anew at each showing. The ticks are cleared before
        // RefreshConfirm, which would otherwise enable the button by their old state.
        foreach (var tick in _ticks)
            tick.SetActive(false);
        RefreshConfirm();
        TakeFocus(_input_name);
        // The mask is used only without a current Authentication, the same condition by which
        // SignUp later chooses its ending.
        _bgMask.SetActive(Authentication.Current == null);
    }

    private void RefreshConfirm() => _btn_confirm.SetIsEnabled(HasConsent);

    private void Confirm()
    {
        // Consent is tested here as well as by the state of the button, and a click during a
        // running signup is ignored.
        if (!HasConsent || _signup is { IsRunning: true })
            return;
        // The mail address is optional. An empty field is replaced by an address with a new GUID,
        // so two players without mail don't share one. It then passes the same check as a typed
        // address.
        var email = _input_email.Value.Trim() is { Length: > 0 } typed ? typed : $"{Guid.NewGuid()}@{PlaceholderDomain}";
        var name = _input_name.Value.Trim();
        var password = _input_password.Value.Trim();
        if (!AccountRules.IsEmail(email))
            CorrectAfter(AccountMessages.ShowError("signup_mail_error"), _input_email);
        else if (!AccountRules.IsUserName(name))
            CorrectAfter(AccountMessages.ShowError("signup_name_error"), _input_name);
        else if (!AccountRules.IsPassword(password))
            CorrectAfter(AccountMessages.ShowError("signup_password_error"), _input_password);
        else if (password != _input_password_2.Value.Trim())
            CorrectAfter(AccountMessages.ShowError("signup_passwords_differ"), _input_password_2);
        else
            _signup = Run(SignUp(name, password, email));
    }

    private IEnumerator<Wait> SignUp(string name, string password, string email)
    {
        AccountMessages.ShowProgress("signup_running");
        // On the start screen, ReturnToLostAccount has to finish before the name is sent, so that
        // the signup applies to the session it leaves behind.
        if (Authentication.Current is { } start)
            yield return Run(start.ReturnToLostAccount(name));
        var signup = Backend.Accounts.AddUserNameAsync(name, password, email);
        yield return Wait.For(signup);
        if (signup.Result.Failed)
        {
            var reason = AccountMessages.Describe(signup.Result.Error.Code);
            CorrectAfter(AccountMessages.ShowMessage("signup_failed", reason), _input_name);
            yield break;
        }
        // The name in the server's answer takes precedence over the typed one, which is used only
        // if the answer has none.
        Authentication.OnPlayerSignup(signup.Result.Value.UserName ?? name);
        Close();
        // The lobby is asked to make the first backup when the player comes from the start screen.
        // On the other path the card is refreshed to show the new name and buttons, and the backup
        // runs here.
        if (Authentication.Current is { } scene)
        {
            scene.EnterLobbyScene(backsUp: true);
            yield break;
        }
        PanelsManager.GetUIPanel<PanelPopupBasic>().RefreshAccount();
        yield return Run(VEPlayerData.BackingUpGameData(show_success: true));
    }
}
