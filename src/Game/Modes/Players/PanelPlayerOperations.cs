/*
 * Shows a popup with a portrait, a mute switch and four buttons for one remote player. Open stores
 * the player's id before showing the panel, and DoBeforeShown then fills the rows for that player.
 * Handlers that need the player's object look it up again by the id, because the player may leave
 * while the popup is open. Closing goes through ReturnToList, which also refills the list of
 * players if that is shown.
 */
namespace Quorvanel;

/// <summary>The actions for another member of the room. Each button works once until the panel is opened again.</summary>
public sealed class PanelPlayerOperations : PanelPopup
{
    private const int Width = 720;
    private const int PortraitHeight = 84;
    private const int RowHeight = 64;
    private const int ControlWidth = 124;

    /// <summary>
    /// The player's id. The player's object can't be stored, because it is reused for others after the player has left.
    /// </summary>
    private string? _playerId;

    private Image _icon = null!;
    private Label _label = null!;
    private Widget _rows = null!;
    /// <summary>
    /// The number of rows created so far, from which CreateRow gets the next position. It isn't
    /// reset, because the rows are built once and only refilled later.
    /// </summary>
    private int _rowCount;
    private Sprite _mute = null!;
    private Operation _friend = null!;
    private Operation _download = null!;
    private Operation _report = null!;
    private Operation _kick = null!;

    /// <summary>The player; null after leaving the room.</summary>
    private RemotePlayer? Player => PlayersManager.GetRemotePlayer(_playerId);

    public static void Open(RemotePlayer player)
    {
        // The id must be in place before the panel is shown, since DoBeforeShown finds the player
        // by it.
        PanelsManager.GetUIPanel<PanelPlayerOperations>()._playerId = player.identify;
        PanelsManager.ShowUIPanel<PanelPlayerOperations>();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        // The height is 84 + 30 + 5 * 64 = 434. The 5 stands for the mute switch and the four
        // operations, so it must change together with the number of rows.
        ResizeBodyDimension(Width, PortraitHeight + 30 + 5 * RowHeight, "operations");
        CreatePortrait();
        // The rows start 86 + 84 = 170 below the top of the body, which is 10 below the portrait
        // strip. This widget must exist before the first CreateRow, and the order of the calls
        // below is the order on the screen.
        _rows = _body.CreateWidget(_depth++, _body.ShrinkRect(32, 32, 10, 86 + PortraitHeight));
        CreateMuteSwitch();
        _friend = CreateOperation("IconFriend", UI_Effect.Click, AskForFriendship);
        _download = CreateOperation("IconExport", UI_Effect.Click, SaveSkin);
        _report = CreateOperation("IconReport", UI_Effect.Click, () => _report.Button.SetIsEnabled(false));
        _kick = CreateOperation("IconBarrier", UI_Effect.Warning, AskToKick);
        CreateConfirmButton(FullStrip, UI_Effect.Close, ReturnToList, Key.Escape);
    }

    protected override void DoBeforeShown()
    {
        // If the player has left, nothing is refilled, and the rows keep their previous content.
        if (Player is not { } player)
            return;
        _icon.Texture = player.avatar;
        _label.Text = VEColors.Highlight(player.nickName);
        ShowMute(player);
        ShowFriendship(player);
        // ShowButton enables the button again after an earlier use. Without a skin to export, the
        // button stays visible but disabled.
        _download.ShowButton("download_skin", isEnabled: player.GetSkinForExport() != null);
        _report.ShowButton("report");
        // Only the room's creator gets the button; others see a gray text in its place.
        if (VEPlayerData.Identify == NetworkRoom.room?.creatorId)
            _kick.ShowButton("kick");
        else
            _kick.HideButton("kick_no");
    }

    private void CreatePortrait()
    {
        var strip = _body.CreateWidget(_depth++, _body.ShrinkTop(32, 32, 76 + PortraitHeight, 76));
        var frame = strip.CreateSlicedSprite(_depth++, "PanelDarkThin", strip.ShrinkLeft(0, PortraitHeight, 0, 0));
        _icon = frame.CreateTexture(_depth++, frame.ShrinkRect(PANEL_BORDER));
        var plate = strip.CreateSlicedSprite(_depth++, "PanelDarkPlane", strip.ShrinkRect(PortraitHeight + 8, 0, 0, 0));
        _label = plate.CreateLabel(Font_Style.Dynamic, _depth++, 28, plate.ShrinkRect(20, 20, 0, 0), Font_Alignment.Left);
        _label.Fit = TextFit.Dots;
    }

    /// <summary>Adds a row below the others, and returns its caption and the widget for its control.</summary>
    private (Label Caption, Widget Control) CreateRow()
    {
        // The first row has top 0, the third 2 * 64 = 128, and each ends where the next begins.
        var top = _rowCount++ * RowHeight;
        var row = _rows.CreateWidget(_depth++, _rows.ShrinkTop(0, 0, top + RowHeight, top));
        // The line reaches from 2 above the row's upper edge to 2 below it, so it is 4 high and
        // centred on the border between two rows.
        row.CreateSlicedSprite(_depth++, "PanelSepratorHorz", row.ShrinkTop(0, 0, 2, -2));
        var caption = row.CreateLabel(
            Font_Style.Regular, _depth++, 26, row.ShrinkRect(BORDER_GAP, ControlWidth + BORDER_GAP, 0, 0), Font_Alignment.Left);
        return (caption, row.CreateWidget(_depth++, row.ShrinkRight(ControlWidth, 0, 6, 6)));
    }

