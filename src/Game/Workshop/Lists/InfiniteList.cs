namespace Quorvanel;

/// <summary>
/// A list of any length that is loaded page by page. Its rows may differ in height. It has only a few more cells than are
/// visible: cells that are scrolled out at one end are reused at the other.
/// </summary>
public sealed class InfiniteList : VEComponent, IUpdate
{
    /// <summary>The number of rows per page.</summary>
    public const int SearchRows = 10;

    /// <summary>The number of rows of cells in addition to the visible ones.</summary>
    private const int SpareRows = 4;

    private readonly List<InfiniteListCell> _cells = [];
    private readonly List<InfiniteListCellData> _data_provider = [];
    private readonly List<InfiniteListCellData> _data_provider_filted = [];

    private Transform _scroll_transform = null!;
    private ScrollView _scroll = null!;
    private VELoadingStyle2 _loading = null!;
    private Widget _root_empty = null!;
    private Label _label_empty = null!;
    private InfiniteListMore _btn_more = null!;
    private InfiniteListSearch? _search;
    private int _columns = 1;
    private int _cell_width, _cell_height;
    private float _shownOffset;

    /// <summary>Returns whether a row is shown; null shows all. <see cref="ReloadData"/> applies a change.</summary>
    public Predicate<InfiniteListCellData>? filter;

    /// <summary>The localization key of the text for an empty list.</summary>
    public string EmptyText
    {
        set
        {
            _label_empty.Text = VELocalization.Get(value);
            GameObject.GetComponentInParents<PanelBase>()?.localizations[_label_empty] = value;
        }
    }

    private float Top => widget.Height / 2f;

    /// <summary>The upper and lower edge of the visible part, in the coordinates of the content.</summary>
    private (float Top, float Bottom) Window => (Top - _scroll.Offset, Top - _scroll.Offset - widget.Height);

    private bool IsDone => _search is not { IsDone: false };

    /// <summary>Creates the list across its widget.</summary>
    /// <param name="empty_text">The first <see cref="EmptyText"/>.</param>
    /// <param name="empty_create_background">Whether that text has a dark background.</param>
    public void InitInfiniteList(string empty_text, bool empty_create_background)
    {
        CreateEmptyView(empty_text, empty_create_background);
        _loading = widget.CreateWidget<VELoadingStyle2>(widget.Depth + 10, widget.ShrinkMiddle(72, 72));

        _scroll_transform = widget.CreateScrollView();
        _scroll = _scroll_transform.GameObject.GetComponent<ScrollView>()!;
        _btn_more = _scroll_transform.CreateScrollViewItem<InfiniteListMore>(
            new Rect(-widget.widthF() / 2, -InfiniteListMore.Height / 2f, widget.Width, InfiniteListMore.Height));
        _btn_more.OnButtonMore = LoadNextPage;
        CleanVEComponent();
    }

    /// <summary>Clears the list and starts a new search.</summary>
    /// <typeparam name="T">The type of the cells.</typeparam>
    /// <param name="columns">The number of columns.</param>
    /// <param name="cell_height">The minimum height of a cell.</param>
    /// <param name="search">The source of the rows; null keeps the list in its loading state.</param>
    /// <param name="on_first_set">The callback that receives the number of rows of the first page; -1 after a failure.</param>
    public void PrepareList<T>(int columns, int cell_height, InfiniteListSearch? search, Action<int>? on_first_set = null)
        where T : InfiniteListCell, new()
    {
        CleanVEComponent();
        _columns = columns;
        (_cell_width, _cell_height) = (widget.Width / columns, cell_height);
        ResizePool<T>(columns * ((widget.Height + cell_height - 1) / cell_height + SpareRows));
        for (var i = 0; i < _cells.Count; i++)
        {
            _cells[i].PrepareCell(i, _cell_width, cell_height);
            _cells[i].active = false;
        }
        _loading.active = true;
        _btn_more.ShowLoading();
        _root_empty.GameObject.IsActive = false;
        _search = search;
        if (search != null)
            VEPersistent.instance.StartTask(search.LoadNextPage(rows => SetFirstPage(search, rows, on_first_set)));
    }

