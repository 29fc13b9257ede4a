namespace Quorvanel;

/// <summary>Sells disguises, and chooses the block that a hider takes the shape of.</summary>
public sealed class PanelBlocks : PanelItemChoice
{
    /// <summary>The choice, which the player owns at least once. Whoever takes it up clears it.</summary>
    public ItemBlock? itemBlock { get; set; }

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("blocks", Leave);
        CreatePlaceholder("IconBlock", 150, 160, "empty_blocks");
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        itemBlock = null;
        Preview.PrepareForPreview(this, 0.2f, FromCorner);
        BeginList(Toggled, PanelCellsBackgroundType.Full, "PanelDarkBottom");
        Preview.RegisterEvent(PanelPreview.BTN_PRICE, Buy);
        Cells.AddGroup(
            ItemBlocksManager.BlocksAppearance, PanelCells.SmallColumns,
            (cell, block) => cell.SetItemBlock(block, showAmount: true));
        Cells.RefreshPanelCells();
    }

    private void Toggled(PanelCell cell, bool isChosen)
    {
        var block = cell.itemBlock!;
        itemBlock = isChosen && block.IsAvailable ? block : null;
        if (isChosen)
            Preview.ShowButtons(block.price, PanelPreview.BTN_PRICE);
    }

    private void Buy(PanelCell? cell)
    {
        if (cell?.itemBlock is not { } block || !TryToPurchaseMore(block.price))
            return;
        block.Deposit();
        itemBlock = block;
        cell.SetItemBlock(block, showAmount: true);
    }

    private void Leave()
    {
        if (itemBlock is { IsAvailable: false })
            itemBlock = null;
        ShowPrevPanels();
    }
}
