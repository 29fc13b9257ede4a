/*
 * Presents one friend request and sends the player's answer to it. SetFriendRequest decides
 * between the status plate and the two buttons, and is run again by Refresh and after a response,
 * so the row follows the request's status. Update polls for an avatar that was not loaded yet when
 * the row was filled.
 */
namespace Quorvanel;

/// <summary>The row of a friend request, with its status or two buttons to respond.</summary>
public sealed class PanelSocialRequestsCell : VEComponent, IUpdate
{
    private const int StatusWidth = 176, ActionsWidth = 320;

    private SocialFriendRequest? _request;
    private PanelSocialCard _card = null!;
    private VELoadingStyle1 _loading = null!;
    private Sprite _root_status = null!, _icon_status = null!;
    private Label _label_status = null!;
    private Widget _root_actions = null!;
    private Button _btn_accept = null!, _btn_decline = null!;

    protected override void InitVEComponent()
    {
        var depth = widget.Depth + 1;
        _card = widget.CreateWidget<PanelSocialCard>(depth, widget.FullRect());
        _card.AllowTwoLines();
        depth += 10;
        // A square over the avatar's place: in a row 102 high it reaches from 20 to 82, so it is
        // 62 wide and high.
        _loading = VELoadingStyle1.Create(widget, depth, widget.ShrinkLeft(20, widget.Height - 20, 20, 20), squars: 3);
        depth += 5;

        // The plate and the buttons below overlap at the right end of the row, so SetFriendRequest
        // shows just one of them.
        _root_status = widget.CreateSlicedSprite(depth++, "PanelDarkThin", widget.ShrinkRight(StatusWidth, 0, 0, 0));
        _icon_status = _root_status.CreateSimpleSprite(depth++, "IconPend", 40, 40, new Vector3(0, 18, 0));
        _label_status = _root_status.CreateLabel(Font_Style.Bold, depth++, 24, _root_status.ShrinkBottom(6, 6, 8, 44));

        _root_actions = widget.CreateWidget(depth++, widget.ShrinkRight(ActionsWidth, 0, 0, 0));
        var half = _root_actions.widthF() / 2;
        var (left, right) = (_root_actions.ShrinkRect(0, half, 0, 0), _root_actions.ShrinkRect(half, 0, 0, 0));
        _btn_accept = _root_actions.CreateButtonWithIconLabel(
            depth, left, "IconAccept", "accept_plain", action: () => Respond(accepted: true));
        _btn_decline = _root_actions.CreateButtonWithIconLabel(
            depth, right, "IconDecline", "decline_plain", "Panel4A", "Panel3A", () => Respond(accepted: false));
    }

    public void SetFriendRequest(SocialFriendRequest request)
    {
        _request = request;
        // Only a received request that is still pending can be answered. A sent one that is
        // pending counts as settled here and shows the plate with "pend_plain".
        var isSettled = request.local_request || request.status != SocialFriendRequest.Pending;
        var message = string.IsNullOrEmpty(request.message)
            ? VELocalization.Get("no_msg")
            : VEColors.ColorTextIfNeed(request.message, "55FF55")!;
        // Keeps the right end of the card free for what is shown there: 176 for the plate or 320
        // for the buttons.
        _card.Resize(isSettled ? StatusWidth : ActionsWidth);
        _card.ShowPlayer(request.avatar, request.name, message, PanelSocialCard.StrangerNumber(request.qrv_id));
        _loading.active = request.avatar == null;
        _root_status.SetActive(isSettled);
        _root_actions.SetActive(!isSettled);
        (_icon_status.SpriteName, var status) = request.status switch
        {
            SocialFriendRequest.Declined => ("IconDecline", "declined_plain"),
            SocialFriendRequest.Accepted => ("IconAccept", "accepted_plain"),
            _ => ("IconPend", "pend_plain"),
        };
        _label_status.Text = VELocalization.Get(status);
        // Rows are reused, and Respond disables the buttons, so they have to be enabled again for
        // the next request or another attempt.
        EnableActions(true);
    }

    public void Refresh() => SetFriendRequest(_request!);

    /// <summary>Shows the avatar as soon as it is loaded.</summary>
    public void Update()
    {
        // The loading mark doubles as the flag for a missing avatar, so the polling ends once the
        // picture is shown.
        if (!_loading.active || _request?.avatar is not { } avatar)
            return;
        _card.ShowAvatar(avatar);
        _loading.active = false;
    }

    private void EnableActions(bool isEnabled)
    {
        _btn_accept.SetIsEnabled(isEnabled);
        _btn_decline.SetIsEnabled(isEnabled);
    }

    private void Respond(bool accepted)
    {
        if (_request is not { } request)
            return;
        // Disabled before sending, so that a second click can't send a second response.
        EnableActions(false);
        PanelsManager.ShowUIPanel<PanelBlocking>();
        SocialManager.SendFriendResponse(request, accepted, error =>
        {
            // Uses the captured request, as the field may change before the answer arrives. If the
            // status is still pending, the buttons return. The blocking panel is hidden before an
            // error is shown, so that it does not cover the message; a null error shows nothing.
            SetFriendRequest(request);
            PanelsManager.HideUIPanel<PanelBlocking>();
            SocialErrors.Show(error);
        });
    }
}
