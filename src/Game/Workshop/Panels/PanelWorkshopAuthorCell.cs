/*
 * Draws either kind of row of an author's page with one reusable cell. InitVEComponent builds a
 * header and four cards once, and SetData then switches between them for each row it receives, so
 * it has to set every visibility and size that differs between rows. The fold button hands its
 * click to the owning PanelWorkshopAuthor, which keeps the collapsed state that ShowHeader reads
 * back.
 */
namespace Quorvanel;

/// <summary>A row of an author's page: the header of a document type, or several documents side by side.</summary>
public sealed class PanelWorkshopAuthorCell : InfiniteListCell
{
    public const int Columns = 4, HeaderHeight = 54;

    private const int FoldWidth = 120;

    private readonly WorkshopCard[] _cards = new WorkshopCard[Columns];
    private PanelWorkshopAuthor _owner = null!;
    private WorkshopAuthorRow? _row;
    private Widget _header = null!;
    private Sprite _icon = null!;
    private Label _name = null!, _count = null!;
    private Button _fold = null!;
    private Sprite _foldIcon = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        // The collapsed set lives in the panel, not here, because a cell may show another type's
        // row later.
        _owner = GameObject.GetComponentInParents<PanelWorkshopAuthor>()!;
        _header = widget.CreateSlicedSprite(_depth++, "Panel27A", widget.ShrinkMiddle(widget.Width, HeaderHeight));
        _icon = _header.CreateSimpleSprite(_depth++, "IconEmpty", 42, 42, new Vector3(30 - _header.widthF() / 2, 0, 0));
        _name = _header.CreateLabel(Font_Style.Bold, _depth++, 30, _header.ShrinkRect(60, _header.widthF() / 2, 0, 0), Font_Alignment.Left);
        _name.Color = VEColors.yellow;
        _count = _header.CreateLabel(
            Font_Style.Regular, _depth++, 24, _header.ShrinkRect(_header.widthF() / 2, FoldWidth + 18, 0, 0), Font_Alignment.Right);
        _fold = _header.CreateButton(_depth, _header.ShrinkRight(FoldWidth, 0, 0, 0), "Panel27A", "Panel26A");
        _foldIcon = _fold.CreateButtonIcon("IconFold1On");
        // Reads _row at the time of the click, so the button follows whatever row SetData assigned
        // last.
        _fold.AddClick(UI_Effect.Tab, () => _owner.Toggle(_row!.Type));
        _depth += 2;
        for (var i = 0; i < Columns; i++)
            _cards[i] = CreateCard();
    }

    public override void SetData(InfiniteListCellData row)
    {
        _row = (WorkshopAuthorRow)row;
        _header.SetActive(_row.IsHeader);
        // The cell takes its final height in either branch before the loop below, which copies
        // that height to the cards.
        if (_row.IsHeader)
            ShowHeader(_row);
        else
            Resize(widget.Width, WorkshopCard.HeightFor(_row.Type, widget.Width / Columns));
        foreach (var (i, card) in _cards.Index())
        {
            // A header's Documents array is empty and a last row may be short; the missing
            // positions yield null and their cards are hidden, which also clears cards left from
            // an earlier row.
            var document = _row.Documents.ElementAtOrDefault(i);
            card.active = document != null;
            if (document == null)
                continue;
            card.Resize(widget.Width / Columns, widget.Height);
            // Centres card i in its column, measured from the middle of the cell. With a width of
            // 800, card 0 lies at 0.5 * 200 - 400 = -300 and card 3 at 3.5 * 200 - 400 = 300.
            card.localPosition = new Vector3((i + 0.5f) * widget.Width / Columns - widget.widthF() / 2, 0, 0);
            card.Show(document, showsDownloads: false);
        }
    }

    private WorkshopCard CreateCard()
    {
        var card = widget.CreateWidget<WorkshopCard>(_depth, widget.FullRect());
        card.GameObject.AddComponent<DragHandle>();
        card.Clicked = document => PanelWorkshopDocument.Open(document);
        return card;
    }

    private void ShowHeader(WorkshopAuthorRow row)
    {
        Resize(widget.Width, HeaderHeight);
        _icon.SpriteName = ShareTypeLabels.IconOf(row.Type);
        _name.Text = VELocalization.Get(ShareTypeLabels.KeyOf(row.Type));
        _count.Text = VELocalization.Get("total_x", row.Count);
        // A type without documents has nothing to fold, so its header shows just the total of 0.
        _fold.SetActive(row.Count > 0);
        _foldIcon.SpriteName = _owner.IsCollapsed(row.Type) ? "IconFold1Off" : "IconFold1On";
    }
}
