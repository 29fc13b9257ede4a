/*
 * Takes a name and a password, checks their form on this machine, and lets the server decide.
 * Confirm starts LogIn, which makes sure there is a connection and sends the credentials. On
 * success OnLogin restores the player's data, and only then makes the account the current one and
 * enters the lobby. A failure ends in a message, after which the player can correct a field.
 */
namespace Quorvanel;

/// <summary>Logs in to a named account, and downloads the player's data to this machine.</summary>
public sealed class PanelLogin : PanelAccountDialog
{
    private TextInput _input_name = null!;
    private TextInput _input_password = null!;
    /// <summary>
    /// Kept so that Confirm can tell whether an attempt is still running, and ignore another click
    /// until it ends.
    /// </summary>
    private GameTask? _login;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(DialogWidth, 214, "login_text");
        _bgMask.SetActive(false);
        _input_name = CreateUserNameRow(0);
        _input_password = CreatePasswordRow(1, "room_password");

        var row = CreateRow(FirstRow + 2 * RowHeight, FirstRow + 3 * RowHeight);
        row.CreateSlicedSprite(_depth++, "PanelDarkPlane", row.ShrinkRect(0, 0, 4, 4));
        var link = CreateLink(row, "fogot_pass", 28, row.ShrinkRect(4), Font_Alignment.Center, UI_Effect.Click, AskForRecovery);
        link.Color = VEColors.aqua;

        CreateBackButton(LeftHalf, BackToChoices);
        CreateConfirmButton(RightHalf, UI_Effect.Click, Confirm);
    }

    protected override void DoBeforeShown()
    {
        _input_name.Value = "";
        _input_password.Value = "";
        TakeFocus(_input_name);
    }

    private void AskForRecovery() => PanelEmailOperations.Show(PanelEmailOperation.FogotPassword);

    private void Confirm()
    {
        var name = _input_name.Value.Trim();
        var password = _input_password.Value.Trim();
        // The rules are tested in the order of the fields, so only the first mistake is reported,
        // and CorrectAfter gets the field it belongs to.
        if (!AccountRules.IsUserName(name))
            CorrectAfter(AccountMessages.ShowError("logon_error_1"), _input_name);
        else if (!AccountRules.IsPassword(password))
            CorrectAfter(AccountMessages.ShowError("logon_error_2"), _input_password);
        else if (_login is not { IsRunning: true })
            _login = Run(LogIn(name, password));
    }

    private IEnumerator<Wait> LogIn(string name, string password)
    {
        AccountMessages.ShowProgress("logon_error_3");
        // Without an HTTP link the scene's own login has to finish first. This relies on
        // Authentication.Current being set.
        if (Backend.Link.Http == null)
            yield return Run(Authentication.Current!.LogIn());
        var login = Backend.Accounts.LoginWithPasswordAsync(name, password, Backend.DeviceKey);
        yield return Wait.For(login);
        // An answer counts as a login only if it has an account with a well-formed session id. One
        // that has neither such an account nor an error is reported as ServerFailed.
        if (login.Result.Value?.Account is { } account && AccountRules.IsId(account.SessionId))
        {
            yield return Run(OnLogin(account));
            yield break;
        }
        var error = login.Result.Error?.Code ?? ServiceErrorCode.ServerFailed;
        var reason = AccountMessages.Describe(error);
        // If a session is known for this name although the server refuses the name or password,
        // the message gets a second line about the missing account.
        if (error == ServiceErrorCode.InvalidUsernameOrPassword && Authentication.SessionOf(name) != null)
            reason += $"\n{VELocalization.Get("account_missing")}";
        CorrectAfter(AccountMessages.ShowMessage("logon_error_4", reason), _input_password);
    }

    private static IEnumerator<Wait> OnLogin(AccountInfo account)
    {
        var scene = Authentication.Current!;
        // An iterator can't return a value, so the callback reports success. If the restore ends
        // without calling it, this stays false and the account isn't switched.
        var isRestored = false;
        yield return Run(VEPlayerData.RestoreGameData(account, () => isRestored = true));
        if (!isRestored)
        {
            // Log back in to the previous account, whose folder the session still uses.
            PanelsManager.ShowUIPanel<PanelBlocking>();
            yield return Run(scene.LogIn());
            PanelsManager.HideUIPanel<PanelBlocking>();
            yield break;
        }
        SocialManager.OnLogin(account);
        Authentication.OnPlayerLogin(account.UserName ?? "", account.SessionId);
        scene.EnterLobbyScene();
    }
}
