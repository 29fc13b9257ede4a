/*
 * Runs the voting stage for the local player: it lays out the grid of cells, the strip with skips
 * and time, the buttons, the chat input and the voice recorder. Show binds these to a meeting and
 * assigns the living players to cells; Update then refreshes the skip button and the strip. Clicks
 * on a cell or on the skip button go through Vote, which asks for confirmation before it passes
 * the choice to the meeting. Chat and voice arrive as events of the meeting and are routed to the
 * sender's cell by GetPlayerCell.
 */
namespace Quorvanel;

/// <summary>The vote, with a cell for each living player, and buttons to speak, to write and to skip.</summary>
public sealed class PanelAIMeetingStage2 : VEComponent, IUpdate
{
    private const int Columns = 2, Rows = 8;
    private const int HeaderHeight = 66, StripTop = 172, ButtonHeight = 72, Margin = 36, IndicatorSize = 220;

    private readonly PanelAIMeetingPlayer[] _players = new PanelAIMeetingPlayer[Columns * Rows];
    private Meeting _meeting = null!;
    /// <summary>
    /// The next free depth. The Create methods share and advance it, so the order in which they are
    /// called sets the layering.
    /// </summary>
    private int _depth;
    private Label _label_header = null!, _label_indicator = null!;
    private PanelAIMeetingBtn _btn_voice = null!, _btn_message = null!, _btn_skip = null!;
    private HUDChatInput _chat = null!;
    private VoiceRecorder _recorder = null!;
    /// <summary>
    /// The numbers last written to the strip. Null forces the text to be written at the next
    /// Update.
    /// </summary>
    private (int Skips, int Seconds)? _shownState;

    private static LocalPlayer Local => PlayersManager.localPlayer;

    private static bool CanTakePart => ZivuvIdaziviriLogic.IsLiving(Local);

    private bool CanVote => CanTakePart && !_meeting.VotedData.IsVoted;

    /// <summary>
    /// CreateButtons has to run before CreateRecorder, which hands _btn_voice to the recorder.
    /// </summary>
    protected override void InitVEComponent()
    {
        _depth = widget.Depth + 1;
        widget.CreateSlicedSprite(_depth++, "PanelPopup", widget.ShrinkRect(0, 0, ButtonHeight, 0));
        _label_header = widget.CreateLabel(Font_Style.Bold, _depth++, 42, widget.ShrinkTop(0, 0, HeaderHeight, 0));
        CreateIndicator();
        CreatePlayers();
        CreateButtons();
        CreateRecorder();
        var screen = VEConfiguration.ScreenRect;
        _chat = widget.CreateWidget<HUDChatInput>("Chat", HUDChatInput.Depth, screen);
        _chat.InitChatInput(widget.ShrinkBottom(Margin, Margin, StripTop - HUDChatInput.Height, StripTop), Say);
    }

    public void Show(Meeting meeting)
    {
        // Subscribes once for each new meeting; showing the same one again would otherwise handle
        // its messages twice. The test has to come before _meeting is assigned.
        if (_meeting != meeting)
        {
            meeting.ChatReceived += (playerId, line) => GetPlayerCell(playerId)?.PlayChatMessage(line);
            meeting.VoiceReceived += (playerId, seconds) => GetPlayerCell(playerId)?.PlayVoice(seconds);
        }
        _meeting = meeting;
        _shownState = null;
        _label_header.Text = VEColors.RainbowText(VELocalization.Get("meeting"), 0.15f, 0.3f) ?? "";
        foreach (var button in (PanelAIMeetingBtn[])[_btn_voice, _btn_message, _btn_skip])
            button.Reset(CanTakePart);
        // Players are taken once, in list order, and keep their cells for the whole vote. With 5
        // living players, cells 0 to 4 are filled and the rest get null, which clears what an
        // earlier meeting left.
        PlayerBase[] voters = [.. PlayersManager.AllPlayers.Where(ZivuvIdaziviriLogic.IsLiving)];
        for (var i = 0; i < _players.Length; i++)
            _players[i].DoBeforeShown(meeting, voters.ElementAtOrDefault(i));
        _recorder.DoBeforeShown();
        active = true;
    }

    /// <summary>Returns the cell of a player; null if the player does not take part in the meeting.</summary>
    public PanelAIMeetingPlayer? GetPlayerCell(string identify) =>
        active ? Array.Find(_players, cell => cell.Player?.identify == identify) : null;

