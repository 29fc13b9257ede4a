namespace Quorvanel;

/// <summary>
/// The feed of chat messages and events, the newest on top. It shows each for a few seconds, or the whole history in pages.
/// </summary>
public sealed class HUDMessages : HUDBase
{
    private const int ChatLinesNormal = 6, ChatLinesHistory = 12, Capacity = 1000;
    private const int Step = BUTTON_HEIGHT + BORDER_GAP;

    /// <summary>
    /// The distances of the rows from the top and the right edge, where buttons and other parts of the HUD are.
    /// </summary>
    private const int AreaTop = 96, AreaRight = 124;

    private static readonly string[] _filterTitles = ["all_message", "player_message", "system_message"];

    /// <summary>The stored messages, by <see cref="MsgCategory"/>.</summary>
    private readonly MsgDataQueue[] _msgQueues = [new(Capacity), new(Capacity), new(Capacity)];

    private MsgCategory _filter;
    private int _page;

    /// <summary>The number of rows for which there is room.</summary>
    private int _rows = ChatLinesHistory;

    private bool _isChatEnabled = true;

    /// <summary>
    /// The real time at which the rows must be refreshed: at once for a new message, or when the oldest one expires.
    /// </summary>
    private double _nextRefresh;

    private Widget _area = null!, _strip = null!;
    private PanelMsgArea _panelMsgArea = null!;
    private HUDChatInput _inputChat = null!;
    private Button _buttonNext = null!, _buttonPrev = null!, _buttonFilter = null!;
    private Sprite _chatIcon = null!, _moreIcon = null!;
    private Label _filterLabel = null!;
    private Sprite _filterKey = null!;

    public bool isShowingHistory { get; private set; }

    /// <summary>Whether the player is typing a message.</summary>
    public bool IsTyping => _inputChat.active;

