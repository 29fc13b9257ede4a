namespace Quorvanel;

/// <summary>
/// A list of any length that scrolls. It creates only as many cells as are visible, and fills them again as they scroll into
/// view.
/// </summary>
public sealed class PanelScrollWrap : VEComponent
{
    private VEComponent[] _cells = [];
    private WrapList _wrap = null!;
    private ScrollView _view = null!;

    /// <summary>All cells, visible or not.</summary>
    public IReadOnlyList<VEComponent> cells => _cells;

    /// <summary>The scroll position, from 0 at the top to 1 at the end.</summary>
    public float Scrolled
    {
        get => _view.Share;
        set
        {
            _view.Share = value;
            _wrap.Update();
        }
    }

    /// <summary>Builds the list as large as its widget.</summary>
    /// <param name="dataProvider">
    /// Callback that fills a cell. It gets the cell's object, the cell's number, and the negated index of the item.
    /// </param>
    public void InitPanelScrollWrap<T>(int cellHeight, Action<GameObject, int, int> dataProvider) where T : VEComponent, new()
    {
        var wrap = widget.CreateScrollView().CreateChild("Wrap", new Vector3(0, (widget.Height - cellHeight) / 2f, 0));
        _cells = new VEComponent[(widget.Height + cellHeight - 1) / cellHeight + 2];
        for (var i = 0; i < _cells.Length; i++)
        {
            _cells[i] = wrap.CreateScrollViewItem<T>(new Rect(-widget.widthF() / 2, -cellHeight / 2f, widget.Width, cellHeight));
            _cells[i].active = false;
        }
        _wrap = wrap.GameObject.AddComponent<WrapList>();
        _view = wrap.GameObject.GetComponentInParents<ScrollView>()!;
        _wrap.ItemSize = cellHeight;
        _wrap.Fill = dataProvider;
    }

    /// <summary>Shows the given number of items, from the first one.</summary>
    public void RefreshItems(int itemsCount)
    {
        for (var i = 0; i < _cells.Length; i++)
            _cells[i].active = i < itemsCount;
        _wrap.MinIndex = 1 - itemsCount;
        _wrap.Restart();
    }

    /// <summary>Scrolls to an item so that all of it is visible.</summary>
    public void ScrollTo(int item) => Scrolled = item / MathF.Max(1, -_wrap.MinIndex);

    /// <summary>Runs an action for each cell, to refresh items whose number has not changed.</summary>
    public void ExecuteForAllCells(Action<VEComponent> action)
    {
        foreach (var cell in _cells)
        {
            if (cell.active)
                action(cell);
        }
    }
}
