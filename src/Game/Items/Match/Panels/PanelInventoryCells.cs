namespace Quorvanel;

/// <summary>A grid of square cells with items. A tap on an item shows its details.</summary>
public class PanelInventoryCells : VEComponent
{
    private const int CellsGap = 4;

    protected Widget _root = null!;
    protected PanelInventoryCell[] _cells = [];

    private Sprite _background = null!;
    private int _columns;
    private float _dimension;

    public bool BackgroundVisible
    {
        set => _background.SetActive(value);
    }

    protected override void InitVEComponent()
    {
        _background = widget.CreateSlicedSprite(widget.Depth + 1, "PanelDarkPlane", widget.FullRect());
        _root = widget.CreateWidget(widget.Depth + 2, widget.ShrinkRect(CellsGap));
    }

    /// <summary>Creates the cells, as large as the grid allows.</summary>
    /// <param name="background">The name of the sprite behind each cell.</param>
    public void CreateCells(int rows, int columns, string background)
    {
        _columns = columns;
        _dimension = MathF.Min((float)_root.Width / columns, (float)_root.Height / rows);
        _root.SetWidgetRect(_root.Rect with
        {
            X = _root.Rect.Center.X - columns * _dimension / 2,
            Y = _root.Rect.Center.Y - rows * _dimension / 2,
            Width = columns * _dimension,
            Height = rows * _dimension,
        });
        _cells = new PanelInventoryCell[rows * columns];
        for (var i = 0; i < _cells.Length; i++)
        {
            var (left, top) = (i % columns * _dimension, i / columns * _dimension);
            var place = _root.ShrinkTopLeft(left, left + _dimension, top + _dimension, top);
            _cells[i] = _root.CreateWidget<PanelInventoryCell>("cell", _root.Depth + 1, place);
            _cells[i].CreateCell(CellsGap, background);
        }
        RegistEvents(_root.AttackCollider());
    }

    /// <summary>Shows a list of stacks, as far as there are cells.</summary>
    public void RefreshInventoryItems(IReadOnlyList<VEItemInventory?> items)
    {
        foreach (var (i, cell) in _cells.Index())
            cell.SetItemInventory(items.ElementAtOrDefault(i));
    }

    /// <summary>Shows each offer in the cell with its index.</summary>
    public void RefreshShopItems(IEnumerable<VEShopItem> items)
    {
        foreach (var cell in _cells)
            cell.CleanVEComponent();
        foreach (var offer in items)
            _cells.ElementAtOrDefault(offer.slot)?.SetItemShop(offer);
    }

    /// <param name="point">The point on the virtual screen.</param>
    /// <returns>The index of the cell at that point, or -1 if there is none.</returns>
    public int GetEventCellIndex(Vector2 point)
    {
        var at = _root.FromScreen(point);
        var (column, row) = ((at.X + _root.Width / 2f) / _dimension, (_root.Height / 2f - at.Y) / _dimension);
        var index = column >= 0 && column < _columns && row >= 0 ? (int)column + (int)row * _columns : -1;
        return index < _cells.Length ? index : -1;
    }

    protected virtual void RegistEvents(TouchBox box)
    {
        box.LightsUp = false;
        box.Clicked += ShowInformation;
    }

    /// <summary>Shows the details of the item that was tapped.</summary>
    protected virtual void ShowInformation()
    {
        if (_cells.ElementAtOrDefault(GetEventCellIndex(Pointers.LastPosition)) is not { itemInventory: { } stack } cell)
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        PanelInventoryItemInformation.Open(stack, cell.itemShop);
    }
}
