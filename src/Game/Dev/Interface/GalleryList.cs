namespace Quorvanel;

/// <summary>A gallery page with a list of 5,000 rows, for which a few cells are reused.</summary>
public sealed class GalleryList : GalleryPage
{
    private const int Rows = 5000;

    private PanelScrollWrap _list = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        var frame = widget.CreateSlicedSprite(Take(1), "Panel10A", At(0, 12, 0));
        _list = frame.CreateWidget<PanelScrollWrap>(Take(1), frame.ShrinkRect(PanelBase.PANEL_BORDER));
        _list.InitPanelScrollWrap<GalleryListCell>(88, (cell, _, index) => cell.GetComponent<GalleryListCell>()!.Show(-index));
        _list.RefreshItems(Rows);
    }

    public override void Refresh() => _list.ExecuteForAllCells(cell => ((GalleryListCell)cell).Refresh());
}
