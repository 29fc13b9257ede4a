namespace Quorvanel;

/// <summary>The screen for choosing the next painting to hang up, and for buying albums and blank paintings.</summary>
public sealed class PanelPaintings : PanelItemChoice
{
    /// <summary>The chosen painting, whose album the player owns, or null.</summary>
    private ItemPainting? _chosen;

    private Action<ItemPainting> _onChosen = null!;

    /// <param name="from">The panel that is hidden until the player comes back.</param>
    /// <param name="onChosen">
    /// The callback for the chosen painting, after the player has come back. It is not called without
    /// a choice or a blank painting.
    /// </param>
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
