/*
 * Builds a workshop window with two tab pages stacked in the same content area and a button bar
 * below them. Clicking a button, or showing the panel, leads to HighlightButton, which marks one
 * button, activates the page with the same index and calls its OnActive. While the panel is
 * enabled it listens to three WorkshopManager events and reloads the basic page when they fire.
 */
namespace Quorvanel;

/// <summary>The workshop, with a tab for the player's own documents and one for those of other players.</summary>
public sealed class PanelWorkshop : PanelWithCoins
{
    private const int BarHeight = 120;

    private readonly List<PanelTabBtn> _btns = [];
    private PanelWorkshopTabBasic _tab_basic = null!;
    private PanelWorkshopTabOnline _tab_online = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("workshop_title");
        var content = CreateShadedContent(BarHeight);
        AddTabButton(0, "IconHome", "ws_basic");
        AddTabButton(1, "IconOnline", "ws_online");
        _tab_basic = content.CreateWidget<PanelWorkshopTabBasic>(_depth, content.FullRect());
        _tab_online = content.CreateWidget<PanelWorkshopTabOnline>(_depth, content.FullRect());
    }

    public void HighlightButton(int index)
    {
        foreach (var (each, button) in _btns.Index())
            button.IsHighlighted = each == index;
        // The order must match the indexes given to AddTabButton: 0 is the basic page, 1 the
        // online page.
        PanelWorkshopTab[] tabs = [_tab_basic, _tab_online];
        foreach (var (each, tab) in tabs.Index())
            tab.active = each == index;
        tabs[index].OnActive();
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        _tab_basic.LoadingPlayerProfile();
        HighlightButton(0);
    }

    protected override void DoWhenEnable()
    {
        WorkshopManager.FollowingsChanged += RefreshOwnPage;
        WorkshopManager.DownloadsChanged += RefreshOwnPage;
        WorkshopManager.SharingChanged += RefreshOwnPage;
    }

    protected override void DoWhenDisable()
    {
        // These removals mirror DoWhenEnable one for one; a missing one would leave the static
        // event calling a disabled panel and add a second subscription next time.
        WorkshopManager.FollowingsChanged -= RefreshOwnPage;
        WorkshopManager.DownloadsChanged -= RefreshOwnPage;
        WorkshopManager.SharingChanged -= RefreshOwnPage;
    }

    private void AddTabButton(int index, string icon, string caption)
    {
        var width = _root.widthF() / 2;
        // Index 0 leaves the right half free and index 1 the left half, so this layout fits
        // exactly two buttons.
        var place = _root.ShrinkBottom(index * width, (1 - index) * width, 0, BarHeight);
        var button = _root.CreateWidget<PanelTabBtn>(_depth++, place);
        button.InitBtnBottom(icon, caption, _ => HighlightButton(index));
        _btns.Add(button);
    }

    private void RefreshOwnPage(WorkshopShareType type, string id) => RefreshOwnPage();

    private void RefreshOwnPage()
    {
        // While the online page is selected nothing is refreshed; the basic page catches up
        // through OnActive when it is selected again.
        if (_tab_basic.active)
            _tab_basic.OnActive();
    }
}
