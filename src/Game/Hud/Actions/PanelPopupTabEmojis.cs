/*
 * Fills a scrolling grid with one square cell per emoji and keeps one of them chosen. Choosing a
 * cell moves the highlight and replaces the popup's play action, which returns to the HUD before
 * it plays the emoji.
 */
namespace Quorvanel;

/// <summary>The tab with all emojis in a grid. Players can use them in every appearance.</summary>
internal sealed class PanelPopupTabEmojis : PanelPopupTab
{
    private const int Columns = 8;

    private readonly List<PanelPopupEmojisCell> _cells = [];
    private ScrollView _view = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        widget.CreateSlicedSprite(depth++, "PanelDarkPlane", widget.FullRect());
        var list = widget.CreateScrollView();
        _view = list.GameObject.GetComponent<ScrollView>()!;
        var side = widget.widthF() / Columns;
        foreach (var (i, emoji) in EmojisManager.Emojis.Index())
        {
            var (row, column) = Math.DivRem(i, Columns);
            // Edges are measured from the top left corner. Index 10 gives row 1 and column 2, so
            // the cell spans 2 to 3 sides across and 1 to 2 sides down.
            var place = widget.ShrinkTopLeft(column * side, (column + 1) * side, (row + 1) * side, row * side);
            var cell = list.CreateScrollViewItem(place, _view).GameObject.AddComponent(new PanelPopupEmojisCell(emoji));
            cell.GameObject.GetComponent<TouchBox>()!.Clicked += () =>
            {
                PlayChooseSound();
                OnCellClicked(cell);
            };
            _cells.Add(cell);
        }
    }

    public override void RefreshTab()
    {
        _view.ShowTop();
        // With no emojis nothing is offered, and the right buttons stay hidden as HighlightTab
        // left them.
        if (_cells is [var first, ..])
            OnCellClicked(first);
    }

    private void OnCellClicked(PanelPopupEmojisCell chosen)
    {
        _cells.ForEach(cell => cell.IsHighlighted = cell == chosen);
        Popup.OfferPlay(() =>
        {
            Popup.BackToHud();
            PlayersManager.localPlayer.PlayEmoji(chosen.ItemEmoji);
        });
    }
}

internal sealed class PanelPopupEmojisCell(VEEmoji emoji) : VEComponent
{
    private Sprite _highlighted = null!;

    public VEEmoji ItemEmoji => emoji;

    public bool IsHighlighted { set => _highlighted.SetActive(value); }

    protected override void InitVEComponent()
    {
        GameObject.Name = emoji.id;
        // Lies below the icon and extends 7 units beyond it on each side, so the highlight shows
        // as a border.
        _highlighted = widget.CreateSlicedSprite(1, "Panel60", widget.ShrinkRect(1));
        widget.CreateTexture(2, widget.ShrinkRect(8), emoji.icon);
    }
}
