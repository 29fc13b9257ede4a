/*
 * Handles the choice of a tab and leaves its contents to the derived shop. InitPanelShop creates
 * the tabs; each showing then starts at the first one, after the base has refreshed the
 * currencies. Every change goes through Highlight, which marks one tab and calls OnTabHighlighted.
 */
namespace Quorvanel;

/// <summary>The base of the shops in a match, which have a row of tabs.</summary>
public abstract class PanelInventoryShop : PanelInventoryCurrencies
{
    private PanelInventoryTab[] _tab_buttons = [];

    /// <param name="titles">The localization keys of the tabs.</param>
    protected virtual void InitPanelShop(params IReadOnlyList<string> titles)
    {
        var strip = _body.CreateWidget(_depth++, _body.ShrinkTop(SideGap, SideGap, 190, 136));
        var width = (float)strip.Width / titles.Count;
        _tab_buttons = new PanelInventoryTab[titles.Count];
        foreach (var (i, title) in titles.Index())
        {
            var place = strip.ShrinkLeft(i * width, (i + 1) * width, 0, 0);
            // The tabs lie side by side, so they share one depth. Each needs three layers, for
            // itself, its indicator and its title, hence the step after the loop.
            var tab = _tab_buttons[i] = strip.CreateWidget<PanelInventoryTab>("Tab", _depth, place);
            localizations.Add(tab.Title, title);
            tab.GameObject.GetComponent<Widget>()!.AttackCollider().Clicked += () => Choose(i);
        }
        _depth += 3;
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        Highlight(0);
    }

    /// <summary>Shows the offers of a tab.</summary>
    protected abstract void OnTabHighlighted(int index);

    private void Choose(int index)
    {
        // A tap on the current tab plays no sound and does not load its offers again.
        if (_tab_buttons[index].Highlighted)
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Tab);
        Highlight(index);
    }

    private void Highlight(int index)
    {
        foreach (var (i, tab) in _tab_buttons.Index())
            tab.Highlighted = i == index;
        OnTabHighlighted(index);
    }
}
