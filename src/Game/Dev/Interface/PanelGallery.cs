/*
 * Hosts the gallery pages in one body area and switches between them with a column of tabs.
 * InitVEComponent builds the tabs and pages up front, hidden; DoBeforeShown then opens the first,
 * and a click on a tab leads to the same Open method. Open activates a single page and refreshes
 * it, so hidden pages may hold outdated texts until they are chosen.
 */
namespace Quorvanel;

/// <summary>The interface gallery: a tab for each family of widgets, over a screenshot of the game.</summary>
public sealed class PanelGallery : PanelWithCoins
{
    /// <summary>
    /// In order of creation, which sets the tabs' positions; the first entry is the page opened
    /// when the panel is shown.
    /// </summary>
    private readonly List<(PanelTabBtn Tab, GalleryPage Page)> _pages = [];
    private Widget _tabs = null!;
    private Widget _body = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("preview", AskToQuit);
        _root.CreateTexture(0, _root.FullRect(), VECamera.Blur(Resources.Texture("Backgrounds/day")!));
        const int top = HEADER_HEIGHT + BORDER_GAP;
        // The tab column and the body are created before the pages, because AddPage places its
        // widgets inside them.
        _tabs = _root.CreateWidget(_depth++, _root.ShrinkLeft(BORDER_GAP, BORDER_GAP + BUTTON_WIDTH, BORDER_GAP, top));
        _body = _root.CreateSlicedSprite(
            _depth++, "PanelDarkAlpha", _root.ShrinkRect(BUTTON_WIDTH + 2 * BORDER_GAP, BORDER_GAP, BORDER_GAP, top));
        AddPage<GalleryControls>("IconControl", "ccs");
        AddPage<GalleryForm>("IconSettings", "options");
        AddPage<GalleryList>("IconMaps", "local_maps");
        AddPage<GalleryItems>("IconBackpack", "items");
        AddPage<GalleryMessages>("IconChat", "chat_plain");
        AddPage<GalleryPopups>("IconMenu", "menu");

        var language = CreateHeaderButton(_widgetHeader.ShrinkLeft(BUTTON_WIDTH, BUTTON_WIDTH + 100, PANEL_BORDER, 0));
        language.CreateButtonIcon("IconLanguage");
        language.AddClick(UI_Effect.Click, () => PanelsManager.ShowUIPanel<PanelPopupLanguage>());
    }

    public override void RefreshLocalizations()
    {
        base.RefreshLocalizations();
        foreach (var (_, page) in _pages)
        {
            // Hidden pages can be skipped, as Open refreshes a page when it is chosen.
            if (page.activeInHierarchy)
                page.Refresh();
        }
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        Open(_pages[0].Tab);
    }

    private static void AskToQuit() =>
        PanelsManager.ShowUIPanel<PanelPopupYesNo>([VELocalization.Get("exit_warning")]).OnButtonYes = Loop.Quit;

    private void AddPage<T>(string icon, string key) where T : GalleryPage, new()
    {
        const int height = 105;
        const int gap = 6;
        // Counts the pages added so far, so the new pair must be appended only after this. The
        // third tab spans 222 to 327.
        var top = _pages.Count * (height + gap);
        var tab = _tabs.CreateWidget<PanelTabBtn>(_depth, _tabs.ShrinkTop(0, 0, top + height, top));
        _depth += 5;
        tab.InitBtnTop(icon, key, Open);
        var page = _body.CreateWidget<T>(_depth, _body.FullRect());
        // Starts hidden, since all pages cover the same area of the body.
        page.active = false;
        _pages.Add((tab, page));
    }

    private void Open(PanelTabBtn chosen)
    {
        foreach (var (tab, page) in _pages)
        {
            tab.IsHighlighted = tab == chosen;
            page.active = tab == chosen;
            // Refreshes after activation, and also when the chosen tab was already open.
            if (page.active)
                page.Refresh();
        }
    }
}
