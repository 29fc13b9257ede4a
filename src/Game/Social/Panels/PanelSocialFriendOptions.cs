/*
 * Looks up where a friend is playing and lets the player follow or remove that friend. Open stores
 * the friend in the panel before showing it, because DoBeforeShown draws the card and starts the
 * status request from that field. LoadStatus covers the plate while it waits, and its callback
 * hands the answer to ShowStatus, which either keeps the cover with a message or reveals the
 * status. Join takes the same path again and connects only if the fresh answer still allows it.
 */
namespace Quorvanel;

/// <summary>Shows which room a friend is in, with buttons to join it or to remove the friend.</summary>
public sealed class PanelSocialFriendOptions : PanelPopup
{
    private const int Margin = 36, CardHeight = 102, StatusIconSize = 44;

    private SocialFriend _friend = null!;
    /// <summary>
    /// Null while a request is running and after one that brought no status. Join reads it only
    /// after ShowStatus has set it.
    /// </summary>
    private SocialFriendStatus? _status;
    private PanelSocialCard _card = null!;
    private ListCover _cover = null!;
    private Widget _root_status = null!;
    private Sprite _icon_status = null!;
    private Label _label_status = null!, _label_information_line1 = null!, _label_information_line2 = null!;
    private Button _btn_join = null!;

    public static void Open(SocialFriend friend)
    {
        PanelsManager.GetUIPanel<PanelSocialFriendOptions>()._friend = friend;
        PanelsManager.ShowUIPanel<PanelSocialFriendOptions>();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(920, 294, "options");
        _card = _body.CreateWidget<PanelSocialCard>(_depth, _body.ShrinkTop(Margin, Margin, 78 + CardHeight, 78));
        // The card and the remove button both take CardHeight: the button is a square at the
        // card's right end, and the card has to keep that width free. Change the two together.
        _card.Resize(CardHeight);
        _depth += 10;
        var card = _card.widget;
        var remove = card.CreateButton(_depth, card.ShrinkRight(CardHeight, 0, 0, 0), "PanelRed", "PanelRedPressed");
        remove.CreateButtonIcon("IconRemove").ResizeSimpleSprite(52);
        remove.AddClick(UI_Effect.Warning, AskToRemove);
        _depth += 2;

        // The plate starts at 88 + 102 = 190 from the top, 10 below the card, which ends at 78 +
        // 102 = 180.
        var plate = _body.CreateSlicedSprite(_depth++, "PanelDarkPlane", _body.ShrinkRect(Margin, Margin, 14, 88 + CardHeight));
        CreateStatus(plate);
        // Created after the status widgets and as large as the plate, so that its loading or error
        // text stands in their place.
        _cover = plate.CreateWidget<ListCover>(_depth++, plate.FullRect());
        CreateBackButton(FullStrip, Leave);
    }

    protected override void DoBeforeShown()
    {
        ShowCard();
        LoadStatus(() => { });
    }

    private void LoadStatus(Action onShown)
    {
        _status = null;
        _root_status.SetActive(false);
        _cover.ShowLoading(VELocalization.Get("loading_status"));
        // The panel can be closed or opened for another friend before the answer arrives. The
        // captured friend reveals that, and a late answer is dropped without running onShown.
        var friend = _friend;
        SocialManager.GetFriendOnlineStatus(friend.id, (ok, status) =>
        {
            if (!active || friend != _friend)
                return;
            ShowStatus(ok, status);
            onShown();
        });
    }

    private void ShowCard() =>
        _card.ShowPlayer(_friend.avatar, _friend.name, PanelSocialCard.FriendNumber(_friend.qrv_id));

