namespace Quorvanel;

/// <summary>The screen for buying disguises, and for choosing the block that a hider turns into.</summary>
public sealed class PanelBlocks : PanelItemChoice
{
    /// <summary>The chosen disguise, of which the player owns at least one, or null.</summary>
    private ItemBlock? _chosen;

    private Action<ItemBlock>? _onChosen;

    /// <param name="from">The panel that is hidden until the player comes back.</param>
    /// <param name="onChosen">
    /// The callback for the chosen disguise, after the player has come back. It is not called without a choice.
    /// </param>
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