    /// <summary>Applies the filter, and scrolls to the first row.</summary>
    public void ReloadData()
    {
        _data_provider_filted.Clear();
        _data_provider_filted.AddRange(_data_provider.Where(Passes));
        _loading.active = _btn_more.active = false;
        for (var i = 0; i < _cells.Count; i++)
        {
            _cells[i].real_data_index = i;
            _cells[i].active = false;
        }
        FillCells(0);
        FinishLayout();
        _scroll.ShowTop();
        _shownOffset = _scroll.Offset;
        FillView();
    }

    /// <summary>Inserts a row at the top, and scrolls to it.</summary>
    public void EnQueue(InfiniteListCellData row)
    {
        _data_provider.Insert(0, row);
        ReloadData();
    }

    /// <summary>Clears the list. A page that is still loading is ignored.</summary>
    public override void CleanVEComponent()
    {
        _search = null;
        _data_provider.Clear();
        _data_provider_filted.Clear();
        foreach (var cell in _cells)
            cell.active = false;
        _btn_more.ShowButtonMore();
        _btn_more.active = _loading.active = false;
        _root_empty.GameObject.IsActive = true;
        _scroll.Content = (Top, Top);
    }

    public void Update()
    {
        if (_scroll.Offset == _shownOffset)
            return;
        _shownOffset = _scroll.Offset;
        CheckAndUpdateCells();
    }

    private void CreateEmptyView(string text, bool hasBackground)
    {
        var depth = widget.Depth + 1;
        _root_empty = widget.CreateWidget(depth++, widget.FullRect());
        if (hasBackground)
            _root_empty.CreateSlicedSprite(depth++, "PanelDarkPlane", _root_empty.FullRect());
        _root_empty.CreateSimpleSprite(depth++, "IconEmpty", new Vector3(0, 40, 0));
        var line = _root_empty.ShrinkMiddle(widget.Width, 48);
        _label_empty = _root_empty.CreateLabel(Font_Style.Bold, depth, 36, line with { Y = line.Y - 60 });
        _label_empty.Color = VEColors.gray;
        EmptyText = text;
    }

    private void ResizePool<T>(int count) where T : InfiniteListCell, new()
    {
        // The previous list may have had cells of another type.
        var kept = _cells.TakeWhile(cell => cell is T).Take(count).Count();
        foreach (var cell in _cells.Skip(kept))
        {
            cell.CleanVEComponent();
            cell.GameObject.Destroy();
        }
        _cells.RemoveRange(kept, _cells.Count - kept);
        while (_cells.Count < count)
        {
            var cell = _scroll_transform.CreateScrollViewItem<T>(
                new Rect(-_cell_width / 2f, -_cell_height / 2f, _cell_width, _cell_height));
            _cells.Add(cell);
        }
    }

    private void SetFirstPage(
        InfiniteListSearch search, IReadOnlyList<InfiniteListCellData>? rows, Action<int>? on_first_set)
    {
        if (search != _search)
            return;
        _btn_more.ShowButtonMore();
        if (rows == null)
        {
            _loading.active = false;
            _root_empty.GameObject.IsActive = true;
            on_first_set?.Invoke(-1);
            ShowFailure();
            return;
        }
        _data_provider.AddRange(rows);
        ReloadData();
        on_first_set?.Invoke(rows.Count);
    }

    private void LoadNextPage()
    {
        if (_search is not { IsDone: false } search)
        {
            _btn_more.active = false;
            return;
        }
        _btn_more.ShowLoading();
        VEPersistent.instance.StartTask(search.LoadNextPage(rows => AddPage(search, rows)));
    }

    private void AddPage(InfiniteListSearch search, IReadOnlyList<InfiniteListCellData>? rows)
    {
        if (search != _search)
            return;
        _btn_more.ShowButtonMore();
        if (rows == null)
        {
            ShowFailure();
            return;
        }
        _data_provider.AddRange(rows);
        _data_provider_filted.AddRange(rows.Where(Passes));
        _btn_more.active = false;
        FillCells(_cells.FindIndex(cell => !cell.active));
        CheckAndUpdateCells();
        FillView();
    }

