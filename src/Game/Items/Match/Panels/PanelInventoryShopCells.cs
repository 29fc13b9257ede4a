namespace Quorvanel;

/// <summary>The base of the shops whose tabs show a grid of items.</summary>
public abstract class PanelInventoryShopCells : PanelInventoryShop
{
    private const int Rows = 3, Columns = 7;

    protected PanelInventoryCells _cells = null!;

    protected override void InitPanelShop(params IReadOnlyList<string> titles)
    {
        base.InitPanelShop(titles);
        _cells = _body.CreateWidget<PanelInventoryCells>("Goods", _depth++, _body.ShrinkRect(SideGap, SideGap, 20, 190));
        _cells.CreateCells(Rows, Columns, "PanelFrameThinDark");
    }
}
