namespace Quorvanel;

/// <summary>Chooses the painting that the player hangs next, and sells albums and blank paintings.</summary>
public sealed class PanelPaintings : PanelItemChoice
{
    /// <summary>Out of an album that the player has.</summary>
    private ItemPainting? _chosen;

    private Action<ItemPainting> _onChosen = null!;

    /// <param name="from">Hidden until the player comes back.</param>
    /// <param name="onChosen">Called after that, if the player has chosen a painting and has a blank one for it.</param>
    public static void Open(PanelBase from, Action<ItemPainting> onChosen)
    {
        from.active = false;
        PanelsManager.GetUIPanel<PanelPaintings>()._onChosen = onChosen;
        PanelsManager.ShowUIPanel<PanelPaintings>([from]);
    }

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("paintings", Leave);
        CreatePlaceholder("IconPainting", 150, 160, "empty_paintings", Font_Style.Regular);
        CreateBlankPaintings();
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        _chosen = null;
        Preview.PrepareForPreview(this, 0.2f, 0);
        BeginList(Toggled, PanelCellsBackgroundType.No);
        AddAlbums();
        Cells.RefreshPanelCells();
    }

    protected override void OnPaintingBought(ItemPainting painting) => _chosen = painting;

    private void Toggled(PanelCell cell, bool isChosen) =>
        _chosen = isChosen && cell.itemPainting is { itemAlbum.IsAvailable: true } painting ? painting : null;

    private void Leave()
    {
        ShowPrevPanels();
        if (_chosen != null && VEPlayerData.Paintings > 0)
            _onChosen(_chosen);
    }
}
