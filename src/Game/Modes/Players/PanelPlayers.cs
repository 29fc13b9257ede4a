namespace Quorvanel;

/// <summary>The base of the lists of all players in the room. A list is not updated while it is open.</summary>
public abstract class PanelPlayers : PanelWithHeader
{
    /// <summary>Fills the list with the present players.</summary>
    public abstract void ShowPlayers();

    protected override void DoBeforeShown() => ShowPlayers();
}

/// <summary>
/// A list of players with a game's own type of rows. The room's creator is first and the local player second, unless a game with
/// teams sorts them differently.
/// </summary>
public abstract class PanelPlayers<T> : PanelPlayers where T : PanelPlayersCell, new()
{
    private const int RowHeight = 102;

    private readonly List<T> _cells = [];
    private readonly List<PanelPlayersCellHeader> _headers = [];
    private Widget _area = null!;
    private ScrollView _view = null!;
    private int _rowsShown;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("players", null, "IconRefresh", ShowPlayers);
        // The key that opens the list also closes it.
        _buttonPrev.Shortcuts = [Key.Escape, Key.Tab];
        _area = CreateShadedContent();
        _view = _area.CreateScrollView().GameObject.GetComponent<ScrollView>()!;
    }

    public sealed override void ShowPlayers()
    {
        _cells.ForEach(cell => cell.active = false);
        _headers.ForEach(header => header.active = false);
        _rowsShown = 0;
        AddRows([.. PlayersManager.GetPlayers(_ => true)
            .OrderByDescending(player => player.identify == NetworkRoom.room?.creatorId)
            .ThenByDescending(player => player is LocalPlayer)]);
        _view.ShowTop();
        _labelHeader.Text = VELocalization.Get("x_players_text", PlayersManager.GetAllPlayersCount());
    }

    /// <summary>Adds the rows from top to bottom, by <see cref="AddPlayer"/> and <see cref="AddHeader"/>.</summary>
    protected virtual void AddRows(List<PlayerBase> players) => players.ForEach(AddPlayer);

    protected void AddPlayer(PlayerBase player) => AddRow(_cells).SetPlayer(player);

    /// <summary>Adds a header for the team of the players below it.</summary>
    protected PanelPlayersCellHeader AddHeader() => AddRow(_headers);

    /// <summary>Adds a row. Rows are created when they are first needed, and reused.</summary>
    private TRow AddRow<TRow>(List<TRow> built) where TRow : VEComponent, new()
    {
        var top = _rowsShown++ * RowHeight;
        var place = _area.ShrinkTop(0, 0, top + RowHeight, top);
        var row = built.Find(row => !row.active);
        if (row == null)
        {
            row = _view.Transform.CreateScrollViewItem<TRow>(place);
            built.Add(row);
        }
        row.widget.SetWidgetRect(place);
        row.active = true;
        return row;
    }
}
