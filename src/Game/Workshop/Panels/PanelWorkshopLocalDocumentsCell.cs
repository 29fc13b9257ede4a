/*
 * Places a WorkshopCard in a list cell, with a delete button in the corner that appears only for
 * downloaded documents. PrepareCell sizes both and SetData assigns the document, which the other
 * methods then read back from the card. A click opens a shared document directly, while a
 * downloaded one is first looked up through WorkshopManager.
 */
namespace Quorvanel;

/// <summary>The cell for one of the player's own documents. Bought ones can be deleted.</summary>
public sealed class PanelWorkshopLocalDocumentsCell : InfiniteListCell
{
    private const int DeleteSize = 48;

    private WorkshopCard _card = null!;
    private Sprite _btn_delete = null!;

    private WorkshopLocalDocument Document => (WorkshopLocalDocument)_card.Document!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _card = GameObject.AddComponent<WorkshopCard>();
        _card.Clicked = _ => ShowDocument();
        _btn_delete = widget.CreateSlicedSprite(_depth + 20, "PanelRedBgThin", widget.FullRect());
        _btn_delete.CreateSimpleSprite(_depth + 21, "IconCancel", 32, 32);
        _btn_delete.AttackCollider().Clicked += AskToDelete;
    }

    public override void PrepareCell(int index, int width, int height)
    {
        base.PrepareCell(index, width, height);
        _card.Resize(width, height);
        _btn_delete.SetWidgetRect(widget.ShrinkTopRight(DeleteSize + 4, 4, DeleteSize + 4, 4));
        _btn_delete.RefreshCollider();
    }

    public override void SetData(InfiniteListCellData row)
    {
        _card.ShowOwn((WorkshopLocalDocument)row);
        // Document reads from the card, so ShowOwn has to come first.
        _btn_delete.SetActive(Document.Source == WorkshopDocumentSource.Downloaded);
    }

    private void AskToDelete()
    {
        // The document is held here, since the cell may be reused for another row before the
        // player answers.
        var document = Document;
        ShareGuard.AskToDelete(document.share_type, document.CreationId, "del_doc_waring", () => document.Delete());
    }

    private void ShowDocument()
    {
        var document = Document;
        if (document.Source == WorkshopDocumentSource.LocalSharing)
        {
            PanelWorkshopDocument.Open(document, document.Listed);
            return;
        }
        var finish = WorkshopOverlay.Show();
        WorkshopManager.FindDocument(document.share_type, document.id, (result, listed) =>
        {
            // The overlay gets the result in either case; the document opens only after a success.
            finish(result);
            if (result.Succeeded)
                PanelWorkshopDocument.Open(document, listed);
        });
    }
}
