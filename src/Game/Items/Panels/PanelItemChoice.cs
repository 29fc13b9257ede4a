namespace Quorvanel;

/// <summary>
/// The base of the screens for buying and choosing items. The shared preview is at the left, the shared grid at the right.
/// There can also be a bar of shortcuts above the grid, and tabs below it.
/// </summary>
public abstract class PanelItemChoice : PanelWithCoins
{
    /// <summary>The rotation at which the preview shows the front of an item and one of its sides, in degrees.</summary>
    protected const float FromCorner = 150;

    private const int ShortcutsHeight = 100, TabsHeight = 120;

    /// <summary>The area of the grid: the list area without the bars that were cut off it.</summary>
    protected Widget _container = null!;

    private readonly Dictionary<int, PanelTabBtn> _btns = [];
    private Widget? _panelBlank;

    protected static PanelPreview Preview => PanelsManager.preview;

    protected static PanelCells Cells => PanelsManager.cells;

    private float PreviewWidth => PanelPreview.WidthShare * _root.Width;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _container = _root.CreateWidget("List", _depth++, _root.ShrinkRect(PreviewWidth, 0, 0, HEADER_HEIGHT + BORDER_GAP));
    }

    /// <summary>Creates an icon and a hint, which are shown in the preview while nothing is selected.</summary>
    protected void CreatePlaceholder(string icon, int width, int height, string label_id, Font_Style style = Font_Style.Bold)
    {
        _panelBlank = _root.CreateWidget("Placeholder", _depth++, _root.ShrinkLeft(0, PreviewWidth, 120, 100));
        _panelBlank.CreateSimpleSprite(_depth++, icon, width, height, new Vector3(0, 40, 0));
        var place = _panelBlank.ShrinkRect(2 * BORDER_GAP, 2 * BORDER_GAP, 0, 160);
        localizations.Add(_panelBlank.CreateLabel(style, _depth++, 32, place).WithOutline(), label_id);
    }

    protected PanelBlankPaintings CreateBlankPaintings()
    {
        var place = _root.ShrinkBottom(20, _root.Width - PreviewWidth + 20, 0, 120);
        var counter = _root.CreateWidget<PanelBlankPaintings>("BlankPaintings", _depth, place);
        _depth += 10;
        return counter;
    }

    /// <summary>Creates a bar of shortcuts at the top of the list area, which becomes smaller.</summary>
    protected PanelShortcutBar CreateShortcutBar(int slots, string blankIcon, Action<VEItem> remove)
    {
        var area = _container.Rect;
        _container.SetWidgetRect(area with { Height = area.Height - ShortcutsHeight });
        var place = area with { Y = area.Top - ShortcutsHeight, Height = ShortcutsHeight };
        var bar = _root.CreateWidget<PanelShortcutBar>("Shortcuts", _depth, place);
        _depth += 10;
        bar.InitBar(slots, blankIcon, remove);
        return bar;
    }

    /// <summary>Creates a row of tabs at the bottom of the list area, which becomes smaller.</summary>
    /// <param name="choose">The callback for a click, with the index of the tab.</param>
    protected void CreateTabs(Action<int> choose, params (int Index, string Icon, string Label)[] tabs)
    {
        var area = _container.Rect;
        _container.SetWidgetRect(area with { Y = area.Y + TabsHeight, Height = area.Height - TabsHeight });
        var width = area.Width / tabs.Length;
        foreach (var (place, tab) in tabs.Index())
        {
            var rect = new Rect(area.X + place * width, area.Y, width, TabsHeight);
            _btns[tab.Index] = _root.CreateWidget<PanelTabBtn>("Tab", _depth++, rect);
            _btns[tab.Index].InitBtnBottom(tab.Icon, tab.Label, _ => choose(tab.Index));
        }
    }

    protected void HighlightTab(int index)
    {
        foreach (var (each, button) in _btns)
            button.IsHighlighted = each == index;
    }

    /// <summary>Clears the preview and the grid, for a list in which a second click deselects an item.</summary>
    /// <param name="toggled">The callback for a click, with the cell and whether it is selected now.</param>
    protected void BeginList(Action<PanelCell, bool> toggled, PanelCellsBackgroundType background, string sprite = "")
    {
        Preview.ResetPanelPreview(cleanEvents: true);
        _panelBlank?.SetActive(true);
        Cells.PrepareForUse(_container, allowEmpty: true, background, sprite);
        Cells.onCellClicked = (_, cell) =>
        {
            Select(cell.isHighlight ? null : cell);
            toggled(cell, cell.isHighlight);
        };
    }

    /// <summary>Highlights a cell and shows its item in the preview. Null clears the selection.</summary>
    protected void Select(PanelCell? cell)
    {
        Preview.ResetPanelPreview(cleanEvents: false);
        Cells.Highlight(cell);
        Preview.model.CreateItemModel(cell?.item);
        _panelBlank?.SetActive(cell == null);
    }

    /// <summary>
    /// Adds a group of paintings for each album. Albums that the player does not own can be bought
    /// from the header of their group.
    /// </summary>
    protected void AddAlbums()
    {
        foreach (var album in ItemAlbumsManager.Albums)
        {
            var columns = VEConfiguration.isWidthScreen ? 5 : 4;
            var group = Cells.AddGroup(album.paintings.Values, columns, (cell, painting) => cell.SetItemPainting(painting));
            group.isCollapsed = album.isCollapsed;
            group.onGroupCollapsedSwitched = () => album.isCollapsed = group.isCollapsed;
            ShowAlbumHeader(group.header, album);
        }
    }

    private void ShowAlbumHeader(PanelCellsGroupHeader header, ItemAlbum album)
    {
        header.SetGroupHeader(
            album.AlbumName, album.IsAvailable ? GroupHeaderButtons.Collapse : GroupHeaderButtons.BtnPriceCollapse);
        header.SetPrice(album.price);
        header.onBtnActionClicked = () =>
        {
            if (album.IsAvailable || !TryToPurchase(album.price))
                return;
            VEPlayerData.Items.PurchaseAlbum(album.id);
            ShowAlbumHeader(header, album);
            if (Cells.GetHighlightedCell()?.itemPainting is { } painting && painting.itemAlbum == album)
                OnPaintingBought(painting);
        };
    }

    /// <summary>Called when the player has bought the album of the highlighted painting.</summary>
    protected virtual void OnPaintingBought(ItemPainting painting) { }
}
