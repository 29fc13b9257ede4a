/*
 * Shows a friend's card with buttons for options and chat. SetFriend binds the row and may be
 * called again for another friend, so both buttons read Friend at the time of the click. Each
 * informs SocialManager before it opens its panel.
 */
using static Quorvanel.PanelBase;

namespace Quorvanel;

/// <summary>The row of one friend in <see cref="PanelSocial"/>.</summary>
public sealed class PanelSocialFriend : VEComponent
{
    private PanelSocialCard _card = null!;
    private Button _btn_chat = null!;

    public SocialFriend? Friend { get; private set; }

    protected override void InitVEComponent()
    {
        _card = widget.CreateWidget<PanelSocialCard>(widget.Depth + 1, widget.ShrinkRect(0, 2 * BUTTON_WIDTH, 0, 0));
        widget.CreateButtonWithIconLabel(
            widget.Depth + 10, widget.ShrinkRight(2 * BUTTON_WIDTH, BUTTON_WIDTH, 0, 0), "IconGear", "opt_plain", "Panel4A", "Panel3A",
            ShowOptions);
        _btn_chat = widget.CreateButtonWithIconLabel(
            widget.Depth + 15, widget.ShrinkRight(BUTTON_WIDTH, 0, 0, 0), "IconChat2", "chat_plain", "Panel4A", "Panel3A", ShowChat);
    }

    public void SetFriend(SocialFriend friend)
    {
        Friend = friend;
        _card.ShowPlayer(friend.avatar, friend.name, PanelSocialCard.FriendNumber(friend.qrv_id));
        ((Sprite)_btn_chat.Widget).SpriteName = friend.has_unread_messages ? "PanelGreen" : "Panel4A";
    }

    private void ShowOptions()
    {
        // Friend is null until the first SetFriend, and a click does nothing until then.
        if (Friend == null)
            return;
        SocialManager.Touch(Friend);
        PanelSocialFriendOptions.Open(Friend);
    }

    private void ShowChat()
    {
        if (Friend == null)
            return;
        SocialManager.MarkRead(Friend);
        // Repaints the row after MarkRead, because the green chat button is chosen from
        // has_unread_messages only in SetFriend.
        SetFriend(Friend);
        PanelSocialFriendChat.Open(Friend);
    }
}
