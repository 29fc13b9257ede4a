/*
 * Shows a message list of any length with a fixed set of cells. Open stores the friend,
 * DoBeforeShown loads the messages, and RefreshMessages lays out the newest ones from the top
 * down. When the scroll offset changes, Update moves cells between the ends through Move and gives
 * them older or newer messages. Message 0 is the newest and sits lowest, and y grows upwards. Send
 * passes the text to SocialManager and lays the list out again.
 */
namespace Quorvanel;

/// <summary>The chat with a friend, with the newest message at the bottom. A few cells are reused for all messages.</summary>
public sealed class PanelSocialFriendChat : PanelPopup, IUpdate
{
    private const int Margin = 40, RowGap = 16, SpareRows = 4;
    private const int InputHeight = 78, SendWidth = 120;

    /// <summary>
    /// Ordered from top to bottom, with RealDataIndex falling by one per cell. Update relies on
    /// this order, so a cell that moves on the screen must also move in the list.
    /// </summary>
    private readonly List<PanelSocialFriendChatCell> _cells = [];
    private SocialFriend _friend = null!;
    private List<SocialFriendMessage> _messages = [];
    private Widget _area = null!;
    private ScrollView _scroll = null!;
    private WidgetPanel _content = null!;
    private ListCover _cover = null!;
    private TextInput _input_message = null!;
    private Button _btn_send_message = null!;
    private float _shownOffset;

    public static void Open(SocialFriend friend)
    {
        PanelsManager.GetUIPanel<PanelSocialFriendChat>()._friend = friend;
        PanelsManager.ShowUIPanel<PanelSocialFriendChat>();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(920, 562, "player_message");
        CreateMessages(_body.ShrinkRect(Margin, Margin, 24 + InputHeight, 80));
        CreateInput(_body.CreateWidget(_depth++, _body.ShrinkBottom(Margin, Margin, 12, 12 + InputHeight)));
        CreateBackButton(FullStrip, Close);
    }

    /// <summary>
    /// Moves cells from one end of the list to the other, so that about as many lie above the visible part as below it.
    /// </summary>
    public void Update()
    {
        // With no more messages than cells, each message has its own cell and nothing needs to
        // move.
        if (_messages.Count <= _cells.Count || _scroll.Offset == _shownOffset)
            return;
        _shownOffset = _scroll.Offset;
        while (true)
        {
            var (first, last) = (_cells[0], _cells[^1]);
            // How far the cells reach beyond the upper and the lower edge of the visible part.
            var above = first.Top - _content.Clip!.Value.Top;
            var below = _content.Clip.Value.Y - last.Bottom;
            // A cell moves up only if more would still lie below than above once it is gone, so
            // the next pass can't move it straight back. With 50 above, 300 below and a height of
            // 80, 50 < 204 holds and it moves. If its new height is also 80, the values become 146
            // and 204, and the loop ends.
            if (first.RealDataIndex < _messages.Count - 1 && above < below - last.Height - RowGap)
                Move(last, to: 0, first.RealDataIndex + 1, height => first.Top + RowGap + height);
            else if (last.RealDataIndex > 0 && below < above - first.Height - RowGap)
                Move(first, to: _cells.Count - 1, last.RealDataIndex - 1, _ => last.Bottom - RowGap);
            else
                break;
        }
        // The scroll range covers just the rows laid out now, so it has to follow each move.
        _scroll.Content = (_cells[0].Top, _cells[^1].Bottom);
    }

    protected override void DoBeforeShown()
    {
        _input_message.SetInputValue("");
        _btn_send_message.SetIsEnabled(false);
        _messages = SocialManager.LoadFriendMessage(_friend.id).messages;
        RefreshMessages();
        TakeFocus(_input_message);
    }

    protected override void DoWhenEnable() => SocialManager.MailSent += RefreshWaiting;

    protected override void DoWhenDisable() => SocialManager.MailSent -= RefreshWaiting;