    /// <summary>Whether the rows need the room of the touch controls, which are then hidden.</summary>
    public bool NeedsRoom => isShowingHistory || IsTyping;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _area = widget.CreateWidget(depth, widget.ShrinkRect(BORDER_GAP, AreaRight, 0, AreaTop));
        _panelMsgArea = _area.GameObject.AddComponent<PanelMsgArea>();
        _panelMsgArea.InitPanelMsgArea(ChatLinesHistory);
        depth += 8;
        CreateStrip();
        _inputChat = widget.CreateWidget<HUDChatInput>("Chat", HUDChatInput.Depth, widget.FullRect());
        _inputChat.InitChatInput(widget.ShrinkTop(BORDER_GAP, AreaRight, AreaTop + HUDChatInput.Height, AreaTop), Send);
    }

    public override void OnPanelHUDActivated() => ShowHistory(false);

    public override void OnPanelHUDUpdated()
    {
        var top = widget.LocalRect.Top - AreaTop - (IsTyping ? HUDChatInput.Height + 4 : 0);
        _area.SetWidgetRect(_area.Rect with { Y = top - _area.Height });

        // While the banner is visible, there is room for fewer rows.
        var rows = Information.IsShown ? (int)(top - HUDInformation.Top) / PanelMsgArea.RowHeight : ChatLinesHistory;
        if (rows == _rows && Time.Real < _nextRefresh)
            return;
        _rows = rows;
        RefreshAllMessages();
    }

    /// <summary>Returns the stored messages of a category.</summary>
    public MsgDataQueue GetMessages(MsgCategory category) => _msgQueues[(int)category];

    public void AddSystemMessage(string message) => Add(new MsgDataNormal(message, MsgCategory.System));

    public void AddChatMessage(string? sender, string message) => Add(new MsgDataNormal(
        string.IsNullOrEmpty(sender) ? VELocalization.Get("player_text") : sender, message, MsgCategory.Players));

    public void AddMediaMessage(MsgMedia[] medias, MsgCategory category) => Add(new MsgDataMedia(medias, category));

    /// <summary>Removes the messages of the last room.</summary>
    public void CleanChatMessages()
    {
        _filter = MsgCategory.All;
        Array.ForEach(_msgQueues, queue => queue.Clear());
        ShowHistory(false);
    }

    /// <summary>Sets whether the player can send messages.</summary>
    public void SetEnableMessage(bool enabled)
    {
        _isChatEnabled = enabled;
        _chatIcon.SpriteName = enabled ? "IconChat" : "IconDecline";
        _chatIcon.ResizeSimpleSprite(48);
    }

    /// <summary>Closes the history, and moves the feed's buttons to the left, by the width of the HUD's other buttons.</summary>
    public void AdjustHUDMessages(float rightGap)
    {
        ShowHistory(false);
        _strip.SetWidgetRect(TopBand with { X = TopBand.X - rightGap });
        var filter = _buttonFilter.Widget;
        var left = _strip.LocalRect.X + rightGap;
        var shrinkage = filter.Width;
        filter.SetWidgetRect(filter.Rect with { X = left, Width = _buttonPrev.Widget.Rect.X - BORDER_GAP - left });
        shrinkage -= filter.Width;
        _filterKey.Transform.LocalPosition += new Vector3(shrinkage / 2f, 0, 0);
        _filterLabel.SetWidgetRect(filter.ShrinkRect(BORDER_GAP, BORDER_GAP, 4, 0));
    }

    private void CreateStrip()
    {
        _strip = widget.CreateWidget(depth++, TopBand);
        (_, _chatIcon) = CreateButton(0, "IconChat", 48, Key.T, OpenChat);
        (_, _moreIcon) = CreateButton(Step, "IconArrowL", 36, Key.H, ToggleHistory);
        (_buttonNext, _) = CreateButton(2 * Step, "IconFold0Off", 36, Key.PageDown, () => TurnPage(1));
        (_buttonPrev, _) = CreateButton(2 * Step + BUTTON_HEIGHT, "IconFold0On", 36, Key.PageUp, () => TurnPage(-1));

        _buttonFilter = _strip.CreateButton(depth, _strip.FullRect());
        _filterLabel = _buttonFilter.CreateButtonLabelRegular(34);
        _filterKey = _buttonFilter.SetKey(Key.Home);
        _buttonFilter.AddClick(UI_Effect.Choose, ToggleFilter);
    }

    /// <param name="right">The distance of the button from the right end of the strip.</param>
    private (Button, Sprite) CreateButton(int right, string icon, int iconSize, Key key, Action click)
    {
        var button = _strip.CreateButton(depth, _strip.ShrinkRight(right + BUTTON_HEIGHT, right, 0, 0), action: click);
        button.SetKey(key);
        return (button, button.Widget.CreateSimpleSprite(depth + 1, icon, iconSize, iconSize));
    }

    private void Add(MsgData entry)
    {
        GetMessages(MsgCategory.All).Append(entry);
        if (entry.category != MsgCategory.All)
            GetMessages(entry.category).Append(entry);
        // The rows are refreshed later, once for all messages of a frame.
        if (_filter == MsgCategory.All || _filter == entry.category)
            _nextRefresh = 0;
    }

    private void OpenChat()
    {
        if (isShowingHistory)
            ToggleHistory();
        _inputChat.Open();
    }

    private void Send(string line)
    {
        if (VEPlayerData.Settings.MuteChat)
            return;
        if (_isChatEnabled)
            PlayersManager.localPlayer.AddChatMessage(VEWordFilter.FilterWord(line, HUDChatInput.MaxLineLength));
        else
            AddSystemMessage(VELocalization.Get("chat_error"));
    }

    private void ToggleHistory()
    {
        VEAudioPlayer.instance?.PlayUISound(isShowingHistory ? UI_Effect.Close : UI_Effect.Click);
        ShowHistory(!isShowingHistory);
        Hud.DoWhenHUDMessageExtended();
    }

    private void ShowHistory(bool isShown)
    {
        isShowingHistory = isShown;
        _page = 0;
        RefreshAllMessages();
    }

    private void TurnPage(int step)
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Tab);
        _page += step;
        RefreshAllMessages();
    }

    private void ToggleFilter()
    {
        _filter = _filter == MsgCategory.All ? MsgCategory.Players : MsgCategory.All;
        ShowHistory(true);
    }

    private void RefreshAllMessages()
    {
        _nextRefresh = double.PositiveInfinity;
        _panelMsgArea.ClearMessages();
        _moreIcon.SpriteName = isShowingHistory ? "IconArrowR" : "IconArrowL";
        foreach (var button in (ReadOnlySpan<Button>)[_buttonPrev, _buttonNext, _buttonFilter])
            button.SetActive(isShowingHistory);
        if (isShowingHistory)
            ShowPage(GetMessages(_filter));
        else
            GetMessages(_filter).ForEach(0, Math.Min(ChatLinesNormal, _rows) - 1, ShowIfRecent);
    }

    private void ShowPage(MsgDataQueue messages)
    {
        var first = _page * ChatLinesHistory;
        messages.ForEach(first, first + _rows - 1, (entry, row) => _panelMsgArea.SetMessage(row, entry));
        _filterLabel.Text = VELocalization.Get(_filterTitles[(int)_filter]);
        _buttonPrev.SetIsEnabled(_page > 0);
        _buttonNext.SetIsEnabled(first + ChatLinesHistory < messages.count);
    }

    private void ShowIfRecent(MsgData entry, int row)
    {
        if (Time.Real >= entry.msgFinishTime)
            return;
        _panelMsgArea.SetMessage(row, entry);
        _nextRefresh = Math.Min(_nextRefresh, entry.msgFinishTime);
    }
}
