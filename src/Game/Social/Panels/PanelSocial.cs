/*
 * Shows the friends known to SocialManager and refreshes them from the server. Showing the panel
 * or using the header's refresh action starts FetchServerEvents, which blocks the buttons and
 * covers the list until its callback runs. Between fetches, FriendsChanged redraws the list while
 * the panel is enabled. The bar leads to the search and to the two request lists, and its outer
 * buttons turn green when there is something new.
 */
namespace Quorvanel;

/// <summary>The list of friends, with buttons to find more players. Opening it fetches the player's mail.</summary>
public sealed class PanelSocial : PanelWithHeader
{
    private const int BottomHeight = 120, RowHeight = 102;

    private SocialFriend[] _friends = [];
    private PanelScrollWrap _wrap = null!;
    private ListCover _cover = null!;
    private Button _btn_remote_requests = null!, _btn_find = null!, _btn_local_requests = null!;
    private bool _isFetching;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("friends", null, "IconRefresh", FetchServerEvents);
        var content = CreateShadedContent(BottomHeight);
        _wrap = content.CreateWidget<PanelScrollWrap>(_depth++, content.FullRect());
        // Row indexes run 0, -1, -2 and so on, hence the negation to reach the array.
        _wrap.InitPanelScrollWrap<PanelSocialFriend>(
            RowHeight, (cell, _, index) => cell.GetComponent<PanelSocialFriend>()!.SetFriend(_friends[-index]));
        _cover = content.CreateWidget<ListCover>(_depth++, content.FullRect());

        var bar = _root.CreateWidget(_depth++, _root.ShrinkBottom(0, 0, 0, BottomHeight));
        _btn_remote_requests = CreateBarButton(bar, 0, "IconFR1", "fr_txt_1", () => ShowRequests(local: false));
        _btn_find = CreateBarButton(bar, 1, "IconFR2", "fr_txt_2", PanelSocialFind.Open);
        _btn_local_requests = CreateBarButton(bar, 2, "IconFR3", "fr_txt_3", () => ShowRequests(local: true));
    }

    protected override void DoBeforeShown()
    {
        SocialManager.CleanFriendsOnlineStatus();
        // The array and the row count are reset together, because the cells read _friends by row
        // index.
        _friends = [];
        _wrap.RefreshItems(0);
        FetchServerEvents();
    }

    protected override void DoWhenEnable() => SocialManager.FriendsChanged += RefreshFriends;

    protected override void DoWhenDisable() => SocialManager.FriendsChanged -= RefreshFriends;

    private Button CreateBarButton(Widget bar, int number, string icon, string caption, Action click)
    {
        // Each button takes a third of the bar: with a width of 900, number 1 spans 300 to 600.
        var width = bar.widthF() / 3;
        var place = bar.ShrinkLeft(number * width, (number + 1) * width, 0, 0);
        var button = bar.CreateButtonWithIconLabel(_depth, place, icon, caption, "Panel7A", "Panel8A", click);
        _depth += 3;
        return button;
    }

    private void FetchServerEvents()
    {
        // Set before the pull, so that a FriendsChanged raised while it runs can't replace the
        // loading cover with a half-updated list.
        _isFetching = true;
        SetButtonsStatus(enabled: false);
        SocialManager.PullEvents(error =>
        {
            // Cleared first, because RefreshFriends returns at once while it is set. If the panel
            // was closed meanwhile, the rest is skipped; the next showing fetches again and
            // enables the buttons then.
            _isFetching = false;
            if (!active)
                return;
            SetButtonsStatus(enabled: true);
            // Runs after an error too, so the loading cover gives way to the friends already
            // known.
            RefreshFriends();
            if (error != null)
                PanelPopupOk.Refuse(VELocalization.Get("connect_server_wrong"));
        });
    }

    private void SetButtonsStatus(bool enabled)
    {
        foreach (var button in (Button[])[_buttonNext, _btn_remote_requests, _btn_find, _btn_local_requests])
            button.SetIsEnabled(enabled);
        // The colours are set on both calls, so a pull that brings a new request or response shows
        // it when the buttons are enabled again.
        Highlight(_btn_remote_requests, SocialManager.IsNewRemoteRequest);
        Highlight(_btn_local_requests, SocialManager.IsNewRemoteResponse);
        if (!enabled)
            _cover.ShowLoading();

        static void Highlight(Button button, bool isNew) =>
            ((Sprite)button.Widget).SpriteName = isNew ? "PanelGreen2" : "Panel7A";
    }

    private void RefreshFriends()
    {
        if (_isFetching)
            return;
        _friends = SocialManager.GetFriends() ?? [];
        _wrap.RefreshItems(_friends.Length);
        if (_friends.Length == 0)
            _cover.ShowEmpty(VELocalization.Get("emp_friends"));
        else
            _cover.active = false;
    }

    private void ShowRequests(bool local)
    {
        if (local)
            SocialManager.CleanNewRemoteResponse();
        else
            SocialManager.CleanNewRemoteRequest();
        // Called for its highlighting: the flag was cleared just above, so the green button
        // returns to its plain sprite before the list opens.
        SetButtonsStatus(enabled: true);
        PanelSocialRequests.Open(local);
    }
}
