/*
 * Shows the player's profile and is the starting point for exchanging points, signing up, editing
 * the account, backing up and logging out. InitVEComponent builds the rows, and DoBeforeShown
 * fills them from VEPlayerData, SocialManager and Authentication at each showing. While the id is
 * missing, Update keeps asking for it. The static logout coroutines also serve other panels:
 * DoLogoutWithBackup uploads first and then hands over to DoLogout, which saves on this machine
 * and reloads the start scene.
 */
namespace Quorvanel;

/// <summary>The player's own card: name and id, points to exchange for coins, and the account.</summary>
public sealed class PanelPopupBasic : PanelAccountDialog, IUpdate
{
    private const int PointsPerCoin = 3;
    private const int AccountButtonWidth = 130;

    /// <summary>The callback for when the player's name, points or coins may have changed.</summary>
    public Action? OnProfileChanged;

    private Image _icon = null!;
    private TextInput _inputName = null!;
    private Label _labelID = null!;
    private VELoadingStyle1 _loadingID = null!;
    private Label _labelScore = null!;
    private Label _labelExchange = null!;
    private TextInput _inputExchange = null!;
    private Label _labelUser = null!;
    private Button _btnSignup = null!;
    private Button _btnLogout = null!;
    private Button _btnUpload = null!;
    private Button _btnEdit = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(DialogWidth, 424, "account");
        CreateIdentity(CreateRow(FirstRow, 178));
        CreateExchange(CreateRow(188, 298));
        CreateAccount(CreateRow(308, 408));
        CreateLinks(CreateRow(416, 480));
        CreateBackButton(FullStrip, Back);
    }

    public void Update()
    {
        // The loading icon doubles as the flag for polling. RefreshQrvId switches it off once
        // there is an id or the player is offline, which also ends the calls from here.
        if (_loadingID.active)
            RefreshQrvId();
    }

    public void RefreshAccount()
    {
        // A guest sees signup and logout; a named account sees edit, backup and logout; offline,
        // all four buttons are hidden. Backup and signup lie in the same place, so their
        // conditions must exclude each other.
        var status = Authentication.Status;
        _labelUser.Text = status switch
        {
            AuthenticationStatus.Guest => VELocalization.Get("guest_text"),
            AuthenticationStatus.Authorized => VELocalization.Get("yellow_x", Authentication.UserName),
            _ => VELocalization.Get("offline_error"),
        };
        _btnEdit.SetActive(status == AuthenticationStatus.Authorized);
        _btnUpload.SetActive(status == AuthenticationStatus.Authorized);
        _btnLogout.SetActive(status != AuthenticationStatus.Offline);
        _btnSignup.SetActive(status == AuthenticationStatus.Guest);
    }

    /// <summary>
    /// Backs a named account up, and then logs out even if the server takes no backup. The player stays logged in if something
    /// can't be saved on this machine.
    /// </summary>
    public static IEnumerator<Wait> DoLogoutWithBackup()
    {
        // The upload is tried only after a successful save. If the save fails, control passes to
        // DoLogout, which tries it once more and gives up the logout if it fails again.
        if (Authentication.Status == AuthenticationStatus.Authorized && VEPlayerData.SavePlayerData(force_update: false))
        {
            // Waiting for the task keeps the session alive until the upload has ended. Its result
            // isn't looked at, only the status afterwards.
            yield return BackUp(show_success: false, endsSession: true);
            // The server asks for the password again, before the player can log out.
            if (Authentication.Status != AuthenticationStatus.Authorized)
                yield break;
        }
        yield return Run(DoLogout());
    }

    /// <summary>
    /// Logs out without an upload. PanelPrivacy calls this directly after erasing the backup,
    /// because DoLogoutWithBackup would store a new one.
    /// </summary>
    public static IEnumerator<Wait> DoLogout()
    {
        // What can't be written to the disk would be lost. The player gets a message, and can try again.
        if (!VEPlayerData.SavePlayerData(force_update: false))
        {
            yield return PlayerFile.WaitUntilRead();
            yield break;
        }
        // The screen is dark before the session ends and the scene is replaced, so the player
        // doesn't see the change.
        yield return PanelsManager.fade.DoFadeOut();
        Authentication.OnPlayerLogout();
        Scene.Load(Authentication.SceneName);
    }

    protected internal override void ClearCallbacks() => OnProfileChanged = null;

    protected override void DoBeforeShown()
    {
        var skin = ItemSkinsManager.GetLocalSkin(ItemSkin.PlayerKind);
        _icon.Texture = skin?.icon;
        _icon.Uv = skin?.uvRect ?? Rect.One;
        // The name, points, id and account can change while the card is closed, so all of them are
        // read again at each showing.
        _inputName.SetInputValue(VEPlayerData.Name);
        _labelExchange.Text = VELocalization.Get("x_exchange", PointsPerCoin);
        RefreshPoints();
        RefreshQrvId();
        RefreshAccount();
    }

    private void CreateIdentity(Widget row)
    {
        var (middle, half) = (row.Width / 2, row.Height / 2);
        var frame = row.CreateSlicedSprite(_depth++, "PanelFrameThinLight", row.ShrinkLeft(0, row.Height, 0, 0));
        _icon = frame.CreateTexture(_depth++, frame.ShrinkRect(8));

        var left = row.Height + BORDER_GAP;
        CreateText(row, "name_title", Font_Style.Bold, 28, row.ShrinkRect(left, middle, half, 0), Font_Alignment.Left);
        _inputName = CreateTextInput(row, "name", row.ShrinkRect(middle, 0, half + 2, 0));
        _inputName.Submitted += KeepName;

        CreateText(row, "qrv_id", Font_Style.Bold, 28, row.ShrinkRect(left, middle, 0, half), Font_Alignment.Left);
        var plane = row.CreateSlicedSprite(_depth++, "PanelDarkPlane", row.ShrinkRect(middle, 0, 0, half + 2));
        _labelID = plane.CreateLabel(Font_Style.Regular, _depth++, 32, plane.FullRect());
        _labelID.Spacing = _labelID.Spacing with { X = 4 };
        _labelID.Color = VEColors.green;
        _loadingID = VELoadingStyle1.Create(plane, _depth, plane.ShrinkMiddle(100, 100));
        // The loading icon was given the current depth without raising it. Five depths are set
        // aside for it here, and widgets created later start above them.
        _depth += 5;
    }

    private void CreateExchange(Widget row)
    {
        row.CreateSlicedSprite(_depth++, "Panel65", row.FullRect());
        var middle = row.Width / 2;
        var upperLeft = row.ShrinkTop(BORDER_GAP, middle, 48, 6);
        var upperRight = row.ShrinkTop(middle, BORDER_GAP, 48, 6);
        _labelScore = row.CreateLabel(Font_Style.Bold, _depth++, 30, upperLeft, Font_Alignment.Left);
        _labelExchange = row.CreateLabel(Font_Style.Bold, _depth++, 26, upperRight, Font_Alignment.Right);

        _inputExchange = CreateTextInput(row, "points", row.ShrinkRect(BORDER_GAP, 126, 10, 54));
        _inputExchange.Filter = TextFilters.Integer;
        _inputExchange.Label.Color = VEColors.green;
        _inputExchange.Label.EffectColor = VEColors.greenShadow;

        var button = row.CreateButton(_depth++, row.ShrinkRight(120, 8, 8, 52), "Panel27A", "Panel26A");
        button.GameObject.Name = "exchange";
        button.CreateButtonIcon("IconSwitch").SetSize(34, 28);
        _depth++;
        button.AddClick(UI_Effect.Click, Exchange);
    }

    private void CreateAccount(Widget row)
    {
        // Keeps the texts clear of the three button places: 3 * 130 = 390 units plus the gap. A
        // fourth place would need a larger factor.
        var right = 3 * AccountButtonWidth + BORDER_GAP;
        CreateText(row, "account_text", Font_Style.Bold, 32, row.ShrinkTop(BORDER_GAP, right, 50, 10), Font_Alignment.Left);
        var secondLine = row.ShrinkTop(BORDER_GAP, right, 90, 50);
        _labelUser = row.CreateLabel(Font_Style.Regular, _depth++, 26, secondLine, Font_Alignment.Left);

        _btnLogout = CreateButton(0, "IconAccountLogout", "logout", AskToLogOut);
        _btnUpload = CreateButton(1, "IconAccountBackup", "backup", () => BackUp(show_success: true));
        _btnSignup = CreateButton(1, "IconLogin", "signup_text", () => PanelsManager.ShowUIPanel<PanelSignup>());
        _btnEdit = CreateButton(2, "IconLogin", "edit_text", () => PanelsManager.ShowUIPanel<PanelEditAccount>());

        Button CreateButton(int placeFromRight, string icon, string key, Action click)
        {
            // Places count from the right edge. Place 1 starts 130 units from it and ends at 260
            // less PANEL_BORDER, which leaves a gap to place 2.
            var fromRight = placeFromRight * AccountButtonWidth;
            var rect = row.ShrinkRight(fromRight + AccountButtonWidth - PANEL_BORDER, fromRight, 0, 0);
            return CreateBtnAccount(row, rect, icon, key, 24, click);
        }
    }

    private void CreateLinks(Widget row)
    {
        row.CreateSlicedSprite(_depth++, "PanelSepratorHorz", row.ShrinkTop(0, 0, 4, 0));
        CreateDialogLink<PanelPrivacy>("terms_privacy", row.ShrinkRect(24, row.Width / 2 + 24, 0, 10));
        CreateDialogLink<PanelAgreements>("agreements", row.ShrinkRect(row.Width / 2 + 24, 24, 0, 10));

        void CreateDialogLink<T>(string key, Rect rect) where T : PanelBase
        {
            // The status is checked at the click and not when the link is built, because it can
            // change while the card exists.
            var link = CreateLink(row, key, 26, rect, Font_Alignment.Center, UI_Effect.Click, ShowIfOnline<T>);
            link.CreateSlicedSprite(_depth++, "Panel0", link.ShrinkBottom(0, 0, 6, 8)).Color = VEColors.green;
        }
    }

    private static void ShowIfOnline<T>() where T : PanelBase
    {
        if (Authentication.Status == AuthenticationStatus.Offline)
            AccountMessages.ShowMessage("you_are_offline");
        else
            PanelsManager.ShowUIPanel<T>();
    }

    private void RefreshPoints()
    {
        _labelScore.Text = $"{VELocalization.Get("score")} [55FF55][b]{VEPlayerData.Points}[/b][-]";
        // The field goes back to 0, an amount that Exchange refuses, so a second click on the
        // button can't repeat the exchange.
        _inputExchange.Value = "0";
    }

    private void RefreshQrvId()
    {
        var id = SocialManager.GetQrvId();
        // Offline, no id will arrive, so no loading icon is shown.
        _loadingID.active = string.IsNullOrEmpty(id) && Authentication.Status != AuthenticationStatus.Offline;
        _labelID.Text = _loadingID.active ? "" : id ?? "–";
    }

    private void Exchange()
    {
        // Text that isn't an int, amounts below 1 and amounts above the player's points are
        // ignored without a message, and the input stays as typed.
        if (!int.TryParse(_inputExchange.Value, out var offered) || offered < 1 || offered > VEPlayerData.Points)
            return;
        // Integer division drops the remainder, and only points that make whole coins are taken.
        // An offer of 10 gives 3 coins and costs 9 points; an offer of 2 gives no coins and costs
        // nothing.
        var coins = offered / PointsPerCoin;
        VEPlayerData.Points -= coins * PointsPerCoin;
        VEPlayerData.Earn(coins);
        RefreshPoints();
        OnProfileChanged?.Invoke();
    }

    private void AskToLogOut()
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Error);
        // Only a named account gets the warning text. Both texts lead to the same coroutine, which
        // skips the upload for a guest.
        var key = Authentication.Status == AuthenticationStatus.Authorized ? "logout_warning" : "logout_confirm";
        PanelsManager.ShowUIPanel<PanelPopupYesNo>([VELocalization.Get(key)]).OnButtonYes = () => Run(DoLogoutWithBackup());
    }

    /// <summary>
    /// Starts the upload at once and returns the task. DoLogoutWithBackup waits for it, while the
    /// backup button lets it run on its own.
    /// </summary>
    private static GameTask BackUp(bool show_success, bool endsSession = false)
    {
        AccountMessages.ShowProgress("backuping");
        return Run(VEPlayerData.BackingUpGameData(show_success, endsSession));
    }

    private void KeepName()
    {
        // Markup is removed only for this test, so a name made of nothing but tags or spaces is
        // refused and the stored name stays. An accepted name is stored with its markup.
        if (!string.IsNullOrWhiteSpace(Markup.Strip(_inputName.Value)))
            VEPlayerData.Name = _inputName.Value;
    }

    private void Back()
    {
        // Runs whether or not something changed. KeepName doesn't raise the callback itself, so
        // this is how a listener learns of a new name.
        OnProfileChanged?.Invoke();
        ShowPrevPanels();
    }
}
