/*
 * Looks up one player by number and offers to send that player a friend request. OnSearch
 * remembers the number, blocks the screen and asks SocialManager; the callback hands either a
 * profile or a message key to ShowResult, which shows the card or the text in the same place. The
 * add button then uses the stored profile, and opens the message popup unless the player is
 * already a friend or has been asked.
 */
namespace Quorvanel;

/// <summary>Finds a player by the public number.</summary>
public sealed class PanelSocialFind : PanelPopup
{
    private const int Margin = 36, RowHeight = 64, CardHeight = 102;

    private TextInput _input = null!;
    private Label _message = null!;
    private PanelSocialCard _card = null!;
    private Button _btn_add = null!;
    /// <summary>
    /// The last number searched for, which stops a repeated search. Null matches no input, so it
    /// permits any search, including the same number again.
    /// </summary>
    private string? _current_search_qrv_id;
    private SocialPlayerProfile? _found;

    public static void Open() => PanelsManager.ShowUIPanel<PanelSocialFind>();

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(780, 204, "social_find");
        CreateSearchRow(_body.CreateWidget(_depth++, _body.ShrinkTop(Margin, Margin, 78 + RowHeight, 78)));

        var result = _body.ShrinkBottom(Margin, Margin, 16, 16 + CardHeight);
        _message = _body.CreateLabel(Font_Style.Bold, _depth++, 30, result);
        _message.MaxLines = 2;
        _card = _body.CreateWidget<PanelSocialCard>(_depth, result);
        _card.Resize(BUTTON_WIDTH);
        _depth += 10;
        // The add button is a child of the card, so ShowResult hides both by switching the card
        // off. Resize has left BUTTON_WIDTH free for it.
        var card = _card.widget;
        var right = card.ShrinkRight(BUTTON_WIDTH, 0, 0, 0);
        _btn_add = card.CreateButtonWithIconLabel(_depth, right, "IconAdd", "add", action: OnAdd);
        _depth += 3;
        CreateBackButton(FullStrip, Close);
    }

    protected override void DoBeforeShown()
    {
        _current_search_qrv_id = null;
        _input.SetInputValue("");
        ShowResult(null, null);
        TakeFocus(_input);
    }

    private void CreateSearchRow(Widget row)
    {
        const int captionWidth = 190, buttonWidth = 100;
        var caption = row.CreateLabel(Font_Style.Bold, _depth++, 26, row.ShrinkLeft(0, captionWidth, 0, 0), Font_Alignment.Left);
        localizations.Add(caption, "search_txt");
        var middle = row.ShrinkRect(captionWidth, buttonWidth + BORDER_GAP, 0, 0);
        _input = row.CreateInput(_depth++, middle, "PanelFrameThinDark", 28);
        // Only the digits 0 to 9 pass; for another letter the filter returns '\0' in its place.
        _input.Filter = (_, letter) => char.IsAsciiDigit(letter) ? letter : '\0';
        _depth += 2;
        var search = row.CreateButton(_depth, row.ShrinkRight(buttonWidth, 0, 0, 0), "Panel4", "Panel10");
        search.CreateButtonIcon("IconSearch");
        search.Shortcuts = [Key.Return, Key.KeypadEnter];
        search.AddClick(UI_Effect.Choose, OnSearch);
        _depth += 2;
    }

    /// <summary>Searches for the typed number, unless it was the last one searched for.</summary>
    private void OnSearch()
    {
        if (_input.Value == _current_search_qrv_id)
            return;
        // Removes the former result at once, so that its add button can't be used for a number
        // that is no longer the one searched for.
        ShowResult(null, null);
        _current_search_qrv_id = _input.Value;
        if (_input.Value == "")
            return;
        PanelsManager.ShowUIPanel<PanelBlocking>();
        SocialManager.GetPlayerProfileByQrvID(_input.Value, (card, error) =>
        {
            PanelsManager.HideUIPanel<PanelBlocking>();
            // No error code also counts as unknown, so an answer with neither card nor error reads
            // as "not found".
            var isUnknown = error?.Code is null or ServiceErrorCode.NotFound or ServiceErrorCode.InvalidRequest;
            // After another kind of error the number is forgotten, and pressing search again
            // repeats the request. An unknown number stays remembered and isn't asked for twice.
            if (!isUnknown)
                _current_search_qrv_id = null;
            ShowResult(card, card != null ? null : isUnknown ? "find_friend_e" : "connect_server_wrong");
        });
    }

    private void ShowResult(SocialPlayerProfile? card, string? message)
    {
        _found = card;
        _message.Text = message == null ? "" : VELocalization.Get(message);
        _card.active = card != null;
        if (card == null)
            return;
        // The profile may come without its number. The searched one is filled in, which is why
        // OnSearch stores it before the request.
        if (string.IsNullOrEmpty(card.qrv_id))
            card.qrv_id = _current_search_qrv_id;
        _card.ShowPlayer(card.avatar, card.name, PanelSocialCard.StrangerNumber(card.qrv_id));
        // Adding needs a player id, and the player's own account can't be added.
        _btn_add.SetIsEnabled(card.id != null && card.account_id != SocialManager.GetAccountId());
    }

    private void OnAdd()
    {
        // _found is set whenever the button is visible. Friends are matched by player id, but
        // pending requests by account id.
        if (SocialManager.IsFriendByPlayerId(_found!.id))
            PanelPopupOk.Refuse(VELocalization.Get("already_friend"));
        else if (SocialManager.IsFriendRequested(_found.account_id))
            PanelPopupOk.Refuse(VELocalization.Get("already_request"));
        else
            PanelSocialFindMessage.Open(_found);
    }
}
