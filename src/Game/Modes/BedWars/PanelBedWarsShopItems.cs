/*
 * Builds a strip of tabs and one grid of 21 cells, which all tabs share. Choosing a tab moves the
 * highlight and refills the grid from BedWarsShop.Tabs. The index of a title is also the index
 * into that list, so both must keep the same order.
 */
namespace Quorvanel;

/// <summary>The shop for blocks, weapons and armour, with a tab for each.</summary>
public sealed class PanelBedWarsShopItems : PanelInventoryCurrencies
{
    private static readonly string[] _titles = ["blocks", "profile_weapons", "profile_armors"];

    private readonly List<PanelInventoryTab> _tabs = [];
    private PanelInventoryCells _cells = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetPanelInformation("bw_items", 900, 506);
        CreateTabs(_body.CreateWidget(_depth++, _body.ShrinkTop(SideGap, SideGap, 190, 136)));
        _cells = _body.CreateWidget<PanelInventoryCells>("Goods", _depth++, _body.ShrinkRect(SideGap, SideGap, 20, 190));
        _cells.CreateCells(rows: 3, columns: 7, "PanelFrameThinDark");
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        // Calls Show and not Choose, because Choose plays a sound and skips a tab that is already
        // highlighted, which would leave the goods from the last visit.
        Show(0);
    }

    private void CreateTabs(Widget strip)
    {
        var width = strip.widthF() / _titles.Length;
        foreach (var (i, title) in _titles.Index())
        {
            var tab = strip.CreateWidget<PanelInventoryTab>("Tab", _depth, strip.ShrinkLeft(i * width, (i + 1) * width, 0, 0));
            localizations.Add(tab.Title, title);
            tab.widget.AttackCollider().Clicked += () => Choose(i);
            _tabs.Add(tab);
        }
        // The tabs lie side by side and share one depth; this moves past their layers.
        _depth += 3;
    }

    private void Choose(int index)
    {
        if (_tabs[index].Highlighted)
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Tab);
        Show(index);
    }

    private void Show(int index)
    {
        foreach (var (i, tab) in _tabs.Index())
            tab.Highlighted = i == index;
        _cells.RefreshShopItems(BedWarsShop.Tabs[index]);
    }
}
