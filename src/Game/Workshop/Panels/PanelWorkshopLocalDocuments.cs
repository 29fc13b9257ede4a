/*
 * Shows one of two document lists, chosen by a tab, as a grid of cards. RefreshDocuments does the
 * filling: it reads the selected tab, gets the documents from WorkshopManager and rebuilds the
 * list. It runs before the panel is shown, when a tab is chosen, and, while the panel is enabled,
 * when WorkshopManager reports a change of shares or downloads.
 */
namespace Quorvanel;

/// <summary>Lists the documents that the player shares, and those that the player has bought.</summary>
public sealed class PanelWorkshopLocalDocuments : PanelPopup
{
    private const int Margin = 40, Columns = 4;

    private WorkshopTabStrip _tabs = null!;
    private InfiniteList _list = null!;

    /// <summary>Opens the panel on the tab of one of the two lists.</summary>
    public static void Open(WorkshopDocumentSource source)
    {
        var window = PanelsManager.GetUIPanel<PanelWorkshopLocalDocuments>();
        // The tab has to be selected before the panel is shown, because DoBeforeShown fills the
        // list from it.
        window._tabs.Select((int)source);
        window.ShowThisPanel();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(920, 568, "local_text");
        _tabs = _body.CreateWidget<WorkshopTabStrip>(_depth, _body.ShrinkTop(Margin, Margin, 130, 76));
        // The tab positions are cast to WorkshopDocumentSource, so their order has to match the
        // values of that enum.
        _tabs.Init(_ => RefreshDocuments(), ("ws_header_0", "IconUpload2"), ("ws_header_1", "IconDownload2"));
        _depth += 5;
        var area = _body.CreateSlicedSprite(_depth++, "PanelDarkPlane", _body.ShrinkRect(Margin, Margin, 12, 134));
        _list = area.CreateWidget<InfiniteList>(_depth++, area.ShrinkRect(PANEL_BORDER));
        _list.InitInfiniteList("no_doc", empty_create_background: false);
        CreateBackButton(FullStrip, Close);
    }

    protected override void DoBeforeShown() => RefreshDocuments();

    protected override void DoWhenEnable()
    {
        WorkshopManager.SharingChanged += RefreshShared;
        WorkshopManager.DownloadsChanged += RefreshDocuments;
    }

    protected override void DoWhenDisable()
    {
        WorkshopManager.SharingChanged -= RefreshShared;
        WorkshopManager.DownloadsChanged -= RefreshDocuments;
    }

    private void RefreshShared(WorkshopShareType type, string id) => RefreshDocuments();

    private void RefreshDocuments()
    {
        var documents = WorkshopManager.GetDocuments((WorkshopDocumentSource)_tabs.Selected);
        if (documents.Count == 0)
        {
            _list.CleanVEComponent();
            return;
        }
        var width = _list.widget.Width / Columns;
        // The list can mix types, so the height is that for a square icon. A width of 212 gives
        // 208 + 94 = 302.
        _list.PrepareList<PanelWorkshopLocalDocumentsCell>(
            Columns, WorkshopCard.HeightFor(WorkshopShareType.None, width), new InfiniteListRows(
                [.. documents.Select(item => new WorkshopLocalDocument(item))]));
    }
}
