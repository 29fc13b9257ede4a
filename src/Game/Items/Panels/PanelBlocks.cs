/*
 * Lists the blocks with their amounts and keeps the one to hand back in _chosen. A click chooses a
 * block that is available, and Buy adds to the stock and chooses the bought block. The header's
 * back action is Leave, which returns to the screen before and passes the choice to its callback
 * if the block is still in stock.
 */
namespace Quorvanel;

/// <summary>The screen for buying disguises, and for choosing the block that a hider turns into.</summary>
public sealed class PanelBlocks : PanelItemPicker<ItemBlock>
{
    /// <inheritdoc cref="PanelItemPicker{TItem}.Open"/>
    public static void Open(PanelBase from, Action<ItemBlock> onChosen) => Open<PanelBlocks>(from, onChosen);

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("blocks", Leave);
        CreatePlaceholder("IconBlock", 150, 160, "empty_blocks");
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        Preview.PrepareForPreview(this, 0.2f, FromCorner);
        BeginList(Toggled, PanelCellsBackgroundType.Full, "PanelDarkBottom");
        // Has to follow BeginList, which cleans the preview's events and would remove this
        // handler.
        Preview.RegisterEvent(PanelPreview.BTN_PRICE, Buy);
        Cells.AddGroup(
            ItemBlocksManager.BlocksAppearance, PanelCells.SmallColumns,
            (cell, block) => cell.SetItemBlock(block, showAmount: true));
        Cells.RefreshPanelCells();
    }

    private void Toggled(PanelCell cell, bool isChosen)
    {
        var block = cell.itemBlock!;
        // A block that is out of stock can be highlighted and previewed, but it does not become
        // the choice. Deselecting a block drops the choice too.
        _chosen = isChosen && block.IsAvailable ? block : null;
        // The price also appears for a block that is available, because the same block can be
        // bought repeatedly.
        if (isChosen)
            Preview.ShowButtons(block.price, PanelPreview.BTN_PRICE);
    }

    private void Buy(PanelCell? cell)
    {
        if (cell?.itemBlock is not { } block || !TryToPurchaseMore(block.price))
            return;
        block.Deposit();
        // The cell is already highlighted, and another click would deselect it, so the purchase
        // itself makes the choice.
        _chosen = block;
        cell.SetItemBlock(block, showAmount: true);
    }

    protected override bool IsInStock(ItemBlock item) => item.IsAvailable;
}
