/*
 * Puts a status plate and a join button beside the shared player card. The status is computed from
 * the friend object whenever it is read, so a change in that object becomes visible only when
 * RefreshFriendStatus runs, either through SetFriend or from the popup. Join tests the state again
 * before it looks for the room.
 */
namespace Quorvanel;

/// <summary>The row of one friend in <see cref="PanelPopupFriends"/>.</summary>
public sealed class PanelPopupFriendsCell : VEComponent
{
    private const int StatusWidth = 240, JoinWidth = 102;

    private SocialFriend? _friend;
    private PanelSocialCard _card = null!;
    private Sprite _icon_status = null!;
    private Label _label_status = null!;
    private Button _btn_join = null!;

    /// <summary>
    /// Being online is not enough: a friend with an empty room_id gets the "offline" text and a
    /// disabled button.
    /// </summary>
    private bool IsInRoom => _friend is { is_online: true, room_id: not (null or "") };

    protected override void InitVEComponent()
    {
        var depth = widget.Depth + 1;
        // The right 342 units stay free for the status (240) and the button (102). The step of 10
        // below leaves depths for the card's own widgets.
        _card = widget.CreateWidget<PanelSocialCard>(depth, widget.ShrinkRect(0, StatusWidth + JoinWidth, 0, 0));
        depth += 10;
        var status = widget.CreateSlicedSprite(depth++, "PanelDarkThin", widget.ShrinkRight(StatusWidth + JoinWidth, JoinWidth, 0, 0));
        _icon_status = status.CreateSimpleSprite(depth++, "IconOn", 40, 40, new Vector3(0, 18, 0));
        _label_status = status.CreateLabel(Font_Style.Bold, depth++, 26, status.ShrinkBottom(6, 6, 8, 44));
        _btn_join = widget.CreateButton(depth, widget.ShrinkRight(JoinWidth, 0, 0, 0), "Panel4", "Panel10");
        _btn_join.CreateButtonIcon("IconNext").ResizeSimpleSprite(52);
        _btn_join.AddClick(UI_Effect.Click, Join);
    }

    public void SetFriend(SocialFriend friend)
    {
        _friend = friend;
        _card.ShowPlayer(friend.avatar, friend.name, PanelSocialCard.FriendNumber(friend.qrv_id));
        RefreshFriendStatus();
    }

    public void RefreshFriendStatus()
    {
        _icon_status.SpriteName = IsInRoom ? "IconOn" : "IconOff";
        _label_status.Text = VELocalization.Get(IsInRoom ? "online" : "offline");
        _btn_join.SetIsEnabled(IsInRoom);
    }

    private void Join()
    {
        if (!IsInRoom)
            return;
        // IsInRoom has just proved that _friend is not null. The room may still be absent from the
        // lobby's list, which gives null and its own message.
        var room = NetworkLobby.rooms.FirstOrDefault(room => room.id == _friend!.room_id);
        if (room is null or { IsFull: true })
            PanelPopupOk.Refuse(VELocalization.Get(room == null ? "cannot_room_error" : "room_full_error"));
        else
            NetworkRoom.Join(room);
    }
}
