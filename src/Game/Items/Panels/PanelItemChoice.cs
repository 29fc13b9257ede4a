namespace Quorvanel;

/// <summary>
/// A screen on which items are looked at, bought and chosen: the shared preview at the left, the shared grid at the right,
/// with a bar of shortcuts above it and tabs below it where the screen has them.
/// </summary>
public abstract class PanelItemChoice : PanelWithCoins
{
    /// <summary>The turn at which the preview shows the front of a thing and one of its sides.</summary>
    protected const float FromCorner = 150;

    private const int ShortcutsHeight = 100, TabsHeight = 120;

    /// <summary>What the grid covers: the list area, less the strips that were cut off it.</summary>
    protected Widget _container = null!;

    private readonly Dictionary<int, PanelTabBtn> _btns = [];
    private Widget? _panelBlank;

    protected static PanelPreview Preview => PanelsManager.preview;

    protected static PanelCells Cells => PanelsManager.cells;

    private float PreviewWidth => PanelPreview.WidthShare * _root.Width;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _container = _root.CreateWidget("List", _depth++, _root.ShrinkRect(PreviewWidth, 0, 0, HEADER_HEIGHT + BORDER_GAP));
    }

    /// <summary>An icon and a hint in place of the preview, while nothing is chosen.</summary>
    protected void CreatePlaceholder(string icon, int width, int height, string label_id, Font_Style style = Font_Style.Bold)
    {
        _panelBlank = _root.CreateWidget("Placeholder", _depth++, _root.ShrinkLeft(0, PreviewWidth, 120, 100));
        _panelBlank.CreateSimpleSprite(_depth++, icon, width, height, new Vector3(0, 40, 0));
        var place = _panelBlank.ShrinkRect(2 * BORDER_GAP, 2 * BORDER_GAP, 0, 160);
        localizations.Add(_panelBlank.CreateLabel(style, _depth++, 32, place), label_id);
    }

    protected PanelBlankPaintings CreateBlankPaintings()
    {
        var place = _root.ShrinkBottom(20, _root.Width - PreviewWidth + 20, 0, 120);
        var counter = _root.CreateWidget<PanelBlankPaintings>("BlankPaintings", _depth, place);
        _depth += 10;
        counter.InitVEComponent();
        return counter;
    }

    /// <summary>Cuts a bar off the top of the list area.</summary>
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

    /// <summary>Cuts a row of tabs off the bottom of the list area.</summary>
    /// <param name="choose">Gets the index of the tab that is clicked.</param>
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

    /// <summary>Empties preview and grid for a list in which a second click takes a choice back.</summary>
    /// <param name="toggled">Gets the cell that was clicked, and whether it is chosen now.</param>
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

    /// <summary>Highlights one cell and shows its item, or none.</summary>
    protected void Select(PanelCell? cell)
    {
        Preview.ResetPanelPreview(cleanEvents: false);
        Cells.Highlight(cell);
        Preview.model.CreateItemModel(cell?.item);
        _panelBlank?.SetActive(cell == null);
    }

    /// <summary>Adds a group for each album; those that the player lacks are sold from their bars.</summary>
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

    /// <summary>The player has bought the album of the painting that is highlighted.</summary>
    protected virtual void OnPaintingBought(ItemPainting painting) { }
}
