/*
 * Builds one row of the list of players and fills it for any player, local or remote.
 * InitVEComponent creates the widgets once; SetPlayer then runs each time the list is filled, and
 * because rows are reused, it must set everything that depends on the player. A game's subclass
 * reserves room with ExtraWidth, adds widgets after the base initialization, and updates them in
 * ShowStatus. The button leads to PanelPlayerOperations for remote players.
 */
using static Quorvanel.PanelBase;

namespace Quorvanel;

/// <summary>The row of a player, with name and ping, and a button for the actions.</summary>
public abstract class PanelPlayersCell : VEComponent
{
    /// <summary>
    /// The next free depth for drawing. Subclasses go on counting from it after calling the base
    /// InitVEComponent, so their widgets lie above those created here.
    /// </summary>
    protected int _depth;

    private Image _icon = null!;
    private Label _name = null!;
    private Label _labelID = null!;
    private Widget _rootOwner = null!;
    private Label _labelOwner = null!;
    private Sprite _ping = null!;
    private Label _labelPing = null!;
    private Sprite _muteOn = null!;
    private Button _btnOperations = null!;
    private Label _labelOperations = null!;

    /// <summary>The player's id; null in the local player's row.</summary>
    private string? _remoteId;

    /// <summary>The width that a game needs for additional widgets, to the left of the button.</summary>
    protected virtual int ExtraWidth => 0;

    protected override void InitVEComponent()
    {
        _depth = widget.Depth + 1;
        // As wide as the row is high, which makes the portrait's frame a square at the left edge.
        var frame = widget.CreateSlicedSprite(_depth++, "PanelDarkThin", widget.ShrinkLeft(0, widget.Height, 0, 0));
        _icon = frame.CreateTexture(_depth++, frame.ShrinkRect(PANEL_BORDER));
        // The plate fills what is left between the portrait, the game's own box and the button.
        // With an ExtraWidth of 0, it reaches up to the button.
        CreateBasicInfoPart(widget.ShrinkRect(widget.Height, BUTTON_WIDTH + ExtraWidth, 0, 0));
        CreateOperationsButton();
    }

    public void SetPlayer(PlayerBase player)
    {
        // Null for the local player, which decides several values below: the own number and ping
        // come from other sources, the mute mark is hidden and the button is disabled.
        var remote = player as RemotePlayer;
        _remoteId = remote?.identify;
        _icon.Texture = player.avatar;
        _name.Text = VEColors.Highlight(player.nickName);
        _labelID.Text = PanelSocialCard.FriendNumber(remote == null ? SocialManager.GetQrvId() : remote.QrvId);
        ShowPing(remote?.ping ?? NetworkRoom.Ping);
        _rootOwner.SetActive(player.identify == NetworkRoom.room?.creatorId);
        _labelOwner.Text = VELocalization.Get("creator");
        _muteOn.SetActive(remote is { muteOn: true });
        _labelOperations.Text = VELocalization.Get("opt_plain");
        _btnOperations.SetIsEnabled(remote != null);
        // Called last, when the common widgets already show the new player.
        ShowStatus(player);
    }

    /// <summary>Shows the player's status in the room's game.</summary>
    protected virtual void ShowStatus(PlayerBase player) { }

    /// <summary>
    /// Creates a square box with a width of <see cref="ExtraWidth"/>, for the content of <see cref="ShowStatus"/>.
    /// </summary>
    protected Sprite CreateStatusBox() =>
        widget.CreateSlicedSprite(_depth++, "PanelDarkThin", widget.ShrinkRight(BUTTON_WIDTH + ExtraWidth, BUTTON_WIDTH, 0, 0));

    private void CreateBasicInfoPart(Rect place)
    {
        const int ownerLeft = 180;
        var plate = widget.CreateSlicedSprite(_depth++, "PanelComposedThin1", place);
        // The name ends 70 before the right edge. The mute mark takes the space from 58 to 16
        // before that edge, so a long name is cut off with dots before it reaches the mark.
        _name = plate.CreateLabel(Font_Style.Dynamic, _depth++, 28, plate.ShrinkTop(20, 70, 56, 6), Font_Alignment.Left);
        _name.Fit = TextFit.Dots;
        _muteOn = plate.CreateSimpleSprite(_depth++, "IconMuteOn");
        _muteOn.SetWidgetRect(plate.ShrinkTopRight(58, 16, 50, 8));

        // The lower line is 44 - 10 = 34 high, the same as the ping sprite. From the left it holds
        // the number up to 180, the owner's mark, and the ping in the last 180.
        var line = plate.CreateWidget(_depth++, plate.ShrinkBottom(20, 16, 10, 44));
        _labelID = line.CreateLabel(Font_Style.Regular, _depth++, 24, line.ShrinkLeft(0, ownerLeft, 0, 0), Font_Alignment.Left);
        _labelPing = line.CreateLabel(Font_Style.Regular, _depth++, 24, line.ShrinkRight(180, 56, 0, 0), Font_Alignment.Right);
        // Positions count from the centre of the line. Half the width minus 22, which is half of
        // the sprite's 44, puts the sprite flush with the right edge, 12 after the ping's text.
        _ping = line.CreateSimpleSprite(_depth++, "IconSign0", 44, 34, new Vector3(line.widthF() / 2 - 22, 0, 0));

        _rootOwner = line.CreateWidget(_depth++, line.ShrinkRect(ownerLeft, 180, 0, 0));
        _rootOwner.CreateSimpleSprite(_depth++, "IconOwner", 40, 40, new Vector3(20 - _rootOwner.widthF() / 2, 2, 0));
        _labelOwner = _rootOwner.CreateLabel(
            Font_Style.Bold, _depth++, 26, _rootOwner.ShrinkRect(48, 0, 0, 0), Font_Alignment.Left);
        _labelOwner.Color = VEColors.gold;
    }

    private void CreateOperationsButton()
    {
        _btnOperations = widget.CreateButton(_depth, widget.ShrinkRight(BUTTON_WIDTH, 0, 0, 0), action: OpenOperations);
        _btnOperations.CreateButtonIcon("IconGear", new Vector3(0, 20, 0)).ResizeSimpleSprite(42);
        var face = _btnOperations.Widget;
        _labelOperations = face.CreateLabel(Font_Style.Bold, _depth + 1, 24, face.ShrinkBottom(8, 8, 12, 46));
        // The button uses the current depth and its caption the one above it, so both are passed
        // over.
        _depth += 2;
    }

    private void ShowPing(int ping)
    {
        _ping.SpriteName = NetworkRegionData.ConvertPingToSprite(ping);
        _labelPing.Text = VELocalization.Get("x_ms", ping);
    }

    /// <summary>Opens the actions for the player, unless the player has left since the row was filled.</summary>
    private void OpenOperations()
    {
        if (PlayersManager.GetRemotePlayer(_remoteId) is not { } player)
            return;
        // Played only once the player has been found, so a click on the row of someone who has
        // left does nothing at all.
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
        PanelPlayerOperations.Open(player);
    }
}
