namespace Quorvanel;

/// <summary>The login scene. It goes on to the lobby, or shows the player the three ways to play.</summary>
public sealed partial class Authentication : VEComponent
{
    public const string SceneName = "Authentication";

    /// <summary>
    /// The time in seconds for which the screen stays black while a
    /// known player is logged in. A faster login never shows the screen of the login.
    /// </summary>
    private const double DarkSeconds = 0.7;

    private static Authentication? _current;
    private static bool _hasNotified;

    /// <summary>Null until the screen of the login is shown.</summary>
    private PanelAuthentication? _panel;

    private AccountInfo? _account;
    private ServiceError? _failure;
    private bool _isLeaving;
    private GameTask? _opening, _openingLate;

    /// <summary>The login of the current scene; null in other scenes.</summary>
    public static Authentication? Current => _current is { IsDestroyed: false } ? _current : null;

    public static void BuildScene()
    {
        Backend.StartLocalServer();
        Startup.RunThrough(StartupStage.Panels);
        _current = new GameObject(SceneName).AddComponent<Authentication>();
        _current.StartTask(_current.Begin());
    }

    /// <summary>Called when the server no longer accepts the login to a named account, as after its password was reset.</summary>
    public static void LogInAgain()
    {
        ChooseSession();
        Scene.Load(SceneName);
    }

    /// <summary>Loads the player's data and changes the scene. Only the first call does anything.</summary>
    /// <param name="backsUp">Whether to create the first backup of an account that has just been given a name.</param>
    public void EnterLobbyScene(bool backsUp = false)
    {
        if (_isLeaving)
            return;
        _isLeaving = true;
        _panel?.SetRootBtnsVisible(false);
        StartTask(LeaveForLobby(backsUp));
    }

    public void PlayAsGuest() => StartTask(AsGuest(() =>
    {
        OnPlayerAnonymous();
        EnterLobbyScene();
    }));

    public void OfferSignup() => StartTask(AsGuest(() => PanelsManager.ShowUIPanel<PanelSignup>()));

    /// <summary>
    /// Connects to the server, and logs this device in to the account of <see cref="SessionId"/>, which is created if there is none.
    /// </summary>
    public IEnumerator<Wait> LogIn()
    {
        LoginResponse? response = null;
        yield return StartTask(Backend.Connect(error => _failure = error));
        if (_failure == null)
        {
            var login = Backend.Accounts.LoginWithDeviceAsync(SessionId, Backend.DeviceKey);
            yield return Wait.For(login);
            (response, _failure) = (login.Result.Value, login.Result.Error);
        }
        _account = response?.Account;
        SocialManager.OnLogin(_account);
        if (response == null)
        {
            Log.Warning($"The login has failed ({_failure?.Code}): {_failure?.Message}");
            // A guest has no password, and continues with a new account and all the data on this machine.
            if (_failure?.Code == ServiceErrorCode.DeviceNotRegistered && SessionId == Server[SESSION_ID_GUEST])
            {
                RenewGuest();
                yield return StartTask(LogIn());
            }
            yield break;
        }
        if (response.Account.UserName == null && IsSessionOfNamedAccount)
            LeaveToGuest(SessionId);
        TitleData.Apply(response.TitleData);
        CloudTableManager.InitCloudTable();
    }

    /// <summary>
    /// Continues with an account that was used on this machine, if the server has lost it: the old session then gets an account without
    /// a name, and signing up finds everything that the player had.
    /// </summary>
    public IEnumerator<Wait> ReturnToLostAccount(string user)
    {
        if (SessionOf(user) is not { } lost || lost == SessionId)
            yield break;
        Enter(lost, null, AuthenticationStatus.Offline);
        yield return StartTask(LogIn());
        if (_account is { UserName: null })
            yield break;
        ChooseSession();
        yield return StartTask(LogIn());
    }

    private IEnumerator<Wait> Begin()
    {
        VEPlayerData.UnloadPlayerData();
        VEPlayerData.FinishRestorations();
        ChooseSession();
        // After the start, the loading screen fades out while the server responds.
        PanelsManager.HideAllUIPanelsExcep<PanelProgress>();
        _openingLate = StartTask(OpenScreenLate());
        var notice = HasLostPreferences ? "settings_lost"
            : Preferences.WereRestored ? "settings_restored"
            : Folders.Data != Folders.Shared ? "second_player" : null;
        if (notice != null && !_hasNotified)
        {
            _hasNotified = true;
            yield return OpenScreen();
            yield return AccountMessages.ShowMessage(notice);
        }
        var login = StartTask(LogIn());
        Startup.Run();
        yield return login;
        if (_failure?.Code == ServiceErrorCode.DeviceNotRegistered)
        {
            yield return StartTask(AskForPassword());
            yield break;
        }
        if (_account != null && Recognise(_account))
        {
            EnterLobbyScene();
            yield break;
        }
        yield return OpenScreen();
        yield return PlayerFile.WaitUntilRead();
        if (_account == null)
            yield return StartTask(PlayOffline());
        else
            _panel?.ShowAuthenticationOptions();
    }

