namespace Quorvanel;

/// <summary>Shows the player a prize: a row of items, followed by coins. The caller has to give them to the player.</summary>
public sealed class PanelPopupItems : PanelPopup
{
    private const int MaxCells = 20;
    private const int CellSize = 100, CellStep = 120;

    private readonly PanelPopupItemsCell[] _cells = new PanelPopupItemsCell[MaxCells];

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(720, 142, "purchase_succ");
        for (var i = 0; i < MaxCells; i++)
        {
            _cells[i] = _body.CreateWidget<PanelPopupItemsCell>("Prize", _depth, _body.ShrinkMiddle(CellSize, CellSize));
            _cells[i].active = false;
        }
        _depth += 4;
        CreateConfirmButton(FullStrip, UI_Effect.Close, Close, Key.Escape);
    }

    /// <summary>Shows weapons, each with the amount that a purchase gives.</summary>
    public void SetItemWeapons(IReadOnlyList<ItemDefault2D?> items, int? coins = null)
    {
        var count = coins == null ? items.Count : items.Count + 1;
        foreach (var (i, cell) in _cells.Index())
        {
            cell.CleanVEComponent();
            cell.active = i < count;
            cell.localPosition = new Vector3((i - (count - 1) / 2f) * CellStep, -32, 0);
            if (i < items.Count)
                cell.SetItem(items[i], items[i]?.packageSize ?? 1);
            else if (i < count)
                cell.SetCoins(coins!.Value);
        }
    }
}
