namespace Quorvanel;

/// <summary>Chooses the painting that the player hangs next, and sells albums and blank paintings.</summary>
public sealed class PanelPaintings : PanelItemChoice
{
    /// <summary>The choice, out of an album that the player has. Whoever takes it up clears it.</summary>
    public ItemPainting? itemPainting { get; set; }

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
        itemPainting = null;
        Preview.PrepareForPreview(this, 0.2f, 0);
        BeginList(Toggled, PanelCellsBackgroundType.No);
        AddAlbums();
        Cells.RefreshPanelCells();
    }

    protected override void OnPaintingBought(ItemPainting painting) => itemPainting = painting;

    private void Toggled(PanelCell cell, bool isChosen) =>
        itemPainting = isChosen && cell.itemPainting is { itemAlbum.IsAvailable: true } painting ? painting : null;

    private void Leave()
    {
        if (VEPlayerData.Paintings < 1)
            itemPainting = null;
        ShowPrevPanels();
    }
}
