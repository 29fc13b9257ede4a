namespace Quorvanel;

/// <summary>
/// Asks the player to accept a friend request from a member of the room.
/// The game continues behind it, and the panel closes after ten seconds.
/// </summary>
public sealed class PanelRequestFriend : PanelBase
{
    private const int Seconds = 10, IconSize = 86, StripHeight = 72;

    /// <summary>
    /// The id of the player who asks. The player's object can't be
    /// stored, because it is reused for others after the player has left.
    /// </summary>
    private string _player_id = "";

    private Image _icon = null!;
    private Label _labelName = null!, _labelDecline = null!;

    /// <summary>
    /// Shows one request at a time, and one of each player who is not muted. Requests of players who are already friends are
    /// accepted at once. To be called in each frame: a request that was hidden by the start of a round is shown again. While the
    /// player types, none is shown: the panel would end the typing, and the next letters would press its buttons.
    /// </summary>
    public static void ShowNext()
    {
        if (Focus.Current != null)
        {
            PanelsManager.HideUIPanel<PanelRequestFriend>();
            return;
        }
        var waiting = RoomSession.Current.FriendRequests;
        while (PanelsManager.GetShownPanel<PanelRequestFriend>() == null && waiting.TryPeek(out var id))
        {
            var player = PlayersManager.GetRemotePlayer(id);
            var isFriend = SocialManager.IsFriendByPlayerId(id);
            if (!isFriend && player is { muteOn: false, HasAskedForFriendship: false })
            {
                PanelsManager.GetUIPanel<PanelRequestFriend>()._player_id = id;
                PanelsManager.ShowUIPanel<PanelRequestFriend>();
                return;
            }
            waiting.Dequeue();
            if (player == null || !isFriend)
                continue;
            SocialManager.UpdateFriend(player);
            Respond(id);
        }
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _mask.SetActive(false);
        var box = _root.CreateWidget(_depth++, new Rect(-400, 40, 800, 252));
        var body = box.CreateSlicedSprite(_depth++, "PanelPopup", box.ShrinkRect(0, 0, StripHeight, 0));
        body.AttackCollider();
        var title = body.CreateLabel(Font_Style.Bold, _depth++, 36, body.ShrinkTop(BORDER_GAP, BORDER_GAP, 54, 6));
        title.Color = VEColors.green;
        localizations.Add(title, "friend_request");

        var corner = body.ShrinkLeft(24, 24 + IconSize, 20, body.Height - 20 - IconSize);
        var frame = body.CreateSlicedSprite(_depth++, "PanelDarkThin", corner);
        _icon = frame.CreateTexture(_depth++, frame.ShrinkRect(PANEL_BORDER));
        var texts = body.CreateWidget(_depth++, body.ShrinkBottom(36 + IconSize, 24, 20, 20 + IconSize));
        var plate = texts.CreateSlicedSprite(_depth++, "PanelDarkPlane", texts.ShrinkTop(0, 0, 44, 0));
        _labelName = plate.CreateLabel(Font_Style.Dynamic, _depth++, 24, plate.ShrinkRect(12, 12, 0, 0), Font_Alignment.Left);
        _labelName.Fit = TextFit.Dots;
        var below = texts.ShrinkBottom(0, 0, 0, 38);
        var description = texts.CreateLabel(Font_Style.Regular, _depth++, 26, below, Font_Alignment.Left);
        description.Fit = TextFit.Shrink;
        localizations.Add(description, "friend_requester");

        var strip = box.CreateWidget(_depth++, box.ShrinkBottom(0, 0, 0, StripHeight));
        var decline = strip.CreateButton(_depth, strip.ButtonPlace(0, 2));
        decline.CreateButtonIcon("IconBack", Font_Alignment.Left);
        _labelDecline = decline.CreateButtonLabel(28, alignment: Font_Alignment.Right);
        decline.SetKey(Key.N);
        decline.AddClick(UI_Effect.Close, Close);
        var accept = strip.CreateButton(_depth, strip.ButtonPlace(1, 2), "Panel4", "Panel10");
        accept.CreateButtonIcon("IconAvailable");
        accept.SetKey(Key.Y);
        accept.AddClick(UI_Effect.Click, Accept);
        _depth += 6;
    }

    protected override void DoBeforeShown()
    {
        var player = PlayersManager.GetRemotePlayer(_player_id);
        _icon.Texture = player?.avatar;
        _labelName.Text = VEColors.Highlight(player?.nickName);
        StartTask(DoCountingDown(Seconds));
    }

    private static void Respond(string id) =>
        PlayersManager.localPlayer.AddNetworkMsgAction(new NetworkMsgPlayerFriendResponse { friend_id = id });

    private IEnumerator<Wait> DoCountingDown(int seconds)
    {
        for (; seconds > 0; seconds--)
        {
            _labelDecline.Text = VELocalization.Get("x_seconds", seconds);
            yield return Wait.RealSeconds(1);
        }
        Close();
    }

    private void Accept()
    {
        if (PlayersManager.GetRemotePlayer(_player_id) is { } player)
        {
            SocialManager.AddFriend(player);
            Respond(_player_id);
        }
        Close();
    }

    /// <summary>Ends the request that is shown, which is the first of those that wait.</summary>
    private void Close()
    {
        active = false;
        RoomSession.Current.FriendRequests.TryDequeue(out _);
        PlayersManager.GetRemotePlayer(_player_id)?.HasAskedForFriendship = true;
    }
}
