/*
 * Shows blocks, furniture or paintings in the shared grid, and keeps the player's selection as
 * shortcuts in VEPlayerData.Settings. HighlightButton switches the tab: it clears the grid, adds
 * the groups of that tab and refreshes the cells. Clicks, purchases and removals from the shortcut
 * bar all end in Equip, which changes the settings and redraws the bar. DoBeforeShown picks the
 * first tab from the parameters.
 */
namespace Quorvanel;

/// <summary>The screen for adding building materials to the shortcuts. The first parameter is the index of a tab.</summary>
public sealed partial class PanelMaterials : PanelItemChoice
{
    /// <summary>
    /// The values are also accepted as a parameter, and DoBeforeShown checks them as a range. A new
    /// tab has to continue the numbering and extend that check.
    /// </summary>
    public const int BlocksTab = 0, FurnitureTab = 1, PaintingsTab = 2;

    /// <summary>
    /// These categories lead the list of blocks; AddBlocks appends the others.
    /// </summary>
    private static readonly ItemBlockCategory[] _firstCategories =
        [ItemBlockCategory.Solid, ItemBlockCategory.Electric, ItemBlockCategory.Furniture];

    private PanelShortcutBar _shortcuts = null!;
    private PanelBlankPaintings _panelBlankPaintings = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("materials");
        // The same key opens the screen from the HUD, so it also closes it.
        _buttonPrev.Shortcuts = [Key.Escape, Key.B];
        _shortcuts = CreateShortcutBar(
            VEPlayerData.Settings.SHORTCUT_MATERIALS_COUNT, "IconMaterialsBlank", item => Equip(item, false));
        CreateTabs(
            HighlightButton,
            (BlocksTab, "IconBlock", "blocks"),
            (FurnitureTab, "IconFurniture", "furnitures"),
            (PaintingsTab, "IconPainting", "paintings"));
        CreatePlaceholder("IconMaterials", 150, 160, "empty_material");
        _panelBlankPaintings = CreateBlankPaintings();
    }

    public void RefreshShortcuts() => _shortcuts.Refresh(VEPlayerData.Settings.GetShortcutMaterial);

    public void HighlightButton(int index)
    {
        HighlightTab(index);
        _panelBlankPaintings.active = index == PaintingsTab;
        // Has to come before the groups are added, because it clears the grid and the preview's
        // events. AddFurniture registers its own events afterwards.
        BeginList(Toggled, index == FurnitureTab ? PanelCellsBackgroundType.Full : PanelCellsBackgroundType.No);
        if (index == PaintingsTab)
            AddAlbums();
        else if (index == FurnitureTab)
            AddFurniture();
        else
            AddBlocks();
        Cells.RefreshPanelCells();
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        Preview.PrepareForPreview(this, 0.2f, FromCorner);
        RefreshShortcuts();
        // Null parameters, text that is not a number and an index outside 0 to 2 all lead to the
        // blocks. "2" opens the paintings; "3" can be parsed but fails the range check, which is
        // why isTab is kept besides the number.
        var isTab = int.TryParse(parameters?[0], out var tab) && tab is >= BlocksTab and <= PaintingsTab;
        // Used up here, so that a later opening without parameters starts with the blocks and not
        // with this tab again.
        parameters = null;
        HighlightButton(isTab ? tab : BlocksTab);
    }

    /// <summary>
    /// The painting is already highlighted when its album is bought, so it goes into the shortcuts
    /// without another click.
    /// </summary>
    protected override void OnPaintingBought(ItemPainting painting) => Equip(painting, true);

    private static void AddBlocks()
    {
        // Union keeps the order and drops repeated values: the first three categories come in the
        // order above, then the remaining ones by their enum value, none of them twice.
        foreach (var category in _firstCategories.Union(Enum.GetValues<ItemBlockCategory>()))
        {
            var group = Cells.AddGroup(
                ItemBlocksManager.GetBlocks(category), PanelCells.SmallColumns, (cell, block) => cell.SetItemBlock(block));
            // The number of the category is part of the text key, so renumbering ItemBlockCategory
            // would change the headings.
            var name = VELocalization.Get($"blocks_category_{(int)category}");
            group.header.SetGroupHeader(VELocalization.Get("c_blocks", name), GroupHeaderButtons.Collapse);
        }
    }

    /// <summary>Returns an explanation for rails, and the name for all other blocks.</summary>
    private static string Describe(ItemBlock item) => ItemBlocksManager.IsBlockCategory(item, ItemBlockCategory.Rails)
        ? VELocalization.Get($"block_{item.id}")
        : $"[55FF55]{item.DisplayName}[-]";

    private void Toggled(PanelCell cell, bool isChosen)
    {
        // itemBlock is null for furniture and paintings, so only blocks get a description. The
        // buttons below are in turn only for artifacts.
        if (isChosen && cell.itemBlock is { } block)
            Preview.ShowInformation(Describe(block));
        if (isChosen && cell.item is ItemArtifact artifact)
            ShowButtonsOf(artifact);
        // Also runs when an item is deselected, and then removes its shortcut.
        Equip(cell.item!, isChosen);
    }

    private void Equip(VEItem item, bool isEquipped)
    {
        if (isEquipped)
            VEPlayerData.Settings.AddShortcutMaterial(item);
        else
            VEPlayerData.Settings.RemoveShortcutMaterial(item);
        RefreshShortcuts();
    }
}