    /// <summary>Tells the player of a named account that the server refuses this device, and opens the dialog for the login.</summary>
    private IEnumerator<Wait> AskForPassword()
    {
        var user = Server.FindOwner(AccountPreference, Server.FolderOf(SessionId));
        LeaveNamedAccount();
        yield return OpenScreen();
        _panel?.SetRootInformationVisible(false);
        yield return AccountMessages.ShowMessage("login_again", user);
        PanelsManager.ShowUIPanel<PanelLogin>();
    }

    /// <summary>Shows the screen of the login. Only the first call does anything.</summary>
    private GameTask OpenScreen()
    {
        return _opening ??= StartTask(Open());

        IEnumerator<Wait> Open()
        {
            yield return PanelsManager.fade.DoFadeOut();
            PanelsManager.HideUIPanel<PanelProgress>();
            _panel = PanelsManager.ShowUIPanel<PanelAuthentication>();
            _panel.ShowInformation(VELocalization.Get("connecting"));
            yield return PanelsManager.fade.DoFadeIn();
        }
    }

    private IEnumerator<Wait> OpenScreenLate()
    {
        yield return PanelsManager.fade.DoFadeOut();
        yield return Wait.RealSeconds(DarkSeconds);
        OpenScreen();
    }

    /// <summary>
    /// Whether the player has played on this machine before, with a named
    /// account or as a guest by choice. If so, that status is restored.
    /// </summary>
    private static bool Recognise(AccountInfo account)
    {
        // A named account has a backup, which an empty record would replace at the next logout.
        if (account.UserName != null ? !VEPlayerData.HasSoundRecord(SessionId) : !VEPlayerData.HasRecord(VEPlayerData.SessionPath))
            return false;
        if (account.UserName != null)
            OnPlayerLogin(account.UserName, SessionId);
        else if (Server[SESSION_IGNORE] == "1")
            Status = AuthenticationStatus.Guest;
        else
            return false;
        return true;
    }

    private IEnumerator<Wait> PlayOffline()
    {
        _panel?.SetRootInformationVisible(false);
        yield return AccountMessages.ShowMessage("connecting_error", AccountMessages.Describe(_failure!.Code, _failure.Message));
        if (IsSessionOfNamedAccount && !VEPlayerData.HasSoundRecord(SessionId))
            LeaveNamedAccount();
        EnterLobbyScene();
    }

    /// <summary>
    /// Calls an action once the session has an account without a name: an empty record would replace a named account's backup.
    /// </summary>
    private IEnumerator<Wait> AsGuest(Action goOn)
    {
        // A sign-up may have failed with another account than the guest's.
        ChooseSession();
        if (_account is not { UserName: null } || _account.SessionId != SessionId)
        {
            _panel?.ShowInformation(VELocalization.Get("connecting"));
            if (_account is { UserName: not null })
                LeaveNamedAccount();
            yield return StartTask(LogIn());
            _panel?.SetRootInformationVisible(false);
        }
        if (_account == null)
            yield return StartTask(PlayOffline());
        else
            goOn();
    }

    private IEnumerator<Wait> LeaveForLobby(bool backsUp)
    {
        yield return StartTask(VEPlayerData.LoadPlayerData());
        if (!VEPlayerData.IsLoaded)
        {
            _isLeaving = false;
            yield return OpenScreen();
            _panel?.ShowAuthenticationOptions();
            yield break;
        }
        if (Status != AuthenticationStatus.Offline)
            yield return StartTask(ClaimPlayer());
        if (backsUp)
            yield return StartTask(VEPlayerData.BackingUpGameData(show_success: false));
        _openingLate?.Stop();
        yield return PanelsManager.fade.DoFadeOut();
        Scene.Load(Lobby.SceneName);
    }

    /// <summary>
    /// Claims the player's id for this account, because the server only lets that account use it. If it belongs to an account that
    /// is lost, the player gets another id on this server, and friends are asked again.
    /// </summary>
    private static IEnumerator<Wait> ClaimPlayer()
    {
        var claim = Backend.Accounts.ClaimPlayerAsync(VEPlayerData.Identify);
        yield return Wait.For(claim);
        if (claim.Result.Error?.Code == ServiceErrorCode.NotAllowed)
        {
            var identify = NewId();
            claim = Backend.Accounts.ClaimPlayerAsync(identify);
            yield return Wait.For(claim);
            if (!claim.Result.Failed)
            {
                // The requests are saved first: if the game is stopped in between, the next start repeats all of this.
                SocialManager.AskFriendsAgain();
                VEPlayerData.ReplaceIdentify(identify);
            }
        }
        if (claim.Result.Failed)
            Log.Warning($"This player can't enter rooms: {claim.Result.Error.Message}");
    }
}