    private void CreateMuteSwitch()
    {
        var (caption, control) = CreateRow();
        localizations.Add(caption, "mute");
        _mute = control.CreateSimpleSprite(_depth++, "Radio1Off", control.Width, control.Height);
        _mute.AttackCollider().Clicked += SwitchMute;
    }

    private Operation CreateOperation(string icon, UI_Effect sound, Action click)
    {
        var (caption, control) = CreateRow();
        // The button is created at the current depth, and the counter then moves on by two, which
        // keeps one more depth free before the next row.
        var button = control.CreateButton(_depth, control.FullRect());
        _depth += 2;
        button.CreateButtonIcon(icon);
        button.AddClick(sound, click);
        return new Operation(caption, button);
    }

    private void ShowMute(RemotePlayer player) => _mute.SpriteName = player.muteOn ? "Radio1On" : "Radio1Off";

    /// <summary>
    /// Friendship is tested first, because hasRequestFriend isn't cleared here: once a request has
    /// been accepted, the row must say that the player is a friend, not that a request was sent.
    /// </summary>
    private void ShowFriendship(RemotePlayer player)
    {
        if (SocialManager.IsFriendByPlayerId(player.identify))
            _friend.HideButton("already_friend");
        else if (player.hasRequestFriend)
            _friend.HideButton("firend_sent");
        else
            _friend.ShowButton("add_friend");
    }

    private void SwitchMute()
    {
        if (Player is not { } player)
            return;
        // The sound is played by hand, because the switch is a sprite with a plain click handler,
        // while the buttons get their sound through AddClick.
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
        player.muteOn = !player.muteOn;
        ShowMute(player);
    }

    private void AskForFriendship()
    {
        if (Player is not { } player)
            return;
        // The two may have become friends since the panel was filled. Then no request is sent, and
        // the refresh below only corrects the row.
        if (!SocialManager.IsFriendByPlayerId(player.identify))
        {
            // Set before ShowFriendship runs, which replaces the button with the note about the
            // sent request. The flag is kept in the player's object, so the note also appears when
            // the panel is opened again.
            player.hasRequestFriend = true;
            PlayersManager.localPlayer.AddNetworkMsgAction(new NetworkMsgPlayerFriendRequest { request_friend_id = _playerId });
        }
        ShowFriendship(player);
    }

    private void SaveSkin()
    {
        // Covers both a player who has left and one whose skin can't be exported.
        if (Player?.GetSkinForExport() is not { } skin)
            return;
        // The button is disabled in the callback, not at the click, so it stays usable until the
        // skin has been saved.
        VEGallery.SaveTexture(skin.skin, saved: () =>
        {
            _download.Button.SetIsEnabled(false);
            PanelsManager.ShowUIPanel<PanelPopupOk>([VELocalization.Get("download_skin_yes")]);
        });
    }

    private void AskToKick()
    {
        // The pattern matches either of the two states. Without a logic the status is null and
        // matches neither, so the question below is asked.
        if (NetworkRoom.logic?.status is GameStatus.Playing or GameStatus.Summary)
        {
            _kick.Button.SetIsEnabled(false);
            PanelsManager.ShowUIPanel<PanelPopupOk>([VELocalization.Get("kick_err")]);
            return;
        }
        // The button is disabled and the message sent only after a confirmation; declining leaves
        // the button usable.
        PanelPopupYesNo.AskToDestroy(VELocalization.Get("kick_warning"), () =>
        {
            _kick.Button.SetIsEnabled(false);
            PlayersManager.localPlayer.AddNetworkMsgAction(new NetworkMsgPlayerKickPlayer { be_kicked_player = _playerId });
        });
    }

    private void ReturnToList()
    {
        // The list doesn't update itself while it is open, so a changed mute mark would otherwise
        // stay outdated. The call is skipped if no list is shown.
        PanelsManager.GetShownPanel<PanelPlayers>()?.ShowPlayers();
        Close();
    }

    /// <summary>A row with a button.</summary>
    private sealed record Operation(Label Caption, Button Button)
    {
        public void ShowButton(string textKey, bool isEnabled = true)
        {
            Show(textKey, isOffered: true);
            Button.SetIsEnabled(isEnabled);
        }

        /// <summary>Hides the button and shows the reason in its place.</summary>
        public void HideButton(string textKey) => Show(textKey, isOffered: false);

        /// <summary>
        /// Caption and button change together: white text beside a visible button, or gray text
        /// alone. The enabled state is left to ShowButton, as it has no effect on a hidden button.
        /// </summary>
        private void Show(string textKey, bool isOffered)
        {
            Caption.Text = VELocalization.Get(textKey);
            Caption.Color = isOffered ? VEColors.white : VEColors.gray;
            Button.SetActive(isOffered);
        }
    }
}