    private void CreateStatus(Sprite plate)
    {
        _root_status = plate.CreateWidget(_depth++, plate.FullRect());
        var head = _root_status.CreateWidget(_depth++, _root_status.ShrinkTop(16, BUTTON_WIDTH + 16, 58, 8));
        _icon_status = head.CreateSimpleSprite(_depth++, "IconOn", new Vector3((StatusIconSize - head.Width) / 2f, 0, 0));
        _icon_status.SetSize(StatusIconSize, StatusIconSize);
        _label_status = head.CreateLabel(
            Font_Style.Bold, _depth++, 32, head.ShrinkRect(StatusIconSize + BORDER_GAP, 0, 0, 0), Font_Alignment.Left);
        var below = _root_status.ShrinkRect(16, BUTTON_WIDTH + 16, 8, 62);
        // Both information labels share this rect, so only one of them may have text at a time;
        // ShowStatus sees to that.
        _label_information_line1 = _root_status.CreateLabel(Font_Style.Regular, _depth++, 28, below, Font_Alignment.Left);
        _label_information_line1.MaxLines = 2;
        _label_information_line1.Fit = TextFit.Shrink;
        _label_information_line2 = _root_status.CreateLabel(Font_Style.Dynamic, _depth++, 22, below, Font_Alignment.Left);
        _label_information_line2.MaxLines = 3;
        _label_information_line2.Fit = TextFit.Dots;
        _btn_join = _root_status.CreateButton(_depth, _root_status.ShrinkRight(BUTTON_WIDTH, 0, 0, 0), "Panel4", "Panel10");
        _btn_join.CreateButtonIcon("IconNext").ResizeSimpleSprite(60);
        _btn_join.AddClick(UI_Effect.Click, Join);
        _depth += 2;
    }

    private void ShowStatus(bool ok, SocialFriendStatus? status)
    {
        // Draws the card again, since the friend's name or avatar may have been set while the
        // request was running.
        ShowCard();
        _status = status;
        if (status == null)
        {
            // Without a status, ok tells an answer that holds none from a failed request.
            _cover.ShowEmpty(VELocalization.Get(ok ? "status_no" : "connect_server_wrong"));
            return;
        }
        _cover.active = false;
        _root_status.SetActive(true);
        _icon_status.SpriteName = status.Online ? "IconOn" : "IconOff";
        _label_status.Text = VELocalization.Get(status.Online ? "online" : "offline");
        _btn_join.SetActive(status is { Online: true, is_now_version: true });
        // Offline is tested first, so an offline friend with another game version gets the last
        // time, not the version notice. An online friend with the same version leaves this label
        // empty and fills the second one with the room.
        _label_information_line1.Text = status switch
        {
            { Online: false } => DescribeTime(status.last_time.ToLocalTime()),
            { is_now_version: false } => VELocalization.Get("version_no"),
            _ => "",
        };
        _label_information_line2.Text = status is { Online: true, is_now_version: true } ? DescribeRoom(status) : "";
    }

    private static string DescribeTime(DateTime time) =>
        $"[55FFFF]{VELocalization.Get("last_time")}[-] [55FF55]{time:yyyy-MM-dd  HH:mm}[-]";

    private static string DescribeRoom(SocialFriendStatus status)
    {
        var region = $"[55FF55]{VELocalization.Get($"server_{status.region}")}[-]\n";
        // A game that is unknown or has no visible class loses its whole line, line break
        // included. Region "eu" with a known game gives three lines, the label's maximum: the text
        // of "server_eu", the game's name and the room's name.
        var game = ClassesManager.GetMeta(status.game ?? "") is ClassMetaVisible visible ? $"{visible.GameName}\n" : "";
        return $"{region}{game}[55FFFF]{VELocalization.Get("room_name")}[-] {status.room_name}";
    }

    private void AskToRemove() => PanelPopupYesNo.AskToDestroy(VELocalization.Get("remove_friend"), () =>
    {
        SocialManager.RemoveFriend(_friend);
        Close();
    });

    /// <summary>Joins the friend, who may be in another room by now than when the panel was opened.</summary>
    private void Join() => LoadStatus(() =>
    {
        // If the friend has left or changed to another version meanwhile, nothing is joined and
        // the panel just shows the new status. Online guarantees that region and room_id are
        // neither null nor empty.
        if (_status is { Online: true, is_now_version: true } status)
            PanelBlocking.During(NetworkLobby.DoConnectingRegion(status.region!, status.room_id));
    });

    /// <summary>
    /// A status request that is still running does no harm to the closed panel: its callback finds
    /// the panel inactive and returns.
    /// </summary>
    private void Leave()
    {
        NetworkLobby.Disconnect();
        Close();
    }
}
