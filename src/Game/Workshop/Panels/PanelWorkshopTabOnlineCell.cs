namespace Quorvanel;

/// <summary>A document that somebody shares.</summary>
public sealed class PanelWorkshopTabOnlineCell : InfiniteListCell
{
    private WorkshopCard _card = null!;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _card = GameObject.AddComponent<WorkshopCard>();
        _card.InitVEComponent();
        _card.Clicked = document => PanelWorkshopDocument.Open(document);
    }

    public override void PrepareCell(int index, int width, int height)
    {
        base.PrepareCell(index, width, height);
        _card.Resize(width, height);
    }

    public override void SetData(InfiniteListCellData row) => _card.Show((WorkshopDocument)row, showsDownloads: true);
}
