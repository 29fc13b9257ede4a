/*
 * Fills the item grid that PanelsManager shares with sample groups, one for each kind of header.
 * The page itself owns only an empty place; Refresh claims the grid for that place, requests
 * groups and cells from it, sets the click handler, and finally has the grid lay itself out and
 * scroll back.
 */
namespace Quorvanel;

/// <summary>A gallery page with the shared item grid and groups of every kind.</summary>
public sealed class GalleryItems : GalleryPage
{
    private static readonly string[] _things =
    [
        "IconPalette", "IconGun", "IconBackpack", "IconPainting", "IconFurniture", "IconHead", "IconMounts", "IconDog",
        "IconLight", "IconCamera", "IconBlock",
    ];

    private Widget _place = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _place = widget.CreateWidget(Take(2), At(0, 12, 0));
    }

    /// <summary>
    /// The grid is shared, so it is claimed and filled again on each call instead of once in
    /// InitVEComponent.
    /// </summary>
    public override void Refresh()
    {
        var grid = PanelsManager.cells;
        grid.PrepareForUse(_place, allowEmpty: false, PanelCellsBackgroundType.No);
        AddThings(AddGroup("items", GroupHeaderButtons.Collapse, 8));
        AddGames(AddGroup("games", GroupHeaderButtons.BtnPriceCollapse, 6));
        AddThings(AddGroup("profile_weapons", GroupHeaderButtons.BtnIconCollapse, 10));
        AddThings(AddGroup("skins_system", GroupHeaderButtons.BtnPrice, 8));
        AddThings(AddGroup("skins_customized", GroupHeaderButtons.Non, 8));
        // Assigned, not added, so repeated calls leave a single handler. The old highlight is
        // looked up before the new one is set, and clicking the highlighted cell leaves it
        // highlighted.
        grid.onCellClicked = (_, cell) =>
        {
            grid.GetHighlightedCell()?.isHighlight = false;
            cell.isHighlight = true;
        };
        grid.RefreshPanelCells();
        grid.ResetScrollview();
    }

    private static PanelCellsGroup AddGroup(string title, GroupHeaderButtons buttons, int columns)
    {
        var group = PanelsManager.cells.GetUnusedGroup();
        group.SetCellDimension(columns, 3);
        group.header.SetGroupHeader(VELocalization.Get(title), buttons);
        group.header.SetPrice(500);
        group.header.SetIcon("IconAdd");
        return group;
    }

    private static void AddThings(PanelCellsGroup group)
    {
        // With eleven icons, the cells 1, 5 and 9 get the amounts 12, 60 and 108, and the cells 3
        // and 8 are locked. A twelfth cell, added after the loop, is a button.
        for (var i = 0; i < _things.Length; i++)
        {
            var cell = group.GetUnunsedCell();
            cell.SetSprite(_things[i], 0.62f);
            if (i % 4 == 1)
                cell.SetAmount($"[55FF55]{i * 12}[-]");
            cell._isLocked = i % 5 == 3;
        }
        group.GetUnunsedCell().SetButton(
            "IconAdd", () => PanelsManager.ShowUIPanel<PanelPopupOk>([VELocalization.Get("no_coins")]));
    }

    private static void AddGames(PanelCellsGroup group)
    {
        foreach (var game in ClassesManager.classMetas.OfType<ClassMetaVisible>())
            group.GetUnunsedCell().SetTexture(game.icon);
        // Needs at least one cell in the group, and so at least one ClassMetaVisible in
        // classMetas.
        group.GetCell(_ => true)!.isHighlight = true;
    }
}
