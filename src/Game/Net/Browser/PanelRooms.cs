/*
 * Keeps a filtered snapshot of NetworkLobby.rooms and shows it through a scroll wrapper whose
 * cells look their rooms up by index. ApplyFilter is the one place that replaces the snapshot;
 * tabs, the filter dialogs and the header's refresh button lead to it. OnRoomsUpdated normally
 * leaves the snapshot alone and has the cells and counters redrawn. The static filters are shared
 * with the dialogs and are reset whenever a tab is shown, which includes each opening of the
 * panel.
 */
namespace Quorvanel;

/// <summary>
/// The list of a region's rooms, with a button to create a new one. Rows keep their places while the list is open: only their
/// numbers are updated, until the player refreshes the list.
/// </summary>
public sealed class PanelRooms : PanelWithHeader
{
    private const int BottomHeight = 120;
    private const int RowHeight = 104;

    /// <summary>
    /// The rows in their shown order. Cells index into this array, so it must change together with
    /// the wrapper's number of items.
    /// </summary>
    private NetworkRoomData[] _rooms = [];
    private PanelScrollWrap _wrap = null!;
    private Label _labelEmpty = null!;
    private Widget _tabs = null!;
    private PanelRoomsTab _tab_btn_games = null!;
    private PanelRoomsTab _tab_btn_role_plays = null!;
    private Button _btnFilter = null!;
    private Button _btnRandom = null!;

    /// <summary>The text that the names of listed rooms must contain, regardless of case.</summary>
    public static string Filter { get; set; } = "";

    /// <summary>The ids of the games whose rooms are hidden.</summary>
    public static List<string> FilterIgnoreGames { get; } = [];

    private bool ShowsRolePlay => !PanelServers.IsCrafting && _tab_btn_role_plays.IsHighlighted;

    /// <summary>Shows the rooms of the connected region, in place of all other panels.</summary>
    public static void Open()
    {
        PanelsManager.HideAllUIPanels();
        PanelsManager.ShowUIPanel<PanelBackdrop>();
        PanelsManager.ShowUIPanel<PanelRooms>([PanelsManager.GetUIPanel<PanelServers>()]);
    }

