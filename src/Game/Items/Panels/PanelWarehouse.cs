/*
 * Builds a menu with one row for materials and three cells for games, each of which opens another
 * panel. The layout is created once in InitVEComponent, while DoBeforeShown fills in the icons and
 * captions of the cells. The creating methods share the running _depth, so later widgets get
 * higher depths.
 */
namespace Quorvanel;

/// <summary>A menu with the screens for choosing building materials and the items of particular game modes.</summary>
public sealed class PanelWarehouse : PanelPopup
{
    private const int TitleHeight = 60, Inset = 20;

    /// <summary>
    /// Filled by CreateCellForGame, so that DoBeforeShown can find the widgets of each game again.
    /// </summary>
    private readonly List<(string Game, Image Icon, Label Caption)> _games = [];

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        // Comes before the page is created, because the page's rectangle is derived from the
        // body's.
        ResizeBodyDimension(880, 478, "warehouse");
        var page = _body.CreateWidget(_depth++, _body.ShrinkRect(44, 44, 20, 86));
        CreateSectionTitle(page, 0, "materials_title");
        CreateMaterialsRow(page);
        CreateSectionTitle(page, 172, "for_games");
        CreateGameCells(page);
        CreateCloseButton();
    }

    protected override void DoBeforeShown()
    {
        foreach (var (game, icon, caption) in _games)
        {
            // Without visible metadata, a cell keeps the icon and caption it already has.
            if (ClassesManager.GetMeta(game) is not ClassMetaVisible meta)
                continue;
            icon.Texture = meta.icon;
            // The home cell opens the carts, so its caption names them instead of the game.
            caption.Text = game == GameIds.Home ? VELocalization.Get("carts_color") : meta.GameName;
        }
    }

    private void CreateSectionTitle(Widget page, int top, string label_id)
    {
        // The last two arguments are the lower and upper edge, measured from the top: 172 gives a
        // bar from 172 to 232, just above the cells at 236.
        var bar = page.CreateSlicedSprite(_depth++, "Btn1Off", page.ShrinkTop(0, 0, top + TitleHeight, top));
        localizations.Add(bar.CreateLabel(Font_Style.Bold, _depth++, 32, bar.ShrinkRect(Inset, Inset, 0, 0)), label_id);
    }

    private void CreateMaterialsRow(Widget page)
    {
        var row = page.CreateSlicedSprite(_depth++, "Panel27A", page.ShrinkTop(Inset, Inset, 164, 64));
        // The offset counts from the row's middle, so this centres the icon 56 from the left edge.
        // It ends at 94, before the label at 110.
        row.CreateSimpleSprite(_depth++, "IconMaterials", 76, 76, new Vector3(56 - row.widthF() / 2, 0, 0));
        var label = row.CreateLabel(Font_Style.Bold, _depth++, 30, row.ShrinkRect(110, BORDER_GAP, 0, 0), Font_Alignment.Left);
        localizations.Add(label, "materials_desc");
        row.AttackCollider().Clicked += Open<PanelMaterials>;
    }

    private void CreateGameCells(Widget page)
    {
        var row = page.CreateWidget(_depth++, page.ShrinkTop(Inset, Inset, 434, 236));
        CreateCellForGame(row, 0, GameIds.Home, Open<PanelCarts>);
        CreateCellForGame(row, 1, GameIds.Disguise, Open<PanelBlocks>);
        CreateCellForGame(row, 2, GameIds.CopsAndRobbers, Open<PanelGuns>);
    }

    private void CreateCellForGame(Widget row, int place, string game, Action open)
    {
        // Each cell is a third of the row, less 2 on either side. In a row of 600, they span 2 to
        // 198, 202 to 398 and 402 to 598.
        var width = row.widthF() / 3;
        var cell = row.CreateSlicedSprite(
            _depth++, "PanelHomeTemplateCell", row.ShrinkLeft(place * width + 2, (place + 1) * width - 2, 0, 0));
        var icon = cell.CreateTexture(_depth++, cell.ShrinkRect(2, 2, 50, 2));
        var caption = cell.CreateLabel(Font_Style.Bold, _depth++, 28, cell.ShrinkBottom(6, 6, 2, 46));
        _games.Add((game, icon, caption));
        cell.AttackCollider().Clicked += open;
    }

    private void CreateCloseButton()
    {
        var button = _rootBtns.CreateButton(_depth++, FullStrip);
        button.Shortcuts = [Key.Escape];
        button.AddClick(UI_Effect.Close, ShowPrevPanels);
        button.Widget.CreateSimpleSprite(_depth++, "IconBack", 46, 46, new Vector3(-70, 0, 0));
        var place = button.Widget.ShrinkRect(button.Widget.widthF() / 2 - 30, Inset, 0, 0);
        localizations.Add(
            button.Widget.CreateLabel(Font_Style.Bold, _depth++, 32, place, Font_Alignment.Left), "materials_close");
    }

    private void Open<T>() where T : PanelBase
    {
        // Played here because the Clicked handlers, unlike AddClick, are given no sound.
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
        PanelsManager.HideAllUIPanels();
        PanelsManager.ShowUIPanel<T>([this]);
    }
}