    public void Update()
    {
        // A player whose choice leaves the room can vote again.
        if (_btn_skip.Box.CanClick != CanVote)
            _btn_skip.Reset(CanVote);
        // The time is cut to whole seconds and held at 0 or above, so 12.9 shows as 12 and the
        // text is rebuilt only when a shown number changes.
        var state = (_meeting.VotedDataMaster.VotedPlayersSkip, (int)MathF.Max(0, _meeting.VotingTimeRemaining));
        if (_shownState == state)
            return;
        _shownState = state;
        _label_indicator.Text = $"[FF5555]{state.VotedPlayersSkip}[-] [55FFFF]{VELocalization.Get("skip_vote")}[-]\n"
            + VELocalization.Get("meeting_vote_end", state.Item2);
    }

    /// <summary>Asks the local player to confirm a vote.</summary>
    /// <param name="player">The player to vote out; null to skip.</param>
    private void Vote(PlayerBase? player)
    {
        if (!CanVote)
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        var question = player == null
            ? VELocalization.Get("skip_warning")
            : $"{VEColors.Highlight(player.nickName)}\n{VELocalization.Get("vote_warning")}";
        // The answer may come much later than the question, so the conditions are tested again on
        // Yes: by then either player may be dead, or the local vote already given. A null player
        // becomes colour 0, a skip.
        PanelsManager.ShowUIPanel<PanelPopupYesNo>([question]).OnButtonYes = () =>
        {
            if (CanVote && (player == null || ZivuvIdaziviriLogic.IsLiving(player)))
                _meeting.Vote(Local.teamId, player?.teamId ?? 0);
        };
    }

    private void Say(string line)
    {
        if (!CanTakePart)
            return;
        // The same filtered text goes to the meeting for sending and into the local player's own
        // cell, which shows it without waiting for ChatReceived.
        var filtered = VEWordFilter.FilterWord(line)!;
        _meeting.ChatMessage = filtered;
        GetPlayerCell(VEPlayerData.Identify)?.PlayChatMessage(filtered);
    }

    private void CreateIndicator()
    {
        var strip = widget.CreateSlicedSprite(_depth++, "PanelDarkPlane", widget.ShrinkBottom(Margin, Margin, ButtonHeight + 10, StripTop));
        _label_indicator = strip.CreateLabel(Font_Style.Regular, _depth++, 28, strip.ShrinkRect(PanelBase.BORDER_GAP));
        _label_indicator.Color = VEColors.yellow;
        _label_indicator.MaxLines = 2;
        _label_indicator.Spacing = new Vector2(0.5f, 8);
        _label_indicator.Fit = TextFit.Shrink;
    }

    private void CreatePlayers()
    {
        var area = widget.CreateSlicedSprite(_depth++, "Panel26A", widget.ShrinkRect(Margin, Margin, 182, 78));
        var (width, height) = ((area.widthF() - 4) / Columns, (area.heightF() - 4) / Rows);
        for (var i = 0; i < _players.Length; i++)
        {
            var (row, column) = (i / Columns, i % Columns);
            // The origin is the middle of the area, and rows run downwards. Cell 5 is row 2,
            // column 1: its left edge is at 0 and its lower edge three cell heights below the top,
            // less a border of 2.
            var place = new Rect((column - 1) * width, area.heightF() / 2 - 2 - (row + 1) * height, width, height);
            _players[i] = area.CreateWidget<PanelAIMeetingPlayer>(_depth, place);
            // Makes a chequered pattern: the right cell in even rows (1, 5) and the left one in
            // odd rows (2, 6).
            _players[i].CellBackground.SetActive(i % 4 is 1 or 2);
            _players[i].OnClicked = player =>
            {
                if (player != Local)
                    Vote(player);
            };
        }
        // The cells start at the same depth and stack their own layers above it; the step keeps
        // the buttons clear of those layers.
        _depth += 20;
    }

    private void CreateButtons()
    {
        var bar = widget.CreateWidget(_depth++, widget.ShrinkBottom(0, 0, 0, ButtonHeight));
        _btn_voice = CreateButton(0, "IconTalking", PanelAIMeetingBtnType.Voice);
        _btn_message = CreateButton(1, "IconChat2", PanelAIMeetingBtnType.Message);
        _btn_skip = CreateButton(2, "IconSkip", PanelAIMeetingBtnType.Skip);
        _btn_message.Box.Clicked += () => _chat.Open();
        _btn_skip.Box.Clicked += () => Vote(null);
        _depth += 10;

        PanelAIMeetingBtn CreateButton(int place, string icon, PanelAIMeetingBtnType type)
        {
            var button = bar.CreateWidget<PanelAIMeetingBtn>($"{type}", _depth, bar.ButtonPlace(place, 3));
            button.InitButton(icon, type);
            return button;
        }
    }

    private void CreateRecorder()
    {
        var place = widget.ShrinkMiddle(IndicatorSize, IndicatorSize);
        _recorder = widget.CreateWidget<VoiceRecorder>(_depth + 200, place);
        // The condition is passed as a function, so it gives the local player's state at the time
        // it is called.
        _recorder.Use(_btn_voice, () => CanTakePart);
    }
}
