namespace Quorvanel;

/// <summary>Sells disguises, and chooses the block that a hider takes the shape of.</summary>
public sealed class PanelBlocks : PanelItemChoice
{
    /// <summary>A disguise that the player owns at least once.</summary>
    private ItemBlock? _chosen;

    private Action<ItemBlock>? _onChosen;

    /// <param name="from">Hidden until the player comes back.</param>
    /// <param name="onChosen">Called after that with the disguise that the player has chosen, if any.</param>
    public static void Open(PanelBase from, Action<ItemBlock> onChosen)
    {
        from.active = false;
        PanelsManager.GetUIPanel<PanelBlocks>()._onChosen = onChosen;
        PanelsManager.ShowUIPanel<PanelBlocks>([from]);
    }

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("blocks", Leave);
        CreatePlaceholder("IconBlock", 150, 160, "empty_blocks");
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        _chosen = null;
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
        _chosen = isChosen && block.IsAvailable ? block : null;
        if (isChosen)
            Preview.ShowButtons(block.price, PanelPreview.BTN_PRICE);
    }

    private void Buy(PanelCell? cell)
    {
        if (cell?.itemBlock is not { } block || !TryToPurchaseMore(block.price))
            return;
        block.Deposit();
        _chosen = block;
        cell.SetItemBlock(block, showAmount: true);
    }

    protected override void DoWhenDisable() => _onChosen = null;

    private void Leave()
    {
        var onChosen = _onChosen;
        ShowPrevPanels();
        if (_chosen is { IsAvailable: true } chosen)
            onChosen?.Invoke(chosen);
    }
}
