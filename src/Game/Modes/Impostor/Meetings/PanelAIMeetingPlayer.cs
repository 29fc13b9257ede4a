/*
 * Shows one player during a vote, or just a background when the cell is empty. InitVEComponent
 * builds the sprites and labels; DoBeforeShown then fills the cell and has to run before Update,
 * which reads _meeting. From then on Update polls the master's vote counts and runs two
 * countdowns: PlayVoice starts the one for the speaking icon, and PlayChatMessage the one for the
 * chat box that stands in for the name. Clicks leave through OnClicked, so the rules of voting
 * stay with the owner.
 */
namespace Quorvanel;

/// <summary>The cell for a player in the meeting, with face, name, votes and messages.</summary>
public sealed class PanelAIMeetingPlayer : VEComponent, IUpdate
{
    private const int StarSize = 20;
    private const float ChatSeconds = 5;

    private readonly Sprite[] _votes = new Sprite[ZivuvIdaziviriServerData.Colors];
    private Meeting _meeting = null!;
    private Image _icon = null!;
    private Label _name = null!, _label_chat = null!;
    private Sprite _icon_status = null!, _icon_voted = null!, _root_chat = null!;
    private float _voice_display_time_remain, _chat_display_time_remain;

    /// <summary>The player in this cell; null if the cell is empty.</summary>
    public PlayerBase? Player { get; private set; }

    public Action<PlayerBase>? OnClicked { get; set; }

    public Sprite CellBackground { get; private set; } = null!;

    protected override void InitVEComponent()
    {
        var (w, h, depth) = (widget.Width, widget.Height, widget.Depth + 1);
        CellBackground = widget.CreateSlicedSprite(depth++, "PanelLightPlane", widget.FullRect());
        _icon = widget.CreateTexture(depth++, widget.ShrinkLeft(4, h - 4, 4, 4));
        _name = widget.CreateLabel(Font_Style.Dynamic, depth++, 20, widget.ShrinkTop(h + 12, 70, 34, 0), Font_Alignment.Left);
        _name.Fit = TextFit.Dots;
        _icon_status = widget.CreateSimpleSprite(depth++, "PositionIndicatorRound");
        _icon_status.SetWidgetRect(widget.ShrinkRight(24, 4, 32, 4));
        _icon_status.Color = VEColors.green;
        for (var i = 0; i < _votes.Length; i++)
        {
            // Positions count from the middle of the cell, hence the - w / 2f. With w = 400 and h
            // = 50 the first star is centred at -138 and the next at -118, side by side, so the
            // stars can share one depth.
            var place = new Vector3(h + 12 + StarSize * i - w / 2f, -15, 0);
            _votes[i] = widget.CreateSimpleSprite(depth, "IconStar", StarSize, StarSize, place);
            _votes[i].Color = VEColors.green;
        }
        depth++;
        _icon_voted = widget.CreateSimpleSprite(depth++, "IconAccept", 28, 28, new Vector3((h - w) / 2f, 0, 0));
        _root_chat = widget.CreateSlicedSprite(depth++, "PanelDarkPlane", widget.ShrinkRect(h, 0, 2, 0));
        _label_chat = _root_chat.CreateLabel(Font_Style.Dynamic, depth, 22, _root_chat.ShrinkRect(8, 8, 2, 2), Font_Alignment.Left);
        _label_chat.MaxLines = 2;
        _label_chat.Fit = TextFit.Shrink;
        // Player is read at the time of the click, so this one handler stays right when the cell
        // is refilled or emptied.
        widget.AttackCollider().Clicked += () =>
        {
            if (Player != null)
                OnClicked?.Invoke(Player);
        };
    }

    /// <param name="player">The player to show; null for an empty cell.</param>
    public void DoBeforeShown(Meeting meeting, PlayerBase? player)
    {
        _meeting = meeting;
        Player = player;
        _icon.SetActive(player != null);
        _name.SetActive(player != null);
        if (player != null)
        {
            // Team ids count colours from 1, while the colour index starts at 0.
            var color = VEColors.GetColorNameFromIndex(player.teamId - 1);
            GameObject.Name = color;
            _icon.Texture = ItemSkinsManager.GetSkinFromLocal(ItemSkin.PlayerKind, $"ai_skin_{color}")?.icon;
            _name.Text = VEColors.Highlight(player.nickName);
        }
        // Zero means stopped to HasPassed. Without this, a chat countdown still running in a cell
        // that was just emptied would end by showing the name label again.
        _voice_display_time_remain = _chat_display_time_remain = 0;
        _icon_status.SetActive(false);
        _root_chat.SetActive(false);
        ShowVotes();
    }

    /// <summary>Marks the player as speaking for a number of seconds.</summary>
    public void PlayVoice(float length)
    {
        _voice_display_time_remain = length;
        _icon_status.SetActive(true);
    }

    public void PlayChatMessage(string chat)
    {
        _name.SetActive(false);
        _label_chat.Text = chat;
        _root_chat.SetActive(true);
        _chat_display_time_remain = ChatSeconds;
    }

    public void Update()
    {
        // A player who is no longer living empties the cell in place, so the other cells don't
        // move under the pointer.
        if (Player != null && !ZivuvIdaziviriLogic.IsLiving(Player))
            DoBeforeShown(_meeting, null);
        ShowVotes();
        if (HasPassed(ref _voice_display_time_remain))
            _icon_status.SetActive(false);
        if (!HasPassed(ref _chat_display_time_remain))
            return;
        _root_chat.SetActive(false);
        _name.SetActive(true);
    }

    /// <summary>Counts down a timer, and returns true once when it has run out.</summary>
    private static bool HasPassed(ref float timeLeft)
    {
        // Stopping at zero or below is what makes the result true for a single frame: 0.01 left
        // with a delta of 0.02 gives -0.01 and true, and the next call returns false here.
        if (timeLeft <= 0)
            return false;
        timeLeft -= Time.Delta;
        return timeLeft <= 0;
    }

    private void ShowVotes()
    {
        // An empty cell has colour 0, for which GetVotes would return the number of skips, so the
        // next line must not ask for it.
        var color = Player?.teamId ?? 0;
        var votes = color > 0 ? _meeting.VotedDataMaster.GetVotes(color) : 0;
        for (var i = 0; i < _votes.Length; i++)
            _votes[i].SetActive(i < votes);
        _icon_voted.SetActive(_meeting.VotedDataMaster.IsPlayerVoted(color));
    }
}
