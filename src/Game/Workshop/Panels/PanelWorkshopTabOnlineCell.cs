/*
 * Puts a WorkshopCard into a list cell: PrepareCell sizes the card with the cell, SetData hands it
 * the document that the row loads, and a click opens that document in PanelWorkshopDocument.
 */
namespace Quorvanel;

/// <summary>The cell for another player's document.</summary>
public sealed class PanelWorkshopTabOnlineCell : InfiniteListCell
{
    private WorkshopCard _card = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _card = GameObject.AddComponent<WorkshopCard>();
        _card.Clicked = document => PanelWorkshopDocument.Open(document);
    }

    public override void PrepareCell(int index, int width, int height)
    {
        base.PrepareCell(index, width, height);
        _card.Resize(width, height);
    }

    /// <summary>
    /// The cast requires the list to hold only WorkshopRow items.
    /// </summary>
    public override void SetData(InfiniteListCellData row) =>
        _card.Show(((WorkshopRow)row).LoadDocument(), showsDownloads: true);
}
