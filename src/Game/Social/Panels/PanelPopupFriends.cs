/*
 * Fills a scrolling list of friends once their data has arrived. Showing the popup empties the
 * list and decides between a loading cover and an empty one. Update then polls the lobby's flag,
 * and on success takes the friend array and removes the cover. After that, FriendsFound only
 * refreshes the status of cells that exist, without reading the array again.
 */
namespace Quorvanel;

/// <summary>Lists the friends, with a button to join those who are in a room of the region.</summary>
public sealed class PanelPopupFriends : PanelPopup, IUpdate
{
    private const int RowHeight = 102;

    private SocialFriend[] _friends = [];
    private PanelScrollWrap _wrap = null!;
    private ListCover _cover = null!;
    private bool _isLoading;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(920, 562, "friends");
        var content = _body.CreateSlicedSprite(_depth++, "PanelDarkPlane", _body.ShrinkRect(24, 24, 12, 76));
        _wrap = content.CreateWidget<PanelScrollWrap>(_depth++, content.ShrinkRect(PANEL_BORDER));
        // The wrap counts rows downwards from zero, so the index is negated: the third row arrives
        // as -2 and shows _friends[2].
        _wrap.InitPanelScrollWrap<PanelPopupFriendsCell>(
            RowHeight, (cell, _, index) => cell.GetComponent<PanelPopupFriendsCell>()!.SetFriend(_friends[-index]));
        _cover = content.CreateWidget<ListCover>(_depth++, content.FullRect());
        CreateBackButton(FullStrip, Close);
    }

    public void Update()
    {
        // Clearing the flag below makes the fill run once per showing. Without friends it was
        // never set, so the empty cover stays.
        if (!_isLoading || !NetworkLobby.IsFriendsRetrived)
            return;
        _isLoading = false;
        _cover.active = false;
        _friends = SocialManager.GetFriends() ?? [];
        _wrap.RefreshItems(_friends.Length);
    }

    protected override void DoBeforeShown()
    {
        _wrap.RefreshItems(0);
        _isLoading = SocialManager.HasFriends;
        if (_isLoading)
            _cover.ShowLoading(VELocalization.Get("loading_status"));
        else
            _cover.ShowEmpty(VELocalization.Get("emp_friends"));
    }

    protected override void DoWhenEnable() => SocialManager.FriendsFound += OnFriendsUpdated;

    protected override void DoWhenDisable() => SocialManager.FriendsFound -= OnFriendsUpdated;

    private void OnFriendsUpdated() => _wrap.ExecuteForAllCells(cell => ((PanelPopupFriendsCell)cell).RefreshFriendStatus());
}
