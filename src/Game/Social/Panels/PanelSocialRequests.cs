/*
 * Shows either the sent or the received friend requests in a scrolling list of reused rows. Open
 * chooses the direction before the panel is shown, and DoBeforeShown then fetches the matching
 * requests and fills the rows. While the panel is enabled, it redraws its rows whenever
 * SocialManager reports sent mail.
 */
namespace Quorvanel;

/// <summary>Lists the friend requests that the player has sent, or the received ones.</summary>
public sealed class PanelSocialRequests : PanelPopup
{
    private const int RowHeight = 102;

    private bool _showsLocal;
    private SocialFriendRequest[] _requests = [];
    private PanelScrollWrap _wrap = null!;
    private ListCover _cover = null!;

    /// <param name="local">Whether to show the requests that the player has sent.</param>
    public static void Open(bool local)
    {
        PanelsManager.GetUIPanel<PanelSocialRequests>()._showsLocal = local;
        PanelsManager.ShowUIPanel<PanelSocialRequests>();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(920, 562);
        var plane = _body.CreateSlicedSprite(_depth++, "PanelDarkPlane", _body.ShrinkRect(40, 40, 12, 80));
        _wrap = plane.CreateWidget<PanelScrollWrap>(_depth++, plane.ShrinkRect(PANEL_BORDER));
        // The wrap counts rows downwards as 0, -1, -2, so the third row, index -2, shows
        // _requests[2].
        _wrap.InitPanelScrollWrap<PanelSocialRequestsCell>(
            RowHeight, (cell, _, index) => cell.GetComponent<PanelSocialRequestsCell>()!.SetFriendRequest(_requests[-index]));
        _cover = plane.CreateWidget<ListCover>(_depth++, plane.FullRect());
        CreateBackButton(FullStrip, Leave);
    }

    protected override void DoBeforeShown()
    {
        _headerLabel.Text = VELocalization.Get(_showsLocal ? "l_requests" : "r_requests");
        // Must be set before RefreshItems, whose row callback reads this array.
        _requests = SocialManager.DuplicateFriendRequests(_showsLocal) ?? [];
        _wrap.RefreshItems(_requests.Length);
        if (_requests.Length == 0)
            _cover.ShowEmpty(VELocalization.Get("emp_requests"));
        else
            _cover.active = false;
    }

    /// <summary>
    /// The event is static and outlives the panel, so it needs the matching removal in
    /// DoWhenDisable; otherwise a hidden panel would go on redrawing.
    /// </summary>
    protected override void DoWhenEnable() => SocialManager.MailSent += RefreshStatus;

    protected override void DoWhenDisable() => SocialManager.MailSent -= RefreshStatus;

    /// <summary>Shows responses that could not be sent at once, but have been confirmed now.</summary>
    private void RefreshStatus() => _wrap.ExecuteForAllCells(cell => ((PanelSocialRequestsCell)cell).Refresh());

    private void Leave()
    {
        // Trimming waits until the player leaves, so the rows on screen keep their requests; the
        // next opening fetches the list anew.
        SocialManager.TrimFriendRequests();
        Close();
    }
}