    /// <summary>Loads on if the filter leaves so few rows that the button for more is in view.</summary>
    private void FillView()
    {
        if (filter != null && _btn_more is { active: true, IsLoading: false } && _btn_more.localPosition.Y > Window.Bottom)
            LoadNextPage();
    }

    private static void ShowFailure() => PanelPopupOk.Refuse(VELocalization.Get("try_later"));

    private bool Passes(InfiniteListCellData row) => filter?.Invoke(row) != false;

    /// <summary>Fills the cells from an index on, as far as there are rows for them.</summary>
    private void FillCells(int first)
    {
        for (var i = first; i >= 0 && i < _cells.Count && _cells[i].real_data_index < _data_provider_filted.Count; i++)
            ShowBelow(i);
    }

    /// <summary>Moves cells from one end of the list to the other, so that they cover the visible part.</summary>
    private void CheckAndUpdateCells()
    {
        while (HasRowsBelow && Window.Bottom < _cells[^_columns].MaxY)
            MoveFirstRowToEnd();
        while (_cells.Count > 0 && _cells[0].real_data_index > 0 && Window.Top > _cells[0].MinY)
            MoveLastRowToFront();
        FinishLayout();
    }

    private bool HasRowsBelow => _cells.Count > 0 && _cells[^1].real_data_index < _data_provider_filted.Count - 1;

    private void MoveFirstRowToEnd()
    {
        var moved = _cells.GetRange(0, _columns);
        _cells.RemoveRange(0, _columns);
        _cells.AddRange(moved);
        for (var i = _cells.Count - _columns; i < _cells.Count; i++)
        {
            _cells[i].real_data_index += _cells.Count;
            _cells[i].active = false;
            if (_cells[i].real_data_index < _data_provider_filted.Count)
                ShowBelow(i);
        }
    }

    private void MoveLastRowToFront()
    {
        var moved = _cells.GetRange(_cells.Count - _columns, _columns);
        _cells.RemoveRange(_cells.Count - _columns, _columns);
        _cells.InsertRange(0, moved);
        for (var i = 0; i < _columns; i++)
        {
            var (cell, below) = (_cells[i], _cells[i + _columns]);
            cell.real_data_index -= _cells.Count;
            cell.SetData(_data_provider_filted[cell.real_data_index]);
            Place(cell, i, below.MaxY + cell.Height / 2f);
        }
    }

    /// <summary>
    /// Shows the next row in a cell below the one above it. Columns are independent, because cells differ in height.
    /// </summary>
    private void ShowBelow(int i)
    {
        var cell = _cells[i];
        cell.SetData(_data_provider_filted[cell.real_data_index]);
        Place(cell, i, (i < _columns ? Top : _cells[i - _columns].MinY) - cell.Height / 2f);
    }

    private void Place(InfiniteListCell cell, int i, float y)
    {
        cell.localPosition = new Vector3(-widget.widthF() / 2 + (i % _columns + 0.5f) * _cell_width, y, 0);
        cell.active = true;
    }

    /// <summary>Places the button for more rows below the last cell, and updates the height of the content.</summary>
    private void FinishLayout()
    {
        var lowest = _cells.Where(cell => cell.active).Select(cell => cell.MinY).DefaultIfEmpty(Top).Min();
        _btn_more.active = !IsDone && !HasRowsBelow;
        if (_btn_more.active)
        {
            _btn_more.localPosition = new Vector3(0, lowest - InfiniteListMore.Height / 2f, 0);
            lowest -= InfiniteListMore.Height;
        }
        _root_empty.GameObject.IsActive = _data_provider_filted.Count == 0 && IsDone;
        var rowsBelow = HasRowsBelow ? (_data_provider_filted.Count - 1 - _cells[^1].real_data_index) / _columns + 1 : 0;
        _scroll.Content = (Top, lowest - rowsBelow * _cell_height);
    }
}
