/*
 * Lists the paintings by album and keeps the one to hand back in _chosen. A painting counts as
 * chosen only if its album is owned, either at the click or through a purchase while it is
 * highlighted. Leave then passes it to the screen before, provided that a blank painting is left.
 */
namespace Quorvanel;

/// <summary>The screen for choosing the next painting to hang up, and for buying albums and blank paintings.</summary>
public sealed class PanelPaintings : PanelItemPicker<ItemPainting>
{
    /// <inheritdoc cref="PanelItemPicker{TItem}.Open"/>
    public static void Open(PanelBase from, Action<ItemPainting> onChosen) => Open<PanelPaintings>(from, onChosen);

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("paintings", Leave);
        CreatePlaceholder("IconPainting", 150, 160, "empty_paintings", Font_Style.Regular);
        CreateBlankPaintings();
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        Preview.PrepareForPreview(this, 0.2f, 0);
        BeginList(Toggled, PanelCellsBackgroundType.No);
        AddAlbums();
        Cells.RefreshPanelCells();
    }

    /// <summary>
    /// The stock is the shared number of blank paintings, whichever painting is asked about. At 0
    /// Leave returns without a choice.
    /// </summary>
    protected override bool IsInStock(ItemPainting item) => VEPlayerData.Paintings > 0;

    /// <summary>
    /// The click came before the album was owned and left _chosen null, so the purchase makes up
    /// for it.
    /// </summary>
    protected override void OnPaintingBought(ItemPainting painting) => _chosen = painting;

    private void Toggled(PanelCell cell, bool isChosen) =>
        _chosen = isChosen && cell.itemPainting is { itemAlbum.IsAvailable: true } painting ? painting : null;
}