    public static string ToRoomsCount(int count) =>
        count == 1 ? VELocalization.Get("one_room") : VELocalization.Get("more_rooms", count);

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("rooms", LeaveRegion, "IconRefresh", ApplyFilter);
        CreateTabs();
        CreateList();
        CreateBottomBar();
    }

    /// <summary>
    /// A capacity of 0 marks a room as closed here. An empty snapshot passes the test too, so the
    /// first rooms to arrive appear without a manual refresh. Otherwise the cells reread the room
    /// objects that they already hold.
    /// </summary>
    public void OnRoomsUpdated()
    {
        // A list without a room that is still open is refreshed at once, because no such row can move away under the pointer.
        if (_rooms.All(room => room.capacity == 0))
        {
            ApplyFilter();
            return;
        }
        UpdateRoomsCount();
        _wrap.ExecuteForAllCells(cell => ((PanelRoomsCell)cell).RefreshRoomStatus());
    }

    /// <summary>Refreshes the list with the rooms that match the filters.</summary>
    public void ApplyFilter()
    {
        // The snapshot is assigned before RefreshItems, because the cell callback reads this
        // field.
        _rooms = [.. NetworkLobby.rooms.Where(room => IsOfShownKind(room) && PassesFilters(room))];
        _wrap.RefreshItems(_rooms.Length);
        UpdateRoomsCount();
        _labelEmpty.SetActive(_rooms.Length == 0);
        // Tells a list emptied by the filters from one that has no rooms of this kind at all.
        _labelEmpty.Text = VELocalization.Get(NetworkLobby.rooms.Any(IsOfShownKind) ? "no_rooms_match" : "no_rooms");
        // This depends on the whole lobby and not on the rows, so the filter button stays usable
        // when the filters hide everything.
        foreach (var button in (Button[])[_buttonNext, _btnFilter, _btnRandom])
            button.SetIsEnabled(NetworkLobby.rooms.Count > 0);
    }

    protected override void DoBeforeShown()
    {
        _labelHeader.SetActive(PanelServers.IsCrafting);
        _tabs.SetActive(!PanelServers.IsCrafting);
        ShowTab(_tab_btn_games);
    }

    private static bool PassesFilters(NetworkRoomData room) =>
        room.name.Contains(Filter, StringComparison.OrdinalIgnoreCase) && !FilterIgnoreGames.Contains(room.game);

    private static int CountRooms(Func<NetworkRoomData, bool> isCounted) =>
        NetworkLobby.rooms.Count(room => room.IsCrafting == PanelServers.IsCrafting && isCounted(room));

    /// <summary>
    /// Role play divides game rooms only: a crafting room is shown in crafting mode whatever its
    /// is_role_play says, and a game room must match the highlighted tab.
    /// </summary>
    private bool IsOfShownKind(NetworkRoomData room) =>
        room.IsCrafting == PanelServers.IsCrafting && (room.IsCrafting || room.is_role_play == ShowsRolePlay);

    private void CreateTabs()
    {
        _tabs = _widgetHeader.CreateWidget(_depth++, _widgetHeader.ShrinkRect(BUTTON_WIDTH, BUTTON_WIDTH, 0, 0));
        var half = _tabs.widthF() / 2;
        _tabs.CreateSlicedSprite(_depth++, "PanelSeprator", _tabs.ShrinkRect(half - 2, half - 2, 8, 22));
        _tab_btn_games = _tabs.CreateWidget<PanelRoomsTab>(_depth, _tabs.ShrinkRect(0, half, 0, 0));
        _tab_btn_games.InitPanelRoomsTab("games", VEColors.yellow, Font_Alignment.Right, () => ShowTab(_tab_btn_games));
        _tab_btn_role_plays = _tabs.CreateWidget<PanelRoomsTab>(_depth, _tabs.ShrinkRect(half, 0, 0, 0));
        _tab_btn_role_plays.InitPanelRoomsTab("role_play", VEColors.darkYellow, Font_Alignment.Left, WarnOfRolePlay);
        // Both tabs start at the same depth, as they lie side by side, so their depths are
        // reserved once.
        _depth += PanelRoomsTab.Depths;
    }

    private void CreateList()
    {
        var content = CreateShadedContent(BottomHeight);
        _labelEmpty = content.CreateLabel(Font_Style.Bold, _depth++, 34, content.ShrinkRect(100));
        _labelEmpty.MaxLines = 2;
        _wrap = content.CreateWidget<PanelScrollWrap>(_depth++, content.FullRect());
        // The wrapper's index runs downwards from 0, so the fourth row arrives as -3 and shows
        // _rooms[3].
        _wrap.InitPanelScrollWrap<PanelRoomsCell>(
            RowHeight, (cell, _, index) => cell.GetComponent<PanelRoomsCell>()!.SetRoomData(_rooms[-index]));
    }

    private void CreateBottomBar()
    {
        var bar = _root.CreateWidget(_depth++, _root.ShrinkBottom(0, 0, 0, BottomHeight));
        var width = bar.widthF() / 4;
        var left = 0f;
        _btnFilter = AddButton("IconFilter", "filter", AskForFilter);
        AddButton("IconFriend", "friends", () => PanelsManager.ShowUIPanel<PanelPopupFriends>());
        AddButton("IconAdd", "create", () => PanelsManager.ShowUIPanel<PanelCreate>());
        _btnRandom = AddButton("IconRandom", "random", JoinRandomRoom);

        // Each call takes the next quarter of the bar by moving the captured left edge. In a bar
        // 1200 wide the buttons start at 0, 300, 600 and 900, so the order of the calls is the
        // order on screen.
        Button AddButton(string icon, string caption, Action click)
        {
            var place = bar.ShrinkLeft(left, left + width, 0, 0);
            left += width;
            return bar.CreateButtonWithIconLabel(_depth, place, icon, caption, "Panel7A", "Panel8A", click);
        }
    }

    /// <summary>Refreshes the numbers of rooms, which include those that the filters hide.</summary>
    private void UpdateRoomsCount()
    {
        _labelHeader.Text = ToRoomsCount(CountRooms(_ => true));
        _tab_btn_games.SetRoomsCount(ToRoomsCount(CountRooms(room => !room.is_role_play)));
        _tab_btn_role_plays.SetRoomsCount(ToRoomsCount(CountRooms(room => room.is_role_play)));
    }

    /// <summary>
    /// The highlight must be set before ApplyFilter, which reads it through ShowsRolePlay to choose
    /// the rooms.
    /// </summary>
    private void ShowTab(PanelRoomsTab tab)
    {
        _tab_btn_games.IsHighlighted = tab == _tab_btn_games;
        _tab_btn_role_plays.IsHighlighted = tab == _tab_btn_role_plays;
        Filter = "";
        FilterIgnoreGames.Clear();
        ApplyFilter();
    }

    /// <summary>
    /// The tab changes only in the callback for yes; until then the games stay highlighted and
    /// listed.
    /// </summary>
    private void WarnOfRolePlay()
    {
        var question = PanelsManager.ShowUIPanel<PanelPopupYesNo>([VELocalization.Get("role_play_warning")]);
        question.OnButtonYes = () => ShowTab(_tab_btn_role_plays);
    }

    /// <summary>
    /// Switches for single games make sense only in the games tab; crafting and role play get the
    /// dialog for names alone.
    /// </summary>
    private void AskForFilter()
    {
        if (PanelServers.IsCrafting || ShowsRolePlay)
            PanelsManager.ShowUIPanel<PanelPopupFilter>();
        else
            PanelsManager.ShowUIPanel<PanelPopupFilterGames>();
    }

    /// <summary>
    /// The random choice is told the current tab, but not the text or the hidden games.
    /// </summary>
    private void JoinRandomRoom() => PanelBlocking.During(NetworkRoom.DoJoiningRandomRoom(ShowsRolePlay));

    private void LeaveRegion()
    {
        NetworkLobby.Disconnect();
        ShowPrevPanels();
    }
}
