namespace Quorvanel;

/// <summary>Cells in rows, below an optional header with a title. The origin is the middle of the group's upper edge.</summary>
public sealed class PanelCellsGroup : VEComponent
{
    private const int Depth = 10;
    private const int PANEL_BORDER = PanelBase.PANEL_BORDER;

    /// <summary>Whether only the header is shown.</summary>
    public bool isCollapsed;

    /// <summary>Callback for a click that closes or opens the group.</summary>
    public Action? onGroupCollapsedSwitched;

    private readonly List<PanelCell> _cells = [];
    private PanelCells _grid = null!;
    private Sprite _cellsBackground = null!;
    private int _columns = 1;
    private float _cellGap;
    private float _cellWidth;
    private float _cellHeight;

    public PanelCellsGroupHeader header { get; private set; } = null!;

    /// <summary>The height of the group when it was last laid out.</summary>
    public float height { get; private set; }

    private float HeaderHeight => header.active ? header.height : 0;

    protected override void InitVEComponent()
    {
        _grid = GameObject.GetComponentInParents<PanelCells>()!;
        _cellsBackground = Transform.CreateSlicedSprite(Depth, "PanelDarkBottom", default);
        header = CreateChild<PanelCellsGroupHeader>("Header");
    }

    /// <summary>Removes all cells and the header, so that the group can be used again.</summary>
    public void PrepareForUse(float width)
    {
        header.width = width;
        header.active = false;
        _cells.Clear();
        active = isCollapsed = false;
        onGroupCollapsedSwitched = null;
    }

    /// <summary>Makes the cells square, in a size at which the given number of columns fills the width.</summary>
    public void SetCellDimension(int columns, float gap) =>
        SetCellDimension(columns, (header.width - 2 * PANEL_BORDER) / columns, gap);

    public void SetCellDimension(int columns, float height, float gap)
    {
        _columns = columns;
        _cellWidth = (header.width - 2 * PANEL_BORDER) / columns;
        _cellHeight = height;
        _cellGap = gap;
    }

    /// <summary>Adds an empty cell, to be filled by one of its setters.</summary>
    public PanelCell GetUnunsedCell()
    {
        var cell = _grid.UnusedCell;
        cell.PrepareForUse(_cellWidth, _cellHeight, _cellGap);
        cell.parent = Transform;
        cell.active = true;
        _cells.Add(cell);
        return cell;
    }

    public PanelCell? GetCell(Predicate<PanelCell> predicate) => _cells.Find(cell => cell.active && predicate(cell));

    /// <summary>
    /// Returns the cell at a point, which is measured from the middle of the group's upper edge to the right and down.
    /// </summary>
    public PanelCell? GetCellAtPosition(float x, float y)
    {
        var half = header.width / 2 - PANEL_BORDER;
        y -= HeaderHeight + PANEL_BORDER;
        if (isCollapsed || y < 0 || MathF.Abs(x) >= half)
            return null;
        var column = Math.Min(_columns - 1, (int)((half + x) / _cellWidth));
        var index = (int)(y / _cellHeight) * _columns + column;
        return index < _cells.Count ? _cells[index] : null;
    }

    /// <summary>Lays out the header and the cells.</summary>
    public void RefreshPanelCellsGroup()
    {
        var y = -HeaderHeight;
        header.localPosition = new Vector3(0, y / 2, 0);
        header.SetCollapsed(isCollapsed);
        foreach (var cell in _cells)
            cell.active = !isCollapsed;

        var hasCells = !isCollapsed && _cells.Count > 0;
        if (hasCells)
        {
            y -= PANEL_BORDER;
            for (var i = 0; i < _cells.Count; i++)
            {
                var (row, column) = Math.DivRem(i, _columns);
                _cells[i].localPosition = new Vector3(
                    (column + 0.5f - _columns / 2f) * _cellWidth, y - (row + 0.5f) * _cellHeight, 0);
            }
            y -= (_cells.Count + _columns - 1) / _columns * _cellHeight;
        }
        _cellsBackground.SetActive(hasCells && header.active);
        if (hasCells && header.active)
        {
            y -= PANEL_BORDER;
            _cellsBackground.SetWidgetRect(new Rect(-header.width / 2, y, header.width, -y - header.height));
        }
        header.SetHasChildren(hasCells);
        height = -y;
    }
}