    private void CreateMessages(Rect place)
    {
        _area = _body.CreateSlicedSprite(_depth++, "PanelDarkPlane", place);
        var view = _area.CreateScrollView();
        _scroll = view.GameObject.GetComponent<ScrollView>()!;
        _content = view.GameObject.GetComponent<WidgetPanel>()!;
        // The collider also lets the player scroll by dragging between the rows.
        _area.AttackCollider();
        _area.GameObject.AddComponent<DragHandle>().View = _scroll;
        // Enough rows to fill the area even if all have the least height, plus one for a row cut
        // at the edge and the spare ones. An area of 400 with a least height of 50 would give 8 +
        // 1 + 4 = 13.
        for (var rows = _area.Height / PanelSocialFriendChatCell.MIN_HEIGHT + 1 + SpareRows; rows > 0; rows--)
        {
            var cell = view.CreateScrollViewItem<PanelSocialFriendChatCell>(_area.FullRect());
            _cells.Add(cell);
        }
        _cover = _area.CreateWidget<ListCover>(_depth++, _area.FullRect());
    }

    private void CreateInput(Widget bar)
    {
        _input_message = bar.CreateInput(_depth, bar.ShrinkRect(0, SendWidth + BORDER_GAP, 0, 0), "PanelFrameThinDark");
        _input_message.Changed += () => _btn_send_message.SetIsEnabled(_input_message.Value != "");
        _input_message.Submitted += KeepFocus;
        _depth += 2;
        _btn_send_message = bar.CreateButton(_depth, bar.ShrinkRight(SendWidth, 0, 0, 0), "Panel4", "Panel10");
        _btn_send_message.CreateButtonIcon("IconFR3").ResizeSimpleSprite(56);
        _btn_send_message.Shortcuts = [Key.Return, Key.KeypadEnter];
        _btn_send_message.AddClick(UI_Effect.Click, Send);
        _depth += 2;
    }

    /// <summary>Keeps the input focused after Return. Otherwise the next message would be typed into nothing.</summary>
    private void KeepFocus()
    {
        if (Input.WasPressed(Key.Return) || Input.WasPressed(Key.KeypadEnter))
            TakeFocus(_input_message);
    }

    /// <summary>Shows the newest messages, and scrolls to the end.</summary>
    private void RefreshMessages()
    {
        if (_messages.Count == 0)
            _cover.ShowEmpty(VELocalization.Get("emp_msgs"));
        else
            _cover.active = false;
        _scroll.Begin(_area.FullRect());
        var shown = Math.Min(_messages.Count, _cells.Count);
        var top = _area.heightF() / 2;
        // With 30 messages and 10 cells, the top cell gets message 9 and the bottom one message 0.
        // With 3 messages, the cells from the fourth on are switched off.
        foreach (var (i, cell) in _cells.Index())
        {
            cell.active = i < shown;
            if (i >= shown)
                continue;
            cell.SetChatMessage(_friend, _messages[shown - 1 - i], shown - 1 - i);
            // Set after the message, because the row's height, and so its lower edge, depends on
            // what it shows.
            cell.Top = top;
            top = cell.Bottom - RowGap;
        }
        _scroll.Content = (_area.heightF() / 2, top);
        _scroll.ShowEnd();
        // Records the end position as handled, so Update leaves this layout alone until the player
        // scrolls.
        _shownOffset = _scroll.Offset;
    }

    /// <param name="topFor">Returns the row's upper edge for a given height.</param>
    private void Move(PanelSocialFriendChatCell cell, int to, int message, Func<float, float> topFor)
    {
        _cells.Remove(cell);
        _cells.Insert(to, cell);
        // The message comes first, since topFor needs the height of the new content: a row added
        // at the top is placed by its lower edge.
        cell.SetChatMessage(_friend, _messages[message], message);
        cell.Top = topFor(cell.Height);
    }

    private void RefreshWaiting()
    {
        // Cells that are switched off are skipped, as they stand for no message of this chat.
        foreach (var cell in _cells.Where(cell => cell.active))
            cell.RefreshWaiting();
    }

    private void Send()
    {
        if (_input_message.Value == "")
            return;
        SocialManager.SendMessageToFriend(_friend.id, _input_message.Value);
        _input_message.SetInputValue("");
        _btn_send_message.SetIsEnabled(false);
        // Draws _messages without loading it again, so the sent message must already be in that
        // list to appear. This also scrolls back to the end if the player was reading older
        // messages.
        RefreshMessages();
        TakeFocus(_input_message);
    }
}
